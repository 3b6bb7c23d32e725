import { bindStyle, Text, Title, TouchableOpacity, View } from '@app/kit'
import { useMemo } from 'react'
import { useWindowDimensions } from 'react-native'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { ScalableImage } from 'tarvik.core-ui/app/pictures/ScalableImage'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { getRewardPreviewImage } from '../rewardRules'
import { getShortDescription, getStateText } from '../rewardTexts'

interface ContestCardProps {
  sweepstake: Bounty
  onSweepstakePress: (sweepstake: Bounty) => void
  /** The picture is as wide as the window, minus this number. */
  horizontalOffset?: number
}

/** Shows a contest as a card with a large picture. */
export const ContestCard = bindStyle(ext('SweepstakeComponent'))<ContestCardProps>(props => {
  const { sweepstake, onSweepstakePress, horizontalOffset = 0, style } = props
  const { width } = useWindowDimensions()
  const description = useMemo(() => getShortDescription(sweepstake), [sweepstake])
  const uri = getRewardPreviewImage(sweepstake)
  const { can_participate, is_participating, is_expired, valid_until } = sweepstake
  const isActive = Boolean(can_participate && !is_participating)
  const deadline = formatTime(valid_until, 'date')
  const open = () => onSweepstakePress(sweepstake)
  return (
    <TouchableOpacity
      testID={`sweepstake.item.${sweepstake.id}`}
      accessibilityRole="button"
      accessibilityLabel={sweepstake.name}
      activeOpacity={0.8}
      style={style.wrapper}
      onPress={open}
    >
      {Boolean(uri) && (
        <View style={style.imageContainer}>
          <ScalableImage source={{ uri: uri! }} width={width - horizontalOffset} />
        </View>
      )}
      <View style={style.textContainer}>
        <Title style={style.title}>{sweepstake.name}</Title>
        <Text style={style.description}>{description}</Text>
        {deadline !== '' && (
          <Text style={style.expirationDate}>{t('sweepstakeComponent.participationDeadlineText', { deadline })}</Text>
        )}
        <VrelButton
          isButtonActive={isActive}
          disabled={!isActive || is_expired}
          viewStyle={{ marginTop: 15, ...style.buttonWrapper }}
          buttonStyle={{ width: 'auto', ...style.button }}
          onPress={open}
        >
          <Text style={{ paddingHorizontal: 24 }}>{getStateText(sweepstake)}</Text>
        </VrelButton>
      </View>
    </TouchableOpacity>
  )
})
