import { copyStatics, getExtension, memoWithTexts } from '@app/framework'
import type { State as AppState } from '@app/resources'
import { NavigationContext, useIsFocused } from '@react-navigation/native'
import { useSelector } from 'brivola.redux/app/state'
import { Component, type ComponentType, useCallback, useContext, useEffect, useRef } from 'react'
import { shallowEqual } from 'react-redux'
import { getNavInitialized } from '../state'
import type { Untyped } from '../views/navigator'

export interface FocusTriggerProps {
  navigationReady?: boolean
  navigation?: { addListener(event: 'focus', listener: () => void): () => void }
  isFocused?: boolean
}

/** Calls `handleFocus` each time the screen gains the focus, but not before the navigation is ready. */
export class FocusTriggerBase<Props extends FocusTriggerProps = FocusTriggerProps, State = object> extends Component<
  Props,
  State
> {
  static createMapStateToProps =
    <Own extends object>(mapper?: (state: AppState, props: Untyped) => Own) =>
    (state: AppState, props: Untyped) => ({ navigationReady: getNavInitialized(state), ...mapper?.(state, props) })

  private unsubscribe?: () => void
  private lateStart?: ReturnType<typeof setTimeout>

  constructor(props: Props) {
    super(props)
    this.handleFocus = this.handleFocus.bind(this)
  }

  /** Override this in subclasses. */
  handleFocus(): void {}

  override componentDidMount() {
    if (!(this.props.navigationReady ?? true)) return
    this.subscribe()
    // A nested navigator that renders late sends no focus event for its first screen.
    this.lateStart = setTimeout(() => {
      if (this.props.isFocused) this.handleFocus()
    })
  }

  override componentDidUpdate(previous: Props) {
    if ((previous.navigationReady ?? true) || !this.props.navigationReady) return
    this.subscribe()
    // Waits until React has finished this update. Changing the store during the update would render everything twice.
    if (this.props.isFocused) queueMicrotask(this.handleFocus)
  }

  override componentWillUnmount() {
    clearTimeout(this.lateStart)
    this.unsubscribe?.()
  }

  private subscribe() {
    this.unsubscribe ??= this.props.navigation?.addListener('focus', () => {
      clearTimeout(this.lateStart)
      this.handleFocus()
    })
  }
}

/** Passes values from the store as props. Nested components update together, which is faster than with `connect`. */
export const withStoreProps = <Props extends object, Own extends object>(
  Component: ComponentType<Props & Own>,
  read: (state: AppState, props: Props) => Own,
): ComponentType<Props> =>
  memoWithTexts((props: Props) => {
    const own = useSelector(state => read(state, props), shallowEqual)
    return <Component {...props} {...own} />
  }) as unknown as ComponentType<Props>

export { useOnReturn, useOnVisit } from '@app/resources'

const endPayment = () =>
  (getExtension('tarvik.bluecode') as { handleBluecodeUnmount?: () => void } | undefined)?.handleBluecodeUnmount?.()

/** Passes `isFocused` to a component. With `endsPayment`, leaving the screen ends a payment that was started there. */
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

/**
 * Returns a function that tells whether the customer is still on this screen. Call it when a response arrives. If it returns
 * false, the response must not close, replace or open a screen.
 */
export function useIsHere(): () => boolean {
  const screen = useContext(NavigationContext)
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  return useCallback(() => isMounted.current && (screen?.isFocused() ?? true), [screen])
}
