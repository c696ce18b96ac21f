import type { Point } from '@/components/zone/swipe'
import { followFinger, swipeDirection } from '@/components/zone/swipe'
import { platform } from '@/platform/phone/device'

/** How far from the left edge a swipe may begin, and how far it must go, in px. */
const edge = 12
const distance = 120

export const isLeaving = (start: Point, end: Point) => start.x < edge && swipeDirection(start, end, distance) === 'right'

/** What an element listens to so that a swipe from the left edge leads back, as everywhere on iOS. */
export const leavingSwipe = (leave: () => void) =>
  platform === 'ios' ? followFinger((start, end) => isLeaving(start, end) && leave()) : {}
