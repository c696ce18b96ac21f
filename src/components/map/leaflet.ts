import type { Place } from '@/platform/coordinates'
import { icon, latLng, layerGroup, map, marker, tileLayer } from 'leaflet'
import { toWgs84 } from '@/platform/coordinates'
import { toPx } from '@/platform/screen'
import { settings } from '@/settings'
import 'leaflet/dist/leaflet.css'

export interface MapMarker extends Place {
  /** A square picture whose pin ends in the middle of its foot. */
  picture: string
}

/** Places come in GCJ-02, whatever the tiles are drawn in. */
function onTiles(place: Place) {
  const { latitude, longitude } = settings.mapTilesAreWgs84 ? toWgs84(place) : place
  return latLng(latitude, longitude)
}

export function createMap(element: HTMLElement) {
  const view = map(element, { zoomControl: false })
  view.attributionControl.setPrefix(false)
  tileLayer(settings.mapTiles, { maxZoom: 18, attribution: settings.mapAttribution }).addTo(view)
  const marks = layerGroup().addTo(view)
  const size = toPx(80)

  return {
    centre: (place: Place, zoom: number) => view.setView(onTiles(place), zoom),
    mark(markers: readonly MapMarker[]) {
      marks.clearLayers()
      for (const { picture, ...place } of markers)
        marker(onTiles(place), { icon: icon({ iconUrl: picture, iconSize: [size, size], iconAnchor: [size / 2, size] }), interactive: false }).addTo(marks)
    },
    resize: () => view.invalidateSize(),
    remove: () => view.remove(),
  }
}
