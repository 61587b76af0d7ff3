// Has the upload worker delete the files that no row has named for 30 days. Without its token nothing is deleted.
import { rpc } from '../_shared/project.ts';
import { serveJob } from '../_shared/serveJob.ts';

type UnusedFile = { id: number; bucket: string; path: string };

const { R2_WORKER_URL = '', R2_UPLOAD_SECRET } = Deno.env.toObject();

/** Why the file is still there, or null. */
async function remove({ bucket, path }: UnusedFile): Promise<string | null> {
  const reply = await fetch(`${R2_WORKER_URL.replace(/\/$/, '')}/${bucket}/${path}`, {
    method: 'DELETE',
    headers: { authorization: `Bearer ${R2_UPLOAD_SECRET}` },
    signal: AbortSignal.timeout(10_000),
  });
  const said = await reply.text();
  return reply.ok || reply.status === 404 ? null : `The worker answered ${reply.status}: ${said}`;
}

serveJob('sweep-unused-files', async () => {
  const files = await rpc<UnusedFile[]>('next_unused_files', { p_has_token: Boolean(R2_UPLOAD_SECRET) });
  for (const file of files) await rpc('note_swept_file', { p_id: file.id, p_error: await remove(file).catch(String) });
  return files.length;
});
