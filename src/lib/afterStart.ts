let end = () => {};
const over = new Promise<void>((resolve) => {
  end = resolve;
});

/** Called when the first screen takes the place of the splash. */
export const endStart = () => end();

/**
 * Runs once the first screen has opened, for what that can do without: on a weak network it would only slow it down.
 */
export const afterStart = (run: () => void) => void over.then(run);
