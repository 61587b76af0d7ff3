import { POSTER_WARNING, pick } from '@/constants/jobs/jobsSafety';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { Sheet } from '@/design/overlays/Sheet';
import { findText, useText } from '@/design/texts/jobs';
import { GhostButton, PrimaryButton } from '../kit/jobsKit';

type Props = { /** Shown while there are some. */ flags?: string[]; onAnswer(postAnyway: boolean): void };

/** Tells an employer which words would get the card flagged. */
export function WordingWarning({ flags, onAnswer }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { title, body, fix, postAnyway } = POSTER_WARNING;
  return (
    <Sheet
      visible={Boolean(flags)}
      title={pick(title, lang)}
      onClose={() => onAnswer(false)}
      footer={
        <Stack gap="sm">
          <PrimaryButton variant="hire" icon="create-outline" label={pick(fix, lang)} onPress={() => onAnswer(false)} />
          <GhostButton label={pick(postAnyway, lang)} onPress={() => onAnswer(true)} />
        </Stack>
      }
    >
      <Stack gap="md">
        <Text leading={1.5} tone="body">
          {pick(body, lang)}
        </Text>
        <Row gap="sm" wrap>
          {flags?.map((flag) => (
            <Pill
              key={flag}
              tone="warn"
              icon="warning"
              label={findText(`pjb_flag_${flag}`, lang) ?? t('pjb_flag_payment_details')}
            />
          ))}
        </Row>
      </Stack>
    </Sheet>
  );
}
