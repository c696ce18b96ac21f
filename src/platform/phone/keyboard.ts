/** Takes the focus from the field that somebody types in. */
export function hideKeyboard() {
  if (document.activeElement instanceof HTMLElement)
    document.activeElement.blur()
}
