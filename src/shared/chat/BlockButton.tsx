import { Button } from '@/design/basics/Button';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { useBlock } from './features/useBlock';

/** For a conversation without a menu. */
export function BlockButton({ partnerId }: { partnerId: string }) {
  const t = useText();
  const { block, toggleBlock } = useBlock(partnerId, useLanguage().lang);
  return (
    <Button
      look="text"
      color={COLOR.dangerDark}
      icon="ban-outline"
      label={t(block.iBlocked ? 'fcx_unblock' : 'cfx_block')}
      onPress={toggleBlock}
    />
  );
}
