-- Made from src/constants/buckets.ts by `npx vitest run -u --project node media/buckets`. Don't edit it.
insert into storage.buckets (id, name, public, file_size_limit, allowed_mime_types) values
  ('avatars', 'avatars', true, 5242880, '{image/jpeg,image/png,image/heic}'),
  ('city-news-media', 'city-news-media', true, 104857600, '{image/jpeg,image/png,image/webp,image/gif,video/mp4,video/quicktime,video/webm,application/pdf,video/x-m4v}'),
  ('event-photos', 'event-photos', true, 31457280, '{image/jpeg,image/png,image/webp,image/gif,video/mp4,video/quicktime,video/webm}'),
  ('hire-chat-media', 'hire-chat-media', false, 5242880, '{application/pdf,image/jpeg,image/png,image/heic,video/mp4,video/quicktime}'),
  ('job-documents', 'job-documents', false, 31457280, '{image/jpeg,image/png,application/pdf}'),
  ('marketplace-photos', 'marketplace-photos', true, 10485760, '{image/jpeg,image/png,image/webp,video/mp4,video/quicktime,application/pdf}'),
  ('profile-photos', 'profile-photos', true, 10485760, '{image/jpeg,image/png,image/webp,image/heic}'),
  ('rental-evidence', 'rental-evidence', true, 5242880, '{image/jpeg,image/png,image/webp}'),
  ('rental-photos', 'rental-photos', true, 5242880, '{image/jpeg,image/png,image/webp}'),
  ('verification-media', 'verification-media', false, 10485760, '{image/jpeg,image/png,image/webp,application/pdf}'),
  ('discover-photos', 'discover-photos', true, 31457280, '{image/jpeg,image/png,image/webp,image/gif,image/heic,image/heif,video/mp4,video/quicktime,video/webm}'),
  ('offer-media', 'offer-media', true, 5242880, '{image/jpeg,image/png,image/webp,image/heic,image/heif}');
