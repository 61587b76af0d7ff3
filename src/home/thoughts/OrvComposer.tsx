/*
 * Collects the words, kind, audience and anonymity of a post and sends them with createSocialPost.
 * The outer component only gives the form a new key at each opening, which is what empties it. A
 * named post is sent straight from the header button, while an anonymous one first goes through
 * AnonymityNotice, whose agreement starts the same action with `ack` set. A failure leaves the
 * form open with its words and an error; success, or the news that an earlier try got through,
 * tells the parent and closes.
 */
import { useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Input } from '@/design/basics/Input';
import { Scroll } from '@/design/basics/Scroll';
import { Row, Stack } from '@/design/basics/Stack';
import { SwitchRow } from '@/design/basics/SwitchRow';
import { Text } from '@/design/basics/Text';
import { askToDiscard } from '@/design/forms/askToDiscard';
import { useLanguage } from '@/design/language/language';
import { SafeBottomSheet } from '@/design/overlays/SafeBottomSheet';
import { useText } from '@/design/texts/homeWidgets';
import { useAccessibility } from '@/design/theme/accessibility';
import { COLOR, RADIUS, SPACE } from '@/design/theme/theme';
import { generateUuid } from '@/lib/analytics';
import {
  createSocialPost,
  SOCIAL_AUDIENCE,
  SOCIAL_BODY_MAX,
  type SocialAudience,
  type SocialPostKind,
  socialErrorText,
} from '@/lib/api/home/socialApi';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { useNeighborhoods } from '@/shared/city/useNeighborhoods';
import { AnonymityNotice } from './AnonymityNotice';
import { NeighborhoodSelect } from './NeighborhoodSelect';
import { AUDIENCES } from './thoughtRules';
import { useOpenings } from './useOpenings';

/**
 * The parent owns `visible`: the form asks to be closed through onClose and never hides itself.
 */
type Props = {
  visible: boolean;
  cityId: string | null;
  cityName?: string;
  initialKind?: SocialPostKind;
  /** Without an id an earlier try was posted. */
  onPosted?(kind: SocialPostKind, id?: string): void;
  onClose(): void;
};

/**
 * `as const` keeps the kinds and labels as literal types, so that they fit setKind and t without a
 * cast.
 */
const KINDS = [
  { kind: 'thought', icon: 'chatbubble-ellipses-outline', label: 'x_orv_composer_thought' },
  { kind: 'question', icon: 'help-circle-outline', label: 'x_orv_composer_ask_locals' },
] as const;

/** A little more than fits can be typed, so that the counter shows by how much to shorten. */
const MOST_TYPED = SOCIAL_BODY_MAX + 20;

/** The sheet in which somebody writes a thought or a question. It is empty at every opening. */
export function OrvComposer(props: Props) {
  // The key depends on the kind as well, so a change of initialKind while the sheet is open also
  // starts an empty form. From closed, 'thought' makes the count 1, closing leaves it at 1, and
  // the next opening makes it 2.
  return <Composer key={useOpenings(props.visible ? (props.initialKind ?? 'thought') : null)} {...props} />;
}

function Composer({ visible, cityId, cityName, initialKind = 'thought', onPosted, onClose }: Props) {
  const t = useText();
  const { lang } = useLanguage();
  const { scale } = useAccessibility();
  const [text, setText] = useState('');
  // initialKind is only the first value; the tabs change the kind from then on without touching
  // the words.
  const [kind, setKind] = useState(initialKind);
  const [audience, setAudience] = useState<SocialAudience>('city');
  // The city is stored along with the neighbourhood, so that a choice made for one city doesn't
  // count for another.
  const [picked, setPicked] = useState<{ cityId: string | null; id: string }>();
  const [isAnonymous, setAnonymous] = useState(false);
  const [isNoticeShown, setNoticeShown] = useState(false);
  const [error, setError] = useState<string>();

  // With null for the city while the sheet is hidden. Where `isNone` is set, the neighbourhood
  // audience isn't offered below.
  const { isNone } = useNeighborhoods(visible ? cityId : null);

  const isQuestion = kind === 'question';
  // Counts the text as typed, with spaces at its ends, although the body is trimmed before it is
  // sent. As MOST_TYPED allows 20 more than the limit, this goes down to -20.
  const remaining = SOCIAL_BODY_MAX - text.length;
  // Null unless the audience is the neighbourhood and the pick was made for the present city. The
  // pick itself is kept, so switching to the whole city and back brings it up again.
  const neighborhoodId = audience === 'neighborhood' && picked?.cityId === cityId ? picked.id : null;
  // Blank words, words beyond the limit, or a neighbourhood audience without a neighbourhood keep
  // the button disabled. Exactly at the limit, with 0 remaining, posting is still possible.
  const isPostable = text.trim() !== '' && remaining >= 0 && (audience !== 'neighborhood' || neighborhoodId !== null);
  const title = t(isQuestion ? 'x_orv_composer_ask_locals' : 'x2_orv_composer_share_a_thought');

  // Made once per opening and sent with every try, so a repeated try carries the same key as the
  // one before. Making it inside the action would give each try a key of its own, and the
  // `already_posted` case below relies on tries belonging together.
  const [formKey] = useState(generateUuid);
  // `ack` is true only when the notice was agreed to; the header button passes false, and only for
  // posts that aren't anonymous.
  const submit = useAction(async (ack: boolean) => {
    setError(undefined);
    const body = text.trim();
    const post = { body, audience, cityId, neighborhoodId, isAnonymous, postKind: kind };
    const posted = await createSocialPost({ ...post, ack, formKey });
    // Before the result is looked at, as the error appears in the sheet, which the notice would
    // cover.
    setNoticeShown(false);
    // The answer to an earlier try got lost, and the words were changed since.
    const isEarlier = !posted.ok && posted.error === 'already_posted';
    // Not treated as a failure: the alert explains that the earlier words were posted, and the
    // code goes on to close the sheet. Any other error returns here, so the words stay for another
    // try.
    if (isEarlier) showAlert(t('ps_earlier_title'), t('ps_earlier_body'));
    else if (!posted.ok) return setError(socialErrorText(posted.error, lang));
    // Without an id the parent learns that something was posted, but not which post it is.
    onPosted?.(kind, posted.ok ? posted.id : undefined);
    onClose();
  });

  // Anonymous posts can't go to friends, and that chip disappears with the switch. Without the
  // reset, 'friends' would stay selected unseen and be sent. Switching back off doesn't restore
  // it.
  function switchAnonymous(isOn: boolean) {
    setAnonymous(isOn);
    if (isOn && audience === 'friends') setAudience('city');
  }

  /** A touch beside the sheet, as to put the keyboard away, must not cost the words. */
  function closeUnlessWritten() {
    // Nothing is asked if there is nothing to lose, or if the words are already being sent. Only
    // the text counts here: a changed audience or kind is dropped without a question.
    if (text.trim() === '' || submit.busy) return onClose();
    askToDiscard(onClose, { lang });
  }

  // The scroll view may shrink but not grow, which keeps the header and the error in view when the
  // keyboard takes up room. The notice sits inside the sheet and shares its busy state, so that
  // both buttons show the same action.
  return (
    <SafeBottomSheet visible={visible} label={title} showCloseButton={false} noScroll onClose={closeUnlessWritten}>
      <Row gap="sm" padY="xs">
        <Button look="text" padX={0} color={COLOR.body} label={t('cancel')} onPress={closeUnlessWritten} />
        <Text heading grow size="title" weight={900} align="center">
          {title}
        </Text>
        <Button
          label={t(isQuestion ? 'x2_orv_composer_ask' : 'x2_orv_composer_post')}
          disabled={!isPostable}
          busy={submit.busy}
          onPress={() => (isAnonymous ? setNoticeShown(true) : submit.run(false))}
        />
      </Row>
      <Scroll
        style={{ flexGrow: 0, flexShrink: 1 }}
        contentContainerStyle={{ gap: SPACE.md, paddingVertical: SPACE.md }}
      >
        <Row wrap gap="sm" role="tablist">
          {KINDS.map((tab) => (
            <Chip
              key={tab.kind}
              role="tab"
              icon={tab.icon}
              label={t(tab.label)}
              active={kind === tab.kind}
              activeColor={COLOR.brandDeep}
              onPress={() => setKind(tab.kind)}
            />
          ))}
        </Row>
        <Stack pad="lg" gap="xs" radius={RADIUS.md} background={COLOR.bg} border={COLOR.lineStrong}>
          <Input
            multiline
            autoFocus
            size="title"
            maxLength={MOST_TYPED}
            placeholder={
              isQuestion
                ? t('x2_orv_composer_ask_locals_in_anything', { v: cityName || t('x2_orv_composer_this_city') })
                : t('x2_orv_composer_what_s_happening_in', { v: cityName || t('x2_orv_composer_your_city') })
            }
            value={text}
            onChangeText={setText}
            style={{ minHeight: scale(88) }}
          />
          <Text size="label" align="right" tone={remaining < 0 ? 'dangerDark' : 'muted'}>
            {t('x_orv_composer_characters_left', { remaining })}
          </Text>
        </Stack>
        <Text size="label" weight={800} tone="muted">
          {t('x_orv_composer_who_can_see_this')}
        </Text>
        <Row wrap gap="sm">
          {Object.values(SOCIAL_AUDIENCE)
            .filter((choice) => !(isAnonymous && choice === 'friends') && !(isNone && choice === 'neighborhood'))
            .map((choice) => (
              <Chip
                key={choice}
                role="radio"
                icon={AUDIENCES[choice].icon}
                label={t(choice === 'city' ? 'x2_orv_composer_whole_city' : AUDIENCES[choice].label)}
                active={audience === choice}
                activeColor={COLOR.brandDeep}
                onPress={() => setAudience(choice)}
              />
            ))}
        </Row>
        {audience === 'neighborhood' && (
          <NeighborhoodSelect cityId={cityId} chosen={neighborhoodId} onChoose={(id) => setPicked({ cityId, id })} />
        )}
        <Row gap="md">
          <IconTile
            name="eye-off"
            color={isAnonymous ? COLOR.onDark : COLOR.muted}
            background={isAnonymous ? COLOR.ink800 : COLOR.fill}
          />
          <Stack grow>
            <SwitchRow
              title={t('x_orv_composer_post_anonymously')}
              body={t('x_orv_composer_hidden_from_others_no_contact')}
              value={isAnonymous}
              onChange={switchAnonymous}
            />
          </Stack>
        </Row>
      </Scroll>
      {/* Outside of what scrolls, or the keyboard would hide it. */}
      {error && (
        <Row role="alert" gap="sm" pad="md" radius={RADIUS.sm} background={COLOR.dangerTint}>
          <Icon name="alert-circle" size={18} tone="dangerDark" />
          <Text grow size="meta" weight={600} tone="dangerDark">
            {error}
          </Text>
        </Row>
      )}
      <AnonymityNotice
        visible={isNoticeShown}
        busy={submit.busy}
        onAgree={() => submit.run(true)}
        onClose={() => setNoticeShown(false)}
      />
    </SafeBottomSheet>
  );
}
