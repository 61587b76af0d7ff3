import { requireOptionalNativeModule } from 'expo';
import { AudioModule, requestRecordingPermissionsAsync, setAudioModeAsync } from 'expo-audio';
import { dropFile } from './files';
import { RECORDING_PRESETS, type RecordingPreset } from './recordingPresets';

/** An open microphone. Either call closes it, also where it fails. */
export type Recording = {
  stop(): Promise<{ uri: string | null; durationMs: number }>;
  /** Keeps no file, and never fails. */
  discard(): Promise<void>;
};
export type ClipFormat = { mime: string; ending: string };

const MPEG4_AAC = { extension: '.m4a', outputFormat: 'mpeg4', audioEncoder: 'aac' };

export const canRecord = requireOptionalNativeModule('ExpoAudio') !== null;

/** Opens the microphone and records. Null where the person doesn't allow it. */
export async function record(preset: RecordingPreset): Promise<Recording | null> {
  if (!(await requestRecordingPermissionsAsync()).granted) return null;
  // At every start, as each sound that the app plays sets a mode of its own.
  await setAudioModeAsync({ shouldPlayInBackground: false, interruptionMode: 'duckOthers' }).catch(() => {});
  const recorder = new AudioModule.AudioRecorder({ ...RECORDING_PRESETS[preset], ...MPEG4_AAC });
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    recorder.release();
    throw error;
  }

  async function stop() {
    try {
      // Stopping sets the length back to 0.
      const clip = { uri: recorder.uri, durationMs: recorder.getStatus().durationMillis };
      await recorder.stop();
      return clip;
    } finally {
      recorder.release();
    }
  }
  const discard = () =>
    stop()
      .then(({ uri }) => void (uri && dropFile(uri)))
      .catch(() => {});
  return { stop, discard };
}

export const formatOfClip = async (_uri: string): Promise<ClipFormat> => ({ mime: 'audio/m4a', ending: 'm4a' });
