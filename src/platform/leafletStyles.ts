/*
 * Puts a style sheet into the page when it is first imported; it exports nothing, and further
 * imports add no second sheet. The theme's colours and radius are written into the text at that
 * moment, so later changes to them don't reach it. Tiles lie at the bottom, then other panes,
 * markers and controls. `.leaflet-tile-pane` and `.leaflet-marker-pane` must follow
 * `.leaflet-pane`, as they override its `z-index` with equal weight. Tiles stay hidden until
 * Leaflet marks them as loaded.
 */
import { COLOR, RADIUS } from '@/design/theme/theme';

// Only what our maps use of Leaflet's own sheet: the bundler would load that whole at the app's start.
const css = `
  .leaflet-container { overflow: hidden; font: 11px/1.5 sans-serif; -webkit-tap-highlight-color: transparent; }
  .leaflet-container.leaflet-touch-drag.leaflet-touch-zoom { touch-action: none; }
  .leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-pane > svg, .leaflet-layer {
    position: absolute; left: 0; top: 0;
  }
  .leaflet-pane { z-index: 400; }
  .leaflet-tile-pane { z-index: 200; }
  .leaflet-marker-pane { z-index: 600; }
  .leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none; }
  .leaflet-tile { visibility: hidden; max-width: none; max-height: none; }
  .leaflet-tile-loaded { visibility: inherit; }
  .leaflet-marker-icon, .leaflet-pane > svg path, .leaflet-tile-container { pointer-events: none; }
  .leaflet-marker-icon.leaflet-interactive { pointer-events: auto; cursor: grab; }
  .leaflet-zoom-animated { transform-origin: 0 0; }
  .leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
  .leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
  .leaflet-zoom-anim .leaflet-zoom-hide { visibility: hidden; }
  .leaflet-top, .leaflet-bottom { position: absolute; z-index: 1000; pointer-events: none; }
  .leaflet-top { top: 8px; }
  .leaflet-bottom { bottom: 0; }
  .leaflet-left { left: 8px; }
  .leaflet-right { right: 0; }
  .leaflet-control { pointer-events: auto; }
  .leaflet-control-zoom a {
    display: block; width: 44px; height: 44px; margin-bottom: 4px; border-radius: ${RADIUS.sm}px;
    background: ${COLOR.surface}; box-shadow: 0 1px 4px ${COLOR.scrim}; color: ${COLOR.ink};
    font: 700 22px/44px sans-serif; text-align: center; text-decoration: none;
  }
  .leaflet-control-zoom a.leaflet-disabled { color: ${COLOR.faint}; }
  .leaflet-control-attribution { padding: 0 5px; background: rgba(255, 255, 255, 0.8); color: ${COLOR.body}; }
`;

/**
 * Needs a `document`, so importing this module outside a page throws.
 */
const sheet = document.createElement('style');
sheet.textContent = css;
// At the end of the head it wins over earlier rules of equal weight.
document.head.append(sheet);
