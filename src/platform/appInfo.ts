import { getAndroidId } from 'expo-application';
import Constants from 'expo-constants';

/** The version of this build, empty when it has none. */
export const appVersion = Constants.expoConfig?.version ?? '';

/** The phone's own name for this installation, the same at every start. */
export const installationId = (): string | null => getAndroidId();
