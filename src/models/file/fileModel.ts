import {STREAM_MODEL_PATH, STREAM_MODEL_SHA256, STREAM_MODEL_URL} from '@/constants/books';
import {STORAGE_TEST_ATTACHMENTS} from '@/constants/storageKeys';
import {TEST_DOWNLOAD_DIR} from '@/constants/tests';
import {FailedDownload} from '@/platform/failedDownload';
import {files} from '@/platform/files';
import {download} from '@/utils/downloads';
import {downloadFile, findLocalFile, isKnownMissing} from '@/utils/fileCache';
import {log} from '@/utils/log';
import {getRootUrl} from '@/utils/urls';
import {Model} from '../core/Model';
import {
  buildBookFilesList,
  buildReachFilesList,
  buildTestFilesList,
  buildTestV2FilesList,
  type BookFiles,
  type ComboTestFiles,
  type FilesList,
  type ReachFiles,
  type TestV2Files,
} from './fileLists';

type State = {
  /** The files that the newest page needs, and how many of them are there. */
  totalFileCount: number;
  downloadFileCount: number;
  /** Absent until a page has asked for files. */
  filesList?: FilesList;
};

const toFilesList = (found: readonly {uri: string; path?: string | null}[]): FilesList =>
  Object.fromEntries(found.flatMap(({uri, path}) => (path ? [[uri, path]] : [])));

const withoutDuplicates = (uris: readonly string[]) => [...new Set(uris)];

/**
 * The pictures, sounds and animations that lessons, tests and books need. They are fetched once and kept. A page asks
 * whether its files are there; if not, it fetches them and shows how far that has come:
 *
 * if (!(await fileModel.checkComboTestFiles(test))) await fileModel.dealComboTestFiles(test);
 * const path = localPathOf(fileModel.state.filesList, question.soundUri);
 */
class FileModel extends Model<State> {
  protected initialState: State = {totalFileCount: 0, downloadFileCount: 0};

  setTotalFileCount(count: number) {
    this.change(state => {
      state.totalFileCount = count;
    });
  }

  setDownloadFileCount(count: number) {
    this.change(state => {
      state.downloadFileCount = count;
    });
  }

  resetDownloadFileCount() {
    this.setDownloadFileCount(0);
  }

  setFilesList({filesList, isMergeFileList}: {filesList: FilesList; isMergeFileList: boolean}) {
    this.change(state => {
      state.filesList = isMergeFileList ? {...state.filesList, ...filesList} : filesList;
    });
  }

  /** Fetches a file, also one that is there. Answers its local path. */
  downloadFile(uri: string) {
    return downloadFile(uri, STORAGE_TEST_ATTACHMENTS, TEST_DOWNLOAD_DIR);
  }

  /** The local path of a file that is there, or null. */
  checkFileExist(uri: string) {
    return findLocalFile(uri, STORAGE_TEST_ATTACHMENTS, TEST_DOWNLOAD_DIR);
  }

  async getFileLocalPath(uri: string) {
    return (await this.checkFileExist(uri)) ?? this.downloadFile(uri);
  }

  /** Nothing when a single one is still to be fetched. What the host does not have is left out. */
  async getLocalFiles(uris: readonly string[]): Promise<FilesList | undefined> {
    const found = await this.findAll(uris);
    return found.some(({path}) => path === null) ? undefined : toFilesList(found);
  }

  /** One task for each address, without a path where the host has no file. When they count, pages show how many of them have ended. */
  downloadFiles(uris: readonly string[], isCounted: boolean) {
    return this.startAll(uris, isCounted ? this.beginBatch() : undefined);
  }

  /**
   * Fetches what is not here yet and puts all of it into `filesList`. Fails when a single file cannot be had now; one
   * that the host does not have is left out, or it would keep the whole test or book closed.
   */
  async dealFilesList(uris: readonly string[], isMergeFileList: boolean, isCounted: boolean = true) {
    const change = isCounted ? this.beginBatch() : undefined;
    const filesList = toFilesList(await Promise.all(this.startAll(uris, change)));
    // What is only added takes nothing from a page that was opened since.
    if (isMergeFileList || !change) this.setFilesList({filesList, isMergeFileList});
    else change(state => void (state.filesList = filesList));
    return filesList;
  }

  dealComboTestFiles(test: ComboTestFiles) {
    return this.dealFilesList(withoutDuplicates(buildTestFilesList(test)), false);
  }

  dealTestV2Files(test: TestV2Files) {
    return this.dealFilesList(withoutDuplicates(buildTestV2FilesList(test)), false);
  }

  dealReachFiles(activity: ReachFiles) {
    return this.dealFilesList(withoutDuplicates(buildReachFilesList(activity)), false);
  }

  dealBookFiles(books: BookFiles) {
    return this.dealFilesList(withoutDuplicates(buildBookFilesList(books)), true);
  }

  dealBookAudioFiles(uris: readonly string[], isCounted: boolean = true) {
    return this.dealFilesList(uris, true, isCounted);
  }

  /** Whether all files are there, which are then those of `filesList`. */
  checkComboTestFiles(test: ComboTestFiles) {
    return this.checkFiles(buildTestFilesList(test));
  }

  checkTestV2Files(test: TestV2Files) {
    return this.checkFiles(buildTestV2FilesList(test));
  }

  /** Those that are there, since the others can be heard from afar. */
  async getBookAudioLocalFiles(uris: readonly string[]) {
    return toFilesList(await this.findAll(uris));
  }

  /** What the phone needs to follow a child who reads aloud. */
  async downloadStreamModel() {
    if (!(await files.exists(STREAM_MODEL_PATH)))
      await download(STREAM_MODEL_URL, STREAM_MODEL_PATH, {sha256: STREAM_MODEL_SHA256});
    return true;
  }

  private startAll(uris: readonly string[], change?: ReturnType<FileModel['beginBatch']>) {
    change?.(state => {
      state.totalFileCount = uris.length;
      state.downloadFileCount = 0;
    });
    let ended = 0;
    let isTold = true;
    // Files that end together are told together: React breaks off after fifty changes without a pause.
    const count = () => {
      ended += 1;
      if (!isTold) return;
      isTold = false;
      setTimeout(() => {
        isTold = true;
        change?.(state => void (state.downloadFileCount = ended));
      });
    };
    return uris.map(async uri => {
      const path = await this.findOrFetch(uri);
      if (change) count();
      return {uri: getRootUrl(uri), path};
    });
  }

  private findAll(uris: readonly string[]) {
    return Promise.all(uris.map(async uri => ({uri: getRootUrl(uri), path: await this.find(uri)})));
  }

  /** The local path; undefined when the host has no such file, null when it is still to be fetched. */
  private async find(uri: string) {
    const path = await this.checkFileExist(uri);
    if (path || !isKnownMissing(uri, STORAGE_TEST_ATTACHMENTS)) return path;
    // It may have been added since, and is then there the next time. Nobody waits for it.
    this.downloadFile(uri).catch(error => log('still missing', uri, error));
    return undefined;
  }

  private async findOrFetch(uri: string) {
    const path = await this.find(uri);
    if (path !== null) return path;
    try {
      return await this.downloadFile(uri);
    } catch (error) {
      if (error instanceof FailedDownload && error.isMissing) return undefined;
      throw error;
    }
  }

  private async checkFiles(uris: readonly string[]) {
    const change = this.beginBatch();
    const filesList = await this.getLocalFiles(uris);
    if (filesList) change(state => void (state.filesList = filesList));
    return filesList !== undefined;
  }
}

export const fileModel = new FileModel();
