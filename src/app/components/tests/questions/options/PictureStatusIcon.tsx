import type {ComponentProps} from 'react';
import correct from '@/art/test-engine/picture-correct.svg';
import incorrect from '@/art/test-engine/picture-incorrect.svg';
import selected from '@/art/test-engine/picture-selected.svg';
import {OptionStatus} from '@/constants/tests';
import {createStyle} from '../../../kit/style/createStyle';
import {StatusMark} from './StatusMark';

const MARKS = {
  [OptionStatus.Selected]: selected,
  [OptionStatus.Correct]: correct,
  [OptionStatus.Incorrect]: incorrect,
};

type Props = Omit<ComponentProps<typeof StatusMark>, 'marks' | 'selectedMs'>;

export const PictureStatusIcon = ({style, ...mark}: Props) => (
  <StatusMark {...mark} marks={MARKS} selectedMs={350} style={[styles.icon, style]} />
);

const styles = createStyle({icon: {width: 40, height: 40}});
