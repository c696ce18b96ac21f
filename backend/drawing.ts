/**
 * Draws SVG cards for goods, licences and banners, each with a background colour and two centred
 * lines of text. Text is escaped before it enters the markup, so `<` becomes `&#60;`.
 */
const escape = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/**
 * Font sizes follow the height: at 400 the second line is 25 high.
 */
const card = (width: number, height: number, colour: string, title: string, line: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" font-family="sans-serif" text-anchor="middle">
<rect width="100%" height="100%" fill="${colour}"/>
<text x="50%" y="48%" font-size="${height / 9}" fill="#3a3560">${escape(title)}</text>
<text x="50%" y="64%" font-size="${height / 16}" fill="#7d78a0">${escape(line)}</text>
</svg>`

export const goodsPicture = (name: string, maker: string) => card(400, 400, '#f1eeff', name, maker)
export const licencePicture = (title: string, owner: string) => card(600, 420, '#fdf7e8', title, owner)
export const bannerPicture = (title: string, subtitle: string) => card(750, 280, '#e4ddff', title, subtitle)
