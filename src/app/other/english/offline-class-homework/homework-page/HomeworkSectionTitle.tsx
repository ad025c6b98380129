import {SectionHeading} from '@/app/components/kit/section-heading/SectionHeading';
import {createStyle} from '@/app/components/kit/style/createStyle';

export const HomeworkSectionTitle = ({title}: {title: string}) => <SectionHeading title={title} style={styles.title} />;

const styles = createStyle({title: {marginTop: 24, marginBottom: 16}});
