/**
 * `npm run pictures -- kornblum` draws the client's pictures from the logo, `pictures/sign.svg`. It needs Chromium, like the
 * browser tests.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { isDark } from '../app/configuration/makeTheme'
import { drawPictures, enlarged, type Picture, pin } from './drawPictures'

const centred = (logo: string, size: number, background = ''): Picture => ({
  width: 1024,
  height: 1024,
  drawing: background + placed(logo, (1024 - size) / 2, (1024 - size) / 2, size),
})

const placed = (logo: string, x: number, y: number, size: number) =>
  `<image href="${logo}" x="${x}" y="${y}" width="${size}" height="${size}"/>`

/**
 * Makes everything white that stands out from the app's icon, because phones colour the icon for messages themselves. Lines in the
 * colour of the app's icon become transparent. Otherwise, the logo would be a blob.
 */
const whiteShape = (colour: string) =>
  `<filter id="shape" color-interpolation-filters="sRGB"><feFlood flood-color="${colour}" result="ground"/><feComposite in="SourceGraphic" in2="ground"/><feBlend in2="ground" mode="difference"/><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 2 2 2 0 0"/></filter>`

function picturesOf(logo: string, name: string, colour: string): Record<string, Picture> {
  // Long names get smaller letters, so that they fit next to the logo.
  const size = Math.min(72, 480 / name.length)
  // The login shows the name on a light background.
  const nameColour = isDark(colour) ? colour : '#222222'
  return {
    icon: centred(logo, 640, `<rect width="1024" height="1024" fill="${colour}"/>`),
    // Phones crop this icon to their own shape.
    'icon-foreground': centred(logo, 480),
    splash: centred(logo, 640, `<circle cx="512" cy="512" r="512" fill="${colour}"/>`),
    notification: {
      width: 96,
      height: 96,
      drawing: `${whiteShape(colour)}<g filter="url(#shape)">${placed(logo, 4, 4, 88)}</g>`,
    },
    // Phones draw these two at a third of their size.
    pin: enlarged(pin(colour, '#fff'), 1.5),
    'pin-selected': enlarged(pin('#fff', colour, colour), 1.5),
    'card-login': {
      width: 480,
      height: 160,
      drawing: `<circle cx="68" cy="80" r="56" fill="${colour}"/>${placed(logo, 33, 45, 70)}<text x="140" y="${80 + size * 0.34}" font-size="${size}" font-family="Noto Sans, sans-serif" font-weight="700" fill="${nameColour}">${name}</text>`,
    },
  }
}

const client = process.argv[2] ?? process.env.CLIENT ?? ''
const folder = join(__dirname, '../clients', client)
if (!existsSync(join(folder, 'client.json')) || !existsSync(join(folder, 'pictures/sign.svg'))) {
  console.error('Name a client whose folder has the logo pictures/sign.svg: npm run pictures -- kornblum')
  process.exit(1)
}
const { name, colours } = JSON.parse(readFileSync(join(folder, 'client.json'), 'utf8'))
const logo = `data:image/svg+xml;base64,${readFileSync(join(folder, 'pictures/sign.svg'), 'base64')}`
writeFileSync(
  join(folder, 'pictures/icon.svg'),
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><circle cx="32" cy="32" r="32" fill="${colours.icon}"/>${placed(logo, 12, 12, 40)}</svg>\n`,
)
void drawPictures(picturesOf(logo, name, colours.icon), file => join(folder, 'pictures', `${file}.png`))
