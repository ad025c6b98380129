/** Where the app was installed from. */
export const CHANNEL_NAMES = {universal: 'tarvo', huawei: 'huawei', vivo: 'vivo'} as const;
export type ChannelName = (typeof CHANNEL_NAMES)[keyof typeof CHANNEL_NAMES];

/** What differs by store: its name in texts, and what the service calls its accounts. */
export const CHANNEL_MAP: Record<ChannelName, {title: string; socialTypeKey: string}> = {
  tarvo: {title: '', socialTypeKey: ''},
  huawei: {title: '华为', socialTypeKey: 'huawei-tarvo'},
  vivo: {title: 'Vivo', socialTypeKey: 'vivo-tarvo'},
};
