import { expect, test } from 'vitest';
import { textOfSpeechInput } from './textOfSpeechInput';

test.each([
  [{ extra: { 'android.speech.extra.RESULTS': [' नाई ', 'नई'] }, data: 'Intent { (has extras) }' }, 'नाई'],
  [{ extras: { RESULTS_RECOGNITION: [], results: ' cook ' } }, 'cook'],
  [{ extra: { results: [' '] }, data: ' driver ' }, 'driver'],
  [{ data: 'null' }, ''],
  [{ data: 'content://media/1' }, ''],
  [{ data: 'Intent { act=x }' }, ''],
  [{ data: 'x (has  extras)' }, ''],
  [{}, ''],
])('textOfSpeechInput(%j) is %j', (result, text) => {
  expect(textOfSpeechInput(result)).toBe(text);
});
