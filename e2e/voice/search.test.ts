import { expect, test, vi } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { listeningIn, openVoicePage, recogniserReports } from './gallery';

const app = openApp();

async function openSearch(hasRecogniser = true) {
  const page = await openVoicePage(app, { hasRecogniser });
  const open = () => page.getByRole('button', { name: 'बोलकर खोजें' }).click();
  await open();
  const modal = page.getByRole('dialog');
  return { page, open, modal, search: modal.getByRole('button', { name: 'खोजें' }) };
}

test('a spoken search is handed over when it is final, or with the words so far', async () => {
  const { page, open, modal, search } = await openSearch();
  await modal.getByText('सुन रहे हैं').waitFor();
  expect(await search.isDisabled()).toBe(true);
  await recogniserReports(page, { words: ' स्कूटी किराये पर ', isFinal: true });
  await page.getByText('scooter rent (vehicles)').waitFor();
  await modal.waitFor({ state: 'detached' });

  await open();
  await modal.getByText('अभी कुछ नहीं').waitFor();
  await recogniserReports(page, { words: 'सोफा' });
  await search.click();
  await page.getByText('sofa (furniture)').waitFor();
  expect(await listeningIn(page)).toEqual([]);
});

test('another language starts anew and is remembered, and closing ends the listening', async () => {
  const { page, open, modal } = await openSearch();
  await vi.waitFor(async () => expect(await listeningIn(page)).toEqual(['hi-IN']));
  await recogniserReports(page, { words: 'सोफा' });
  await modal.getByText('सोफा').waitFor();
  await modal.getByRole('radio', { name: 'English' }).click();
  await modal.getByText('अभी कुछ नहीं').waitFor();
  await vi.waitFor(async () => expect(await listeningIn(page)).toEqual(['en-IN']));
  await modal.getByRole('button', { name: 'रद्द करें' }).click();
  await modal.waitFor({ state: 'detached' });
  expect(await listeningIn(page)).toEqual([]);

  await open();
  await vi.waitFor(async () => expect(await listeningIn(page)).toEqual(['en-IN']));
  // Past the backdrop: the page goes away under the open modal.
  await page.getByText('←').dispatchEvent('click');
  await vi.waitFor(async () => expect(await listeningIn(page)).toEqual([]));
});

test('each failure has its sentence, and the microphone tries again', async () => {
  const { page, modal } = await openSearch();
  for (const [error, sentence] of [
    [undefined, 'आवाज़ सुनाई नहीं दी।'],
    ['not-allowed', 'माइक की अनुमति नहीं मिली'],
    ['network', 'अभी इंटरनेट नहीं मिल रहा'],
  ] as const) {
    await modal.getByText('सुन रहे हैं').waitFor();
    await recogniserReports(page, { error });
    await modal.getByText(sentence).waitFor();
    await modal.getByRole('button', { name: 'बोलना बंद करें' }).click();
  }
  await modal.getByText('सुन रहे हैं').waitFor();
  await expectAccessible(page);
});

test('a browser without a recogniser is told to type', async () => {
  const { modal } = await openSearch(false);
  await modal.getByText('कृपया लिखकर खोजें।').waitFor();
});
