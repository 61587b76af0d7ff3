export const metaLine = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join('  ·  ');
