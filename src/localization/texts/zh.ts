import type {Texts} from '../catalogue';

export const zh: Texts = {
  common: {
    androidExit: '再点击一次退出应用',
    netError: '网络异常，请点击重试',
    confirm: '确定',
    cancel: '取消',
  },
  tab: {home: '首页', course: '约老师', video: '看动画', mine: '我的'},
};
