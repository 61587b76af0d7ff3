/*
 * Takes a new city from typed text to a stored record. The four inputs live in one form object,
 * readCityForm turns that into a city or a complaint, and only a city is sent. After success the
 * admin is told, the form is emptied and the parent hears through onAdded; a refusal leaves the
 * form as it was typed.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { refusalCode } from '@/design/language/friendlyError';
import { S } from '@/design/theme/admin';
import { adminAddCity } from '@/lib/api/admin/cities';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { errorText, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { orDash } from '../../kit/formats';
import { useWrite } from '../../kit/useWrite';
import { type CityForm, EMPTY_CITY_FORM, generateCityId, readCityForm } from './cityForm';

const HALF = { flex: 1 };

export function AddCityCard({ onAdded }: { onAdded(): unknown }) {
  const [form, setForm] = useState(EMPTY_CITY_FORM);
  // The steps run in order and each failure returns early, so clearing the form and calling
  // onAdded happen only once adminAddCity has succeeded.
  const add = useWrite(async () => {
    const city = readCityForm(form);
    // A string is the reason the form was refused, so nothing is sent.
    if (typeof city === 'string') return tell('Error', city);
    try {
      await adminAddCity(city);
    } catch (error) {
      // A city that already exists gets its own heading; other failures share the general one,
      // with a fallback text.
      return tell(
        refusalCode(error) === 'duplicate_city' ? 'Duplicate' : 'Error',
        errorText(error, 'Failed to add city'),
      );
    }
    tell('City Added!', `${city.name} (${city.id}) added with coordinates ${city.lat}, ${city.lng}`);
    setForm(EMPTY_CITY_FORM);
    onAdded();
  });
  // Ties one input to the form key of the same name. Inputs are locked while the write runs, so
  // nothing typed in the meantime is lost when the form is cleared.
  const field = (name: keyof CityForm) => ({
    value: form[name],
    editable: !add.busy,
    onChange: (text: string) => setForm({ ...form, [name]: text }),
  });
  // Built by the same function, from equally trimmed text, as the id that readCityForm sends, so
  // the preview and the stored id agree. It stays empty until both name and state are filled in.
  const id = generateCityId(form.name.trim(), form.stateId.trim());

  return (
    <Card
      title="City Management"
      sub="Add new cities with coordinates. Geo-verification uses these for proximity checks."
    >
      <FormField maxLength={80} label="City Name *" placeholder="e.g. Varanasi" {...field('name')} />
      <Row align="flex-start" gap={S.md}>
        <FormField
          label="State ID *"
          placeholder="e.g. IN-UP"
          autoCapitalize="characters"
          style={HALF}
          {...field('stateId')}
        />
        <FormField label="Generated ID" editable={false} value={orDash(id)} style={HALF} />
      </Row>
      <Row align="flex-start" gap={S.md}>
        <FormField
          label="Latitude *"
          placeholder="e.g. 25.3176"
          keyboardType="decimal-pad"
          style={HALF}
          {...field('lat')}
        />
        <FormField
          label="Longitude *"
          placeholder="e.g. 82.9739"
          keyboardType="decimal-pad"
          style={HALF}
          {...field('lng')}
        />
      </Row>
      <AdminText look="small">
        Tip: Search "{form.name || 'city name'} coordinates" on Google Maps to find lat/lng.
      </AdminText>
      <Button kind="primary" label="Add City" busy={add.busy} onPress={() => add.run()} />
    </Card>
  );
}
