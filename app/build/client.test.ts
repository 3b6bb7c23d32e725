import { cpSync, mkdirSync, mkdtempSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

test("prefers the command's variables to the client's keys, and these to the project's", () => {
  const root = mkdtempSync(join(tmpdir(), 'project-'))
  const folder = join(root, 'clients/kornblum')
  mkdirSync(join(folder, 'fonts'), { recursive: true })
  cpSync(join(__dirname, 'client.js'), join(root, 'app/build/client.js'))
  symlinkSync(join(__dirname, '../../node_modules'), join(root, 'node_modules'), 'junction')
  writeFileSync(join(folder, 'client.json'), '{}')
  writeFileSync(join(root, '.env'), 'CLIENT=kornblum\nGOOGLE_MAPS_KEY=other')
  writeFileSync(join(folder, '.env'), 'GOOGLE_MAPS_KEY=key\nFACEBOOK_CLIENT_TOKEN=token')
  const env = process.env
  // Expo's commands have already read the project's file.
  process.env = { NODE_ENV: 'test', FACEBOOK_CLIENT_TOKEN: 'given', GOOGLE_MAPS_KEY: 'other' }
  const { clientName } = require(join(root, 'app/build/client.js'))
  const { GOOGLE_MAPS_KEY, FACEBOOK_CLIENT_TOKEN } = process.env
  process.env = env
  expect([clientName, GOOGLE_MAPS_KEY, FACEBOOK_CLIENT_TOKEN]).toEqual(['kornblum', 'key', 'given'])
})
