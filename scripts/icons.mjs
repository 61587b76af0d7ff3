// `npm run icons`: writes assets/icons.woff2, the icons that the code names, for browsers. Any other comes from the
// package's own font, ten times the size, when it is drawn. Run it after an upgrade of that package, and now and then.
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import subset from 'subset-font';

const PACKAGE = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons';
const glyphs = JSON.parse(readFileSync(`${PACKAGE}/glyphmaps/Ionicons.json`, 'utf8'));

const code = readdirSync('src', { recursive: true }).filter((name) => /\.tsx?$/.test(name));
const quoted = new Set(
  code.flatMap((name) => readFileSync(join('src', name), 'utf8').match(/(?<=['"])[\w-]+(?=['"])/g)),
);
const named = Object.keys(glyphs).filter((name) => quoted.has(name));
const letters = String.fromCodePoint(...named.map((name) => glyphs[name]));

const font = readFileSync(`${PACKAGE}/Fonts/Ionicons.ttf`);
writeFileSync('assets/icons.woff2', await subset(font, letters, { targetFormat: 'woff2' }));
console.log(`${named.length} icons`);
