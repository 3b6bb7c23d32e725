import { copyStatics, getExtension } from '@app/framework'
import { useIsFocused } from '@react-navigation/native'
import { type ComponentType, useEffect, useRef } from 'react'

const endPayment = () =>
  (getExtension('tarvik.bluecode') as { handleBluecodeUnmount?: () => void } | undefined)?.handleBluecodeUnmount?.()

/** Tells a component whether its screen is in front. */
export function withIsFocused<Props extends object>(
  Component: ComponentType<Props & { isFocused: boolean }>,
  endsPayment = false,
) {
  return copyStatics(Component, function WithIsFocused(props: Props) {
    const isFocused = useIsFocused()
    const wasFocused = useRef(isFocused)
    useEffect(() => {
      if (endsPayment && wasFocused.current && !isFocused) endPayment()
      wasFocused.current = isFocused
    }, [isFocused])
    return <Component {...props} isFocused={isFocused} />
  })
}
