import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { colourOver, contrast } from '@app/kit/style/look'
import type { makeTheme } from '@app/shell/configuration/makeTheme'

type Theme = ReturnType<typeof makeTheme>

/** All clients and the template for new ones. Excludes `plain`, which keeps an older design. */
const clients = [
  ...readdirSync(__dirname, { withFileTypes: true })
    .filter(entry => entry.isDirectory() && entry.name !== 'plain')
    .map(({ name }) => ({ name, folder: name })),
  { name: 'template', folder: '../templates/client' },
]
const themes = clients.flatMap(({ name, folder }) => {
  const { included }: { included: Theme[] } = require(join(__dirname, folder, 'document')).configuration
  return included.filter(({ type }) => type === 'brivola.core.themes').map(theme => ({ name, ...theme }))
})

// Placeholders aren't checked. They are deliberately weaker than other texts.
test.each(themes)('texts and icons are readable in the theme "$attributes.title" of the client $name', ({ attributes }) => {
  const { variables: v } = attributes.settings
  const { navigation, auth } = v.brivola
  const grounds = { page: v.backgroundColor, card: v.paperColor, sheet: v.modalBackgroundColor }
  const onEveryGround = (name: string, colour: string) =>
    Object.entries(grounds).map(([ground, behind]) => [`${name} on ${ground}`, colour, behind] as const)
  const statusBarColour = navigation.statusBarStyle.dropdownValue === 'dark' ? '#000000' : '#ffffff'
  const texts = [
    ...onEveryGround('text', v.text.color),
    ...onEveryGround('quiet text', v.mainNavItemColor),
    ...onEveryGround('caption', v.caption.color),
    ...onEveryGround('link', v.links.color),
    ...onEveryGround('error', v.errorText.color),
    ['error message', v.errorColor, v.errorModalBackgroundColor],
    ['main button', v.primaryButtonText.color, v.primaryButtonBackgroundColor],
    ['login button', auth.buttonText.color, auth.buttonBackgroundColor],
    ['second button', v.secondaryButtonTextColor, v.secondaryButtonBackgroundColor],
    ['title of the bar', navigation.navBarText.color, navigation.navBarBackground],
    ['tab', navigation.mainNavItemTextColor, navigation.mainNavItemBackground],
    ['chosen tab', navigation.mainNavSelectedItemTextColor, navigation.mainNavSelectedItemBackground],
    ['entry of a menu', navigation.subNavItemColor, colourOver(v.backgroundColor, navigation.subNavItemBackground)],
    ['chosen filter', v.itemButtonActiveTextColor, v.itemButtonActiveFillColor],
  ] as const
  const marks = [
    ['icon of the bar', navigation.navBarIconsColor, navigation.navBarBackground],
    ["the phone's time on the bar", statusBarColour, navigation.navBarBackground],
    ...onEveryGround('main button', v.primaryButtonBackgroundColor),
    ...onEveryGround('edge of the second button', v.secondaryButtonBorderColor),
    ...onEveryGround('progress', v.completeProgressBarColor),
  ] as const
  const weak = (pairs: readonly (readonly [string, string, string])[], least: number) =>
    pairs.flatMap(([name, one, other]) => {
      const ratio = contrast(one, other) ?? 0
      return ratio < least
        ? [`${name}: ${one} on ${other} has a contrast of ${ratio.toFixed(1)}. It must be ${least} or more.`]
        : []
    })
  const faults = [...weak(texts, 4.5), ...weak(marks, 3)]
  if (faults.length) throw new Error(faults.join('\n'))
})
