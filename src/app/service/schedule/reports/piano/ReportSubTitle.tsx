import {SectionTitle} from '@/app/components/section-title/SectionTitle';
import {createStyle} from '@/app/components/style/createStyle';
import {theme} from '@/app/components/theme/theme';

export const ReportSubTitle = ({title}: {title: string}) => (
  <SectionTitle title={title} barColor={theme.brandPrimary} style={styles.title} />
);

const styles = createStyle({title: {marginBottom: 12}});
