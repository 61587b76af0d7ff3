/*
 * Puts the own profile together: a header, a tab bar that sticks while scrolling, and the content
 * of the chosen tab. The profile is loaded once here and handed down, so the header and the tabs
 * share it. Overview and account live in one scrolling page, whereas the moderator tab replaces
 * that page altogether. Switching tabs therefore also has to look after the scroll position, which
 * is kept in a ref.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { PageTitle } from '@/design/basics/PageTitle';
import { Pill } from '@/design/basics/Pill';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useFormState } from '@/design/forms/useFormState';
import { useText } from '@/design/texts/profile';
import { COLOR, MODULE } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { ModeratorCenterScreen } from '@/moderation/public/ModeratorCenterScreen';
import { AccountTab } from './AccountTab';
import { HeaderCard } from './HeaderCard';
import { OverviewTab } from './OverviewTab';
import { useProfileText } from './profileTexts';
import { type ProfileTab, TabBar } from './TabBar';
import { useOwnProfile } from './useOwnProfile';

/**
 * Counts the direct children of `Scroll`: the title is 0, the header's `Stack` 1 and the tab bar
 * 2. Putting anything before the bar shifts this number.
 */
const TAB_BAR_PLACE = [2];

/** Who is signed in, their scores, links to what they own, and logging out. */
export function ProfileScreen() {
  useScreenTrack('profile', 'profile');
  const navigation = useNavigation();
  const t = useProfileText();
  const me = useOwnProfile();
  // The application to become a moderator is one of its tabs, and takes photos.
  const [tab, setTab] = useFormState<ProfileTab>('tab', 'overview');
  // False while the profile is still loading, so the badge appears only once the role is
  // confirmed.
  const isModerator = me.profile?.is_moderator === true;
  // Empty while the moderator tab is shown, since `Scroll` isn't mounted then; hence the optional
  // call in `openTab`.
  const page = useRef<ScrollView>(null);
  /** How far the page is scrolled, and from where on the tab bar is pinned. */
  const place = useRef({ scrolled: 0, pinned: 0 });
  // Starts the next tab at its top without unpinning the bar. With the bar pinned from 300, a page
  // scrolled to 900 jumps to 300, while one scrolled to 100 stays where it is.
  function openTab(next: ProfileTab) {
    const { scrolled, pinned } = place.current;
    setTab(next);
    if (next === 'moderator')
      place.current.scrolled = 0; // whoever comes back from there begins at the top
    else if (scrolled > pinned) page.current?.scrollTo({ y: pinned, animated: false });
  }
  const tabBar = <TabBar active={tab} onChange={openTab} moderatorBadge={isModerator} />;

  // Returns only after all the hooks above have run, as their order must not depend on the tab.
  // The moderator screen is placed outside `Scroll`.
  if (tab === 'moderator')
    return (
      <Stack grow background={COLOR.bg}>
        <ModeratorHead isModerator={isModerator} />
        {tabBar}
        <ModeratorCenterScreen embedded />
      </Stack>
    );

  const edit = (
    <Button
      look="tinted"
      icon="create-outline"
      label={t('editProfile')}
      onPress={() => navigation.navigate('EditProfile')}
    />
  );
  return (
    <Scroll
      ref={page}
      onRefresh={me.loadAll}
      onScroll={({ nativeEvent }) => {
        // Kept in a ref because scroll events come many times a second, and state would render the
        // whole screen for each.
        place.current.scrolled = nativeEvent.contentOffset.y;
      }}
      scrollEventThrottle={16}
      stickyHeaderIndices={TAB_BAR_PLACE}
      style={{ flex: 1, backgroundColor: COLOR.bg }}
    >
      <PageTitle title={t('profile')} right={edit} />
      <Stack
        onLayout={({ nativeEvent: { layout } }) => {
          // The lower edge of the header is where the bar begins. It is measured anew on layout,
          // as the header's height varies with the bio and handle.
          place.current.pinned = layout.y + layout.height;
        }}
      >
        <HeaderCard me={me} />
      </Stack>
      {tabBar}
      <Stack gap="md" pad="lg" style={{ paddingTop: 4 }}>
        {tab === 'overview' ? <OverviewTab me={me} /> : <AccountTab me={me} />}
      </Stack>
    </Scroll>
  );
}

function ModeratorHead({ isModerator }: { isModerator: boolean }) {
  const t = useProfileText();
  const shared = useText();
  return (
    <Row gap="sm" padX="lg" style={{ paddingTop: 12 }}>
      <Icon name="shield-checkmark" color={MODULE.feed.accent} />
      <Text heading grow size="h3" weight={900} lines={1}>
        {t('moderatorCenter')}
      </Text>
      {isModerator ? (
        <Pill tone="success" icon="checkmark-circle" label={shared('pfx_active')} />
      ) : (
        <Pill tone="brand" icon="time-outline" label={shared('pfx_apply')} />
      )}
    </Row>
  );
}
