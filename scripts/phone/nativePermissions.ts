/*
 * Answers permission questions from the disk's `asked` map, where a missing entry means that
 * nobody has been asked yet.
 */
import type { Disk } from './disk';

/** expo-modules-core: PermissionsService.kt. Refused once, the phone would ask again. */
export function nativePermissions({ asked, refuses }: Disk) {
  function read(permission: string) {
    const granted = asked.get(permission);
    const status = granted === undefined ? 'undetermined' : granted ? 'granted' : 'denied';
    return { status, granted: granted === true, canAskAgain: true, expires: 'never' };
  }
  function ask(permission: string) {
    // A grant stays, but after a refusal `refuses` is consulted again, so `false` can still turn
    // into `true`.
    if (!asked.get(permission)) asked.set(permission, !refuses(permission));
    return read(permission);
  }
  return { read, ask };
}
