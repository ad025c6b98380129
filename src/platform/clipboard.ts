/** Copies a text, and tells whether it worked. */
export const copyText = (text: string): Promise<boolean> =>
  import('expo-clipboard').then(clipboard => clipboard.setStringAsync(text)).catch(() => false);
