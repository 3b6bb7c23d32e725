import type { TreeNode } from '@app/framework'
import type { ScreenConfiguration } from '@app/settings/server'
import type { FieldName } from '../../fields/profileFields'

export type LoginFlowScreen = Omit<ScreenConfiguration, 'components'> & { components?: TreeNode[] }
export type LoginFlowScreenConfig = Record<string, LoginFlowScreen>

export function node(id: string, name: string, props: object = {}, children?: TreeNode[]): TreeNode {
  return { id, name, props: { ...props, ...(children && { children }) } }
}

const SIDE = 15
/** The gap between a field and whatever follows. */
export const belowField = { containerStyle: { marginBottom: 20 } }
export const inset = { paddingHorizontal: SIDE }
/** Keeps content at the bottom of the screen, even if there is little above it. */
const atBottom = { flexGrow: 1, justifyContent: 'flex-end', paddingVertical: 20, ...inset }

export const box = (id: string, children: TreeNode[], style: object = {}) =>
  node(id, 'Box', { style: { ...inset, ...style } }, children)
export const footer = (id: string, children: TreeNode[], style: object = {}) =>
  node(id, 'Box', { style: { ...atBottom, ...style } }, children)

const textNode =
  (text: object, container: object = {}, props: object = {}) =>
  (id: string, translationKey: string, more: object = {}) =>
    node(id, 'Text', { type: 'TEXT', translationKey, style: { text, container: { ...container, ...more } }, ...props })

/** Lets screen readers jump from title to title. */
const heading = { accessibilityRole: 'header' }
export const screenTitle = textNode({ fontSize: 22, lineHeight: 28, fontWeight: '700' }, { marginBottom: 10 }, heading)
export const sectionTitle = textNode({ fontSize: 16, lineHeight: 22, fontWeight: '700' }, { marginBottom: 15 }, heading)
export const plainText = textNode({ lineHeight: 20 })

/** Explains the star beside labels. */
export const requiredMark = (screen: string, containerStyle: object = {}) =>
  node(`${screen}.text.requiredMarkExplanationText`, 'RequiredMark', { containerStyle })

/** Shows the number of the current step. Unlike other components, it has the same id in every step. */
export const progressStep = () => node('register_screen_0.progress.step', 'Progress.Step', { textStyle: { marginBottom: 8 } })

export const nextButton = (screen: string, actionType = 'PERFORM_NEXT_ACTION') =>
  footer(`${screen}.box.secondary`, [
    node(`${screen}.button.next`, 'FormButton', {
      translationKey: 'loginFlow.nextButtonText',
      actionType,
    }),
  ])

/** Shows a field to new customers, and to signed-in customers if their profile lacks it. */
export const newOrMissing = [{ name: 'MISSING_DATA' }, { name: 'NOT_USER' }]

const inputOf = ({ id = '' }: TreeNode) => id.replace('.field.', '.input.')

/** The inputs of fields that need more than a plain text input. */
const inputs: Partial<Record<FieldName, [name: string, props?: object]>> = {
  gender: ['GenderPicker'],
  birthday: ['Date'],
  country: ['CountryPicker'],
  customer_id: ['TextInput', { keyboardType: 'numeric' }],
}

/** Returns a profile field with its input. Test ids end with the field's name, such as "register_screen_1.input.city". */
export function userField(screen: string, name: FieldName, inputProps: object = {}, fieldProps: object = {}) {
  const [input, ownProps] = inputs[name] ?? ['TextInput']
  const field = node(`${screen}.field.${name}`, 'FieldControl', { name, isUserField: true, ...fieldProps })
  field.props!.children = [node(inputOf(field), input, { ...belowField, ...ownProps, ...inputProps })]
  return field
}

export const conditional = (screen: string, name: string, fields: TreeNode[], conditions: object[] = newOrMissing, id = name) =>
  node(`${screen}.visibility.${id}`, 'VisibilityControl', { name, conditions }, fields)
