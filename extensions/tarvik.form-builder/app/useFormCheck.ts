import { useFaults } from 'tarvik.auth/app/fields/useFaults'
import { t as fieldText } from 'tarvik.auth/app/texts'
import { alertError, getErrorMessage } from 'tarvik.vrelmont/app/errors/errorTexts'
import { type FormAnswers, type FormDefinition, type FormErrorCode, findFormErrors } from './form'
import { errorMessages, errorTitles } from './texts'

const remarkOf = (code: FormErrorCode) =>
  code === 'REQUIRED_FIELDS_MISSING' ? fieldText('fieldMissing') : getErrorMessage(code, errorMessages)

/** Returns a function that checks a form before it is sent. If there are errors, marks their fields, and explains the first one. */
export function useFormCheck() {
  const { faults, mark, unmark } = useFaults()
  function check(data: FormAnswers, definition: FormDefinition): boolean {
    const errors = findFormErrors(data, definition)
    mark(Object.fromEntries(errors.map(([key, code]) => [key, remarkOf(code)])))
    if (errors[0]) alertError(errors[0][1], { errorTitles, errorMessages })
    return !errors.length
  }
  return { faults, check, mark, unmark }
}
