import { Text } from '@app/kit'
import { VrelButton } from 'tarvik.vrelmont/app/buttons/VrelButton'

interface HomeButtonProps {
  text: string
  onPress: () => void
  testID?: string
  iconName?: string
  defaultIcon?: string
  loading?: boolean
}

const below = { marginBottom: 8 }

/** One thing to do, as a button over the width of the home. */
export const HomeButton = ({ text, ...props }: HomeButtonProps) => (
  <VrelButton {...props} viewStyle={below}>
    <Text>{text}</Text>
  </VrelButton>
)
