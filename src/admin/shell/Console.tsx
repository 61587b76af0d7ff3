/*
 * Joins the parts of the console: the route tells which section, sub-tab and case are open, the
 * chosen city is passed to the section, and a stack of drills can cover it all. With a drill on
 * top, its host is drawn instead of the shell; otherwise the shell frames the screen of the
 * section, with finder and city sheet as overlays. Counts flow the other way, from the section
 * through onCounts to the badge on Review.
 */
import { type ComponentType, useState } from 'react';
import type { CityRecord } from '@/lib/api/city';
import type { MyProfile } from '@/lib/api/myProfile';
import { DrillHost } from '../drills/DrillHost';
import { useDrillStack } from '../drills/useDrillStack';
import { CitySheet } from '../kit/CitySheet';
import { ModulesScreen } from '../modules/ModulesScreen';
import { MoneyScreen } from '../money/MoneyScreen';
import { PeopleScreen } from '../people/PeopleScreen';
import { ReachScreen } from '../reach/ReachScreen';
import { ReviewScreen } from '../review/ReviewScreen';
import { SystemScreen } from '../system/SystemScreen';
import { TodayScreen } from '../today/TodayScreen';
import { AdminShell } from './AdminShell';
import { FinderOverlay } from './FinderOverlay';
import type { SectionProps } from './pageProps';
import type { SectionKey } from './sections';
import { useAdminRoute } from './useAdminRoute';
import { useReviewBadge } from './useReviewBadge';

/**
 * Typed by SectionKey, so a new section doesn't compile until it has a screen here.
 */
const SECTIONS: Record<SectionKey, ComponentType<SectionProps>> = {
  TODAY: TodayScreen,
  REVIEW: ReviewScreen,
  PEOPLE: PeopleScreen,
  MONEY: MoneyScreen,
  MODULES: ModulesScreen,
  REACH: ReachScreen,
  SYSTEM: SystemScreen,
};

const ALL_CITIES = 'All cities';

export function Console({ profile, onLeave }: { profile: MyProfile; onLeave(): void }) {
  const route = useAdminRoute();
  const [city, setCity] = useState<CityRecord | null>(null);
  // One state for both overlays, so they can't be open at once.
  const [overlay, setOverlay] = useState<'finder' | 'scope' | null>(null);
  // Null stands for all cities.
  const cityId = city?.id ?? null;
  const { badge, onCounts } = useReviewBadge(cityId);
  // A person's record, and above it their credit log.
  const { top, push, pop } = useDrillStack();

  // Returns only after all hooks have run, as their order must not change between renders. The
  // shell is unmounted meanwhile, so a section loses its own state; route and city are held here
  // and are still there on return.
  if (top) return <DrillHost drill={top} push={push} pop={pop} go={route.go} />;

  // Mounted below with route.visit as its key, so a new visit starts the section afresh.
  const Section = SECTIONS[route.section];
  const openPerson: SectionProps['onOpenPerson'] = ({ id, handle }) =>
    push({ kind: 'userprofile', userId: id, handle });
  const close = () => setOverlay(null);
  return (
    <AdminShell
      section={route.section}
      sub={route.sub}
      onSection={route.goSection}
      onSub={(sub) => {
        // The case is left too, so that the new sub-tab doesn't start with the one opened under
        // the old.
        route.setSub(sub);
        route.leaveCase();
      }}
      badges={{ REVIEW: badge }}
      cityLabel={city?.name || ALL_CITIES}
      onPressCity={() => setOverlay('scope')}
      onPressFinder={() => setOverlay('finder')}
      onBack={onLeave}
      handle={profile.handle}
      showChrome={!(route.section === 'MODULES' && route.moduleKind)}
    >
      <Section
        key={route.visit}
        facet={route.sub}
        cityId={cityId}
        go={route.go}
        onOpenPerson={openPerson}
        onCounts={onCounts}
        moduleKind={route.moduleKind}
        tool={route.tool}
        item={route.item}
        onLeaveCase={route.leaveCase}
        onOpenModule={(kind) => {
          route.setModuleKind(kind);
          route.leaveCase();
        }}
        profile={profile}
      />
      <FinderOverlay visible={overlay === 'finder'} onClose={close} onNavigate={route.go} onOpenPerson={openPerson} />
      <CitySheet
        visible={overlay === 'scope'}
        title="City scope"
        sub="Filters Today, Review and module health. Everything else keeps its own filters."
        allLabel={ALL_CITIES}
        chosen={cityId}
        onPick={setCity}
        onClose={close}
      />
    </AdminShell>
  );
}
