import { lazyPart } from '@app/framework'
import { prepareDataForSubmission } from './app/form'
import { validateFormData } from './app/validateFormData'

export { screens } from './app/screens'
export { appDidMount, reducer } from './app/state'
export { brivola } from './app/texts'

// Other extensions find this export with `getExtension`.
export const FormGenerator = Object.assign(
  lazyPart(async () => (await import('./app/forms')).FormGenerator),
  { validateFormData, prepareDataForSubmission },
)
