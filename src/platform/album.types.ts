/** The phone's photos. It asks for no permission. */
export type Album = {
  /** Takes the address that `captureView` answers. */
  savePicture: (uri: string) => Promise<void>;
};
