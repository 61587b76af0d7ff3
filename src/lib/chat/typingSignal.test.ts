import { afterEach, expect, test, vi } from 'vitest';
import { createTypingSignal } from './typingSignal';

afterEach(() => vi.useRealTimers());

test('ten seconds of typing send five signals and one stop', () => {
  vi.useFakeTimers({ now: 0 });
  const sent: string[] = [];
  const signal = createTypingSignal((typing) => sent.push(`${typing} ${Date.now()}`));
  while (Date.now() <= 10_000) {
    signal.onActivity();
    vi.advanceTimersByTime(500);
  }
  vi.runAllTimers();
  expect(sent).toEqual(['true 0', 'true 2500', 'true 5000', 'true 7500', 'true 10000', 'false 12500']);
});
