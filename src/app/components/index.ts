// The widgets by name. Only the gallery imports this file. Pages import each widget from its own file, as they would
// otherwise download all of them.
import {ChannelLogin} from './channel/ChannelLogin';
import {NewPay} from './channel/page/NewPay';
import {Pay} from './channel/page/Pay';

export {ActionSheet} from './kit/action-sheet/ActionSheet';
export {ActivityImageModal} from './kit/activity-image-modal/ActivityImageModal';
export {AgreementAndPolicyModal} from './sign-in/agreement-and-policy/AgreementAndPolicyModal';
export {Alert} from './kit/alert/Alert';
export {Avatar} from './family/avatar/Avatar';
export {BasePage} from './kit/base-page/BasePage';
export {BottomAlert} from './kit/bottom-alert/BottomAlert';
export {Button} from './kit/button/Button';
export {ChatRoom} from './chat-room/ChatRoom';
export {CustomModal} from './share/CustomModal';
export {DashLine} from './kit/dash-line/DashLine';
export {DateFilterModal} from './classes/DateFilterModal';
export {DateTable} from './classes/date-table/DateTable';
export {DefaultImage} from './kit/default-image/DefaultImage';
export {DownloadProgressPage} from './tests/download-progress-page/DownloadProgressPage';
export {DropdownList} from './kit/dropdown/DropdownList';
export {DropdownSelect} from './kit/dropdown/DropdownSelect';
export {EmptyPage} from './kit/empty-page/EmptyPage';
export {EyeShield} from './kit/eye-shield/EyeShield';
export {FixedScrollNotification} from './kit/fix-scroll-notification/FixedScrollNotification';
export {GoLoginPage} from './sign-in/go-login-page/GoLoginPage';
export {I18nText} from './kit/text/I18nText';
export {Icon} from './kit/icon/Icon';
export {ImageGallery} from './kit/image-gallery/ImageGallery';
export {Label} from './kit/label/Label';
export {Link} from './kit/link/Link';
export {ListLoadMore} from './kit/list-load-more/ListLoadMore';
export {Loading} from './kit/loading/Loading';
export {LoginTouchableOpacity} from './sign-in/LoginTouchableOpacity';
export {LottieView} from './kit/lottie-view/LottieView';
export {Picker} from './kit/picker/Picker';
export {ProgressBar} from './kit/progress-bar/ProgressBar';
export {RadarChart} from './tests/radar-chart/RadarChart';
export {ScheduleActionSheet} from './schedule-action-sheet/ScheduleActionSheet';
export {ScrollableTabView} from './kit/scrollable-tab-view/ScrollableTabView';
export {ShadowView} from './kit/shadow-view/ShadowView';
export {Space} from './kit/space/Space';
export {Stars} from './kit/stars/Stars';
export {StatusBarView} from './kit/status-bar/StatusBarView';
export {SubjectSelect} from './family/SubjectSelect';
export {SwitchSelf} from './kit/switch-self/SwitchSelf';
export {TestResultSheet} from './tests/TestResultSheet';
export {ThemeModal} from './kit/theme-modal/ThemeModal';
export {Toast} from './kit/toast/Toast';
export {TouchableOpacity} from './kit/touchable-opacity/TouchableOpacity';
export {WebPage} from './web-page/WebPage';
export {theme} from './kit/theme/theme';

/** The sign-in and the pay pages that editions for app stores have of their own. */
export const Channel = {Login: ChannelLogin, Pay, NewPay};
