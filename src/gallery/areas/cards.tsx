/*
 * Shows the module card in its layouts and edge cases, followed by the speech button and the
 * cached image. Two card inputs feed the card samples: `acts` adds the saved state and the press
 * handlers to one of them, and props written after the spread override single fields. Saved ids
 * and the last opened title live in `Cards`, so a press on one card can show up on others.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CachedImage } from '@/design/media/CachedImage';
import { COLOR } from '@/design/theme/theme';
import ModuleCard, { type ModuleCardInput } from '@/shared/cards/ModuleCard';
import { Speak } from '@/shared/speech/Speak';
import { Sample } from '../Sample';

const picture = (number: number) => `https://nuvato.example/picture-${number}`;

/**
 * The item type `{ id: number }` is what lets `onSave` take the id out of the item it is given.
 * The id must differ from that of `JOB`, since saving goes by id.
 */
const FLAT: ModuleCardInput<{ id: number }> = {
  module: 'rentals',
  item: { id: 1 },
  image: picture(1),
  title: 'विश्वविद्यालय के पास हवादार दो कमरों का अपार्टमेंट',
  headline: '₹12,000 / महीना',
  where: 'सिविल लाइंस, प्रयागराज',
  distance: '1.2 किमी',
  when: '3 दिन पहले',
  trust: { label: 'सत्यापित', tone: 'verified' },
  rating: 4,
  facts: ['अपार्टमेंट', 'इलेक्ट्रॉनिक्स', 'तीसरा'],
  photoCount: 5,
  badge: { text: 'किराये पर', icon: 'key', tone: 'attention' },
  speakText: 'दो कमरों का अपार्टमेंट, बारह हज़ार रुपये महीना, सिविल लाइंस',
};
/**
 * Has no image and sets `textLed` instead, so it covers the card without a picture.
 */
const JOB: ModuleCardInput<{ id: number }> = {
  module: 'jobs',
  item: { id: 2 },
  textLed: true,
  title: 'इलेक्ट्रीशियन चाहिए',
  headline: '₹700 / दिन',
  where: 'कटरा',
  when: 'अभी',
  trust: { label: 'नगर निगम', tone: 'official' },
  facts: ['बिजली का काम'],
  badge: { text: 'काम है', icon: 'briefcase' },
  speakText: 'इलेक्ट्रीशियन चाहिए, सात सौ रुपये दिन, कटरा',
};

export default function Cards() {
  // Holds ids, not cards: the samples made from `FLAT` share id 1 and turn saved together, as
  // those made from `JOB` do with id 2.
  const [saved, setSaved] = useState<number[]>([]);
  const [opened, setOpened] = useState('');
  // An input without an item falls back to id 0, which neither input uses, so it would show as not
  // saved.
  const acts = (card: typeof FLAT): typeof FLAT => ({
    ...card,
    isSaved: saved.includes(card.item?.id ?? 0),
    // Toggles by id and builds a new array so that React sees the change: from `[]`, saving id 1
    // gives `[1]`, saving it again gives `[]`.
    onSave: ({ id }) => setSaved(saved.includes(id) ? saved.filter((one) => one !== id) : [...saved, id]),
    onPress: () => setOpened(card.title ?? ''),
  });
  // Overrides must stay after the spread, or the values from `FLAT` would win. `null` there takes
  // away an inherited image, badge or speech text. The first sample's name doubles as the readout
  // of the last card pressed.
  return (
    <>
      <Sample name={opened ? `Opened: ${opened}` : 'ModuleCard'}>
        <ModuleCard {...acts(FLAT)} />
      </Sample>
      <Sample name="no picture, unavailable, text-led">
        <View style={{ gap: 12 }}>
          <ModuleCard
            {...acts(FLAT)}
            image={picture(0)}
            dimMedia
            badge={{ text: 'किराये पर उठ गया', tone: 'negative' }}
          />
          <ModuleCard {...acts(FLAT)} module="market" image={null} />
          <ModuleCard {...acts(JOB)} />
        </View>
      </Sample>
      <Sample name="layout row">
        <View style={{ gap: 12 }}>
          <ModuleCard {...acts(FLAT)} layout="row" />
          <ModuleCard {...acts(JOB)} layout="row" />
          <ModuleCard {...acts(FLAT)} layout="row" module="events" image={null} badge={null} speakText={null} />
        </View>
      </Sample>
      <Sample name="horizontal" bare>
        <ScrollView horizontal contentContainerStyle={{ gap: 12, paddingHorizontal: 12 }}>
          <ModuleCard {...acts(FLAT)} horizontal />
          <ModuleCard {...acts(JOB)} horizontal />
        </ScrollView>
      </Sample>
      <Sample name="Speak">
        <View style={{ gap: 12, alignItems: 'flex-start' }}>
          <Speak text={FLAT.speakText} />
          <Speak text={FLAT.speakText} variant="bar" label="अपनी लिस्टिंग सुनें और देखें कि सब ठीक है" />
        </View>
      </Sample>
      <Sample name="CachedImage">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <CachedImage source={{ uri: picture(3) }} style={{ width: 90, height: 90 }} />
          <CachedImage source={{ uri: picture(3) }} contentFit="contain" style={{ width: 90, height: 90 }} />
          <CachedImage style={{ width: 90, height: 90 }} />
          <CachedImage
            source={{ uri: 'https://nuvato.example/gone' }}
            fallback={<View style={{ width: 90, height: 90, backgroundColor: COLOR.brandTint }} />}
          />
        </View>
      </Sample>
    </>
  );
}
