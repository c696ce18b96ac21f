import type { LatLng, Map } from 'leaflet'
import type { Place } from '@/platform/phone/coordinates'
import { DomUtil } from 'leaflet'
import { shallowRef } from 'vue'

/** Where a place lies on the ground, in pixels. */
type SpotOf = (place: Place) => { x: number, y: number }

/**
 * The layer that carries the markers. It is moved and scaled as a whole, so a pinch with hundreds of them is as fast as with
 * two. When the zoom has ended, a new `spotOf` places them anew.
 */
export function createMarkerGround(view: Map, onTiles: (place: Place) => LatLng) {
  const element = DomUtil.create('div', 'leaflet-zoom-animated', view.createPane('grounds'))
  const spotOf = shallowRef<SpotOf>(() => ({ x: 0, y: 0 }))
  let origin = view.getCenter()
  let drawnAt = view.getZoom()

  function layOut() {
    origin = view.getCenter()
    drawnAt = view.getZoom()
    const start = view.project(origin, drawnAt)
    const zoom = drawnAt
    spotOf.value = place => view.project(onTiles(place), zoom).subtract(start)
    DomUtil.setTransform(element, view.latLngToLayerPoint(origin), 1)
  }

  view.on('zoom', () => DomUtil.setTransform(element, view.latLngToLayerPoint(origin), view.getZoomScale(view.getZoom(), drawnAt)))
  view.on('zoomanim', ({ center, zoom }) => {
    // Where the origin will be when the map has got there.
    const moved = DomUtil.getPosition(view.getPane('mapPane')!)
    const corner = view.project(center, zoom).subtract(view.getSize().divideBy(2)).add(moved).round()
    DomUtil.setTransform(element, view.project(origin, zoom).subtract(corner), view.getZoomScale(zoom, drawnAt))
  })
  view.on('zoomend viewreset', layOut)
  layOut()

  return { element, spotOf }
}

export type MarkerGround = ReturnType<typeof createMarkerGround>
