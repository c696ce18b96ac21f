import type { Component } from 'vue'
import { h, render } from 'vue'
import { pageStack } from '../pages'

/**
 * Shows a component over the page in front until it emits its `answer`.
 * It lives in the page's own element: it hides and closes with the page, and then the answer is undefined, as after
 * the back key.
 */
export function askOverPage<Answer>(component: Component, props: object): Promise<Answer | undefined> {
  const frame = document.createElement('div')
  const page = pageStack.top.value
  const place = page?.elements.window ?? document.body
  place.append(frame)

  return new Promise((resolve) => {
    function close(answer?: Answer) {
      leave.forEach(step => step?.())
      render(null, frame)
      frame.remove()
      resolve(answer)
    }
    const leave = [page?.addPopup(close), page?.on('unload', () => close())]
    render(h(component, { ...props, onAnswer: close }), frame)
  })
}
