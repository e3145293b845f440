/*
 * Checks the order of rows and their animations at exact moments of a step, on a fake clock.
 * `drawn` writes both as one string, such as 'a c:moveUp b:moveDown d'.
 */
import { RowMover } from './row-mover';

describe('row mover', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  const list = () => {
    const mover = new RowMover<{ name: string; animation?: string }>();
    const rows = [...'abcd'].map((name) => ({ name, animation: '' }));
    const drawn = () => rows.map(({ name, animation }) => `${name}${animation && `:${animation}`}`).join(' ');
    return { mover, rows, drawn };
  };

  // `first` is the state before any timer has run: a move has already swapped the rows, while a
  // removed row is still in the list.
  it.each([
    ['moveUp', 2, 'a c:moveUp b:moveDown d', 'a c b d'],
    ['moveDown', 2, 'a b d:moveUp c:moveDown', 'a b d c'],
    ['moveUp', 0, 'a b c d', 'a b c d'],
    ['moveDown', 3, 'a b c d', 'a b c d'],
    ['remove', 1, 'a b:delete c:moveUp d:moveUp', 'a c d'],
  ] as const)('%s of row %i', (step, position, first, last) => {
    const { mover, rows, drawn } = list();
    mover[step](rows, rows[position]);
    expect(drawn()).toBe(first);
    vi.advanceTimersByTime(150);
    expect([drawn(), mover.isAnimating]).toEqual([last, false]);
  });

  it('takes one step at a time, and tells of a removal once the row has left', () => {
    const { mover, rows, drawn } = list();
    const seen: string[] = [];
    mover.remove(rows, rows[0], () => seen.push(drawn()));
    vi.advanceTimersByTime(149);
    // The zero-delay timer has cleared the rows below, but 'delete' stays until the row is taken
    // out at 150 ms.
    expect(drawn()).toBe('a:delete b c d');
    mover.moveUp(rows, rows[3]);
    mover.remove(rows, rows[1], () => seen.push('too early'));
    vi.advanceTimersByTime(1);
    expect(seen).toEqual(['b c d']);
    mover.moveDown(rows, rows[0]);
    // After the swap `rows[1]` is b again; a second step would give 'c d b', but the first still
    // runs.
    mover.moveDown(rows, rows[1]);
    vi.advanceTimersByTime(500);
    expect(drawn()).toBe('c b d');
  });
});
