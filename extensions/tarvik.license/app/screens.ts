import { lazyScreen } from '@app/framework'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'
import { t } from 'tarvik.auth/app/texts'
import { ext } from './names'

export const screens = {
  LicenseScreen: loginRequired(
    lazyScreen(() => import('./LicenseScreen'), { title: () => t('withShowLicenseLink.showLicenseText') }),
    false,
  ),
}

ModalScreens.registerModalScreens([{ name: ext('LicenseScreen'), component: screens.LicenseScreen }])
