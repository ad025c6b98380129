import ChevronRight from 'lucide-react-native/icons/chevron-right';
import {ScrollView} from 'react-native';
import {BasePage} from '@/app/components/kit/base-page/BasePage';
import {LineIcon} from '@/app/components/kit/icon/LineIcon';
import {lazyPage} from '@/app/components/kit/lazy-page/lazyPage';
import {createStyle} from '@/app/components/kit/style/createStyle';
import {Text} from '@/app/components/kit/text/Text';
import {theme} from '@/app/components/kit/theme/theme';
import {TouchableOpacity} from '@/app/components/kit/touchable-opacity/TouchableOpacity';
import {push} from '@/app/navigation/navigate';
import type {Routes} from '@/app/navigation/routeTable';
import type {Widget} from './OneWidget';
import {sections} from './sections';

declare module '@/app/navigation/routeTable' {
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
