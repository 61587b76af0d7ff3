let end = () => {};
const over = new Promise<void>((resolve) => {
  end = resolve;
});

/** Told when the first screen takes the place of the splash. */
export const endStart = () => end();

/** For what the first screen can do without: on a weak network it would only hold that up. */
export const afterStart = (run: () => void) => void over.then(run);
