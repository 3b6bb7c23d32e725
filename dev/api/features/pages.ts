import { outside } from '@app/settings/build/addresses'
import { sendList, sendRecord } from '../server/answers'
import { refuse } from '../server/refusals'
import type { App } from '../server/request'
import { accountOf } from '../server/request'
import { filledUp, sampleData } from '../server/sampleData'
import type { Text } from '../server/texts'
import type { World } from '../server/world'
import { contents, inCategory } from './categories'

const sampleAbout = {
  id: 'about-1',
  name: 'Dorva Kaffee',
  image: { url: '/media/shop-1.jpg' },
  info: {
    de: '<p>2009 haben wir in der Wollzeile unser erstes Kaffeehaus aufgesperrt. Heute sind es 48, und noch immer rösten wir jede Bohne selbst.</p>',
    en: '<p>In 2009 we opened our first coffee house in Wollzeile. Today there are 48, and we still roast every bean ourselves.</p>',
  },
  hours: {
    de: '<p>Mo bis Fr 7 bis 19 Uhr<br>Sa und So 8 bis 18 Uhr</p>',
    en: '<p>Mon to Fri 7 a.m. to 7 p.m.<br>Sat and Sun 8 a.m. to 6 p.m.</p>',
  },
  location: { latitude: '48.2092', longitude: '16.3771', formattedAddress: 'Wollzeile 14, 1010 Wien' },
  web: '/pages/site.html',
  phone: '+43 1 5550100',
  mail: 'hallo@dorva.example',
  twitter: '',
  linkedin: '',
  facebook: `${outside}/social/dorva.kaffee`,
  instagram: `${outside}/social/dorva.kaffee`,
  categories: ['about', 'about-us'],
}

const sampleInfoPage = {
  id: 'page-1',
  name: { de: 'Unsere Röstung', en: 'Our roast' },
  subtitle: { de: 'Langsam, dunkel, aus Ottakring', en: 'Slow, dark, from Ottakring' },
  image: { url: '/media/roaster.jpg' },
  info: {
    de: '<p>18 Minuten bei höchstens 210 Grad: So bleiben die Aromen, und die Säure geht. Jeden Dienstag kannst du dabei zusehen.</p>',
    en: '<p>18 minutes at no more than 210 degrees: the flavours stay, the acidity goes. Come and watch any Tuesday.</p>',
  },
  web: '/pages/site.html',
  categories: ['page', 'our-roast'],
}

interface AppPage {
  id: string
  name: Text
  subtitle: Text
  image: string
  info: Text
  file: string
  user_specific: boolean
  group?: string
}

const menu = (heads: [coffee: string, food: string], rows: [name: string, price: string][][]) =>
  rows
    .map(
      (lines, i) =>
        `<h2${i ? ' style="margin-top: 24px"' : ''}>${heads[i]}</h2>${lines.map(([name, price]) => `<div style="flex-direction: row; justify-content: space-between"><p>${name}</p><p><strong>€ ${price}</strong></p></div>`).join('')}`,
    )
    .join('')

const page = (id: string, name: Text, subtitle: Text, more: Partial<AppPage>): AppPage => ({
  id: `0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c${id}`,
  name,
  subtitle,
  image: '',
  info: '',
  file: '',
  user_specific: false,
  ...more,
})

const samplePages: AppPage[] = [
  page(
    '01',
    { de: 'Speisekarte', en: 'Menu' },
    { de: 'In allen Filialen', en: 'In all our cafés' },
    {
      image: '/media/breakfast.jpg',
      info: {
        de: menu(
          ['Kaffee', 'Dazu'],
          [
            [
              ['Espresso', '2,90'],
              ['Melange', '4,60'],
              ['Einspänner', '5,20'],
              ['Cold Brew', '5,20'],
            ],
            [
              ['Frühstück für zwei', '24,80'],
              ['Croissant', '3,40'],
              ['Sachertorte', '5,90'],
              ['Mohnstrudel', '5,40'],
            ],
          ],
        ),
        en: menu(
          ['Coffee', 'With it'],
          [
            [
              ['Espresso', '2.90'],
              ['Melange', '4.60'],
              ['Einspänner with whipped cream', '5.20'],
              ['Cold brew', '5.20'],
            ],
            [
              ['Breakfast for two', '24.80'],
              ['Croissant', '3.40'],
              ['Sachertorte', '5.90'],
              ['Poppy seed strudel', '5.40'],
            ],
          ],
        ),
      },
    },
  ),
  page(
    '02',
    { de: 'Allergene', en: 'Allergens' },
    { de: 'Alle Speisen auf einen Blick', en: 'All dishes at a glance' },
    { file: '/media/allergens.pdf' },
  ),
  page(
    '03',
    { de: 'Mein Konto', en: 'My account' },
    { de: 'Nur für dich', en: 'Just for you' },
    {
      image: '/media/club-gold.jpg',
      info: {
        de: '<p>Deine {{pointNamePlural}} verfallen nach zwölf Monaten. Als Gold-Mitglied bekommst du jeden Montag doppelte {{pointNamePlural}}.</p>',
        en: '<p>Your {{pointNamePlural}} expire after twelve months. As a Gold member you earn double every Monday.</p>',
      },
      user_specific: true,
    },
  ),
  page(
    '05',
    { de: 'Mein Gutschein', en: 'My voucher' },
    { de: 'Zum Geburtstag', en: 'For your birthday' },
    {
      image: '/media/cake.jpg',
      info: {
        de: '<p>Zeig diese Seite an deinem Geburtstag: Die Torte geht auf uns.</p>',
        en: '<p>Show this page on your birthday: the cake is on us.</p>',
      },
      user_specific: true,
    },
  ),
  page(
    '04',
    { de: 'Für Firmen', en: 'For companies' },
    { de: 'Kaffee fürs Büro', en: 'Coffee for your office' },
    {
      image: '/media/webshop.jpg',
      info: {
        de: '<p>Wir stellen die Maschine und liefern jede Woche frische Bohnen.</p>',
        en: '<p>We provide the machine and deliver fresh beans every week.</p>',
      },
      group: 'A',
    },
  ),
]

/** The page about the client. */
export const about = sampleData(() => sampleAbout)

/** The page about the client's roast. */
export const infoPage = sampleData(() => sampleInfoPage)

export const appPages = sampleData(options =>
  filledUp(samplePages, options, (page, number) => ({ ...page, id: `${page.id.slice(0, -6)}${100_000 + number}` })),
)

const path = '/api/v1/clients/:client/app-page'

export function routes(app: App, world: World) {
  app.get(`${contents}/brivola.about.About`, c => sendList(c, 'brivola.about.About', inCategory(c, [about.of(world)])))
  app.get(`${contents}/brivola.page.Page`, c => sendList(c, 'brivola.page.Page', inCategory(c, [infoPage.of(world)])))

  app.get(path, c => {
    const group = c.req.query('group_id')
    const pages = appPages.of(world).filter(page => !group || page.group === group)
    // Lists don't include customer-specific content, only the page itself does.
    const listed = pages.map(page => (page.user_specific ? { ...page, image: '', info: '' } : page))
    return sendList(c, 'tarvik.page.Page', listed)
  })
  app.get(`${path}/:id`, c => {
    const page = appPages.of(world).find(({ id }) => id === c.req.param('id'))
    if (!page) throw refuse(404, 'PAGE_NOT_FOUND')
    if (page.user_specific && !accountOf(c)) throw refuse(401, 'LOGIN_REQUIRED')
    return sendRecord(c, 'tarvik.page.Page', page)
  })
}
