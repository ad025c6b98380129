import {TabTitle} from '@/app/components/kit/section-heading/TabTitle';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {useText} from '@/localization/catalogue';
import {column} from './column';

/** The app's name, large. */
export const HomeTitle = () => <TabTitle title={useText().common.appName} style={styles.title} />;

const styles = createStyle({title: {...column, marginTop: 24, marginBottom: 16, paddingHorizontal: 16}});
