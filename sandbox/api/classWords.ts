import {fields, integer, list, text} from '../fields.ts';
import {lookUp, wordsOfClass, wordsOfClasses} from '../school/classWords.ts';
import type {Service} from '../service.ts';
import type {World} from '../world.ts';

/** The words that teachers note in one-to-one reading classes. */
export default function classWords(service: Service, {school}: World) {
  service.get('/s/inclass-notes/words', {query: fields({lessonId: integer()})}, ({query, child}) => {
    const words = wordsOfClass(school.bookings, child.id, query.lessonId);
    // A teacher may write the same word twice. A note with several words may come as a list within the list.
    return words.length ? [{words: words.slice(0, 2)}, {words: [words.slice(1)]}] : [];
  });
  service.get('/s/inclass-notes/words/details', {}, ({child}) => wordsOfClasses(school.bookings, child.id));
  const search = fields({words: list(text({minLength: 1})), lessonId: integer()});
  service.post('/s/v2/dicts/words/searchMany', {body: search}, ({body: {words, lessonId}}) => ({
    words: words.flatMap(word => lookUp(word, lessonId)),
  }));
}
