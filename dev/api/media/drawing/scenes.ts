import { cup, icedCoffee, latteFromAbove, mug, water } from './drinks'
import { bag, bean, beans, cake, croissant, egg, jam } from './food'
import { at, type Colour, colours as c, sans, serif, shade, write } from './palette'
import { mountains, roaster, shopFront, suitcase } from './places'
import * as things from './things'

export interface Picture {
  name: string
  width: number
  height: number
  drawing: string
  /** Saves a PNG without a background, instead of a JPEG. */
  transparent?: boolean
}

/** A still life: things on a table in front of a round light. */
function still(name: string, wall: Colour, light: Colour, table: Colour, ...drawings: string[]): Picture {
  const room = `<rect width="900" height="600" fill="${c[wall]}"/><circle cx="450" cy="270" r="230" fill="${c[light]}"/><rect y="428" width="900" height="172" fill="${c[table]}"/>`
  return { name: `${name}.jpg`, width: 900, height: 600, drawing: room + drawings.join('') }
}

const rewards = [
  still('melange', 'cream', 'gold', 'caramel', at(450, 356, 1.15, cup('brick')), at(640, 540, 0.3, beans)),
  still(
    'breakfast',
    'sky',
    'paper',
    'milk',
    at(272, 392, 0.56, cup('sage')),
    at(452, 440, 0.86, croissant),
    at(622, 392, 0.56, cup('salmon')),
    at(380, 476, 0.7, egg()),
    at(528, 490, 0.72, jam),
  ),
  still('cake', 'salmon', 'cream', 'brick', at(450, 366, 1.15, cake)),
  still(
    'webshop',
    'mint',
    'paper',
    'leaf',
    at(330, 346, 0.92, bag('brick', 'Mitte')),
    at(570, 346, 0.92, bag('gold', 'Ring')),
    at(450, 386, 0.92, bag('petrol', 'Nord')),
  ),
  still('mug', 'cream', 'salmon', 'caramel', at(440, 338, 1.25, mug('leaf')), at(640, 540, 0.3, beans)),
  still(
    'latte-art',
    'petrol',
    'petrol',
    'petrol',
    at(450, 300, 1.25, latteFromAbove('brick')),
    at(120, 110, 1.1, bean('caramel'), 30),
    at(800, 480, 1.1, bean('caramel'), -40),
    at(760, 96, 0.8, bean('crust'), 70),
  ),
  still('lamp', 'petrol', 'petrol', 'coffee', at(400, 320, 1.2, things.readingLamp), at(580, 486, 0.86, things.openBook)),
  still('socket', 'mint', 'paper', 'sage', at(400, 312, 1.1, things.chargingPhone), at(640, 460, 0.36, cup('brick'))),
  still(
    'tenth-coffee',
    'gold',
    'cream',
    'crust',
    at(276, 424, 0.42, cup('brick')),
    at(450, 396, 0.62, cup('sage')),
    at(624, 424, 0.42, cup('petrol')),
  ),
  still('croissant', 'milk', 'gold', 'brick', at(450, 400, 1.25, croissant)),
  still(
    'platinum-breakfast',
    'petrol',
    'sky',
    'espresso',
    at(290, 384, 0.56, cup('white', 'coffee')),
    at(450, 466, 0.6, croissant),
    at(624, 390, 0.46, cake),
    at(450, 140, 0.5, things.star()),
  ),
  still('welcome-coffee', 'sage', 'mint', 'leaf', at(340, 380, 0.76, cup('white')), at(616, 408, 0.56, things.gift())),
  still('subscription', 'sky', 'cream', 'petrol', at(310, 340, 0.9, bag('brick', 'Abo')), at(578, 400, 0.68, cup('gold'))),
  still('water', 'petrol', 'sky', 'sage', at(450, 348, 1.2, water)),
  still('iced-coffee', 'salmon', 'gold', 'brick', at(450, 362, 0.95, icedCoffee)),
  still('lottery', 'brick', 'salmon', 'coffee', at(450, 300, 1.2, things.ticket)),
  still(
    'regular',
    'sky',
    'paper',
    'petrol',
    at(450, 350, 1.1, things.podium),
    at(450, 272, 0.46, cup('brick', 'caramel', false)),
  ),
  still('easter', 'mint', 'paper', 'sage', at(450, 384, 1.25, things.easterNest)),
  still('roaster', 'cream', 'salmon', 'coffee', at(440, 320, 1.15, roaster)),
  still('beans', 'caramel', 'gold', 'crust', at(450, 330, 1.7, beans)),
  {
    ...still('trip', 'sky', 'sky', 'sage'),
    drawing: `<rect width="900" height="600" fill="${c.sky}"/>${at(450, 330, 1.1, mountains)}${at(450, 440, 0.9, suitcase)}`,
  },
]

function street(name: string, sky: Colour, wall: Colour, accent: Colour, door: Colour): Picture {
  const drawing = `<rect width="900" height="600" fill="${c[sky]}"/><rect width="130" height="540" fill="${c.milk}"/><rect x="770" width="130" height="540" fill="${c.milk}"/><rect width="130" height="540" fill="${shade}"/><rect y="528" width="900" height="72" fill="${c.coffee}"/><rect y="528" width="900" height="14" fill="${c.cream}"/>${at(450, 300, 1, shopFront(wall, accent, door))}`
  return { name: `${name}.jpg`, width: 900, height: 600, drawing }
}

const shops = [
  street('shop-1', 'sky', 'cream', 'brick', 'leaf'),
  street('shop-2', 'salmon', 'sage', 'gold', 'espresso'),
  street('shop-3', 'gold', 'salmon', 'petrol', 'brick'),
  street('shop-4', 'mint', 'petrol', 'salmon', 'brick'),
]

/** A poster with a drawing in front of half a sun. It contains no text, because the app has two languages. */
function poster(name: string, ground: Colour, sun: Colour, drawing: string): Picture {
  const paper = `<rect width="900" height="600" fill="${c[ground]}"/><circle cx="640" cy="600" r="330" fill="${c[sun]}"/>`
  return { name: `${name}.jpg`, width: 900, height: 600, drawing: paper + drawing }
}

const posters = [
  poster(
    'poster-cupping',
    'cream',
    'caramel',

    at(640, 440, 1, cup('petrol', 'coffee')) + at(250, 480, 0.6, beans),
  ),
  poster('poster-latte-art', 'petrol', 'sage', at(640, 400, 0.95, latteFromAbove('brick'))),
  poster('poster-jazz', 'brick', 'gold', at(600, 380, 1.05, things.guitar)),
  poster('poster-brunch', 'sky', 'gold', at(650, 470, 0.95, croissant) + at(300, 440, 0.66, cup('salmon'))),
  poster(
    'poster-reading',
    'salmon',
    'brick',

    at(640, 450, 1.4, things.openBook) + at(290, 450, 0.6, cup('petrol')),
  ),
  poster('poster-roasting', 'gold', 'brick', at(610, 390, 0.9, roaster)),
  poster(
    'poster-market',
    'mint',
    'leaf',

    at(520, 420, 0.66, bag('brick', 'Mitte')) + at(700, 420, 0.66, bag('gold', 'Ring')) + at(250, 470, 0.5, jam),
  ),
  poster(
    'poster-winter',
    'espresso',
    'brick',

    at(640, 430, 1, mug('leaf')) + at(250, 420, 0.5, things.star()),
  ),
]

/** Creates a banner in both languages. */
function banner(
  name: string,
  ground: Colour,
  spot: Colour,
  ink: Colour,
  words: { de: string[]; en: string[] },
  drawing: string,
): Picture[] {
  return Object.entries(words).map(([language, lines]) => {
    const text = lines.map((line, i) => write(line, 70, 210 + i * 100, 88, c[ink], '')).join('')
    return {
      name: `${name}${language === 'de' ? '' : `-${language}`}.jpg`,
      width: 1200,
      height: 600,
      drawing: `<rect width="1200" height="600" fill="${c[ground]}"/><circle cx="930" cy="310" r="320" fill="${c[spot]}"/>${text}${drawing}`,
    }
  })
}

const banners = [
  ...banner(
    'banner-1',
    'leaf',
    'sage',
    'paper',
    { de: ['Ein Stern', 'je Euro'], en: ['One star', 'per euro'] },
    at(920, 330, 2, things.star()) + at(1060, 440, 0.7, cup('brick')),
  ),
  ...banner(
    'banner-2',
    'salmon',
    'gold',
    'espresso',
    { de: ['Cold Brew', '& Sonne'], en: ['Cold brew', '& sunshine'] },
    at(930, 350, 1.08, icedCoffee),
  ),
  ...banner(
    'banner-3',
    'petrol',
    'sky',
    'paper',
    { de: ['Brunch', 'am Sonntag'], en: ['Brunch', 'on Sunday'] },
    at(930, 400, 1.1, croissant) + at(760, 440, 0.62, cup('salmon')),
  ),
  ...banner(
    'banner-4',
    'gold',
    'cream',
    'espresso',
    { de: ['Frisch', 'geröstet'], en: ['Freshly', 'roasted'] },
    at(830, 330, 1.05, bag('brick', 'Mitte')) + at(1040, 350, 1.05, bag('petrol', 'Nord')),
  ),
]

const stampSpots = Array.from({ length: 10 }, (_, i) => [130 + (i % 5) * 160, 240 + Math.floor(i / 5) * 170])

const stampCard = (count: number): Picture => ({
  name: `stamps-${count}.png`,
  width: 900,
  height: 560,
  transparent: true,
  drawing: `<rect x="10" y="10" width="880" height="540" rx="40" fill="${c.leaf}"/>${write('Dorva', 450, 116, 76, c.paper)}${stampSpots
    .map(
      ([x, y], i) =>
        `<circle cx="${x}" cy="${y}" r="66" fill="${i < count ? c.paper : 'none'}" stroke="${c.mint}" stroke-width="5" ${i < count ? '' : 'stroke-dasharray="12 10"'}/>${i < count ? at(x - 6, y + 4, 0.29, cup(i === 9 ? 'gold' : 'brick', 'caramel', false)) : `<text x="${x}" y="${y + 14}" font-size="40" text-anchor="middle" fill="${c.mint}" ${sans}>${i + 1}</text>`}`,
    )
    .join('')}`,
})

const medal = (name: string, colour: Colour, ring: Colour): Picture => ({
  name: `status-${name}.png`,
  width: 240,
  height: 240,
  transparent: true,
  drawing: `<path d="M70 130L44 232 92 212 118 238 128 150ZM170 130L196 232 148 212 122 238 112 150Z" fill="${c.brick}"/><circle cx="120" cy="102" r="98" fill="${c[ring]}"/><circle cx="120" cy="102" r="80" fill="${c[colour]}"/>${at(120, 106, 0.52, things.star('paper'))}`,
})

const statusPicture = (name: string, word: string, ground: Colour, spot: Colour, star: Colour): Picture => ({
  name: `club-${name}.jpg`,
  width: 900,
  height: 600,
  drawing: `<rect width="900" height="600" fill="${c[ground]}"/><circle cx="450" cy="260" r="210" fill="${c[spot]}"/>${at(450, 270, 1.5, things.star(star))}${write(word, 450, 546, 76, c.paper)}`,
})

const portrait = (name: string, ground: Colour, spot: Colour, drawing: string): Picture => ({
  name: `${name}.jpg`,
  width: 900,
  height: 1400,
  drawing: `<rect width="900" height="1400" fill="${c[ground]}"/><circle cx="450" cy="560" r="390" fill="${c[spot]}"/><path d="M0 1000C260 930 640 930 900 1000V1400H0Z" fill="${shade}"/>${drawing}`,
})

/** Coffee beans on a plain background. */
const scattered = (name: string, ground: Colour, opacity: number): Picture => ({
  name: `${name}.jpg`,
  width: 900,
  height: 1400,
  drawing: `<rect width="900" height="1400" fill="${c[ground]}"/><g opacity="${opacity}">${Array.from({ length: 40 }, (_, i) => at(90 + (i % 5) * 180 + (Math.floor(i / 5) % 2) * 70, 90 + Math.floor(i / 5) * 175, 1.3, bean('caramel'), i * 47)).join('')}</g>`,
})

const portraits = [
  portrait('welcome-1', 'sage', 'leaf', at(450, 640, 2, cup('brick'))),
  portrait('welcome-2', 'salmon', 'gold', at(450, 640, 1.6, icedCoffee)),
  portrait('welcome-3', 'petrol', 'sky', at(450, 600, 1.9, things.gift())),
  scattered('background', 'cream', 0.16),
]

/** The background of a customer card. The app adds the number and its codes. */
const card = (name: string, ground: Colour, drawing: string): Picture => ({
  name: `${name}.png`,
  width: 638,
  height: 1012,
  transparent: true,
  drawing: `<clipPath id="card"><rect width="638" height="1012" rx="44"/></clipPath><g clip-path="url(#card)"><rect width="638" height="1012" fill="${c[ground]}"/>${drawing}</g>`,
})
const cards = [
  card(
    'card',
    'leaf',
    `<path d="M0 620C160 520 300 700 460 590 540 536 600 540 638 552V1012H0Z" fill="${c.sage}"/><rect x="79" y="324" width="480" height="592" rx="30" fill="${c.white}"/>${write('Dorva', 319, 160, 110, c.paper)}`,
  ),
  card(
    'card-back',
    'cream',
    `<rect y="90" width="638" height="80" fill="${c.leaf}"/><rect x="32" y="324" width="574" height="300" rx="24" fill="${c.white}"/>${write('Dorva', 319, 860, 90, c.leaf)}`,
  ),
]

const small = (name: string, drawing: string, size = 400): Picture => ({
  name: `${name}.png`,
  width: size,
  height: size,
  transparent: true,
  drawing,
})
const logo = (ground: string, ink: string) =>
  `<circle cx="200" cy="200" r="196" fill="${ground}"/>${at(196, 168, 0.62, cup('brick', 'caramel'))}<text x="200" y="316" font-size="74" text-anchor="middle" fill="${ink}" ${serif}>Dorva</text>`
const round = (ground: Colour, drawing: string) =>
  `<clipPath id="r"><circle cx="200" cy="200" r="200"/></clipPath><g clip-path="url(#r)"><rect width="400" height="400" fill="${c[ground]}"/>${drawing}</g>`

/** A picture for the slides on the first app start. Transparent, because the slides are shown on light and dark pages. */
const slide = (name: string, ground: Colour, ...drawings: string[]) =>
  small(`slide-${name}`, `<g transform="scale(2)">${round(ground, drawings.join(''))}</g>`, 800)
const slides = [
  slide('collect', 'gold', at(192, 220, 0.62, cup('brick'))),
  slide('redeem', 'sky', at(200, 210, 0.72, things.gift())),
  slide('friends', 'mint', at(124, 226, 0.38, cup('leaf')), at(272, 226, 0.38, cup('brick'))),
]

const pin = `<path d="M60 156C44 118 8 96 8 58a52 52 0 0 1 104 0C112 96 76 118 60 156Z" fill="${c.brick}"/><circle cx="60" cy="58" r="38" fill="${c.paper}"/>${at(57, 60, 0.17, cup('leaf', 'caramel', false))}`

const smallOnes = [
  small('logo', logo(c.leaf, c.paper)),
  small('logo-light', logo(c.cream, c.leaf)),
  small('mila', round('sage', at(200, 240, 1.05, things.person('coffee', 'brick')))),
  small(
    'static/img/person',
    round(
      'milk',
      at(
        200,
        240,
        1.05,
        `<circle cy="-40" r="74" fill="${c.paper}"/><path d="M-140 190C-140 90-60 60 0 60S140 90 140 190Z" fill="${c.paper}"/>`,
      ),
    ),
  ),
  { ...small('marker', pin), width: 120, height: 160 },
  small('favourite', round('salmon', at(200, 220, 0.95, cup('leaf')))),
]

const bagOf = (name: string, wall: Colour, colour: Colour, word: string) =>
  still(`bag-${name}`, wall, 'paper', wall, at(450, 316, 1.4, bag(colour, word)))

const receiptPhoto = (name: string, lines: [string, string][], total: string): Picture => ({
  name: `${name}.jpg`,
  width: 600,
  height: 900,
  drawing: `<rect width="600" height="900" fill="${c.crust}"/>${[0, 1, 2, 3].map(i => `<rect x="${i * 150}" width="4" height="900" fill="${shade}"/>`).join('')}${at(300, 440, 1.22, things.receipt(lines, total), name.endsWith('1') ? -4 : 3)}`,
})

/** Very wide, to cover the navigation bar on phones and desktops. Transparent, to show the bar's own colour. */
const navigationBar: Picture = {
  name: '../../../clients/dorva/pictures/header.png',
  width: 3200,
  height: 160,
  drawing: write('Dorva', 1600, 108, 84, '#6F9140'),
  transparent: true,
}

export const pictures: Picture[] = [
  navigationBar,
  ...rewards,
  ...shops,
  ...posters,
  ...banners,
  ...Array.from({ length: 11 }, (_, count) => stampCard(count)),
  medal('bronze', 'caramel', 'crust'),
  medal('silver', 'sky', 'petrol'),
  medal('gold', 'gold', 'caramel'),
  statusPicture('bronze', 'Bronze', 'crust', 'caramel', 'milk'),
  statusPicture('silver', 'Silber', 'petrol', 'sky', 'paper'),
  statusPicture('gold', 'Gold', 'espresso', 'coffee', 'gold'),
  ...portraits,
  ...cards,
  ...slides,
  ...smallOnes,
  bagOf('mitte', 'salmon', 'brick', 'Mitte'),
  bagOf('ring', 'cream', 'gold', 'Ring'),
  bagOf('nord', 'sky', 'petrol', 'Nord'),
  bagOf('decaf', 'mint', 'leaf', 'Decaf'),
  receiptPhoto(
    'receipt-1',
    [
      ['2 Melange', '9,20'],
      ['1 Sachertorte', '5,90'],
      ['1 Croissant', '3,40'],
    ],
    '18,50',
  ),
  receiptPhoto(
    'receipt-2',
    [
      ['1 Cold Brew', '5,20'],
      ['1 Bohnen 250 g', '12,90'],
    ],
    '18,10',
  ),
]
