const BADGES = [
  { from: 0.7, key: 'cn_int_verified', tone: 'success' },
  { from: 0.4, key: 'cn_mixed', tone: 'warn' },
  { from: 0, key: 'cn_disputed', tone: 'danger' },
] as const;

/** What the votes say about a post, or nothing before the first. "Outdated" says nothing about its truth. */
export function integrityOf({ helpfulScore, misleadingScore }: { helpfulScore: number; misleadingScore: number }) {
  const total = helpfulScore + misleadingScore;
  return total > 0 ? BADGES.find(({ from }) => helpfulScore / total >= from) : undefined;
}
