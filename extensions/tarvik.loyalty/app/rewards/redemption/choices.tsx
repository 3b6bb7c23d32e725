import { DropDownMenu, View } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { useState } from 'react'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import type { Bounty } from '../../records'
import { getCustomerRelationshipPoints, getQuantityLeft } from '../bountyRules'
import { getBountyVariations, initVariationsState, type Variation, type VariationSelection } from '../variations'
import { QuantityPicker } from './QuantityPicker'
import { getTimeRangeTextForBounty } from './questions'

export interface Choices {
  groups: Variation[]
  variations: VariationSelection
  setVariations: (variations: VariationSelection) => void
  quantity: number
  setQuantity: (quantity: number) => void
}

/** What the customer chooses of a reward before he redeems it. */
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
