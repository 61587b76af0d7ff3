import { ChipChoice } from '@/design/basics/ChipChoice';
import { Field } from '@/design/basics/Field';
import { counted, NO_AUTOFILL } from '@/design/basics/inputPresets';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { fileDispute, MIN_DISPUTE_TEXT, respondToDispute } from '@/lib/api/market/disputes';
import { getAppConfigInt } from '@/lib/api/market/fees';
import type { MarketDispute } from '@/lib/api/market/types';
import { useAction } from '@/lib/loading/useAction';
import { usePrice } from '@/shared/credits/usePrice';
import { filedEarlier } from '@/shared/deals/disputes';
import { useKept } from '@/shared/deals/useKept';
import { dspReasonWord, MARKET_DISPUTE_REASONS } from '../deals/dealFacts';
import { Quote } from './cardParts';
import { FormSheet, type SheetEnds } from './FormSheet';

const LONGEST = 1000;
const isTooShort = (text: string) => text.trim().length < MIN_DISPUTE_TEXT;

export function FileDisputeSheet({ offerId, onClose, onSent }: SheetEnds & { offerId: string }) {
  const t = useText();
  const price = usePrice('dispute', () => getAppConfigInt('marketplace_dispute_fee_nc', 10));
  const [reason, setReason] = useKept<string | undefined>(`dispute reason ${offerId}`, undefined);
  const [description, setDescription] = useKept(`dispute ${offerId}`, '');
  const file = useAction(
    async () => {
      const filed = await price
        .pay((maxFeeNc) => fileDispute({ offerId, reason, description, maxFeeNc }))
        .catch(filedEarlier);
      if (!filed) return;
      setReason(undefined);
      setDescription('');
      onSent(t('mm_dispute_filed'), t(filed === 'earlier' ? 'dsp_filed_earlier' : 'mm_dispute_fee_note'));
    },
    { title: t('mm_dispute_file_failed'), failed: t('mm_try_again') },
  );
  return (
    <FormSheet
      title={t('mm_file_a_dispute')}
      subtitle={t('mm_fee_nonrefundable', { fee: price.fee ?? '…' })}
      onClose={onClose}
      submit={{
        label: t('mm_file_dispute'),
        color: COLOR.escalated,
        disabled: !price.isKnown || !reason || isTooShort(description),
        busy: file.busy,
        onPress: () => file.run(),
      }}
    >
      <ChipChoice
        activeColor={COLOR.escalated}
        label={t('rm_reason_required')}
        options={MARKET_DISPUTE_REASONS.map(({ id, label }) => ({ value: id, label: t(label) }))}
        value={reason}
        onChange={setReason}
      />
      <Field
        {...NO_AUTOFILL}
        {...counted(description, LONGEST)}
        multiline
        label={t('rm_desc_required')}
        placeholder={t('mm_describe_what')}
        value={description}
        onChangeText={setDescription}
      />
    </FormSheet>
  );
}

export function RespondSheet({ dispute, onClose, onSent }: SheetEnds & { dispute: MarketDispute }) {
  const t = useText();
  const { lang } = useLanguage();
  const [responseText, setResponseText] = useKept(`reply ${dispute.id}`, '');
  const respond = useAction(
    async () => {
      await respondToDispute({ disputeId: dispute.id, responseText });
      onSent(t('mm_response_submitted_t'), t('mm_mods_review_both'));
    },
    { title: t('mm_response_failed'), failed: t('mm_try_again') },
  );
  return (
    <FormSheet
      title={t('mm_respond_to_dispute')}
      subtitle={t('x_marketplace_manage_explain_your_side_moderators_will')}
      onClose={onClose}
      submit={{
        label: t('mm_submit_response'),
        color: COLOR.escalated,
        disabled: isTooShort(responseText),
        busy: respond.busy,
        onPress: () => respond.run(),
      }}
    >
      <Quote
        title={t('x_marketplace_manage_reason', { v: dspReasonWord(dispute.reason, lang) })}
        text={dispute.description}
      />
      <Field
        {...NO_AUTOFILL}
        {...counted(responseText, LONGEST)}
        multiline
        label={t('mm_your_response_ph')}
        value={responseText}
        onChangeText={setResponseText}
      />
    </FormSheet>
  );
}
