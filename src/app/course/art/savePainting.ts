import {sendOnce} from '@/app/components/lesson-actions/sendOnce';
import {creationCommentModel, type OwnPainting} from '@/models/art/creationCommentModel';

/** Rooms whose picture may stand there though the answer was lost. */
const uncertain = new Set<number>();

/** Stores a child's picture, or what has changed about it. One that stands already is never created again. */
export async function savePainting(painting: OwnPainting) {
  const {roomId} = painting;
  const read = async () => (await creationCommentModel.getComment(roomId)).response;
  if (uncertain.has(roomId)) await read();
  const isNew = creationCommentModel.state[roomId]?.status === undefined;
  uncertain.add(roomId);
  await sendOnce(
    () => (isNew ? creationCommentModel.submitComment(painting) : creationCommentModel.updateComment(painting)),
    async () => {
      const stored = await read();
      return stored?.painting === painting.painting && stored?.paintingIntro === painting.paintingIntro;
    },
    () => undefined,
  );
  uncertain.delete(roomId);
}
