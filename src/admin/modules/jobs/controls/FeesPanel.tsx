/*
 * Shows the job prices for one city, or the all-cities default when no city is chosen. One grid of
 * rows holds both categories and roles; it is split here into a box for each category, with its
 * roles inside when open. The bulk form and the single rows share the same city and the same
 * reload, so a save anywhere refreshes the whole grid. That matters because a category price is
 * inherited by its roles, and one change can move many effective prices.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { v3AdminFeeGrid } from '@/lib/api/admin/jobPrices';
import { AdminText } from '../../../kit/AdminText';
import { Dot, KindTag } from '../../../kit/adminStatus';
import { IconButton } from '../../../kit/Button';
import { Loaded } from '../../../kit/Loaded';
import { Press } from '../../../kit/Press';
import { useReport } from '../../../kit/useReport';
import { Box, Hint } from '../Section';
import { BulkFees } from './BulkFees';
import { FeeRow } from './FeeRow';

export function FeesPanel({ cityId, cityName }: { cityId: string | null; cityName: string }) {
  const grid = useReport(['job fee grid', cityId], () => v3AdminFeeGrid(cityId));
  // One category is open at a time. It is held by name, so it is found again after the grid
  // reloads.
  const [openGroup, setOpenGroup] = useState<string | null>(null);
  // Undefined until the grid comes, which leaves the bulk form's count unknown and its button
  // disabled.
  const groups = grid.item?.filter((row) => row.is_group_row);
  // Completes the hint about the green number. Without a city it reads "a user in a city with no
  // override"; a city whose name is empty becomes "this city".
  const place = cityId ? cityName || 'this city' : 'a city with no override';
  const scope = { cityId, onSaved: grid.reload };

  return (
    <>
      <Row gap={S.sm} pad={S.md} radius={R.md} background={cityId ? C.accentSoft : C.surfaceSunken}>
        <Icon name={cityId ? 'location' : 'globe-outline'} size={16} color={C.inkSoft} />
        <AdminText grow>
          {cityId
            ? `Editing ${cityName || cityId} only. Changes here affect no other city.`
            : 'Editing the all-cities default. A city keeps this price until you give it its own.'}
        </AdminText>
        <IconButton icon="refresh" size={36} accessibilityLabel="Refresh prices" onPress={grid.reload} />
      </Row>
      <Hint>{`Blank means inherit. A role inherits from its category, a city from the all-cities default. The green number is what a user in ${place} is actually charged right now — it is the same number the debit uses.`}</Hint>
      <BulkFees {...scope} cityName={cityName} groupCount={groups?.length} />
      <Loaded of={grid}>
        {(rows) =>
          groups?.map((group) => {
            // Roles are tied to their category by its name, and the category's own row is left
            // out. The count shows even when the box is closed, but the role rows are mounted only
            // while it is open.
            const roles = rows.filter((row) => !row.is_group_row && row.category_group === group.category_group);
            const isOpen = group.category_group === openGroup;
            return (
              <Box key={group.id}>
                <Press
                  row
                  gap={S.sm}
                  expanded={isOpen}
                  onPress={() => setOpenGroup(isOpen ? null : group.category_group)}
                >
                  <Dot color={group.color || C.brand} />
                  <Stack grow gap={2}>
                    <AdminText look="rowTitle">{group.category_group}</AdminText>
                    <Hint>{`${group.live_jobs} live · ${group.live_workers} workers · ${roles.length} roles`}</Hint>
                  </Stack>
                  {group.is_override && <KindTag tone="accent" label="CITY PRICE" />}
                  <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={C.muted} />
                </Press>
                <FeeRow row={group} {...scope} />
                {isOpen && <Hint>Per-role override. Leave blank to use the category price above.</Hint>}
                {isOpen &&
                  roles.map((role) => (
                    <Stack key={role.id} gap={S.xs}>
                      <AdminText look="bodyStrong" lines={1}>
                        {role.role}
                      </AdminText>
                      <FeeRow row={role} {...scope} />
                    </Stack>
                  ))}
              </Box>
            );
          })
        }
      </Loaded>
    </>
  );
}
