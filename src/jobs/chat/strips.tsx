import { Icon } from '@/design/basics/Icon';
import { Tap } from '@/design/basics/Tap';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import type { HireUrgentAlert } from '@/lib/api/hireAlerts';
import type { HireConversationView, HireRole } from '@/lib/api/jobs/hireChat';
import { useItem } from '@/lib/loading/useItem';
import { storage } from '@/platform/storage';
import { Strip } from '@/shared/chat/Strip';
import { HIRE_COLORS } from './hireChatProfiles';
import { formatPay, urgentReceiptLabel } from './hireWords';

const PURGE_NOTICE_KEY = 'hire_chat_purge_notice_v1';

/** Shown until it is closed once. */
export function PurgeNotice() {
  const t = useText();
  const notice = useItem(PURGE_NOTICE_KEY, async () => ({ isDue: !(await storage.get(PURGE_NOTICE_KEY)) }));
  if (!notice.item?.isDue) return null;
  function close() {
    notice.change(() => ({ isDue: false }));
    storage.set(PURGE_NOTICE_KEY, '1').catch(() => {});
  }
  return (
    <Strip icon="time-outline" text={t('hcx_for_privacy_these_messages_auto')}>
      <Tap center least={32} hitSlop={8} label={a11yLabel('a11y_close')} onPress={close}>
        <Icon name="close" size={18} />
      </Tap>
    </Strip>
  );
}

export function RateBar({ myRole, pay }: { myRole: HireRole; pay: HireConversationView['worker_pay'] }) {
  const t = useText();
  const { lang } = useLanguage();
  if (!pay) return null;
  const rate = formatPay(pay.pay_min_paise, pay.pay_unit, lang);
  return <Strip icon="cash-outline" text={`${t(myRole === 'worker' ? 'hcx_rate' : 'hcx_worker_s_rate')} ${rate}`} />;
}

export function ReceiptBar({ receipt }: { receipt: HireUrgentAlert }) {
  const text = urgentReceiptLabel(receipt, useLanguage().lang);
  if (receipt.status === 'accepted') return <Strip icon="checkmark-done" color={HIRE_COLORS.success} text={text} />;
  return <Strip icon={receipt.status === 'ringing' ? 'radio-outline' : 'notifications-outline'} text={text} />;
}
