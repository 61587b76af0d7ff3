import { requireOptionalNativeModule } from 'expo';
import type { ExpoSpeechRecognitionModule } from 'expo-speech-recognition';
import { type PermissionStatus, PermissionsAndroid, type Rationale } from 'react-native';

/** After either call nothing more is reported. */
export type Listening = { stop(): void; abort(): void };
export type Listener = {
  /** Never empty. */
  onWords(text: string, isFinal: boolean): void;
  /** A code of the web's speech recognition: "no-speech", "not-allowed", "network" … */
  onError(code: string): void;
};

// The native side of expo-speech-recognition. Importing the package fails where the app was built without it.
const engine = requireOptionalNativeModule<typeof ExpoSpeechRecognitionModule>('ExpoSpeechRecognition');

export const hasRecogniser = engine !== null;

/** A recogniser that can't say is tried anyway. */
export function hasEngine(): boolean {
  try {
    return Boolean(engine?.isRecognitionAvailable());
  } catch {
    return true;
  }
}

export async function askForMicrophone(rationale: Rationale): Promise<PermissionStatus> {
  const permission = 'android.permission.RECORD_AUDIO';
  return (await PermissionsAndroid.check(permission)) ? 'granted' : PermissionsAndroid.request(permission, rationale);
}

export function listen(locale: string, { onWords, onError }: Listener): Listening {
  if (!engine) throw new Error('This build has no speech recogniser.');
  // All recognitions share the events: an "aborted" or an end that comes before the start belongs to the previous one.
  let awaitsWords = false;
  const subscriptions = [
    engine.addListener('start', () => {
      awaitsWords = true;
    }),
    engine.addListener('result', ({ results: [best], isFinal }) => {
      if (!best?.transcript.trim()) return;
      awaitsWords = !isFinal;
      onWords(best.transcript, isFinal);
    }),
    engine.addListener('error', ({ error }) => {
      awaitsWords = false;
      if (error !== 'aborted') onError(error);
    }),
    engine.addListener('end', () => awaitsWords && onError('no-speech')),
  ];
  // Also for a stop: the engine's own `stop` sends its last words later, when the next recognition would get them.
  const abort = () => {
    for (const subscription of subscriptions) subscription.remove();
    engine.abort();
  };
  engine.start({ lang: locale, interimResults: true });
  return { stop: abort, abort };
}
