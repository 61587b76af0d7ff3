import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/common';
import { useMyProfile } from '@/state/useMyProfile';

/** What somebody can do whose place or event was refused. */
export function RefusedNote() {
  const t = useText();
  const isChecked = Number(useMyProfile()?.verification_level) >= 2;
  return <Note icon="add-circle" text={t(isChecked ? 'refused_post_again' : 'refused_check_id')} />;
}
