import { filledUp, sampleData } from '../../server/sampleData'
import { inLanguage, type Text } from '../../server/texts'

type Day = 'mon' | 'tue' | 'wed' | 'thu' | 'fri' | 'sat' | 'sun'

export interface Place {
  id: number
  name: Text
  logo: string
  image: string
  description: Text
  address: { street: string; city_code: string; city: string; location?: { coordinates: [longitude: number, latitude: number] } }
  opening_hours?: {
    open: { day: Day; from_hour: string; to_hour: string }[]
    text: Text
    temporarily_closed: boolean
    permanently_closed: boolean
  }
  phone_number: string
  email: string
  homepage: string
  rsvpLink: string
  icon: string | null
  loyalty_enabled: boolean
  category: number
  featured: boolean
}

const sampleCategories: { id: number; parent: number | null; name: Text }[] = [
  { id: 10, parent: null, name: { de: 'Alle', en: 'All' } },
  { id: 11, parent: 10, name: { de: 'Café', en: 'Café' } },
  { id: 12, parent: 10, name: { de: 'Rösterei', en: 'Roastery' } },
]

const weekdays: Day[] = ['mon', 'tue', 'wed', 'thu', 'fri']
const hours = (days: Day[], from_hour: string, to_hour: string) => days.map(day => ({ day, from_hour, to_hour }))
const usual = [...hours(weekdays, '07:00', '19:00'), ...hours(['sat', 'sun'], '08:00', '18:00')]
const opening = (open = usual, more: Partial<NonNullable<Place['opening_hours']>> = {}) => ({
  open,
  text: '',
  temporarily_closed: false,
  permanently_closed: false,
  ...more,
})

const cosy = {
  de: 'Hausgemachte Torten, Röstungen aus Ottakring und ein Platz am Fenster.',
  en: 'Home-made cakes, beans roasted in Ottakring and a seat by the window.',
}

function place(
  id: number,
  name: string,
  street: string,
  city_code: string,
  coordinates: [number, number],
  more: Partial<Place> = {},
): Place {
  return {
    id,
    name: `Dorva ${name}`,
    logo: '/media/logo.png',
    image: `/media/shop-${(id % 4) + 1}.jpg`,
    description: cosy,
    address: { street, city_code, city: 'Wien', location: { coordinates } },
    opening_hours: opening(),
    phone_number: `+43 1 55501${String(id).padStart(2, '0')}`,
    email: 'hallo@dorva.example',
    homepage: '/pages/site.html',
    rsvpLink: '',
    icon: null,
    loyalty_enabled: true,
    category: 11,
    featured: false,
    ...more,
  }
}

const without = (part: Place, ...keys: (keyof Place['address'])[]): Place => {
  const address = { ...part.address }
  for (const key of keys) delete address[key as 'location']
  return { ...part, address }
}

const famous: Place[] = [
  place(1, 'Mitte', 'Wollzeile 14', '1010', [16.3771, 48.2092], {
    image: '/media/shop-1.jpg',
    description: {
      de: 'Unser erstes Kaffeehaus, seit 2009. Marmortische, Zeitungen am Haken und die längste Tortenvitrine der Stadt.',
      en: 'Our first coffee house, since 2009. Marble tables, newspapers on hooks and the longest cake counter in town.',
    },
    opening_hours: opening(usual, { text: { de: 'An Feiertagen ab 9 Uhr', en: 'From 9 a.m. on public holidays' } }),
    rsvpLink: '/pages/site.html',
  }),
  place(2, 'Ring', 'Kärntner Ring 9', '1010', [16.3719, 48.2021], {
    image: '/media/shop-2.jpg',
    description: {
      de: 'Gegenüber hält die Straßenbahn, drinnen spielt am Freitag Jazz.',
      en: 'The tram stops outside, and on Fridays there is jazz inside.',
    },
    opening_hours: opening([
      ...hours(weekdays, '07:00', '11:30'),
      ...hours(weekdays, '13:00', '22:00'),
      ...hours(['sat', 'sun'], '09:00', '22:00'),
    ]),
  }),
  place(3, 'Nord', 'Nordbahnstraße 26', '1020', [16.3902, 48.2251], {
    image: '/media/shop-3.jpg',
    category: 12,
    opening_hours: opening([...hours(weekdays, '07:00', '21:00'), ...hours(['sat', 'sun'], '08:00', '18:00')]),
  }),
  place(4, 'Augarten', 'Castellezgasse 7', '1020', [16.3794, 48.2222], { logo: '', image: '' }),
  without(
    place(5, 'Mobil', 'Jeden Tag woanders', '1000', [0, 0], {
      description: {
        de: 'Unser Dreirad mit Espressomaschine. Wo es heute steht, sagt dir die Hotline.',
        en: 'Our tricycle with an espresso machine. Call us to hear where it is today.',
      },
    }),
    'location',
  ),
  { ...place(6, 'Prater', 'Ausstellungsstraße 40', '1020', [16.4013, 48.2174]), opening_hours: undefined },
  place(7, 'Karmeliter', 'Haidgasse 5', '1020', [16.3785, 48.2168], {
    opening_hours: opening(usual, {
      temporarily_closed: true,
      text: { de: 'Wir bauen um und sind bald zurück.', en: 'We are renovating and will be back soon.' },
    }),
  }),
  place(8, 'Rochus', 'Landstraßer Hauptstraße 31', '1030', [16.3889, 48.2034], {
    opening_hours: opening([], { permanently_closed: true }),
  }),
  place(9, 'Campus', 'Welthandelsplatz 2', '1020', [16.4085, 48.2136], { loyalty_enabled: false }),
  place(10, 'Belvedere', 'Prinz-Eugen-Straße 18', '1040', [16.3778, 48.1953], {
    icon: '/media/marker.png',
    rsvpLink: '/pages/site.html',
  }),
  place(11, 'Westbahnhof', 'Europaplatz 2', '1150', [16.3378, 48.1967]),
  place(12, 'Westbahnhof Bar', 'Europaplatz 2', '1150', [16.3378, 48.1967]),
]

const streets: [name: string, street: string, code: string][] = [
  ['Neubau', 'Neubaugasse', '1070'],
  ['Josefstadt', 'Josefstädter Straße', '1080'],
  ['Alsergrund', 'Porzellangasse', '1090'],
  ['Wieden', 'Wiedner Hauptstraße', '1040'],
  ['Margareten', 'Margaretenstraße', '1050'],
  ['Mariahilf', 'Gumpendorfer Straße', '1060'],
  ['Landstraße', 'Ungargasse', '1030'],
  ['Favoriten', 'Laxenburger Straße', '1100'],
  ['Ottakring', 'Thaliastraße', '1160'],
]
const parts = ['Süd', 'Ost', 'West', 'Park']

/** The remaining places are on a 6 × 6 grid around the city centre. */
const others = Array.from({ length: 36 }, (_, i) => {
  const [name, street, code] = streets[i % streets.length]
  const coordinates: [number, number] = [16.311 + (i % 6) * 0.03, 48.165 + Math.floor(i / 6) * 0.016]
  const part = parts[Math.floor(i / streets.length)]
  return place(13 + i, `${name} ${part}`, `${street} ${3 + i * 2}`, code, coordinates, { category: i % 9 === 8 ? 12 : 11 })
})

/** Creates additional places on a spiral around the city. */
function further(place: Place, number: number): Place {
  const [angle, distance] = [number * 2.4, Math.sqrt(number) * 0.006]
  const coordinates: [number, number] = [16.37 + 1.5 * distance * Math.cos(angle), 48.21 + distance * Math.sin(angle)]
  return {
    ...place,
    id: 10_000 + number,
    name: `${inLanguage(place.name, 'de')} ${number}`,
    address: { ...place.address, location: { coordinates } },
  }
}

export const places = sampleData(options => filledUp([...famous, ...others], options, further))

export const placeCategories = sampleData(() => sampleCategories)
