import { expect, test, vi } from 'vitest';
import { createPagedList } from './pagedList';

const item = (id: number, open = true) => ({ id: String(id), open });
type Item = ReturnType<typeof item>;
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => item(from + i));

/** A backend that answers when the test says so. */
function backend() {
  const asked: { page: number; answer: (items: Item[]) => void; fail: (error: Error) => void }[] = [];
  const load = (page: number) =>
    new Promise<Item[]>((answer, fail) => {
      asked.push({ page, answer, fail });
    });
  return { asked, load };
}

const ids = ({ get }: { get(): { items: Item[] } }) => get().items.map(({ id }) => Number(id));

test('a slow first answer never replaces a second one', async () => {
  const { asked, load } = backend();
  const list = createPagedList({ load, pageSize: 2 });
  const [first, second] = [list.reload(), list.reload()];
  asked[1]?.answer(range(3, 4));
  await second;
  asked[0]?.answer(range(1, 2));
  await first;
  expect(ids(list)).toEqual([3, 4]);
});

test('pages follow one another, each item once, until one comes back short', async () => {
  const pages = [range(1, 3), range(3, 5), range(6, 7)];
  const load = vi.fn(async (page: number) => pages[page - 1] ?? []);
  const list = createPagedList({ load, pageSize: 3 });
  await list.reload();
  await Promise.all([list.loadMore(), list.loadMore()]);
  expect(ids(list)).toEqual([1, 2, 3, 4, 5]);
  await list.loadMore();
  await list.loadMore();
  expect(ids(list)).toEqual([1, 2, 3, 4, 5, 6, 7]);
  expect(load).toHaveBeenCalledTimes(3);

  // Whoever comes back finds the list as they left it, with what is new on top.
  pages[0] = [item(7), item(1), item(8)];
  await list.reload();
  expect(ids(list)).toEqual([8, 1, 2, 3, 4, 5, 6, 7]);
  await list.refresh();
  expect(ids(list)).toEqual([7, 1, 8]);
  list.remove('1');
  expect(ids(list)).toEqual([7, 8]);
});

test('a list that a filter leaves empty reads on, but not past a failure', async () => {
  const { asked, load } = backend();
  const list = createPagedList({ load, pageSize: 2, keep: ({ open }) => open });
  const reading = list.reload();
  asked[0]?.answer([item(1, false), item(2, false)]);
  await vi.waitFor(() => expect(asked).toHaveLength(2));
  asked[1]?.fail(new Error('permission denied'));
  await reading;
  expect(list.get()).toMatchObject({ items: [], loading: null, error: { message: 'permission denied' } });
  expect(asked).toHaveLength(2);

  const again = list.loadMore();
  asked[2]?.answer([item(3, false), item(4)]);
  await again;
  expect(asked[2]?.page).toBe(2);
  expect(ids(list)).toEqual([4]);
  expect(list.get()).toMatchObject({ hasMore: true, error: null });
});

test('coming back takes out what the filter no longer keeps', async () => {
  let isOpen = true;
  const load = async (page: number) => (page === 1 ? [item(1, isOpen), item(2)] : [item(3)]);
  const list = createPagedList({ load, pageSize: 2, keep: ({ open }) => open });
  await list.reload();
  await list.loadMore();
  isOpen = false;
  await list.reload();
  expect(ids(list)).toEqual([2, 3]);
});

test('a failed reload keeps what is there', async () => {
  const load = vi.fn(async () => range(1, 2));
  const list = createPagedList({ load, pageSize: 'all' });
  await list.reload();
  load.mockRejectedValueOnce(new Error('permission denied'));
  await list.reload();
  expect(ids(list)).toEqual([1, 2]);
  expect(list.get()).toMatchObject({ loading: null, hasMore: false });
});

test('pulling down a list that still waits for its first answer starts no spinner of its own', () => {
  const list = createPagedList({ ...backend(), pageSize: 'all' });
  void list.refresh();
  expect(list.get()).toMatchObject({ loading: 'first', refreshing: false });
});

test('a page that set out without a network is read again when that is back', async () => {
  const { asked, load } = backend();
  const list = createPagedList({ load, pageSize: 2 });
  const first = list.reload();
  const again = list.resume();
  asked[1]?.answer(range(1, 1));
  await again;
  asked[0]?.fail(new Error('timeout'));
  await first;
  expect(list.get()).toMatchObject({ items: range(1, 1), loading: null, error: null });
  await list.resume();
  expect(asked).toHaveLength(2);
});

test('on a weak line the page that failed is read again, and nothing else', async () => {
  const load = vi.fn(async (page: number) => (page === 1 ? range(1, 2) : range(3, 3)));
  const list = createPagedList({ load, pageSize: 2 });
  await list.reload();
  load.mockRejectedValueOnce(new Error('permission denied'));
  await list.loadMore();
  await list.retry();
  expect(ids(list)).toEqual([1, 2, 3]);
  expect(list.get()).toMatchObject({ hasMore: false, loading: null, error: null });
  await list.retry();
  expect(load.mock.calls).toEqual([[1], [2], [2]]);
});

test('the end of a list asks once for a page that fails, and a press asks again', async () => {
  const load = vi.fn(async (page: number) => (page === 1 ? range(1, 2) : range(3, 3)));
  const list = createPagedList({ load, pageSize: 2 });
  await list.reload();
  load.mockRejectedValueOnce(new Error('permission denied'));
  for (let near = 0; near < 3; near += 1) await list.onEnd();
  expect(load.mock.calls).toEqual([[1], [2]]);
  expect(list.get()).toMatchObject({ nextFailed: true, loading: null });

  const again = list.loadMore();
  expect(list.get()).toMatchObject({ nextFailed: true, loading: 'more' });
  await again;
  expect(list.get()).toMatchObject({ items: range(1, 3), nextFailed: false });

  // What is read anew begins at its top, and leads on from there.
  load.mockRejectedValueOnce(new Error('permission denied'));
  await list.refresh();
  expect(list.get()).toMatchObject({ items: range(1, 3), nextFailed: false });

  // Where no rows are left, the list itself has failed.
  await list.refresh();
  load.mockRejectedValue(new Error('permission denied'));
  await list.onEnd();
  for (const { id } of range(1, 2)) list.remove(id);
  await vi.waitFor(() => expect(list.get()).toMatchObject({ items: [], loading: null, nextFailed: false }));
});

test('a queue skips nobody when rows leave it between two pages, and a reload keeps its order', async () => {
  let waiting = range(1, 7);
  const loadRows = vi.fn(async (from: number, count: number) => waiting.slice(from, from + count));
  const list = createPagedList({ loadRows, pageSize: 2 });
  const decide = (...done: number[]) => {
    waiting = waiting.filter(({ id }) => !done.includes(Number(id)));
  };
  await list.reload();
  decide(1);
  list.remove('1');
  await list.loadMore();
  expect(ids(list)).toEqual([2, 3, 4]);
  decide(2);
  await list.reload();
  expect(ids(list)).toEqual([3, 4, 5]);
  await list.loadMore();
  expect(ids(list)).toEqual([3, 4, 5, 6, 7]);
  await list.loadMore();
  expect(list.get()).toMatchObject({ hasMore: false });
  expect(loadRows.mock.calls).toEqual([
    [0, 2],
    [0, 3],
    [0, 3],
    [2, 3],
    [4, 3],
  ]);
});

test('a queue skips nobody whom somebody else’s decision moves up, and goes on however many have come', async () => {
  let waiting = range(11, 18);
  const list = createPagedList({ loadRows: async (from, count) => waiting.slice(from, from + count), pageSize: 2 });
  await list.reload();
  waiting = waiting.slice(1);
  await list.loadMore();
  expect(ids(list)).toEqual([12, 13, 14, 15]);
  waiting = [...range(1, 3), ...waiting];
  for (let page = 0; page < 4; page += 1) await list.loadMore();
  expect(list.get()).toMatchObject({ items: waiting, hasMore: false });
});

test('what comes on top of a list pushes nothing that is shown off its end', async () => {
  let thread = range(1, 5);
  const list = createPagedList({ loadRows: async (from, count) => thread.slice(from, from + count), pageSize: 3 });
  await list.reload();
  thread = [...range(11, 12), ...thread];
  await list.reload();
  expect(ids(list)).toEqual([11, 12, 1, 2, 3]);
  await list.loadMore();
  expect(list.get()).toMatchObject({ items: thread, hasMore: false });
});
