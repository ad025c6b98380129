import type {Texts} from '../catalogue';

export const zh: Texts = {
  common: {
    netError: '网络异常，请点击重试',
    confirm: '确定',
    cancel: '取消',
    androidExit: '再点击一次退出应用',
  },
  tab: {home: '首页', course: '约老师', video: '看动画', mine: '我的'},
  authenticate: {
    placeholder: {mobile: '请输入手机号', password: '请输入密码'},
    button: {login: '登录'},
  },
  mine: {login: '立即登录'},
  setting: {logout: '退出登录'},
};
