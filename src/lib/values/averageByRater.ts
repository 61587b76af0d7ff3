type Rating = { rater_id: string | null; score: number };

const mean = (scores: number[]) => scores.reduce((total, score) => total + score, 0) / scores.length;

/** Who has rated often counts once, by their own average, as in the backend's figures. Null without a rating. */
export function averageByRater(ratings: Rating[]): number | null {
  const byRater = new Map<string | null, number[]>();
  for (const { rater_id, score } of ratings) byRater.set(rater_id, [...(byRater.get(rater_id) ?? []), score]);
  return byRater.size > 0 ? mean([...byRater.values()].map(mean)) : null;
}
