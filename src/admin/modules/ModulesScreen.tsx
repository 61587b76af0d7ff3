import { NotYet } from '../kit/NotYet';
import type { SectionProps } from '../shell/pageProps';
import { type Facets, SectionFrame } from '../shell/SectionFrame';

const MODULE_PAGE = { Page: NotYet };

const FACETS: Facets = {
  ALL: { Page: NotYet },
  HEALTH: { Page: NotYet, caption: 'Health across every module: volume, backlog, report rate and moderation lag.' },
};

/** The six modules side by side, and the page of each. */
export const ModulesScreen = (props: SectionProps) => (
  <SectionFrame facets={FACETS} cover={props.moduleKind ? MODULE_PAGE : undefined} {...props} />
);
