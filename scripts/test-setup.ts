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

/** As much of it as the app uses, by way of `fetch`. */
class Request {
  status = 0;
  responseText = '';
  timeout = 0;
  upload = {};
  onload = () => {};
  onerror = () => {};
  ontimeout = () => {};
  #method = '';
  #url = '';
  #headers = new Headers();
  open(method: string, url: string) {
    [this.#method, this.#url] = [method, url];
  }
  setRequestHeader(name: string, value: string) {
    this.#headers.set(name, value);
  }
  send(body: BodyInit) {
    const signal = AbortSignal.timeout(this.timeout);
    fetch(this.#url, { method: this.#method, headers: this.#headers, body, signal })
      .then(async (answer) => {
        [this.status, this.responseText] = [answer.status, await answer.text()];
      })
      .then(
        () => this.onload(),
        () => (signal.aborted ? this.ontimeout() : this.onerror()),
      );
  }
}
globalThis.XMLHttpRequest ??= Request as never;

// The backend client can't be made without an address. This one refuses; a test that needs a backend names its own.
Object.assign(globalThis, { nuvatoSettings: { BACKEND_URL: 'http://127.0.0.1:9', BACKEND_PUBLIC_KEY: 'none' } });
