import Constants from 'expo-constants';
import { isDevice } from 'expo-device';
import * as service from 'expo-notifications';

/** What comes with a notification for the app alone. */
export type PushData = Record<string, unknown>;
export type Tap = { id: string; data: PushData };
/** Importance as Android counts it: 0 is off, 1 the least, 5 the most. */
export type PhoneChannel = { id: string; importance: number; sound: string | null };
export type ChannelDesign = Omit<service.NotificationChannelInput, 'importance' | 'lockscreenVisibility'> & {
  id: string;
  importance: PhoneChannel['importance'];
  lockscreenVisibility?: keyof typeof LOCK_SCREEN;
};

// The service counts importance from "unknown" and "unspecified" on.
const OFFSET = service.AndroidImportance.NONE;
const LOCK_SCREEN = {
  public: service.AndroidNotificationVisibility.PUBLIC,
  private: service.AndroidNotificationVisibility.PRIVATE,
  secret: service.AndroidNotificationVisibility.SECRET,
};

const tapOf = ({ notification: { request } }: service.NotificationResponse): Tap => ({
  id: request.identifier,
  data: request.content.data ?? {},
});

const phone = {
  isDevice,
  /** Names the app to the push service; a build without one gets no pushes. */
  projectId: Constants.expoConfig?.extra?.eas?.projectId as string | undefined,

  readPermission: service.getPermissionsAsync,
  askPermission: () => service.requestPermissionsAsync(),

  addGroup: (id: string, name: string) => service.setNotificationChannelGroupAsync(id, { name }),
  addChannel: ({ id, importance, lockscreenVisibility = 'private', ...design }: ChannelDesign) =>
    service.setNotificationChannelAsync(id, {
      ...design,
      importance: importance + OFFSET,
      lockscreenVisibility: LOCK_SCREEN[lockscreenVisibility],
    }),
  channels: async (): Promise<PhoneChannel[]> =>
    (await service.getNotificationChannelsAsync()).map(({ id, importance, sound }) => ({
      id,
      importance: importance - OFFSET,
      sound,
    })),

  pushToken: async (projectId: string): Promise<string> => (await service.getExpoPushTokenAsync({ projectId })).data,

  /** Decides about what arrives while the app is in front; its badge is counted in any case. */
  showInFront(decide: (data: PushData) => boolean) {
    service.setNotificationHandler({
      async handleNotification({ request }) {
        const show = decide(request.content.data ?? {});
        return { shouldShowBanner: show, shouldShowList: show, shouldPlaySound: show, shouldSetBadge: true };
      },
    });
  },
  onTap(tapped: (tap: Tap) => void): () => void {
    const subscription = service.addNotificationResponseReceivedListener((response) => tapped(tapOf(response)));
    return () => subscription.remove();
  },
  /** The tap that opened the app, if one did. */
  launchTap(): Tap | null {
    const response = service.getLastNotificationResponse();
    return response ? tapOf(response) : null;
  },

  setBadge: (count: number) => service.setBadgeCountAsync(count),
  dismissAll: () => service.dismissAllNotificationsAsync(),
  show: (channelId: string, content: { title: string; body: string; data: PushData }) =>
    service.scheduleNotificationAsync({ content: { ...content, sound: true }, trigger: { channelId } }),
};

/** The phone's own notifications; null where there are none. Any call can fail. */
export const notificationService: typeof phone | null = phone;
