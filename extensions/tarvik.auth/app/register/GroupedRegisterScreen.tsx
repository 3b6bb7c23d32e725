import {
  Button,
  bindStyle,
  KeyboardAwareScrollView,
  Screen,
  Spinner,
  type Styled,
  type StyleOf,
  Text,
  Title,
  View,
} from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useLayoutEffect, useRef } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import type { GroupLayout, SignupGroup } from '../fields/fieldGroups'
import { HeaderLogoutButton } from '../gates/HeaderLogoutButton'
import { ext } from '../names'
import { loginRequired } from '../protectedScreens/loginRequired'
import { TOSModal } from '../terms/TOSModal'
import { t } from '../texts'
import { canDraw, GroupedField } from './GroupedFields'
import { isUserFieldOptional, type RegistrationParams, taskKey } from './registration'
import { arrange } from './signupSteps'
import { type Registration, useRegistration, useStepBack } from './useRegistration'

type Look = StyleOf<'tarvik.auth.GroupedRegisterScreen'>

interface Params extends RegistrationParams {
  /** Marks required fields with a star. */
  showFieldRequiredMark?: boolean
  renderLeftNavigationItem?: boolean
  leftNavBarItemIconName?: string
}

const noLayouts: GroupLayout[] = []

/** The registration in steps, with titled groups of fields. The header has buttons for the previous and the next step. */
function GroupedRegisterScreen(props: ScreenProps<Params> & Styled<'tarvik.auth.GroupedRegisterScreen'>) {
  const settings = useSelector(state => getVrelSettings(state, 'navigation')?.screens?.groupedRegisterScreen)
  const params: Params = { ...getRouteParams(props), ...settings?.props }
  return <Steps key={taskKey(params)} {...props} params={params} layouts={settings?.components ?? noLayouts} />
}

interface StepsProps extends ScreenProps {
  params: Params
  layouts: GroupLayout[]
  style: Look
}

function Steps({ params, layouts, navigation, style }: StepsProps) {
  const markRequiredFields = params.showFieldRequiredMark ?? false
  const registration = useRegistration({ params, markRequiredFields, layouts, canDraw })
  const { task, steps, stepIndex, values, isLoading } = registration
  useStepBack(navigation, registration)
  useHeader(navigation, registration, params, style)

  const renderGroup = (group: SignupGroup, index: number) => {
    const blocks = arrange(group, task, values)
    const isOptional = blocks
      .flatMap(({ fields }) => fields)
      .every(({ attribute }) => isUserFieldOptional(attribute.key, task, values))
    return (
      <View key={`${stepIndex}.${index}`} style={index ? { marginTop: 60 } : undefined}>
        <View styleName="horizontal wrap v-center">
          {group.title ? <Title style={style.groupTitle}>{group.title}</Title> : null}
          {isOptional && <Text styleName="bold-font">{t('groupedRegisterScreen.optionalGroupLabel')}</Text>}
        </View>
        {group.description ? <Text style={descriptionStyle}>{group.description}</Text> : null}
        {blocks.map(({ isRow, fields }, at) => (
          <View key={at} style={{ flexDirection: isRow ? 'row' : 'column', alignSelf: 'stretch' }}>
            {fields.map(({ attribute, look }, place) => {
              const part = { attribute, registration, style }
              if (isRow) {
                const besideNext = place < fields.length - 1 ? { injectedStyle: withGap, ...look } : look
                return <GroupedField key={attribute.key} {...part} look={besideNext} />
              }
              // Without this view, fields in a column would grow in height, because they have `flex: 1`.
              return (
                <View key={attribute.key}>
                  <GroupedField {...part} look={look} />
                </View>
              )
            })}
          </View>
        ))}
      </View>
    )
  }
  if (isLoading) {
    return (
      <Screen testID="screen.register">
        {/* With the same key in both cases, the boxes stay ticked if the server rejects the answers. */}
        <TOSModal key="terms" {...registration.tosModal} />
        <Spinner styleName="xl-gutter-top" />
      </Screen>
    )
  }
  return (
    <Screen testID="screen.register" style={style.container}>
      <Progress registration={registration} style={style} />
      <TOSModal key="terms" {...registration.tosModal} />
      <KeyboardAwareScrollView>
        <View style={style.contentContainer}>
          {steps.length > 0 && (
            <Text style={style.stepsText}>
              {t('groupedRegisterScreen.currentStep', { currentStep: stepIndex + 1, numOfSteps: steps.length })}
            </Text>
          )}
          {steps[stepIndex]?.groups.map(renderGroup)}
          <NextButton key={stepIndex} registration={registration} style={style} />
        </View>
      </KeyboardAwareScrollView>
    </Screen>
  )
}

const descriptionStyle = { fontSize: 13, opacity: 0.7, marginTop: 4 }
const withGap = { fieldContainer: { marginRight: 15 } }

interface PartProps {
  registration: Registration
  style: Look
}

function Progress({ registration: { steps, stepIndex }, style }: PartProps) {
  const share = steps.length ? (stepIndex + 1) / steps.length : 1
  return (
    <View style={style.progressBar.container}>
      <View style={{ ...style.progressBar.progress, width: `${share * 100}%` }} />
    </View>
  )
}

function NextButton({ registration, style }: PartProps) {
  const isLast = registration.stepIndex >= registration.steps.length - 1
  const isActive = registration.isStepComplete()
  return (
    <VrelButton
      testID="button.next"
      styleName="general lg-vrel-button"
      viewStyle={{ marginTop: 40 }}
      buttonStyle={{ ...style.button, ...(isActive ? style.buttonActive : style.buttonNeutral) }}
      onPress={registration.next}
    >
      <Text style={{ ...style.buttonText, color: isActive ? style.buttonActiveText : style.buttonNeutralText }}>
        {t(isLast ? 'groupedRegisterScreen.finalStepButtonText' : 'registerScreen.registerButtonText')}
      </Text>
    </VrelButton>
  )
}

/** Puts the buttons for the previous and the next step into the header. Both are hidden during requests. */
function useHeader(navigation: ScreenProps['navigation'], registration: Registration, params: Params, style: Look) {
  const { isLoading, stepIndex, task } = registration
  const latest = useRef(registration)
  latest.current = registration
  const { renderLeftNavigationItem = true, leftNavBarItemIconName: icon = 'left-arrow' } = params
  const canGoBack = renderLeftNavigationItem && !isLoading && (task.signupMode || stepIndex > 0)

  useLayoutEffect(() => {
    const goBack = () => (latest.current.stepIndex ? latest.current.back() : navigation.goBack())
    const next = (
      <Button key={stepIndex} styleName="clear tight" testID="navbar.button.next" onPress={() => latest.current.next()}>
        <Text style={style.navigationBarRightItem.text}>{t('groupedRegisterScreen.rightNavBarButtonText')}</Text>
      </Button>
    )
    const back = (
      <Button
        styleName="clear tight"
        testID="header.backButton"
        accessibilityLabel={t('groupedRegisterScreen.previousStepLabel')}
        onPress={goBack}
      >
        <VrelIcon iconName={icon} defaultIcon={icon} style={{ iconStyle: style.navigationBarLeftItem.icon }} />
      </Button>
    )
    const left = canGoBack ? back : !task.signupMode && !isLoading && <HeaderLogoutButton />
    navigation.setOptions({ headerRight: () => (isLoading ? null : next), headerLeft: () => left })
  }, [navigation, isLoading, canGoBack, icon, stepIndex, task, style])
}

export default loginRequired(bindStyle(ext('GroupedRegisterScreen'))(GroupedRegisterScreen), false)
