/*
 * Lets a person pin a place by the phone's position, by picking on the map or by typing, and edit
 * the address that goes with it. The three ways meet in useLocationPin, which owns pin, address
 * and region and calls onChange; the components here draw that state and put failures into words.
 * A failed position search that was asked for ends in an alert, a failed typed one in the error of
 * its field. Map and fields stay usable during a search, and a pin moved meanwhile wins over its
 * answer.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { showAlert } from '@/platform/alert';
import { canFindAddresses } from '@/platform/position';
import { Field } from '../basics/Field';
import { Icon } from '../basics/Icon';
import { Row, Stack } from '../basics/Stack';
import { Text } from '../basics/Text';
import { ActionButton } from '../listings/listingKit';
import { at } from '../texts/common';
import { COLOR, RADIUS, SPACE, TYPE } from '../theme/theme';
import { MapFrame } from './MapFrame';
import { type NotFound, type PinnedLocation, useLocationPin } from './useLocationPin';

/**
 * Passed on so that users of the step can take the type from here as well.
 */
export type { PinnedLocation };

type Props = {
  initialLat?: number | null;
  initialLng?: number | null;
  initialAddress?: string;
  /**
   * Called when a pin is set, again if an address is then found for it, and on each edit of the
   * address while there is a pin. It never gets null: taking a place away is up to the parent.
   */
  onChange: (location: PinnedLocation) => void;
  /** Hears every address that is typed, also while there is no pin. */
  onTypeAddress?: (address: string) => void;
  /** Between these two a finger is on the map, and the page around it should not scroll. */
  onMapTouchStart?: () => void;
  /**
   * Also called when the touch is cancelled; otherwise a parent that stops scrolling on touch
   * start would never hear that it may scroll again.
   */
  onMapTouchEnd?: () => void;
  /**
   * Heard from the address field only, not from the field for a typed place.
   */
  onInputFocus?: () => void;
  lang?: string;
};

/** A pin on a map and its address. Without a start it looks for the person. */
export function MapLocationStep({
  initialLat,
  initialLng,
  initialAddress = '',
  onChange,
  onTypeAddress,
  onMapTouchStart,
  onMapTouchEnd,
  onInputFocus,
  lang = 'en',
}: Props) {
  const start = initialLat && initialLng ? { lat: initialLat, lng: initialLng } : undefined;
  // The hook copies start and initialAddress into its state on mount. A parent that feeds the
  // reported place back in through the initial props therefore doesn't move the pin.
  const located = useLocationPin({ start, initialAddress, onChange, onTypeAddress });
  // Picking on the map sets the pin and leaves region alone; a search that finds a place sets
  // both.
  const { region, pin, self, address, searching, ...actions } = located;

  // Three outcomes: true needs no word, false means there was no permission, and an error means
  // the position couldn't be had. If the pin was moved during the search, goTo answers true and
  // swallows a late error, so no alert comes up for a search that no longer matters.
  async function findSelf() {
    try {
      const allowed = await actions.moveToSelf();
      if (!allowed) showAlert(at('ml_perm_title', lang), at('ml_perm_msg', lang));
    } catch {
      // The phone gives its reason in English only.
      showAlert(at('ml_gps_fail_title', lang), at('ml_gps_fail_msg', lang));
    }
  }

  return (
    <Stack gap="md">
      <Row gap="sm">
        <Icon name="location" size={22} tone="brand" />
        <Text heading grow size="h3" weight={900}>
          {at('ml_title', lang)}
        </Text>
      </Row>
      <Text leading={1.45} tone="muted">
        {at('ml_sub', lang)}
      </Text>
      {searching === 'first' && (
        <Row accessibilityLiveRegion="polite" gap="md" pad="md" radius={RADIUS.sm} background={COLOR.brandTint}>
          <ActivityIndicator aria-hidden size="small" color={COLOR.brand} />
          <Text grow leading={1.45}>
            {at('ml_finding', lang)}
          </Text>
        </Row>
      )}
      <ActionButton
        a={{
          key: 'gps',
          icon: 'locate',
          label: at(pin ? 'ml_refetch_gps' : 'ml_use_gps', lang),
          busy: searching === 'asked',
          disabled: Boolean(searching),
          onPress: findSelf,
        }}
      />

      <View onTouchStart={onMapTouchStart} onTouchEnd={onMapTouchEnd} onTouchCancel={onMapTouchEnd} style={styles.map}>
        <MapFrame
          height={260}
          region={region}
          pin={pin}
          self={self}
          color={COLOR.brand}
          label={at('ml_map_a11y', lang)}
          onPick={actions.moveTo}
          lostHint={at('ml_no_map_sub', lang)}
          hint={at(pin ? 'ml_drag_hint' : 'ml_tap_hint', lang)}
        />
      </View>
      <TypedPlace onFind={actions.moveToTyped} lang={lang} />

      <View accessibilityLiveRegion="polite">
        {pin && (
          <Row wrap gap="sm" pad="md" radius={RADIUS.sm} background={COLOR.successTint}>
            <Icon name="checkmark-circle" size={18} tone="successDark" />
            <Text weight={800} tone="successDark">
              {at('ml_pinned', lang)}
            </Text>
            <Text
              size="meta"
              tone="successDark"
              style={styles.coordinates}
            >{`${pin.lat.toFixed(5)}, ${pin.lng.toFixed(5)}`}</Text>
          </Row>
        )}
      </View>
      <Field
        label={at('ml_address', lang)}
        placeholder={at('ml_address_ph', lang)}
        hint={at('ml_tip', lang)}
        value={address}
        onChangeText={actions.typeAddress}
        onFocus={onInputFocus}
        maxLength={300}
        multiline
        numberOfLines={2}
      />
    </Stack>
  );
}

/** For whoever can't use the map: it is out of reach, or they don't see or touch it. */
function TypedPlace({ onFind, lang }: { onFind: (text: string) => Promise<NotFound | undefined>; lang: string }) {
  // Once opened, the field stays open, so that a failed try can be corrected and sent again.
  const [open, setOpen] = useState(false);
  const [text, setText] = useState('');
  // Undefined before the first try and after a success. A reason doubles as the end of a text key:
  // 'refused' shows ml_type_refused.
  const [state, setState] = useState<'busy' | NotFound>();
  // The three states are declared above this return because React needs the same hooks on every
  // render.
  if (!open)
    return (
      <ActionButton
        a={{ key: 'type', icon: 'create-outline', label: at('ml_type', lang), onPress: () => setOpen(true) }}
      />
    );
  // Setting busy first also clears the last error. moveToTyped turns a failed search into a reason
  // instead of rejecting, so busy gives way to a result. With '25.43580, 81.84630' the coordinates
  // are read straight from the text and the pin is set; busy lasts until the address lookup for it
  // has ended too, and the undefined that comes back then leaves no error.
  async function find() {
    setState('busy');
    setState(await onFind(text));
  }
  return (
    <View style={{ gap: SPACE.sm }}>
      <Field
        label={at(canFindAddresses ? 'ml_type_label' : 'ml_type_label_web', lang)}
        placeholder="25.43580, 81.84630"
        error={state && state !== 'busy' ? at(`ml_type_${state}`, lang) : undefined}
        value={text}
        onChangeText={setText}
        onSubmitEditing={find}
        autoFocus
        autoCorrect={false}
      />
      <ActionButton
        a={{
          key: 'set',
          icon: 'location',
          label: at('ml_type_set', lang),
          busy: state === 'busy',
          disabled: !text.trim(),
          onPress: find,
        }}
      />
    </View>
  );
}

/**
 * Hiding the overflow cuts the map's corners to the rounded border.
 */
const styles = StyleSheet.create({
  map: { overflow: 'hidden', borderWidth: 1, borderColor: COLOR.lineStrong, borderRadius: RADIUS.md },
  coordinates: { fontFamily: TYPE.familyMono },
});
