/*
 * Loads the signed-in worker's stored traits and lets them be edited and saved in one form. Edits
 * go into a partial overlay, `changes`, and the pickers show that overlay laid over the stored
 * item. Each picker gets its value and its change handler from `answer`, so the fields share one
 * state. Saving runs in a fixed order: write the traits, pass on a touched pay, release the
 * unsaved-changes guard, then show the alert.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import {
  AVAILABLE_FOR_OPTIONS,
  LANGUAGE_OPTIONS,
  PREF_OPTIONS,
  SHIFT_OPTIONS,
  VEHICLE_OPTIONS,
  WORK_HOURS_OPTIONS,
} from '@/constants/jobs/skillVocabulary';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { FormAccentProvider } from '@/design/forms/formAccent';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { v3GetMyTraits } from '@/lib/api/jobs/workerTraits';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import { AccessGate } from '@/shared/gates/AccessGate';
import AppHeader from '@/shared/header/AppHeader';
import { useAuth } from '@/state/AuthProvider';
import { BubblePicker, ChipMulti, optionsIn } from '../form/choices';
import { PaySlider } from '../form/PaySlider';
import { PrimaryButton } from '../kit/jobsKit';
import { Muted, Section } from '../people/cardParts';
import { offerSameRate } from './sameRate';
import { saveTraits, type TraitsForm, traitsFormOf } from './traitsForm';

/** What holds for every job of a worker: languages, vehicles, hours, pay and perks. */
export function WorkerTraitsScreen() {
  const t = useText();
  const { lang } = useLanguage();
  const { goBack } = useNavigation();
  const stored = useItem(useAuth().user?.id, v3GetMyTraits);
  // Holds just the touched fields, so the others keep following the stored item, also after a
  // reload.
  const [changes, setChanges] = useState<Partial<TraitsForm>>({});
  // Counts keys, not differences: a field put back to its stored value still has its key here and
  // still counts as unsaved.
  const guard = useUnsavedGuard(Object.keys(changes).length > 0, { lang, kind: 'changes' });
  // The later spread wins, so `changes` of `{ languages: [] }` clears the stored languages and
  // leaves the other fields alone. Without a stored item this is falsy, which also hides the save
  // button.
  const form = stored.item && { ...traitsFormOf(stored.item), ...changes };
  // Binds one field for spreading into a picker. It is called on each render, even before the item
  // has loaded, hence the optional access to `form`. The update builds on `before`, so two edits
  // within one render don't overwrite each other.
  const answer = <Key extends keyof TraitsForm>(key: Key) => ({
    value: form?.[key] as TraitsForm[Key],
    onChange: (value: TraitsForm[Key]) => setChanges((before) => ({ ...before, [key]: value })),
  });
  const save = useAction(
    async () => {
      if (!form || !stored.item) return;
      // If this rejects, nothing below runs: the guard stays on and the edits stay in `changes`.
      await saveTraits(form, stored.item);
      // Looks at `changes.pay` and not `form.pay`, so saving new languages alone skips this step.
      if (changes.pay) await offerSameRate(changes.pay, stored.item.profile?.id, lang);
      // `changes` isn't emptied by saving, so the guard has to be told that leaving is fine now.
      guard.leave();
      showAlert(t('wtr_saved_title'), t('wtr_saved_msg'));
    },
    { title: t('wpc_could_not_save_title'), failed: t('wpc_try_again_moment') },
  );

  return (
    <Screen
      header={<AppHeader />}
      title={t('wtr_your_traits')}
      pad="md"
      gap="md"
      footer={
        form && (
          <PrimaryButton
            icon="checkmark"
            label={t('wtr_save_my_traits')}
            loading={save.busy}
            onPress={save.run}
            style={{ flex: 1 }}
          />
        )
      }
    >
      <LoadState
        status={stored.status}
        error={stored.error}
        onRetry={stored.reload}
        onBack={goBack}
        color={C.primaryDark}
      >
        <AccessGate inline min="l1" feature={t('wtr_access_feature')} />
        <Muted text={t('wtr_lead')} />
        <FormAccentProvider value={{ accent: C.primaryDark, tint: C.primarySoft }}>
          <Section title={t('wpc_languages_you_speak')} hint={t('wtr_languages_sub')}>
            <ChipMulti options={LANGUAGE_OPTIONS} {...answer('languages')} />
          </Section>
          <Section title={t('wtr_vehicles_title')} hint={t('wtr_vehicles_sub')}>
            <ChipMulti options={optionsIn(lang, VEHICLE_OPTIONS)} {...answer('vehicles')} />
          </Section>
          <Section title={t('wtr_shifts_title')}>
            <ChipMulti options={optionsIn(lang, SHIFT_OPTIONS)} {...answer('shifts')} />
          </Section>
          <Section title={t('wtr_available_for_title')}>
            <ChipMulti options={optionsIn(lang, AVAILABLE_FOR_OPTIONS)} {...answer('availableFor')} />
          </Section>
          <Section title={t('wtr_work_hours_title')}>
            <BubblePicker compact options={optionsIn(lang, WORK_HOURS_OPTIONS)} {...answer('workHours')} />
          </Section>
          <Section title={t('wtr_expected_pay_title')} hint={t('wtr_expected_pay_sub')}>
            <PaySlider {...answer('pay')} />
          </Section>
          <Section title={t('wtr_perks_title')} hint={t('wtr_perks_sub')}>
            <ChipMulti options={optionsIn(lang, PREF_OPTIONS)} {...answer('perks')} />
          </Section>
        </FormAccentProvider>
      </LoadState>
    </Screen>
  );
}
