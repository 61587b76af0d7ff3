import type { FileChooser, Locator } from 'playwright-core';

/** Presses a button that opens the camera or the gallery, by a finger or a key, and chooses these files there. */
export async function chooseFiles(button: Locator, files: Parameters<FileChooser['setFiles']>[0], key?: 'Enter') {
  const press = key ? button.press(key) : button.click();
  const [chooser] = await Promise.all([button.page().waitForEvent('filechooser'), press]);
  await chooser.setFiles(files);
}
