import { readJson, writeJson } from './readJson'

test('what a server leaves empty is undefined under its key, except where null is an answer', () => {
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
  // A newer answer lies over an older one.
  const older: object = { address: { city: 'Wien' } }
  expect({ ...older, ...read }.address).toBeUndefined()
  expect(readJson('null')).toBeNull()
})
