import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {theme} from '@/app/components/kit/theme/theme';

export const ReportSubTitle = ({title}: {title: string}) => (
  <SectionHeading title={title} barColor={theme.brandPrimary} style={styles.title} />
);

const styles = createStyle({title: {marginBottom: 12}});
