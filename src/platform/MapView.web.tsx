/*
 * Draws a map without any map service: one SVG tile, repeated as the background of a `div`, shifts
 * as the centre moves. `target` remembers the last `region` from the parent, while `visibleRegion`
 * is what the customer sees. A new `region` sets both, a drag only the second. The callbacks are
 * those of the native map, so screens can use either.
 */
import { useEffect, useEffectEvent, useState, type PointerEvent } from 'react';
import type { GeoPoint } from '@/api/records/customer';
import type { MapRegion, MapViewProps } from './MapView';

/** Constant, as this map can't be zoomed. */
const DEGREES_PER_PIXEL = 0.0001;
/**
 * The side of a tile in pixels. The paths in `drawTile` are drawn for 320, so they must change
 * along with it.
 */
const TILE = 320;
/** In pixels. A shorter movement is a tap, not a drag. */
const TAP = 4;
/** How long the map takes to move to a new `region`. */
const MOVE_MS = 50;

const COLOURS = {
  standard: {
    land: '#f1efe9',
    block: '#e4e0d6',
    park: '#cfe6c4',
    street: '#ffffff',
    road: '#fbe3a3',
  },
  satellite: {
    land: '#5d6f52',
    block: '#8b8574',
    park: '#3f5a3a',
    street: '#a9a593',
    road: '#c0b99a',
  },
};

/** A picture of a few streets that continue on the next tile. */
function drawTile(type: keyof typeof COLOURS): string {
  const { land, block, park, street, road } = COLOURS[type];
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}">
    <rect width="320" height="320" fill="${land}"/>
    <path fill="${block}" d="M16 16h56v38H16zM92 16h50v56H92zM16 74h56v60H16zM190 20h44v50h-44zM252 16h50v70h-50zM186 190h60v44h-60zM262 186h42v60h-42zM16 196h44v50H16zM190 256h52v48h-52z"/>
    <path fill="${park}" d="M78 190q40-14 70 6v92q-36 20-70 0z"/>
    <path fill="none" stroke="${street}" stroke-width="9" d="M82 0v320M242 0v320M0 64h320M0 254h320"/>
    <path fill="none" stroke="${road}" stroke-width="16" d="M166 0v320M0 160h320"/>
  </svg>`;
  // Without the encoding, the "#" of a colour would start a URL fragment and the quotes would end
  // the `url("…")`.
  return `url("data:image/svg+xml,${encodeURIComponent(picture)}")`;
}

/**
 * Latitude grows northwards but y grows downwards, hence the minus. 0.01 degrees are 100 pixels.
 */
const toPixels = (point: GeoPoint) => ({
  x: point.longitude / DEGREES_PER_PIXEL,
  y: -point.latitude / DEGREES_PER_PIXEL,
});

/**
 * Compares values, because a parent may pass a new but equal object with each render, which must
 * not undo a drag.
 */
const isSame = (one: MapRegion, other: MapRegion) =>
  one.latitude === other.latitude &&
  one.longitude === other.longitude &&
  one.latitudeDelta === other.latitudeDelta &&
  one.longitudeDelta === other.longitudeDelta;

/** A map of made-up streets. It can be dragged, but not zoomed or rotated. */
export function MapView(props: MapViewProps) {
  const { region, type = 'standard', marker, onDrag, onPress, onRegionChangeEnd } = props;
  const [visibleRegion, setVisibleRegion] = useState(region);
  const [target, setTarget] = useState(region);
  const [dragStart, setDragStart] = useState<{ x: number; y: number; from: MapRegion } | null>(
    null,
  );

  // Setting state while rendering makes React render again before it shows anything, so the old
  // region doesn't appear first. The next pass finds both equal and goes on.
  if (!isSame(region, target)) {
    setTarget(region);
    setVisibleRegion(region);
  }
  // As an effect event it calls the newest `onRegionChangeEnd`, without a new callback restarting
  // the timer.
  const arrive = useEffectEvent(() => onRegionChangeEnd?.(target, { isGesture: false }));
  useEffect(() => {
    // Also runs after mounting. If another target follows within 50 ms, the cleanup cancels this
    // report and only the later one is made.
    const timer = setTimeout(() => arrive(), MOVE_MS);
    return () => clearTimeout(timer);
  }, [target]);

  const getDraggedRegion = ({ clientX, clientY }: PointerEvent): MapRegion | null => {
    // Null without a pressed pointer, or within 4 pixels of where it went down. A release there
    // counts as a tap.
    if (!dragStart || Math.hypot(clientX - dragStart.x, clientY - dragStart.y) < TAP) return null;
    // Measured from the region at the start of the drag, so that successive moves don't add up.
    // Dragging 100 pixels to the right lowers the longitude by 0.01: the streets follow the
    // pointer.
    return {
      ...dragStart.from,
      latitude: dragStart.from.latitude + (clientY - dragStart.y) * DEGREES_PER_PIXEL,
      longitude: dragStart.from.longitude - (clientX - dragStart.x) * DEGREES_PER_PIXEL,
    };
  };
  // The background needs only the remainder by `TILE`, as the tiles repeat: a centre at x = 1000
  // shifts it by 40 pixels.
  const centre = toPixels(visibleRegion);
  const pin = toPixels(marker?.at ?? visibleRegion);
  // By default the middle of the icon's lower edge touches the point, which becomes
  // `translate(-50%, -100%)`.
  const tip = marker?.tip ?? { x: 0.5, y: 1 };
  return (
    <div
      aria-label="Map"
      onPointerDown={(event) => {
        // Moves and the release still arrive here when the pointer leaves the map during a drag.
        event.currentTarget.setPointerCapture(event.pointerId);
        setDragStart({ x: event.clientX, y: event.clientY, from: visibleRegion });
      }}
      onPointerMove={(event) => {
        const next = getDraggedRegion(event);
        if (!next) return;
        setVisibleRegion(next);
        onDrag?.();
      }}
      onPointerUp={(event) => {
        const next = getDraggedRegion(event);
        setDragStart(null);
        if (next) onRegionChangeEnd?.(next, { isGesture: true });
        else onPress?.();
      }}
      style={{
        position: 'absolute',
        inset: 0,
        overflow: 'hidden',
        touchAction: 'none',
        cursor: dragStart ? 'grabbing' : 'grab',
        backgroundImage: drawTile(type),
        backgroundPosition: `calc(50% - ${centre.x % TILE}px) calc(50% - ${centre.y % TILE}px)`,
      }}
    >
      {marker && (
        <div
          style={{
            position: 'absolute',
            left: `calc(50% + ${pin.x - centre.x}px)`,
            top: `calc(50% + ${pin.y - centre.y}px)`,
            transform: `translate(${-100 * tip.x}%, ${-100 * tip.y}%)`,
          }}
        >
          {marker.icon}
        </div>
      )}
    </div>
  );
}
