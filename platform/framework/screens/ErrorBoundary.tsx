import { Component, type ComponentType, type ReactNode } from 'react'

interface Props {
  /** What shows instead; as a function it gets the way to try again. */
  fallback: ReactNode | ((retry: () => void) => ReactNode)
  children: ReactNode
}

/** Shows something else in place of content that fails while drawing. React has this for classes only. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false }

  static getDerivedStateFromError() {
    return { failed: true }
  }

  private readonly retry = () => this.setState({ failed: false })

  override render() {
    const { fallback, children } = this.props
    if (!this.state.failed) return children
    return typeof fallback === 'function' ? fallback(this.retry) : fallback
  }
}

export interface StandInProps {
  failed: boolean
  /** With `failed`: the code is there, but it fails while drawing. */
  broken?: boolean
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

export const StandIn = (props: StandInProps) => <View {...props} />

/**
 * Goes around what settings or the server put on a screen: when it fails, the rest of the screen stays.
 * Lazy screens and parts have it already.
 */
export const PartBoundary = ({ children }: { children: ReactNode }) => (
  <ErrorBoundary fallback={retry => <StandIn failed broken isPart retry={retry} />}>{children}</ErrorBoundary>
)
