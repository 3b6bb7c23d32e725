import { splash } from '@app/device/splash'
import { Button, Heading, Row, Screen, ScrollView, Text, View } from '@app/kit'
import { ToastQueue } from 'brivola.application/app/ToastQueue'
import { setLocale } from 'brivola.i18n/app/state'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { selectTheme } from 'brivola.theme/app/state/actions'
import { getAllThemes, getAppStyle, getSelectedThemeId } from 'brivola.theme/app/state/selectors'
import { useEffect, useState } from 'react'
import { sections } from './sections'
import { type Language, LanguageContext } from './texts'

/** The address "/?components=TabBar,Dialog" shows only these two sections. */
const wanted = new URLSearchParams(globalThis.location?.search).get('components')?.split(',').filter(Boolean) ?? []
const shown = wanted.length ? sections.filter(({ name }) => wanted.includes(name)) : sections

/** Shows every component in its states, in both languages and in all of the client's themes. */
export default function ComponentPage() {
  const [language, setLanguage] = useState<Language>('de')
  const dispatch = useDispatch()
  const themes = useSelector(getAllThemes)
  const selectedTheme = useSelector(getSelectedThemeId)
  const isStyled = Object.keys(useSelector(getAppStyle)).length > 0
  useEffect(() => {
    if (isStyled) splash.hide()
  }, [isStyled])

  function choose(next: Language) {
    setLanguage(next)
    dispatch(setLocale(next))
  }
  if (!isStyled) return null
  return (
    <LanguageContext value={language}>
      <Screen testID="screen.components">
        <Row styleName="space-between">
          <Button styleName="clear" onPress={() => choose(language === 'de' ? 'en' : 'de')} testID="components.language">
            <Text>{language === 'de' ? 'English' : 'Deutsch'}</Text>
          </Button>
          {themes.map(({ id, title }) => (
            <Button key={id} styleName="clear" onPress={() => dispatch(selectTheme(id))} testID={`components.theme.${id}`}>
              <Text>{title}</Text>
            </Button>
          ))}
        </Row>
        <ScrollView contentContainerStyle={{ padding: 15, gap: 30 }}>
          {shown.map(({ name, Content }) => (
            <View key={name} testID={`components.${name}`} style={{ gap: 15 }}>
              <Heading>{name}</Heading>
              {/* A new key renders from scratch, because some components keep the texts and colours of their first render. */}
              <Content key={`${language} ${selectedTheme}`} />
            </View>
          ))}
        </ScrollView>
        <ToastQueue.Provider />
      </Screen>
    </LanguageContext>
  )
}
