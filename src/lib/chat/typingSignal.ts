const REPEAT_AFTER_MS = 2000;
const IDLE_MS = 2500;

/** Turns keystrokes into few signals: "typing" every two seconds at most, and "stopped" after a pause. */
export function createTypingSignal(send: (typing: boolean) => void) {
  let sentAt = Number.NEGATIVE_INFINITY;
  let idle: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(idle);
  function stop() {
    cancel();
    send(false);
  }
  function onActivity() {
    if (Date.now() - sentAt > REPEAT_AFTER_MS) {
      sentAt = Date.now();
      send(true);
    }
    cancel();
    idle = setTimeout(stop, IDLE_MS);
  }
  return { onActivity, stop, cancel };
}
