const { createHash } = require('node:crypto');
const { realpathSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { resolver, serializer, transformer } = config;
resolver.assetExts.push('woff2');
// A build with the gallery and one without must not share what is kept of each file.
config.cacheVersion = `gallery ${process.env.EXPO_PUBLIC_GALLERY}`;
// Half of the texts are Hindi: written as \uXXXX each letter would take twice its size.
transformer.minifierConfig.output.ascii_only = false;

// The rest makes the app start sooner in a browser, which downloads the code first. `npm run bench` shows how soon.

const REPLACED = {
  'expo/internal/async-require-module': join(__dirname, 'src/platform/asyncImport.web.js'),
  '@expo/vector-icons/Ionicons': join(__dirname, 'src/platform/Ionicons.web.tsx'),
  '@supabase/supabase-js': require.resolve('@supabase/supabase-js/dist/umd/supabase.js'),
};
transformer.babelTransformerPath = require.resolve('./metro.transformer.cjs');

/** Parts of packages that no screen uses. One that does gets an empty module, in development as well: then drop the line. */
const UNUSED = [
  // The navigators' own headers and badges.
  'color/index.js',
  '@react-navigation/elements/lib/module/Header/HeaderSearchBar.js',
  // Opening screens by address is up to src/shell/links.ts.
  '@react-navigation/core/lib/module/getStateFromPath.js',
  // Asked only whether it works in a browser. It doesn't.
  'react-native-screens/lib/module/index.js',
  // Animated.FlatList and Animated.SectionList. Animated.createAnimatedComponent(FlatList) makes the same.
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedFlatList.js',
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedSectionList.js',
].map((file) => realpathSync(join(__dirname, 'node_modules', file))); // fails when an upgrade has moved one

resolver.resolveRequest = (context, name, platform) => {
  if (platform !== 'web') return context.resolveRequest(context, name, platform);
  if (Object.hasOwn(REPLACED, name)) return { type: 'sourceFile', filePath: REPLACED[name] };
  const found = context.resolveRequest(context, name, platform);
  return UNUSED.includes(found.filePath) ? { type: 'empty' } : found;
};

// Expo's own way to translate imports makes every module longer.
const { getTransformOptions } = transformer;
transformer.getTransformOptions = async (entries, options, dependenciesOf) =>
  options.platform === 'web'
    ? { transform: { experimentalImportSupport: false } }
    : getTransformOptions(entries, options, dependenciesOf);

const { customSerializer } = serializer;
serializer.customSerializer = async (entry, before, graph, options) => {
  const bundle = await customSerializer(entry, before, graph, options);
  if (graph.transformOptions.platform === 'web' && bundle.artifacts)
    improveStart(entry, bundle.artifacts, graph, options);
  return bundle;
};

/** What loads right after the start, in this order. */
const HOME = ['HomeTab.tsx', 'screens.ts'].map((file) => join(__dirname, 'src/home', file));

function improveStart(entry, artifacts, graph, { createModuleId }) {
  const scripts = artifacts.filter(({ type }) => type === 'js');
  const start = scripts.find(({ metadata }) => metadata.modulePaths.includes(entry));
  const map = artifacts.find(({ filename }) => filename === `${start.filename}.map`);
  // Nearly all of it runs at once. Told so, Chromium compiles it beside the download.
  const head = ['//# allFunctionsCalledOnLoad'];

  // Expo gives the few lines that run the modules a file of their own: one more request for every start.
  const runtime = scripts.find(({ filename }) => filename.includes('/__expo-metro-runtime-'));
  head.push(...runtime.source.split('\n').filter((line) => !line.startsWith('//#')));
  artifacts.splice(artifacts.indexOf(runtime), 1);
  for (const { metadata } of scripts) metadata.requires = metadata.requires.filter((name) => name !== runtime.filename);

  // What two later screens share, Expo puts in a file that every start waits for. Here it comes with the first of them, and
  // in parts: the top of Home, which loads while the splash shows, needs a little of it, the rest of Home a third, and each
  // other screen some of what is left.
  const shared = scripts.find(({ filename }) => filename.includes('/__common-'));
  if (shared) {
    const all = new Set(shared.metadata.modulePaths);
    const left = new Set(all);
    const parts = HOME.map((entry) => {
      const { metadata } = scripts.find((script) => script.metadata.modulePaths.includes(entry));
      const needed = neededBy(metadata.modulePaths, left, graph);
      for (const path of needed) left.delete(path);
      return keepModules(shared, (path) => needed.has(path), createModuleId);
    });
    for (const group of groupByUse(left, scripts, graph))
      parts.push(keepModules(shared, (path) => group.has(path), createModuleId));
    artifacts.splice(artifacts.indexOf(shared), 1, ...parts);

    // By the number of each module that is imported later: the shared code that comes with it. It may lie there itself.
    const needed = {};
    for (const { dependencies } of graph.dependencies.values())
      for (const { absolutePath: path, data } of dependencies.values()) {
        const own = data.data.asyncType && scripts.find(({ metadata }) => metadata.modulePaths.includes(path));
        if (!own?.metadata.isAsync && own !== shared) continue;
        const modules = neededBy(own === shared ? [path] : own.metadata.modulePaths, all, graph).add(path);
        const files = parts.filter(({ metadata }) => metadata.modulePaths.some((each) => modules.has(each)));
        needed[createModuleId(path)] = files.map(({ filename }) => `/${filename}`);
      }
    head.push(`globalThis.sharedCode = ${JSON.stringify(needed)};`);
    start.metadata.requires = start.metadata.requires.filter((name) => name !== shared.filename);
  }

  start.source = [...head, start.source].join('\n');
  if (map) {
    const content = JSON.parse(map.source);
    map.source = JSON.stringify({ ...content, mappings: ';'.repeat(head.length) + content.mappings });
  }
  // A browser keeps files by name for ever, so a changed one needs a new name.
  const [name] = start.filename.match(/\w+(?=\.js$)/);
  const newName = createHash('md5').update(start.source).digest('hex');
  start.source = start.source.replace(name, newName);
  for (const file of [start, map]) if (file) file.filename = file.filename.replace(name, newName);
}

/** Those of the shared modules that the given ones import, and what these import in turn. */
function neededBy(paths, shared, graph) {
  const needed = new Set();
  const follow = (path) => {
    for (const { absolutePath, data } of graph.dependencies.get(path).dependencies.values()) {
      if (data.data.asyncType || !shared.has(absolutePath) || needed.has(absolutePath)) continue;
      needed.add(absolutePath);
      follow(absolutePath);
    }
  };
  paths.forEach(follow);
  return needed;
}

/** A request costs a phone as much time as so many bytes of code. */
const REQUEST = 60_000;

/** What the same screens need lies together. Two such groups are joined where that saves more than it loads in vain. */
function groupByUse(modules, scripts, graph) {
  const groups = new Map();
  const needs = scripts.map(({ metadata }) => neededBy(metadata.isAsync ? metadata.modulePaths : [], modules, graph));
  for (const path of modules) {
    const users = needs.flatMap((needed, place) => (needed.has(path) ? place : []));
    const group = groups.get(users.join()) ?? { users, paths: [], size: 0 };
    group.paths.push(path);
    group.size += graph.dependencies.get(path).output[0].data.code.length;
    groups.set(users.join(), group);
  }
  const left = [...groups.values()];
  const gain = (a, b) => {
    const both = a.users.filter((user) => b.users.includes(user)).length;
    return both * REQUEST - (a.users.length - both) * b.size - (b.users.length - both) * a.size;
  };
  for (;;) {
    const pairs = left.flatMap((a, place) => left.slice(place + 1).map((b) => ({ a, b, gain: gain(a, b) })));
    const { a, b } = pairs.reduce((best, pair) => (pair.gain > best.gain ? pair : best), { gain: 0 });
    if (!a) return left.map(({ paths }) => new Set(paths));
    a.users = [...new Set([...a.users, ...b.users])];
    a.paths.push(...b.paths);
    a.size += b.size;
    left.splice(left.indexOf(b), 1);
  }
}

/** The script with some of its modules only. The others leave empty lines, so that its source map still fits. */
function keepModules(script, isKept, createModuleId) {
  const { modulePaths } = script.metadata;
  const inOrder = [...modulePaths].sort((a, b) => createModuleId(a) - createModuleId(b));
  const source = script.source
    .split(/\n(?=__d\()/)
    .map((module, place) => (isKept(inOrder[place]) ? module : module.replace(/^(?!\/\/#).+/gm, '')))
    .join('\n');
  const filename = script.filename.replace(/\w+(?=\.js$)/, createHash('md5').update(source).digest('hex'));
  return {
    ...script,
    filename,
    source,
    metadata: { ...script.metadata, isAsync: true, modulePaths: modulePaths.filter(isKept) },
  };
}

module.exports = config;
