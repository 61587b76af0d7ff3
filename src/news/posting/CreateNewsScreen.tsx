/*
 * Builds the screen on which a resident fills in, previews and sends a news post. It first reads
 * the author's home city, then hands the city's id to useCreateNews, which supplies the form, the
 * media, the problem to show and the functions that change or send them. The sections below get
 * values from that one form and return partial changes through `change`. After a successful post a
 * sheet opens, from which the author goes on to the post, to their own listings or away.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { Button } from '@/design/basics/Button';
import { Field } from '@/design/basics/Field';
import NO_AUTOFILL, { counted } from '@/design/basics/inputPresets';
import { Screen } from '@/design/basics/Screen';
import { Spinner } from '@/design/basics/Spinner';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Asked, Places, useQuestions } from '@/design/forms/Asked';
import { PostedSheet } from '@/design/forms/PostedSheet';
import { friendlyError, isOffline } from '@/design/language/friendlyError';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/news';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';
import { useScreenTrack } from '@/lib/analytics';
import { cityName } from '@/lib/api/city';
import { useItem } from '@/lib/loading/useItem';
import AppHeader from '@/shared/header/AppHeader';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { BeforeYouPost } from '@/shared/posting/BeforeYouPost';
import { MissingLine } from '@/shared/posting/MissingLine';
import { useAuth } from '@/state/AuthProvider';
import { Banner } from '../Banner';
import { CategorySection } from './CategorySection';
import { useFormText } from './createNewsStrings';
import { EvidenceSection } from './EvidenceSection';
import { LocationLine } from './LocationLine';
import { NewsPreview } from './NewsPreview';
import { NEWS_MAX_DESC_LEN, NEWS_MAX_TITLE_LEN } from './newsForm';
import { PostingRules } from './PostingRules';
import { readPostingCity } from './readPostingCity';
import { useCreateNews } from './useCreateNews';

const { dark } = MODULE.news;

/** A resident writes one piece of news for their own city. */
export function CreateNewsScreen() {
  const navigation = useNavigation();
  const t = useFormText();
  const common = useText();
  const { lang } = useLanguage();
  // The user's id is part of the request, so the city belongs to whoever is signed in. With nobody
  // signed in the id is undefined.
  const home = useItem([useAuth().user?.id], readPostingCity);
  // The form may have sent its author away to choose a home city.
  useReloadOnReturn(home);
  // Until the city is read, and also when reading it fails, item is absent: cityId and city are
  // then undefined and localities is an empty list, so the sections below need no check of their
  // own.
  const { cityId, city, localities = [] } = home.item ?? {};
  const { form, change, missing, media, problem, infoText, posting, posted, onPost, leave } = useCreateNews(cityId);
  const [previewOpen, setPreviewOpen] = useState(false);
  useScreenTrack('city_news_post', 'city_news');

  // The banners stand on top, and the button that leads to them at the very bottom.
  const scroll = useRef<ScrollView>(null);
  // Both the questions and the scroll effect work on this one ref. `places` goes to the provider
  // around the form, and `lead` is called with the missing answer when its line is pressed. The
  // names given to Asked there, such as "category" or "title", tell the questions apart.
  const { places, lead } = useQuestions(scroll);
  // Runs when a problem arrives and when posting starts, so the author sees the banner although
  // the pressed button is far below. When posting ends without a problem both are falsy and the
  // page stays where it is. The ref is empty while the spinner is shown, hence the optional call.
  useEffect(() => {
    if (problem || posting) scroll.current?.scrollTo({ y: 0, animated: true });
  }, [problem, posting]);

  // This return has to stay below all the hooks, since React needs the same hooks in the same
  // order on each render. What those hooks hold, the form included, outlasts a spinner shown
  // during a reload. Only loading stops here: a failed read goes on to the form, with a banner on
  // top.
  if (home.status === 'loading')
    return (
      <Screen header={<AppHeader />}>
        <Spinner color={MODULE.news.accent} label={t('loading')} />
      </Screen>
    );

  // Without the profile nobody knows whether there is a home city.
  const isUnknown = home.status === 'failed';
  // With the profile unread, pressing post reads it again instead of sending a post that has no
  // known city.
  const post = isUnknown ? home.reload : onPost;
  // Shared by the button in the header and the one at the bottom, so both are busy and disabled
  // together. Neither can be pressed before the author has ticked the agreement.
  const postButton = { color: dark, busy: posting, disabled: !form.agreed, onPress: () => void post() };
  // Replacing takes the form off the stack, so going back from the new screen doesn't return to a
  // form that has already been sent.
  const replaceWith = (...screen: Parameters<typeof StackActions.replace>) =>
    navigation.dispatch(StackActions.replace(...screen));

  // The city's label falls back in steps: its name in the reader's language, then the bare cityId
  // when there is no city record, then a dash. The hint to set a home city needs a profile that
  // was read and has no cityId; after a failed read only the error banner shows, because the city
  // may well exist.
  return (
    <Screen
      header={<AppHeader />}
      title={t('headerTitle')}
      right={<Button label={t('post')} {...postButton} style={{ marginVertical: -6 }} />}
      scrollProps={{ ref: scroll }}
    >
      {isUnknown && (
        <Banner
          announced
          tone="danger"
          text={isOffline(home.error) ? friendlyError(home.error, lang) : t('profileLoadError')}
        >
          <Button look="outlined" color={dark} label={common('try_again_short')} onPress={home.reload} />
        </Banner>
      )}
      {problem && (
        <Banner announced tone="danger" text={problem.text}>
          {problem.next === 'verify' && (
            <Button
              color={COLOR.dangerDark}
              label={t('verifyNow')}
              onPress={() => navigation.navigate('VerifyAccount')}
            />
          )}
          {problem.next === 'pressAgain' && <Text leading={1.4}>{common('cnx_press_again')}</Text>}
        </Banner>
      )}
      <BeforeYouPost module="news" />
      {infoText ? <Banner announced tone="success" text={infoText} /> : null}

      <LocationLine
        cityId={cityId}
        city={city ? cityName(city, lang) : (cityId ?? '—')}
        localities={localities}
        locality={form.locality}
        onChange={(locality) => change({ locality })}
      />
      {!cityId && !isUnknown && (
        <Banner tone="info" text={t('homeCityMissing')}>
          <Button color={dark} label={t('setHomeCity')} onPress={() => navigation.navigate('Profile')} />
        </Banner>
      )}
      <Places value={places}>
        <Asked name="category">
          <CategorySection chosen={form.categoryKey} onChange={change} />
        </Asked>
        <EvidenceSection media={media} />
        <Asked name="title">
          <Field
            {...NO_AUTOFILL}
            {...counted(form.title, NEWS_MAX_TITLE_LEN)}
            label={t('headline')}
            placeholder={t('headlinePlaceholder')}
            value={form.title}
            onChangeText={(title) => change({ title })}
          />
        </Asked>
        <Asked name="description">
          <Field
            {...NO_AUTOFILL}
            {...counted(form.description, NEWS_MAX_DESC_LEN)}
            multiline
            label={t('details')}
            placeholder={t('detailsPlaceholder')}
            value={form.description}
            onChangeText={(description) => change({ description })}
            inputStyle={{ minHeight: 130 }}
          />
        </Asked>
        <PostingRules agreed={form.agreed} onChange={change} />
      </Places>
      {missing?.field ? (
        <Stack radius={RADIUS.sm} style={{ overflow: 'hidden' }}>
          <MissingLine missing={missing} onPress={() => lead(missing)} />
        </Stack>
      ) : null}
      <Row gap="md">
        <Button
          size="large"
          look="outlined"
          icon="eye-outline"
          color={dark}
          label={t('preview')}
          onPress={() => setPreviewOpen(true)}
        />
        <Button grow size="large" label={t('postNews')} {...postButton} />
      </Row>

      <NewsPreview
        visible={previewOpen}
        cityId={cityId}
        form={form}
        media={media}
        onClose={() => setPreviewOpen(false)}
      />
      <PostedSheet
        visible={Boolean(posted)}
        moduleKey="news"
        live={posted?.live}
        onView={() => replaceWith('NewsDetail', { postId: posted?.postId })}
        onMine={() => replaceWith('Listings', { module: 'news' })}
        onDone={leave}
      />
    </Screen>
  );
}
