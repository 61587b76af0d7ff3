import { requireOptionalNativeModule } from 'expo';
import { type PermissionStatus, PermissionsAndroid, type Rationale } from 'react-native';

/** After either call nothing more is reported. */
export type Listening = { stop(): void; abort(): void };
export type Listener = {
  /** Never empty. */
  onWords(text: string, isFinal: boolean): void;
  /** A code of the web's speech recognition: "no-speech", "not-allowed", "network" … */
  onError(code: string): void;
};

type Events = {
  start: null;
  result: { isFinal: boolean; results: { transcript: string }[] };
  error: { error: string };
  end: null;
};
type Engine = Listening & {
  start(options: { lang: string; interimResults: boolean }): void;
  isRecognitionAvailable(): boolean;
  addListener<Name extends keyof Events>(name: Name, listener: (event: Events[Name]) => void): { remove(): void };
};

// The native side of expo-speech-recognition. Importing the package fails where the app was built without it.
const engine = requireOptionalNativeModule<Engine>('ExpoSpeechRecognition');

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
  // All recognitions share the events: an "aborted" and an end before the start are those of the one before.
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
  const endBy = (how: keyof Listening) => () => {
    for (const subscription of subscriptions) subscription.remove();
    engine[how]();
  };
  engine.start({ lang: locale, interimResults: true });
  return { stop: endBy('stop'), abort: endBy('abort') };
}
