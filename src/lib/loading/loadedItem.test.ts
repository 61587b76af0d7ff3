import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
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
  const read = vi.fn(async () => ({ seats: 1 })).mockRejectedValueOnce(new Error('permission denied'));
  const loaded = createLoadedItem(read);
  expect(await loaded.reload()).toBe(false);
  expect(loaded.get()).toMatchObject({ status: 'failed', error: { message: 'permission denied' } });

  const again = loaded.reload();
  expect(loaded.get().status).toBe('loading');
  expect(await again).toBe(true);
  loaded.change(({ seats }) => ({ seats: seats + 1 }));

  read.mockRejectedValueOnce(new Error('permission denied'));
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

describe('on a weak line', () => {
  const lost = new Error('TypeError: Failed to fetch');
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  test('a read that gets no answer is made again after 1, 2 and 4 seconds, and fails only then', async () => {
    const read = vi.fn(async (): Promise<string> => Promise.reject(lost));
    const loaded = createLoadedItem(read);
    const reading = loaded.reload();
    for (const [after, times] of [
      [0, 1],
      [1000, 2],
      [2000, 3],
      [3999, 3],
    ] as const) {
      await vi.advanceTimersByTimeAsync(after);
      expect([read.mock.calls.length, loaded.get().status]).toEqual([times, 'loading']);
    }
    await vi.advanceTimersByTimeAsync(1);
    expect(await reading).toBe(false);
    expect([read.mock.calls.length, loaded.get().status]).toEqual([4, 'failed']);

    // Later attempts take the words on the screen away only for an answer.
    const retry = loaded.retry();
    expect(loaded.get().status).toBe('failed');
    read.mockResolvedValue('answer');
    await vi.advanceTimersByTimeAsync(1000);
    await retry;
    expect(loaded.get()).toMatchObject({ status: 'ready', item: 'answer', error: null });
  });

  test('what the backend refuses is not asked for again', async () => {
    const refused = vi.fn(async () => Promise.reject(new Error('permission denied')));
    expect(await createLoadedItem(refused).reload()).toBe(false);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(refused).toHaveBeenCalledOnce();
  });

  test('what stays silent is asked once more beside the first, and whichever answers first counts', async () => {
    const after = (ms: number, answer?: string) =>
      new Promise<string>((done, fail) => setTimeout(() => (answer ? done(answer) : fail(lost)), ms));
    for (const [first, second, item, waited] of [
      [() => after(30_000), () => after(500, 'second'), 'second', 8500],
      [() => after(12_000, 'first'), () => after(500), 'first', 12_000],
      [() => after(30_000), () => after(30_000), null, 38_000],
    ] as const) {
      const read = vi.fn(second).mockImplementationOnce(first);
      const start = Date.now();
      const loaded = createLoadedItem<string>(read);
      const reading = loaded.reload().then(() => Date.now() - start);
      await vi.advanceTimersByTimeAsync(100_000);
      expect([loaded.get().item, await reading, read.mock.calls.length]).toEqual([item, waited, 2]);
    }
  });
});
