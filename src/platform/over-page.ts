import type { Component } from 'vue'
import { h, render } from 'vue'
import { topPage } from './pages'

/**
 * Shows a component over the page in front until it emits its `answer`.
 * It lives in the page's own element: it hides and closes with the page, and then the answer is undefined.
 */
export function askOverPage<Answer>(component: Component, props: object): Promise<Answer | undefined> {
  const frame = document.createElement('div')
  const place = topPage()?.element ?? document.body
  place.append(frame)

  return new Promise((resolve) => {
    function close(answer?: Answer) {
      pageCloses.disconnect()
      render(null, frame)
      frame.remove()
      resolve(answer)
    }
    const pageCloses = new MutationObserver(() => {
      if (!frame.isConnected)
        close()
    })
    pageCloses.observe(document.body, { childList: true, subtree: true })
    render(h(component, { ...props, onAnswer: close }), frame)
  })
}
