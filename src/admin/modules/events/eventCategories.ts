import { getAppConfig } from '@/lib/api/admin/appConfig';
import { adminCrudCategory, adminListEventCategories } from '@/lib/api/admin/events';
import type { Categories, CategoryPill } from '../frame/categories/categories';

/** Also those that are switched off. A category without a fee of its own gets the one that applies. */
export async function readEventCategories() {
  const [categories, config] = await Promise.all([
    adminListEventCategories(),
    getAppConfig(['events_owner_base_fee_nc', 'events_default_unlock_fee_nc']),
  ]);
  return categories.map((row) => ({
    ...row,
    postingFee: row.posting_fee_nc ?? Number(config.events_owner_base_fee_nc ?? 50),
    unlockFee: row.unlock_fee_nc ?? Number(config.events_default_unlock_fee_nc ?? 1),
  }));
}
type EventCategory = Awaited<ReturnType<typeof readEventCategories>>[number];

const FEES = [
  {
    type: 'posting',
    side: 'list',
    pill: 'Post',
    shown: 'postingFee',
    field: 'postingFeeNc',
    title: 'Set Posting Fee',
    note: 'NC charged to organizers when posting in this category.',
    quickAmounts: [0, 10, 30, 50, 75, 100, 200],
  },
  {
    type: 'unlock',
    side: 'unlock',
    pill: 'Unlock',
    shown: 'unlockFee',
    field: 'unlockFeeNc',
    title: 'Set Unlock Fee',
    note: 'NC charged to users to view contact info, socials, and map.',
    quickAmounts: [0, 1, 2, 3, 5, 10, 20],
  },
] as const;

const feePills = (row: EventCategory) =>
  FEES.map(({ type, pill, shown, field, ...dialog }): CategoryPill => {
    const current = row[shown];
    async function save(amount: number) {
      await adminCrudCategory({ action: 'edit', id: row.id, [field]: amount });
      return `${row.label} ${type} fee = NC ${amount}`;
    }
    return { label: `${pill}: NC ${current}`, fee: { ...dialog, categoryId: row.id, sub: row.label, current, save } };
  });

const levelPill = ({ id, label, min_verification_level: level }: EventCategory): CategoryPill => ({
  label: `L${level}`,
  async run() {
    const minVerificationLevel = level === 1 ? 2 : 1;
    await adminCrudCategory({ action: 'edit', id, minVerificationLevel });
    return `${label} now requires L${minVerificationLevel}`;
  },
});

export const EVENT_CATEGORIES: Categories<EventCategory, 'icon' | 'level' | 'fee'> = {
  module: 'events',
  title: 'Event Categories',
  intro: 'Add, edit, or deactivate categories. Changes take effect immediately.',
  read: readEventCategories,
  fields: [
    { name: 'icon', label: 'Icon', initial: 'calendar' },
    { name: 'level', label: 'Min VL (1 or 2)', initial: '1', isNumber: true },
    { name: 'fee', label: 'Fee NC', initial: '50', isNumber: true },
  ],
  add: ({ level, fee, ...texts }) =>
    adminCrudCategory({ action: 'add', ...texts, minVerificationLevel: Number(level) || 1, postingFeeNc: Number(fee) }),
  setActive: ({ id }, isActive) => adminCrudCategory({ action: 'edit', id, isActive }),
  meta: (row) => `L${row.min_verification_level} · ${row.min_photos || 1} photos`,
  pills: (row) => [levelPill(row), ...feePills(row)],
};
