import type { Page } from 'playwright-core';
import type { App } from '../support/app';

/** Chromium's own pretend microphone, which beeps. */
export const FAKE_MICROPHONE = { args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] };

type Recognition = {
  lang: string;
  isOn: boolean;
  onresult?(event: object): void;
  onerror?(event: object): void;
  onend?(): void;
};
declare const tracks: MediaStreamTrack[];
declare const recognitions: Recognition[];

/** The gallery's voice page. A real recogniser needs the internet, so the browser has a pretend one, or none. */
export async function openVoicePage(app: App, { hasRecogniser = false } = {}): Promise<Page> {
  const phone = await app.phone();
  await phone.addInitScript((hasRecogniser) => {
    if (!navigator.mediaDevices) return;
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
    class Pretend {
      lang = '';
      isOn = false;
      start() {
        this.isOn = true;
        recognitions.push(this);
      }
      stop() {
        this.isOn = false;
      }
      abort = this.stop;
    }
    const recogniser = hasRecogniser ? Pretend : undefined;
    Object.assign(globalThis, { tracks: [], recognitions: [] });
    Object.assign(globalThis, { SpeechRecognition: recogniser, webkitSpeechRecognition: recogniser });
  }, hasRecogniser);
  const page = await phone.newPage();
  await page.goto(`${app.url}/gallery/voice`);
  return page;
}

/** Of every microphone that the page has opened, whether it is "live" or "ended". */
export const microphones = (page: Page) => page.evaluate(() => tracks.map((track) => track.readyState));

/** The languages in which the recogniser listens now. */
export const listeningIn = (page: Page) =>
  page.evaluate(() => recognitions.filter(({ isOn }) => isOn).map(({ lang }) => lang));

/** Has the newest recognition report words, an error, or without either its end. */
export const recogniserReports = (page: Page, report: { words?: string; isFinal?: boolean; error?: string }) =>
  page.evaluate(({ words, isFinal, error }) => {
    const recognition = recognitions.at(-1);
    if (words) recognition?.onresult?.({ results: [{ 0: { transcript: words }, isFinal }] });
    else if (error) recognition?.onerror?.({ error });
    else recognition?.onend?.();
  }, report);
