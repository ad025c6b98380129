/** A browser cannot install a package, so it hands the file to the parent. */
export const InstallApk = {
  install: async (uri: string) => {
    const link = document.createElement('a');
    link.href = uri;
    link.download = 'parents.apk';
    link.click();
  },
};
