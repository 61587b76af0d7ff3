import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';
import { HealthBoard } from './hub/HealthBoard';
import { ModuleList } from './hub/ModuleList';
import { ModulePage } from './hub/ModulePage';

const MODULE_PAGE = { Page: ModulePage };

const FACETS: Facets = {
  ALL: { Page: ModuleList },
  HEALTH: {
    Page: HealthBoard,
    ofAllCities: true,
    caption: 'Health across every module: volume, backlog, report rate and moderation lag.',
  },
};

/** The six modules side by side, and the page of each. */
export const ModulesScreen = (props: SectionProps) => (
  <SectionFrame facets={FACETS} cover={props.moduleKind ? MODULE_PAGE : undefined} {...props} />
);
