/*
 * Loads a module's suggested audience, then lets an admin pick a city, write a title and a
 * message, and send them as a push. The outer component waits for the suggestion, so the inner
 * form can take its first city from it. Choosing another city loads that city's audience for the
 * reach, while the other figures and the city chips stay those of the suggestion. Sending goes
 * through a city check and a confirmation before anything leaves.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { getModuleAudience, type ModuleAudience, sendModuleOffer } from '@/lib/api/admin/moduleOffers';
import { plural } from '@/lib/values/numbers';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { Chip } from '../../kit/Chip';
import { confirm, tell } from '../../kit/dialogs';
import { Figures } from '../../kit/Figures';
import { FormField } from '../../kit/FormField';
import { shortCount } from '../../kit/formats';
import { LoadError, Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';

/**
 * Each limit feeds both the field's maxLength and the counter under it, such as 12/100, so the two
 * agree.
 */
const LONGEST = { title: 100, body: 500 };

/** A marketing push about one module to the people of one city. */
export function ModuleOffers({ kind }: { kind: string }) {
  const report = useReport(kind, () => getModuleAudience(kind));
  return (
    <Loaded of={report} title="Audience unavailable">
      {(suggested) => <Offer kind={kind} suggested={suggested} />}
    </Loaded>
  );
}

function Offer({ kind, suggested }: { kind: string; suggested: ModuleAudience }) {
  // Read once, when the form mounts. The suggestion may have no city, which is why sending checks
  // for one.
  const [cityId, setCityId] = useState(suggested.suggested_segment.city_id);
  const [title, setTitle] = useState('');
  const [body, setBody] = useState('');
  // The suggested city already has its audience, so it is answered without a second request. With
  // city A suggested, tapping B fetches B, and going back to A uses the suggestion again.
  const inCity = useReport(cityId, async () =>
    cityId === suggested.suggested_segment.city_id ? suggested : getModuleAudience(kind, cityId),
  );

  const send = useWrite(
    async () => {
      // The button does not cover this case: with no suggested city the two ids still match, the
      // suggestion counts as the audience, and the button can be pressed.
      if (!cityId) return tell('Pick a city', 'An offer must target a city.');
      // The button stays disabled until an audience is there, so the reach is known by the time
      // this text is built.
      const message = `Marketing push to ~${inCity.item?.reach} eligible profiles in this city.\n\nUsers who turned marketing OFF will be skipped (DPDP).\n\nThis cannot be undone.`;
      if (!(await confirm({ title: 'Send offer?', message, yes: 'Send', isDestructive: true }))) return;
      // The fields are cleared after the send has succeeded, so a failure keeps the text for
      // another try. Empty fields also disable the button, so a second tap cannot repeat the
      // offer. The count in the closing message comes from the answer, not from the reach shown
      // before.
      const { recipients } = await sendModuleOffer(kind, cityId, { title, body });
      setTitle('');
      setBody('');
      tell('Sent', `Offer queued for ${plural(recipients, 'eligible user')}.`);
    },
    { title: 'Send failed', failed: 'Try again.' },
  );

  return (
    <>
      <Card title="Suggested audience" helpKey="module_offers">
        <Figures
          figures={[
            { label: 'Reach', value: inCity.item ? shortCount(inCity.item.reach) : '—', color: C.accentText },
            { label: 'Active in 30d', value: shortCount(suggested.module_active_users), color: C.info },
            { label: 'Top cities', value: suggested.top_cities.length, color: C.purple },
          ]}
        />
        <AdminText look="meta">Default: top city for this module · Silver+ tier · L1+ verified.</AdminText>
      </Card>
      <LoadError of={inCity} title="Audience unavailable" />
      <Card title="Target city">
        {suggested.top_cities.length === 0 && <EmptyLine>No city activity yet.</EmptyLine>}
        <Row wrap gap={S.sm}>
          {suggested.top_cities.map((city) => (
            <Chip
              key={city.city_id}
              label={city.name || city.city_id}
              count={shortCount(city.count)}
              active={city.city_id === cityId}
              onPress={() => setCityId(city.city_id)}
            />
          ))}
        </Row>
      </Card>
      <Card>
        <FormField
          label="Title"
          placeholder="e.g. New rentals in your area"
          maxLength={LONGEST.title}
          help={`${title.length}/${LONGEST.title}`}
          value={title}
          onChange={setTitle}
        />
        <FormField
          kind="area"
          label="Message"
          placeholder="Write the offer copy..."
          maxLength={LONGEST.body}
          help={`${body.length}/${LONGEST.body}`}
          value={body}
          onChange={setBody}
        />
        <Button
          kind="primary"
          icon="send"
          label="Send offer"
          busy={send.busy}
          disabled={!title.trim() || !body.trim() || !inCity.item}
          onPress={send.run}
        />
        <AdminText look="meta" align="center">
          Marketing category · Users who opted out will be skipped automatically
        </AdminText>
      </Card>
    </>
  );
}
