/*
 * Shows the stored minimum and recommended versions with an optional message in two languages, and
 * saves edits to them. The panel loads the settings and hands them to a form, which checks the
 * shape and order of both versions on each render and keeps Save disabled while either is wrong.
 * Raising the minimum needs a confirmation first, since it locks people out. After a save the
 * settings are loaded again through the panel's reload.
 */
import { C } from '@/design/theme/admin';
import { countReach } from '@/lib/api/admin/reach';
import { APP_VERSION, compareVersions } from '@/lib/appVersion';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { Loaded } from '../../kit/Loaded';
import { useForm } from '../../kit/useForm';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { readVersionSettings, saveVersionSettings, type VersionSettings } from './versionSettings';

/**
 * One to four groups of digits with dots between them: 1 and 1.0.28 pass, while v1.0, 1. and
 * 1.0.0.0.1 do not.
 */
const VERSION_PATTERN = /^\d+(\.\d+){0,3}$/;
const VERSION_FIELD = { keyboardType: 'numbers-and-punctuation', autoCapitalize: 'none' } as const;
const NOTE_FIELD = { kind: 'area', maxLength: 200 } as const;

/**
 * Null means the shape is fine, so the result can go straight to a field as its error.
 */
const shapeError = (version: string) => (VERSION_PATTERN.test(version) ? null : 'Use a version like 1.0.28');

/**
 * Resolves to the answer given in the dialog. The people are counted before the question is put,
 * so if the count fails the error reaches the save action and nothing has been written.
 */
async function confirmBlock(min: string) {
  const { people } = await countReach({ belowVersion: min });
  const question = `Anyone on a build older than ${min} will see "Update Nuvato" and cannot use the app until they update from the Play Store. We know of ${plural(people, 'resident')} with such a build.`;
  // Whoever blocks their own build can't lower the minimum again.
  const isOwn = APP_VERSION && compareVersions(APP_VERSION, min) < 0;
  // On build 1.0.28, a minimum of 1.0.30 adds the warning about this phone; an unknown own version
  // leaves it out.
  return confirm({
    title: 'Block older versions?',
    message: isOwn
      ? `${question}\n\nThis build is ${APP_VERSION}: it blocks this phone and the console too.`
      : question,
    yes: `Block below ${min}`,
    isDestructive: true,
  });
}

/** Which versions of the app are blocked, and which are asked to update. */
export function AppVersionPanel() {
  const settings = useReport([], readVersionSettings);
  return (
    <Loaded of={settings} failed="Could not load the version settings.">
      {(stored) => <VersionForm stored={stored} onSaved={settings.reload} />}
    </Loaded>
  );
}

function VersionForm({ stored, onSaved }: { stored: VersionSettings; onSaved(): unknown }) {
  const { form, changed, isChanged, field } = useForm(stored);
  // Spaces around a version are ignored by the checks here, and the save trims them again before
  // writing.
  const [min, rec] = [form.min.trim(), form.rec.trim()];
  const minError = shapeError(min);
  // The order is only judged once the minimum is well formed. A malformed recommendation shows its
  // shape error first, whatever this comparison says.
  const isBelowMin = !minError && compareVersions(rec, min) < 0;
  const recError = shapeError(rec) ?? (isBelowMin ? 'Must be the same as or newer than the minimum' : null);

  const save = useWrite(
    async () => {
      // Lowering or keeping the minimum blocks nobody new, so only a rise asks. A refusal returns
      // before any write and leaves the form as edited.
      if (compareVersions(min, stored.min) > 0 && !(await confirmBlock(min))) return;
      await saveVersionSettings(changed);
      await onSaved();
    },
    { inline: true, failed: 'Could not save.' },
  );

  return (
    <Card title="App version" sub={`This device runs ${APP_VERSION || 'an unknown version'}.`}>
      <AdminText look="small">
        Builds released before the update check was added do not ask, and are not affected.
      </AdminText>
      <FormField
        label="Minimum version (block below)"
        help="Raise only when the server has changed in a way older builds cannot survive."
        error={minError}
        {...VERSION_FIELD}
        {...field('min')}
      />
      <FormField
        label="Recommended version (ask below)"
        help="People below this see a small card they can dismiss for the day."
        error={recError}
        {...VERSION_FIELD}
        {...field('rec')}
      />
      <FormField
        label="Message (English, optional)"
        placeholder="Shown instead of the standard text"
        {...NOTE_FIELD}
        {...field('noteEn')}
      />
      <FormField label="Message (Hindi, optional)" placeholder="हिंदी में संदेश" {...NOTE_FIELD} {...field('noteHi')} />
      {save.failure && (
        <AdminText role="alert" color={C.badText}>
          {save.failure}
        </AdminText>
      )}
      <Button
        kind="primary"
        label="Save"
        busy={save.busy}
        disabled={!isChanged || Boolean(minError || recError)}
        onPress={() => save.run()}
      />
    </Card>
  );
}
