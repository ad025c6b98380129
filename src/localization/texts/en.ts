export const en = {
  common: {
    androidExit: 'Click again to exit the app',
    netError: 'Network error. Please try again.',
    confirm: 'Confirm',
    cancel: 'Cancel',
  },
  tab: {home: 'Home', course: 'Classes', video: 'Videos', mine: 'Me'},
};
