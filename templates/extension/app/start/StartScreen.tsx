import { Heading, Screen, Text, View } from '@app/kit'
import { t } from '../texts'

export default function StartScreen() {
  return (
    <Screen testID="screen.start">
      <View styleName="lg-gutter">
        <Heading>{t('title')}</Heading>
        <Text>{t('text')}</Text>
      </View>
    </Screen>
  )
}
