import { OutdatedView } from '@app/device/lazy-view'
import { Component, type ComponentType, type ReactNode } from 'react'

interface Props {
  /** Shown if the children have failed to render. It can be a function, which receives a callback to try again, and the error. */
  fallback: ReactNode | ((retry: () => void, error: unknown) => ReactNode)
  children: ReactNode
}

/** Shows a fallback if its children fail to render. It is a class, because React has no hook for this. */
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

export interface FallbackProps {
  /**
   * Why the screen can't be shown. Missing while its code is loading. "outdated": a newer version of the app was published, and
   * the server no longer has the screen's code for this version.
   */
  failure?: 'unreachable' | 'broken' | 'outdated'
  /** True if only a part of the screen has failed. */
  isPart?: boolean
  retry: () => void
  /** If the failed part is a dialog, closes it. */
  close?: () => void
}

let View: ComponentType<FallbackProps> = () => null

/** Sets the component that is shown while a screen's code is loading, and in place of a failed screen or part. */
export function setLazyScreenView(view: ComponentType<FallbackProps>): void {
  View = view
}

export const Loading = ({ failed, retry }: { failed: boolean; retry: () => void }) => (
  <View failure={failed ? 'unreachable' : undefined} retry={retry} />
)

interface GuardProps extends Pick<FallbackProps, 'isPart' | 'close'> {
  children: ReactNode
}

/** If its children fail to render, shows a message instead of them. Everything around them stays. */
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
 * For content that depends on settings or server data: if it fails to render, the rest of the screen stays. Components created
 * with `lazyScreen` or `lazyPart` don't need this.
 */
export const PartBoundary = ({ children }: { children: ReactNode }) => <Guard isPart>{children}</Guard>
