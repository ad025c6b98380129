import {chain} from '@/localization/catalogue';
import {Alert} from '../kit/alert/Alert';

/** For homework that is not handed in. */
export const askToLeave = (leave: () => void) =>
  Alert.show({
    content: '作业还没有提交，确定离开吗？',
    buttons: [{text: chain.common.confirm, onPress: leave}, {text: chain.common.cancel}],
  });
