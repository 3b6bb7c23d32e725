import { showAlert } from '@app/device/alert'
import { bindStyle, Icon, List, Row, Screen, Text, TouchableOpacity, View } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { restartApp } from 'brivola.application/app/state/actions'
import { t as applicationText } from 'brivola.application/app/texts'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { ext } from './names'
import { getThemeInUse, selectTheme } from './state/actions'
import { getAllThemes, getSelectedTheme } from './state/selectors'
import { t } from './texts'

interface ThemeListItemProps {
  theme: Theme
  active?: boolean
  onPress?: (theme: Theme) => void
}

const ThemeListItem = bindStyle(ext('ThemeListItem'))<ThemeListItemProps>(({ theme, active = false, style, onPress }) => (
  <TouchableOpacity
    accessibilityRole="radio"
    accessibilityLabel={theme.title}
    accessibilityState={{ checked: active }}
    testID={`theme.${theme.id}`}
    onPress={() => onPress?.(theme)}
  >
    <Row styleName="small" style={style.container}>
      <View styleName="vertical flexible">
        <Text style={style.text}>{theme.title}</Text>
      </View>
      <Icon name={active ? 'checkbox-on' : 'checkbox-off'} />
    </Row>
  </TouchableOpacity>
))

/** Lets the customer choose one of the client's themes. Most styles change immediately, the others after a restart. */
const ThemePickerScreen = bindStyle(ext('ThemePickerScreen'))(() => {
  const dispatch = useDispatch()
  const themes = useSelector(getAllThemes)
  const selected = useSelector(getSelectedTheme) ?? getThemeInUse()

  function handleThemeChangePress(theme: Theme) {
    if (!theme?.id || theme.id === selected?.id) return
    try {
      dispatch(selectTheme(theme.id))
    } catch {
      return showAlert(applicationText('errorTitle'), applicationText('unexpectedErrorMessage'))
    }
    const restart = { text: t('themeChangedAlertConfirmationButton'), onPress: () => dispatch(restartApp()) }
    return showAlert(t('themeChangedAlertTitle'), t('themeChangedAlertMessage'), [restart])
  }
  return (
    <Screen testID="screen.themePicker">
      <List
        data={themes}
        extraData={selected}
        keyExtractor={(theme: Theme) => theme.id}
        renderItem={({ item }: { item: Theme }) => (
          <ThemeListItem theme={item} active={item.id === selected?.id} onPress={handleThemeChangePress} />
        )}
      />
    </Screen>
  )
})

export default ThemePickerScreen
