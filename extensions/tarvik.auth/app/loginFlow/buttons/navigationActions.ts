/*
 * Leads from a button to another screen, a modal, a web page or back. Parameters from the button's
 * configuration are joined with those of the press, and for flow screens a key is worked out that
 * tells one step from another. openScreen then chooses between the modal stack and plain
 * navigation.
 */
import { goBack } from 'brivola.navigation/app/routing/container'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { resolveUrlPlaceholders } from 'tarvik.vrelmont/app/links/placeholders'
import type { FormData } from '../../fields/formState'
import { openScreen, type RunParams } from './openStep'
import type { ActionContext } from './useButtonAction'

/**
 * What the press brings is spread last and so wins over a configured parameter of the same name.
 */
const paramsOf = ({ actionData }: ActionContext, run: RunParams) => ({ ...actionData.params, ...run })

const keyOf = ({ actionData, isSignedIn }: ActionContext): string | undefined => {
  const key = actionData.params?.configurationKey
  // The key 'address' becomes 'verification_address' for a signed-in customer. PERFORM_NEXT_ACTION
  // builds its keys alike; if the two differed, a step already open would not be found again.
  return key && isSignedIn ? `verification_${key}` : key
}

/** What the form holds of the client's own fields: a page may ask for it in its address. */
const enteredCustomFields = (form: FormData = {}) =>
  Object.entries(form)
    .filter(([name]) => name.startsWith('custom_fields.'))
    .map(([name, value]) => ({ key: name.split('.')[1]!, value: value?.value ?? value }))

function openOther(context: ActionContext, run: RunParams) {
  const { screen = '' } = context.actionData
  openScreen(screen, paramsOf(context, run), keyOf(context))
}

/** Actions that only lead elsewhere. */
export const navigationActions = {
  NAVIGATE_TO_MODAL: openOther,
  NAVIGATE_TO_BRIVOLA_MODAL: openOther,

  NAVIGATE_TO_SCREEN(context: ActionContext, run: RunParams) {
    openScreen(context.actionData.name ?? '', paramsOf(context, run), keyOf(context))
  },

  OPEN_LINK(context: ActionContext, run: RunParams) {
    // The form's data is taken out here, so it serves the address but is not among the parameters
    // of the web view.
    const { formData, ...params } = paramsOf(context, run)
    const url = resolveUrlPlaceholders(params.url, { custom_fields: enteredCustomFields(formData) })
    openInModal('brivola.web-view.WebViewScreen', { ...params, url })
  },

  NAVIGATE_BACK: () => goBack(),
}
