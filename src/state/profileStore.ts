import { getMyProfile, type MyProfile } from '@/lib/api/myProfile';
import { createListeners } from '@/lib/listeners';

const FRESH_MS = 60_000;
type Read = { userId: string; at: number; onItsWay?: Promise<MyProfile | null> };
const NEVER: Read = { userId: '', at: 0 };

const { subscribe, tell } = createListeners();
let profile: MyProfile | null = null;
let answeredFor = '';
let lastRead = NEVER;

function show(userId: string, answer: MyProfile | null) {
  profile = answer;
  answeredFor = userId;
  tell();
}

/** The signed-in user's own profile, read once for all who show it. Whoever changes it calls `refresh`. */
export const profileStore = {
  get: () => profile,
  /** Whose profile was asked for last, set once that has succeeded or failed. */
  answeredFor: () => answeredFor,
  subscribe,
  isFresh: (userId: string) => lastRead.userId === userId && lastRead.at + FRESH_MS > Date.now(),
  /** Shares an answer that is on its way already, so that the app's start makes one request. */
  read: (userId: string) => (lastRead.userId === userId && lastRead.onItsWay) || profileStore.refresh(userId),
  async refresh(userId: string): Promise<MyProfile | null> {
    const onItsWay = getMyProfile();
    const read: Read = { userId, at: Date.now(), onItsWay };
    lastRead = read;
    try {
      const answer = await onItsWay;
      if (lastRead === read) show(userId, answer);
      return answer;
    } catch (error) {
      if (lastRead === read) {
        lastRead = NEVER;
        show(userId, profile);
      }
      throw error;
    } finally {
      read.onItsWay = undefined;
    }
  },
};
