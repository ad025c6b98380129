/** How this client names itself to the service. */
export const LOGIN_APP_NAME = 'app-parent';
export const JS_VERSION = '4.2.38';
