/** Charts know no CSS variables. These are those of `look.css`. */
export const chartColours = {
  theme: '#7554fa',
  danger: '#d9101b',
  success: '#0f774a',
  textFaint: '#6b6b6b',
}
