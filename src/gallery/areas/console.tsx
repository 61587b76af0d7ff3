/*
 * Hands the kit samples one inline SVG picture, percent-encoded so that its markup survives inside
 * a data URI.
 */
import { KitSamples } from '@/admin/public/KitSamples';

const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"><rect width="400" height="300" fill="teal"/><circle cx="200" cy="150" r="90" fill="gold"/></svg>',
)}`;

export default function Console() {
  return <KitSamples picture={PICTURE} />;
}
