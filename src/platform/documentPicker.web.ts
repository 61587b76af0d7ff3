/*
 * Opens the browser's file dialog through an input that never joins the page, and answers once.
 */
import type { PickedDocument } from './documentPicker';

export const pickDocument = (): Promise<PickedDocument | null> =>
  new Promise((answer) => {
    const input = Object.assign(document.createElement('input'), { type: 'file' });
    // On cancelling, `files` is empty, so the answer is null and the promise doesn't stay open.
    input.onchange = input.oncancel = () => {
      const file = input.files?.[0];
      answer(file ? { uri: URL.createObjectURL(file), name: file.name, mimeType: file.type } : null);
    };
    input.click();
  });
