import { expect, test } from 'vitest';
import { catalogueSql } from './catalogueSql';

test("a new database's catalogue is the app's taxonomy", async () => {
  await expect(catalogueSql()).toMatchFileSnapshot('../../schemas/50_jobs/1_groups_and_roles.sql');
});
