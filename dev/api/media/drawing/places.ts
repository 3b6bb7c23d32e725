import { at, type Colour, colours as c, serif, shade } from './palette'

const awning = (colour: Colour) =>
  Array.from(
    { length: 10 },
    (_, i) => `<path d="M${-300 + i * 60} -96h60v62a30 30 0 0 1-60 0Z" fill="${i % 2 ? c.paper : c[colour]}"/>`,
  ).join('')

const plant = `<path d="M-4 0C-40-30-44-70-30-96-10-70-2-40 0-6 4-50 18-84 44-100 50-60 30-24 6 0Z" fill="${c.leaf}"/><path d="M-34-4H34L24 54H-24Z" fill="${c.brick}"/>`

const lamp = `<path d="M0-60V-20" stroke="${c.espresso}" stroke-width="5"/><path d="M-30 0a30 26 0 0 1 60 0Z" fill="${c.gold}"/><path d="M-26 0H26L64 90H-64Z" fill="${c.gold}" opacity=".25"/>`

/** A Dorva café from the street. */
export const shopFront = (
  wall: Colour,
  accent: Colour,
  door: Colour,
) => `<rect x="-320" y="-250" width="640" height="480" fill="${c[wall]}"/>
  <rect x="-320" y="-250" width="640" height="34" fill="${shade}"/><rect x="-200" y="-196" width="400" height="78" rx="10" fill="${c.espresso}"/>
  <text y="-138" font-size="60" letter-spacing="6" text-anchor="middle" fill="${c.paper}" ${serif}>Dorva</text>
  <rect x="-280" y="-60" width="330" height="230" fill="${c.espresso}"/><rect x="-268" y="-60" width="306" height="218" fill="${c.gold}" opacity=".55"/><path d="M-115-60V158" stroke="${c.espresso}" stroke-width="10"/>
  ${at(-190, 10, 1, lamp)}${at(-38, 10, 1, lamp)}<rect x="-268" y="112" width="306" height="46" fill="${c.coffee}"/>
  <rect x="-236" y="78" width="36" height="34" rx="6" fill="${c.white}"/><rect x="-190" y="84" width="36" height="28" rx="6" fill="${c.salmon}"/><rect x="-70" y="72" width="30" height="40" rx="5" fill="${c.sage}"/><rect x="-32" y="80" width="40" height="32" rx="6" fill="${c.white}"/>
  <rect x="98" y="-60" width="160" height="290" fill="${c[door]}"/><rect x="120" y="-30" width="116" height="150" fill="${c.gold}" opacity=".6"/><circle cx="124" cy="152" r="9" fill="${c.gold}"/>
  ${awning(accent)}<rect x="-300" y="-106" width="600" height="14" fill="${c.espresso}"/><rect x="-320" y="170" width="400" height="60" fill="${shade}"/>
  ${at(-262, 180, 0.9, plant)}${at(290, 180, 0.9, plant)}`

export const mountains = `<circle cx="150" cy="-130" r="70" fill="${c.gold}"/><path d="M-420 170L-170-140 60 170Z" fill="${c.petrol}"/><path d="M-170-140L-112-62-150-80-184-56-226-70Z" fill="${c.paper}"/><path d="M-120 170L140-60 420 170Z" fill="${c.leaf}"/><path d="M-460 170C-200 90 200 120 460 170V330H-460Z" fill="${c.sage}"/>`

export const suitcase = `<ellipse cy="114" rx="150" ry="16" fill="${shade}"/><path d="M-46-78v-34h92v34" fill="none" stroke="${c.espresso}" stroke-width="16" stroke-linejoin="round"/><rect x="-140" y="-78" width="280" height="188" rx="22" fill="${c.brick}"/><path d="M-84-78V110M84-78V110" stroke="${c.espresso}" stroke-width="14"/><circle cy="16" r="50" fill="${c.paper}"/><text y="34" font-size="52" text-anchor="middle" fill="${c.espresso}" ${serif}>D</text>`

export const roaster = `<ellipse cy="178" rx="220" ry="18" fill="${shade}"/><path d="M-60-210H60L26-120H-26Z" fill="${c.gold}"/><rect x="-150" y="-126" width="270" height="206" rx="40" fill="${c.espresso}"/><circle cx="-40" cy="-22" r="76" fill="${c.gold}"/><circle cx="-40" cy="-22" r="58" fill="${c.coffee}"/><path d="M-84-22H4M-40-66V22" stroke="${c.caramel}" stroke-width="9"/>
  <path d="M120-80h70v-110" fill="none" stroke="${c.petrol}" stroke-width="34" stroke-linejoin="round"/><path d="M-110 80V176M80 80V176" stroke="${c.espresso}" stroke-width="20"/><ellipse cx="-30" cy="112" rx="150" ry="24" fill="${c.caramel}"/><ellipse cx="-30" cy="106" rx="134" ry="17" fill="${c.coffee}"/>`
