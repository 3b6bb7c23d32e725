import { type RefObject, useEffect, useRef } from 'react'

interface ResponderSystem {
  attachListeners(): void
  addNode(id: number, element: Element | null, handlers: object): void
  removeNode(id: number): void
}
const system: ResponderSystem = require('react-native-web/dist/modules/useResponderEvents/ResponderSystem')

type Handlers = Record<string, unknown>

const asksForTouches = (handlers: Handlers) =>
  Object.keys(handlers).some(name => name.includes('ShouldSetResponder') && handlers[name] != null)

let lastId = 0

/** Gives a view the touches that it asks for. Hardly any does, and the library's own version registers all of them at every drawing. */
export default function useResponderEvents(view: RefObject<Element | null>, given: Handlers = {}) {
  const handlers = asksForTouches(given) ? given : undefined
  const id = useRef(0)
  const isAsking = Boolean(handlers)
  useEffect(() => {
    if (!isAsking) return
    system.attachListeners()
    return () => system.removeNode(id.current)
  }, [isAsking])
  useEffect(() => {
    if (!handlers) return
    id.current ||= ++lastId
    system.addNode(id.current, view.current, handlers)
  }, [handlers, view])
}
