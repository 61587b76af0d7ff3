import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import type { Reply } from '../http';

export type Isolate = { ask(request: Request): Promise<Reply>; stop(): void };
type Request = { url: string; method: string; headers: string[][]; body?: Uint8Array };

const TIME_LIMIT = 150_000;

const failure = (status: number, code: string, message: string): Reply => ({
  status,
  headers: { 'access-control-allow-origin': '*' },
  body: { code, message },
});

/** Runs a function in a thread of its own, which ends with the gateway, by a crash, or when an answer is overdue. */
export function startIsolate(name: string, file: string, env: NodeJS.Dict<string>, ended: () => void): Isolate {
  const thread = new Worker(join(import.meta.dirname, 'thread.js'), { workerData: file, env, execArgv: [] });
  const waiting = new Map<number, (reply: Reply) => void>();
  let last = 0;
  let started = false;

  thread.unref();
  thread.on('message', ({ id, reply }: { id?: number; reply: Reply }) => {
    started = true;
    if (id) waiting.get(id)?.(reply);
  });
  thread.on('error', (error) => console.error(`[functions] ${name} failed:`, error));
  thread.on('exit', () => {
    ended();
    const reply = started
      ? failure(500, 'WORKER_ERROR', 'Function exited due to an error (please check logs)')
      : failure(503, 'BOOT_ERROR', 'Function failed to start (please check logs)');
    for (const answer of waiting.values()) answer(reply);
  });

  return {
    stop: () => void thread.terminate(),
    ask(request) {
      const id = ++last;
      return new Promise((done) => {
        const answer = (reply: Reply) => {
          clearTimeout(overdue);
          waiting.delete(id);
          done(reply);
        };
        const overdue = setTimeout(() => {
          console.error(`[functions] ${name} did not answer within ${TIME_LIMIT / 1000} seconds`);
          answer(failure(504, 'IDLE_TIMEOUT', 'Function did not answer in time (please check logs)'));
          thread.terminate();
        }, TIME_LIMIT);
        waiting.set(id, answer);
        thread.postMessage({ id, request });
      });
    },
  };
}
