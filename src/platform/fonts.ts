import type {Fonts} from './fonts.types';

/** The files are built into the app; `app.json` names them. */
export const fonts: Fonts = {toFontFamily: name => name};
