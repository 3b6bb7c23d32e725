import { filledUp, sampleData } from '../../server/sampleData'
import type { Text } from '../../server/texts'

interface Field {
  key: string
  name: Text
  type: 'text' | 'multiline-text' | 'number' | 'select' | 'date' | 'datetime' | 'image' | 'file' | 'url'
  required?: boolean
  hide_on_create?: boolean
  options?: { name: Text; value: string }[]
}

export interface CmsModel {
  id: string
  key: string
  html_layout: string
  definition: { fields: Field[]; [more: string]: unknown }
}

export interface CmsInstance {
  id: number
  data: Record<string, unknown>
  images: { key: string; image: string }[]
  files: { key: string; file: string }[]
}

const option = (value: string, de: string, en: string) => ({ value, name: { de, en } })
const field = (key: string, type: Field['type'], de: string, en: string, more: Partial<Field> = {}): Field => ({
  key,
  type,
  name: { de, en },
  ...more,
})

export const cmsModels: CmsModel[] = [
  {
    id: 'products',
    key: 'products',
    html_layout: '',
    definition: {
      title: { de: 'Unsere Bohnen', en: 'Our beans' },
      description: { de: 'Gerade ist alles ausverkauft.', en: 'Everything is sold out right now.' },
      header_components: [
        {
          name: 'TextComponent',
          props: {
            text: { de: 'Frisch geröstet, jede Woche', en: 'Freshly roasted every week' },
            type: 'title',
            style: { container: { marginHorizontal: 15, marginTop: 20 } },
          },
        },
      ],
      // A light tint that works in light and dark themes.
      style: { background_color: 'rgba(140, 172, 86, 0.16)' },
      enable_instance_edit_by_user: false,
      disable_detail_screen: true,
      fields: [
        field('picture', 'image', 'Bild', 'Picture'),
        field('name', 'text', 'Name', 'Name'),
        field('roast', 'select', 'Röstung', 'Roast', {
          options: [option('light', 'Hell', 'Light'), option('medium', 'Mittel', 'Medium'), option('dark', 'Dunkel', 'Dark')],
        }),
        field('taste', 'text', 'Schmeckt nach', 'Tastes of'),
        field('price', 'text', 'Preis', 'Price'),
      ],
    },
  },
  {
    id: 'tickets',
    key: 'tickets',
    html_layout: '',
    definition: {
      title: { de: 'Noch keine Anfragen', en: 'No requests yet' },
      description: { de: 'Stell uns eine Frage, wir melden uns hier.', en: 'Ask us a question, and we will answer here.' },
      enable_instance_edit_by_user: true,
      enable_instance_remove_by_user: true,
      fields: [
        field('photo', 'image', 'Foto', 'Photo'),
        field('subject', 'text', 'Worum geht es?', 'What is it about?', { required: true }),
        field('topic', 'select', 'Bereich', 'Topic', {
          options: [
            option('order', 'Bestellung', 'Order'),
            option('cafe', 'Filiale', 'Café'),
            option('club', 'Treueclub', 'Club'),
          ],
        }),
        field('day', 'date', 'Tag', 'Day'),
        field('text', 'multiline-text', 'Deine Nachricht', 'Your message'),
        field('state', 'text', 'Stand', 'State', { hide_on_create: true }),
      ],
    },
  },
  {
    id: 'orders',
    key: 'orders',
    html_layout: '/pages/cms.html',
    definition: {
      title: { de: 'Keine Bestellungen', en: 'No orders' },
      description: { de: 'Hier stehen deine Bestellungen aus dem Webshop.', en: 'Your web shop orders will be listed here.' },
      enable_instance_edit_by_user: false,
      style: { height: 180 },
      fields: [
        field('number', 'text', 'Nummer', 'Number'),
        field('item', 'text', 'Artikel', 'Item'),
        field('day', 'date', 'Tag', 'Day'),
      ],
    },
  },
]

const product = (id: number, name: string, roast: string, taste: Text, price: string, picture: string): CmsInstance => ({
  id,
  data: { name, roast, taste, price: { de: `€ ${price.replace('.', ',')}`, en: `€ ${price}` } },
  images: [{ key: 'picture', image: `/media/bag-${picture}.jpg` }],
  files: [],
})

const sampleInstances: Record<string, CmsInstance[]> = {
  products: [
    product(3101, 'Mitte', 'dark', { de: 'Kakao und Walnuss', en: 'cocoa and walnut' }, '12.90', 'mitte'),
    product(3102, 'Ring', 'medium', { de: 'Karamell und Orange', en: 'caramel and orange' }, '13.90', 'ring'),
    product(3103, 'Nord', 'light', { de: 'Pfirsich und Schwarztee', en: 'peach and black tea' }, '15.50', 'nord'),
    product(3104, 'Decaf', 'medium', { de: 'Haselnuss', en: 'hazelnut' }, '14.50', 'decaf'),
  ],
  tickets: [
    {
      id: 3201,
      data: {
        subject: { de: 'Mahlgrad für die Siebträgermaschine', en: 'Grind for an espresso machine' },
        topic: 'order',
        day: '@day-6',
        text: { de: 'Könnt ihr mir die Bohnen etwas feiner mahlen?', en: 'Could you grind my beans a little finer?' },
        state: { de: 'Beantwortet', en: 'Answered' },
      },
      images: [{ key: 'photo', image: '/media/beans.jpg' }],
      files: [],
    },
    {
      id: 3202,
      data: { subject: { de: 'Tisch für acht am Sonntag', en: 'Table for eight on Sunday' }, topic: 'cafe', day: '@day-2' },
      images: [],
      files: [],
    },
  ],
  orders: [
    {
      id: 3301,
      data: {
        number: 'DV-2041',
        item: { de: 'Röstung Mitte, 2\u00a0×\u00a0250\u00a0g', en: 'Mitte roast, 2\u00a0×\u00a0250\u00a0g' },
        day: '@day-8',
      },
      images: [{ key: 'picture', image: '/media/bag-mitte.jpg' }],
      files: [],
    },
    {
      id: 3302,
      data: { number: 'DV-1987', item: { de: 'Dorva-Tasse', en: 'Dorva mug' }, day: '@day-41' },
      images: [{ key: 'picture', image: '/media/mug.jpg' }],
      files: [],
    },
  ],
}

/** Records by the key of their model. */
export const cmsInstances = sampleData(options =>
  Object.fromEntries(
    Object.entries(sampleInstances).map(([model, instances]) => [
      model,
      filledUp(instances, options, (instance, number) => ({ ...instance, id: 100_000 + number })),
    ]),
  ),
)
