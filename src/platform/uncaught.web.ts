import type {OnUncaught} from './uncaught.types';

export const onUncaught: OnUncaught = listener => {
  window.addEventListener('error', ({error}) => listener(error));
  window.addEventListener('unhandledrejection', ({reason}) => listener(reason));
};
