export { default as Screen } from 'react-native-screens/lib/module/components/Screen'
export { default as ScreenContainer } from 'react-native-screens/lib/module/components/ScreenContainer'
