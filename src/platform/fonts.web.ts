const source: string = require('@fontsource-variable/noto-sans-devanagari/files/noto-sans-devanagari-devanagari-wght-normal.woff2');

export function whenFontsReady(run: () => void): void {
  if (drawsHindi()) {
    run();
    return;
  }
  // "Segoe UI" stands in the font stacks of the toolkit's browser form and of the navigation, so a face of that name,
  // limited to Devanagari, serves every text.
  const face = new FontFace('Segoe UI', `url(${source})`, {
    weight: '100 900',
    // The font's own line height would cut off the vowel signs of a one-line text.
    ascentOverride: '100%',
    descentOverride: '42%',
    unicodeRange: 'U+0900-097F, U+1CD0-1CF9, U+200C-200D, U+20A8, U+20B9, U+25CC, U+A830-A839, U+A8E0-A8FF',
  });
  document.fonts.add(face);
  // Chromium never redraws text that it drew as boxes before the font arrived, so wait for the font.
  void face.load().then(run, run);
}

/** Phones carry Devanagari. Where a computer lacks it, a broad and a narrow letter come out as the same box. */
function drawsHindi(): boolean {
  const pen = document.createElement('canvas').getContext('2d');
  return pen?.measureText('क').width !== pen?.measureText('र').width;
}
