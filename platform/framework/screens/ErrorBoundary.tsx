import { OutdatedView } from '@app/device/lazy-view'
import { Component, type ComponentType, type ReactNode } from 'react'

interface Props {
  /** What shows instead; as a function it gets the way to try again, and what was thrown. */
  fallback: ReactNode | ((retry: () => void, error: unknown) => ReactNode)
  children: ReactNode
}

/** Shows something else in place of content that fails while drawing. React has this for classes only. */
export class ErrorBoundary extends Component<Props, { failed: boolean; error?: unknown }> {
  override state = { failed: false, error: undefined }

  static getDerivedStateFromError(error: unknown) {
    return { failed: true, error }
  }

  private readonly retry = () => this.setState({ failed: false, error: undefined })

  override render() {
    const { fallback, children } = this.props
    if (!this.state.failed) return children
    return typeof fallback === 'function' ? fallback(this.retry, this.state.error) : fallback
  }
}

export interface StandInProps {
  /** Absent while the code is on its way. "outdated": a newer version has taken its place on the server. */
  failure?: 'unreachable' | 'broken' | 'outdated'
  /** A part of a screen, not a whole one. */
  isPart?: boolean
  retry: () => void
  /** Of a dialog: closes it. */
  close?: () => void
}

let View: ComponentType<StandInProps> = () => null

/** Sets what stands in for a screen while its code loads, and for a screen or a part that fails. */
export function setLazyScreenView(view: ComponentType<StandInProps>): void {
  View = view
}

/** In place of a screen whose code is not there yet. */
export const Loading = ({ failed, retry }: { failed: boolean; retry: () => void }) => (
  <View failure={failed ? 'unreachable' : undefined} retry={retry} />
)

interface GuardProps extends Pick<StandInProps, 'isPart' | 'close'> {
  children: ReactNode
}

/** What fails while drawing takes nothing else with it. */
export const Guard = ({ isPart, close, children }: GuardProps) => (
  <ErrorBoundary
    fallback={(retry, error) => (
      <View failure={error instanceof OutdatedView ? 'outdated' : 'broken'} {...{ isPart, retry, close }} />
    )}
  >
    {children}
  </ErrorBoundary>
)

/**
 * Goes around what settings or the server put on a screen: when it fails, the rest of the screen stays.
 * Lazy screens and parts have it already.
 */
export const PartBoundary = ({ children }: { children: ReactNode }) => <Guard isPart>{children}</Guard>
