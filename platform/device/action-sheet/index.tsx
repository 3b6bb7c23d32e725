import { showAlert } from '@app/device/alert'
import { type ComponentType, type ReactElement, type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import type { Question } from './Sheet'

let ask: ((question: Question) => void) | undefined

/** Resolves with the index of the chosen option, or with `cancelIndex` if the sheet is closed. */
export function showActionSheet(options: string[], cancelIndex: number): Promise<number> {
  return new Promise(answer => {
    if (ask) ask({ options, cancelIndex, answer })
    else answer(cancelIndex)
  })
}

const loadSheet = () => import('./Sheet')

/**
 * Delay after the app start until the sheet's code is loaded. Loading it earlier would slow down the first screen. Loading it
 * only when it is needed could fail, because the customer may be offline by then.
 */
const LOAD_AFTER_MS = 10_000

/** Shows the options in an alert. Used if the sheet's code can't be loaded. */
function askInAlert({ options, cancelIndex, answer }: Question) {
  const buttons = options.map((text, index) => ({
    text,
    style: index === cancelIndex ? ('cancel' as const) : undefined,
    onPress: () => answer(index),
  }))
  showAlert('', '', buttons)
}

/** Wraps the app, and shows action sheets at its bottom edge. */
export function ActionSheetProvider({ children }: { children: ReactNode }): ReactElement {
  const [question, setQuestion] = useState<Question>()
  const [Sheet, setSheet] = useState<ComponentType<Question>>()

  useEffect(() => {
    ask = setQuestion
    const timer = setTimeout(() => void loadSheet().catch(() => undefined), LOAD_AFTER_MS)
    return () => {
      ask = undefined
      clearTimeout(timer)
    }
  }, [])

  function answer(index: number) {
    setQuestion(undefined)
    question?.answer(index)
  }
  const askWithoutSheet = useEffectEvent((question: Question) => askInAlert({ ...question, answer }))
  useEffect(() => {
    if (!question || Sheet) return
    loadSheet().then(
      module => setSheet(() => module.Sheet),
      () => askWithoutSheet(question),
    )
  }, [question, Sheet])

  return (
    <>
      {children}
      {question && Sheet && <Sheet {...question} answer={answer} />}
    </>
  )
}
