import { bindStyle, EmptyStateView, Icon, ListView, Row, Screen, Text, TouchableOpacity, View } from '@app/kit'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { I18n } from '../I18n'
import { ext } from '../names'
import { changeLanguage, selectors } from '../state'
import { linesOf } from './Languages'

interface LanguageListItemProps {
  locale: string
  active: boolean
  onPress?: (locale: string) => void
}

const LanguageListItem = bindStyle(ext('LanguageListItem'))<LanguageListItemProps>(({ locale, active, onPress, style }) => {
  const [name, ownName] = linesOf(locale)
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      accessibilityLabel={ownName ?? name ?? locale}
      accessibilityState={{ checked: active }}
      testID={`language.${locale}`}
      onPress={() => onPress?.(locale)}
    >
      <Row styleName="small" style={style.container}>
        <View styleName="flexible vertical">
          <Text style={style.text}>{name}</Text>
          {ownName ? <Text style={style.localisedText}>{ownName}</Text> : null}
        </View>
        <Icon name={active ? 'checkbox-on' : 'checkbox-off'} />
      </Row>
    </TouchableOpacity>
  )
})

const applicationText = (key: string) => I18n.t(`brivola.application.${key}`)

/** Lists the client's languages. The choice is forgotten when the app closes. */
const SelectLanguageScreen = bindStyle(ext('SelectLanguageScreen'))(() => {
  const dispatch = useDispatch()
  const locales = useSelector(selectors.getActiveLocales)
  const selected = useSelector(selectors.getSelectedLocale)

  function handleLocaleChangePress(locale: string) {
    if (locale && locale !== selected) dispatch(changeLanguage(locale))
  }
  return (
    <Screen testID="screen.selectLanguage">
      <ListView
        data={locales}
        renderRow={(locale: string) => (
          <LanguageListItem locale={locale} active={locale === selected} onPress={handleLocaleChangePress} />
        )}
        emptyView={<EmptyStateView title={applicationText('emptyListTitle')} message={applicationText('emptyListMessage')} />}
      />
    </Screen>
  )
})

export default SelectLanguageScreen
