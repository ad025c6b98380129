import {fields, integer, list, oneOf, optional, text} from '../fields.ts';
import {Refusal, type Service} from '../service.ts';
import {pianoBooks, pianoLibrary, pianoPieces} from '../school/pianoLibrary.ts';
import type {World} from '../world.ts';

const idsOf = (texts: string) => texts.split(',').map(Number);
const ids = text({pattern: '^\\d+(,\\d+)*$'});

/** The library of piano scores, how far the child is with them, and scores that families upload themselves. */
export default function pianoScores(service: Service, world: World) {
  const {ownScores} = world.school;
  const bookRecord = ({id, name, logoUri, published, pieces}: ReturnType<typeof pianoBooks>[number]) => ({
    ...{id, name, logoUri, published, scoresCount: pieces.length},
  });
  const pieceRecord = ({id, name, bookId, collectionId}: ReturnType<typeof pianoPieces>[number]) => ({
    ...{id, name, bookId, collectionId},
  });

  const search = fields({type: oneOf('book', 'score'), keyword: text()});
  service.get('/courses/piano/search', {query: search}, ({query: {type, keyword}}) => {
    const isFound = ({name}: {name: string}) => name.includes(keyword.trim());
    return type === 'book'
      ? pianoBooks()
          .filter(({published}) => published)
          .filter(isFound)
          .map(bookRecord)
      : pianoPieces().filter(isFound).map(pieceRecord);
  });
  service.get('/courses/piano/books/:id', {}, ({params}) => {
    const book = pianoBooks().find(({id}) => id === Number(params.id));
    if (!book) throw new Refusal('invalid.request', 'no such book', 404);
    return {...bookRecord(book), scores: book.pieces.map(({id, name}) => ({id, name}))};
  });
  service.get('/courses/piano/books/:bookId/scores/:id', {}, ({params}) => {
    const piece = pianoPieces().find(({id, bookId}) => id === Number(params.id) && bookId === Number(params.bookId));
    if (!piece) throw new Refusal('invalid.request', 'no such piece', 404);
    return {...pieceRecord(piece), scoreUris: piece.scoreUris};
  });
  service.get('/courses/piano/:seriesId/collections', {}, ({params}) =>
    pianoLibrary()
      .filter(({seriesId}) => seriesId === Number(params.seriesId))
      .map(({id, name}) => ({id, name})),
  );
  service.get('/courses/piano/:seriesId/:collectionId/books', {}, ({params}) =>
    pianoBooks()
      .filter(({collectionId}) => collectionId === Number(params.collectionId))
      .map(bookRecord),
  );

  service.get('/s/progress/scores/books', {query: fields({bookIds: ids})}, ({query, child}) =>
    idsOf(query.bookIds).map(bookId => ({bookId, progress: ownScores.bookProgress(child.id, bookId)})),
  );
  service.get('/s/progress/scores/books/scores', {query: fields({scoreIds: ids})}, ({query, child}) => {
    const finished = ownScores.finishedPieces(child.id);
    return idsOf(query.scoreIds).map(scoreId => ({scoreId, status: Number(finished.has(scoreId))}));
  });

  // The family's own pages have whole addresses, since they lie in the cloud storage.
  const record = ({id, title, scoreUris}: ReturnType<typeof ownScores.find>) => ({
    id,
    title,
    scoreUris: scoreUris.map(uri => (uri.startsWith('/') ? `${world.serviceUrl}/resource${uri}` : uri)),
  });
  const score = fields({
    title: text({minLength: 1, maxLength: 20}),
    uris: list(text({pattern: '^https?://'})),
  });
  service.get('/s/scores', {query: fields({withUris: optional(integer())})}, ({child}) =>
    ownScores.of(child.id).map(record),
  );
  service.get('/s/scores/:id', {}, ({params, child}) => record(ownScores.find(child.id, Number(params.id))));
  service.post('/s/scores', {body: score}, ({body: {title, uris}, child}) =>
    record(ownScores.add(child.id, title, uris)),
  );
  service.put('/s/scores/:id', {body: score}, ({params, body: {title, uris}, child}) =>
    ownScores.change(child.id, Number(params.id), title, uris),
  );
  service.delete('/s/scores/:id', {}, ({params, child}) => ownScores.remove(child.id, Number(params.id)));
}
