import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { FormHeading } from '@/design/forms/FormHeading';
import { useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { Mode } from './placeForm';

type Props = { mode: Mode | null; fee: number | null; onPick: (mode: Mode) => void };

/** Whether the place is the poster's own. */
export function ModeStep({ mode, fee, onPick }: Props) {
  const t = useText();

  const card = (value: Mode, icon: Glyph, title: string, description: string, badge: string) => {
    const chosen = value === mode;
    const { dark, tint } = MODULE.discover;
    return (
      <Tap
        row
        align="flex-start"
        gap="lg"
        pad="xl"
        radius={RADIUS.card}
        background={chosen ? dark : tint}
        selected={chosen}
        onPress={() => onPick(value)}
      >
        <Icon name={icon} size={28} color={chosen ? COLOR.onDark : dark} />
        <Stack grow gap="sm">
          <Text size="title" weight={900} tone={chosen ? 'onDark' : 'ink'}>
            {title}
          </Text>
          <Text leading={1.45} tone={chosen ? 'onDark' : 'body'}>
            {description}
          </Text>
          <Pill
            padX="md"
            background={COLOR.surface}
            color={value === 'owner' ? MODULE.offers.dark : COLOR.successDark}
            label={badge}
            text={{ size: 'body', weight: 900 }}
          />
        </Stack>
      </Tap>
    );
  };

  return (
    <>
      <FormHeading text={t('pd_poster_type')} />
      {card('general', 'people-outline', t('pd_general_user'), t('pd_general_user_desc'), t('pd_free'))}
      {card(
        'owner',
        'business-outline',
        t('pd_place_owner'),
        t('pd_place_owner_desc'),
        fee === null ? t('loading') : `NC ${fee} ${t('pd_per_month')}`,
      )}
    </>
  );
}
