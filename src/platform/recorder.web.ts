/*
 * Records from the browser's microphone and yields the clip as a blob URL. `record` opens the
 * stream and hands it to `start`, whose two functions share the recorder and its pieces. `stop`
 * goes through `discard`, so both close the microphone. `formatOfClip` reads the type back from
 * such a URL.
 */
import type { ClipFormat, Recording } from './recorder';
import { RECORDING_PRESETS, type RecordingPreset } from './recordingPresets';

// A page without HTTPS gets no microphone.
export const canRecord = 'MediaRecorder' in globalThis && Boolean(navigator.mediaDevices);

export async function record(preset: RecordingPreset): Promise<Recording | null> {
  const { sampleRate, numberOfChannels: channelCount, bitRate } = RECORDING_PRESETS[preset];
  const stream = await navigator.mediaDevices.getUserMedia({ audio: { sampleRate, channelCount } }).catch((error) => {
    // A refusal leaves `stream` undefined and so gives null; other failures reach the caller.
    if (error.name !== 'NotAllowedError') throw error;
  });
  if (!stream) return null;
  const closeMicrophone = () => {
    for (const track of stream.getTracks()) track.stop();
  };
  try {
    return start(new MediaRecorder(stream, { audioBitsPerSecond: bitRate }), closeMicrophone);
  } catch (error) {
    closeMicrophone();
    throw error;
  }
}

function start(recorder: MediaRecorder, closeMicrophone: () => void): Recording {
  const pieces: Blob[] = [];
  recorder.ondataavailable = ({ data }) => pieces.push(data);
  // It also stops by itself, when a headset is pulled out.
  const stopped = new Promise((done) => recorder.addEventListener('stop', done));
  recorder.start();
  const startedAt = Date.now();

  async function discard() {
    if (recorder.state !== 'inactive') recorder.stop();
    closeMicrophone();
  }
  async function stop() {
    const durationMs = Date.now() - startedAt;
    await discard();
    // The recorder hands over its last data before its `stop` event, so the pieces are complete
    // only after this.
    await stopped;
    const clip = new Blob(pieces, { type: pieces[0]?.type });
    return { uri: clip.size > 0 ? URL.createObjectURL(clip) : null, durationMs };
  }
  return { stop, discard };
}

/** Each browser records in a format of its own. */
export async function formatOfClip(uri: string): Promise<ClipFormat> {
  const { type } = await (await fetch(uri)).blob();
  // "audio/webm;codecs=opus" gives "webm", while "audio/mp4" matches neither and gives "m4a".
  const ending = /webm|ogg/.exec(type)?.[0] ?? 'm4a';
  return { mime: `audio/${ending}`, ending };
}
