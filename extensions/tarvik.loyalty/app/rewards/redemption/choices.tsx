import { Button, bindStyle, DropDownMenu, Text, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { getCustomerRelationshipPoints, getQuantityLeft, roundPoints } from '../rewardRules'
import { getBountyVariations, initVariationsState, type Variation, type VariationSelection } from '../variations'
import { getTimeRangeTextForBounty } from './questions'

interface QuantityPickerProps {
  quantity: number
  onQuantityChange: (quantity: number) => void
  /** How many times the customer can still get the reward. Negative if there is no limit. */
  availableQuantity?: number
  availablePoints?: number
  /** The price of a single reward, in points. */
  neededPoints?: number
  timeRangeText?: string
}

/** Lets customers choose how many of a reward they want, limited by the stock and by their points. */
const QuantityPicker = bindStyle(ext('QuantityPicker'))<QuantityPickerProps>(props => {
  const { quantity, onQuantityChange, availableQuantity = -1, availablePoints = 0, neededPoints = 0, style } = props
  const isThere = (count: number) => availableQuantity < 0 || count <= availableQuantity
  const canBecome = (count: number) =>
    count >= 1 && (count < quantity || (isThere(count) && roundPoints(neededPoints * count) <= availablePoints))

  const step = (count: number, kind: 'decrease' | 'increase') => (
    <Button
      testID={`quantity.${kind}`}
      accessibilityLabel={`${kind === 'increase' ? '+' : '−'} (${t('voucherModal.quantity', { quantity })})`}
      styleName="clear"
      style={style.button}
      disabled={!canBecome(count)}
      onPress={() => onQuantityChange(count)}
    >
      <VrelIcon
        defaultIcon={kind === 'increase' ? 'plus-button' : 'minus-button'}
        height={22}
        color={style[`${kind}Icon`]?.color}
      />
    </Button>
  )
  return (
    <View style={{ alignItems: 'center' }}>
      <View style={style.container}>
        {step(quantity - 1, 'decrease')}
        <Text testID="quantity" accessibilityLabel={t('voucherModal.quantity', { quantity })} style={style.text}>
          {quantity}
        </Text>
        {step(quantity + 1, 'increase')}
      </View>
      {availableQuantity > 0 && <Text styleName="h-center sm-gutter-top">{props.timeRangeText}</Text>}
    </View>
  )
})

export interface Choices {
  groups: Variation[]
  variations: VariationSelection
  setVariations: (variations: VariationSelection) => void
  quantity: number
  setQuantity: (quantity: number) => void
}

/** Returns the state of the customer's choices for a reward: the quantity, and variations such as a size. */
export function useChoices(bounty: Bounty, isOffered: (group: Variation) => boolean = () => true): Choices {
  const [groups] = useState(() => getBountyVariations(bounty).filter(isOffered))
  const [variations, setVariations] = useState(() => initVariationsState(groups))
  const [quantity, setQuantity] = useState(1)
  return { groups, variations, setVariations, quantity, setQuantity }
}

export const useHasQuantities = (): boolean =>
  useSelector(state => getVrelSettings(state, 'loyalty')?.enable_reward_quantities === true)

interface ChoicesProps {
  choices: Choices
  style: { wrapper?: object; selectedOption?: object }
}

export const VariationMenus = ({ choices: { groups, variations, setVariations }, style }: ChoicesProps) =>
  groups.map(({ key, name, options }) => (
    <View key={key} style={style.wrapper}>
      <DropDownMenu
        testID={`variation.${key}`}
        accessibilityLabel={`${name ?? key}: ${variations[key]?.label}`}
        // The label already contains the chosen option.
        accessibilityValue={undefined}
        options={options}
        selected={variations[key]}
        titleKey="label"
        valueKey="value"
        icon="down-arrow"
        style={{ selectedOption: style.selectedOption }}
        onSelect={option => setVariations({ ...variations, [key]: option })}
      />
    </View>
  ))

export function BountyQuantity({ bounty, choices: { quantity, setQuantity } }: { bounty: Bounty; choices: Choices }) {
  const available = getQuantityLeft(bounty)
  return (
    <View styleName="md-gutter-top">
      <QuantityPicker
        quantity={quantity}
        onQuantityChange={setQuantity}
        availableQuantity={available}
        availablePoints={getCustomerRelationshipPoints(bounty)}
        neededPoints={bounty.needed_points ?? 0}
        timeRangeText={getTimeRangeTextForBounty(bounty, available - quantity)}
      />
    </View>
  )
}
