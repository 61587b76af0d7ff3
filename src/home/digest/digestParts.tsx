import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { FEED_GUTTER } from '@/design/browse/FeedKicker';
import { type TextKey, useText } from '@/design/texts/home';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, type ModuleKey } from '@/design/theme/theme';
import { INTENTS, type SectionKey } from './cityIntentStore';

const AT_GUTTER = { marginHorizontal: FEED_GUTTER };
const INTENT_ICONS = { visiting: 'walk', moving: 'home', curious: 'compass' } as const;

type HeroProps = { cityName: string; intent: string | null; onIntent(intent: string): void };

export function Hero({ cityName, intent, onIntent }: HeroProps) {
  const t = useText();
  return (
    <Card gap="sm" background={COLOR.brandTint} border={COLOR.brandBorder} style={AT_GUTTER}>
      <Row gap="sm">
        <Icon name="navigate-circle" tone="brandDeep" />
        <Text size="meta" weight={800} tone="brandDeep">
          {t('digest_exploring')}
        </Text>
      </Row>
      <Text heading size="h1" weight={900} leading={1.4}>
        {cityName}
      </Text>
      <Text leading={1.4} tone="body">
        {t('digest_hint')}
      </Text>
      <ChipChoice
        isNamed
        activeColor={COLOR.brandDeep}
        label={t('digest_hint')}
        options={Object.values(INTENTS).map((value) => ({
          value,
          label: t(`digest_${value}`),
          icon: INTENT_ICONS[value],
        }))}
        value={intent}
        onChange={onIntent}
      />
    </Card>
  );
}

export function SafetyNote({ onDismiss }: { onDismiss(): void }) {
  const t = useText();
  return (
    <Card gap="sm" background={COLOR.successTint} style={AT_GUTTER}>
      <Row gap="sm">
        <Icon name="shield-checkmark" tone="successDark" />
        <Text heading grow weight={800} tone="successDark">
          {t('digest_safety')}
        </Text>
        <CloseButton onPress={onDismiss} style={{ margin: -12, marginLeft: 0 }} />
      </Row>
      {(['digest_tip_inspect', 'digest_tip_in_app', 'digest_tip_verified'] as const).map((tip) => (
        <Row key={tip} gap="sm" align="flex-start">
          <Icon name="checkmark-circle" size={16} tone="success" />
          <Text grow size="meta" leading={1.4} tone="body">
            {t(tip)}
          </Text>
        </Row>
      ))}
    </Card>
  );
}

type Look = {
  module: ModuleKey;
  icon: Glyph;
  title: TextKey;
  sub?: TextKey;
  route?: 'Events' | 'Rentals' | 'Marketplace' | 'JobsIntent';
};

const SECTIONS: Record<SectionKey, Look> = {
  events: { module: 'events', icon: 'calendar', title: 'digest_events', sub: 'digest_events_sub', route: 'Events' },
  discover: { module: 'discover', icon: 'sparkles', title: 'digest_discover', sub: 'digest_discover_sub' },
  rentals: { module: 'rentals', icon: 'home', title: 'digest_rentals', route: 'Rentals' },
  marketplace: { module: 'market', icon: 'pricetag', title: 'digest_market', route: 'Marketplace' },
  jobs: { module: 'jobs', icon: 'briefcase', title: 'digest_jobs', route: 'JobsIntent' },
  locals: { module: 'feed', icon: 'chatbubbles', title: 'digest_locals', sub: 'digest_locals_sub' },
};

export function Section({ name, cityName, children }: { name: SectionKey; cityName: string; children: ReactNode }) {
  const t = useText();
  const navigation = useNavigation();
  const { module, icon, title, sub, route } = SECTIONS[name];
  const { accent, dark } = MODULE[module];
  return (
    <Stack>
      <Row gap="md" padX={FEED_GUTTER} padY="sm">
        <IconTile name={icon} size={30} iconSize={16} radius={9} color={accent} />
        <Stack grow>
          <Text heading size="title" weight={900}>
            {t(title)}
          </Text>
          {sub && (
            <Text size="label" tone="muted">
              {t(sub, { city: cityName })}
            </Text>
          )}
        </Stack>
        {route && (
          <Button
            look="text"
            padX={0}
            color={dark}
            label={t('digest_see_all')}
            a11y={t(title)}
            onPress={() => navigation.navigate(route as 'Events')}
          />
        )}
      </Row>
      {children}
    </Stack>
  );
}
