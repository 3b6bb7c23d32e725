import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { t } from './texts'

export type Failure = 'phoneNumberNotValid' | 'signInWithPhoneNumberError' | 'codeVerificationError' | 'loginError'

/** Returns an alert's title and message. `error` can replace them: see `wordsFor`. */
export const textsFor = (failure: Failure, error?: unknown) =>
  wordsFor(error, t(`errorMessages.${failure}Title`), t(`errorMessages.${failure}Text`))
