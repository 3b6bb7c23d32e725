import { type Style, variable } from '@app/kit'
import { ext } from '../names'

/** The standard button, icons and the check box. */
export function buttonEntries(): Style {
  const { color, fontSize } = variable('primaryButtonText') ?? {}
  const iconSize = fontSize + 10
  const navBarIconsColor = variable('brivola.navigation.navBarIconsColor')

  return {
    [ext('VrelButton')]: {
      // In per cent of what holds the button. Older themes keep the number in the shape of a font.
      buttonWidth: variable('primaryButtonWidth.fontSize') ?? variable('buttonBaseWidth'),
      baseImageIconStyle: { width: iconSize, height: iconSize, marginRight: 10, tintColor: color },
      baseIconStyle: { fontSize: iconSize, marginRight: 10, color },
      spinner: { color, size: 'small' },
      // Beside a label of another colour the icon takes on that colour.
      '.secondary': iconsIn(variable('secondaryButtonTextColor')),
      '.clear': iconsIn(variable('text.color')),
    },
    [ext('VrelIcon')]: {
      iconStyle: { color: navBarIconsColor },
      imageIconStyle: {
        height: 24,
        flex: 0,
        marginVertical: 9,
        paddingHorizontal: 12,
        resizeMode: 'contain',
        tintColor: navBarIconsColor,
      },
    },
    [ext('VrelCheckBox')]: {
      checkBoxColor: variable('primaryButtonBackgroundColor'),
      checkBoxStyle: { paddingVertical: 18, paddingHorizontal: 15 },
      leftTextStyle: { color: variable('text.color') },
    },
  }
}

const iconsIn = (color: string): Style => ({ baseImageIconStyle: { tintColor: color }, baseIconStyle: { color } })
