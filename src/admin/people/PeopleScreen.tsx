import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';
import { UserDirectory } from './directory/UserDirectory';
import { PeopleInsights } from './insights/PeopleInsights';
import { ModeratorsTab } from './moderators/ModeratorsTab';
import { TabModeratorTasks } from './moderators/TabModeratorTasks';
import { QuizTab } from './quiz/QuizTab';
import { TabTaskCampaigns } from './tasks/TabTaskCampaigns';

const FACETS: Facets = {
  DIRECTORY: [
    {
      value: 'LIST',
      label: 'Directory',
      Page: UserDirectory,
      caption:
        'Every person in one list. Search, filter, then tap a row for their full record — identity, money, trust and activity.',
    },
    {
      value: 'INSIGHTS',
      label: 'Insights',
      Page: PeopleInsights,
      ofAllCities: true,
      caption:
        'Cohorts, retention, engagement, telemetry and churn risk. Tap any number to drill into the people behind it.',
    },
  ],
  MODERATORS: {
    Page: ModeratorsTab,
    scroll: true,
    caption: 'Applications and the active roster. Approving grants moderator powers immediately.',
  },
  TASKS: [
    {
      value: 'HQ',
      label: 'Task HQ',
      Page: TabTaskCampaigns,
      caption:
        'Campaigns, verification, penalties and city dashboards. Campaign pushes are sent from here — Reach cross-links to this screen rather than keeping a copy.',
    },
    {
      value: 'LEGACY',
      label: 'Legacy tasks',
      Page: TabModeratorTasks,
      scroll: true,
      caption: 'The original one-off moderator task flow: create, publish, verify, pay.',
    },
  ],
  QUIZ: {
    Page: QuizTab,
    ofAllCities: true,
    caption: 'Quick Quiz questions, answers and the segments they produce. Those segments are what Reach targets.',
  },
};

/** Residents, moderators, their tasks and what the quiz says about them. */
export const PeopleScreen = (props: SectionProps) => <SectionFrame facets={FACETS} {...props} />;
