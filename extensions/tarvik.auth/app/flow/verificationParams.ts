import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'

/** How a screen of the configurable login flow opens for somebody who is signed in already. */
export const verificationParams = (configurationKey?: string): RouteParams => ({
  canGoBack: false,
  isFirstScreen: true,
  configurationKey,
  navigationOptions: { headerLeft: () => null },
  // Named, so that values of an earlier step do not carry over.
  formData: undefined,
})
