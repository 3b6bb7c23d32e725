import { Icon, Text, TouchableOpacity, View, variable, withAlpha } from '@app/kit'
import { useState } from 'react'
import { LayoutAnimation } from 'react-native'
import { t } from '../texts'
import { stepStyles } from './stepStyles'

interface StepNavigatorProps {
  /** From 1. */
  currentStep: number
  totalSteps: number
  onPressNext: () => void
  onPressBack: () => void
  lastStepButtonLabel: string
  iconSize?: number
}

/** The bar below a form of several steps. */
export function StepNavigator({ currentStep, totalSteps, iconSize = 20, ...props }: StepNavigatorProps) {
  const [style] = useState(() => stepStyles(iconSize))
  const progress = Math.round((currentStep / totalSteps) * 100)
  const isFirst = currentStep === 1
  const animated = (go: () => void) => () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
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
        accessibilityLabel={t('accessibility.nextButtonLabel')}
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
        accessibilityLabel={t('accessibility.backButtonLabel')}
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
