import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { Badge, LinkLine, Section } from '@/design/detail/detailKit';
import { telHref } from '@/design/detail/phone';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/events';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { humanize } from '@/lib/events/labels';
import { mailLink, webLink } from '@/lib/items/contactLinks';
import { canStillGo, hasContacts, opening, socialsOf, ticketActions } from './eventLinks';

/** How to reach the organiser and get in, for people who may see it. */
export function EventContacts({ event, paid }: { event: CityEvent; paid: boolean }) {
  const t = useText();
  const { lang } = useLanguage();
  const { contactEmail: email, contactWebsite: website, upiId } = event;
  const color = MODULE.events.dark;
  const socials = socialsOf(event);
  if (!hasContacts(event))
    // Links were given, and lead nowhere now that it is over or called off.
    return event.has.links && !canStillGo(event) ? null : (
      <Section>
        <Card>
          <Text tone="muted">{t('ed_no_contact')}</Text>
        </Card>
      </Section>
    );
  return (
    <Section
      title={t('ed_contact_links')}
      right={paid && <Badge icon="checkmark-circle" label={t('ed_unlocked_badge')} color={COLOR.successDark} />}
    >
      <Card>
        {event.contactPhones.filter(Boolean).map((phone) => (
          <LinkLine key={phone} icon="call" label={phone} color={COLOR.successDark} onPress={opening(telHref(phone))} />
        ))}
        {email ? <LinkLine icon="mail" label={email} color={color} onPress={opening(mailLink(email))} /> : null}
        {website ? (
          <LinkLine icon="globe-outline" label={website} color={color} onPress={opening(webLink(website))} />
        ) : null}
        <Fact icon="wallet" text={upiId && `${t('ed_upi')}: ${upiId}`} />
        <Fact icon="car" text={event.parkingInfo} />
        <Fact icon="shirt" text={event.dressCode} />
        <Fact icon="person" text={humanize(event.ageRestriction, lang)} />
        <Fact icon="accessibility" text={event.accessibilityInfo} />
        {socials.length > 0 && (
          <Row wrap gap="md">
            {socials.map(({ name, icon, link, color }) => (
              <Tap
                key={name}
                center
                role="link"
                radius={RADIUS.chip}
                background={`${color}1A`}
                label={a11yLabel('a11y_open_link', { name })}
                onPress={opening(link)}
              >
                <Icon name={icon} size={22} color={color} />
              </Tap>
            ))}
          </Row>
        )}
        {ticketActions(event).map(({ label, icon, link }) => (
          <Button key={label} look="outlined" color={color} icon={icon} label={t(label)} onPress={opening(link)} />
        ))}
      </Card>
    </Section>
  );
}

function Fact({ icon, text }: { icon: Glyph; text?: string | null }) {
  if (!text) return null;
  return (
    <Row gap="xxl" padX="md" padY="xs">
      <Icon name={icon} size={18} tone="muted" />
      <Text grow selectable>
        {text}
      </Text>
    </Row>
  );
}
