/*
 * Lays out the building blocks of an item's page with fixed content: media, badges, facts,
 * sections, standing notes and the buttons of the bottom bar. Most presses lead to `nothing`; the
 * save button alone changes state, so it can be seen in both its forms.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { BarStep } from '@/design/detail/BarStep';
import { Badge, BarButton, FactChips, LinkLine, Rows, Section, Standing, Words } from '@/design/detail/detailKit';
import { ItemMedia } from '@/design/media/ItemMedia';
import type { MediaItem } from '@/design/media/MediaLightbox';
import { COLOR, MODULE } from '@/design/theme/theme';
import { Sample } from '../Sample';

/**
 * A video sits between two photos, so moving through the media passes from one type to the other
 * and back. The video brings its own `thumb`, a still picture apart from the film.
 */
const MEDIA: MediaItem[] = [
  { type: 'photo', uri: 'https://nuvato.example/picture-1' },
  { type: 'video', uri: 'https://nuvato.example/film.mp4', thumb: 'https://nuvato.example/picture-2' },
  { type: 'photo', uri: 'https://nuvato.example/picture-3' },
];
/**
 * The blocks take their accent as a prop and aren't told the module, so the events colour is read
 * once here and passed to those that need it.
 */
const { dark } = MODULE.events;

/** What the page of an item is made of. */
export default function Detail() {
  // Drives four props of the save button at once. While `false` it has the outline heart and no
  // colour of its own; a press gives the filled heart, the danger colour, the other label and
  // `selected`.
  const [saved, setSaved] = useState(false);
  const nothing = () => {};
  // Samples marked `bare` get no side padding from `Sample`, which is why the badge row sets its
  // own. Tones come in two sorts: `FactChips` takes a colour value, while `Rows` and `Standing`
  // take a name such as `danger` or `info`. The quiet `BarStep` has no visible label, so its
  // `a11y` text is what a screen reader has to go by.
  return (
    <>
      <Sample name="ItemMedia" bare>
        <ItemMedia media={MEDIA} />
      </Sample>
      <Sample name="Badge, FactChips" bare>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 8 }}>
          <Badge icon="musical-notes" label="लोकगीत" color={dark} />
          <Badge icon="shield-checkmark" label="सत्यापित" color={COLOR.successDark} />
        </View>
        <FactChips
          facts={[
            { key: 'now', icon: 'ellipse', label: 'अभी चल रहा है', tone: COLOR.successDark },
            { key: 'place', icon: 'location-outline', label: 'संगम के पास', tone: dark },
            { key: 'price', icon: 'ticket-outline', label: 'मुफ़्त', tone: COLOR.warn },
          ]}
        />
      </Sample>
      <Sample name="Section with Rows, Words and LinkLine" bare>
        <Section title="कार्यक्रम का समय">
          <Rows
            rows={[
              { key: 'today', label: 'शनिवार · आज', text: 'शाम 6 से रात 10 बजे', marked: true },
              { key: 'tomorrow', label: 'रविवार', text: 'बंद', tone: 'danger' },
            ]}
          />
        </Section>
        <Section title="सुविधाएँ">
          <Words words={['पार्किंग', 'पीने का पानी', 'बैठने की जगह']} />
        </Section>
        <Section title="संपर्क">
          <LinkLine icon="call" note="आयोजक" label="98765 43210" color={dark} onPress={nothing} />
        </Section>
      </Sample>
      <Sample name="Standing">
        <Standing icon="person" tone="info" title="यह आपका इवेंट है" body="आपको सब कुछ बिना पैसे दिए दिखता है।" />
        <Standing icon="lock-open" tone="success" title="अभी 29 दिन और अनलॉक है" body="25 जनवरी तक" />
      </Sample>
      <Sample name="BarStep">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <BarStep quiet icon="chatbubble-ellipses" color={dark} a11y="चैट देखें" onPress={nothing} />
          <BarStep icon="paper-plane" color={dark} label="किराये पर माँगें" note="मालिक को अनुरोध जाएगा" onPress={nothing} />
        </View>
      </Sample>
      <Sample name="BarButton">
        <View style={{ flexDirection: 'row' }}>
          <BarButton
            icon={saved ? 'heart' : 'heart-outline'}
            label={saved ? 'सेव है' : 'सेव करें'}
            color={saved ? COLOR.danger : undefined}
            selected={saved}
            onPress={() => setSaved(!saved)}
          />
          <BarButton icon="share-social" label="शेयर" onPress={nothing} />
          <BarButton icon="navigate" label="रास्ता" busy onPress={nothing} />
        </View>
      </Sample>
    </>
  );
}
