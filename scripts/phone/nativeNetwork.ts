/*
 * Stands in for the network modules with Node's fetch and the ws library, and turns what comes
 * back into the events and objects that the JavaScript side expects. A NativeRequest fills the
 * NativeResponse it was built with, while Networking and WebSocketModule report through `emit`
 * under the caller's id. The open sockets and the count of running requests are shared by the
 * whole phone, so `close` can end the former and `busyAt` can report on the latter.
 */
import WebSocket from 'ws';
import { type Bridge, Native } from './native';

/**
 * A part with a `uri` is sent as a file, even if it has a `string` too.
 */
type Part = { fieldName: string; string?: string; uri?: string; name?: string; type?: string };
type UploadBody = { formData?: Part[]; base64?: string };

/** The native side of Expo's fetch and of React Native's requests and sockets. All reach the real backend. */
export function nativeNetwork({ emit }: Bridge, readFile: (uri: string) => Iterable<number>) {
  const sockets = new Map<number, WebSocket>();
  let inFlight = 0;
  // Stays 0 until a first NativeRequest has ended.
  let answeredAt = 0;

  class NativeResponse extends Native {
    status = 0;
    _rawHeaders: [string, string][] = [];
    received = new ArrayBuffer(0);
    async arrayBuffer() {
      return this.received;
    }
    // expo: NativeResponse.kt, where all of the body has come.
    startStreaming() {
      // A view of the whole body at once, so no chunks follow as events and `cancelStreaming` has
      // nothing to stop.
      return new Uint8Array(this.received);
    }
    cancelStreaming() {}
    async text() {
      return new TextDecoder().decode(this.received);
    }
  }

  class NativeRequest {
    private aborter = new AbortController();
    constructor(private response: NativeResponse) {}
    /**
     * An arrow function keeps its `this` when the caller takes it off the object.
     */
    cancel = () => this.aborter.abort();
    async start(url: string, init: RequestInit, body: BodyInit | null) {
      inFlight++;
      try {
        const reply = await fetch(url, { ...init, body, signal: this.aborter.signal });
        // Waits for the whole body before `start` resolves, because `startStreaming` and `text`
        // read `received` without waiting.
        this.response.received = await reply.arrayBuffer();
        this.response.status = reply.status;
        this.response._rawHeaders = [...reply.headers];
      } finally {
        // Runs after a failed or cancelled request too; otherwise `busyAt` would report a busy
        // phone for good.
        inFlight--;
        answeredAt = Date.now();
      }
    }
  }

  function bodyOf({ formData, base64 = '' }: UploadBody): BodyInit {
    if (!formData) return Buffer.from(base64, 'base64');
    const form = new FormData();
    for (const { fieldName, string = '', uri, name, type } of formData)
      if (uri) form.append(fieldName, new Blob([Uint8Array.from(readFile(uri))], { type }), name);
      else form.append(fieldName, string);
    return form;
  }

  const Networking = {
    async sendRequest(method: string, url: string, id: number, headers: [string, string][], data: UploadBody) {
      const reply = await fetch(url, { method, headers, body: bodyOf(data) });
      // The events go out in the order of a real request, with the upload told as 1 of 1 once the
      // answer has begun.
      emit('didSendNetworkData', [id, 1, 1]);
      emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url]);
      emit('didReceiveNetworkData', [id, await reply.text()]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    },
  };

  // An address that is passed over gets no entry in `sockets`, so `send` and `close` for its id do
  // nothing.
  const WebSocketModule = {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      if (!url.includes('/realtime/')) return; // the others lead to the bundler and the debugger
      const socket = new WebSocket(url)
        .on('open', () => emit('websocketOpen', { id }))
        .on('message', (data) => emit('websocketMessage', { id, type: 'text', data: `${data}` }))
        .on('close', (code) => emit('websocketClosed', { id, code, reason: '' }))
        .on('error', () => {}); // "close" follows
      sockets.set(id, socket);
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  };

  return {
    modules: { ExpoFetchModule: { NativeRequest, NativeResponse }, Networking, WebSocketModule },
    // The present time while a request runs, then the time the last one ended: with one running
    // from 1000 to 1400, asking at 1200 gives 1200, and at 2000 gives 1400.
    busyAt: () => (inFlight ? Date.now() : answeredAt),
    close() {
      for (const socket of sockets.values()) socket.terminate();
    },
  };
}
