import { useState } from 'react';
import { PAY_UNIT_OPTIONS } from '@/constants/jobs/cardOptions';
import { getOptionLabel } from '@/constants/jobs/jobOption';
import { MONEY_LINE, pick } from '@/constants/jobs/jobsSafety';
import { Field } from '@/design/basics/Field';
import { Row, Stack } from '@/design/basics/Stack';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { useText } from '@/design/texts/jobs';
import { v3PostRequest } from '@/lib/api/jobs/board';
import { groupLabel } from '@/lib/jobs/taxonomyLookups';
import { suggestPlacement } from '@/lib/jobs/taxonomySearch';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { askAboutWording } from '../kit/askAboutWording';
import { Fact } from '../kit/cardParts';
import { Chip, PrimaryButton, S, SafetyNote } from '../kit/jobsKit';

export type Side = 'need_help' | 'want_work';

const SHORTEST_TITLE = 5;

type Props = {
  visible: boolean;
  side: Side;
  cityId?: string;
  prefill?: string;
  onClose: () => void;
  onPosted: () => void;
};

/** The form of the board. What is typed stays when it is closed. */
export function RequestSheet({ visible, side, cityId, prefill = '', onClose, onPosted }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [form, setForm] = useState({ title: prefill, description: '', budget: '', unit: 'per_day' });
  const change = (part: Partial<typeof form>) => setForm((last) => ({ ...last, ...part }));
  const needsHelp = side === 'need_help';
  const [title, description] = [form.title.trim(), form.description.trim()];
  const words = `${title} ${description}`.trim();

  const post = useAction(
    async () => {
      if (title.length < SHORTEST_TITLE)
        return showAlert(t('jrbsx_write_a_little_more'), t('jrbsx_describe_the_work_in_at'));
      if (!(await askAboutWording(words, lang))) return;
      const budgetMinPaise = Number(form.budget.replace(/\D/g, '')) * 100 || null;
      await v3PostRequest({
        side,
        cityId,
        title,
        description: description || null,
        budgetMinPaise,
        payUnit: budgetMinPaise ? form.unit : null,
      });
      change({ title: '', description: '', budget: '' });
      onPosted();
    },
    { title: t('jrbsx_could_not_post') },
  );

  return (
    <Sheet
      visible={visible}
      busy={post.busy}
      title={t(needsHelp ? 'jrbsx_what_do_you_need_done' : 'jrbsx_what_work_can_you_do')}
      onClose={onClose}
      footer={
        <PrimaryButton
          variant={needsHelp ? 'hire' : 'work'}
          label={t('jrbsx_post_to_the_board')}
          loading={post.busy}
          onPress={post.run}
        />
      }
    >
      <Stack gap={S.md}>
        <Field
          label={t('jrbsx_say_it_in_one_line')}
          placeholder={t(needsHelp ? 'jrbsx_e_g_need_my_water' : 'jrbsx_e_g_i_clean_water')}
          maxLength={120}
          value={form.title}
          onChangeText={(typed) => change({ title: typed })}
        />
        <Field
          multiline
          label={t('jrbsx_a_little_more_optional')}
          placeholder={t('jrbsx_when_where_how_much_work')}
          maxLength={600}
          value={form.description}
          onChangeText={(typed) => change({ description: typed })}
        />
        <Field
          label={t(needsHelp ? 'jrbsx_your_budget' : 'jrbsx_your_rate')}
          placeholder="500"
          keyboardType="number-pad"
          maxLength={7}
          value={form.budget}
          onChangeText={(budget) => change({ budget })}
        />
        <Row wrap gap={S.sm}>
          {PAY_UNIT_OPTIONS.map(({ value }) => (
            <Chip
              key={value}
              label={getOptionLabel(PAY_UNIT_OPTIONS, value, lang)}
              active={value === form.unit}
              onPress={() => change({ unit: value })}
            />
          ))}
        </Row>
        {title.length >= SHORTEST_TITLE && (
          <Fact
            icon="folder-outline"
            text={`${t('jrbsx_we_ll_file_this_under')}: ${groupLabel(suggestPlacement(words).group, lang)}`}
          />
        )}
        <SafetyNote text={pick(MONEY_LINE, lang)} />
      </Stack>
    </Sheet>
  );
}
