export interface ChoiceRules {
  /** The field that tells options apart. */
  itemValue: string
  multiple: boolean
  /** A tap on the one chosen option clears the choice. */
  checkClear: boolean
}

export const fieldOf = (option: object, name: string) => (option as Record<string, unknown>)[name]

/** What is chosen after a tap on an option. */
export function choose<Option extends object>(
  chosen: readonly Option[],
  option: Option,
  { itemValue, multiple, checkClear }: ChoiceRules,
): Option[] {
  const others = chosen.filter(other => fieldOf(other, itemValue) !== fieldOf(option, itemValue))
  const wasChosen = others.length < chosen.length
  if (multiple)
    return wasChosen ? others : [...chosen, option]
  return wasChosen && checkClear ? [] : [option]
}
