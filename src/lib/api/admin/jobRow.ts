import type { Maybe } from '../jobs/values';
import { safeArr, safeNum } from '../rowValues';

export type AdminJobRow = NonNullable<ReturnType<typeof normalizeAdminJobRow>>;

export function normalizeAdminJobRow(row: Maybe<Record<string, unknown>>) {
  if (!row) return null;
  const text = (column: string, otherwise = '') => String(row[column] || otherwise);
  const textOrNull = (column: string) => text(column) || null;
  const number = (column: string) => safeNum(row[column]);
  return {
    id: text('id'),
    title: text('title'),
    description: text('description'),
    categoryGroup: text('category_group'),
    role: text('role'),
    jobType: text('job_type'),
    employerType: text('employer_type'),
    scope: text('scope'),
    cityId: text('city_id'),
    neighborhoodId: textOrNull('neighborhood_id'),
    status: text('status', 'active'),
    isFlagged: !!row.is_flagged,
    isPulled: !!row.is_pulled,
    adminNote: text('admin_note'),
    payMinPaise: number('pay_min_paise'),
    payMaxPaise: number('pay_max_paise'),
    payUnit: text('pay_unit'),
    openings: number('openings'),
    hiredCount: number('hired_count'),
    totalApplications: number('total_applications'),
    totalUnlocks: number('total_unlocks'),
    requiredSkills: safeArr<string>(row.required_skills),
    createdAt: text('created_at'),
    expiresAt: text('expires_at'),
    reportCount: number('report_count'),
    employer: {
      id: text('employer_id'),
      full_name: text('employer_name', 'User'),
      avatar_url: textOrNull('employer_avatar'),
      reputation: number('employer_reputation'),
      trust_rank: number('employer_trust'),
      verification_level: number('employer_vl'),
      home_city_id: textOrNull('employer_home_city'),
      banned: !!row.employer_banned,
      walletNc: number('employer_wallet_nc'),
      rating: number('employer_rating'),
      hires: number('employer_hires'),
    },
    totalCount: number('total_count'),
  };
}
