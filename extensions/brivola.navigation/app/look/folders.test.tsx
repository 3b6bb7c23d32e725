import { bindStyle, Image, StyleProvider, setVariables, View } from '@app/kit'
import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { getTheme } from 'tarvik.vethora/app/getTheme'
import { LIST } from '../names'

const Folder = bindStyle(LIST)(({ style }: { style?: any; styleName?: string }) => (
  <View style={style.backgroundWrapper}>
    <Image testID="background" styleName="fill-parent" source={{ uri: 'https://cdn.example/cup.png' }} />
    <Image testID="icon" style={style.icon} source={{ uri: 'https://cdn.example/icon.png' }} />
  </View>
))

test("a picture behind a folder fills it, and the items' icons stay next to their titles", () => {
  setVariables({})
  render(
    <StyleProvider style={getTheme()}>
      <Folder styleName="small-icon" />
    </StyleProvider>,
  )
  const styleOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID, { includeHiddenElements: true }).props.style)
  expect(styleOf('background')).toMatchObject({ position: 'absolute', top: 0, bottom: 0 })
  expect(styleOf('icon')).toMatchObject({ width: 24, height: 24 })
  expect(styleOf('icon').position).toBeUndefined()
})
