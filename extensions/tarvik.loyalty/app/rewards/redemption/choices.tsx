import { Button, bindStyle, DropDownMenu, Text, View } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { ext } from '../../names'
import type { Bounty } from '../../records'
import { t } from '../../texts'
import { usePaidQuantity } from '../freeUsages'
import { allowsSeveral, canTake, getQuantityLeft } from '../rewardRules'
import { getTimeRangeTextForBounty } from '../rewardTexts'
import { getBountyVariations, initVariationsState, type Variation, type VariationSelection } from '../variations'

interface QuantityPickerProps {
  quantity: number
  onQuantityChange: (quantity: number) => void
  canIncrease: boolean
  isLocked: boolean
  /** Says how many more the customer can get. */
  limitText?: string
}

const QuantityPicker = bindStyle(ext('QuantityPicker'))<QuantityPickerProps>(props => {
  const { quantity, onQuantityChange, canIncrease, isLocked, limitText, style } = props
  const step = (count: number, kind: 'decrease' | 'increase') => (
    <Button
      testID={`quantity.${kind}`}
      accessibilityLabel={`${kind === 'increase' ? '+' : '−'} (${t('voucherModal.quantity', { quantity })})`}
      styleName="clear"
      style={style.button}
      disabled={isLocked || (kind === 'increase' ? !canIncrease : count < 1)}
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
      {limitText !== undefined && <Text styleName="h-center sm-gutter-top">{limitText}</Text>}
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
  const [chosenQuantity, setQuantity] = useState(1)
  // Since the customer chose the quantity, others may have taken some of the stock, or another phone may have activated the reward.
  // Negative if there is no limit.
  const available = allowsSeveral(bounty) ? getQuantityLeft(bounty) : 1
  const quantity = available < 0 ? chosenQuantity : Math.max(1, Math.min(chosenQuantity, available))
  return { groups, variations, setVariations, quantity, setQuantity }
}

export const useHasQuantities = (): boolean =>
  useSelector(state => getVrelSettings(state, 'loyalty')?.enable_reward_quantities === true)

interface ChoicesProps {
  choices: Choices
  /** True while the reward is being redeemed. Changes would be lost. */
  isLocked: boolean
  style: { wrapper?: object; selectedOption?: object }
}

export const VariationMenus = ({ choices: { groups, variations, setVariations }, isLocked, style }: ChoicesProps) =>
  groups.map(({ key, name, options }) => (
    <View key={key} style={style.wrapper}>
      <DropDownMenu
        testID={`variation.${key}`}
        accessibilityLabel={`${name ?? key}: ${variations[key]?.label}`}
        // The label already contains the chosen option.
        accessibilityValue={undefined}
        disabled={isLocked}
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

/** Lets customers choose how many of a reward they want, limited by the stock and by their points. */
export function BountyQuantity({ bounty, choices, isLocked }: Omit<ChoicesProps, 'style'> & { bounty: Bounty }) {
  const { quantity, setQuantity } = choices
  // Negative if there is no limit.
  const available = getQuantityLeft(bounty)
  const next = quantity + 1
  const paidQuantity = usePaidQuantity(bounty, next)
  return (
    <View styleName="md-gutter-top">
      <QuantityPicker
        quantity={quantity}
        onQuantityChange={setQuantity}
        isLocked={isLocked}
        canIncrease={(available < 0 || next <= available) && canTake(bounty, next, paidQuantity)}
        limitText={available > 0 ? getTimeRangeTextForBounty(bounty, available - quantity) : undefined}
      />
    </View>
  )
}
