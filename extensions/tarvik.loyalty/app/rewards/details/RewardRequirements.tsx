import { bindStyle, Caption, Divider, Subtitle, View, variable } from '@app/kit'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { FastImage } from 'tarvik.vrelmont/app/pictures/FastImage'
import { ext } from '../../names'
import { t } from '../../texts'
import { type Requirement, requirementIcons } from './requirements'

interface RewardRequirementsProps {
  requirements: Requirement[]
  title?: string
  style?: any
}

const fulfilledMark = require('../../assets/images/success.png')
const openMark = require('../../assets/images/checkbox-off.png')
const mark = { width: 22, height: 22 }

/** A list of what has to be given, each with a mark when it is. */
export const RewardRequirements = bindStyle(ext('BountyDetailsScreen'))((props: RewardRequirementsProps) => {
  const { requirements, title = t('bountyDetailsScreen.requirementsCaption'), style } = props
  return (
    <View testID="reward.requirements" styleName="md-gutter">
      <Caption styleName="bold-font">{title}</Caption>
      {requirements.map((requirement, index) => (
        <View key={requirement.iconName}>
          {index > 0 && <Divider styleName="line" />}
          <Line requirement={requirement} style={style} />
        </View>
      ))}
    </View>
  )
})

function Line({ requirement: { title, fulfilled, iconName }, style }: { requirement: Requirement; style: any }) {
  const color = variable('text.color')
  const state = t(`bountyDetailsScreen.accessibility.${fulfilled ? 'fulfilledStatusLabel' : 'unfulfilledStatusLabel'}`)
  const tint = fulfilled ? { tintColor: style.fullfilledRequirementIconStyle?.color } : { tintColor: color, opacity: 0.3 }
  return (
    <View accessible accessibilityLabel={`${title}: ${state}`} styleName="horizontal v-center sm-gutter-vertical">
      <VrelIcon iconName={iconName} defaultIcon={requirementIcons[iconName]} color={color} />
      <Subtitle style={{ marginLeft: 10, ...style.subtitleStyle }}>{title}</Subtitle>
      <FastImage accessible={false} source={fulfilled ? fulfilledMark : openMark} style={{ ...mark, ...tint }} />
    </View>
  )
}
