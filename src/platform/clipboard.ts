/** Copies a text, and tells whether it worked. */
export const copyText = async (text: string): Promise<boolean> =>
  (await import('expo-clipboard')).setStringAsync(text).catch(() => false);
