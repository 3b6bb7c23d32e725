import { languageConfig } from '@app/client'
import { bindStyle, List, Screen, Spinner, Text, TouchableOpacity, View } from '@app/kit'
import { I18n } from 'brivola.i18n/app/I18n'
import { useLayoutEffect } from 'react'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { ext } from '../names'
import { loginRequired } from '../wrappers/loginRequired'
import { useLanguageChoice } from './useLanguageChoice'

const nameOf = (locale: string): string => I18n.t(ext(`selectLanguageScreen.${locale}`), { defaultValue: '' })

const besideIcon = { marginLeft: 12 }

/** The languages of the app; signed out customers may choose too. */
function SelectLanguageScreen({ style, navigation, title = '' }: { style: any; navigation: any; title?: string }) {
  const { marked, isLoading, choose } = useLanguageChoice()
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])

  function renderLanguage({ item: locale }: { item: string }) {
    const icon = locale === marked ? 'checkbox-on' : 'checkbox-off'
    return (
      <TouchableOpacity
        testID={`item.${nameOf(locale)}.${icon}`}
        accessibilityRole="radio"
        accessibilityState={{ checked: locale === marked }}
        onPress={() => choose(locale)}
      >
        <View style={style.container}>
          <VrelIcon defaultIcon={icon} style={{ iconStyle: style.icon }} />
          <View styleName="vertical" style={besideIcon}>
            <Text style={style.text}>{nameOf(locale)}</Text>
          </View>
        </View>
      </TouchableOpacity>
    )
  }
  return (
    <Screen testID="screen.selectLanguage">
      <List
        data={languageConfig.supported_languages.filter(nameOf)}
        extraData={marked}
        keyExtractor={(locale: string) => locale}
        renderItem={renderLanguage}
        ListHeaderComponent={isLoading ? <Spinner styleName="xl-gutter" /> : null}
      />
    </Screen>
  )
}

export default loginRequired(bindStyle(ext('SelectLanguageScreen'))(SelectLanguageScreen), false)
