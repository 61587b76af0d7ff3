import { type ComponentType, useState } from 'react';
import { DrillHost } from '../drills/DrillHost';
import { useDrillStack } from '../drills/useDrillStack';
import { LegacyFrame } from '../kit/LegacyFrame';
import { Segmented } from '../kit/Segmented';
import type { PageProps, SectionProps } from './pageProps';
import { SentTo, sentTo } from './sentCase';

type View = {
  Page: ComponentType<PageProps>;
  caption?: string;
  /** The frame scrolls the page and gives it margins. Without it the page brings a `Page` or a list of its own. */
  scroll?: boolean;
  /** It neither follows the console's city scope nor has a city filter of its own. */
  ofAllCities?: boolean;
};

/** By sub-tab: its one view, or several to switch between, the first shown first. */
export type Facets = Record<string, View | (View & { value: string; label: string })[]>;

type Props = SectionProps & {
  facets: Facets;
  /** Shown whatever the sub-tab is. */
  cover?: View;
  /** In place of the section's own drill stack. */
  requestDrill?: PageProps['requestDrill'];
};

/** Draws a section from its table. Chosen views and open drills stay while the admin is in the section. */
export function SectionFrame({ facets, cover, requestDrill, ...section }: Props) {
  const { top, push, pop } = useDrillStack();
  const [chosen, setChosen] = useState<Record<string, string>>({});
  const { tool, item, cityId } = section;
  if (top) return <DrillHost drill={top} push={push} pop={pop} go={section.go} defaultCityId={section.cityId} />;

  const facet = section.facet ?? Object.keys(facets)[0] ?? '';
  const entry = cover ?? facets[facet];
  const views = Array.isArray(entry) ? entry : [];
  const choice =
    views.find(({ value }) => value === tool) ?? views.find(({ value }) => value === chosen[facet]) ?? views[0];
  const view = Array.isArray(entry) ? choice : entry;
  if (!view) return null;
  const { Page, scroll = false, ofAllCities } = view;
  const caption = [cityId && ofAllCities && 'All cities, not only the one above.', view.caption]
    .filter(Boolean)
    .join(' ');
  return (
    <>
      {choice && (
        <Segmented
          value={choice.value}
          options={views}
          onChange={(value) => {
            setChosen({ ...chosen, [facet]: value });
            section.onLeaveCase();
          }}
        />
      )}
      {/* Sub-tabs that share one page under one caption keep what it holds. */}
      <LegacyFrame key={choice?.value ?? view.caption} caption={caption} scroll={scroll}>
        <SentTo.Provider value={sentTo(tool, item)}>
          <Page {...section} facet={facet} requestDrill={requestDrill ?? push} />
        </SentTo.Provider>
      </LegacyFrame>
    </>
  );
}
