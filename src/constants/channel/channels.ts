/** Where the app was installed from. */
export const CHANNEL_NAMES = {universal: 'tarvo', huawei: 'huawei', vivo: 'vivo'} as const;
export type ChannelName = (typeof CHANNEL_NAMES)[keyof typeof CHANNEL_NAMES];

/** What differs by store. `socialTypeKey` names a store's own accounts to the service. */
export const CHANNEL_MAP: Record<ChannelName, {socialTypeKey: string}> = {
  tarvo: {socialTypeKey: ''},
  huawei: {socialTypeKey: 'huawei-tarvo'},
  vivo: {socialTypeKey: 'vivo-tarvo'},
};
