import { createGenericTreeParser, isDrawable, type TreeNode } from '@app/framework'
import { EmptyStateView, KeyboardAwareScrollView, Screen, variable } from '@app/kit'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { goBack } from 'brivola.navigation/app/routing/container'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { type ComponentType, type ReactNode, useId, useMemo, useRef, useState } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { BottomSheet, type Sheet } from 'tarvik.core-ui/app/bottomSheet/BottomSheet'
import { FastImageBackground } from 'tarvik.core-ui/app/pictures/FastImage'
import { t } from '../texts'
import { useScreenForm } from './form/useScreenForm'
import { Progress } from './registrationParts'
import { loginFlowComponentRegistry } from './registry'
import type { LoginFlowScreen } from './screens/nodes'
import { EDIT_SCREEN, selectScreen } from './screens/shownScreen'
import { type FlowParams, FlowScreenContext } from './step'
import { useFlowHeader } from './useFlowHeader'
import './components'

interface GenericAuthScreenProps extends ScreenProps<FlowParams>, Omit<LoginFlowScreen, 'style'> {
  look?: LoginFlowScreen['style']
  configurationKey: string
  isEditMode: boolean
  isScrollable: boolean
}

const parts = [
  'components',
  'style',
  'navigationOptions',
  'bottomSheetProps',
  'progressBarProps',
  'backgroundImageProps',
] as const

/**
 * Passes the step's configuration to the component. Route parameters override the parts of the configuration with the same name.
 */
export const withExternalProps = (ConfiguredScreen: ComponentType<GenericAuthScreenProps>) =>
  function WithExternalProps({ navigation, route }: ScreenProps<FlowParams>) {
    const params = getRouteParams({ route })
    const { isEditMode = false, isScrollable = true } = params
    const configurationKey = isEditMode ? EDIT_SCREEN : (params.configurationKey ?? 'login_screen_0')
    const screen = useSelector(state => selectScreen(state, configurationKey))
    const { style: look, ...shown } = Object.fromEntries(
      parts.map(part => [part, params[part] ?? screen[part]]),
    ) as LoginFlowScreen
    return (
      <ConfiguredScreen
        key={params.round}
        {...{ navigation, route, configurationKey, isEditMode, isScrollable, look }}
        {...shown}
      />
    )
  }

/** Lets the components of a screen show content in a bottom sheet. */
function useSheet() {
  const sheet = useRef<Sheet>(null)
  const [content, setContent] = useState<ReactNode>(null)
  const [controls] = useState(() => ({
    openBottomSheet(shown?: ReactNode) {
      if (shown) setContent(shown)
      sheet.current?.expand()
    },
    closeBottomSheet: () => sheet.current?.forceClose(),
  }))
  return { sheet, content, controls }
}

/** `ClientChooserResetButton` is on the app's own login screen, but only exists if an extension adds it. */
function warnAboutUnknown(name: string) {
  if (name !== 'ClientChooserResetButton') warnDevelopers(`navigation.screens: the login has no component "${name}".`)
}

/** Draws a step of the login or registration, or the profile form, from configured components. */
function GenericAuthScreen(props: GenericAuthScreenProps) {
  const { configurationKey, isEditMode, isScrollable, components, look, backgroundImageProps, navigation, route } = props
  const id = useId()
  const { bottom } = useSafeAreaInsets()
  const { sheet, content, controls } = useSheet()
  const form = useScreenForm(isEditMode, getRouteParams({ route }).form)
  useFlowHeader(props)
  const nodes = useMemo(() => {
    const parse = createGenericTreeParser(loginFlowComponentRegistry, { ...controls, isEditMode }, warnAboutUnknown)
    return (components ?? []).map((node, index) => parse({ ...(node as TreeNode), index }))
  }, [components, controls, isEditMode])
  const flowScreen = useMemo(
    () => ({ id, configurationKey, params: route.params ?? {}, navigation, form }),
    [id, configurationKey, route, navigation, form],
  )

  const hasImage = Boolean(backgroundImageProps?.source?.uri)
  const background = { flexGrow: 1, backgroundColor: hasImage ? 'transparent' : variable('backgroundColor') }
  const shown = isDrawable(components, loginFlowComponentRegistry) ? (
    nodes
  ) : (
    <EmptyStateView
      icon="error"
      message={t('errorMessages.unexpectedError')}
      retryButtonTitle={t('loginFlow.backButtonText')}
      onRetry={goBack}
    />
  )
  const body = isScrollable ? (
    <KeyboardAwareScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ ...background, ...look?.container }}>
      {shown}
    </KeyboardAwareScrollView>
  ) : (
    // Keeps the button at the bottom above the phone's home indicator.
    <View style={{ flex: 1, paddingBottom: bottom }}>{shown}</View>
  )
  return (
    <FlowScreenContext.Provider value={flowScreen}>
      <Screen testID={`genericAuthScreen.${configurationKey}`} style={{ flex: 1, ...look?.screen }}>
        <Progress.Bar visible {...props.progressBarProps} />
        {hasImage ? (
          <FastImageBackground
            source={backgroundImageProps!.source}
            {...backgroundImageProps}
            style={{ flex: 1, justifyContent: 'center', ...backgroundImageProps!.style }}
          >
            {body}
          </FastImageBackground>
        ) : (
          body
        )}
        <BottomSheet ref={sheet} showHeader={false} {...props.bottomSheetProps}>
          {content}
        </BottomSheet>
      </Screen>
    </FlowScreenContext.Provider>
  )
}

export default withExternalProps(GenericAuthScreen)
