import { showAlert } from '@app/device/alert'
import { safeUrl } from '@app/device/links'
import { Text, View, variable, withAlpha } from '@app/kit'
import { HeaderIconButton, type HeaderIconButtonProps } from 'brivola.navigation/app/header/headerParts'
import { useSelector } from 'brivola.redux/app/state'
import { useWindowDimensions } from 'react-native'
import { shallowEqual } from 'react-redux'
import { useLogout } from '../gates/leaving'
import { getDocuments } from '../terms/documents'
import { t } from '../texts'
import { FlowCheckBox } from './fields/FlowCheckBox'
import { useFlowScreen } from './flowScreen'
import { Link } from './layout'
import { useSteps } from './screens/flowScreens'

/** Where the customer stands; nothing where there is only one step, or none. */
function useProgress() {
  const steps = useSteps()
  const { configurationKey } = useFlowScreen()
  const position = steps.indexOf(configurationKey) + 1
  return position && steps.length > 1 ? { position, count: steps.length } : undefined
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
  /** "{{currentStep}}" and "{{numOfSteps}}" stand for the numbers. */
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

/** How far a customer has come with his registration. */
export const Progress = { Bar, Step }

interface TermsAndPrivacyProps {
  description?: string
  containerStyle?: object
}

/** The consent to the client's terms, with links to what is agreed to. The button below goes on only with the tick. */
export function TermsAndPrivacy({ description, containerStyle }: TermsAndPrivacyProps) {
  const { terms, privacyPolicy } = useSelector(getDocuments, shallowEqual)
  const link = (url: string, text: string) =>
    safeUrl(url, true) ? (
      <Link text={text} actionType="OPEN_LINK" actionData={{ params: { url, ignoreLoginProtection: true } }} />
    ) : null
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

const LOGOUT_DELAY_MS = 100

/** Leaves a step that a signed-in customer has to answer: he can only sign out. */
export function HeaderLogoutButton(props: Partial<HeaderIconButtonProps>) {
  const { leave } = useLogout(LOGOUT_DELAY_MS)
  const text = (name: 'alertTitle' | 'alertMessage' | 'alertCancelButtonText' | 'alertOkButtonText') =>
    t(`loginFlow.verificationModeLogoutButton.${name}`)
  const ask = () =>
    showAlert(
      text('alertTitle'),
      text('alertMessage'),
      [{ text: text('alertCancelButtonText') }, { text: text('alertOkButtonText'), style: 'destructive', onPress: leave }],
      { cancelable: true },
    )
  return (
    <HeaderIconButton
      {...props}
      iconName="close"
      accessibilityLabel={text('alertOkButtonText')}
      tintColor={{ color: withAlpha(variable('brivola.navigation.navBarIconsColor'), 0.8) }}
      onPress={ask}
    />
  )
}
