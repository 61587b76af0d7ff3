/*
 * Feeds the notice strip and the consensus bar with edge cases.
 */
import { Stack } from '@/design/basics/Stack';
import { ConsensusBar } from '@/home/public/ConsensusBar';
import { type HomeNotice, OrvNoticeStrip } from '@/home/public/OrvNoticeStrip';

/**
 * Out of priority order on purpose of the sample: 70, none, 10, then 1 on a notice past its
 * expiry. By their own texts, the first and last aren't meant to show.
 */
const NOTICES: HomeNotice[] = [
  { id: 'third', text: 'यह तीसरी सूचना है, और दिखती नहीं।', priority: 70 },
  { id: 'app', text: 'आज रात 2 से 3 बजे तक ऐप धीमा चल सकता है।' },
  { id: 'water', kind: 'GOVT', text: 'कटरा में कल सुबह 6 से 10 बजे तक पानी नहीं आएगा।', priority: 10 },
  { id: 'old', kind: 'GOVT', text: 'यह सूचना बीत चुकी है।', priority: 1, expiresAt: '2020-01-01' },
];

export default function Home() {
  return (
    <Stack padY="lg">
      <OrvNoticeStrip notices={NOTICES} />
      <Stack gap="xxl" pad="lg">
        <ConsensusBar approve={3.5} reject={1} threshold={5} />
        <ConsensusBar approve={7} reject={-1} threshold={0} />
      </Stack>
    </Stack>
  );
}
