const load = require('expo/src/async-require/asyncRequireModule');

const PAUSES_MS = [1000, 2000, 4000];

/** A weak line loses one file and carries the next. */
async function fetchCode(address) {
  for (const pause of PAUSES_MS) {
    try {
      return await globalThis.__loadBundleAsync(address);
    } catch {
      if (!navigator.onLine) break;
      await new Promise((over) => setTimeout(over, pause));
    }
  }
  return globalThis.__loadBundleAsync(address).catch((cause) => {
    throw new Error('The network did not bring the code.', { cause });
  });
}

/**
 * Does the work of every `import()`. What several later screens share comes with the first of them: see metro.config.cjs.
 * A module that is here may still lack files that it needs, and one that ran without them would keep its error for good. So
 * all are asked for each time: a file that has come is not loaded again.
 */
function asyncImport(id, paths, name) {
  const { sharedCode } = globalThis;
  if (!sharedCode) return load(id, paths, name);
  const needed = [paths?.[id], ...(sharedCode[id] ?? [])].filter(Boolean);
  return Promise.all(needed.map(fetchCode)).then(() => load(id, paths, name));
}

module.exports = Object.assign(asyncImport, load);
