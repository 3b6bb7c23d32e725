import { alertError } from 'tarvik.vrelmont/app/errors/errorTexts'
import { type FormAnswers, type FormDefinition, fieldsOf, findFormErrors } from './form'
import { errorMessages, errorTitles } from './texts'

/**
 * Returns whether the data may be sent. If not, shows the reason, unless `showAlert` is false. Only checks required fields: a reward's
 * form only disables its button, so customers wouldn't know what is wrong with an optional one.
 */
export function validateFormData(data: FormAnswers | undefined, definition: FormDefinition, showAlert = true): boolean {
  const fields = fieldsOf(definition).filter(({ required }) => required)
  const [[, error] = []] = findFormErrors(data, { sections: [{ fields }] })
  if (error && showAlert) alertError(error, { errorTitles, errorMessages })
  return error === undefined
}
