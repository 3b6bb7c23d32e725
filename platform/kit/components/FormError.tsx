import {
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react'
import { type ScrollView, View } from 'react-native'
import { announce } from './announce'
import { scrollToFirstError } from './scrollToFirstError'

/** Space to leave above an error message when scrolling to it, so that the field above it is visible too. */
const FIELD_HEIGHT = 110

/** Called when an error message appears. Returns a function to call when the message disappears. */
type AddMessage = (message: View) => () => void
const AddMessageContext = createContext<AddMessage | undefined>(undefined)

interface FormErrorProps {
  /** The error to show. Pass a new object to scroll to the message again, even if its text is the same. */
  error: { message: string }
  /** Name of the field. On phones, screen readers say it before the message. */
  name?: string
  children: ReactNode
}

/** Wraps an error message in a form. If the form's topmost message isn't visible, the form scrolls to it. */
export function FormError({ error, name, children }: FormErrorProps) {
  const view = useRef<View>(null)
  const addMessage = useContext(AddMessageContext)
  const read = useEffectEvent(({ message }: FormErrorProps['error']) => announce([name, message].filter(Boolean).join(': ')))
  useLayoutEffect(() => {
    read(error)
    return addMessage?.(view.current!)
  }, [addMessage, error])
  return (
    <View ref={view} id={useId()} collapsable={false}>
      {children}
    </View>
  )
}

/** Returns props for a form's scroll view. They make it scroll to the topmost error when a `FormError` appears. */
export function useScrollToErrors(children: ReactNode): { ref: RefObject<any>; children: ReactNode } {
  const scrollView = useRef<ScrollView>(null)
  const addMessage = useMemo((): AddMessage => {
    const messages = new Set<View>()
    return message => {
      messages.add(message)
      void scrollToFirstError(messages, FIELD_HEIGHT, scrollView)
      return () => void messages.delete(message)
    }
  }, [])
  return { ref: scrollView, children: <AddMessageContext.Provider value={addMessage}>{children}</AddMessageContext.Provider> }
}
