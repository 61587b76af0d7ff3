import type { RealtimeChannel } from '@supabase/supabase-js';
import { openChannel } from '../liveChannel';
import type { ChatKind, MessageRow } from './chatModel';

type RowListener<Row = MessageRow> = (row: Row) => void;
type TypingListener = (userId: string | null, typing: boolean) => void;
type Listener = (...values: never[]) => void;
type Release = () => void;
type Listen = Parameters<typeof openChannel>[1];
type Config = Parameters<typeof openChannel>[3];

type OpenChannel = {
  close: Release;
  /** Waits for the first. The service may close it, and another takes its place. */
  channel: Promise<RealtimeChannel>;
  callbacks: Listener[];
  updateCallbacks: Listener[];
  joinCallbacks: Listener[];
  sendOnly: boolean;
};

/** The realtime channels of all chats: one for each key, however many listen to it. */
export class RealtimeManager {
  private readonly open = new Map<string, OpenChannel>();

  /**
   * Realtime repeats nothing that happened while the network was away, so `onJoin` is called whenever the channel has
   * joined, the first time too: read then what has come meanwhile.
   */
  subscribeMessages(
    kind: ChatKind,
    threadId: string,
    table: string,
    threadColumn: string,
    onInsert: RowListener,
    onTyping: TypingListener | null = null,
    onUpdate: RowListener | null = null,
    onJoin: (() => void) | null = null,
  ): Release {
    const key = `${kind}-msg-${threadId}`;
    const shared = this.open.get(key);
    const rows = { schema: 'public', table, filter: `${threadColumn}=eq.${threadId}` };
    const record =
      shared ??
      this._open(key, (channel) =>
        channel
          .on('postgres_changes', { event: 'INSERT', ...rows }, (change) => this._tell(key, 'callbacks', change.new))
          .on('postgres_changes', { event: 'UPDATE', ...rows }, (change) =>
            this._tell(key, 'updateCallbacks', change.new),
          ),
      );
    record.callbacks.push(onInsert);
    if (onUpdate) record.updateCallbacks.push(onUpdate);
    if (onJoin) record.joinCallbacks.push(onJoin);
    if (shared) return () => this._removeCallback(key, onInsert, onUpdate, onJoin);

    const releaseTyping = onTyping && this.subscribeTyping(kind, threadId, onTyping);
    return () => {
      this._unsubscribe(key);
      releaseTyping?.();
    };
  }

  private _typingKey(kind: ChatKind, threadId: string) {
    return `typing-${kind}-${threadId}`;
  }

  subscribeTyping(kind: ChatKind, threadId: string, onTyping: TypingListener): Release {
    const key = this._typingKey(kind, threadId);
    (this.open.get(key) ?? this._openTyping(key)).callbacks.push(onTyping);
    return () => this._removeCallback(key, onTyping);
  }

  subscribeCall<Call>(callId: string, onUpdate: RowListener<Call>): Release {
    const key = `call-${callId}`;
    const row = { event: 'UPDATE', schema: 'public', table: 'hire_calls', filter: `id=eq.${callId}` } as const;
    this._unsubscribe(key);
    this._open(key, (channel) =>
      channel.on('postgres_changes', row, (change) => this._tell(key, 'callbacks', change.new)),
    ).callbacks.push(onUpdate);
    return () => this._unsubscribe(key);
  }

  async sendTyping(kind: ChatKind, threadId: string, typing: boolean, userId: string | null = null): Promise<void> {
    const key = this._typingKey(kind, threadId);
    const { channel } = this.open.get(key) ?? Object.assign(this._openTyping(key), { sendOnly: true });
    const payload = { userId, typing: Boolean(typing) };
    await channel.then((joined) => joined.send({ type: 'broadcast', event: 'typing', payload })).catch(() => {});
  }

  releaseTyping(kind: ChatKind, threadId: string) {
    const key = this._typingKey(kind, threadId);
    const record = this.open.get(key);
    if (record?.sendOnly && record.callbacks.length === 0) this._unsubscribe(key);
  }

  destroyAll() {
    for (const key of [...this.open.keys()]) this._unsubscribe(key);
  }

  private _openTyping(key: string) {
    return this._open(
      key,
      (channel) =>
        channel.on('broadcast', { event: 'typing' }, ({ payload }) => {
          if (payload) this._tell(key, 'callbacks', payload.userId ?? null, payload.typing === true);
        }),
      { private: true, broadcast: { self: false } },
    );
  }

  private _open(key: string, ...[listen, config]: [Listen, Config?]): OpenChannel {
    let take = (_channel: RealtimeChannel) => {};
    const hear: Listen = (channel) => {
      take(channel);
      record.channel = Promise.resolve(channel);
      return listen(channel);
    };
    const record: OpenChannel = {
      channel: new Promise((resolve) => {
        take = resolve;
      }),
      close: openChannel(key, hear, (now) => now === 'SUBSCRIBED' && this._tell(key, 'joinCallbacks'), config),
      callbacks: [],
      updateCallbacks: [],
      joinCallbacks: [],
      sendOnly: false,
    };
    this.open.set(key, record);
    return record;
  }

  private _tell(key: string, which: 'callbacks' | 'updateCallbacks' | 'joinCallbacks', ...values: unknown[]) {
    for (const listener of this.open.get(key)?.[which] ?? []) listener(...(values as never[]));
  }

  private _removeCallback(key: string, listener: Listener, onUpdate?: Listener | null, onJoin?: Listener | null) {
    const record = this.open.get(key);
    if (!record) return;
    record.callbacks = record.callbacks.filter((known) => known !== listener);
    record.updateCallbacks = record.updateCallbacks.filter((known) => known !== onUpdate);
    record.joinCallbacks = record.joinCallbacks.filter((known) => known !== onJoin);
    if (record.callbacks.length === 0) this._unsubscribe(key);
  }

  private _unsubscribe(key: string) {
    this.open.get(key)?.close();
    this.open.delete(key);
  }
}

export const realtimeManager = new RealtimeManager();
