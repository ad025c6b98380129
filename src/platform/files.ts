import {Directory, File, Paths} from 'expo-file-system';
import type {Files} from './files.types';

const root = new Directory(Paths.document, 'files');
const file = (path: string) => new File(root, ...path.split('/'));
const folder = (path: string) => new Directory(root, ...path.split('/'));

export const files: Files = {
  exists: async path => file(path).exists,
  download: async (url, path, onProgress) => {
    const target = file(path);
    target.parentDirectory.create({intermediates: true, idempotent: true});
    // A download that breaks off leaves half a file, so the real name is given at the end.
    const part = file(`${path}.part`);
    if (part.exists) part.delete();
    const task = File.createDownloadTask(url, part, {
      onProgress: ({bytesWritten, totalBytes}) => totalBytes > 0 && onProgress?.(bytesWritten / totalBytes),
    });
    await task.downloadAsync();
    if (target.exists) target.delete();
    await part.move(target);
  },
  uri: async path => file(path).uri,
  readText: path => (path.startsWith('file:') ? new File(path) : file(path)).text(),
  size: async path => (file(path).exists ? file(path).size : (folder(path).size ?? 0)),
  remove: async path => {
    for (const entry of [file(path), folder(path)]) if (entry.exists) entry.delete();
  },
};
