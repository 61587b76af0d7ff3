import { openChannel } from '../../liveChannel';

type Scores = { trust_rank?: number; reputation?: number };
type Listeners = {
  onChange(scores: Scores): void;
  /** What changed while the line was down has not been told. */
  onJoin(): unknown;
};

/** Calls the listener when somebody's reputation or trust rank changes, until the returned function is called. */
export function watchScores(userId: string, { onChange, onJoin }: Listeners) {
  const ownRow = { event: 'UPDATE', schema: 'public', table: 'profiles', filter: `id=eq.${userId}` } as const;
  return openChannel(
    `profile-scores-${userId}`,
    (channel) =>
      channel.on<Scores>('postgres_changes', ownRow, ({ new: row }) =>
        onChange({
          ...('trust_rank' in row && { trust_rank: row.trust_rank ?? 0 }),
          ...('reputation' in row && { reputation: row.reputation ?? 0 }),
        }),
      ),
    (status) => status === 'SUBSCRIBED' && onJoin(),
  );
}
