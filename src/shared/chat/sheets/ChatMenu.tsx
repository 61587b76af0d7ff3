import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/chat';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { REPORT_REASONS } from '@/lib/api/chat/chatThreads';
import { useAction } from '@/lib/loading/useAction';
import type { ChatReport } from '../features/useBlockAndReport';
import { type SheetItem, SheetItems } from './SheetItems';

type Props = {
  visible: boolean;
  onClose(): void;
  lang?: string;
  muted?: boolean;
  onToggleMute?(): unknown;
  blocked?: boolean;
  onToggleBlock?(): unknown;
  /** An answer of false keeps the sheet open. */
  onReport?(report: ChatReport): Promise<boolean>;
  extraItems?: SheetItem[];
};

const UNTOUCHED = { isReporting: false, reasonCode: '', details: '' };

/** A thread's menu, with the report form as its second page. */
export function ChatMenu({ visible, onClose, lang, muted, blocked, extraItems = [], ...on }: Props) {
  const t = useText();
  const [form, setForm] = useState(UNTOUCHED);
  const { isReporting, reasonCode, details } = form;
  const change = (part: Partial<typeof form>) => setForm((now) => ({ ...now, ...part }));
  function close() {
    setForm(UNTOUCHED);
    onClose();
  }
  const submit = useAction(async () => {
    if ((await on.onReport?.({ reasonCode, reasonText: details.trim() || null })) !== false) close();
  });

  const items: SheetItem[] = [
    muted
      ? { icon: 'notifications', label: t('cmnx_unmute_notifications'), onPress: on.onToggleMute }
      : { icon: 'notifications-off-outline', label: t('cmnx_mute_notifications'), onPress: on.onToggleMute },
    ...extraItems,
    blocked
      ? { icon: 'person-add-outline', label: t('cmnx_unblock_user'), onPress: on.onToggleBlock }
      : { icon: 'hand-left-outline', label: t('cmnx_block_user'), color: COLOR.danger, onPress: on.onToggleBlock },
    {
      icon: 'flag-outline',
      label: t('cmnx_report'),
      color: COLOR.danger,
      staysOpen: true,
      onPress: () => change({ isReporting: true }),
    },
  ];

  return (
    <SafeBottomSheet visible={visible} onClose={close} label={a11yLabel('a11y_more')} showCloseButton={false}>
      {isReporting ? (
        <Stack gap="md">
          <Text heading size="h3" weight={900}>
            {t('cmnx_why_are_you_reporting_this')}
          </Text>
          <Reasons chosen={reasonCode} lang={lang} onChoose={(code) => change({ reasonCode: code })} />
          <Field
            multiline
            maxLength={500}
            placeholder={t('cmnx_add_details_optional')}
            value={details}
            onChangeText={(typed) => change({ details: typed })}
            inputStyle={{ minHeight: 60, maxHeight: 110 }}
          />
          <Row gap="md">
            <Button
              grow
              look="tinted"
              color={COLOR.body}
              label={t('cmnx_back')}
              onPress={() => change({ isReporting: false })}
            />
            <Button
              grow
              color={COLOR.danger}
              label={t('cmnx_submit_report')}
              disabled={!reasonCode}
              busy={submit.busy}
              onPress={() => submit.run()}
            />
          </Row>
        </Stack>
      ) : (
        <SheetItems items={items} closeLabel={t('cmnx_close')} onClose={close} />
      )}
    </SafeBottomSheet>
  );
}

function Reasons({ chosen, lang, onChoose }: { chosen: string; lang?: string; onChoose(code: string): void }) {
  return (
    <Stack accessibilityRole="radiogroup">
      {REPORT_REASONS.map(({ code, en, hi }) => {
        const isChosen = code === chosen;
        return (
          <ListRow
            key={code}
            role="radio"
            selected={isChosen}
            title={lang === 'hi' ? hi : en}
            padX="md"
            radius={RADIUS.sm}
            background={isChosen ? COLOR.dangerTint : undefined}
            left={
              <Icon name={isChosen ? 'radio-button-on' : 'radio-button-off'} tone={isChosen ? 'danger' : 'muted'} />
            }
            right={null}
            text={{ weight: 600 }}
            onPress={() => onChoose(code)}
          />
        );
      })}
    </Stack>
  );
}
