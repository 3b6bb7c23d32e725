import { Text, View, variable } from '@app/kit'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { t } from '../texts'
import type { CardDefinition } from './cardDefinition'
import { placeOnCard, type Size } from './cardDefinition'

const centred = { alignItems: 'center', justifyContent: 'center' }
const small = () => ({ textAlign: 'center', fontSize: variable('text.fontSize') * 0.9 })

/** Shown instead of the card if the card's code must contain a token, but the token could not be loaded. */
export const TokenFailure = ({ size, retry }: { size?: Size; retry: () => unknown }) => (
  <View testID="card.tokenError" style={{ ...centred, ...size }}>
    <LoadFailure isPart message={t('transferTokenErrorMessage')} onRetry={retry} />
  </View>
)

const wholeCard = { width: 100, height: 100 }

/** Shown instead of the card's elements if the customer has no number yet. */
export function MissingCustomerId({ definition, area }: { definition?: CardDefinition['errorElement']; area: Size }) {
  const place = { ...placeOnCard(definition ? definition.position : wholeCard, area), ...centred }
  const look = definition ? definition.wrapperStyle : { backgroundColor: variable('backgroundColor'), paddingHorizontal: 30 }
  return (
    <View testID="card.error" style={{ ...place, ...look }}>
      <Text style={{ ...small(), ...definition?.textStyle }}>{t('errorMessage')}</Text>
    </View>
  )
}
