/*
 * Lets the widgets of an owner's listings page be pressed without a backend. `Listings` keeps the
 * chosen chip and tab, the open menu, the state of the edit sheet and a readout of the last
 * action. A card hands its further actions to the menu, the edit action opens the sheet, and most
 * other presses write a word into `done`, shown in the name of the card sample.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Field } from '@/design/forms/onboardingUi';
import {
  ActionButton,
  EmptyBlock,
  InlineStats,
  LinkChip,
  LinkRow,
  type ListingAction,
  ListingCard,
  ModuleChips,
  Note,
  SkeletonCards,
  StatStrip,
  StatusTabs,
} from '@/design/listings/listingKit';
import { ActionMenu } from '@/design/overlays/ActionMenu';
import { Sheet } from '@/design/overlays/Sheet';
import { SpecChips } from '@/market/public/specDisplays';
import { Sample } from '../Sample';

/**
 * Used as the card's title, the menu's title, the sheet's subtitle and the starting description,
 * so one long text is tried in four places.
 */
const TITLE = 'हीरो स्प्लेंडर बाइक, बढ़िया हालत में, हेलमेट के साथ';

export default function Listings() {
  // Chip and tab move their own selection only; the cards below stay the same whichever is chosen.
  const [module, setModule] = useState('rentals');
  const [tab, setTab] = useState('live');
  // Holds the actions to list, not just a flag: an array opens the menu and `undefined` closes it.
  // An empty array would still open it, since `Boolean([])` is true.
  const [menu, setMenu] = useState<ListingAction[]>();
  // `open` and `busy` both keep the sheet visible; `busy` also marks the sheet and its save button
  // as working.
  const [sheet, setSheet] = useState<'open' | 'busy'>();
  const [done, setDone] = useState('');

  // Imitates a slow save: the sheet is busy for three seconds and then closes. The fields are
  // uncontrolled, with `defaultValue`, so what is typed isn't read here and the card keeps its
  // price.
  const save = () => {
    setSheet('busy');
    setTimeout(() => setSheet(undefined), 3000);
  };
  // Covers a plain action, one without `onPress`, one that can be repeated and a destructive one.
  // The stock action appends to the readout, so two presses from empty give "stock stock " and
  // show that both arrived.
  const actions: ListingAction[] = [
    { key: 'edit', label: 'बदलें', icon: 'create-outline', onPress: () => setSheet('open') },
    { key: 'unlist', label: 'सूची से हटाएँ', icon: 'eye-off-outline', tone: 'danger' },
    { key: 'stock', label: 'कितनी बची हैं, बदलें', icon: 'cube-outline', onPress: () => setDone((all) => `${all}stock `) },
    {
      key: 'delete',
      label: 'हमेशा के लिए मिटाएँ',
      icon: 'trash-outline',
      tone: 'danger',
      // Replaces the readout instead of adding to it, so earlier stock presses vanish from the
      // name.
      onPress: () => setDone('delete'),
    },
  ];
  // The three cards go from full to sparse: the first has picture, price, children and a menu, the
  // second has no title and a busy action, the third a disabled one. Among the chips, a count of 0
  // and a missing count are separate cases. Menu and sheet stand outside the samples because they
  // belong to the page's state, not to one card.
  return (
    <>
      <Sample name="ModuleChips, StatusTabs" bare>
        <ModuleChips
          value={module}
          onChange={setModule}
          modules={[
            { id: 'rentals', key: 'rentals', label: 'किराये पर', count: 3 },
            { id: 'market', key: 'market', label: 'बाज़ार', count: 0 },
            { id: 'events', key: 'events', label: 'इवेंट', count: 12 },
            { id: 'news', key: 'news', label: 'शहर की खबरें' },
          ]}
        />
        <StatusTabs
          value={tab}
          onChange={setTab}
          tabs={[
            { id: 'live', label: 'चालू', count: 3 },
            { id: 'ended', label: 'समय पूरा', count: 1 },
            { id: 'paused', label: 'रुकी हुई' },
            { id: 'review', label: 'जाँच में', count: 12 },
          ]}
        />
      </Sample>
      <Sample name="StatStrip, LinkRow" bare>
        <StatStrip
          title="इस महीने"
          right="120 NC कमाए"
          items={[
            { value: 24, label: 'बार देखा गया' },
            { value: 3, label: 'पूछताछ' },
            { value: '₹12,500', label: 'किराया मिला' },
          ]}
        />
        <LinkRow icon="swap-horizontal" label="मेरे सौदे और भेजे गए प्रस्ताव" onPress={() => setDone('deals')} />
      </Sample>
      <Sample name={`ListingCard with InlineStats, Note, ActionMenu and Sheet · ${done}`} bare>
        <ListingCard
          moduleKey="rentals"
          image="https://nuvato.example/picture-1"
          status={{ tone: 'live', label: 'चालू है' }}
          title={TITLE}
          price="₹400 रोज़"
          meta="सिविल लाइंस · 12 दिन बाकी"
          onPress={() => setDone('card')}
          actions={actions}
          onMore={setMenu}
        >
          <InlineStats
            items={[
              { icon: 'eye-outline', value: 24, label: 'बार देखा' },
              { icon: 'chatbubble-outline', value: 3, label: 'पूछताछ' },
            ]}
          />
          <Note tone="coin" text="यह लिस्टिंग 3 दिन में हट जाएगी। आगे रखने के 20 NC लगेंगे।" />
        </ListingCard>
        <ListingCard
          moduleKey="market"
          status={{ tone: 'review', label: 'जाँच में है' }}
          actions={[
            { key: 'relist', label: 'फिर लगाएँ', tone: 'primary', icon: 'refresh' },
            { key: 'busy', label: 'सेव करें', busy: true },
          ]}
        />
        <ListingCard
          moduleKey="events"
          status={{ tone: 'problem', label: 'नामंज़ूर' }}
          title="दीवाली मेला"
          actions={[{ key: 'again', label: 'फिर भेजें', disabled: true }]}
        />
      </Sample>
      <Sample name="LinkChip, Note">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          <LinkChip icon="briefcase" label="काम की पोस्ट (2)" onPress={() => setDone('jobs')} />
          <LinkChip icon="storefront" label="मेरी जगहें (1)" onPress={() => setDone('places')} />
        </View>
        <Note text="बदलाव दोबारा जाँचे जाएँगे।" style={{ marginVertical: 8 }} />
        <Note tone="danger" icon="alert-circle" text="यह पोस्ट हटा दी गई है।" />
      </Sample>
      <Sample name="EmptyBlock, SkeletonCards" bare>
        <EmptyBlock
          moduleKey="rentals"
          title="अभी कुछ किराये पर नहीं है"
          body="जो चीज़ रोज़ काम नहीं आती, उसे किराये पर दें।"
          ctaLabel="किराये पर दें"
          onCta={() => setDone('rent out')}
        />
        <SkeletonCards count={2} />
        <SpecChips
          fields={[
            { id: 'brand', value: 'Hero' },
            { id: 'km_driven', value: 18000, unit: 'km', icon: 'speedometer-outline' },
          ]}
        />
      </Sample>

      <ActionMenu visible={Boolean(menu)} onClose={() => setMenu(undefined)} title={TITLE} actions={menu} />
      <Sheet
        visible={Boolean(sheet)}
        onClose={() => setSheet(undefined)}
        title="लिस्टिंग बदलें"
        subtitle={TITLE}
        busy={sheet === 'busy'}
        footer={
          <ActionButton a={{ key: 'save', label: 'सेव करें', tone: 'primary', busy: sheet === 'busy', onPress: save }} />
        }
      >
        <Field label="एक दिन का किराया" suffix="₹" defaultValue="400" keyboardType="number-pad" />
        <Field label="ब्योरा" defaultValue={TITLE} multiline numberOfLines={3} />
      </Sheet>
    </>
  );
}
