/** Where a promotion is shown. */
export const ACTIVITY_POSITION = {homeBanner: 0, homeFixed: 1, hybrid: 2, homeModal: 3, buyProduct: 5} as const;

/** What a tapped promotion opens. */
export const ACTIVITY_JUMP_TYPE = {general: 1, theme: 2, web: 3, applet: 4, series: 5, local: 6} as const;

/** The places of the app's own that a `local` promotion opens. */
export const ACTIVITY_LOCAL_JUMP = {coinMall: 1, scholarship: 2, service: 3, channelNewer: 4, poster: 100} as const;

/** How a promoted series opens its courses: as three levels on a picture, or as units with their lessons. */
export enum JumpStyle {
  Theme = 'theme',
  Common = 'common',
}
