import { GroupLabel } from '@/design/basics/GroupLabel';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { ctf } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { COLOR } from '@/design/theme/theme';

type Props = { label: string; value: number; onChange: (stars: number) => void; color?: string; disabled?: boolean };

/** One to five stars. There is no way back to none. */
export function StarRow({ label, value, onChange, color = COLOR.brand, disabled }: Props) {
  const { lang } = useLanguage();
  return (
    <Stack role="radiogroup" aria-label={label}>
      <GroupLabel>{label}</GroupLabel>
      <Row>
        {[1, 2, 3, 4, 5].map((n) => (
          <Tap
            key={n}
            center
            role="radio"
            label={ctf('a11y_stars', lang, { n })}
            selected={n === value}
            disabled={disabled}
            onPress={() => onChange(n)}
          >
            <Icon name={n <= value ? 'star' : 'star-outline'} size={30} color={n <= value ? color : COLOR.muted} />
          </Tap>
        ))}
      </Row>
    </Stack>
  );
}
