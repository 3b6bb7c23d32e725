import { sendList } from '../server/answers'
import type { App, Context } from '../server/request'
import { filledUp, sampleData } from '../server/sampleData'
import type { Text } from '../server/texts'
import type { World } from '../server/world'
import { contents } from './categories'
import { distanceBetween } from './places/map'

interface Spot {
  latitude: string
  longitude: string
  formattedAddress: string
}

/** Customers can filter events by topic. */
type Topic = 'tasting' | 'course' | 'evening'

interface Event {
  id: string
  name: Text
  startTime: string
  endTime?: string
  image?: { url: string }
  description?: Text
  rsvpLink?: string
  location?: Spot
  topic: Topic
  group?: string
}

const spot = (latitude: string, longitude: string, formattedAddress: string): Spot => ({ latitude, longitude, formattedAddress })
const mitte = spot('48.2092', '16.3771', 'Dorva Mitte, Wollzeile 14, 1010 Wien')
const ring = spot('48.2021', '16.3719', 'Dorva Ring, Kärntner Ring 9, 1010 Wien')
const nord = spot('48.2251', '16.3902', 'Dorva Nord, Nordbahnstraße 26, 1020 Wien')

type Kind = { name: Text; picture: string; place: Spot; topic: Topic; hours: [string, string]; description: Text }

const kinds: Kind[] = [
  {
    name: { de: 'Cupping: vier Länder, vier Tassen', en: 'Cupping: four countries, four cups' },
    picture: 'cupping',
    place: nord,
    topic: 'tasting',
    hours: ['17:30', '19:00'],
    description: {
      de: '<p>Schlürfen ist ausdrücklich erlaubt. Mit Röstmeisterin Anna Lechner.</p>',
      en: '<p>Slurping is encouraged. With head roaster Anna Lechner.</p>',
    },
  },
  {
    name: { de: 'Latte Art für Anfänger', en: 'Latte art for beginners' },
    picture: 'latte-art',
    place: mitte,
    topic: 'course',
    hours: ['18:00', '20:00'],
    description: {
      de: '<p>Vom ersten Herz bis zur Tulpe. Milch und Bohnen sind dabei.</p>',
      en: '<p>From your first heart to the tulip. Milk and beans included.</p>',
    },
  },
  {
    name: { de: 'Jazz am Abend: Trio Lindner', en: 'An evening of jazz: the Lindner trio' },
    picture: 'jazz',
    place: ring,
    topic: 'evening',
    hours: ['19:00', '22:00'],
    description: {
      de: '<p>Gitarre, Bass und leise Besen. Eintritt frei, Hutspende willkommen.</p>',
      en: '<p>Guitar, bass and soft brushes. Free entry, donations welcome.</p>',
    },
  },
  {
    name: { de: 'Langer Brunch', en: 'Long brunch' },
    picture: 'brunch',
    place: mitte,
    topic: 'tasting',
    hours: ['09:30', '14:00'],
    description: {
      de: '<p>Alles, was die Backstube hergibt, und Kaffee, so viel du magst.</p>',
      en: '<p>Everything our bakery can do, and as much coffee as you like.</p>',
    },
  },
  {
    name: { de: 'Text & Tasse: Lesung', en: 'Text & Tasse: a reading' },
    picture: 'reading',
    place: ring,
    topic: 'evening',
    hours: ['19:30', '21:00'],
    description: {
      de: '<p>Neue Stimmen aus Wien lesen eine Tasse lang.</p>',
      en: '<p>New voices from Vienna read for the length of a cup.</p>',
    },
  },
  {
    name: { de: 'Röstabend in der Rösterei', en: 'Roasting night at the roastery' },
    picture: 'roasting',
    place: nord,
    topic: 'course',
    hours: ['18:00', '20:30'],
    description: {
      de: '<p>Hör zu, wie die Bohnen knacken, und nimm 250 Gramm mit.</p>',
      en: '<p>Listen to the beans crack, and take 250 grams home.</p>',
    },
  },
  {
    name: { de: 'Hofmarkt', en: 'Courtyard market' },
    picture: 'market',
    place: nord,
    topic: 'evening',
    hours: ['15:00', '21:00'],
    description: {
      de: '<p>Honig, Keramik, Blumen und unser Dreirad mit Cold Brew.</p>',
      en: '<p>Honey, ceramics, flowers and our tricycle with cold brew.</p>',
    },
  },
]

const series: Event[] = Array.from({ length: 23 }, (_, i) => {
  const { name, picture, place, topic, hours, description } = kinds[i % kinds.length]
  const day = 2 + i * 3
  return {
    id: `event-${i + 1}`,
    name,
    startTime: `@+${day}d ${hours[0]}`,
    endTime: `@+${day}d ${hours[1]}`,
    image: { url: `/media/poster-${picture}.jpg` },
    description,
    rsvpLink: i % 2 ? undefined : '/pages/site.html',
    location: place,
    topic,
    group: i < 3 ? 'A' : undefined,
  }
})

const special: Event[] = [
  {
    id: 'event-24',
    name: { de: 'Winterzauber am Ring', en: 'Winter magic at the Ring' },
    startTime: '@+80d 16:00',
    endTime: '@+80d 21:00',
    image: { url: '/media/poster-winter.jpg' },
    location: ring,
    topic: 'evening',
  },
  {
    id: 'event-25',
    name: { de: 'Stammtisch für Heimröster', en: 'Home roasters’ table' },
    startTime: '@+5d 18:30',
    image: { url: '/media/roaster.jpg' },
    location: nord,
    topic: 'course',
  },
  {
    id: 'event-26',
    name: { de: 'Tauschregal für Bücher', en: 'Book swap' },
    startTime: '@+9d 10:00',
    endTime: '@+9d 18:00',
    location: mitte,
    topic: 'evening',
  },
  {
    id: 'event-27',
    name: { de: 'Online: Fragen an unsere Röster', en: 'Online: ask our roasters' },
    startTime: '@+12d 19:00',
    endTime: '@+12d 20:00',
    image: { url: '/media/roaster.jpg' },
    rsvpLink: '/pages/site.html',
    topic: 'course',
  },
  {
    id: 'event-28',
    name: { de: 'Nachbarschaftsfest', en: 'Neighbourhood party' },
    startTime: '@-9d 14:00',
    endTime: '@-9d 20:00',
    image: { url: '/media/poster-market.jpg' },
    location: mitte,
    topic: 'evening',
  },
]

const further = (event: Event, number: number): Event => ({
  ...event,
  id: `event-more-${number}`,
  startTime: `@+${90 + number}d 18:00`,
  endTime: `@+${90 + number}d 20:00`,
})

export const events = sampleData(options => filledUp([...series, ...special], options, further))

/** Serves events. Requests may ask for a single group. */
export function routes(app: App, world: World) {
  app.get(`${contents}/tarvik.events.events`, c => {
    const group = c.req.query('group_id')
    const wanted = events.of(world).filter(event => !group || event.group === group)
    return sendList(c, 'tarvik.events.events', byDistance(c, wanted), { pageSize: 20, ordered: asksForDistance(c) })
  })
}

function byDistance(c: Context, rows: Event[]): Event[] {
  if (!asksForDistance(c)) return rows
  const { sort, latitude, longitude } = c.req.query()
  const distance = ({ location }: Event) =>
    location
      ? distanceBetween([Number(longitude), Number(latitude)], [Number(location.longitude), Number(location.latitude)])
      : Number.MAX_VALUE
  const direction = sort.startsWith('-') ? -1 : 1
  return [...rows].sort((a, b) => direction * (distance(a) - distance(b)))
}

function asksForDistance(c: Context): boolean {
  const { sort, latitude, longitude } = c.req.query()
  return Boolean(sort?.endsWith('location') && latitude && longitude)
}
