/*
 * Holds the checked-in SQL file to exactly what `namesSql` builds now.
 */
import { expect, test } from 'vitest';
import { namesSql } from './namesSql';

test("the search knows the categories by the app's own names", async () => {
  await expect(namesSql()).toMatchFileSnapshot('../../schemas/75_search/1_names.sql');
});
