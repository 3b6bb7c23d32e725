import { LogBox } from 'react-native'

export const ignoreWarning = (text: string) => LogBox.ignoreLogs([text])
