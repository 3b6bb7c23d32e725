import { goBack } from 'brivola.navigation/app/routing/container'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { openDocument } from 'tarvik.vrelmont/app/links/openPage'
import { resolveUrlPlaceholders } from 'tarvik.vrelmont/app/links/placeholders'
import { plainAnswer } from '../../fields/sentAnswers'
import { answersOf, type FlowForm } from '../form/flowForm'
import { openScreen } from './openStep'
import type { ActionContext } from './useButtonAction'

const keyOf = ({ actionData, isSignedIn }: ActionContext): string | undefined => {
  const key = actionData.params?.configurationKey
  return key && isSignedIn ? `verification_${key}` : key
}

const open = (context: ActionContext, screen = '') =>
  openScreen(screen, markAsFromSettings({ ...context.actionData.params, form: context.flow.form }), keyOf(context))

/** Returns the answers to the client's own fields, for placeholders in the addresses of links. */
const customFieldAnswers = (form: FlowForm) =>
  Object.entries(answersOf(form.state()))
    .filter(([name]) => name.startsWith('custom_fields.'))
    .map(([name, value]) => ({ key: name.slice('custom_fields.'.length), value: plainAnswer(value) }))

/** Actions that open or close a screen, without a request. */
export const navigationActions = {
  NAVIGATE_TO_MODAL: context => open(context, context.actionData.screen),
  NAVIGATE_TO_BRIVOLA_MODAL: context => open(context, context.actionData.screen),
  NAVIGATE_TO_SCREEN: context => open(context, context.actionData.name),

  OPEN_LINK({ actionData: { params }, flow }) {
    const url = resolveUrlPlaceholders(params?.url, { custom_fields: customFieldAnswers(flow.form) })
    openDocument({ ...params, url })
  },

  /** From the login's first step, going back would only open the login again. */
  NAVIGATE_BACK: ({ flow }) => (flow.params.onCancel ?? goBack)(),
} satisfies Record<string, (context: ActionContext) => void>
