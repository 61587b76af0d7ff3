import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LinkLine, Rows, Section } from '@/design/detail/detailKit';
import { telHref, whatsappHref } from '@/design/detail/phone';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { mapsLink } from '@/design/maps/coordinates';
import { at } from '@/design/texts/discover';
import { useAccessibility } from '@/design/theme/accessibility';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import type { DiscoverPlace, PlaceDoctor } from '@/lib/api/discover';
import { formatDetailValue, isDuplicateDetailKey } from '@/lib/discover/placeDetailFormat';
import { mailLink, profileLink, webLink } from '@/lib/items/contactLinks';
import { openLink } from '@/platform/openLink';
import { hasContacts, shownElsewhere, splitCategoryData } from './placeDetails';

const opening = (link: string | undefined) => (link ? () => void openLink(link) : undefined);

/** Where an answer of the category's form leads. Most of them are numbers. */
function linkFrom(key: string, text: string): { icon: Glyph; link?: string } {
  if (/whatsapp/i.test(key)) return { icon: 'logo-whatsapp', link: whatsappHref(text) };
  if (/mail/i.test(key)) return { icon: 'mail', link: mailLink(text) };
  if (/address|map|location|gps/i.test(key)) return { icon: 'location-outline', link: webLink(text) ?? mapsLink(text) };
  return { icon: 'call', link: telHref(text) };
}

/** How to reach a place, for those who may know. */
export function PlaceContacts({ place }: { place: DiscoverPlace }) {
  const { lang } = useLanguage();
  const { contactPhones, whatsapp, email, website, ownerName, feeDetails, doctors } = place;
  const color = MODULE.discover.dark;
  const answers = Object.entries(splitCategoryData(place.categoryData).gatedData).flatMap(([key, value]) => {
    const detail = isDuplicateDetailKey(key, shownElsewhere(place))
      ? null
      : formatDetailValue(place.categoryId, key, value, lang);
    return detail ? [{ key, label: detail.label, text: detail.text, ...linkFrom(key, detail.text) }] : [];
  });
  const rows = [
    ...answers.filter(({ link }) => !link),
    ...(ownerName ? [{ key: 'owner', label: at('dd_owner', lang), text: ownerName }] : []),
    ...(feeDetails ? [{ key: 'fees', label: at('dd_fees', lang), text: feeDetails }] : []),
  ];
  const socials = socialsOf(place);
  if (!hasContacts(place)) return null;
  return (
    <Section title={at('dd_contact', lang)}>
      {answers.map(
        ({ key, label, text, icon, link }) =>
          link && <LinkLine key={key} icon={icon} note={label} label={text} color={color} onPress={opening(link)} />,
      )}
      {contactPhones.map((phone) => (
        <LinkLine key={phone} icon="call" label={phone} color={COLOR.successDark} onPress={opening(telHref(phone))} />
      ))}
      {whatsapp && (
        <LinkLine
          icon="logo-whatsapp"
          label={whatsapp}
          color={COLOR.successDark}
          onPress={opening(whatsappHref(whatsapp))}
        />
      )}
      {email && <LinkLine icon="mail" label={email} color={color} onPress={opening(mailLink(email))} />}
      {website && <LinkLine icon="globe-outline" label={website} color={color} onPress={opening(webLink(website))} />}
      {socials.length > 0 && (
        <View style={styles.socials}>
          {socials.map((social) => (
            <Social key={social.name} {...social} />
          ))}
        </View>
      )}
      {rows.length > 0 && <Rows rows={rows} />}
      {doctors.length > 0 && <Doctors doctors={doctors} />}
    </Section>
  );
}

type SocialLink = { name: string; icon: Glyph; link: string };

function socialsOf({ socials: { instagram, facebook, twitter, youtube } }: DiscoverPlace): SocialLink[] {
  const pages: (Omit<SocialLink, 'link'> & { link?: string })[] = [
    { name: 'Instagram', icon: 'logo-instagram', link: profileLink('instagram', instagram) },
    { name: 'Facebook', icon: 'logo-facebook', link: webLink(facebook) },
    { name: 'X', icon: 'logo-twitter', link: profileLink('twitter', twitter) },
    { name: 'YouTube', icon: 'logo-youtube', link: webLink(youtube) },
  ];
  return pages.filter((page): page is SocialLink => page.link !== undefined);
}

function Social({ name, icon, link }: SocialLink) {
  const { tap } = useAccessibility();
  return (
    <Pressable
      accessibilityRole="link"
      accessibilityLabel={a11yLabel('a11y_open_link', { name })}
      onPress={() => void openLink(link)}
      style={[styles.social, { width: tap, height: tap }]}
    >
      <Ionicons name={icon} size={22} color={MODULE.discover.dark} />
    </Pressable>
  );
}

function Doctors({ doctors }: { doctors: PlaceDoctor[] }) {
  const { lang } = useLanguage();
  const { font } = useAccessibility();
  return (
    <>
      <Text accessibilityRole="header" style={[styles.strong, { fontSize: font.body }]}>
        {at('dd_doctors', lang)}
      </Text>
      {doctors.map(({ id, name, specialty, consultationFee }) => (
        <View key={id} accessible style={styles.doctor}>
          <View style={styles.words}>
            <Text style={[styles.strong, { fontSize: font.body }]}>{name}</Text>
            {specialty && <Text style={{ fontSize: font.meta, color: COLOR.muted }}>{specialty}</Text>}
          </View>
          {consultationFee ? <Text style={[styles.strong, { fontSize: font.body }]}>₹{consultationFee}</Text> : null}
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  socials: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
  social: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: MODULE.discover.tint,
    borderRadius: RADIUS.chip,
  },
  strong: { fontWeight: '800', color: COLOR.ink },
  doctor: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  words: { flex: 1, gap: 2 },
});
