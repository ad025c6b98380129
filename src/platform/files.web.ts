import type {Files} from './files.types';

const ADDRESS = 'https://files.invalid/';
const open = () => caches.open('files');
const addressOf = (path: string) => ADDRESS + path;

async function under(path: string) {
  const cache = await open();
  const file = addressOf(path);
  const requests = await cache.keys();
  return {cache, found: requests.filter(({url}) => url === file || url.startsWith(`${file}/`))};
}

async function read(path: string) {
  const response = await (await open()).match(addressOf(path));
  if (!response) throw new Error(`No file at ${path}`);
  return response;
}

// One address for each file, or every question would keep another copy in memory.
const uris = new Map<string, string>();

function forget(address: string) {
  const uri = uris.get(address);
  if (uri) URL.revokeObjectURL(uri);
  uris.delete(address);
}

/** Reads a reply to its end and tells how far it has come. */
async function withProgress(response: Response, onProgress?: (fraction: number) => void) {
  const total = Number(response.headers.get('content-length'));
  if (!response.body || !onProgress || !total) return response.blob();
  const chunks: BlobPart[] = [];
  let done = 0;
  const reader = response.body.getReader();
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    chunks.push(part.value);
    done += part.value.length;
    onProgress(Math.min(1, done / total));
  }
  return new Blob(chunks, {type: response.headers.get('content-type') ?? ''});
}

export const files: Files = {
  exists: async path => (await (await open()).match(addressOf(path))) !== undefined,
  download: async (url, path, onProgress) => {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`Download answered ${response.status}`);
    const blob = await withProgress(response, onProgress);
    forget(addressOf(path));
    await (await open()).put(addressOf(path), new Response(blob, {headers: {'content-type': blob.type}}));
  },
  uri: async path => {
    const address = addressOf(path);
    const known = uris.get(address);
    if (known) return known;
    const made = URL.createObjectURL(await (await read(path)).blob());
    uris.set(address, made);
    return made;
  },
  readText: async path => (await (path.startsWith('blob:') ? fetch(path) : read(path))).text(),
  size: async path => {
    const {cache, found} = await under(path);
    const sizes = found.map(async request => (await (await cache.match(request))?.blob())?.size ?? 0);
    return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  },
  remove: async path => {
    const {cache, found} = await under(path);
    found.forEach(({url}) => forget(url));
    await Promise.all(found.map(request => cache.delete(request)));
  },
};
