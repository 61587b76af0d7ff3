/*
 * Pins down the pure rules of the news form: which gap is reported first, how size and number
 * limits act on picked media, and which MIME type a file name leads to. The form cases start from
 * one valid form and author and override only what they test. Expected texts are the real wording
 * from formText, so a changed sentence breaks them as surely as changed logic.
 */
import { expect, test } from 'vitest';
import { formText } from './createNewsStrings';
import { missingIn } from './newsForm';
import { pickMimeFromFilename, withPhotos, withVideo } from './newsMedia';

const t = formText('en');
/**
 * Uses the same 1_048_576 that bytesToMB divides by, so a size of 15 lands exactly on the photo
 * limit.
 */
const file = (name: string, mb = 1) => ({ uri: name, name, mime: '', size: mb * 1_048_576 });
const form = { categoryKey: 'lifeline', title: 'No water', description: 'Since dawn', locality: '', agreed: true };
const author = { cityId: 'prayagraj', userId: 'asha' };

// The row that lacks both title and city fixes the order: the city is named first.
test.each([
  [{}, {}, undefined],
  [{ title: '' }, { cityId: null }, 'Set your home city first (Profile → Home city).'],
  [{ categoryKey: '', title: '' }, {}, 'Select a news category.'],
  [{ title: '   ' }, {}, 'Enter a headline/title.'],
  [{ description: 'a'.repeat(501) }, {}, 'Description too long (max 500).'],
  [{ agreed: false }, {}, 'Please tick the acknowledgement checkbox to continue.'],
])('the first thing missing is named (%#)', (changes, who, text) => {
  expect(missingIn({ ...form, ...changes }, { ...author, ...who }, t)?.text).toBe(text);
});

test('in easy mode the form uses the simpler wording, and falls back to the full one', () => {
  const easy = formText('hi', true);
  expect(easy('valTitleLong', { max: 120 })).toBe('हेडलाइन बहुत लंबी है। 120 अक्षर तक लिखें।');
  expect(easy('addVideo')).toBe('वीडियो जोड़ें');
});

// d is exactly 15 MB and e has an unknown size, so both fit. Three old photos plus d, e and f make
// six, so f is cut, and only y's size is reported.
test('withPhotos leaves out the oversize ones, names the last of them, and stops at five', () => {
  const before = { photos: ['a', 'b', 'c'].map((name) => file(name)), video: null };
  const picked = [file('x', 20), file('d', 15), file('y', 15.1), file('e', 0), file('f')];
  const { media, warning } = withPhotos(before, picked, t);
  expect(media.photos.map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd', 'e']);
  expect(warning).toBe('One image is too large (15.1MB). Please pick under 15MB.');
});

// Both limits let the exact value through: 30 MB passes silently, 100 MB is kept with a warning,
// 100.1 MB leaves the old video in place.
test.each([
  [30, 'new', undefined],
  [100, 'new', 'Video is 100.0MB'],
  [100.1, 'old', 'Video too large (100.1MB)'],
])('withVideo of %d MB ends with the %s video', (mb, kept, said) => {
  const { media, warning } = withVideo({ photos: [], video: file('old') }, file('new', mb), t);
  expect([media.video?.name, warning?.split('. ')[0]]).toEqual([kept, said]);
});

// Case is ignored and only the end of the name counts, so .png in the middle doesn't help.
test.each([
  ['CLIP.M4V', 'video/x-m4v'],
  ['a.png.heic', 'application/octet-stream'],
  [null, 'application/octet-stream'],
])('pickMimeFromFilename of %s is %s', (name, mime) => {
  expect(pickMimeFromFilename(name)).toBe(mime);
});
