import { groups } from './groups';

/** One who has joined a topic. */
export type Member = {
  room: string;
  hearsItself: boolean;
  /** Members with the same key are one person, of whom the others see all that is `shown`. */
  presence: { key: string; wanted: boolean; shown?: Shown };
  send(event: string, payload: object): void;
};
type Shown = { phx_ref: string };
export type Broadcast = { event: string; payload: unknown; meta?: object };

/** A private channel and a public one of the same topic are two rooms. */
export const roomName = (topic: string, hidden = false) => `${hidden ? 'private' : 'public'}:${topic}`;

/** Carries messages between those who have joined the same topic, and tells them who is there. */
export function openRooms() {
  const rooms = new Map<string, Set<Member>>();
  let lastRef = 0;

  function showState(member: Member) {
    const shown = [...(rooms.get(member.room) ?? [])].map(({ presence }) => presence).filter(({ shown }) => shown);
    const people = groups(shown, ({ key }) => key).map(([key, all]) => [key, { metas: all.map(({ shown }) => shown) }]);
    member.send('presence_state', Object.fromEntries(people));
  }

  /** Changes what the others see of a member; without `shown` he is gone for them. */
  function present(member: Member, shown?: object) {
    const { presence, room } = member;
    const tell = (what: 'joins' | 'leaves', meta?: Shown) => {
      const difference = { joins: {}, leaves: {}, [what]: { [presence.key]: { metas: [meta] } } };
      for (const other of meta ? (rooms.get(room) ?? []) : [])
        if (other.presence.wanted) other.send('presence_diff', difference);
    };
    // In two steps: the client forgets what to remove when both come at once for the same person.
    tell('leaves', presence.shown);
    presence.shown = shown && { ...shown, phx_ref: `${++lastRef}` };
    tell('joins', presence.shown);
  }

  return {
    present,
    enter(member: Member) {
      rooms.set(member.room, (rooms.get(member.room) ?? new Set()).add(member));
      if (member.presence.wanted) showState(member);
    },
    leave(member: Member) {
      present(member);
      const room = rooms.get(member.room);
      room?.delete(member);
      if (!room?.size) rooms.delete(member.room);
    },
    broadcast(room: string, message: Broadcast, from?: Member) {
      for (const member of rooms.get(room) ?? []) {
        if (member !== from || member.hearsItself) member.send('broadcast', { type: 'broadcast', ...message });
      }
    },
  };
}
