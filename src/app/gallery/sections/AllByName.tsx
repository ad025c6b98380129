import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import * as kit from '@/app/components';
import {Sample} from '../Sample';

export const AllByName = () => (
  <Sample title={`${Object.keys(kit).length} names`}>
    {Object.keys(kit)
      .sort()
      .map(name => (
        <Text key={name} selectable style={styles.name}>
          {name}
        </Text>
      ))}
  </Sample>
);

const styles = createStyle({name: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium}});
