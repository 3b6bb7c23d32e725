import { linkWith } from '../links'
import type { Journey } from '.'

/** A client whose main navigation is a drawer. A link to the theme picker starts the app. */
export const drawer: Journey = {
  options: { document: 'drawer', customer: 'mila', target: 'brivola.theme.ThemePickerScreen' },
  async follow(customer) {
    const menu = 'button.drawer'
    const otherTheme = customer.isDark ? 'Vethora' : 'Espresso'
    await customer.step('started by a link', async () => {
      await customer.until(otherTheme, 30_000)
      await customer.settle()
    })
    await customer.step('another theme, without following the link again', async () => {
      await customer.press(otherTheme)
      await customer.answer()
      await customer.until(menu, 30_000)
      await customer.settle()
      if (customer.sees(otherTheme)) throw new Error('the link was followed a second time')
    })
    await customer.step('drawer', () => customer.press(menu, 'Medien'))
    await customer.step('a folder', () => customer.press('Medien', 'Videos'))
    await customer.step('a screen in the folder', () => customer.press('Lizenz', 'button.header.back'))
    await customer.step('back in the folder', async () => {
      if (customer.platform === 'ios') await customer.swipeBack()
      else await customer.back()
      await customer.until('Videos')
    })
    await customer.step('modal screen', () =>
      customer.follow(linkWith({ open_type: 'modal_screen', screen: 'tarvik.loyalty.ActivityFeedScreen' })),
    )
    await customer.step('second modal screen', () =>
      customer.follow(linkWith({ open_type: 'modal_screen', screen: 'brivola.theme.ThemePickerScreen' })),
    )
    await customer.step('back to the first modal screen', async () => {
      await customer.back()
      await customer.until('Einkauf bei Dorva Mitte')
    })
    await customer.step('modal screens closed', () => customer.press('button.header.close', 'Videos'))
    await customer.step('form in a smaller window', async () => {
      await customer.resize(320, 480)
      await customer.follow(linkWith({ open_type: 'app_screen', screen: 'tarvik.loyalty.EditProfileScreen' }))
    })
  },
}
