import { forgetCustomer, nextId, sampleData } from '../../server/sampleData'
import type { World } from '../../server/world'
import { anyAnswer, customFields } from './customFields'
import { sampleAccounts } from './sampleAccounts'
import type { Account } from './types'

/** The sample accounts. They have answered all of the client's questions that the app would otherwise ask after the login. */
export const accounts = sampleData((_, world) => {
  const asked = customFields.of(world).filter(({ required, ask_after_login }) => required || ask_after_login)
  return sampleAccounts.map(account => {
    const known = account.profile.custom_fields
    const missing = asked.filter(({ key }) => !known.some(field => field.key === key))
    const custom_fields = [...known, ...missing.map(field => ({ key: field.key, value: anyAnswer(field) }))]
    return { ...account, profile: { ...account.profile, custom_fields } }
  })
})

/** Account names by access token. */
const tokens = sampleData(() => Object.fromEntries(sampleAccounts.map(({ name }) => [`tok-${name}`, name])))

/** Tokens of customers who have signed out, or whose session was ended. */
const revoked = sampleData((): string[] => [])

/**
 * Finds the account of a token. Also accepts tokens from before the server's last restart, because the server restarts whenever a
 * developer saves a file.
 */
export function accountWithToken(world: World, token: string): Account | undefined {
  if (revoked.of(world).includes(token)) return undefined
  const owners = tokens.of(world)
  const owner = Object.hasOwn(owners, token) ? owners[token] : /^tok-(\w+)-\d+$/.exec(token)?.[1]
  return accounts.of(world).find(({ name }) => name === owner)
}

/** Issues an additional token. The account's other devices stay signed in. */
export function issueToken(world: World, { name }: Account): string {
  const token = `tok-${name}-${nextId()}`
  tokens.of(world)[token] = name
  return token
}

export const revokeToken = (world: World, token: string) => revoked.of(world).push(token)

/** Signs the customer out on all devices, except the one with the token `kept`. */
export function endSessions(world: World, { name }: Account, kept?: string) {
  for (const [token, owner] of Object.entries(tokens.of(world))) if (owner === name && token !== kept) revokeToken(world, token)
}

export function removeAccount(world: World, account: Account) {
  const all = accounts.of(world)
  all.splice(all.indexOf(account), 1)
  endSessions(world, account)
  forgetCustomer(world, account)
}

/** Replaces tokens in a text with the names of their accounts. */
export function withoutTokens(world: World, text: string): string {
  let shown = text
  for (const [token, name] of Object.entries(tokens.of(world)))
    shown = shown.replaceAll(new RegExp(`${token}(?![\\w-])`, 'g'), name)
  return shown
}

export const isEmail = (text: unknown) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(String(text ?? ''))

/**
 * Removes spaces and punctuation, and the zero that is only dialled within the country, so that different spellings of a number
 * are equal. Numbers without a country code are Austrian.
 */
export const plainNumber = (text: unknown) =>
  String(text ?? '')
    .replace(/[\s/()-]/g, '')
    .replace(/^0(?=[1-9])/, '+43')
    .replace(/^(\+4[139])0/, '$1')

export const isPhoneNumber = (text: unknown) => /^\+\d{7,15}$/.test(plainNumber(text))

/** Finds an account by email address or phone number. */
export function findAccount(world: World, identifier: unknown): Account | undefined {
  const address = String(identifier ?? '').toLowerCase()
  if (isEmail(address)) return accounts.of(world).find(({ profile }) => profile.email.toLowerCase() === address)
  if (!isPhoneNumber(identifier)) return undefined
  return accounts.of(world).find(({ profile }) => plainNumber(profile.phone_number) === plainNumber(identifier))
}
