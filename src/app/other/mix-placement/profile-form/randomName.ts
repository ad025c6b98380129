import {GENDER_GIRL} from '@/app/components/family/avatar/Avatar';

const GIRLS =
  'Alice Amelia Amy Anna Bella Betty Cathy Chloe Cindy Claire Daisy Ella Emily Emma Eva Fiona Grace Hannah Helen Iris ' +
  'Ivy Jane Jenny Julia Kate Lily Linda Lucy Luna Mia Molly Nina Nora Olivia Rose Ruby Sophia Stella Tina Zoe';
const BOYS =
  'Aaron Adam Alan Alex Andy Ben Bill Bob Bruce Charlie Chris Daniel David Dylan Eric Ethan Frank Fred George Henry Ian ' +
  'Jack Jacob James Jason Kevin Leo Liam Lucas Mark Max Mike Noah Oliver Oscar Peter Ryan Sam Tom William';

/** An English name that a child may take. */
export function randomName(gender: number) {
  const names = (gender === GENDER_GIRL ? GIRLS : BOYS).split(' ');
  return names[Math.floor(Math.random() * names.length)];
}
