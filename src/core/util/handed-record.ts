/** A record that one page hands to another in its address. An address that was cut off gives an empty one. */
export function handedRecord<Handed extends object>(text = ''): Partial<Handed> {
  try {
    return JSON.parse(text) ?? {}
  }
  catch {
    return {}
  }
}
