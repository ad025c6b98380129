export const en = {
  common: {
    netError: 'Network error. Please try again.',
    confirm: 'Confirm',
    cancel: 'Cancel',
    androidExit: 'Click again to exit the app',
  },
  tab: {home: 'Home', course: 'Classes', video: 'Videos', mine: 'Me'},
  authenticate: {
    placeholder: {mobile: 'Enter phone number', password: 'Password'},
    button: {login: 'Log in'},
  },
  mine: {login: 'Log in now'},
  setting: {logout: 'Log out'},
};
