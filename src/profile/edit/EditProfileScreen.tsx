import { useState } from 'react';
import { LONGEST } from '@/constants/longest';
import { Button } from '@/design/basics/Button';
import { ChipChoice } from '@/design/basics/ChipChoice';
import { InfoNote } from '@/design/basics/InfoNote';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useFormState } from '@/design/forms/useFormState';
import { useUnsavedGuard } from '@/design/forms/useUnsavedGuard';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/profile';
import { COLOR } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { type EditableProfile, getEditableProfile, updateMyProfile } from '@/lib/api/profile';
import { useAction } from '@/lib/loading/useAction';
import { useItem } from '@/lib/loading/useItem';
import { showAlert } from '@/platform/alert';
import AppHeader from '@/shared/header/AppHeader';
import { VoiceField } from '@/shared/speech/VoiceField';
import { useAuth } from '@/state/AuthProvider';
import { profileStore } from '@/state/profileStore';
import { AvatarButton } from '../Avatar';
import { GENDERS } from '../genders';
import { useAvatarPicker } from '../useAvatarPicker';

const NAME_LENGTH = { least: 2, most: 60 };
const LONGEST_BIO = LONGEST['profiles.bio'];
const TWO_A_ROW = { flexGrow: 1, flexBasis: '40%', justifyContent: 'center' } as const;

export function EditProfileScreen() {
  useScreenTrack('edit_profile', 'profile');
  const t = useText();
  const { user } = useAuth();
  const { item, status, error, reload } = useItem(user?.id, user ? getEditableProfile : null);
  // No form without what is stored: saving an empty one would wipe the bio.
  if (item && user) return <ProfileForm userId={user.id} stored={item} />;
  return (
    <Screen header={<AppHeader />} title={t('epx_edit_profile')}>
      <LoadState status={status} error={error} onRetry={reload} />
    </Screen>
  );
}

function ProfileForm({ userId, stored }: { userId: string; stored: EditableProfile }) {
  const { lang } = useLanguage();
  const t = useText();
  const [fullName, setFullName] = useFormState('name', stored.full_name ?? '');
  const [bio, setBio] = useFormState('bio', stored.bio ?? '');
  const [gender, setGender] = useFormState('gender', stored.gender);
  const [avatarUrl, setAvatarUrl] = useState(stored.avatar_url);
  const isChanged = fullName !== (stored.full_name ?? '') || bio !== (stored.bio ?? '') || gender !== stored.gender;
  const guard = useUnsavedGuard(isChanged, { lang, kind: 'changes' });

  const photo = useAvatarPicker({
    unreadable: [t('epx_couldn_t_read_that_photo'), t('epx_please_pick_a_different_photo')],
    failed: [t('epx_photo_not_uploaded'), t('epx_please_try_again')],
    onChanged(url) {
      setAvatarUrl(url);
      showAlert(t('epx_done'), t('epx_photo_updated'));
    },
  });

  const save = useAction(
    async () => {
      const name = fullName.trim();
      if (!name) return showAlert(t('epx_name_required'), t('epx_please_enter_your_name'));
      if (name.length < NAME_LENGTH.least || name.length > NAME_LENGTH.most)
        return showAlert(t('epx_check_the_name'), t('epx_name_must_be_2_to'));
      await updateMyProfile({ full_name: name, bio: bio.trim().slice(0, LONGEST_BIO), gender: gender ?? undefined });
      guard.allow();
      profileStore.refresh(userId).catch(() => {});
      showAlert(t('epx_saved'), t('epx_profile_updated'), [{ text: t('ok'), onPress: guard.leave }]);
    },
    { title: t('epx_couldn_t_save'), failed: t('epx_please_try_again') },
  );
  const dictated = { append: true, lang: lang === 'hi' ? 'hi-en' : 'en', disabled: save.busy };

  return (
    <Screen
      header={<AppHeader />}
      title={t('epx_edit_profile')}
      right={<Button color={COLOR.brand} label={t('epx_save')} busy={save.busy} onPress={() => save.run()} />}
    >
      <Stack align="center" gap="sm">
        <AvatarButton size={100} uri={avatarUrl} busy={photo.uploading} onPress={photo.choose} />
        <Text size="meta" tone="muted">
          {t('epx_tap_to_change_photo')}
        </Text>
      </Stack>
      <Stack gap="sm">
        <Text weight={800}>{t('epx_full_name')}</Text>
        <VoiceField
          {...dictated}
          label={t('epx_full_name')}
          placeholder={t('epx_your_name')}
          helpText={t('epx_tap_the_mic_to_speak')}
          maxLength={NAME_LENGTH.most}
          value={fullName}
          onChange={setFullName}
        />
      </Stack>
      <Stack gap="sm">
        <Text weight={800}>{t('epx_bio')}</Text>
        <VoiceField
          {...dictated}
          multiline
          label={t('epx_bio')}
          placeholder={t('epx_tell_people_about_yourself')}
          maxLength={LONGEST_BIO}
          inputStyle={{ minHeight: 80, maxHeight: 150 }}
          value={bio}
          onChange={setBio}
        />
        <Text size="label" tone="muted" align="right">{`${bio.length}/${LONGEST_BIO}`}</Text>
      </Stack>
      <ChipChoice<string>
        label={t('epx_gender')}
        style={TWO_A_ROW}
        options={GENDERS.map((choice) => ({ ...choice, label: choice[lang] }))}
        value={gender}
        onChange={setGender}
      />
      <InfoNote text={t('epx_email_phone_and_city_can')} />
    </Screen>
  );
}
