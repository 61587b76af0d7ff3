/*
 * Frames one module with a header and three views: its health, its own admin page and its offers.
 * The module comes from the registry by kind, and the registry entry supplies the label, the icon
 * and the component for the Manage view. One view is mounted at a time, so going to another
 * discards the local state of the one left behind. The header button and the hardware back both
 * return to the list.
 */
import { useState } from 'react';
import { Stack } from '@/design/basics/Stack';
import { useHardwareBack } from '@/shared/navigation/useHardwareBack';
import { IconButton } from '../../kit/Button';
import { IconTile } from '../../kit/IconTile';
import { LegacyFrame } from '../../kit/LegacyFrame';
import { SectionHeader } from '../../kit/SectionHeader';
import { Segmented } from '../../kit/Segmented';
import type { PageProps } from '../../shell/pageProps';
import { useSentCase } from '../../shell/sentCase';
import { moduleByKind } from '../registry';
import { ModuleOffers } from './ModuleOffers';
import { ModuleOverview } from './ModuleOverview';

const VIEWS = [
  { value: 'OVERVIEW', label: 'Health' },
  { value: 'MANAGE', label: 'Manage' },
  { value: 'OFFERS', label: 'Offers' },
] as const;

const MANAGE_CAPTIONS: Record<string, string> = {
  rentals:
    'Manage holds the full rentals hub: live listings, offers, refunds, cancellation matrix, surge, reconcile, scheduled jobs, analytics and the rentals audit log.',
  jobs: 'Manage holds the jobs V3 admin: pricing, catalogue, category requests and analytics.',
};

/** One module: its figures, its own admin page, and a push to its audience. */
export function ModulePage({ moduleKind, go, onOpenModule, onLeaveCase }: PageProps) {
  const sent = useSentCase();
  // A case that was sent here opens on Manage, as the tools that handle it sit there; the jobs
  // controls read the same case to choose their tab. This is a starting value, so a case that
  // arrives later does not switch the view.
  const [view, setView] = useState<(typeof VIEWS)[number]['value']>(sent ? 'MANAGE' : 'OVERVIEW');
  const close = () => onOpenModule(null);
  useHardwareBack(close);
  const entry = moduleByKind(moduleKind);
  // An unknown kind draws nothing. The return has to stay below the hooks, which React needs to
  // run in the same order on each render.
  if (!entry) return null;
  // The capital in Manage matters: JSX takes a lower-case tag for a built-in element and not for a
  // component.
  const { kind, label, icon, color, legacy: Manage } = entry;
  return (
    <Stack grow key={kind}>
      <SectionHeader
        oneLine
        title={label}
        subtitle="Module"
        leftSlot={<IconButton icon="chevron-back" size={36} accessibilityLabel="All modules" onPress={close} />}
        rightSlot={<IconTile icon={icon} color={color} />}
      />
      <Segmented
        value={view}
        options={VIEWS}
        onChange={(chosen) => {
          setView(chosen);
          onLeaveCase();
        }}
      />
      {view === 'OVERVIEW' && (
        <LegacyFrame caption={`Volume, backlog and health for ${label}.`}>
          <ModuleOverview kind={kind} />
        </LegacyFrame>
      )}
      {view === 'MANAGE' && (
        <LegacyFrame caption={MANAGE_CAPTIONS[kind] ?? `Listings, categories, pricing and takedowns for ${label}.`}>
          <Manage go={go} />
        </LegacyFrame>
      )}
      {view === 'OFFERS' && (
        <LegacyFrame caption="Offers for this module. The same offers appear in Reach › Compose with delivery numbers.">
          <ModuleOffers kind={kind} />
        </LegacyFrame>
      )}
    </Stack>
  );
}
