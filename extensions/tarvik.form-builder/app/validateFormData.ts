import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { type FormAnswers, type FormDefinition, findFormErrors } from './form'
import { errorMessages, errorTitles } from './texts'

/** Returns whether the data may be sent. If not, shows the reason, unless `showAlert` is false. */
export function validateFormData(data: FormAnswers | undefined, definition: FormDefinition, showAlert = true): boolean {
  const [[, error] = []] = findFormErrors(data, definition)
  if (error && showAlert) alertError(error, { errorTitles, errorMessages })
  return error === undefined
}
