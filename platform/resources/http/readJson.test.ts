import { readJson, writeJson } from './readJson'

test('null in a response becomes undefined, except in custom fields and styles', () => {
  const sent = {
    address: null,
    shop: { name: null, hours: [null, { open: null }] },
    custom_fields: [{ key: 'club', value: null }],
    buttonStyle: { button: { borderWidth: null } },
    style: null,
  }
  const read = readJson(JSON.stringify(sent)) as typeof sent
  expect(read).toStrictEqual({
    address: undefined,
    shop: { name: undefined, hours: [null, { open: undefined }] },
    custom_fields: [{ key: 'club', value: null }],
    buttonStyle: { button: { borderWidth: null } },
    style: undefined,
  })
  expect(writeJson(read)).toBe(JSON.stringify(sent))
  // `address` is set to undefined, not left out. So if this response is merged into an older one, the old address is removed.
  const older: object = { address: { city: 'Wien' } }
  expect({ ...older, ...read }.address).toBeUndefined()
  expect(readJson('null')).toBeNull()
})
