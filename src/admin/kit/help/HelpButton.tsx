/*
 * Explains a figure on demand: a small button opens a sheet with what the metric documentation
 * says about it. HelpButton keeps only whether its sheet is open and passes the key on, and
 * HelpSheet looks up the text itself and leaves closing to its owner. A key without documentation
 * still opens a sheet, which then says that there is none.
 */
import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { C, R, S, SH, VEIL } from '@/design/theme/admin';
import { AdminText, EmptyLine } from '../AdminText';
import { IconButton } from '../Button';
import { Layer, Scrim } from '../Layer';
import { getDoc } from './metrics';

type Props = { metricKey?: string; size?: number; color?: string };

/** The question mark beside a figure. */
export function HelpButton({ metricKey, size = 14, color = C.textMuted }: Props) {
  // Each button has its own state and its own sheet, so the tiles of a page need not share
  // anything.
  const [isOpen, setOpen] = useState(false);
  // Read out in place of the bare icon. For an unknown or missing key it becomes "About this
  // metric".
  const label = `About ${getDoc(metricKey)?.title ?? 'this metric'}`;
  return (
    <>
      <Tap center least={24} hitSlop={10} label={label} onPress={() => setOpen(true)}>
        <Icon name="help-circle-outline" size={size} color={color} />
      </Tap>
      <HelpSheet visible={isOpen} metricKey={metricKey} onClose={() => setOpen(false)} />
    </>
  );
}

/**
 * Holds no state: the layer, the scrim and the close button all call `onClose`, and the sheet goes
 * away only once the owner sets `visible` to false.
 */
export function HelpSheet({ visible, metricKey, onClose }: { visible: boolean; metricKey?: string; onClose(): void }) {
  // Null for a missing key as well as for one without a row, so the title and the body below each
  // need their other case.
  const doc = getDoc(metricKey);
  const title = doc?.title || 'About this metric';
  return (
    <Layer fades visible={visible} label={title} onClose={onClose}>
      <Scrim color={VEIL.behindHelp} onPress={onClose} />
      <Stack gap={S.md} pad={S.lg} radius={R.xl} background={C.surface} style={[CARD, SH.pop]}>
        <Row gap={S.sm}>
          <Icon name="help-circle" size={18} color={C.info} />
          <AdminText heading grow look="title">
            {title}
          </AdminText>
          <IconButton
            icon="close"
            size={32}
            bg={C.bg}
            tint={C.textMuted}
            accessibilityLabel="Close"
            onPress={onClose}
          />
        </Row>
        {doc ? (
          <Scroll tabIndex={0} contentContainerStyle={{ gap: S.sm }}>
            <Panel label="What it measures" text={doc.summary} />
            <Panel label="Rule" text={doc.formula} look="mono" />
            <Panel label="On tap" text={doc.drill} />
          </Scroll>
        ) : (
          <EmptyLine>No documentation for this metric yet.</EmptyLine>
        )}
      </Stack>
    </Layer>
  );
}

/**
 * It starts at 20% and is at most 75% high, so it ends by 95% of the layer. Longer texts scroll
 * inside, below the title and close button, which stay in view.
 */
const CARD = { position: 'absolute', top: '20%', left: S.md, right: S.md, maxHeight: '75%' } as const;

/**
 * A part that the documentation leaves out takes no space. An entry without `drill`, for example,
 * shows two panels and no "On tap".
 */
function Panel({ label, text, look }: { label: string; text?: string; look?: 'mono' }) {
  if (!text) return null;
  return (
    <Stack gap={4} pad={S.md} radius={R.sm} background={C.bg}>
      <AdminText look="micro" size={10}>
        {label}
      </AdminText>
      <AdminText look={look} color={C.text} lineHeight={19}>
        {text}
      </AdminText>
    </Stack>
  );
}
