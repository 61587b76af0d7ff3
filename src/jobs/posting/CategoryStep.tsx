import { useState } from 'react';
import { t as jobText } from '@/constants/jobs/jobStrings';
import { CUSTOM_ROLE } from '@/constants/jobs/taxonomy';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { NO_AUTOFILL } from '@/design/basics/inputPresets';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useLanguage } from '@/design/language/language';
import { Question } from '@/design/overlays/Question';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { v3GroupsWithMeta } from '@/lib/api/jobs/catalogue';
import { roleLabel, roleShort } from '@/lib/jobs/taxonomyLookups';
import { useItem } from '@/lib/loading/useItem';
import { getCategoryGroupsWithMeta, JOB_TYPES, V2_CATEGORY_GRID } from '../catalogue/jobConstants';
import { BubblePicker } from '../form/choices';
import { withTap } from '../kit/jobsKit';
import { RoleMark } from '../people/RoleMark';
import { jobOptionsIn, type PostingStepProps } from './jobCardInput';

const POPULAR_ROLES = V2_CATEGORY_GRID.slice(0, 12);

export function CategoryStep({ input, change, cityId }: PostingStepProps & { cityId?: string }) {
  const t = useText();
  const { lang } = useLanguage();
  const [showsAll, setShowsAll] = useState(false);
  const [openGroup, setOpenGroup] = useState(input.group);
  const loaded = useItem(cityId, () => v3GroupsWithMeta(cityId)).item;
  const groups = loaded?.length ? loaded : getCategoryGroupsWithMeta();
  const popular = POPULAR_ROLES.filter(({ key, role }) =>
    groups.find(({ group }) => group === key)?.roles.includes(role),
  );
  return (
    <>
      <FormHeading text={jobText('select_category', lang)} />
      <Row role="radiogroup" wrap gap="sm" align="stretch">
        {popular.map(({ key: group, role, color }) => {
          const isOn = group === input.group && role === input.role;
          return (
            <Tap
              key={role}
              role="radio"
              selected={isOn}
              align="center"
              gap="xs"
              padX="xs"
              padY="sm"
              radius={RADIUS.md}
              background={isOn ? C.hireSoft : COLOR.surface}
              border={isOn ? C.hire : COLOR.lineStrong}
              onPress={withTap(() => {
                change({ group, role });
                setShowsAll(false);
              })}
              style={{ flexBasis: '30%', flexGrow: 1 }}
            >
              <RoleMark {...{ role, color }} />
              <Text size="label" weight={isOn ? 900 : 700} align="center">
                {roleShort(role, lang)}
              </Text>
            </Tap>
          );
        })}
      </Row>
      <Button
        look="outlined"
        color={C.hire}
        label={jobText('more_categories', lang)}
        iconRight={showsAll ? 'chevron-up' : 'chevron-down'}
        expanded={showsAll}
        onPress={() => setShowsAll(!showsAll)}
      />
      {showsAll && (
        // One group is open at a time: all of them have some hundred roles.
        <Stack>
          {groups.map(({ group, emoji, roles, ...names }) => (
            <Stack key={group}>
              <Tap
                row
                gap="sm"
                expanded={group === openGroup}
                onPress={() => setOpenGroup(group === openGroup ? '' : group)}
              >
                <Text
                  grow
                  weight={800}
                  color={group === input.group ? C.hire : undefined}
                >{`${emoji} ${names[`label_${lang}`]}`}</Text>
                <Icon name={group === openGroup ? 'chevron-up' : 'chevron-down'} tone="muted" />
              </Tap>
              {group === openGroup && (
                <BubblePicker
                  compact
                  label={names[`label_${lang}`]}
                  options={roles.map((role) => ({ value: role, label: roleLabel(role, lang) }))}
                  value={group === input.group ? input.role : null}
                  onChange={(role) => change({ group, role })}
                />
              )}
            </Stack>
          ))}
        </Stack>
      )}
      {input.role === CUSTOM_ROLE && (
        <Field
          {...NO_AUTOFILL}
          maxLength={60}
          label={t('pjx_type_the_job_yourself')}
          placeholder={t('pjx_e_g_snake_catcher')}
          hint={t('pjx_your_post_goes_live_right')}
          value={input.customRole}
          onChangeText={(customRole) => change({ customRole })}
        />
      )}
      {input.role ? (
        <Question label={jobText('job_type', lang)}>
          <BubblePicker
            compact
            options={jobOptionsIn(lang, JOB_TYPES)}
            value={input.jobType}
            onChange={(jobType) => change({ jobType })}
          />
        </Question>
      ) : null}
    </>
  );
}
