import { useEffect, useRef, useState } from 'react';
import type { Place, Region } from '@/platform/MapView';
import { MAP_CENTER } from '@/platform/mapSettings';
import { addressAt, locate, placeOf } from '@/platform/position';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { coordinatesIn, inOneLine } from './coordinates';

export type PinnedLocation = Place & { address: string };

type Options = {
  start?: Place;
  initialAddress: string;
  onChange: (location: PinnedLocation) => void;
  /** Hears every address that is typed, also while there is no pin. */
  onTypeAddress?: (address: string) => void;
};

export type NotFound = 'missing' | 'refused' | 'failed';

/** Addresses that a pin has found. The next pin may replace them, and no others: those were typed. */
const foundAddresses = new Set<string>(['']);

/**
 * A pin and its address. Finding either takes a while: what the person does meanwhile counts more than what was found.
 */
export function useLocationPin({ start, initialAddress, onChange, onTypeAddress }: Options) {
  const [region, setRegion] = useState<Region>(start ? { ...start, span: 0.01 } : { ...MAP_CENTER, span: 0.05 });
  const [pin, setPin] = useState(start);
  const [self, setSelf] = useState<Place>();
  const [address, setAddress] = useState(initialAddress);
  const [searching, setSearching] = useState<'first' | 'asked' | undefined>(start ? undefined : 'first');
  const written = useRef(initialAddress);
  const moves = useRef(0);

  // An answer can come after the screen has been redrawn, with a newer `onChange`.
  const report = useRef(onChange);
  useEffect(() => {
    report.current = onChange;
  });

  function write(text: string) {
    written.current = text;
    setAddress(text);
  }

  async function moveTo(place: Place, text = written.current) {
    const move = ++moves.current;
    setPin(place);
    report.current({ ...place, address: written.current });
    const found = inOneLine((await addressAt(place).catch(() => undefined)) ?? {});
    if (!found || move !== moves.current || text !== written.current || !foundAddresses.has(text.trim())) return;
    foundAddresses.add(found);
    write(found);
    report.current({ ...place, address: found });
  }

  /** Goes where a search leads, unless the pin was moved meanwhile. Returns false if it leads nowhere. */
  async function goTo(search: Promise<Place | undefined>): Promise<boolean> {
    const [move, text] = [moves.current, written.current];
    const place = await search.catch((error) => {
      if (move === moves.current) throw error;
    });
    if (move !== moves.current) return true;
    if (!place) return false;
    setRegion({ ...place, span: 0.005 });
    await moveTo(place, text);
    return true;
  }

  async function goToSelf(kind: 'first' | 'asked') {
    setSearching(kind);
    try {
      const place = locate(kind === 'asked');
      place.then(setSelf, () => {});
      return await goTo(place);
    } finally {
      setSearching(undefined);
    }
  }

  const findFirst = useEffectEvent(() => {
    if (!start) goToSelf('first').catch(() => {});
  });
  useEffect(() => {
    findFirst();
    return () => {
      moves.current++;
    };
  }, []);

  return {
    region,
    pin,
    self,
    address,
    searching,
    moveTo,
    /** Returns false if the person doesn't allow it, and fails where the phone can't tell. */
    moveToSelf: () => goToSelf('asked'),
    /** Takes coordinates, a link to them or, on a phone, an address. Answers why there is no pin, if there is none. */
    async moveToTyped(text: string): Promise<NotFound | undefined> {
      let why: NotFound = 'missing';
      async function search() {
        const place = coordinatesIn(text) ?? (await placeOf(text));
        if (place === null) why = 'refused';
        return place ?? undefined;
      }
      try {
        if (await goTo(search())) return undefined;
      } catch {
        why = 'failed';
      }
      return why;
    },
    typeAddress(text: string) {
      write(text);
      onTypeAddress?.(text);
      if (pin) onChange({ ...pin, address: text });
    },
  };
}
