/** A view or an element: phones and browsers lead to its neighbours in the same way. */
type Neighbour = {readonly previousElementSibling: unknown};

/** How many views cover each of them. */
const covered = new Map<unknown, number>();

function neighboursBelow<One extends Neighbour>(view: One) {
  const below: One[] = [];
  let next = view.previousElementSibling as One | null;
  for (; next; next = next.previousElementSibling as One | null) below.push(next);
  return below;
}

/**
 * Covers what lies below a view in the same parent. `setCovered` is told of each that nobody covered before, and again
 * once nobody does. Returns them with the way back, which tells whether anything is still covered.
 */
export function coverBelow<One extends Neighbour>(view: One, setCovered: (one: One, isCovered: boolean) => void) {
  const below = neighboursBelow(view);
  for (const one of below) {
    const count = covered.get(one) ?? 0;
    covered.set(one, count + 1);
    if (!count) setCovered(one, true);
  }
  const uncover = () => {
    for (const one of below) {
      const count = covered.get(one)! - 1;
      if (count) covered.set(one, count);
      else {
        covered.delete(one);
        setCovered(one, false);
      }
    }
    return covered.size > 0;
  };
  return {below, uncover};
}
