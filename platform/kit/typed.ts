import { dialledNumber } from '@app/device/links'
import type { TextInputProps } from 'react-native'

type Clean = (text: string) => string

interface Rules {
  /** Props of the text field, such as its on-screen keyboard. */
  typing: Partial<TextInputProps>
  /** Returns the typed text as the form should receive it, for example without spaces. */
  clean: Clean
  /** If true, the field also shows the cleaned text. Otherwise, only the form gets it. */
  isShownClean?: true
}

const trimmed: Clean = text => text.trim()
/** Converts Arabic and Persian digits to 0 to 9. */
const withPlainDigits: Clean = text => text.replace(/[\u0660-\u0669\u06f0-\u06f9]/g, digit => String(digit.charCodeAt(0) % 16))
/**
 * Removes invisible characters, which phone numbers and addresses may contain if they were copied. Don't use it for general
 * texts: in emojis, such characters join the parts.
 */
const withoutMarks: Clean = text => text.replace(/\p{Cf}/gu, '')
const withoutBlanks: Clean = text => text.replace(/\s/g, '')
const inOnePiece: Clean = text => withPlainDigits(withoutMarks(withoutBlanks(text)))
/** For passwords: if the pasted text ends with a line break, Android's field hides it, but keeps it. */
const withoutLineBreaks: Clean = text => text.replace(/[\r\n]/g, '')
const digitsOnly: Clean = text => withPlainDigits(text).replace(/\D/g, '')

/** Removes spaces only at the ends. Otherwise, two typed addresses would be joined into one. */
const emailAddress: Clean = text => withoutMarks(text).trim()

const phoneNumber: Clean = text => dialledNumber(withPlainDigits(text))

function identifier(text: string): string {
  const number = phoneNumber(text)
  return /^\+?\d+$/.test(number) ? number : emailAddress(text)
}

const plain = { autoCapitalize: 'none', autoCorrect: false, returnKeyType: 'done' } as const
const words = { ...plain, autoCapitalize: 'sentences' } as const
/** On iPhones, the keyboard shows the digits first. Otherwise, some customers type the letter O for a zero. */
const digitsAndLetters = { keyboardType: 'numbers-and-punctuation' } as const
const secret = { ...plain, secureTextEntry: true } as const

/** The kinds of text that customers type. To support another kind, add it here. */
const rules = {
  text: { typing: words, clean: trimmed },
  /** Text with several lines, for which the phone offers autocorrection and a key for new lines. */
  longText: { typing: { multiline: true }, clean: trimmed },
  search: { typing: { ...plain, returnKeyType: 'search' }, clean: trimmed },

  firstName: { typing: { ...words, autoComplete: 'given-name' }, clean: trimmed },
  lastName: { typing: { ...words, autoComplete: 'family-name' }, clean: trimmed },
  userName: { typing: plain, clean: trimmed },
  street: { typing: { ...words, autoComplete: 'street-address' }, clean: trimmed },
  postcode: {
    typing: { ...plain, ...digitsAndLetters, autoCapitalize: 'characters', autoComplete: 'postal-code' },
    clean: trimmed,
  },
  city: { typing: { ...words, autoComplete: 'postal-address-locality', textContentType: 'addressCity' }, clean: trimmed },
  state: { typing: { ...words, autoComplete: 'postal-address-region', textContentType: 'addressState' }, clean: trimmed },

  email: { typing: { ...plain, keyboardType: 'email-address', autoComplete: 'email' }, clean: emailAddress },
  phone: { typing: { ...plain, keyboardType: 'phone-pad', autoComplete: 'tel' }, clean: phoneNumber },
  identifier: { typing: { ...plain, keyboardType: 'email-address', autoComplete: 'username' }, clean: identifier },

  /** For fields that accept both an existing and a new password. Without `autoComplete`, the phone suggests neither. */
  password: { typing: secret, clean: withoutLineBreaks },
  currentPassword: { typing: { ...secret, autoComplete: 'current-password' }, clean: withoutLineBreaks },
  newPassword: { typing: { ...secret, autoComplete: 'new-password' }, clean: withoutLineBreaks },
  oneTimeCode: {
    typing: { ...plain, keyboardType: 'number-pad', autoComplete: 'one-time-code' },
    clean: digitsOnly,
    isShownClean: true,
  },
  coupon: { typing: plain, clean: trimmed },
  inviteCode: {
    typing: { ...plain, autoCapitalize: 'characters' },
    // The field shows the letters as typed: some Android keyboards repeat letters if the text changes during typing.
    clean: text => inOnePiece(text).toUpperCase(),
  },
  cardNumber: { typing: { ...plain, ...digitsAndLetters }, clean: inOnePiece, isShownClean: true },

  /** For clients whose login system stores usernames and passwords without spaces. */
  compact: { typing: plain, clean: withoutBlanks, isShownClean: true },

  number: { typing: { ...plain, keyboardType: 'numeric' }, clean: inOnePiece },
  /** A whole number, such as a number of guests. The on-screen keyboard has no comma. */
  count: { typing: { ...plain, keyboardType: 'number-pad' }, clean: inOnePiece },
} satisfies Record<string, Rules>

export type TextKind = keyof typeof rules
export const textKinds: Readonly<Record<TextKind, Rules>> = rules
export const isTextKind = (name: unknown): name is TextKind => typeof name === 'string' && Object.hasOwn(rules, name)

/** Returns false for an empty string. If a field is optional, first check whether it is empty. */
export const isEmailAddress = (text: unknown): boolean =>
  /^[^\s@<>,;]+@[^\s@<>,;]+\.[^\s@<>,;.]+$/.test(emailAddress(String(text ?? '')))
export const isPhoneNumber = (text: unknown): boolean => /^\+?\d{6,15}$/.test(phoneNumber(String(text ?? '')))
