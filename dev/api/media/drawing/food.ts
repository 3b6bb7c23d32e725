import { at, type Colour, colours as c, serif, shade } from './palette'

export const plate = `<ellipse cy="122" rx="214" ry="22" fill="${shade}"/><ellipse cy="108" rx="204" ry="30" fill="${c.white}"/><ellipse cy="103" rx="150" ry="18" fill="${c.cream}"/>`

export const cake = `${plate}
  <path d="M-152-6H128V100H-152Z" fill="${c.coffee}"/><path d="M-152 24H128V36H-152ZM-152 62H128V74H-152Z" fill="${c.salmon}"/>
  <path d="M128-6L168-54V58L128 100Z" fill="${c.espresso}"/><path d="M-152-6L60-92 168-54 128-6Z" fill="${c.espresso}"/><path d="M-152-6H128V12C100 34 92 8 66 12S30 38 4 14-42 30-66 14-112 30-152 10Z" fill="${c.espresso}"/>
  <path d="M0-40c0-34 34-30 36-66 20 18 44 30 44 58 0 24-80 30-80 8Z" fill="${c.white}"/><circle cx="40" cy="-104" r="17" fill="${c.brick}"/><path d="M42-118c4-16 14-20 24-22" stroke="${c.leaf}" stroke-width="5" fill="none"/>`

const roll = (turn: number, size: number, colour: string) =>
  `<g transform="rotate(${turn} 0 150) translate(0 -24) scale(${size})"><ellipse rx="56" ry="66" fill="${colour}"/><path d="M-28-30C-38-6-36 16-24 38" stroke="${c.milk}" stroke-width="9" stroke-linecap="round" fill="none" opacity=".7"/></g>`

export const croissant = `<ellipse cy="92" rx="196" ry="18" fill="${shade}"/>${roll(-78, 0.42, c.crust)}${roll(78, 0.42, c.crust)}${roll(-56, 0.68, c.caramel)}${roll(56, 0.68, c.caramel)}${roll(-29, 0.9, c.crust)}${roll(29, 0.9, c.crust)}${roll(0, 1.04, c.caramel)}`

export const egg = (colour: Colour = 'white', cupColour: Colour = 'sky') => `<ellipse cy="92" rx="52" ry="9" fill="${shade}"/>
  <ellipse cy="-8" rx="40" ry="54" fill="${c[colour]}"/><path d="M-46 0H46C46 40 20 52 14 58L30 88H-30L-14 58C-20 52-46 40-46 0Z" fill="${c[cupColour]}"/>`

export const bean = (colour: Colour = 'coffee') =>
  `<ellipse rx="34" ry="23" fill="${c[colour]}"/><path d="M-31-4C-12-16 10 16 31 3" stroke="${c.espresso}" stroke-width="5" fill="none" stroke-linecap="round"/>`

const spots = [
  -150, 22, 20, -96, 40, -50, -40, 30, 70, 10, 26, 15, 66, 44, 80, 120, 18, -20, 168, 46, 35, -92, -6, 60, -18, -4, 110, 36, -8,
  -30, 92, -12, 10,
]

export const beans = Array.from({ length: 11 }, (_, i) =>
  at(spots[i * 3]!, spots[i * 3 + 1]!, 0.95, bean(i % 3 ? 'coffee' : 'crust'), spots[i * 3 + 2]!),
).join('')

export const bag = (colour: Colour, word: string, motif = '') => `<ellipse cy="176" rx="136" ry="16" fill="${shade}"/>
  <path d="M-112-134H112L124 160a14 14 0 0 1-14 14H-110a14 14 0 0 1-14-14Z" fill="${c[colour]}"/><path d="M70-134h42L124 160a14 14 0 0 1-14 14H66Z" fill="${shade}"/>
  <rect x="-118" y="-176" width="236" height="50" rx="8" fill="${c.espresso}" opacity=".85"/><circle cy="-151" r="7" fill="${c.gold}"/>
  <rect x="-82" y="-70" width="164" height="190" rx="82" fill="${c.paper}"/>${at(0, -10, 0.9, motif || bean())}
  <text y="62" font-size="${word.length > 7 ? 28 : 36}" text-anchor="middle" fill="${c.espresso}" ${serif}>${word}</text>`

export const jam = `<ellipse cy="60" rx="56" ry="9" fill="${shade}"/><rect x="-46" y="-40" width="92" height="100" rx="14" fill="${c.brick}"/><rect x="-50" y="-62" width="100" height="28" rx="8" fill="${c.gold}"/><rect x="-32" y="-12" width="64" height="42" rx="6" fill="${c.paper}"/><circle cy="9" r="11" fill="${c.brick}"/>`
