import {existsSync} from 'node:fs';
import {join, normalize} from 'node:path';
import {fileURLToPath} from 'node:url';

import fastifyStatic from '@fastify/static';
import type {FastifyInstance} from 'fastify';

import {addDrawnPictures} from '../school/pictures.ts';
import type {World} from '../world.ts';

const pictures = fileURLToPath(new URL('../pictures/', import.meta.url));
/** Folders of the resource host with sound and moving pictures. */
const media = {
  videos: fileURLToPath(new URL('../videos/', import.meta.url)),
  films: fileURLToPath(new URL('../films/', import.meta.url)),
  sounds: fileURLToPath(new URL('../sounds/', import.meta.url)),
};
const fonts = fileURLToPath(new URL('../../node_modules/@fontsource/nunito/files/', import.meta.url));
const staticFiles = fileURLToPath(new URL('../static/', import.meta.url));

type File = {Params: {'*': string}; Querystring: {'x-oss-process'?: string}};

/** The storage service cuts a still picture from a video when it is asked to. */
const wantsStill = (query: File['Querystring']) => query['x-oss-process']?.startsWith('video/snapshot');

/** The resource host holds pictures and uploads, the static host the configuration files and web pages. */
export function addFileHosts(http: FastifyInstance, world: World) {
  http.register(fastifyStatic, {root: pictures, serve: false, preCompressed: true});
  http.get<File>('/resource/*', (request, reply) => {
    const path = request.params['*'];
    const isUpload = existsSync(join(world.uploadFolder, normalize(`/${path}`)));
    if (isUpload && wantsStill(request.query)) return reply.sendFile('homework/film.svg', pictures);
    return reply.sendFile(path, isUpload ? world.uploadFolder : pictures);
  });
  for (const [name, folder] of Object.entries(media)) {
    http.get<File>(`/resource/${name}/*`, (request, reply) => {
      const path = request.params['*'];
      return reply.sendFile(wantsStill(request.query) ? path.replace(/\.\w+$/, '.jpg') : path, folder);
    });
  }
  addDrawnPictures(http);
  // The same files as in the app's build.
  http.get<File>('/static/fonts/*', (request, reply) => reply.sendFile(request.params['*'], fonts));
  http.get<File>('/static/*', (request, reply) => {
    const path = request.params['*'];
    return reply.sendFile(path, existsSync(join(staticFiles, normalize(`/${path}`))) ? staticFiles : pictures);
  });
}
