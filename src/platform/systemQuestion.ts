let open = 0;

/** Runs `ask` while the system asks the family for a permission. */
export async function whileSystemAsks<Answer>(ask: () => Promise<Answer>) {
  open += 1;
  try {
    return await ask();
  } finally {
    open -= 1;
  }
}

/** Android pauses the app for its question, and then tells the same as if the family had left. */
export const isSystemAsking = () => open > 0;
