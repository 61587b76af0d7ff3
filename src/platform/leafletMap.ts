/*
 * Sets up a Leaflet map in a given element and returns the few functions that steer it. A click,
 * Enter or a dragged pin ends in `pick`, which reports the place through `onPick` but moves no
 * pin: the caller does that with `mark`. A `still` map takes none of these and is announced as an
 * image.
 */
import './leafletStyles';
import {
  circleMarker,
  divIcon,
  type LatLng,
  type LatLngBoundsExpression,
  type Layer,
  map as leaflet,
  marker,
  tileLayer,
} from 'leaflet';
import type { Place, Region } from './MapView';
import { MAP_TILES_ATTRIBUTION, MAP_TILES_URL } from './mapSettings';

export type LeafletMap = ReturnType<typeof openMap>;

type Options = {
  region: Region;
  still: boolean;
  label: string;
  onPick: (place: Place) => void;
  /** Called for each tile, with whether it loaded. */
  onTile: (arrived: boolean) => void;
};

/**
 * The span is in degrees, half to each side: lat 20, lng 78, span 4 gives the corners 18, 76 and
 * 22, 80.
 */
const bounds = ({ lat, lng, span }: Region): LatLngBoundsExpression => [
  [lat - span / 2, lng - span / 2],
  [lat + span / 2, lng + span / 2],
];

/**
 * The anchor is the middle of the lower edge, so the pin's tip marks the place at every zoom.
 */
const pinIcon = (color: string) =>
  divIcon({
    className: '',
    iconSize: [32, 40],
    iconAnchor: [16, 40],
    html: `<svg viewBox="0 0 32 40" width="32" height="40"><path fill="${color}" stroke="#fff" stroke-width="2"
      d="M16 1a14 14 0 0 0-14 14c0 10 14 24 14 24s14-14 14-24A14 14 0 0 0 16 1z"/><circle cx="16" cy="15" r="5" fill="#fff"/></svg>`,
  });

export function openMap(element: HTMLElement, { region, still, label, onPick, onTile }: Options) {
  const map = leaflet(element, {
    zoomControl: !still,
    dragging: !still,
    touchZoom: !still,
    doubleClickZoom: !still,
    boxZoom: !still,
    keyboard: !still,
    scrollWheelZoom: false, // the wheel scrolls the page
  }).fitBounds(bounds(region));
  map.attributionControl.setPrefix(false);
  tileLayer(MAP_TILES_URL, { attribution: MAP_TILES_ATTRIBUTION, maxZoom: 19 })
    .on('tileload', () => onTile(true))
    .on('tileerror', () => onTile(false))
    .addTo(map);
  const pick = (place: LatLng) => {
    // After panning around the world a longitude may be 438; `wrap` makes it 78.
    const { lat, lng } = place.wrap();
    onPick({ lat, lng });
  };
  element.setAttribute('aria-label', label);
  element.setAttribute('role', still ? 'img' : 'application');
  if (!still) {
    map.on('click', ({ latlng }) => pick(latlng));
    // The arrow keys move the map.
    element.addEventListener('keydown', ({ key, target }) => {
      // Enter on a zoom button bubbles up to here too, and must not pick a place.
      if (key === 'Enter' && target === element) pick(map.getCenter());
    });
  }

  let shown = region;
  let pin: Layer | undefined;
  let self: Layer | undefined;
  return {
    goTo(next: Region) {
      // Compared by identity: the same object never pulls the map back after the person has moved
      // it, while a new one with equal numbers does.
      if (next !== shown) map.flyToBounds(bounds(next), { duration: 0.6 });
      shown = next;
    },
    mark(place: Place | undefined, color: string) {
      // The old pin goes first, so there is at most one; without a place none follows.
      pin?.remove();
      pin =
        place &&
        marker(place, { icon: pinIcon(color), draggable: !still, interactive: !still, keyboard: false })
          .on('dragend', ({ target }) => pick(target.getLatLng()))
          .addTo(map);
    },
    markSelf(place: Place | undefined) {
      self?.remove();
      self =
        place &&
        circleMarker(place, { radius: 7, color: '#fff', weight: 2, fillColor: '#2563EB', fillOpacity: 1 }).addTo(map);
    },
    close: () => void map.remove(),
  };
}
