import { HeaderBackButton } from 'brivola.navigation/app/header/HeaderButtons'
import { useLayoutEffect } from 'react'

/** Puts a back button into the header, unless the customer must not leave or there is nothing to go back to. */
export function useHeaderBackButton(navigation: any, canGoBack: boolean) {
  useLayoutEffect(() => {
    const isShown = canGoBack && navigation.canGoBack()
    navigation.setOptions({
      headerLeft: isShown ? (props: object) => <HeaderBackButton {...props} onPress={() => navigation.goBack()} /> : () => null,
    })
  }, [navigation, canGoBack])
}
