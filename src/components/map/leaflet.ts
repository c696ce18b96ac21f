import type { LatLng } from 'leaflet'
import type { Place } from '@/platform/phone/coordinates'
import { control, latLng, map, tileLayer } from 'leaflet'
import { toGcj02, toWgs84 } from '@/platform/phone/coordinates'
import { settings } from '@/settings'
import { createMarkerGround } from './marker-ground'
import 'leaflet/dist/leaflet.css'

/** Places come in GCJ-02, whatever the tiles are drawn in. */
function onTiles(place: Place) {
  const { latitude, longitude } = settings.mapTilesAreWgs84 ? toWgs84(place) : place
  return latLng(latitude, longitude)
}

function fromTiles({ lat, lng }: LatLng): Place {
  const place = { latitude: lat, longitude: lng }
  return settings.mapTilesAreWgs84 ? toGcj02(place) : place
}

interface MapOptions {
  centre: Place
  zoom: number
  hasScale: boolean
  /** Called when the user has moved or zoomed the map, not when the page has. */
  moved: (centre: Place, zoom: number) => void
  /** Something in the map was tapped, not dragged. */
  tapped: (element: Element) => void
}

export function createMap(element: HTMLElement, controls: HTMLElement, { centre, zoom, hasScale, moved, tapped }: MapOptions) {
  const view = map(element, { zoomControl: false, zoomSnap: 0 })
  view.attributionControl.setPrefix(false)
  if (hasScale)
    control.scale({ imperial: false }).addTo(view)
  controls.append(...element.getElementsByClassName('leaflet-control-container'))
  // New tiles during a pinch would cost the frames in which it must follow the fingers.
  tileLayer(settings.mapTiles, { maxZoom: 18, attribution: settings.mapAttribution, updateWhenZooming: false }).addTo(view)
  view.setView(onTiles(centre), zoom)

  // A move also ends when the page has caused it, or when the map's size has changed.
  let isByUser = false
  view.on('dragstart zoomstart', () => { isByUser = true })
  view.on('moveend', () => {
    if (isByUser)
      moved(fromTiles(view.getCenter()), view.getZoom())
    isByUser = false
  })
  view.on('click', ({ originalEvent: { target } }) => target instanceof Element && tapped(target))

  return {
    markers: createMarkerGround(view, onTiles),
    /** At the zoom that the user has chosen. */
    moveTo: (place: Place) => view.panTo(onTiles(place)),
    resize: () => view.invalidateSize(),
    remove: () => view.remove(),
  }
}
