import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { Field } from '@/design/basics/Field';
import { Screen } from '@/design/basics/Screen';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { useScreenTrack } from '@/lib/analytics';
import { v2RequestCategory } from '@/lib/api/jobs/categoryRequests';
import { groupLabel } from '@/lib/jobs/taxonomyLookups';
import { suggestPlacement } from '@/lib/jobs/taxonomySearch';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { Chip, PrimaryButton, S, T } from '../kit/jobsKit';
import { useJobsRoute } from '../kit/mode';
import { tell } from '../kit/tell';

/** The group that a name clearly belongs to, if any. */
function likelyGroup(name: string): string | undefined {
  if (name.trim().length < 4) return undefined;
  const { group, confidence } = suggestPlacement(name);
  return confidence > 0.5 ? group : undefined;
}

/** Somebody suggests a kind of work that the catalogue lacks. */
export function JobCategoryRequestScreen() {
  useScreenTrack('job_category_request', 'jobs');
  const t = useText();
  const { lang } = useLanguage();
  const { goBack } = useNavigation();
  const { cityId, categoryGroup: givenGroup, prefill = '' } = useJobsRoute<'JobCategoryRequest'>();
  const [name, setName] = useState(prefill);
  const [group, setGroup] = useState(() => givenGroup ?? likelyGroup(prefill));
  const [reason, setReason] = useState('');

  function rename(typed: string) {
    setName(typed);
    if (!givenGroup) setGroup(likelyGroup(typed) ?? group);
  }

  const send = useAction(
    async () => {
      if (name.trim().length < 3) return showAlert(t('jesx_name_the_work'), t('jesx_type_the_job_you_want'));
      if (!group) return showAlert(t('jesx_pick_a_category'), t('jesx_which_category_does_this_work'));
      await v2RequestCategory({
        cityId,
        action: 'add',
        categoryGroup: group,
        role: name.trim(),
        reason: reason.trim() || null,
      });
      await tell(t('jesx_suggestion_sent'), t('jesx_moderators_will_review_it_once'));
      goBack();
    },
    { title: t('jesx_could_not_send') },
  );

  return (
    <Screen
      header={<AppHeader />}
      title={t('jesx_suggest_a_category')}
      footer={
        <PrimaryButton
          icon="send"
          label={t('jesx_send_suggestion')}
          loading={send.busy}
          onPress={send.run}
          style={{ flex: 1 }}
        />
      }
    >
      <Text {...T.body} leading={1.5}>
        {t('jesx_work_missing_from_the_list')}
      </Text>
      <Field
        label={t('jesx_name_of_the_work')}
        placeholder={t('jesx_e_g_snake_catcher')}
        maxLength={60}
        value={name}
        onChangeText={rename}
      />
      <Text weight={700}>{t('jesx_which_category_does_it_belong')}</Text>
      <Row wrap gap={S.sm}>
        {JOB_TAXONOMY.map(({ key, icon }) => (
          <Chip
            key={key}
            icon={icon as Glyph}
            label={groupLabel(key, lang)}
            active={key === group}
            onPress={() => setGroup(key)}
          />
        ))}
      </Row>
      <Field
        multiline
        label={t('jesx_why_should_we_add_it')}
        placeholder={t('jesx_e_g_lots_of_people')}
        maxLength={300}
        value={reason}
        onChangeText={setReason}
      />
    </Screen>
  );
}
