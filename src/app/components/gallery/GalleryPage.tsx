import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {ScrollView} from 'react-native';
import {lazyPage} from '@/app/root/lazyPage';
import {push, type Routes} from '@/app/root/navigation';
import {BasePage} from '../base-page/BasePage';
import {LineIcon} from '../icon/LineIcon';
import {createStyle} from '../style/createStyle';
import {Text} from '../text/Text';
import {theme} from '../theme/theme';
import {TouchableOpacity} from '../touchable-opacity/TouchableOpacity';
import type {Widget} from './OneWidget';
import {sections} from './sections';

declare module '@/app/root/navigation' {
  interface Routes {
    /** Without a section it lists them all. */
    WidgetGalleryPage: {section?: string; widget?: Widget};
  }
}

const OneWidget = lazyPage(() => import('./OneWidget').then(m => m.OneWidget));

/** Every widget in its states, opened from the phone frame. */
export function GalleryPage({section = '', widget}: Routes['WidgetGalleryPage']) {
  if (widget) return <OneWidget key={JSON.stringify(widget)} {...widget} />;
  const open = sections.find(({name}) => name === section);
  if (open?.isPage) return <open.component />;
  return (
    <BasePage
      showContent
      navBarProps={{title: open?.name ?? 'Gallery', backgroundColor: open ? theme.fill_page : undefined}}>
      <ScrollView contentContainerStyle={styles.content}>
        {open ? (
          <open.component />
        ) : (
          sections.map(({name}) => (
            <TouchableOpacity key={name} style={styles.row} onPress={() => push('WidgetGalleryPage', {section: name})}>
              <Text style={styles.name}>{name}</Text>
              <LineIcon icon={ChevronRight} size={20} color={theme.text_color_disabled} />
            </TouchableOpacity>
          ))
        )}
      </ScrollView>
    </BasePage>
  );
}

const styles = createStyle({
  content: {padding: 16},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    borderBottomWidth: theme.fine_line.height,
    borderColor: theme.fine_line.backgroundColor,
  },
  name: {fontSize: 16, lineHeight: 24, color: theme.text_color_medium},
});
