import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { errorMessages, errorTitles } from '../errorTexts'

/** Tells why the server did not do what was asked. */
export const alertFailure = (error: unknown) => alertError(error, { errorTitles, errorMessages })
