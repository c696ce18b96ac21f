/** A list's order by one of several keys. */
export interface KeySort<Key extends string = string> { key: Key, direction: 'ASC' | 'DESC' }

/** A second tap on the same arrow leaves the order to the server. */
export const toggled = <Key extends string>(current: KeySort<Key> | undefined, next: KeySort<Key>): KeySort<Key> | undefined =>
  current?.key === next.key && current.direction === next.direction ? undefined : next
