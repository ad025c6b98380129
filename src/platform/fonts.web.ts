import japanese from '@expo-google-fonts/m-plus-rounded-1c/400Regular/MPLUSRounded1c_400Regular.ttf';
import japaneseBold from '@expo-google-fonts/m-plus-rounded-1c/800ExtraBold/MPLUSRounded1c_800ExtraBold.ttf';
import korean from '@expo-google-fonts/nanum-gothic/400Regular/NanumGothic_400Regular.ttf';
import koreanBold from '@expo-google-fonts/nanum-gothic/800ExtraBold/NanumGothic_800ExtraBold.ttf';
import latin from '@expo-google-fonts/nunito/500Medium/Nunito_500Medium.ttf';
import latinBold from '@expo-google-fonts/nunito/800ExtraBold/Nunito_800ExtraBold.ttf';
import handwriting from '@expo-google-fonts/patrick-hand/400Regular/PatrickHand_400Regular.ttf';
import type {Fonts} from './fonts.types';

const faces: [family: string, weight: string, file: string | number][] = [
  ['Nunito', 'normal', latin],
  ['Nunito', 'bold', latinBold],
  ['NanumGothic', 'normal', korean],
  ['NanumGothic', 'bold', koreanBold],
  ['Rounded Mplus 1c', 'normal', japanese],
  ['Rounded Mplus 1c', 'bold', japaneseBold],
  ['Patrick Hand', 'normal', handwriting],
];

// The browser fetches a file when the first text needs it, and shows the system's face for as long as that takes.
const rules = faces.map(
  ([family, weight, file]) =>
    `@font-face {font-family: '${family}'; font-weight: ${weight}; font-display: swap; src: url('${file}')}`,
);
// The plain faces of some computers have black and white emoji of their own.
const emoji = ['Apple Color Emoji', 'Segoe UI Emoji', 'Noto Color Emoji'].map(name => `local('${name}')`);
rules.push(`@font-face {font-family: 'Emoji'; src: ${emoji.join(', ')}; unicode-range: U+1F000-1FAFF}`);
const sheet = document.createElement('style');
// Korean lines end between words, Japanese ones between phrases.
sheet.textContent = [...rules, ':lang(ko) {word-break: keep-all}', ':lang(ja) {word-break: auto-phrase}'].join('\n');
document.head.append(sheet);

export const fonts: Fonts = {toFontFamily: name => `'${name}', Emoji, System`};
