import { afterAll, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
const { v2UploadReportEvidence } = await import('./jobs/evidence');
const { supabase } = await import('../supabase');
const { uploadPhoto } = await import('./uploads');
afterAll(() => backend.close());

const photo = (bytes: number) => URL.createObjectURL(new Blob([new Uint8Array(bytes).fill(0xff)]));

test('without the upload worker a private photo still gets a link that shows it, and a large one is refused by name', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  backend.cut((request) => request.startsWith('POST /files'));

  const [link = ''] = await v2UploadReportEvidence([photo(3), null]);
  expect(link).toMatch(/\/evidence\/evidence_\w+\.jpg\?token=/);
  expect((await fetch(link)).status).toBe(200);

  const large = { bucket: 'rental-photos', uri: photo(5 * 1024 * 1024 + 1) } as const;
  await expect(uploadPhoto(large)).rejects.toThrow('File too large. Maximum 5MB for photo.');
});
