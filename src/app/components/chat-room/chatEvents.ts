import type {EventName} from '@/utils/events';

// What the parts of the chat view tell each other; the box of a recording stands above the screens.

/** An emoji was chosen. */
export const EVENT_SEND_EXPRESSION: EventName<{expression: string}> = 'sendExpression';
/** How loud the recording is, 0 to 32767. */
export const EVENT_RECORD_LEVEL: EventName<{recordLevel: number}> = 'recordLevel';
/** Whether the finger is where letting go drops the recording. */
export const EVENT_SHOW_WARN_TOAST: EventName<{show: boolean}> = 'showWarnToast';
