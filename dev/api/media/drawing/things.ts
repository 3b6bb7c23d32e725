import { at, type Colour, colours as c, serif, shade } from './palette'

const corner = (i: number, r: number) =>
  `${(r * Math.sin((i * Math.PI) / 5)).toFixed(1)} ${(-r * Math.cos((i * Math.PI) / 5)).toFixed(1)}`

export const star = (colour: Colour = 'gold') =>
  `<path d="M${Array.from({ length: 10 }, (_, i) => corner(i, i % 2 ? 46 : 100)).join('L')}Z" fill="${c[colour]}" stroke="${c[colour]}" stroke-width="14" stroke-linejoin="round"/>`

export const readingLamp = `<ellipse cx="-60" cy="172" rx="110" ry="14" fill="${shade}"/><path d="M60-92L250 166H-30Z" fill="${c.gold}" opacity=".38"/>
  <rect x="-130" y="146" width="140" height="24" rx="12" fill="${c.espresso}"/><path d="M-60 146L-110-40 20-150" fill="none" stroke="${c.espresso}" stroke-width="13" stroke-linejoin="round" stroke-linecap="round"/><circle cx="-110" cy="-40" r="13" fill="${c.gold}"/>
  <path d="M-6-126L50-190 96-110 30-66Z" fill="${c.brick}" stroke="${c.brick}" stroke-width="12" stroke-linejoin="round"/>`

export const openBook = `<ellipse cy="44" rx="140" ry="12" fill="${shade}"/><path d="M0 34C-40 8-96 10-132 24V-50C-96-64-40-66 0-38 40-66 96-64 132-50V24C96 10 40 8 0 34Z" fill="${c.white}"/><path d="M0-38V34M-106-32c30-6 58-6 84 6M-106-8c30-6 58-6 84 6M106-32c-30-6-58-6-84 6M106-8c-30-6-58-6-84 6" stroke="${c.milk}" stroke-width="6" fill="none" stroke-linecap="round"/>`

export const chargingPhone = `<ellipse cy="178" rx="170" ry="14" fill="${shade}"/><path d="M0 160c0 60 150 20 150-60" fill="none" stroke="${c.espresso}" stroke-width="11"/><rect x="120" y="30" width="60" height="74" rx="12" fill="${c.brick}"/><path d="M138 30V4M162 30V4" stroke="${c.espresso}" stroke-width="9" stroke-linecap="round"/>
  <rect x="-88" y="-176" width="166" height="336" rx="26" fill="${c.espresso}"/><rect x="-74" y="-154" width="138" height="292" rx="14" fill="${c.paper}"/><rect x="-42" y="-62" width="74" height="130" rx="14" fill="none" stroke="${c.leaf}" stroke-width="9"/><rect x="-22" y="-80" width="34" height="14" rx="5" fill="${c.leaf}"/><rect x="-30" y="-14" width="50" height="70" rx="6" fill="${c.sage}"/><path d="M4-50L-22 10H-4L-14 50 14-8H-4Z" fill="${c.gold}"/>`

export const gift = (
  colour: Colour = 'brick',
) => `<ellipse cy="132" rx="160" ry="16" fill="${shade}"/><rect x="-130" y="-30" width="260" height="160" rx="10" fill="${c[colour]}"/><rect x="-146" y="-70" width="292" height="56" rx="10" fill="${c[colour]}"/><rect x="-146" y="-26" width="292" height="14" fill="${shade}"/><rect x="-22" y="-70" width="44" height="200" fill="${c.gold}"/>
  <path d="M0-72C-30-140-110-130-92-90-80-66-30-70 0-72 30-70 80-66 92-90 110-130 30-140 0-72Z" fill="none" stroke="${c.gold}" stroke-width="18" stroke-linejoin="round"/>`

export const podium = `<ellipse cy="176" rx="240" ry="16" fill="${shade}"/><rect x="-216" y="50" width="144" height="124" fill="${c.salmon}"/><rect x="-72" y="-10" width="144" height="184" fill="${c.gold}"/><rect x="72" y="84" width="144" height="90" fill="${c.caramel}"/>
  ${['2', '1', '3'].map((n, i) => `<text x="${-144 + i * 144}" y="${[126, 92, 146][i]}" font-size="62" text-anchor="middle" fill="${c.paper}" ${serif}>${n}</text>`).join('')}`

export const ticket = `<g transform="rotate(-8)"><path d="M-210-100H210V-34a34 34 0 0 0 0 68V100H-210V34a34 34 0 0 0 0-68Z" fill="${c.paper}"/><path d="M100-100V100" stroke="${c.milk}" stroke-width="7" stroke-dasharray="16 14"/>${at(-50, 4, 0.72, star('brick'))}<circle cx="150" cy="-44" r="13" fill="${c.sage}"/><circle cx="150" r="13" fill="${c.gold}"/><circle cx="150" cy="44" r="13" fill="${c.brick}"/></g>`

const easterEgg = (x: number, colour: Colour, stripe: Colour, turn: number) =>
  at(
    x,
    -26,
    1,
    `<ellipse rx="50" ry="68" fill="${c[colour]}"/><path d="M-47-22L-24-6 0-22 24-6 47-22M-47 20L-24 36 0 20 24 36 47 20" fill="none" stroke="${c[stripe]}" stroke-width="10"/>`,
    turn,
  )

export const easterNest = `<ellipse cy="112" rx="220" ry="18" fill="${shade}"/>${easterEgg(-88, 'sky', 'petrol', -14)}${easterEgg(88, 'salmon', 'brick', 14)}${easterEgg(0, 'gold', 'paper', 0)}
  <path d="M-196 0C-180 92-90 112 0 112S180 92 196 0C120 44-120 44-196 0Z" fill="${c.crust}"/><path d="M-170 38C-90 70 90 70 170 38M-140 72C-70 94 70 94 140 72" stroke="${c.caramel}" stroke-width="10" fill="none" stroke-linecap="round"/>`

export const guitar = `<g transform="rotate(32)"><rect x="-13" y="-230" width="26" height="190" fill="${c.espresso}"/><rect x="-24" y="-270" width="48" height="52" rx="8" fill="${c.coffee}"/><circle cy="10" r="64" fill="${c.caramel}"/><circle cy="92" r="88" fill="${c.caramel}"/><circle cy="40" r="28" fill="${c.espresso}"/><rect x="-36" y="116" width="72" height="14" rx="5" fill="${c.espresso}"/><path d="M-5-220V118M5-220V118" stroke="${c.paper}" stroke-width="2.5"/></g>`

export const receipt = (lines: [string, string][], total: string) => {
  const rows = lines.map(
    ([what, price], i) =>
      `<text x="-150" y="${-116 + i * 42}">${what}</text><text x="150" y="${-116 + i * 42}" text-anchor="end">${price}</text>`,
  )
  const teeth = Array.from({ length: 12 }, () => 'l-15 14l-15-14').join('')
  return `<path d="M-180-300H180V280${teeth}Z" fill="${shade}" transform="translate(10 12)"/><path d="M-180-300H180V280${teeth}Z" fill="${c.white}"/>
  <text y="-226" font-size="54" text-anchor="middle" fill="${c.espresso}" ${serif}>Dorva</text><text y="-192" font-size="17" text-anchor="middle" fill="${c.coffee}" font-family="Noto Sans">Kaffeehaus · 1010 Wien</text>
  <g font-family="Noto Sans" font-size="21" fill="${c.espresso}">${rows.join('')}</g><path d="M-150 70H150" stroke="${c.espresso}" stroke-width="3" stroke-dasharray="8 7"/>
  <g font-family="Noto Sans" font-weight="700" font-size="30" fill="${c.espresso}"><text x="-150" y="116">Summe</text><text x="150" y="116" text-anchor="end">€ ${total}</text></g>
  <g fill="${c.espresso}">${Array.from({ length: 81 }, (_, i) => ((i * 7919 + i * i * 104729) % 11 < 5 || [0, 8, 72, 80].includes(i) ? `<rect x="${-45 + (i % 9) * 10}" y="${148 + Math.floor(i / 9) * 10}" width="10" height="10"/>` : '')).join('')}</g>`
}

export const person = (hair: Colour, top: Colour) =>
  `<path d="M-130 190C-130 90-60 70 0 70S130 90 130 190Z" fill="${c[top]}"/><path d="M-84-20C-100-130-50-160 0-160S100-130 84-20L92 70H-92Z" fill="${c[hair]}"/><rect x="-26" y="30" width="52" height="64" rx="24" fill="${c.salmon}"/><ellipse cy="-24" rx="66" ry="76" fill="#F3C3AD"/><path d="M-68-30C-60-100 40-110 68-34 30-40 0-56-14-84-24-56-44-40-68-30Z" fill="${c[hair]}"/><path d="M-22 12C-10 26 10 26 22 12" stroke="${c.brick}" stroke-width="6" fill="none" stroke-linecap="round"/><circle cx="-25" cy="-20" r="5.5" fill="${c.espresso}"/><circle cx="25" cy="-20" r="5.5" fill="${c.espresso}"/>`
