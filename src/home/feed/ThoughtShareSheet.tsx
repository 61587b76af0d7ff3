import { itemShareText } from '@/lib/items/itemLinks';
import { SHARE_BASE_URL } from '@/lib/settings';
import { ShareSheet } from '@/shared/items/ShareSheet';
import type { Thoughts } from './useThoughts';

const SHARED_TITLE_LENGTH = 80;

export function ThoughtShareSheet({ thoughts, cityName }: { thoughts: Thoughts; cityName: string }) {
  if (!thoughts.shareTarget) return null;
  const { id, body } = thoughts.shareTarget;
  const name = [...body].slice(0, SHARED_TITLE_LENGTH).join('');
  return (
    <ShareSheet
      title={name}
      subtitle={cityName}
      shareText={itemShareText(body, [['Nuvato', cityName].filter(Boolean).join(' · ')], SHARE_BASE_URL)}
      externalUrl={SHARE_BASE_URL}
      cardMeta={{ kind: 'social_post', id, name }}
      onShared={(channel) => void thoughts.recordShare(id, channel)}
      onClose={thoughts.endSharing}
    />
  );
}
