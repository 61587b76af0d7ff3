/*
 * Lets a person find out why notifications don't arrive. One function shows a local notification,
 * the other walks through permission, session, channels, token and backend, and records what each
 * step gave. Both report failures in their result instead of throwing.
 */
import { appVersion } from '@/platform/appInfo';
import { notificationService, type PhoneChannel } from '@/platform/notifications';
import { getCachedUserId } from '../session/authCache';
import { CHANNEL } from './categories';
import { ensureChannels } from './channels';
import { getPermissionState, PERMISSION } from './permission';
import { saveOnBackend } from './push';

/**
 * Takes whatever was thrown: the message if there is one, else the value itself as text, cut to
 * `length`.
 */
const short = (error: unknown, length = 200) => String((error as Error)?.message ?? error).slice(0, length);

/** Shows a notification on this phone at once, for people who wonder whether any gets through. */
export async function sendLocalTestNotification(): Promise<{ ok: true } | { ok: false; error: string }> {
  if (!notificationService) return { ok: false, error: 'notification service unavailable' };
  try {
    // The notification below names a channel, so the channels are made first.
    await ensureChannels();
    const state = await getPermissionState();
    if (state !== PERMISSION.GRANTED) return { ok: false, error: `permission is "${state}"` };
    await notificationService.show(CHANNEL.DEFAULT, {
      title: 'Nuvato test notification',
      body: 'If you can see this, your phone can show Nuvato notifications.',
      // Otherwise the phone would keep it back, as the app is in front.
      data: { _diag: 'local_test', priority: 'critical' },
    });
    return { ok: true };
  } catch (error) {
    return { ok: false, error: short(error) };
  }
}

/** Everything that pushes to this phone depend on, each step tried again. People send it to the support. */
export async function getNotificationDiagnostics() {
  const service = notificationService;
  // The three `has…` fields share this value, as all depend only on whether there is a service.
  const offered = service ? 'function' : 'missing';
  // Filled in step by step, so an early return or a failure keeps what was learnt before. A null
  // mostly means that the step was not reached.
  const record = {
    nativeModule: service !== null,
    nativeModuleError: null as string | null,
    hasGetPermissions: offered,
    hasGetToken: offered,
    hasSetChannel: offered,
    permissionRaw: null as string | null,
    permission: 'unknown',
    isDevice: service?.isDevice ?? null,
    projectId: service?.projectId ?? null,
    appVersion: appVersion || null,
    platform: 'android',
    token: null as string | null,
    tokenError: null as string | null,
    serverSaved: null as boolean | null,
    serverError: null as string | null,
    signedIn: false,
    channels: [] as PhoneChannel[],
  };
  try {
    if (!service) record.nativeModuleError = 'no notification service here';
    else
      await service.readPermission().then(
        (answer) => {
          record.permissionRaw = JSON.stringify(answer);
        },
        (error) => {
          // A failed reading is noted but doesn't end the run: `getPermissionState` answers
          // `unsupported` in that case.
          record.nativeModuleError = short(error, 300);
        },
      );
    record.permission = await getPermissionState();
    record.signedIn = (await getCachedUserId()) !== null;
    record.channels = (await service?.channels()) ?? [];
    // A token needs both a project id and the permission, so the record ends here without them.
    if (!service?.projectId || record.permission !== PERMISSION.GRANTED) return record;
    // Caught on its own, so that the push service's failure lands in `tokenError` and not in
    // `serverError`.
    record.token = await service.pushToken(service.projectId).catch((error) => {
      record.tokenError = short(error);
      return null;
    });
    if (!record.token || !record.signedIn) return record;
    // This really sends the token to the backend; it is no dry run.
    record.serverSaved = await saveOnBackend(record.token);
    if (!record.serverSaved) record.serverError = 'server refused the token';
  } catch (error) {
    // Any other step that throws ends here, too.
    record.serverError = short(error);
  }
  return record;
}
