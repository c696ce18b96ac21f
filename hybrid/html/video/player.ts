import { storage } from '@/platform/storage'

interface VideoData {
  data: { url: string, width: number, height: number }
}

const video = document.querySelector('video')!
const told = storage.get<VideoData>('videoData')?.data

if (told) {
  video.width = told.width
  video.height = told.height
  video.src = told.url
  // Some phones wait for a tap; the controls are there for it.
  void video.play().catch(() => {})
}
