// `npm run photos -- discover`: draws an area's sample photos for the seed; without a word, those of all areas.
// An area is one file in sample-photos/areas/ that exports its `bucket` and its `pictures` (name → SVG of 480 × 360).
// They are then served at /files/<bucket>/samples/<name>.jpg.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { launchBrowser } from './browser';
import { H, ICONS, W } from './sample-photos/shapes';

type Area = { bucket: string; pictures: Record<string, string> };

const named = process.argv.slice(2).map((area) => `${area}.ts`);
const files = named.length ? named : readdirSync('scripts/sample-photos/areas');
const areas: Area[] = await Promise.all(files.map((file) => import(`./sample-photos/areas/${file}`)));

const browser = await launchBrowser();
const page = await browser.newPage({ viewport: { width: W, height: H } });
const font = readFileSync(`${ICONS}/Fonts/Ionicons.ttf`).toString('base64');
await page.setContent(
  `<style>@font-face{font-family:Ionicons;src:url(data:font/ttf;base64,${font})}</style><p style="font-family:Ionicons">.</p>`,
);
await page.evaluate(() => document.fonts.ready);
for (const { bucket, pictures } of areas) {
  const folder = `backend/supabase/seed/files/${bucket}/samples`;
  mkdirSync(folder, { recursive: true });
  for (const [name, drawing] of Object.entries(pictures)) {
    await page.evaluate((svg) => {
      document.body.style.margin = '0';
      document.body.innerHTML = svg;
    }, `<svg xmlns="http://www.w3.org/2000/svg" width="${W}" height="${H}">${drawing}</svg>`);
    writeFileSync(`${folder}/${name}.jpg`, await page.screenshot({ type: 'jpeg', quality: 62 }));
  }
}
await browser.close();
