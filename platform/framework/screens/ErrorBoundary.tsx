import { OutdatedView } from '@app/device/lazy-view'
import { Component, type ComponentType, type ReactNode } from 'react'

interface Props {
  /** Shown after an error. A function receives a callback to retry, and the error. */
  fallback: ReactNode | ((retry: () => void, error: unknown) => ReactNode)
  children: ReactNode
}

/** Shows a fallback if its children fail to render. React supports this only for classes. */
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
  /** Missing while the code is loading. "outdated" means that the server has a newer version, without this screen's code. */
  failure?: 'unreachable' | 'broken' | 'outdated'
  /** True for a part of a screen. */
  isPart?: boolean
  retry: () => void
  /** Closes the dialog, if the failed part is one. */
  close?: () => void
}

let View: ComponentType<StandInProps> = () => null

/** Sets the view that is shown while a screen's code loads, and when a screen or part of one fails. */
export function setLazyScreenView(view: ComponentType<StandInProps>): void {
  View = view
}

export const Loading = ({ failed, retry }: { failed: boolean; retry: () => void }) => (
  <View failure={failed ? 'unreachable' : undefined} retry={retry} />
)

interface GuardProps extends Pick<StandInProps, 'isPart' | 'close'> {
  children: ReactNode
}

/** Keeps a render error from affecting the rest of the screen. */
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
 * Wrap content that depends on settings or server data in this boundary: if it fails to render, the rest of the screen stays.
 * Lazy screens and parts already have a boundary.
 */
export const PartBoundary = ({ children }: { children: ReactNode }) => <Guard isPart>{children}</Guard>
