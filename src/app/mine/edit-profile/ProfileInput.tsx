import type {ReactNode} from 'react';
import {View, type TextInputProps} from 'react-native';
import {createStyle} from '@/app/components/style/createStyle';
import {Text} from '@/app/components/text/Text';
import {TextInput} from '@/app/components/text/TextInput';
import {theme} from '@/app/components/theme/theme';
import {TouchableOpacity} from '@/app/components/touchable-opacity/TouchableOpacity';

type Props = Omit<TextInputProps, 'onPress' | 'pointerEvents'> & {
  title: string;
  /** Stands at the right end of the box. */
  handlerComponent?: ReactNode;
  pointerEvents?: 'none';
  /** Makes the whole box a button. */
  onPress?: () => void;
};

/** A field of the profile with its name above. */
export function ProfileInput({title, handlerComponent, pointerEvents, onPress, ...inputProps}: Props) {
  const box = (
    <View style={[styles.box, pointerEvents && {pointerEvents}]}>
      <TextInput
        aria-label={title}
        returnKeyType="done"
        placeholderTextColor={theme.text_color_disabled}
        style={styles.input}
        {...inputProps}
      />
      {handlerComponent && <View style={styles.handler}>{handlerComponent}</View>}
    </View>
  );
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      {onPress ? (
        <TouchableOpacity aria-label={title} onPress={onPress}>
          {box}
        </TouchableOpacity>
      ) : (
        box
      )}
    </View>
  );
}

const styles = createStyle({
  field: {width: 295, marginTop: 16},
  title: {marginBottom: 8, fontSize: 14, lineHeight: 22, color: theme.text_color_normal},
  box: {justifyContent: 'center', height: 48, borderRadius: 24, backgroundColor: theme.fill_normal},
  input: {
    height: '100%',
    paddingVertical: 0,
    paddingHorizontal: 32,
    fontSize: 16,
    color: theme.text_color_strong,
    textAlign: 'center',
  },
  handler: {position: 'absolute', right: 16},
});
