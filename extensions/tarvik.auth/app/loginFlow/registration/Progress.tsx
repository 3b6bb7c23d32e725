import { Text, View, variable } from '@app/kit'
import { useWindowDimensions } from 'react-native'
import { t } from '../../texts'
import { useFlowScreen } from '../flowScreen'
import { useSteps } from './steps'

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
