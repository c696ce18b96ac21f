/** How much room a remark takes: Chinese characters and their marks count double. */
export const displayLength = (text = ''): number =>
  [...text].reduce((length, character) => length + (/[’‘“”【】｛｝，：《》。？！￥\u4E00-\u9FA5]/.test(character) ? 2 : 1), 0)
