import ws from 'ws';

// Tests in Node run the modules' browser forms; Node 20 lacks these of their globals.
globalThis.WebSocket ??= ws as never;
const kept = new Map<string, string>();
globalThis.localStorage = {
  getItem: (key) => kept.get(key) ?? null,
  setItem: (key, value) => void kept.set(key, String(value)),
  removeItem: (key) => void kept.delete(key),
  clear: () => kept.clear(),
  key: (index) => [...kept.keys()][index] ?? null,
  get length() {
    return kept.size;
  },
};

// The backend client can't be made without an address. This one refuses; a test that needs a backend names its own.
Object.assign(globalThis, { nuvatoSettings: { BACKEND_URL: 'http://127.0.0.1:9', BACKEND_PUBLIC_KEY: 'none' } });
