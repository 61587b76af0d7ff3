import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';

const status = (label_en: string, label_hi: string, color: string, icon: Glyph) => ({
  label_en,
  label_hi,
  color,
  icon,
});

export const DEAL_STATUSES = {
  proposed: status('Proposed', 'प्रस्तावित', COLOR.warn, 'document-text-outline'),
  countered: status('Counter Offered', 'काउंटर ऑफ़र', MODULE.jobs.dark, 'swap-horizontal-outline'),
  accepted: status('Accepted', 'मंज़ूर', COLOR.successDark, 'checkmark-circle-outline'),
  rejected: status('Rejected', 'अस्वीकार', COLOR.dangerDark, 'close-circle-outline'),
  in_progress: status('Work In Progress', 'काम चालू', MODULE.jobs.dark, 'construct-outline'),
  completed_by_employer: status('Employer Confirmed Done', 'मालिक ने पूरा बताया', COLOR.successDark, 'checkmark-outline'),
  completed_by_worker: status('Worker Confirmed Done', 'कारीगर ने पूरा बताया', COLOR.successDark, 'checkmark-outline'),
  completed: status('Completed', 'पूरा हुआ', COLOR.successDark, 'checkmark-done-outline'),
  disputed: status('Disputed', 'विवाद', COLOR.escalated, 'alert-circle-outline'),
  cancelled: status('Cancelled', 'रद्द', COLOR.body, 'ban-outline'),
};

export const findDealStatus = (name: string) => Object.entries(DEAL_STATUSES).find(([key]) => key === name)?.[1];
