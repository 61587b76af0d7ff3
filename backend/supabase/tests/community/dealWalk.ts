import { describe, expect, test } from 'vitest';

/** Whoever rents, buys or hires is `a`; whoever owns, sells or works is `b`. */
export type Side = 'a' | 'b';
const SIDES: Side[] = ['a', 'b'];

export type DealState = {
  /** Brings a new deal here, by the same calls as people do, and answers its id. */
  make(): Promise<string>;
  /** Whose word the clock waits for: what they write in the chat is an answer. Nobody's where a day is fixed. */
  waitsFor?: Side[];
  /** Why the clock leaves it open however long nobody acts. */
  staysOpen?: 'it runs on' | 'a deposit is owed';
  /** Somebody has complained already. Where one side has also said that all is done, only the staff or the clock end it. */
  dispute?: 'both can still leave' | 'the staff decide';
};

/** People forget a tap, or give it too early. Then nobody may read what isn't so. */
export type DealTalk = {
  /** All that a side's screens and notices say of the deal now, in English. */
  words(id: string, side: Side): Promise<string>;
  /** What only one side can know, such as that its money has arrived: the words for it, and whether that side has said so. */
  facts: { words: RegExp; knownBy: Side; isSaid(id: string): Promise<boolean> }[];
  /** The steps that somebody can take too early, as the app takes them. */
  taps: Record<string, (id: string, side: Side) => Promise<unknown>>;
};

/** What the walk needs to know of a kind of deal. */
export type DealKind = {
  /** The table whose check on `status` names all that a deal can be. */
  table: string;
  query(sql: string, ...values: unknown[]): Promise<Record<string, unknown>[]>;
  /** By the status and, where one has several states, what sets them apart: "active" and "active, by the month". */
  states: Record<string, DealState>;
  isOver(id: string): Promise<boolean>;
  /** Whether both have ever agreed on it. */
  isAgreed(id: string): Promise<boolean>;
  /** The steps that a side's screens offer now, from the functions that draw them and the rows that this side reads. */
  steps(id: string, side: Side): Promise<string[]>;
  /**
   * The steps by which somebody can leave who has been let down: what each says is true whatever the other side did. They
   * are taken as the app takes them. What is decided by staff, such as a complaint, is decided for them here.
   */
  exits: Record<string, (id: string, side: Side) => Promise<unknown>>;
  /** The step among them that asks the staff for help. */
  complaint: string;
  /** Complains, and is found to be right. */
  win?(id: string, side: Side): Promise<unknown>;
  /** Whether the other side still has to give something back. */
  isOwed?(id: string, side: Side): Promise<boolean>;
  write(id: string, side: Side): Promise<unknown>;
  /** What is said of the deal, and taken without being true. */
  talk?: DealTalk;
  /** So many days go by for this deal. The clock's jobs run whenever `leap` of them are over. */
  letPass(id: string, days: number, leap: number): Promise<unknown>;
};

/** Longer than any wait and its reminder. */
const LONG = 40;
/** What the other side has to answer, once somebody has left. */
const SOON = 24;
/** The clock goes only on every fourth day, which is quicker here, and must do nobody wrong. */
const LEAP = 4;

/**
 * Goes through every state of a kind of deal, for both sides: nobody is caught in one, the clock lets nobody wait for
 * ever, whoever has spoken isn't treated as silent, and who was promised something can always complain.
 */
export function walkAllStates(kind: DealKind) {
  const { states, steps, exits, complaint, isOver, isAgreed, letPass, talk } = kind;

  async function expectTrueWords(id: string, after: string) {
    for (const { words, knownBy, isSaid } of talk?.facts ?? [])
      if (!(await isSaid(id)))
        for (const reader of SIDES)
          expect(await talk?.words(id, reader), `${after}: ${reader} reads what only ${knownBy} knows`).not.toMatch(
            words,
          );
  }

  test('the walk knows every status of the table', async () => {
    const [{ statuses } = {}] = await kind.query(
      `select array_agg(distinct found[1]) as statuses
       from pg_constraint join pg_attribute on attrelid = conrelid and attname = 'status' and conkey = array[attnum],
         regexp_matches(pg_get_constraintdef(pg_constraint.oid), '''(\\w+)''', 'g') as found
       where conrelid = $1::regclass and contype = 'c'`,
      kind.table,
    );
    expect([...new Set(Object.keys(states).map((name) => name.split(',')[0]))].sort()).toEqual(
      (statuses as string[]).sort(),
    );
  });

  describe.each(Object.entries(states))('%s', (name, { make, waitsFor = [], staysOpen, dispute }) => {
    test('each side has a true way out, and who was promised something can complain', async () => {
      for (const side of SIDES) {
        const id = await make();
        const offered = await steps(id, side);
        if (!dispute && (await isAgreed(id))) expect(offered, `${name}, ${side}`).toContain(complaint);
        if (dispute === 'the staff decide' || (await isOver(id))) continue;
        const ways: Record<string, boolean> = {};
        for (const step of offered.filter((offer) => offer in exits)) {
          const left = await make();
          await exits[step]?.(left, side);
          if (!(await isOver(left))) await letPass(left, SOON, LEAP);
          ways[step] = await isOver(left);
        }
        expect(Object.values(ways), `${name}, ${side}: ${JSON.stringify(ways)}`).toContain(true);
      }
    });

    test.runIf(talk)(
      'a forgotten tap makes nothing up, and both can still write once the clock has ended it',
      async () => {
        const id = await make();
        const [wasOver, wasAgreed] = [await isOver(id), await isAgreed(id)];
        for (let days = 0; days < LONG && !(await isOver(id)); days += LEAP) {
          await letPass(id, LEAP, LEAP);
          await expectTrueWords(id, `${name}, after ${days + LEAP} silent days`);
        }
        if (wasOver || !wasAgreed) return;
        for (const side of SIDES) await kind.write(id, side);
      },
    );

    test.runIf(talk)('a tap that comes too early makes nothing up, and leaves the other side a word', async () => {
      for (const side of SIDES)
        for (const step of await steps(await make(), side)) {
          const tap = talk?.taps[step];
          if (!tap) continue;
          const id = await make();
          await tap(id, side);
          await expectTrueWords(id, `${name}, ${side} has tapped ${step}`);
          if (await isAgreed(id)) await kind.write(id, side === 'a' ? 'b' : 'a');
        }
    });

    test.runIf(kind.win)('whoever wins a complaint is owed no less than before', async () => {
      for (const side of SIDES) {
        const id = await make();
        if (!(await isAgreed(id))) return;
        const wasOwed = await kind.isOwed?.(id, side);
        await kind.win?.(id, side);
        if (wasOwed) expect(await kind.isOwed?.(id, side), `${name}, ${side} has won`).toBe(true);
        await expectTrueWords(id, `${name}, ${side} has won`);
      }
    });

    test.runIf(kind.win)('of two steps within a minute, each counts', async () => {
      for (const side of SIDES)
        for (const first of (await steps(await make(), side)).filter((step) => talk && step in talk.taps)) {
          const id = await make();
          await talk?.taps[first]?.(id, side);
          const next = (await steps(id, side)).find((step) => talk && step in talk.taps);
          if (!next) continue;
          await talk?.taps[next]?.(id, side);
          expect(await steps(id, side), `${name}, ${side}: ${first}, then ${next}`).not.toContain(next);
        }
    });

    test('the clock ends it, but not while the side that it waits for writes', async () => {
      const id = await make();
      if (await isOver(id)) return;
      await letPass(id, LONG, LEAP);
      expect(await isOver(id), name).toBe(!staysOpen);

      for (const side of waitsFor) {
        const spoken = await make();
        for (let days = 0; days < LONG; days += LEAP) {
          await kind.write(spoken, side);
          await letPass(spoken, LEAP, LEAP);
        }
        expect(await isOver(spoken), `${name}, while ${side} writes`).toBe(false);
      }
    });
  });
}
