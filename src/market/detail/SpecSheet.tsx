import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Section } from '@/design/detail/detailKit';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/market';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { ListingSpecField } from '@/lib/api/market/types';
import { labelOf, textOf, usable } from '../public/specs';

const RULE = { borderTopWidth: 1, borderTopColor: COLOR.line };

/** All that the seller has answered, with a lock where the answer has to be paid for. */
export function SpecSheet({ fields, onUnlockPress }: { fields: ListingSpecField[]; onUnlockPress?: () => void }) {
  const t = useText();
  const { lang } = useLanguage();
  const rows = usable(fields);
  const n = rows.filter(({ masked }) => masked).length;
  if (rows.length === 0) return null;
  return (
    <Section title={t('lsix_details')}>
      <Card pad={0} gap={0} radius={RADIUS.md}>
        {rows.map((field, place) => (
          <Row key={field.id} gap="md" padX="lg" padY={field.masked ? 0 : 'md'} style={place > 0 && RULE}>
            <Text grow tone="muted" lines={2}>
              {labelOf(field, lang)}
            </Text>
            {field.masked ? (
              <Button
                look="text"
                padX={0}
                icon="lock-closed"
                iconSize={14}
                label={t('lsix_unlock')}
                onPress={onUnlockPress}
              />
            ) : (
              <Text grow weight={700} align="right" lines={4}>
                {textOf(field, lang)}
              </Text>
            )}
          </Row>
        ))}
      </Card>
      {n > 0 && onUnlockPress && (
        <Button
          look="tinted"
          icon="lock-open"
          label={t(byCount('lsix_unlock_many', n), { n })}
          onPress={onUnlockPress}
        />
      )}
    </Section>
  );
}
