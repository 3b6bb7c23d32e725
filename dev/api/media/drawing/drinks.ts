import { type Colour, colours as c, serif, shade } from './palette'

const steam = [-48, 0, 48]
  .map(
    (x, i) =>
      `<path d="M${x} ${-108 - i * 6}c-16-22 16-34 0-58s14-32 2-50" stroke="${c.white}" stroke-width="9" stroke-linecap="round" fill="none" opacity=".75"/>`,
  )
  .join('')

export const saucer = `<ellipse cy="122" rx="192" ry="20" fill="${shade}"/><ellipse cy="102" rx="172" ry="27" fill="${c.white}"/><ellipse cy="97" rx="112" ry="14" fill="${shade}"/>`

export const cup = (colour: Colour = 'brick', filling: Colour = 'caramel', hot = true) => `${saucer}
  <ellipse cx="122" cy="4" rx="42" ry="38" fill="none" stroke="${c[colour]}" stroke-width="20"/>
  <path d="M-122-52C-120 52-70 102 0 102S120 52 122-52Z" fill="${c[colour]}"/>
  <path d="M60-52C62 40 34 92 0 102c70 0 120-50 122-154Z" fill="${shade}"/>
  <ellipse cy="-52" rx="122" ry="29" fill="${c.white}"/><ellipse cy="-49" rx="108" ry="23" fill="${c[filling]}"/>
  <ellipse cx="-14" cy="-49" rx="66" ry="13" fill="${c.paper}"/>${hot ? steam : ''}`

const heart = (size: number, fill: string) =>
  `<path transform="scale(${size})" d="M0 52C-70 6-58-48-26-48-10-48 0-36 0-26 0-36 10-48 26-48 58-48 70 6 0 52Z" fill="${fill}"/>`

/** A cup from above, with a heart in the milk foam. */
export const latteFromAbove = (
  colour: Colour = 'sage',
) => `<circle cx="8" cy="14" r="178" fill="${shade}"/><circle r="176" fill="${c.white}"/>
  <circle r="150" fill="${c.cream}"/><rect x="112" y="-20" width="76" height="40" rx="20" fill="${c[colour]}" transform="rotate(-32)"/>
  <circle r="128" fill="${c[colour]}"/><circle r="110" fill="${c.coffee}"/><circle r="101" fill="${c.caramel}"/>
  ${heart(1.5, c.paper)}${heart(1.12, c.caramel)}${heart(0.86, c.paper)}${heart(0.5, c.caramel)}${heart(0.3, c.paper)}`

export const mug = (colour: Colour = 'sage') => `<ellipse cy="126" rx="150" ry="18" fill="${shade}"/>
  <path d="M96-50h34a52 52 0 0 1 0 104H96" fill="none" stroke="${c[colour]}" stroke-width="24"/>
  <path d="M-112-108H112V92a32 32 0 0 1-32 32H-80a32 32 0 0 1-32-32Z" fill="${c[colour]}"/>
  <path d="M66-108h46V92a32 32 0 0 1-32 32H34a32 32 0 0 0 32-32Z" fill="${shade}"/>
  <ellipse cy="-108" rx="112" ry="22" fill="${c.white}"/><ellipse cy="-105" rx="98" ry="16" fill="${c.coffee}"/>
  <text y="46" font-size="58" text-anchor="middle" fill="${c.paper}" ${serif}>Dorva</text>`

const cube = (x: number, y: number, turn: number) =>
  `<rect x="${x}" y="${y}" width="46" height="46" rx="9" fill="${c.white}" opacity=".6" transform="rotate(${turn} ${x} ${y})"/>`

export const icedCoffee = `<ellipse cy="176" rx="104" ry="14" fill="${shade}"/>
  <path d="M34-250 L8 120" stroke="${c.brick}" stroke-width="14" stroke-linecap="round"/>
  <path d="M-92-150H92L66 172H-66Z" fill="${c.white}" opacity=".55"/>
  <path d="M-85-96H85L66 160H-65Z" fill="${c.caramel}"/><path d="M-76 20H76L66 160H-65Z" fill="${c.coffee}"/><path d="M-80-26C-40 0 20-50 80-16L75 36C30 10-40 62-75 34Z" fill="${c.milk}"/>
  ${cube(-62, -90, 8)}${cube(-4, -100, -6)}${cube(24, -50, 14)}
  <ellipse cy="-112" rx="88" ry="26" fill="${c.paper}"/><circle cx="-34" cy="-128" r="32" fill="${c.white}"/><circle cx="18" cy="-138" r="40" fill="${c.white}"/><circle cx="-6" cy="-158" r="7" fill="${c.coffee}"/><circle cx="30" cy="-152" r="6" fill="${c.coffee}"/>`

export const water = `<ellipse cy="146" rx="100" ry="14" fill="${shade}"/>
  <path d="M-88-140H88L66 142H-66Z" fill="${c.white}" opacity=".7"/><path d="M-80-72H80L64 132H-63Z" fill="${c.sky}"/><ellipse cy="-72" rx="80" ry="12" fill="${c.white}" opacity=".8"/>
  <circle cx="70" cy="-132" r="46" fill="${c.gold}"/><circle cx="70" cy="-132" r="37" fill="${c.paper}"/><path d="M70-132v-34M70-132l30-16M70-132l30 18M70-132v34M70-132l-30 18M70-132l-30-16" stroke="${c.gold}" stroke-width="6"/>
  <path d="M-54-40L-44 100" stroke="${c.white}" stroke-width="10" stroke-linecap="round" opacity=".8"/>`
