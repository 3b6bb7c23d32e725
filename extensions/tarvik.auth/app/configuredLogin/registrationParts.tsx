import { safeUrl } from '@app/device/links'
import { useOnce } from '@app/framework'
import { Text, View, variable } from '@app/kit'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'
import { shallowEqual } from 'react-redux'
import { openDocument } from 'tarvik.vrelmont/app/links/openPage'
import { isFieldRequired } from '../profile/conditions'
import { isTosRequired } from '../state/selectors'
import { ConsentField, useListedConsents } from '../terms/Consents'
import { type ConsentRow, getDocuments } from '../terms/documents'
import { t } from '../texts'
import { FlowCheckBox } from './fields/FlowCheckBox'
import { answersOf } from './form/flowForm'
import { useField, useFormState } from './form/useField'
import { Link } from './layout'
import { isStepNeeded, readSteps } from './screens/selectScreens'
import { useFlowScreen } from './step'

/** Returns the step's position. Undefined if the registration has only one step, or if this screen isn't one of its steps. */
function useProgress() {
  const { configurationKey, form, params } = useFlowScreen()
  // Read only once, so that the progress bar doesn't jump when the customer is signed in.
  const [steps] = useState(() => {
    const [state, answers] = [getStore().getState(), answersOf(form.state())]
    return readSteps().filter(key => key === configurationKey || isStepNeeded(state, key, answers))
  })
  const position = steps.indexOf(configurationKey) + 1
  const isOnlyStep = steps.length < 2 || params.customRegisterScreenKeys?.length === 1
  return position && !isOnlyStep ? { position, count: steps.length } : undefined
}

interface BarProps {
  visible?: boolean
  containerStyle?: object
  barStyle?: object
}

function Bar({ visible = true, containerStyle, barStyle }: BarProps) {
  const progress = useProgress()
  const { width } = useWindowDimensions()
  if (!visible || !progress) return null
  const bar = {
    height: 6,
    backgroundColor: variable('featuredColor'),
    borderTopRightRadius: 6,
    borderBottomRightRadius: 6,
    ...barStyle,
    width: progress.position * Math.round(width / progress.count),
  }
  return (
    <View
      testID="loginFlow.progressBar"
      style={{ width: '100%', backgroundColor: variable('regScreenProgressBackgroundColor'), ...containerStyle }}
    >
      <View style={bar} />
    </View>
  )
}

interface StepProps {
  /** The text to show. "{{currentStep}}" and "{{numOfSteps}}" in it are replaced by the numbers. */
  template?: string
  textStyle?: object
}

function Step({ template = '', textStyle }: StepProps) {
  const progress = useProgress()
  if (!progress) return null
  const { position, count } = progress
  const text = template
    ? template.replace('{{currentStep}}', String(position)).replace('{{numOfSteps}}', String(count))
    : t('loginFlow.progressStepText', { currentStep: position, numOfSteps: count })
  return <Text style={{ color: variable('featuredColor'), fontSize: variable('text.fontSize') * 0.9, ...textStyle }}>{text}</Text>
}

/** Two ways to show which step of the registration this is. */
export const Progress = { Bar, Step }

/** Explains the star beside labels. Shown only in steps with a required field. */
export function RequiredMark({ containerStyle }: { containerStyle?: object }) {
  const { configurationKey } = useFlowScreen()
  const [user] = useState(() => getUser(getStore().getState()))
  const hasListedConsents = useListedConsents().length > 0
  const isShown = useFormState(form =>
    Object.entries(form.fields).some(([name, field]) => {
      if (field?.step !== configurationKey) return false
      return name === 'tos' ? !hasListedConsents : isFieldRequired(field.settings ?? {}, answersOf(form), user)
    }),
  )
  return isShown ? (
    <View style={containerStyle}>
      <Text style={{ fontSize: 12, lineHeight: 16 }}>{t('loginFlow.requiredMarkExplanationText')}</Text>
    </View>
  ) : null
}

/**
 * Shows the email address that was typed on an earlier screen, so that customers notice a typo, or that their account has another
 * one. Otherwise, they would start again without their points. Hidden if the registration has a field for it.
 */
export function TypedEmail({ containerStyle }: { containerStyle?: object }) {
  const email = useFormState(({ values, fields }) => (fields.email?.step ? '' : values.email))
  return email ? (
    <View style={{ marginBottom: 15, ...containerStyle }}>
      <Text testID="loginFlow.typedEmail" styleName="bold-font">
        {t('loginFlow.typedEmailText', { email })}
      </Text>
      <Text>{t('loginFlow.otherAccountText')}</Text>
    </View>
  ) : null
}

interface TermsAndPrivacyProps {
  description?: string
  containerStyle?: object
}

/** Shows the client's own list of consents. Customers must tick the boxes again each time the step opens. */
function ListedConsents({ rows, containerStyle }: Pick<TermsAndPrivacyProps, 'containerStyle'> & { rows: ConsentRow[] }) {
  const { isLocked, enter } = useField<boolean>('tos', false)
  useOnce(() => enter(false))
  return (
    <View style={containerStyle}>
      <ConsentField
        rows={rows}
        isAccepted={false}
        onChange={enter}
        onLinkPress={url => openDocument({ url })}
        disabled={isLocked}
      />
    </View>
  )
}

/** Asks for consent to the client's terms, with links to the documents. Hidden from customers who have already accepted them. */
export function TermsAndPrivacy({ description, containerStyle }: TermsAndPrivacyProps) {
  const { terms, privacyPolicy } = useSelector(getDocuments, shallowEqual)
  const listed = useListedConsents()
  const [isAccepted] = useState(() => !isTosRequired(getStore().getState()))
  if (isAccepted) return null
  if (listed.length) return <ListedConsents rows={listed} containerStyle={containerStyle} />
  const link = (url: string, text: string) =>
    safeUrl(url, true) ? <Link text={text} actionType="OPEN_LINK" actionData={{ params: { url, title: text } }} /> : null
  return (
    <View style={containerStyle}>
      <FlowCheckBox name="tos" description={`${description || t('groupedRegisterScreen.tosDescription')}*`} />
      <View style={{ marginLeft: 35, marginTop: variable('smallGutter'), gap: 4 }}>
        {link(terms, t('groupedRegisterScreen.conditionsOfPrticipation'))}
        {link(privacyPolicy, t('groupedRegisterScreen.privacyPolicy'))}
      </View>
    </View>
  )
}
