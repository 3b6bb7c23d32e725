import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { client } from '../../../../app/build/client'
import type { World } from '../../server/world'
import { accounts } from '../accounts/accounts'
import { samplePassword } from '../accounts/sampleAccounts'
import { documentNames } from '../configuration/updates'
import { oneTimeCode } from '../signIn/signingIn'
import { couponCodes, purposes, receiptCodes, switches } from './samples'

const escapes: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const plain = (text: unknown) => String(text).replace(/[&<>"]/g, sign => escapes[sign])

const copy = (text: string, label = text) =>
  `<button class="copy" data-copy="${plain(text)}" title="Copy ${plain(text)}">${plain(label)}</button>`

const control = (label: string, method: string, path: string, body?: object) =>
  `<button data-method="${method}" data-path="${path}" data-body="${plain(JSON.stringify(body ?? {}))}">${plain(label)}</button>`

const accountRows = (world: World) =>
  accounts
    .of(world)
    .map(({ name, profile, relationship }) => {
      const identifier = profile.email || profile.phone_number || `device ${profile.id}`
      const purpose = purposes[name] ?? 'Made since the start'
      return `<tr><td>${copy(identifier, name)}</td><td>${plain(purpose)}</td><td class="number">${relationship.points}</td></tr>`
    })
    .join('')

const code = (text: string, result: string, scanned = text) =>
  `<figure><img src="/dev/qr?text=${encodeURIComponent(scanned)}" alt="QR code" loading="lazy"><figcaption>${copy(text)}<span>${plain(result)}</span>${scanned === text ? '' : copy(scanned, 'Copy the link')}</figcaption></figure>`

const documents = () =>
  documentNames
    .map(name => {
      const body = { document: name }
      const use = control('Use', 'PUT', 'configuration/embedded', body)
      const publish = control('Publish', 'PUT', 'configuration/published', body)
      return `<tr><td>${name}</td><td>${use} ${publish} ${control('Draft', 'PUT', 'configuration/draft', body)}</td></tr>`
    })
    .join('')

const switchGroups = () =>
  Object.entries(switches)
    .map(([title, entries]) => `<h3>${title}</h3><p class="buttons">${entries.map(entry => control(...entry)).join(' ')}</p>`)
    .join('')

/** Creates the server's start page, which lists sample accounts, codes to scan, and switches. */
export function overviewPage(world: World): string {
  const values: Record<string, string> = {
    client: plain(client.name),
    accounts: accountRows(world),
    password: copy(samplePassword),
    code: copy(oneTimeCode),
    coupons: couponCodes.map(([text, result]) => code(text, result, `https://dorva.example/app/dorva/c/${text}/`)).join(''),
    receipts: receiptCodes.map(([text, result]) => code(text, result)).join(''),
    documents: documents(),
    switches: switchGroups(),
  }
  return readFileSync(join(__dirname, 'overview.html'), 'utf8').replace(/\{\{(\w+)\}\}/g, (_, name) => values[name] ?? '')
}
