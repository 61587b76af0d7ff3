import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { standInService } from '../../../backend/voice-proxy/testing';
import { appBackend } from '../testing';

const [backend, speech] = await Promise.all([appBackend(), standInService()]);
backend.setFunctionSettings({ SPEECH_URL: speech.url });
const { stopRecordingAndTranscribe } = await import('./voiceClient');

afterEach(() => {
  backend.mend();
  vi.restoreAllMocks();
});
afterAll(async () => {
  speech.close();
  await backend.close();
});

/** A recording as a browser has it after so many milliseconds. */
function recordedFor(ms: number) {
  const now = Date.now();
  vi.spyOn(Date, 'now').mockReturnValue(now);
  const uri = URL.createObjectURL(new Blob(['sound'], { type: 'audio/webm;codecs=opus' }));
  const recording = { stop: async () => ({ uri, durationMs: ms }), discard: vi.fn(async () => {}) };
  return { recording, startedAt: now - ms, uri };
}

test('a clip of 350 ms is written out under its true type, and its file deleted', async () => {
  speech.answers({ text: ' लाल साइकिल ' });
  const handle = recordedFor(350);
  expect(await stopRecordingAndTranscribe(handle)).toBe('लाल साइकिल');
  const { file } = await speech.lastForm();
  expect([file.name, file.type, await file.text()]).toEqual(['clip.webm', 'audio/webm', 'sound']);
  expect(backend.requests).toContain('POST /voice/transcribe');
  await expect(fetch(handle.uri)).rejects.toThrow();
});

test('a clip of 349 ms is discarded, and nothing is sent', async () => {
  speech.answers({ text: 'never asked' });
  const handle = recordedFor(349);
  await expect(stopRecordingAndTranscribe(handle)).rejects.toThrow('too_short');
  expect(handle.recording.discard).toHaveBeenCalled();
  expect(speech.requests).toEqual([]);
});

test.each([
  [200, 'Sign in to this Wi-Fi', 'http_200'],
  [500, '{"ok":false,"error":"speech_service_failed"}', 'speech_service_failed'],
  [404, '{"ok":true,"text":"hello"}', 'http_404'],
])('the reply %i %s fails with %s', async (status, body, code) => {
  const realFetch = fetch;
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) =>
    String(url).endsWith('/transcribe') ? new Response(body, { status }) : realFetch(url, init),
  );
  await expect(stopRecordingAndTranscribe(recordedFor(900))).rejects.toThrow(code);
});

test('a request without a reply fails as a timeout, a broken one as a network error', async () => {
  speech.answers('never');
  await expect(stopRecordingAndTranscribe(recordedFor(900), { timeoutMs: 50 })).rejects.toThrow('network_timeout');
  backend.cut();
  await expect(stopRecordingAndTranscribe(recordedFor(900))).rejects.toThrow(/^network_error:/);
});
