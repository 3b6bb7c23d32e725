import type { TextInputProps } from 'react-native'

type Clean = (text: string) => string

interface Rules {
  /** How the device helps with it. */
  typing: Partial<TextInputProps>
  /** What counts of the text that stands in the field. */
  clean: Clean
  /** The field shows what counts, in place of what was typed. */
  isShownClean?: true
}

const trimmed: Clean = text => text.trim()
/** Arabic and Persian keyboards have digits of their own. */
const withPlainDigits: Clean = text => text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => String(digit.charCodeAt(0) % 16))
/** Copied numbers and addresses bring marks that nobody sees. In plain texts those hold emoji together. */
const withoutMarks: Clean = text => text.replace(/\p{Cf}/gu, '')
const withoutBlanks: Clean = text => text.replace(/\s/g, '')
const inOnePiece: Clean = text => withPlainDigits(withoutMarks(withoutBlanks(text)))
const digitsOnly: Clean = text => withPlainDigits(text).replace(/\D/g, '')

/** A blank inside stays, so that two addresses never become a right one of nobody. */
const emailAddress: Clean = text => withoutMarks(text).trim()

/** Without what people write between the digits. Letters stay, so that a slip of the finger is no other number. */
function phoneNumber(text: string): string {
  const number = inOnePiece(text).replace(/[/.\p{Pd}]/gu, '')
  const isAbroad = /^\(?(\+|00)/.test(number)
  // "+43 (0) 660": the 0 is for calls within the country.
  const dialled = isAbroad ? number.replace('(0)', '') : number
  return dialled.replace(/[()]/g, '').replace(/^00/, '+')
}

function identifier(text: string): string {
  const number = phoneNumber(text)
  return /^\+?\d+$/.test(number) ? number : emailAddress(text)
}

const plain = { autoCapitalize: 'none', autoCorrect: false, returnKeyType: 'done' } as const
const words = { ...plain, autoCapitalize: 'sentences' } as const
const secret = { ...plain, secureTextEntry: true } as const

/** All that is typed in the app. Another kind of text, or a better rule for one, belongs here and nowhere else. */
const rules = {
  text: { typing: words, clean: trimmed },
  /** Of several lines: with the keyboard's corrections, and its key for a new line. */
  longText: { typing: { multiline: true }, clean: trimmed },
  search: { typing: { ...plain, returnKeyType: 'search' }, clean: trimmed },

  firstName: { typing: { ...words, autoComplete: 'given-name' }, clean: trimmed },
  lastName: { typing: { ...words, autoComplete: 'family-name' }, clean: trimmed },
  userName: { typing: plain, clean: trimmed },
  street: { typing: { ...words, autoComplete: 'street-address' }, clean: trimmed },
  // iPhones begin with the page of digits, from which letters can be reached.
  postcode: {
    typing: { ...plain, autoCapitalize: 'characters', autoComplete: 'postal-code', keyboardType: 'numbers-and-punctuation' },
    clean: trimmed,
  },
  city: { typing: { ...words, autoComplete: 'postal-address-locality', textContentType: 'addressCity' }, clean: trimmed },
  state: { typing: { ...words, autoComplete: 'postal-address-region', textContentType: 'addressState' }, clean: trimmed },

  email: { typing: { ...plain, keyboardType: 'email-address', autoComplete: 'email' }, clean: emailAddress },
  phone: { typing: { ...plain, keyboardType: 'phone-pad', autoComplete: 'tel' }, clean: phoneNumber },
  /** An e-mail address or a phone number. */
  identifier: { typing: { ...plain, keyboardType: 'email-address', autoComplete: 'username' }, clean: identifier },

  /** A known or a new one: only who can tell has it filled in. */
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
    // Not shown: Android's keyboards double letters that become capitals under them.
    clean: text => inOnePiece(text).toUpperCase(),
  },
  cardNumber: { typing: plain, clean: inOnePiece, isShownClean: true },

  /** A word or password of clients' own logins: who registered there has it on the server without blanks. */
  compact: { typing: plain, clean: withoutBlanks, isShownClean: true },

  number: { typing: { ...plain, keyboardType: 'numeric' }, clean: inOnePiece },
  /** Of things: the keyboard has no comma. */
  count: { typing: { ...plain, keyboardType: 'number-pad' }, clean: inOnePiece },
} satisfies Record<string, Rules>

export type TextKind = keyof typeof rules
export const textKinds: Readonly<Record<TextKind, Rules>> = rules
/** For names that the server or the client gives. */
export const isTextKind = (name: unknown): name is TextKind => typeof name === 'string' && Object.hasOwn(rules, name)

/** An empty text is none: who may leave the field open is asked first. */
export const isEmailAddress = (text: unknown): boolean =>
  /^[^\s@<>,;]+@[^\s@<>,;]+\.[^\s@<>,;.]+$/.test(emailAddress(String(text ?? '')))
export const isPhoneNumber = (text: unknown): boolean => /^\+?\d{6,15}$/.test(phoneNumber(String(text ?? '')))
