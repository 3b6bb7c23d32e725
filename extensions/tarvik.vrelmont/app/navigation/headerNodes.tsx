import { flag } from '@app/device/countries/flag'
import { type AnyProps, Button, bindStyle, Text, View, withFont } from '@app/kit'
import type { State } from '@app/resources'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getCustomerRelationship, getUserStatus } from 'brivola.application/app/customer/relationship'
import { useSelector } from 'brivola.redux/app/state'
import type { ComponentType } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { ext } from '../names'
import { LoyaltyPoints } from '../points/LoyaltyPoints'

interface NodeProps extends AnyProps {
  onPress: () => void
  text?: string
  styleName?: string
  testID?: string
}

const touchArea = 12
const clear = (styleName = '') => `clear ${styleName}`.trim()
/** Removes the icon's margin, because headers on new iPhones are only 38 points high. */
const aboveText = { margin: 0, marginVertical: 0 }

export const TextNode = bindStyle(ext('navigation.TextNode'))<NodeProps>(({ text, onPress, style, styleName, ...props }) =>
  text ? (
    <Button styleName={clear(styleName)} hitSlop={touchArea} accessibilityLabel={text} onPress={onPress}>
      <Text {...props} allowFontScaling={false} style={style}>
        {text}
      </Text>
    </Button>
  ) : null,
)

export const IconNode = bindStyle(ext('navigation.IconNode'))<NodeProps>(props => {
  const { iconName, text = '', onPress, style, iconRestProps, styleName, testID, ...rest } = props
  if (!iconName) return null
  const { color, tintColor, ...iconStyle } = style.icon ?? {}
  const look = { iconStyle: { ...iconStyle, ...aboveText }, imageIconStyle: { ...iconStyle, ...aboveText } }
  return (
    <Button
      styleName={clear(styleName)}
      style={style.button}
      testID={testID || `iconNode.${iconName}`}
      hitSlop={touchArea}
      accessibilityLabel={text || iconName}
      {...rest}
      onPress={onPress}
    >
      <VrelIcon color={color ?? tintColor} {...iconRestProps} iconName={iconName} style={look} />
      {text !== '' && <Text style={withFont(style.text)}>{text}</Text>}
    </Button>
  )
})

const useStatusIcon = (eligibleUserStatus?: (string | number)[]): string | undefined => {
  const statuses = useSelector(getUserStatus) ?? []
  const id = eligibleUserStatus?.find(eligibleId => statuses.some(status => status.id === eligibleId))
  return statuses.find(status => status.id === id)?.icon
}

export const PointsNode = bindStyle(ext('navigation.PointsNode'))<NodeProps>(props => {
  const points = useSelector((state: State) => getCustomerRelationship(state)?.points ?? 0)
  const icon = useStatusIcon(props.eligibleUserStatus)
  return (
    <Button
      styleName={clear(props.styleName)}
      style={props.style.button}
      testID={props.testID}
      hitSlop={touchArea}
      onPress={props.onPress}
    >
      <LoyaltyPoints points={points} loyaltyImage={icon} style={props.style.points} />
    </Button>
  )
})

export const CountryFlagNode = bindStyle(ext('navigation.CountryFlagNode'))<NodeProps>(props => {
  const current = useSelector(getCurrentCountry)
  const { countryCode = current, showText = true, style, styleName, onPress } = props
  const { text = countryCode, testID = 'genericNavigationBarItem.countryFlagNode' } = props
  if (!countryCode) return null
  return (
    <Button
      styleName={clear(styleName)}
      style={style.button}
      testID={testID || `countryFlagNode.${countryCode}`}
      hitSlop={touchArea}
      accessibilityLabel={text}
      onPress={onPress}
    >
      <View style={style.flagIcon}>
        <Text allowFontScaling={false} style={{ fontSize: 22, lineHeight: 26, ...style.flag }}>
          {flag(countryCode)}
        </Text>
      </View>
      {showText && (
        <Text allowFontScaling={false} style={withFont(style.text)}>
          {text}
        </Text>
      )}
    </Button>
  )
})

/** Components for headers, by the names that the client's settings use. */
export const navigationItemsMapping: Readonly<Record<string, ComponentType<NodeProps>>> = Object.freeze({
  TextNode,
  IconNode,
  PointsNode,
  CountryFlagNode,
})
