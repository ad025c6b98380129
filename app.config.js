const font = (folder, file) => `node_modules/@expo-google-fonts/${folder}/${file}.ttf`;

/** What phones have built in. The browser fetches the same files by `src/platform/fonts.web.ts`. */
const fonts = {
  Nunito: {
    400: font('nunito', '500Medium/Nunito_500Medium'),
    700: font('nunito', '800ExtraBold/Nunito_800ExtraBold'),
  },
  NanumGothic: {
    400: font('nanum-gothic', '400Regular/NanumGothic_400Regular'),
    700: font('nanum-gothic', '800ExtraBold/NanumGothic_800ExtraBold'),
  },
  'Rounded Mplus 1c': {
    400: font('m-plus-rounded-1c', '400Regular/MPLUSRounded1c_400Regular'),
    700: font('m-plus-rounded-1c', '800ExtraBold/MPLUSRounded1c_800ExtraBold'),
  },
  'Patrick Hand': {400: font('patrick-hand', '400Regular/PatrickHand_400Regular')},
};

const android = Object.entries(fonts).map(([fontFamily, files]) => ({
  fontFamily,
  fontDefinitions: Object.entries(files).map(([weight, path]) => ({path, weight: Number(weight)})),
}));
const ios = Object.values(fonts).flatMap(files => Object.values(files));

/** Completes `app.json`. */
module.exports = ({config}) => ({
  ...config,
  plugins: [...(config.plugins ?? []), ['expo-font', {android: {fonts: android}, ios: {fonts: ios}}]],
});
