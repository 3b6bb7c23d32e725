import { sampleData } from '../../server/sampleData'

export interface CustomField {
  key: string
  name: unknown
  type: 'text' | 'number' | 'bool' | 'select' | 'date' | 'location'
  required: boolean
  editable: boolean
  show_in_app: boolean
  validators?: object
  ask_after_login?: boolean
  max_ask_count?: number
  ask_again_after?: number
  metadata: Record<string, unknown>
}

const field = (
  key: string,
  type: CustomField['type'],
  name: unknown,
  metadata = {},
  rest: Partial<CustomField> = {},
): CustomField => ({
  key,
  name,
  type,
  required: false,
  editable: true,
  show_in_app: true,
  metadata,
  ...rest,
})

const sampleFields: CustomField[] = [
  field(
    'newsletter',
    'bool',
    { de: 'Neuigkeiten per E-Mail', en: 'News by e-mail' },
    {
      default: false,
      description: {
        de: 'Einmal im Monat: neue Röstungen, Termine und eine kleine Überraschung.',
        en: 'Once a month: new roasts, events and a little surprise.',
      },
    },
  ),
  field(
    'size',
    'select',
    { de: 'Deine liebste Größe', en: 'Your favourite size' },
    {
      choices: [
        { value: 'small', title: { de: 'Klein', en: 'Small' } },
        // The answer of customers who choose nothing.
        { value: 'medium', title: { de: 'Mittel', en: 'Medium' }, default: true },
        { value: 'large', title: { de: 'Groß', en: 'Large' } },
      ],
    },
  ),
  field('first_visit', 'date', { de: 'Dein erster Besuch bei uns', en: 'Your first visit' }),
  field(
    'nickname',
    'text',
    { de: 'Name auf dem Becher', en: 'Name on your cup' },
    {
      description: { de: 'Welchen Namen schreiben wir auf deinen Becher?', en: 'Which name do we write on your cup?' },
      placeholder: { de: 'z. B. Mila', en: 'e.g. Mila' },
      max_length: 12,
    },
    {
      validators: {
        enabled: true,
        regex: '^[A-Za-zÄÖÜäöüß -]{2,12}$',
        error_message: { de: 'Bitte 2 bis 12 Buchstaben eingeben.', en: 'Please enter 2 to 12 letters.' },
      },
    },
  ),
  field(
    'cups',
    'number',
    { de: 'Tassen am Tag', en: 'Cups a day' },
    { description: { de: 'Wie viele Tassen trinkst du am Tag?', en: 'How many cups do you drink a day?' }, placeholder: '2' },
  ),
  field('fav-location', 'location', { de: 'Lieblingsfiliale', en: 'Favourite café' }, { shop_category_id: 10 }),
  field('PREFERRED_LOCATION', 'location', { de: 'Filiale für Abholungen', en: 'Pick-up café' }, { shop_category_id: 10 }),
]

/** Profile fields that this client has added to the usual ones. */
export const customFields = sampleData(() => sampleFields)

export function anyAnswer({ type, metadata }: CustomField): unknown {
  if (type === 'select') return (metadata.choices as { value: unknown }[])[0]?.value
  return { text: 'Ja', number: 1, bool: true, date: '2020-01-01', location: 1 }[type]
}
