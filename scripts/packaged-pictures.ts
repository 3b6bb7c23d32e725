/**
 * npx tsx scripts/packaged-pictures.ts [part of a name]: draws the pictures that extensions and clients package. The results are
 * committed, so this is only needed after a drawing has changed. Needs Chromium, like the browser tests.
 */
import { join } from 'node:path'
import { drawPictures, enlarged, type Picture, pin } from './drawPictures'
import { drawnOutline } from './outline'

const cream = '#f6f2e2'
const sand = '#e3dcc3'
const shade = '#8a7f6a'
const brown = '#6b4f3a'
const green = '#7aa74f'

/** The colour doesn't matter, because the app replaces it. */
const icon = (name: string, fill?: string): Picture => ({ width: 96, height: 96, drawing: drawnOutline(name, 96, { fill }) })

/** A circle with a hole in the shape of an "f", through which the login button is visible. The app colours the circle. */
const cutOutF: Picture = {
  width: 96,
  height: 96,
  drawing:
    '<mask id="f"><rect width="96" height="96" fill="#fff"/><text x="50" y="80" font-size="84" font-family="Noto Sans" font-weight="700" text-anchor="middle" fill="#000">f</text></mask><circle cx="48" cy="48" r="44" fill="#fff" mask="url(#f)"/>',
}

const arc = (from: number, to: number, colour: string) => {
  const at = (degrees: number) => [Math.cos, Math.sin].map(of => (48 + 32 * of((degrees * Math.PI) / 180)).toFixed(1)).join(' ')
  return `<path d="M${at(from)}A32 32 0 0 1 ${at(to)}" fill="none" stroke="${colour}" stroke-width="15"/>`
}
const colouredG: Picture = {
  width: 96,
  height: 96,
  drawing: `${arc(205, 318, '#ea4335')}${arc(140, 206, '#fbbc05')}${arc(45, 141, '#34a853')}${arc(0, 46, '#4285f4')}<rect x="48" y="41" width="39.5" height="14.5" fill="#4285f4"/>`,
}

const corner = (x: number, y: number, dx: number, dy: number) =>
  `<path d="M${x + dx} ${y}H${x}V${y + dy}" fill="none" stroke="#000" stroke-width="5" stroke-linecap="round" stroke-linejoin="round"/>`
/** Four corners that mark the area to be scanned. */
const frame = (width: number, height: number, length: number): Picture => ({
  width,
  height,
  drawing: [
    corner(4, 4, length, length),
    corner(width - 4, 4, -length, length),
    corner(4, height - 4, length, -length),
    corner(width - 4, height - 4, -length, -length),
  ].join(''),
})

/** Half transparent, so that it suits light and dark themes. */
const noPicture = (size = 130): Picture => ({
  width: 600,
  height: 400,
  drawing: `<rect width="600" height="400" fill="${shade}" opacity=".12"/><g opacity=".5">${drawnOutline('image', size, { stroke: shade, x: (600 - size) / 2, y: (400 - size) / 2 })}</g>`,
})

/** Grey, so that it matches the colours of any client. */
const portrait: Picture = {
  width: 240,
  height: 240,
  drawing:
    '<rect width="240" height="240" fill="#d9dad7"/><circle cx="120" cy="94" r="42" fill="#f3f3f1"/><path d="M36 240c0-62 38-92 84-92s84 30 84 92z" fill="#f3f3f1"/>',
}

const consent: Picture = {
  width: 280,
  height: 340,
  drawing: `<rect x="30" y="10" width="220" height="320" rx="28" fill="${cream}" stroke="${brown}" stroke-width="8"/>${drawnOutline('shield-check', 140, { stroke: green, x: 70, y: 60 })}<rect x="70" y="230" width="140" height="12" rx="6" fill="${sand}"/><rect x="70" y="258" width="100" height="12" rx="6" fill="${sand}"/>`,
}

const logoWithName = (outline: string, name: string, size: number): Picture => ({
  width: 480,
  height: 160,
  drawing: `${drawnOutline(outline, 96, { stroke: brown, x: 20, y: 32 })}<text x="140" y="${Math.round(80 + size * 0.34)}" font-size="${size}" font-family="Noto Sans" font-weight="700" fill="${brown}">${name}</text>`,
})

/** The logo of the company that makes the app, for a button that only the client's staff can see. */
const makersLogo: Picture = {
  width: 120,
  height: 120,
  drawing: `<path d="M30 36L60 90L90 36" fill="none" stroke="#fff" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/><circle cx="60" cy="36" r="9" fill="#fff"/>`,
}

/** The cup from `clients/dorva/pictures/icon.svg`, 64 units wide. */
const cup =
  '<path d="M24 18q-3-4 0-8M32 18q-3-4 0-8M40 18q-3-4 0-8" fill="none" stroke="#f6f0de" stroke-width="2.5" stroke-linecap="round"/><circle cx="46" cy="32" r="6.5" fill="none" stroke="#c8634a" stroke-width="4"/><path d="M15 24h31v7a15.5 15.5 0 0 1-31 0z" fill="#c8634a"/><ellipse cx="30.5" cy="49" rx="19" ry="3.5" fill="#f6f0de"/>'

/** The star from `clients/plain/pictures/icon.svg`. */
const star = '<path d="M32 12l6.2 12.6 13.8 2-10 9.8 2.4 13.8L32 43.7l-12.4 6.5L22 36.4l-10-9.8 13.8-2z" fill="#eeead1"/>'

/** An icon for the home screen of phones, which crop it to their own shape. */
const appIcon = (logo: string, size: number, background = ''): Picture => ({
  width: 1024,
  height: 1024,
  drawing: `${background}<g transform="translate(${(1024 - size) / 2} ${(1024 - size) / 2}) scale(${size / 64})">${logo}</g>`,
})

/** The icon next to the title of a push message. Phones replace the white with their own colour. */
const notificationIcon = (logo: string): Picture => ({
  width: 96,
  height: 96,
  drawing: `<g transform="translate(-6 -8) scale(1.7)">${logo.replaceAll(/#[0-9a-f]{6}/g, '#fff')}</g>`,
})

/** Wide enough to cover the app's bar on phones and on desktop screens. */
const header: Picture = {
  width: 3200,
  height: 160,
  drawing: `<rect width="3200" height="160" fill="#fff"/><text x="1600" y="102" font-size="60" font-family="Noto Sans" font-weight="700" text-anchor="middle" fill="#4e6b30">Treueclub</text>`,
}

const lines = (x: number, y: number, widths: number[]) =>
  widths.map((width, i) => `<rect x="${x}" y="${y + i * 26}" width="${width}" height="10" rx="5" fill="${sand}"/>`).join('')

/** A receipt with a torn lower edge. */
const paper = (x: number, y: number, body = '') =>
  `<g transform="translate(${x} ${y})"><path d="M0 12Q0 0 12 0H188Q200 0 200 12V300l-20-14-20 14-20-14-20 14-20-14-20 14-20-14-20 14-20-14-20 14z" fill="#fff" stroke="${brown}" stroke-width="6" stroke-linejoin="round"/><rect x="50" y="30" width="100" height="16" rx="8" fill="${brown}"/>${body}</g>`

const receiptSlide = (drawing: string): Picture => ({ width: 360, height: 360, drawing })
const receiptLines = lines(30, 76, [140, 110, 140, 90])
const total = `<rect x="30" y="206" width="70" height="16" rx="8" fill="${brown}"/><rect x="130" y="206" width="40" height="16" rx="8" fill="${brown}"/>`

/** Slides that explain how to photograph a receipt: inside the frame, complete, and readable. */
const receiptSlides = [
  receiptSlide(
    `${paper(80, 32, receiptLines + total)}<g transform="translate(50 8)">${frame(260, 344, 60).drawing.replaceAll('#000', green).replaceAll('stroke-width="5"', 'stroke-width="10"')}</g>`,
  ),
  receiptSlide(
    `${paper(80, 32, receiptLines + total)}<rect x="96" y="226" width="168" height="40" rx="12" fill="none" stroke="${green}" stroke-width="8"/><rect x="116" y="50" width="128" height="40" rx="12" fill="none" stroke="${green}" stroke-width="8"/>`,
  ),
  receiptSlide(
    `${paper(56, 32, receiptLines + total)}<circle cx="232" cy="206" r="72" fill="#fff" stroke="${green}" stroke-width="12"/><path d="M284 258l48 50" stroke="${green}" stroke-width="18" stroke-linecap="round"/><text x="232" y="226" font-size="56" font-family="Noto Sans" font-weight="700" text-anchor="middle" fill="${brown}">12,5</text>`,
  ),
]

/** The pictures by "extension/name". Those of "clients" are stored in the clients' folders. */
const pictures: Record<string, Picture> = {
  'clients/dorva/icon': appIcon(cup, 800, '<rect width="1024" height="1024" fill="#5c7a36"/>'),
  'clients/dorva/icon-foreground': appIcon(cup, 600),
  'clients/dorva/splash': appIcon(cup, 900, '<circle cx="512" cy="512" r="512" fill="#5c7a36"/>'),
  'clients/dorva/notification': notificationIcon(cup),
  'clients/dorva/card-login': logoWithName('coffee', 'Dorva', 88),
  'clients/plain/icon': appIcon(star, 800, '<rect width="1024" height="1024" fill="#4e6b30"/>'),
  'clients/plain/icon-foreground': appIcon(star, 600),
  'clients/plain/splash': appIcon(star, 900, '<circle cx="512" cy="512" r="512" fill="#4e6b30"/>'),
  'clients/plain/notification': notificationIcon(star),
  'clients/plain/card-login': logoWithName('star', 'Treueclub', 60),
  'clients/plain/header': header,
  // New clients start with these pins.
  'clients/plain/pin': enlarged(pin('#4e6b30', '#fff'), 1.5),
  'clients/plain/pin-selected': enlarged(pin('#fff', '#4e6b30', '#4e6b30'), 1.5),
  'brivola.application/pin-light': pin(green, '#fff'),
  'brivola.application/pin-dark': pin(brown, '#fff'),
  // Larger pictures for phones, which draw "@3x" pictures at a third of their size.
  'brivola.application/pin-light@3x': enlarged(pin(green, '#fff'), 1.5),
  'brivola.application/pin-dark@3x': enlarged(pin(brown, '#fff'), 1.5),
  'brivola.layouts/no-image-placeholder': noPicture(),
  'brivola.navigation/missing_icon': icon('image'),
  'tarvik.locations/no_image': noPicture(170),
  'tarvik.core-ui/qr-code': icon('qr-code'),
  'tarvik.core-ui/qr-code-scan': icon('scan-qr-code'),
  'tarvik.core-ui/filter_on': icon('funnel', '#000'),
  'tarvik.core-ui/filter_off': icon('funnel'),
  'tarvik.core-ui/sort_icon': icon('arrow-up-down'),
  'tarvik.core-ui/ic_check_box_outline_blank': icon('square'),
  'tarvik.core-ui/ic_check_box': icon('square-check'),
  'tarvik.core-ui/ic_indeterminate_check_box': icon('square-minus'),
  'tarvik.auth/apple-black': { width: 96, height: 96, drawing: drawnOutline('apple', 96, { fill: '#000' }) },
  'tarvik.auth/apple-white': { width: 96, height: 96, drawing: drawnOutline('apple', 96, { stroke: '#fff', fill: '#fff' }) },
  'tarvik.auth/default-profile-picture': portrait,
  'tarvik.auth/consent_screen_icon': consent,
  'tarvik.facebook/f-logo': cutOutF,
  'tarvik.google-signin/g-logo': colouredG,
  'tarvik.loyalty/copy-icon': icon('copy'),
  'tarvik.loyalty/makers-sign': makersLogo,
  'tarvik.loyalty/success': icon('circle-check'),
  'tarvik.loyalty/checkbox-off': icon('square'),
  'tarvik.camera/focus-frame': frame(400, 400, 68),
  'tarvik.invoice/focus-frame': frame(400, 400, 68),
  'tarvik.invoice/invoice-focus-frame': frame(600, 900, 110),
  'tarvik.invoice/invoice-tutorial-01': receiptSlides[0],
  'tarvik.invoice/invoice-tutorial-02': receiptSlides[1],
  'tarvik.invoice/invoice-tutorial-03': receiptSlides[2],
  'tarvik.loyalty/qr-code-frame': frame(260, 260, 44),
  'tarvik.loyalty/favourite_reward': icon('heart', '#000'),
  'tarvik.loyalty/image-fallback': noPicture(),
}

const fileOf = (name: string) => {
  const file = name.startsWith('clients/')
    ? name.replace(/[^/]+$/, 'pictures/$&')
    : `extensions/${name.replace('/', '/app/assets/images/')}`
  return join(__dirname, '..', `${file}.png`)
}

const selected = Object.entries(pictures).filter(([name]) => name.includes(process.argv[2] ?? ''))
void drawPictures(Object.fromEntries(selected), fileOf)
