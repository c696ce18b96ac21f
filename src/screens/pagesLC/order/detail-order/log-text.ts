/** An entry of the log: its title stands before the first "，". */
export function logText(explanation?: string | null): { title: string, message: string } {
  const [title = '', ...message] = (explanation ?? '').split('，')
  return { title, message: message.join('，') }
}
