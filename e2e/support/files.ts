import type { FileChooser, Locator } from 'playwright-core';

/** Presses a button that opens the camera or the gallery, and chooses these files there. */
export async function chooseFiles(button: Locator, files: Parameters<FileChooser['setFiles']>[0]) {
  const [chooser] = await Promise.all([button.page().waitForEvent('filechooser'), button.click()]);
  await chooser.setFiles(files);
}
