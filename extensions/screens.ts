import type { AnyProps } from '@app/kit'
import type { ById, ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import type { ComponentType } from 'react'
import type { extensionRegistry } from '.'

type Extensions = typeof extensionRegistry
type ScreensOf<Id extends keyof Extensions> = Extensions[Id] extends { screens: infer Screens } ? ById<Id, Screens> : {}

/** Combines the screens of all extensions into one type. `infer` turns the union into an intersection. */
type AllScreens = { [Id in keyof Extensions]: (screens: ScreensOf<Id>) => void }[keyof Extensions] extends (
  screens: infer Screens,
) => void
  ? Screens
  : never

type AnyScreen = ComponentType<ScreenProps<AnyProps>>

declare module 'brivola.navigation/app/routing/routeParams' {
  interface Screens extends AllScreens {
    /** Screens of optional extensions. The app opens them only if the build includes them. */
    'tarvik.challenges.ChallengeDetailsScreen': AnyScreen
    'tarvik.client-chooser.ClientChooserStartScreen': AnyScreen
    'tarvik.ibeacon.CheckinScreen': AnyScreen
    'tarvik.phone-auth.PhoneNumberScreen': AnyScreen
    'tarvik.poll.PollDetailScreen': AnyScreen
    'tarvik.stripe.PurchasePointsScreen': AnyScreen
  }
}
