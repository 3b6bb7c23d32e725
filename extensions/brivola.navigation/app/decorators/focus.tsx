import { copyStatics, drawnWhenChanged, getExtension } from '@app/framework'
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

/** Acts each time its screen comes to the front, but only once the navigation is ready. */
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

  /** Overridden by what the component does on focus. */
  handleFocus(): void {}

  override componentDidMount() {
    if (!(this.props.navigationReady ?? true)) return
    this.subscribe()
    // A nested navigator that is drawn late sends no focus event for its first screen.
    this.lateStart = setTimeout(() => {
      if (this.props.isFocused) this.handleFocus()
    })
  }

  override componentDidUpdate(previous: Props) {
    if ((previous.navigationReady ?? true) || !this.props.navigationReady) return
    this.subscribe()
    // After React has finished this update: a change of the store during it would draw everything once more.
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

/**
 * Gives a component what it reads from the store. Where several lie inside each other all hear of a change at once, and are
 * drawn in one round: `connect` would tell the inner ones after the outer ones.
 */
export const withStoreProps = <Props extends object, Own extends object>(
  Component: ComponentType<Props & Own>,
  read: (state: AppState, props: Props) => Own,
): ComponentType<Props> =>
  drawnWhenChanged((props: Props) => {
    const own = useSelector(state => read(state, props), shallowEqual)
    return <Component {...props} {...own} />
  }) as unknown as ComponentType<Props>

export { useSeen, useSeenAgain } from '@app/resources'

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

/**
 * Tells, when an answer comes, whether the customer still looks at what has asked: in front, and still drawn. Only then may the
 * answer close, replace or open something.
 */
export function useIsHere(): () => boolean {
  const screen = useContext(NavigationContext)
  const isDrawn = useRef(false)
  useEffect(() => {
    isDrawn.current = true
    return () => {
      isDrawn.current = false
    }
  }, [])
  return useCallback(() => isDrawn.current && (screen?.isFocused() ?? true), [screen])
}
