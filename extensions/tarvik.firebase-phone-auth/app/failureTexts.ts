import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { t } from './texts'

export type Failure = 'phoneNumberNotValid' | 'signInWithPhoneNumberError' | 'codeVerificationError' | 'loginError'

/** Returns an alert's title and message. If `error` shows that the customer is offline or has tried too often, they say that. */
export const textsFor = (failure: Failure, error?: unknown) =>
  wordsFor(error, t(`errorMessages.${failure}Title`), t(`errorMessages.${failure}Text`))
