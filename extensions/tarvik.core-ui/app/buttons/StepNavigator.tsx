import { easeLayout } from '@app/device/reduced-motion'
import { getFontStyles, Icon, Text, TouchableOpacity, View, variable, withAlpha } from '@app/kit'
import { I18n } from 'brivola.i18n/app/I18n'
import { useState } from 'react'
import { vrelmont } from '../names'

interface StepNavigatorProps {
  /** Counts from 1. */
  currentStep: number
  totalSteps: number
  onPressNext: () => void
  onPressBack: () => void
  lastStepButtonLabel: string
  iconSize?: number
}

/** The bar below a form of several steps, with buttons for back and next. */
export function StepNavigator({ currentStep, totalSteps, iconSize = 20, ...props }: StepNavigatorProps) {
  const [style] = useState(() => stepStyles(iconSize))
  const progress = Math.round((currentStep / totalSteps) * 100)
  const isFirst = currentStep === 1
  const animated = (go: () => void) => () => {
    easeLayout()
    go()
  }
  const textColor = variable('primaryButtonText.color')
  const nextControl =
    currentStep === totalSteps ? (
      <TouchableOpacity
        testID="NEXT_BUTTON"
        accessibilityRole="button"
        accessibilityLabel={props.lastStepButtonLabel}
        style={{ ...style.finishButton, ...(totalSteps === 1 && { flex: 1 }) }}
        onPress={animated(props.onPressNext)}
      >
        <Text style={style.finishText}>{props.lastStepButtonLabel}</Text>
      </TouchableOpacity>
    ) : (
      <TouchableOpacity
        testID="NEXT_BUTTON"
        accessibilityRole="button"
        accessibilityLabel={I18n.t(vrelmont('accessibility.nextButtonLabel'))}
        style={style.arrowButton}
        onPress={animated(props.onPressNext)}
      >
        <Icon name="soft-arrow-right" color={textColor} style={style.arrow} />
      </TouchableOpacity>
    )
  if (totalSteps === 1) return <View style={style.singleStepContainer}>{nextControl}</View>

  const paleButton = { backgroundColor: withAlpha(variable('primaryButtonBackgroundColor'), 0.1) }
  return (
    <View style={style.container}>
      <TouchableOpacity
        testID="BACK_BUTTON"
        accessibilityRole="button"
        accessibilityLabel={I18n.t(vrelmont('accessibility.backButtonLabel'))}
        disabled={isFirst}
        style={{ ...style.arrowButton, ...(isFirst && paleButton) }}
        onPress={animated(props.onPressBack)}
      >
        <Icon name="soft-arrow-left" color={isFirst ? variable('featuredColor') : textColor} style={style.arrow} />
      </TouchableOpacity>
      <View
        testID="PROGRESS_BAR_CONTAINER"
        accessible
        accessibilityRole="progressbar"
        accessibilityValue={{ min: 1, max: totalSteps, now: currentStep }}
        style={style.progressBarContainer}
      >
        <View testID="PROGRESS_BAR" style={{ ...style.progressLeftBar, width: `${progress}%` }} />
        <View style={style.progressRightBar} />
      </View>
      <View style={style.progressTextContainer}>
        <Text testID="STEP_COUNT" allowFontScaling={false} style={style.progressText}>
          {`${currentStep}/${totalSteps}`}
        </Text>
      </View>
      {nextControl}
    </View>
  )
}

const bar = { height: 10, position: 'absolute', borderRadius: 5 }

function stepStyles(iconSize: number) {
  const padding = iconSize * 0.75
  const height = iconSize + 2 * padding
  const button = {
    backgroundColor: variable('primaryButtonBackgroundColor'),
    borderColor: variable('primaryButtonBorderColor'),
    borderWidth: variable('buttonBaseBorderWidth'),
  }
  const font = getFontStyles(variable('text.fontFamily'))
  const fontSize = variable('text.fontSize')
  return {
    singleStepContainer: { height, flexDirection: 'row' },
    container: { width: '100%', flexDirection: 'row', justifyContent: 'center' },
    arrowButton: { ...button, borderRadius: height, padding },
    arrow: { width: iconSize, height: iconSize },
    progressBarContainer: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 10 },
    progressLeftBar: { ...bar, zIndex: 1, backgroundColor: variable('featuredColor') },
    progressRightBar: { ...bar, width: '100%', backgroundColor: variable('shadowColor') },
    progressTextContainer: { marginHorizontal: 10, justifyContent: 'center' },
    progressText: { ...font, fontSize },
    finishButton: { ...button, borderRadius: 30, justifyContent: 'center', paddingHorizontal: 28 },
    finishText: {
      ...font,
      color: variable('primaryButtonText.color'),
      fontSize: fontSize * 1.2,
      fontWeight: 'bold',
      textAlign: 'center',
    },
  }
}
