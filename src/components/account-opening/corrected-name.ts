/** By these the branches of one pharmacy are told apart. */
const branchMarks = /[\d〇一二三四五六七八九十百东南西北中新老总分]/

/** Whether the name was only misread or mistyped: a single character is another one, has come or has gone. */
export function isCorrection(former: string, name: string): boolean {
  const most = Math.min(former.length, name.length)
  let head = 0
  while (head < most && former[head] === name[head])
    head += 1
  let tail = 0
  while (tail < most - head && former.at(-1 - tail) === name.at(-1 - tail))
    tail += 1
  const changed = [former, name].map(text => text.slice(head, text.length - tail))
  return changed.every(part => part.length < 2) && !branchMarks.test(changed.join(''))
}
