import characters from 'emoji-name-map/lib/datasource.json';

const CHARACTERS: Record<string, string> = characters;

/** Turns each shortname, such as ":smile:", into its character. What is none stays as it was written. */
export function toEmoji(text: string) {
  const [first, ...rest] = text.split(':');
  let shown = first;
  // In "7:30:smile:" the second colon ends nothing and begins the shortname.
  while (rest.length) {
    const name = rest.shift()!;
    shown += rest.length && Object.hasOwn(CHARACTERS, name) ? CHARACTERS[name] + rest.shift() : `:${name}`;
  }
  return shown;
}
