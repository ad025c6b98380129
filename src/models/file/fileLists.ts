import {PluginId} from '@/constants/materials';
import {getRootUrl} from '@/utils/urls';

/** Local paths by address without query; `FILE_PREFIX` before a path makes an address of it. */
export type FilesList = Record<string, string | undefined>;

/** Where a file lies on this device, unless it was not downloaded. */
export const localPathOf = (files: FilesList | undefined, uri?: string | null) => files?.[getRootUrl(uri)];

/** The fields of a record that lead to files it cannot do without, as paths on the resource host or whole addresses. */
const FILE_FIELDS = [
  'logoUri',
  'soundUri',
  'frontLogoUri',
  'bgLogoUri',
  'lottieUri',
  'lottie1Uri',
  'englishAudio',
  'answerSoundUri',
  'bgUri',
] as const;

type List<Item> = readonly (Item | null | undefined)[] | null;

/** A record with files. Lists and their members may be missing. */
export type WithFiles = {[Field in (typeof FILE_FIELDS)[number]]?: string | null};

/** A combo holds questions, or combos with questions of their own. */
type ComboOrQuestion = WithFiles & {
  tests?: List<ComboOrQuestion>;
  options?: List<WithFiles>;
  dialogues?: List<WithFiles>;
  storyCards?: List<WithFiles>;
};

export type ComboTestFiles = {tests?: List<ComboOrQuestion>};

export type TestV2Files = {
  testv2?: List<{
    editor?: {uris?: List<string>} | null;
    // The service spells it so.
    form?: {data?: {dowloadImage?: {uri?: string | null} | null} | null} | null;
  }>;
};

export type BookFiles = List<WithFiles & {sentences?: List<WithFiles>}>;

/** An element of a material's page. A container holds elements of its own. */
type ReachElement = WithFiles & {pluginId: PluginId; plugins?: List<ReachElement>};
export type ReachFiles = {editors?: {metas?: List<List<ReachElement>>} | null};

const isAddress = (uri: string | null | undefined): uri is string => Boolean(uri);
const present = <Item>(list: List<Item> | undefined) => (list ?? []).filter(item => item != null);

/** The addresses of one record's files. */
export const buildFileUri = (item: WithFiles) => FILE_FIELDS.map(field => item[field]).filter(isAddress);

const urisOf = (list: List<WithFiles> | undefined) => present(list).flatMap(buildFileUri);

export const buildTestFilesList = ({tests}: ComboTestFiles): string[] =>
  present(tests).flatMap(item => [
    ...buildFileUri(item),
    ...urisOf(item.options),
    ...urisOf(item.dialogues),
    ...buildTestFilesList(item),
    ...urisOf(item.storyCards),
  ]);

export const buildTestV2FilesList = ({testv2}: TestV2Files) =>
  present(testv2).flatMap(({editor, form}) =>
    [...present(editor?.uris), form?.data?.dowloadImage?.uri].filter(isAddress),
  );

export const buildBookFilesList = (books: BookFiles) =>
  present(books).flatMap(book => [...buildFileUri(book), ...urisOf(book.sentences)]);

/** Whether an element shows or plays a file. */
export function filterReachFiles({pluginId, logoUri, soundUri, bgUri}: ReachElement) {
  if (pluginId === PluginId.Image) return Boolean(logoUri || soundUri);
  if (pluginId === PluginId.Container) return Boolean(bgUri);
  return (pluginId === PluginId.Text || pluginId === PluginId.Sound) && Boolean(soundUri);
}

export const buildReachFilesList = ({editors}: ReachFiles) =>
  present(editors?.metas)
    .flatMap(present)
    .flatMap(element => [element, ...(element.pluginId === PluginId.Container ? present(element.plugins) : [])])
    .filter(filterReachFiles)
    .flatMap(buildFileUri);
