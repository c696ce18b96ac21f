/** The last tile of every grid of tools. */
export const moreTools = { value: 'set', label: '更多工具', src: '/static/images/index/set.png' }
