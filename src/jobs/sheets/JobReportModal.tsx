import { useState } from 'react';
import { REPORT_REASONS } from '@/constants/jobs/cardOptions';
import { getOptionLabel } from '@/constants/jobs/jobOption';
import { t as jobText } from '@/constants/jobs/jobStrings';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { PhotoPicker } from '@/design/media/PhotoPicker';
import { Sheet } from '@/design/overlays/Sheet';
import { type TextKey, useText } from '@/design/texts/jobs';
import { COLOR } from '@/design/theme/theme';
import { v2UploadReportEvidence } from '@/lib/api/jobs/evidence';
import { getReportFee, USUAL_REPORT_NC } from '@/lib/api/jobs/fees';
import { v2FileReport } from '@/lib/api/jobs/reports';
import { useAction } from '@/lib/loading/useAction';
import { usePrice } from '@/shared/credits/usePrice';
import { useCity } from '@/state/CityProvider';
import { C, GhostButton, S, SafetyNote, T } from '../kit/jobsKit';
import { tell } from '../kit/tell';

const [SHORTEST, LONGEST, MOST_PHOTOS] = [20, 500, 5];
const BLANK = { reason: '', description: '', photos: [] as string[] };

const TARGETS: Record<string, TextKey | undefined> = {
  job_card: 'jrmox_job_card',
  worker_profile: 'jrmox_worker_profile',
  employer_profile: 'jrmox_employer_profile',
  employer: 'jrmox_employer_profile',
  comment: 'jrmox_comment',
};

const OUTCOMES = [
  ['jrmox_valid_report_you_get_nc', C.success],
  ['jrmox_invalid_report_nc_10_not', C.danger],
  ['jrmox_inconclusive_nc_10_refunded_no', C.text3],
] as const;

type Props = {
  visible: boolean;
  targetType: string;
  targetId: string;
  targetOwnerId?: string | null;
  /** The two have work that isn't over: an upheld report ends it. */
  endsWork?: boolean;
  onClose: () => void;
  /** The report is filed and its confirmation read. The caller hides the sheet. */
  onReported?: (reply: unknown) => void;
};

/** A paid report of a job, a worker, an employer or a comment. What is typed stays until it has been filed. */
export function JobReportModal({ visible, targetType, targetId, targetOwnerId, endsWork, onClose, onReported }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const [form, setForm] = useState(BLANK);
  const change = (part: Partial<typeof BLANK>) => setForm((last) => ({ ...last, ...part }));
  const { reason, photos } = form;
  const description = form.description.trim();
  const cityId = useCity().selectedCity?.id;
  const price = usePrice(cityId, visible ? () => getReportFee(cityId) : null, { usual: USUAL_REPORT_NC });
  const fee = price.fee ?? USUAL_REPORT_NC;

  const file = useAction(
    async () => {
      const evidenceUrls = await v2UploadReportEvidence(photos);
      const report = {
        targetType,
        targetId,
        targetOwnerId: targetOwnerId ?? targetId,
        reason,
        description,
        evidenceUrls,
      };
      const reply = await price.pay((maxFeeNc) => v2FileReport({ ...report, maxFeeNc }));
      if (!reply) return;
      await tell(
        t('jrmox_report_filed'),
        t('jrmox_nc_10_deducted_if_your', { fee: reply.fee_nc }),
        jobText('done', lang),
      );
      setForm(BLANK);
      onReported?.(reply);
    },
    { failed: t('errx_report') },
  );

  const counter = `${description.length}/${LONGEST}`;
  return (
    <Sheet
      visible={visible}
      busy={file.busy}
      onClose={onClose}
      title={jobText('report', lang)}
      subtitle={t('jrmox_subtitle', { target: t(TARGETS[targetType] ?? 'jrmox_target') })}
      footer={
        <Row gap={S.sm} align="stretch">
          <GhostButton label={jobText('cancel', lang)} disabled={file.busy} onPress={onClose} />
          <Button
            grow
            color={COLOR.danger}
            label={jobText('file_report', lang, { fee })}
            busy={file.busy}
            disabled={!price.isKnown || !reason || description.length < SHORTEST}
            onPress={() => file.run()}
          />
        </Row>
      }
    >
      <Stack gap={S.md}>
        <SafetyNote icon="wallet-outline" text={jobText('report_fee_note', lang, { fee })} />
        <SafetyNote tone="neutral" icon="information-circle-outline" text={t('jrmox_limits_5_reports_day_10')} />
        {endsWork && <SafetyNote icon="exit-outline" text={t('jrmox_ends_work')} />}
        <ChipChoice
          activeColor={COLOR.danger}
          label={`${jobText('report_reason', lang)} *`}
          options={REPORT_REASONS.map(({ value, icon }) => ({
            value,
            icon,
            label: getOptionLabel(REPORT_REASONS, value, lang),
          }))}
          value={reason}
          onChange={(value) => change({ reason: value })}
        />
        <Field
          multiline
          required
          label={jobText('report_description', lang)}
          placeholder={t('jrmox_describe_the_issue_in_detail')}
          maxLength={LONGEST}
          hint={counter}
          error={description && description.length < SHORTEST ? `${counter} · ${t('jrmox_min_20_chars')}` : undefined}
          value={form.description}
          onChangeText={(typed) => change({ description: typed })}
        />
        <Text weight={700}>{jobText('report_evidence', lang)}</Text>
        <PhotoPicker
          photos={photos}
          onChange={(picked) => change({ photos: picked })}
          most={MOST_PHOTOS}
          color={C.primaryDark}
          label={jobText('report_evidence', lang)}
        />
        <Text {...T.meta}>{`${photos.length}/${MOST_PHOTOS} ${t('jrmox_evidence_photos')}`}</Text>
        <Card gap="sm" background={C.cardAlt}>
          <Text weight={800}>{t('jrmox_what_happens_next')}</Text>
          {OUTCOMES.map(([text, color]) => (
            <Row key={text} gap={S.sm}>
              <Icon name="ellipse" size={9} color={color} />
              <Text grow size="meta" tone="body">
                {t(text, { fee })}
              </Text>
            </Row>
          ))}
        </Card>
      </Stack>
    </Sheet>
  );
}
