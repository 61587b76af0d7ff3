import { Icon } from '@/design/basics/Icon';
import { ListRow } from '@/design/basics/ListRow';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { LinkLine, Rows, Section } from '@/design/detail/detailKit';
import { telHref, whatsappHref } from '@/design/detail/phone';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { mapsLink } from '@/design/maps/coordinates';
import { useText } from '@/design/texts/discover';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { DiscoverPlace, PlaceDoctor } from '@/lib/api/discover/placeRecords';
import { doctorDays } from '@/lib/discover/openingHours';
import { mailLink, profileLink, webLink } from '@/lib/items/contactLinks';
import { formatRupees } from '@/lib/values/numbers';
import { openLink } from '@/platform/openLink';
import { formatDetailValue } from './placeDetailFormat';
import { contactAnswers, hasContacts } from './placeDetails';

const opening = (link: string | undefined) => (link ? () => void openLink(link) : undefined);

/** Where an answer of the category's form leads. Most of them are numbers. */
function linkFrom(key: string, text: string): { icon: Glyph; link?: string } {
  if (/whatsapp/i.test(key)) return { icon: 'logo-whatsapp', link: whatsappHref(text) };
  if (/mail/i.test(key)) return { icon: 'mail', link: mailLink(text) };
  if (/address|map|location|gps/i.test(key)) return { icon: 'location-outline', link: webLink(text) ?? mapsLink(text) };
  return { icon: 'call', link: telHref(text) };
}

/** How to reach a place, for people who may see it. */
export function PlaceContacts({ place }: { place: DiscoverPlace }) {
  const t = useText();
  const { lang } = useLanguage();
  const { contactPhones, whatsapp, email, website, ownerName, feeDetails, doctors } = place;
  const color = MODULE.discover.dark;
  const answers = contactAnswers(place).flatMap(([key, value]) => {
    const detail = formatDetailValue(place.categoryId, key, value, lang);
    return detail ? [{ key, label: detail.label, text: detail.text, ...linkFrom(key, detail.text) }] : [];
  });
  const rows = [
    ...answers.filter(({ link }) => !link),
    ...(ownerName ? [{ key: 'owner', label: t('dd_owner'), text: ownerName }] : []),
    ...(feeDetails ? [{ key: 'fees', label: t('dd_fees'), text: feeDetails }] : []),
  ];
  const socials = socialsOf(place);
  if (!hasContacts(place)) return null;
  return (
    <Section title={t('dd_contact')}>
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
        <Row wrap gap="md">
          {socials.map((social) => (
            <Social key={social.name} {...social} />
          ))}
        </Row>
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
  return (
    <Tap
      center
      radius={RADIUS.chip}
      background={MODULE.discover.tint}
      role="link"
      label={a11yLabel('a11y_open_link', { name })}
      onPress={() => void openLink(link)}
    >
      <Icon name={icon} size={22} color={MODULE.discover.dark} />
    </Tap>
  );
}

function Doctors({ doctors }: { doctors: PlaceDoctor[] }) {
  const t = useText();
  const { lang } = useLanguage();
  return (
    <>
      <Text heading weight={800}>
        {t('dd_doctors')}
      </Text>
      {doctors.map(({ id, name, qualification, specialty, consultationFee, availableDays }) => (
        <ListRow
          key={id}
          padY={0}
          title={name}
          subtitle={[qualification, specialty, doctorDays(availableDays, lang)].filter(Boolean).join(' • ')}
          right={consultationFee ? <Text weight={800}>{formatRupees(consultationFee)}</Text> : null}
        />
      ))}
    </>
  );
}
