/*
 * Describes the app's Android notification channels and makes them on the phone. `ensureChannels`
 * shares one run of `createChannels` among its callers, which adds the groups, then the channels
 * one by one, and falls back to a single plain channel if none is accepted.
 */
import { COLOR, SIGNAL } from '@/design/theme/theme';
import { type ChannelDesign, notificationService } from '@/platform/notifications';
import { CHANNEL } from './categories';

/**
 * The keys are the group ids that the channels name in `groupId`.
 */
const GROUPS = { priority: 'Important', general: 'General' };

/**
 * Spread first into a channel, so that the channel's own fields win, as the red light of the
 * urgent one does.
 */
const CHIME = { enableVibrate: true, lightColor: COLOR.brand, sound: 'nuvato_notif.wav' };
const SHORT_CHIME = { ...CHIME, sound: 'nuvato_notif_short.wav' };
const QUIET = { enableVibrate: false, sound: null, showBadge: false, lockscreenVisibility: 'secret' } as const;

/** Names and descriptions stand in the phone's settings. */
const CHANNELS: ChannelDesign[] = [
  {
    ...CHIME,
    id: CHANNEL.URGENT,
    groupId: 'priority',
    name: 'Urgent hire alerts',
    description: 'Call-style alerts when an employer urgently wants to hire you. Rare and time-sensitive.',
    importance: 5,
    vibrationPattern: [0, 700, 500, 700, 500, 700],
    lightColor: SIGNAL.red,
    enableLights: true,
    bypassDnd: true,
    showBadge: true,
    lockscreenVisibility: 'public',
  },
  {
    ...SHORT_CHIME,
    id: CHANNEL.CHAT,
    groupId: 'priority',
    name: 'Chat & messages',
    description: 'Direct messages from buyers, sellers, renters and employers.',
    importance: 4,
    vibrationPattern: [0, 100, 100, 100],
    showBadge: true,
  },
  {
    ...CHIME,
    id: CHANNEL.TRANSACTIONAL,
    groupId: 'priority',
    name: 'Bookings, offers & wallet',
    description: 'Rental requests, marketplace offers, job status and wallet activity.',
    importance: 4,
    vibrationPattern: [0, 250, 250, 250],
    showBadge: true,
  },
  {
    ...CHIME,
    id: CHANNEL.DEFAULT,
    groupId: 'general',
    name: 'General',
    description: "Everything that doesn't fit another category.",
    importance: 3,
    vibrationPattern: [0, 250, 250, 250],
    showBadge: true,
  },
  {
    ...SHORT_CHIME,
    id: CHANNEL.SOCIAL,
    groupId: 'general',
    name: 'Social & community',
    description: 'Reactions, mentions, follows and city news.',
    importance: 3,
    showBadge: false,
  },
  {
    ...QUIET,
    id: CHANNEL.MARKETING,
    groupId: 'general',
    name: 'Promotions & offers',
    description: 'Hyperlocal deals and partner offers. Off by default.',
    importance: 2,
  },
  {
    ...QUIET,
    id: CHANNEL.SILENT,
    groupId: 'general',
    name: 'Background sync',
    description: 'Silent data updates. No sound, no vibration.',
    importance: 1,
  },
];

/**
 * Holds the making under way or done; it is unset before the first call and after a failure.
 */
let ensured: Promise<boolean> | undefined;

/** Makes the channels, once a run, and says whether they exist. Every caller waits for the same making. */
export function ensureChannels(): Promise<boolean> {
  ensured ??= createChannels().then((created) => {
    // A failure is forgotten so that the next call tries again, while those already waiting get
    // false.
    if (!created) ensured = undefined;
    return created;
  });
  return ensured;
}

async function createChannels(): Promise<boolean> {
  if (!notificationService) return false;
  const { addGroup, addChannel } = notificationService;
  // Groups come before the channels that refer to them. A refused group doesn't stop the rest.
  for (const [id, name] of Object.entries(GROUPS)) await worked(addGroup(id, name));
  let created = false;
  // One accepted channel is enough for true. The second attempt runs only if the first was
  // refused.
  for (const channel of CHANNELS) {
    // Some phones refuse an app's own sounds.
    if ((await worked(addChannel(channel))) || (await worked(addChannel({ ...channel, sound: null })))) created = true;
  }
  // The last resort names neither group nor sound, so it also works where those were the reason
  // for the refusals.
  return created || worked(addChannel({ id: CHANNEL.DEFAULT, name: 'General', importance: 4 }));
}

/**
 * Turns success or failure into a boolean, so a refusal never throws in `createChannels`.
 */
const worked = (step: Promise<unknown>) =>
  step.then(
    () => true,
    () => false,
  );
