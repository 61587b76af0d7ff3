export const RECORDING_PRESETS = {
  /** For a machine to write out: 8 kB a second, which a weak network carries. */
  speech: { sampleRate: 16_000, numberOfChannels: 1, bitRate: 64_000 },
  /** For people to listen to. */
  high: { sampleRate: 44_100, numberOfChannels: 2, bitRate: 128_000 },
};
export type RecordingPreset = keyof typeof RECORDING_PRESETS;
