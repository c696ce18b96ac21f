import type { Component } from 'vue'
import { h, provide, render } from 'vue'
import { currentPage, pageStack } from '../pages'

/**
 * Shows a component over the page in front, or the given one, until it emits its `answer`.
 * It lives in the page's own element: it hides and closes with the page, and then the answer is undefined, as after
 * the back key. On a page that has been closed it does not appear.
 */
export function askOverPage<Answer>(component: Component, props: object, page = pageStack.top.value): Promise<Answer | undefined> {
  if (page?.isClosed())
    return Promise.resolve(undefined)
  const frame = document.createElement('div')
  const place = page?.elements.window ?? document.body
  place.append(frame)

  return new Promise((resolve) => {
    function close(answer?: Answer) {
      leave.forEach(step => step?.())
      render(null, frame)
      frame.remove()
      resolve(answer)
    }
    const question = {
      setup() {
        if (page)
          provide(currentPage, page)
        return () => h(component, { ...props, onAnswer: close })
      },
    }
    const leave = [page?.addPopup(close), page?.on('unload', () => close())]
    render(h(question), frame)
  })
}
