import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { addJobCategory, changeJobCategory, listAllJobCategories } from '@/lib/api/admin/jobsPage';
import { AdminText } from '../../../kit/AdminText';
import { tell } from '../../../kit/dialogs';
import { FormField } from '../../../kit/FormField';
import { Loaded } from '../../../kit/Loaded';
import { SwitchRow } from '../../../kit/SwitchRow';
import { useForm } from '../../../kit/useForm';
import { withCount } from '../../../kit/useQueue';
import { useReport } from '../../../kit/useReport';
import { Box, Hint, LongList, Section } from '../Section';
import { WriteButton } from '../WriteButton';
import { categoryName } from '../wording';

const NO_CITY = 'Select a city first for city-specific category.';

export function CategorySection({ cityId }: { cityId: string | null }) {
  const report = useReport('all job categories', listAllJobCategories);
  return (
    <Section icon="grid" title={withCount('Category Management', report)} onRefresh={report.reload}>
      <NewCategory cityId={cityId} onAdded={report.reload} />
      <Loaded of={report}>
        {(rows) => (
          <LongList rows={rows}>
            {({ id, is_global, city_id, label_hi, is_active, ...category }) => (
              <Row key={id} gap={S.sm}>
                <Stack grow gap={2} style={!is_active && { opacity: 0.5 }}>
                  <AdminText look="bodyStrong" lines={2}>
                    {categoryName(category)}
                  </AdminText>
                  <Hint>{`${is_global ? 'Global' : `City: ${city_id}`}${label_hi ? ` • ${label_hi}` : ''}`}</Hint>
                </Stack>
                <WriteButton
                  size="sm"
                  kind={is_active ? 'outline' : 'danger'}
                  label={is_active ? 'Active' : 'Inactive'}
                  write={async () => {
                    await changeJobCategory(id, { is_active: !is_active });
                    await report.reload();
                  }}
                />
              </Row>
            )}
          </LongList>
        )}
      </Loaded>
    </Section>
  );
}

function NewCategory({ cityId, onAdded }: { cityId: string | null; onAdded(): unknown }) {
  const { form, field, reset } = useForm({ group: '', role: '', icon: '', hindi: '' });
  const [isGlobal, setGlobal] = useState(true);
  const lacksCity = !isGlobal && !cityId;

  async function add() {
    if (!form.group.trim() || !form.role.trim()) return tell('Error', 'Category group and role are required.');
    if (lacksCity) return tell('Error', NO_CITY);
    const outcome = await addJobCategory({
      category_group: form.group.trim(),
      role: form.role.trim(),
      icon: form.icon.trim() || null,
      label_hi: form.hindi.trim() || null,
      is_global: isGlobal,
      city_id: isGlobal ? null : cityId,
    });
    if (outcome === 'duplicate') return tell('Duplicate', 'This category already exists.');
    tell('Added', `${form.group} / ${form.role} added.`);
    reset();
    await onAdded();
  }

  return (
    <Box title="Add Category">
      <FormField
        maxLength={LONGEST['job_categories_v2.category_group']}
        {...field('group')}
        placeholder="Category Group (e.g. IT & Software)"
      />
      <FormField
        maxLength={LONGEST['job_categories_v2.role']}
        {...field('role')}
        placeholder="Role (e.g. Software Developer)"
      />
      <FormField
        maxLength={LONGEST['job_categories_v2.icon']}
        {...field('icon')}
        placeholder="Icon name (optional, e.g. hammer)"
        autoCapitalize="none"
      />
      <FormField
        maxLength={LONGEST['job_categories_v2.label_hi']}
        {...field('hindi')}
        placeholder="Hindi label (optional)"
      />
      <SwitchRow first label="Global (all cities)" value={isGlobal} onChange={setGlobal} />
      {lacksCity && <Hint color={C.badText}>{NO_CITY}</Hint>}
      <WriteButton kind="primary" label="Add Category" failed="Failed to add." write={add} />
    </Box>
  );
}
