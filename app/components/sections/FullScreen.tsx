import { Text } from '@app/kit'
import { type ReactNode, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FullScreenModalWrapper } from 'tarvik.vrelmont/app/dialogs/FullScreenModalWrapper'

interface FullScreenProps {
  label: string
  testID: string
  /** Shown in a header with a close button. Without a title there is no header, so `children` must use `close`. */
  title?: string
  children: (close: () => void) => ReactNode
}

/** A button that opens a component in a screen of its own. */
export function FullScreen({ label, testID, title, children }: FullScreenProps) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <VrelButton testID={testID} onPress={() => setOpen(true)}>
        <Text>{label}</Text>
      </VrelButton>
      <FullScreenModalWrapper isModalVisible={isOpen} closeModal={close} navBarTitle={title} shouldShowNavBar={Boolean(title)}>
        {children(close)}
      </FullScreenModalWrapper>
    </>
  )
}
