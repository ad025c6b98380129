import {fields, integer, list, oneOf, optional, text} from '../fields.ts';
import {Refusal, type Service} from '../service.ts';
import type {World} from '../world.ts';

/** What a family prepares for a piano class: its scores, and a note for the teacher. */
export default function pianoClasses(service: Service, {school}: World) {
  const choice = fields({
    scoreType: oneOf(0, 1),
    collectionId: optional(integer()),
    bookId: integer(),
    scoreId: integer(),
  });
  service.post('/s/appointments/:id/books', {body: fields({books: list(choice)})}, ({params, child, body: {books}}) => {
    school.ownScores.addToClass(child.id, Number(params.id), books);
  });
  service.delete('/s/appointments/books/:id', {}, ({params, child}) => {
    const id = Number(params.id);
    const booking = school.bookings.of(child.id).find(({scores}) => scores.some(score => score.id === id));
    if (!booking) throw new Refusal('appointment.not.found');
    booking.scores = booking.scores.filter(score => score.id !== id);
  });

  const body = fields({note: text({minLength: 1, maxLength: 200})});
  service.post('/s/appointments/:id/note', {body}, ({params, child, body: {note}}) => {
    school.bookings.find(child.id, Number(params.id)).note = note;
  });
  service.put('/s/appointments/note/:id', {body}, ({params, child, body: {note}}) => {
    school.bookings.find(child.id, Number(params.id)).note = note;
  });
  service.delete('/s/appointments/note/:id', {}, ({params, child}) => {
    school.bookings.find(child.id, Number(params.id)).note = '';
  });
}
