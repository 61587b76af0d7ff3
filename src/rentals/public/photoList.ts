/** The photos of a listing, stored as a list, as one address, or as addresses with commas between them. */
export function normalizePhotosArray(photos: unknown): string[] {
  if (Array.isArray(photos)) return photos.filter(Boolean);
  if (!photos || typeof photos !== 'string') return [];
  if (!photos.includes(',')) return [photos];
  return photos
    .split(',')
    .map((address) => address.trim())
    .filter(Boolean);
}
