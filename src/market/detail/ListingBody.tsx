import { useNavigation } from '@react-navigation/native';
import { Card } from '@/design/basics/Card';
import { InfoNote } from '@/design/basics/InfoNote';
import { ListRow } from '@/design/basics/ListRow';
import { Text } from '@/design/basics/Text';
import { ContactBlock } from '@/design/detail/ContactBlock';
import { Section, Standing } from '@/design/detail/detailKit';
import { LockedRow } from '@/design/detail/LockedRow';
import { useLanguage } from '@/design/language/language';
import { LocationMapView } from '@/design/maps/LocationMapView';
import { useText } from '@/design/texts/market';
import { MARKETPLACE_COLORS } from '@/design/theme/market';
import { UnlockOffer } from '@/shared/credits/UnlockOffer';
import { labelOf } from '../public/specs';
import { offerLine } from './offerLine';
import { Questions } from './Questions';
import { SellerCard } from './SellerCard';
import { SpecSheet } from './SpecSheet';
import { unlockPromises } from './unlockPromises';
import type { ListingContact, ListingPage } from './useListingContact';

type Props = { page: ListingPage; contact: ListingContact };

/** All that stands below a listing's head. */
export function ListingBody({ page, contact }: Props) {
  const { listing, viewer, seller } = page;
  const t = useText();
  const { lang } = useLanguage();
  const navigation = useNavigation();
  const myOffer = viewer.my_offer ?? viewer.last_deal;
  return (
    <>
      <Whereabouts page={page} contact={contact} />
      <Phone page={page} contact={contact} />
      <SpecSheet fields={page.fields} onUnlockPress={contact.isLocked ? contact.open : undefined} />
      {contact.isLocked && <Locked page={page} contact={contact} />}
      <Section>
        <Standing
          icon="shield-checkmark"
          tone="info"
          title={t('md_stay_safe')}
          body={t('mdsx_nuvato_only_connects_buyers_and')}
        />
      </Section>
      {seller && <SellerCard seller={seller} />}
      {myOffer && (
        <Section title={t('md_your_offer')}>
          <Card padY="xs">
            <ListRow
              icon="pricetag"
              color={MARKETPLACE_COLORS.primary}
              title={offerLine(myOffer, lang)}
              subtitle={t('md_track_deals')}
              onPress={() => navigation.navigate('MarketplaceManagement', { initialTab: 'sent' })}
            />
          </Card>
        </Section>
      )}
      {listing.description ? (
        <Section title={t('description')}>
          <Text selectable leading={1.55} tone="body">
            {listing.description}
          </Text>
        </Section>
      ) : null}
      <Questions listingId={page.id} requireSignIn={contact.requireSignIn} />
    </>
  );
}

function Whereabouts({ page: { listing }, contact }: Props) {
  const t = useText();
  const { latitude: lat, longitude: lng } = listing;
  if (lat != null && lng != null)
    return (
      <Section>
        <LocationMapView lat={lat} lng={lng} color={MARKETPLACE_COLORS.primary} label={listing.location_label} />
      </Section>
    );
  if (!listing.has_map_pin || !contact.isLocked) return null;
  return (
    <Section>
      <LockedRow title={t('mdsx_exact_location_locked')} subtitle={t('md_unlock_map')} onPress={contact.open} />
    </Section>
  );
}

function Phone({ page, contact }: Props) {
  const t = useText();
  const { phone, whatsapp } = page.contact ?? {};
  const level = contact.isLocked ? null : contact.levelForContact;
  if (page.viewer.is_owner)
    return phone ? (
      <Section title={t('md_your_private_contact')}>
        <ListRow icon="call" color={MARKETPLACE_COLORS.primary} title={phone} subtitle={t('md_private_contact_note')} />
      </Section>
    ) : null;
  return (
    <Section>
      {page.listing.has_phone ? (
        <ContactBlock
          phone={phone}
          whatsapp={whatsapp}
          unlocked={Boolean(phone || whatsapp)}
          note={level ? t('md_contact_level', { level }) : undefined}
          onLockedPress={level ? contact.verify : contact.open}
        />
      ) : (
        <InfoNote text={t('md_no_phone')} />
      )}
    </Section>
  );
}

function Locked({ page: { listing, fields }, contact: { unlock, levelForContact: level } }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const lockedAnswers = fields.filter(({ masked }) => masked).map((field) => labelOf(field, lang));
  const promises = [...unlockPromises(listing, lang, level), ...lockedAnswers.slice(0, 2)];
  return (
    <UnlockOffer
      unlock={unlock}
      // There is always a chat, and often nothing else.
      title={promises.length > 1 ? undefined : t('md_chat_seller')}
      bullets={promises}
      keepNote={t('md_unlock_once')}
    />
  );
}
