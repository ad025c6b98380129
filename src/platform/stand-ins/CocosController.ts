export const CocosController = {
  /** The folder of the files that come with the classroom engine, such as its sounds. */
  getWriteAblePath: async () => new URL('.', document.baseURI).href.slice(0, -1),
};
