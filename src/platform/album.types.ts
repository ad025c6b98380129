/** The phone's photos. It asks for no permission. */
export type Album = {
  /** Takes the address of a file on this device, such as `captureView` answers. */
  savePicture: (uri: string) => Promise<void>;
};
