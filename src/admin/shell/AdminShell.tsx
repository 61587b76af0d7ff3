/*
 * Frames a section of the console, with the bars on top and the page below them. It keeps no
 * state: section, sub-tab, badges and counts come in as props, and each press goes out through a
 * callback. The section and showChrome decide whether there are sub-tabs, the height of the window
 * whether the finder is a bar or a button.
 */
import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, LAYOUT, R, S } from '@/design/theme/admin';
import { AdminText } from '../kit/AdminText';
import { IconButton } from '../kit/Button';
import { Hairline } from '../kit/Card';
import { Press } from '../kit/Press';
import { FINDER_LABEL, FinderBar, SectionPills, SubTabsBar } from './bars';
import { ADMIN_SUBS, type SectionKey } from './sections';

type Props = {
  section: SectionKey;
  sub?: string;
  onSection(key: SectionKey): void;
  onSub(key: string): void;
  badges?: Partial<Record<SectionKey, string>>;
  subCounts?: Record<string, number>;
  cityLabel: string;
  onPressCity(): void;
  onPressFinder(): void;
  onBack(): void;
  handle?: string | null;
  /** False hides the sub-tabs. */
  showChrome?: boolean;
  children: ReactNode;
};

/**
 * Takes the first two letters or digits: "a.b_c" gives "AB". No handle, or one without any such
 * character, gives "A".
 */
const initialsOf = (handle?: string | null) =>
  handle
    ?.replace(/[^a-z0-9]/gi, '')
    .slice(0, 2)
    .toUpperCase() || 'A';

/** On a lower screen the finder is a button beside the avatar, as the bars would leave little room for the page. */
const ROOM_FOR_FINDER = 700;

/** The bars that stand above every section. */
export function AdminShell({ section, sub, cityLabel, showChrome = true, children, ...more }: Props) {
  // Undefined leaves the sub-tabs out, while the section pills stay. The bar below is keyed by
  // section, so nothing it remembers is carried from one section's tabs to the next.
  const tabs = showChrome ? ADMIN_SUBS[section] : undefined;
  // A window 699 high gets the button, one of 700 the bar. The hook renders again when the size
  // changes, so turning the device switches between them.
  const isLow = useWindowDimensions().height < ROOM_FOR_FINDER;
  return (
    <>
      <Stack background={C.surface}>
        <Row gap={S.md} padX={S.lg} style={{ minHeight: LAYOUT.appBar }}>
          <IconButton icon="arrow-back" accessibilityLabel="Leave admin" onPress={more.onBack} />
          <Press
            grow
            variant="row"
            padY={S.xs}
            label={`Nuvato Admin, City scope: ${cityLabel}`}
            onPress={more.onPressCity}
          >
            <AdminText look="screenTitle" lineHeight={18} numberOfLines={1}>
              Nuvato Admin
            </AdminText>
            <Row gap={S.xs}>
              <AdminText shrink look="meta" numberOfLines={1}>
                {cityLabel}
              </AdminText>
              <Icon name="chevron-down" size={11} color={C.faint} />
            </Row>
          </Press>
          {isLow && <IconButton icon="search" accessibilityLabel={FINDER_LABEL} onPress={more.onPressFinder} />}
          <Stack center radius={R.chip} background={C.ink} style={{ width: 34, height: 34 }}>
            <AdminText fixed look="badge" size={12} color={C.onInk}>
              {initialsOf(more.handle)}
            </AdminText>
          </Stack>
        </Row>
        {!isLow && <FinderBar onPress={more.onPressFinder} />}
        <SectionPills active={section} onChange={more.onSection} badges={more.badges} />
        {tabs && <SubTabsBar key={section} tabs={tabs} active={sub} onChange={more.onSub} counts={more.subCounts} />}
        <Hairline />
      </Stack>
      <Stack grow>{children}</Stack>
    </>
  );
}
