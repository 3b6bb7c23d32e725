import { dialledNumber } from '@app/device/links'
import type { TextInputProps } from 'react-native'

type Clean = (text: string) => string

interface Rules {
  /** Props for the field, such as its keyboard. */
  typing: Partial<TextInputProps>
  /** Cleans the typed text for the form. */
  clean: Clean
  /** Shows the cleaned text in the field, instead of the typed one. */
  isShownClean?: true
}

const trimmed: Clean = text => text.trim()
/** Converts the digits of Arabic and Persian keyboards. */
const withPlainDigits: Clean = text => text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => String(digit.charCodeAt(0) % 16))
/**
 * Removes invisible characters, which copied numbers and addresses may contain. Not for plain texts, where they join parts of an
 * emoji.
 */
const withoutMarks: Clean = text => text.replace(/\p{Cf}/gu, '')
const withoutBlanks: Clean = text => text.replace(/\s/g, '')
const inOnePiece: Clean = text => withPlainDigits(withoutMarks(withoutBlanks(text)))
const digitsOnly: Clean = text => withPlainDigits(text).replace(/\D/g, '')

/** Keeps spaces inside. Removing them could turn two addresses into one valid address that belongs to nobody. */
const emailAddress: Clean = text => withoutMarks(text).trim()

const phoneNumber: Clean = text => dialledNumber(withPlainDigits(text))

function identifier(text: string): string {
  const number = phoneNumber(text)
  return /^\+?\d+$/.test(number) ? number : emailAddress(text)
}

const plain = { autoCapitalize: 'none', autoCorrect: false, returnKeyType: 'done' } as const
const words = { ...plain, autoCapitalize: 'sentences' } as const
const secret = { ...plain, secureTextEntry: true } as const

/** All kinds of text that customers type. Add new kinds and rules here. */
const rules = {
  text: { typing: words, clean: trimmed },
  /** Several lines, with autocorrection and a key for new lines. */
  longText: { typing: { multiline: true }, clean: trimmed },
  search: { typing: { ...plain, returnKeyType: 'search' }, clean: trimmed },

  firstName: { typing: { ...words, autoComplete: 'given-name' }, clean: trimmed },
  lastName: { typing: { ...words, autoComplete: 'family-name' }, clean: trimmed },
  userName: { typing: plain, clean: trimmed },
  street: { typing: { ...words, autoComplete: 'street-address' }, clean: trimmed },
  // iPhones start with the keyboard for digits, which can switch to letters.
  postcode: {
    typing: { ...plain, autoCapitalize: 'characters', autoComplete: 'postal-code', keyboardType: 'numbers-and-punctuation' },
    clean: trimmed,
  },
  city: { typing: { ...words, autoComplete: 'postal-address-locality', textContentType: 'addressCity' }, clean: trimmed },
  state: { typing: { ...words, autoComplete: 'postal-address-region', textContentType: 'addressState' }, clean: trimmed },

  email: { typing: { ...plain, keyboardType: 'email-address', autoComplete: 'email' }, clean: emailAddress },
  phone: { typing: { ...plain, keyboardType: 'phone-pad', autoComplete: 'tel' }, clean: phoneNumber },
  identifier: { typing: { ...plain, keyboardType: 'email-address', autoComplete: 'username' }, clean: identifier },

  /** Either a known or a new password, so it isn't filled in automatically. */
  password: { typing: secret, clean: text => text },
  currentPassword: { typing: { ...secret, autoComplete: 'current-password' }, clean: text => text },
  newPassword: { typing: { ...secret, autoComplete: 'new-password' }, clean: text => text },
  oneTimeCode: {
    typing: { ...plain, keyboardType: 'number-pad', autoComplete: 'one-time-code' },
    clean: digitsOnly,
    isShownClean: true,
  },
  coupon: { typing: plain, clean: trimmed },
  inviteCode: {
    typing: { ...plain, autoCapitalize: 'characters' },
    // The field shows the typed text, because some Android keyboards repeat letters if the field capitalises them.
    clean: text => inOnePiece(text).toUpperCase(),
  },
  cardNumber: { typing: plain, clean: inOnePiece, isShownClean: true },

  /** Usernames and passwords of clients' own login systems, whose servers store them without spaces. */
  compact: { typing: plain, clean: withoutBlanks, isShownClean: true },

  number: { typing: { ...plain, keyboardType: 'numeric' }, clean: inOnePiece },
  /** A number of things, so the keyboard has no comma. */
  count: { typing: { ...plain, keyboardType: 'number-pad' }, clean: inOnePiece },
} satisfies Record<string, Rules>

export type TextKind = keyof typeof rules
export const textKinds: Readonly<Record<TextKind, Rules>> = rules
/** Checks names from the server or the client's configuration. */
export const isTextKind = (name: unknown): name is TextKind => typeof name === 'string' && Object.hasOwn(rules, name)

/** False for an empty text. For optional fields, check that first. */
export const isEmailAddress = (text: unknown): boolean =>
  /^[^\s@<>,;]+@[^\s@<>,;]+\.[^\s@<>,;.]+$/.test(emailAddress(String(text ?? '')))
export const isPhoneNumber = (text: unknown): boolean => /^\+?\d{6,15}$/.test(phoneNumber(String(text ?? '')))
