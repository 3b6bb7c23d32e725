import type { CmsDefinition, CmsField } from 'tarvik.vrelmont/app/lists/cmsModel'
import type { CmsInstance } from '../models'
import { bodyOf, currentValues, findMissing, findSentEntry, initialValues } from './entryForm'
import { backgroundOf, findUnmetRequirement, pdfOf, pictureOf, replaceTranslationPlaceholder, textOf } from './entryRules'

const entry = (data: object, more = {}): CmsInstance => ({ id: 1, data, ...more })

test.each<[string, CmsField['type'], unknown, string | undefined]>([
  ['the date 2024-05-17 is shown as "17.05.2024"', 'date', '2024-05-17', '17.05.2024'],
  ['an unreadable date is shown unchanged', 'date', 'next week', 'next week'],
  ['a chosen option is shown with its name', 'select', 'b', 'Beta'],
  ['a chosen option is shown with its name even if the server sends its number as a text', 'select', '2', 'Gamma'],
  ['an option without a value is shown with its name', 'select', null, 'None'],
  ['a chosen option that no longer exists is shown as "-"', 'select', 'gone', '-'],
  ['the number 0 is shown as "0"', 'number', 0, '0'],
  ['a text that is null is shown as an empty string', 'text', null, ''],
  ["an entry's picture field has no text", 'image', 'x', undefined],
])('%s', (_, type, value, text) => {
  const options = [
    { name: 'Beta', value: 'b' },
    { name: 'Gamma', value: 2 },
    { name: 'None', value: null as any },
  ]
  const field: CmsField = { key: 'f', type, options }
  expect(textOf(field, entry({ f: value }), '-')).toBe(text)
})

test('a field without a value shows "-", even if its key is "constructor", which every JavaScript object has', () => {
  expect(textOf({ key: 'constructor', type: 'text' }, entry({}), '-')).toBe('-')
})

const forGold: CmsDefinition = { show_details_requirements: [{ source: 'user_status', key: 'data.status' }] }

test.each([
  ['a customer with the status Gold can open an entry for Gold', forGold, entry({ status: 'Gold' }), false],
  ["a customer with the status Gold can't open an entry for Platinum", forGold, entry({ status: 'Platinum' }), true],
  ["customers can't open an entry whose required customer status isn't specified", forGold, entry({}), true],
  [
    'customers can open an entry with an unknown kind of requirement',
    { show_details_requirements: [{ source: 'weather', key: 'data.status' }] },
    entry({}),
    false,
  ],
  ['customers can open an entry whose requirements are invalid', { show_details_requirements: 'x' } as any, entry({}), false],
])('%s', (_, definition, instance, isBlocked) => {
  expect(Boolean(findUnmetRequirement(definition, instance, [{ name: 'Gold' }]))).toBe(isBlocked)
})

test("customers can open an entry's PDF even if its address ends with a signature", () => {
  const file = 'https://files.example/menu.pdf?signature=a1'
  expect(pdfOf([{ key: 'menu', type: 'file' }], entry({}, { files: [{ key: 'menu', file }] }))).toBe(file)
})

test("an entry's card only shows the picture of the last picture field", () => {
  const pictures: CmsField[] = [
    { key: 'a', type: 'image' },
    { key: 'b', type: 'image' },
  ]
  expect(pictureOf(pictures, entry({}, { images: [{ key: 'a', image: 'a.jpg' }] }))).toBe('')
  expect(pictureOf([], entry({}))).toBeUndefined()
})

test("an entry's card has the colour for the entry's state, or else the default colour", () => {
  const style = { background_color: { key: 'state', values: { open: 'red', backgroundColor: 'blue' } } }
  expect([entry({ state: 'open' }), entry({ state: 'toString' })].map(one => backgroundOf({ style }, one))).toEqual([
    'red',
    'blue',
  ])
})

test('a text with the placeholder "{{title}}" is replaced with the title', () => {
  expect(replaceTranslationPlaceholder('All {{title}}!', { title: 'Beans' })).toBe('Beans')
  expect(replaceTranslationPlaceholder('All {{constructor}}!', {})).toBe('All {{constructor}}!')
})

const fields: CmsField[] = [
  { key: 'subject', type: 'text', required: true },
  { key: 'day', type: 'date' },
  { key: 'topic', type: 'select', options: [{ name: 'Order', value: 'order' }] },
  { key: 'photo', type: 'image' },
  { key: 'state', type: 'text', hide_on_create: true, required: true },
  { key: 'link', type: 'url', required: true },
]

test('only fields that the customer can fill in are required', () => {
  expect(findMissing(fields, initialValues(fields))).toEqual(['subject'])
})

test("changing an entry keeps all values that the customer hasn't touched", () => {
  const data = { subject: 'Hi', day: 'KW 21', topic: 'old choice', state: 'Answered' }
  const stored = initialValues(fields, entry(data, { images: [{ key: 'photo', image: 'https://a.example/1.jpg' }] }))
  expect(bodyOf(fields, { ...stored, subject: '' }).data).toEqual({
    day: 'KW 21',
    topic: 'old choice',
    state: 'Answered',
    photo: 'https://a.example/1.jpg',
  })
  expect(bodyOf(fields, { ...stored, day: '2024-05-17' }).data.day).toBe('2024-05-17')
})

test('if the client has removed the chosen option, a new entry gets the first one, and a stored entry keeps its own', () => {
  const typed = { subject: 'Hi', topic: 'removed' }
  expect(currentValues(fields, typed)).toMatchObject({ subject: 'Hi', topic: 'order' })
  expect(currentValues(fields, typed, entry({ topic: 'old choice' }))).toMatchObject({ subject: 'Hi', topic: 'old choice' })
})

const visit: CmsField[] = [
  { key: 'photo', type: 'image' },
  { key: 'subject', type: 'text' },
  { key: 'guests', type: 'number' },
  { key: 'day', type: 'date' },
  { key: 'state', type: 'text', hide_on_create: true },
]
const sent = { photo: ['data:image/jpeg;base64,AA'], subject: 'Hi ', guests: '2,5', day: '17.05.2024' }

test.each([
  [
    'the app finds the sent entry on the server after a lost response',
    sent,
    { subject: 'Hi', guests: 2.5, day: '2024-05-17T00:00:00Z', state: 'New' },
    true,
  ],
  [
    "an entry with another text doesn't count as the sent entry",
    sent,
    { subject: 'Hello', guests: 2.5, day: '2024-05-17' },
    false,
  ],
  ["an entry with another number doesn't count as the sent entry", sent, { subject: 'Hi', guests: 3, day: '2024-05-17' }, false],
  ["an entry with another date doesn't count as the sent entry", sent, { subject: 'Hi', guests: 2.5, day: '2024-05-18' }, false],
  ["a sent entry that only has a photo can't be found on the server", { photo: sent.photo }, {}, false],
])('%s', (_, values, data, isFound) => {
  const found = findSentEntry(visit, values, [entry(data, { images: [{ key: 'photo', image: 'https://a.example/1.jpg' }] })])
  expect(found !== undefined).toBe(isFound)
})
