// Deletes the files that deleted accounts have left, but for those that are still shown, such as a place's photos.
import { AS_OPERATOR, rpc, SECRET_KEY } from '../_shared/project.ts';
import { serveJob } from '../_shared/serveJob.ts';

type LeftFile = { id: number; store: 'worker' | 'project'; bucket: string; path: string };

const { SUPABASE_URL, R2_WORKER_URL = '' } = Deno.env.toObject();

const isAmong = (addresses: string[], { path }: LeftFile) =>
  // A small copy lies beside its photo, and no row need name it.
  [path, path.replace(/-thumb\.jpg$/, '.')].some((name) =>
    addresses.some((address) => address.includes(name) || address.includes(encodeURI(name))),
  );

async function remove({ store, bucket, path }: LeftFile) {
  const reply = await (store === 'worker'
    ? fetch(`${R2_WORKER_URL.replace(/\/$/, '')}/${bucket}/${encodeURI(path)}`, {
        method: 'DELETE',
        headers: { authorization: `Bearer ${SECRET_KEY}` },
      })
    : fetch(`${SUPABASE_URL}/storage/v1/object/${bucket}`, {
        method: 'DELETE',
        headers: AS_OPERATOR,
        body: JSON.stringify({ prefixes: [path] }),
      }));
  const said = await reply.text();
  // The worker refuses a path (400) under which it would never have stored a file.
  const isGone = reply.ok || (store === 'worker' && [400, 404].includes(reply.status));
  if (!isGone) throw new Error(`Deleting from ${bucket} answered ${reply.status}: ${said}`);
}

serveJob('delete-left-files', async () => {
  const { files, in_use } = await rpc<{ files: LeftFile[]; in_use: string[] }>('next_left_files');
  for (const file of files) if (!isAmong(in_use, file)) await remove(file);
  await rpc('forget_left_files', { p_ids: files.map(({ id }) => id) });
  return files.length;
});
