import { requireOptionalNativeModule } from 'expo';
import type { IntentLauncherParams } from 'expo-intent-launcher';

/** How Android's speech-input screen ended. `resultCode` is -1 for a success, and 0 where the person backed out. */
export type SpeechInputResult = {
  resultCode?: number;
  extra?: Record<string, unknown>;
  extras?: Record<string, unknown>;
  data?: unknown;
};
/** `signal` is for the browser form: Android's screen closes its microphone by itself. */
export type SpeechInputRequest = { locale: string; prompt: string; signal: AbortSignal };

type Launcher = { startActivity(action: string, options: IntentLauncherParams): Promise<SpeechInputResult> };

// The native side of expo-intent-launcher. Importing the package fails where the app was built without it.
const launcher = requireOptionalNativeModule<Launcher>('ExpoIntentLauncher');

export const hasSpeechInput = launcher !== null;

export async function openSpeechInput({ locale, prompt }: SpeechInputRequest): Promise<SpeechInputResult> {
  if (!launcher) throw new Error('This build has no activity launcher.');
  return launcher.startActivity('android.speech.action.RECOGNIZE_SPEECH', {
    extra: {
      'android.speech.extra.LANGUAGE_MODEL': 'free_form',
      'android.speech.extra.LANGUAGE': locale,
      'android.speech.extra.PROMPT': prompt,
      'android.speech.extra.MAX_RESULTS': 1,
    },
  });
}
