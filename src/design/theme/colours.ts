function channels(colour?: string | null): number[] {
  const digits = (colour ?? '').replace('#', '');
  const six = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  return [0, 2, 4].map((at) => Number.parseInt(six.slice(at, at + 2), 16) || 0);
}

/** Mixes a hex colour with white (an amount up to 1) or black (down to -1). */
export function shade(colour: string | null | undefined, amount: number): string {
  const target = amount < 0 ? 0 : 255;
  const mixed = channels(colour).map((value) => Math.round(value + (target - value) * Math.abs(amount)));
  return `#${mixed.map((value) => Math.min(255, Math.max(0, value)).toString(16).padStart(2, '0')).join('')}`;
}

/** The colour of words that can be read on this background. */
export function onColor(colour?: string | null): string {
  const [red = 0, green = 0, blue = 0] = channels(colour);
  return (0.299 * red + 0.587 * green + 0.114 * blue) / 255 > 0.68 ? '#1F2937' : '#FFFFFF';
}
