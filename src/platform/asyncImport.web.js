const load = require('expo/src/async-require/asyncRequireModule');

/** Does the work of every `import()`. What several later screens share comes with the first of them: see metro.config.cjs. */
function asyncImport(id, paths, name) {
  const { sharedCode } = globalThis;
  if (!sharedCode) return load(id, paths, name);
  const own = paths?.[id];
  if (!own) {
    try {
      return load(id, paths, name); // it is here
    } catch {}
  }
  const missing = own ? [own, ...sharedCode[own]] : new Set(Object.values(sharedCode).flat());
  return Promise.all([...missing].map(globalThis.__loadBundleAsync)).then(() => load(id, paths, name));
}

module.exports = Object.assign(asyncImport, load);
