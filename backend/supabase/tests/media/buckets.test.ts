import { expect, test } from 'vitest';
import { bytesIn, PROJECT_BUCKETS } from '@/constants/buckets';

/** The project's own buckets, as the rows that a new database begins with. */
function bucketsSql(): string {
  const rows = Object.entries(PROJECT_BUCKETS).map(
    ([name, { megabytes, types, public: open }]) =>
      `  ('${name}', '${name}', ${open}, ${bytesIn(megabytes)}, '{${types}}')`,
  );
  return `-- Made from src/constants/buckets.ts by \`npx vitest run -u --project node media/buckets\`. Don't edit it.
insert into storage.buckets (id, name, public, file_size_limit, allowed_mime_types) values
${rows.join(',\n')};
`;
}

test("the project's own buckets keep the app's rules", async () => {
  await expect(bucketsSql()).toMatchFileSnapshot('../../schemas/80_media/0_buckets.sql');
});
