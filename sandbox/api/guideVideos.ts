import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** The films that show a family how to attend a class. */
export default function guideVideos(service: Service, world: World) {
  service.settings(() => {
    const film = `${world.serviceUrl}/resource/videos/hello-song.webm`;
    return {guideVideos: {zh: film, ja: film, en: film}};
  });
}
