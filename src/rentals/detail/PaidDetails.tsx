import { Button } from '@/design/basics/Button';
import { Text } from '@/design/basics/Text';
import { Section, Standing } from '@/design/detail/detailKit';
import { LockedRow } from '@/design/detail/LockedRow';
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { Note } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/rentals';
import { formatDate } from '@/lib/values/dates';
import { UnlockOffer } from '@/shared/credits/UnlockOffer';
import { CategorySpecsBlock } from './CategorySpecsBlock';
import { hasDetails } from './unlockPromises';
import type { RentalPage } from './useRentalPage';
import type { useRentalUnlock } from './useRentalUnlock';

type Locked = { page: RentalPage; unlock: ReturnType<typeof useRentalUnlock> };

/** What an unlock opens, for somebody who hasn't paid. */
export function LockedDetails({ page: { item }, unlock }: Locked) {
  const t = useText();
  const n = item.hidden_spec_count;
  // Who has asked for it once still finds its page.
  const isOffered = (item.is_live && !item.is_booked) || unlock.isOwed;
  return (
    <>
      {isOffered &&
        (unlock.opensNothing ? (
          <Section>
            {unlock.hurdles.map((hurdle) => (
              <Note key={hurdle} tone="warn" icon="alert-circle" text={hurdle} />
            ))}
          </Section>
        ) : (
          <UnlockOffer
            unlock={unlock}
            title={unlock.title}
            bullets={unlock.promises}
            keepNote={t('rd_unlock_once')}
            conditions={unlock.hurdles}
          />
        ))}
      {!unlock.isOwed && (item.has_description || n > 0) && (
        <Section title={t('rd_about')}>
          {item.has_description && <LockedRow title={t('rd_desc_hidden')} />}
          {n > 0 && (
            <LockedRow
              title={t(byCount('rd_more_details', n), { n })}
              subtitle={t('x_rental_detail_the_owner_filled_these_in')}
              onPress={isOffered ? unlock.start : undefined}
            />
          )}
        </Section>
      )}
    </>
  );
}

export function PaidDetails({
  page: { item, schema, thing, levels, isOwner },
  onVerify,
}: {
  page: RentalPage;
  onVerify(): void;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const until = formatDate(item.unlock_expires_at, lang);
  // The unlock has opened nothing but the way to the owner.
  const isForAsking = !isOwner && item.is_live && !hasDetails(item);
  return (
    <>
      <Section>
        <Standing
          icon="lock-open"
          tone="success"
          title={t(isForAsking ? 'rd_chat_open' : 'rd_unlocked')}
          body={
            item.has_deal
              ? t('rd_open_in_deal')
              : until
                ? t('x_rental_detail_valid_until', { v: until })
                : t('rd_30_days')
          }
        />
        {!isOwner && !item.has_deal && !levels.meets('contact') && (
          <Button
            look="tinted"
            icon="shield-checkmark"
            label={t('x_rental_detail_verify_to_level_2_to', { level: levels.needed.contact })}
            onPress={onVerify}
          />
        )}
      </Section>
      <Section title={t('rd_about')}>
        <Text selectable leading={1.6} tone="body">
          {item.description_text || t('rd_no_desc')}
        </Text>
      </Section>
      <CategorySpecsBlock
        schema={schema}
        specifications={item.specifications}
        title={t('x2_rental_detail_about_this', { v: thing || t('rd_listing') })}
      />
    </>
  );
}
