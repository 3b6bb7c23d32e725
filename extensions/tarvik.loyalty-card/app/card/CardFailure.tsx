import { type Style, Text, View, variable } from '@app/kit'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { t } from '../texts'
import type { CardDefinition } from './cardDefinition'
import { placeOnCard, type Size } from './cardDefinition'

const centred = { alignItems: 'center', justifyContent: 'center' }
const small = () => ({ textAlign: 'center', fontSize: variable('text.fontSize') * 0.9 })

/** In place of a card whose code cannot be made yet. */
export const TokenFailure = ({ size, buttonTextStyle, retry }: { size?: Size; buttonTextStyle?: Style; retry: () => void }) => (
  <View testID="card.tokenError" style={{ ...centred, ...size }}>
    <Text styleName="h-center" style={{ marginBottom: 20 }}>
      {t('transferTokenErrorMessage')}
    </Text>
    <VrelButton testID="card.retry" iconName="refresh" iconStyle={buttonTextStyle} onPress={retry}>
      <Text style={buttonTextStyle}>{t('tryAgainButtonText')}</Text>
    </VrelButton>
  </View>
)

/** In place of the elements while the customer has no number. */
export function MissingCustomerId({ definition, area }: { definition?: CardDefinition['errorElement']; area: Size }) {
  const place = definition
    ? { ...placeOnCard(definition.position, area), ...centred, ...definition.wrapperStyle }
    : { ...area, ...centred, backgroundColor: variable('backgroundColor'), paddingHorizontal: 30 }
  return (
    <View testID="card.error" style={place}>
      <Text style={{ ...small(), ...definition?.textStyle }}>{t('errorMessage')}</Text>
    </View>
  )
}
