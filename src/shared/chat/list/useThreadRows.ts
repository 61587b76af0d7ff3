import { useEffect, useRef, useState } from 'react';
import { type ChatKind, type MessageRow, moduleMeta } from '@/lib/chat/chatModel';
import { addRow, mergeNewest, patchRow } from '@/lib/chat/mergeRows';
import { realtimeManager } from '@/lib/chat/realtimeManager';
import { useOnScreen } from '@/lib/loading/onScreen';
import { onReturn } from '@/platform/foreground';
import { useSteadyActions } from '../useSteadyActions';

type Options<Row> = {
  module: ChatKind;
  threadId: string | null;
  /** The newest rows, newest first. It must throw when it fails. */
  read(threadId: string): Promise<Row[]>;
  /** The rows after this time. */
  readSince?(time: string): Promise<Row[]>;
  /** A row has come since, by realtime or by a later read. */
  onArrived?(row: Row): void;
};
type Patch = Partial<MessageRow>;

const RETRY_MS = 5000;

/** A thread's rows, oldest first, kept current by realtime. For another thread, give its component another `key`. */
export function useThreadRows<Row extends MessageRow>({ module, threadId, read, readSince, onArrived }: Options<Row>) {
  const [rows, setRows] = useState<Row[]>([]);
  const [isLoaded, setLoaded] = useState(threadId === null);
  const [failure, setFailure] = useState<{ error: unknown } | null>(null);
  const known = useRef<Set<string>>(null);
  /** What has happened to rows since the newest read began. Null once the screen has closed. */
  const changes = useRef<Map<string, Patch>>(null);

  const remember = (id: string, patch: Patch) => changes.current?.set(id, { ...changes.current.get(id), ...patch });
  function announce(row: Row) {
    if (!known.current || known.current.has(row.id)) return;
    known.current.add(row.id);
    onArrived?.(row);
  }

  const actions = useSteadyActions({
    async reload() {
      if (!threadId) return;
      const changed = new Map<string, Patch>();
      changes.current = changed;
      setFailure(null);
      try {
        const newest = (await read(threadId)).reverse();
        // A later read is under way. Before the first rows show, this one is still better than waiting.
        if (changes.current !== changed && (known.current || !changes.current)) return;
        setRows((listed) => mergeNewest(listed, newest, new Map([...changed, ...(changes.current ?? [])])));
        setLoaded(true);
        if (known.current) return newest.forEach(announce);
        known.current = new Set(newest.map(({ id }) => id));
      } catch (error) {
        console.warn(`[chat:${module}] load:`, (error as Error).message);
        if (changes.current === changed) setFailure({ error });
      }
    },
    /** Only what has come since, where the kind can tell. */
    async readNew() {
      const newest = rows.filter((row) => !row._optimistic).at(-1);
      if (!newest || !readSince) return actions.reload();
      const arrived = await readSince(newest.created_at).catch(() => []);
      for (const row of arrived) actions.add(row);
    },
    /** A stored row, or a placeholder. */
    add(row: Row) {
      remember(row.id, {});
      setRows((listed) => addRow(listed, row));
      if (!row._optimistic) announce(row);
    },
    update(id: string, patch: Patch) {
      remember(id, patch);
      setRows((listed) => patchRow(listed, id, patch));
    },
    remove: (id: string) => setRows((listed) => listed.filter((row) => row.id !== id)),
  });

  useOnScreen(actions.reload);

  useEffect(() => {
    const columns = moduleMeta(module);
    if (!threadId || !columns) return;
    const { add, update, reload, readNew } = actions;
    const readAgain = () => void reload();
    const opened = reload();
    let hasJoined = false;
    function onJoin() {
      if (hasJoined) return readAgain();
      hasJoined = true;
      void opened.then(readNew);
    }
    const release = realtimeManager.subscribeMessages(
      module,
      threadId,
      columns.table,
      columns.threadCol,
      (row) => add(row as Row),
      null,
      (row) => update(row.id, row),
      onJoin,
    );
    // Android may have cut the connection in the background, which the channel notices only at its next heartbeat.
    const stopWatching = onReturn(readAgain);
    return () => {
      release();
      stopWatching();
      changes.current = null;
    };
  }, [module, threadId, actions]);

  // Behind rows that show, a failed read has no button to try again, and what it missed would stay missing.
  useEffect(() => {
    if (!isLoaded || !failure) return;
    const retry = setTimeout(actions.reload, RETRY_MS);
    return () => clearTimeout(retry);
  }, [isLoaded, failure, actions]);

  const status = isLoaded ? 'ready' : failure ? 'failed' : 'loading';
  return { rows, status, error: failure?.error, ...actions } as const;
}
