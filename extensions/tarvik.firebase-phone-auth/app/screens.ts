import { phoneSignIn } from '@app/device/sign-in-phone'
import { lazyScreen } from '@app/framework'
import { API_ENDPOINT } from '@app/settings'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { loginRequired } from 'tarvik.auth/app/protectedScreens/loginRequired'
import { ext } from './names'

const phone = () => import('./phoneScreens')

export const screens = {
  PhoneNumberScreen: loginRequired(
    lazyScreen(async () => ({ default: (await phone()).PhoneNumberScreen })),
    false,
  ),
  CodeVerificationScreen: loginRequired(
    lazyScreen(async () => ({ default: (await phone()).CodeVerificationScreen })),
    false,
  ),
}

// The configured login opens these screens as modals.
ModalScreens.registerModalScreens(Object.entries(screens).map(([name, component]) => ({ name: ext(name), component })))

// Testers use made-up phone numbers, which app verification would reject.
if (API_ENDPOINT.includes('staging')) phoneSignIn.disableAppVerification()
