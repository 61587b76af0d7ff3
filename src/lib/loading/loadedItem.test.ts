import { expect, test, vi } from 'vitest';
import { createLoadedItem } from './loadedItem';

test('a slow first answer never replaces a second one', async () => {
  const answers: ((item: string) => void)[] = [];
  const loaded = createLoadedItem(() => new Promise<string>((answer) => answers.push(answer)));
  const [first, second] = [loaded.reload(), loaded.reload()];
  answers[1]?.('new');
  await second;
  answers[0]?.('old');
  await first;
  expect(loaded.get().item).toBe('new');
});

test.each([
  [null, 'missing'],
  [0, 'ready'],
  [[], 'ready'],
])('the answer %j is %s', async (answer, status) => {
  const loaded = createLoadedItem(async () => answer);
  await loaded.reload();
  expect(loaded.get()).toMatchObject({ item: answer, status });
});

test('a failure is told from a missing item, and takes nothing off the screen', async () => {
  const read = vi.fn(async () => ({ seats: 1 })).mockRejectedValueOnce(new Error('timeout'));
  const loaded = createLoadedItem(read);
  expect(await loaded.reload()).toBe(false);
  expect(loaded.get()).toMatchObject({ status: 'failed', error: { message: 'timeout' } });

  const again = loaded.reload();
  expect(loaded.get().status).toBe('loading');
  expect(await again).toBe(true);
  loaded.change(({ seats }) => ({ seats: seats + 1 }));

  read.mockRejectedValueOnce(new Error('timeout'));
  expect(await loaded.refresh()).toBe(false);
  expect(loaded.get()).toMatchObject({ item: { seats: 2 }, status: 'ready', refreshing: false });
});

test('a read that set out without a network is made again when that is back, one that has its answer is not', async () => {
  const read = vi.fn(async () => 'answer').mockImplementationOnce(() => new Promise<never>(() => {}));
  const loaded = createLoadedItem(read);
  void loaded.reload();
  await loaded.resume();
  expect(loaded.get()).toMatchObject({ item: 'answer', status: 'ready' });
  await loaded.resume();
  expect(read).toHaveBeenCalledTimes(2);
});
