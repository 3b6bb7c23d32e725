import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { registerResources } from 'tarvik.auth/app/state/resources'
import { TRANSFER_TOKEN_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { answerWith, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { layOutPanel } from '../panel/useDraggedSheet'
import { writeCardCode } from '../screenCard/CardQrCode'
import { readElementText } from '../screenCard/ScreenCardElement'
import type { CardElement } from './cardDefinition'
import { getFaceImage, layOutCard, placeBarcode, placeOnCard } from './cardDefinition'
import { type CardOwner, getCustomerId, readCardContent } from './readCardContent'
import { useTransferToken } from './useTransferToken'

const user = {
  id: 7,
  customer_id: '1"7',
  name: 'Mila $& Berger',
  custom_fields: [{ key: 'club', value: { name: 'Gold', level: 0 } }],
}

test.each([
  ["the card shows the customer id unchanged if the client's template is empty", '', '1"7'],
  [
    "only the first placeholder in the client's template is replaced with the customer id",
    'C-{{customer_id}}-{{customer_id}}',
    'C-1"7-{{customer_id}}',
  ],
  ["the card shows the customer id unchanged if the client's template has no placeholder", 'no place', '1"7'],
  ['the card shows the customer id unchanged if the client has no template', undefined, '1"7'],
])('%s', (_, template, text) => {
  expect(getCustomerId(user, template)).toBe(text)
})

const owner: CardOwner = { user, customerId: '1"7' }

test.each<[string, CardElement, Partial<CardOwner>, string | undefined]>([
  ['the customer id as a QR code', { key: 'customer_id', type: 'qr_code' }, {}, '1"7'],
  [
    'the customer id and a token in one QR code',
    { key: 'customer_id', type: 'qr_code' },
    { transferToken: 't' },
    '{"customer_id":"1\\"7", "token": "t"}',
  ],
  ["the customer's name if the settings ask for a QR code of the name", { key: 'name', type: 'qr_code' }, {}, 'Mila $& Berger'],
  [
    "the text in the settings if the customer's birthday is missing",
    { key: 'birthday', type: 'text', value: 'unknown' },
    {},
    'unknown',
  ],
  [
    "nothing if the customer's birthday and the text in the settings are missing",
    { key: 'birthday', type: 'text' },
    {},
    undefined,
  ],
  [
    'the customer id as a barcode to customers with a partner card',
    { key: 'partner_card_number', type: 'barcode' },
    { partnerCardNumber: '9' },
    '1"7',
  ],
  ['no partner card barcode to customers without a partner card', { key: 'partner_card_number', type: 'barcode' }, {}, undefined],
  [
    'only the part of a custom field that the client has chosen',
    { key: 'custom_field_club', type: 'text', source: 'name' },
    {},
    'Gold',
  ],
  ['the number 0 in a custom field', { key: 'custom_field_club', type: 'text', source: 'level' }, {}, '0'],
  ['nothing for an unknown custom field', { key: 'custom_field_x', type: 'text', source: 'a.b' }, {}, undefined],
  ['no picture if the settings contain no address for it', { key: 'logo', type: 'image' }, {}, undefined],
  ['the customer id even if its type in the settings is unknown', { key: 'customer_id', type: 'QR' }, {}, '1"7'],
  ['no logo of an unknown type', { key: 'logo', type: 'video', value: 'x' }, {}, undefined],
])('the loyalty card shows %s', (_, element, more, value) => {
  expect(readCardContent(element, { ...owner, ...more })?.value).toBe(value)
})

test("the card shows the picture of the customer's first status that has one", () => {
  const values = { gold: 'gold.png', silver: 'silver.png', bronze: '' }
  const front = { background_image: 'plain.png', background_images: { key: 'user_status', values } }
  const statuses = (...ids: string[]) => ids.map(id => ({ id }))
  expect(getFaceImage(front, statuses('bronze', 'silver', 'gold'))).toBe('silver.png')
  expect(getFaceImage(front, statuses('bronze'))).toBe('plain.png')
  expect(getFaceImage({ ...front, background_images: { key: 'other', values } }, statuses('gold'))).toBe('plain.png')
  expect(getFaceImage()).toBe('')
})

test('a landscape card is rotated by 90° and fills the upright space', () => {
  const { area, transform } = layOutCard({ width: 300, height: 500 })
  expect(area).toEqual({ width: 300, height: 180 })
  expect(transform).toEqual([{ translateY: 160 }, { rotate: '90deg' }, { scale: 5 / 3 }])
  expect(layOutCard({ width: 300, height: 500 }, 'portrait')).toEqual({ area: { width: 300, height: 500 }, transform: undefined })
  expect(placeOnCard({ x: 10, y: 50, height: 20 }, area)).toMatchObject({ left: 30, top: 90, width: 36, height: 36 })
  expect(placeOnCard({ x: 10, width: 20 }, area)).toMatchObject({ left: 30, width: 60, height: 60 })
  expect(placeOnCard(undefined, area)).toMatchObject({ left: 0, width: 300, height: 300 })
  expect(placeBarcode({ x: 10, height: 20 }, area)).toMatchObject({ left: 30, width: 270, height: 36 })
  expect(placeBarcode({ x: 10, width: 50, height: 20 }, area)).toMatchObject({ left: 30, width: 150, height: 36 })
})

test.each([
  ['on a narrow phone, the card fills the width', 360, 800, 320, 1600 / 3],
  ['on a wide phone, the card leaves room for the texts above and below', 400, 800, 351, 585],
  ['on a tiny screen, the whole card is visible', 188, 406, 114.6, 191],
  // On a phone held sideways, an upright card would be too small for scanners, so the card is shown in landscape.
  ['on a phone held sideways, the card is shown in landscape', 812, 375, 365, 219],
  ['on a tablet held sideways, the card is upright', 1024, 768, 331.8, 553],
])('%s', (_, width, height, cardWidth, cardHeight) => {
  const { card, scale, box } = layOutPanel({ width, height })
  expect(box.width).toBeCloseTo(cardWidth)
  expect(box.height).toBeCloseTo(cardHeight)
  expect(card.height * scale).toBeCloseTo(Math.max(cardWidth, cardHeight))
})

test('on a configured screen, each text on the card can have its own template', () => {
  expect(readElementText({ key: 'name', type: 'text', formatString: 'Hi {{value}}!' }, user)).toBe('Hi Mila $& Berger!')
  expect(readElementText({ key: 'motto', type: 'text', value: 'Coffee', formatString: '{{value}}!' }, user)).toBe('Coffee')
})

test('on a configured screen, the QR code on the card uses the template in the settings', () => {
  expect(writeCardCode('a$&b', undefined)).toBe('vrel:a$&b')
  expect(writeCardCode('a$&b', 'x{{customer_id_jwt}}y')).toBe('xa$&by')
})

test('if the client adds a code with a token to the open card, the token is loaded', async () => {
  startStore()
  registerResources()
  const token = { type: TRANSFER_TOKEN_SCHEMA, id: '1', attributes: { token: 'card-token' } }
  serve({ '/permission-transfer-token/': answerWith(200, { data: token }) })
  const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })
  const card = renderHook(({ isNeeded }: { isNeeded: boolean }) => useTransferToken(isNeeded), {
    wrapper,
    initialProps: { isNeeded: false },
  })
  card.rerender({ isNeeded: true })
  await act(async () => new Promise(resolve => setTimeout(resolve, 50)))
  expect(card.result.current).toMatchObject({ state: 'ready', token: 'card-token' })
})
