/**
 * Takes back the one digit too many that was typed into a field which was full: it would push out the last one. Whatever
 * is pasted stays.
 */
export function refuseExtraDigit(input: HTMLInputElement, former: string, most: number) {
  const place = (input.selectionStart ?? 0) - 1
  const isTyped = place >= 0 && input.value.slice(0, place) + input.value.slice(place + 1) === former
  if (former.length !== most || !isTyped)
    return
  input.value = former
  input.setSelectionRange(place, place)
}
