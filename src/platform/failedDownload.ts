import type {ExpectedFile} from './files.types';

/** The host answered, but not with the file. */
export class FailedDownload extends Error {
  constructor(readonly status: number) {
    super(`The download was answered with ${status}`);
  }

  /** The host has no such file, so another try is of no use. */
  get isMissing() {
    return this.status === 404 || this.status === 410;
  }
}

const toHex = (bytes: ArrayBuffer) =>
  Array.from(new Uint8Array(bytes), byte => byte.toString(16).padStart(2, '0')).join('');

/** Fails when a file is not the expected one. `hash` is asked only when there is something to compare. */
export async function checkFile({bytes, sha256}: ExpectedFile, size: number, hash: () => Promise<ArrayBuffer>) {
  if (bytes !== undefined && bytes !== size) throw new Error(`The file has ${size} bytes instead of ${bytes}`);
  if (sha256 && sha256.toLowerCase() !== toHex(await hash())) throw new Error('The file has another checksum');
}
