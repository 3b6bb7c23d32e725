import type { AnyProps } from '@app/kit'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useRef, useState } from 'react'
import { getGlobalModalComponent, getModalQueue, type ModalItem, modalQueueRemove } from './globalModals'
import { ModalFrame } from './ModalFrame'

/** Pause between two dialogs, so that the first has disappeared before the next one opens. */
const PAUSE_MS = 1000

/** Shows the queued dialogs one after the other, once the app has started. */
export function GlobalModalComponent() {
  const { isActive, queue } = useSelector(getModalQueue)
  const [item] = queue
  if (!isActive || !item) return null
  return <OpenModal key={item.id} item={item} />
}

function OpenModal({ item }: { item: ModalItem }) {
  const dispatch = useDispatch()
  const [isVisible, setVisible] = useState(false)
  const [modalProps, setModalProps] = useState(item.modalProps ?? {})
  const isClosing = useRef(false)
  const Dialog = getGlobalModalComponent(item.componentName)
  const isEmpty = !Dialog || (item.componentName === 'GlobalModalView' && !item.componentProps?.message)

  useEffect(() => {
    if (!isEmpty) return
    console.warn(`The dialog "${item.componentName}" has nothing to show and is skipped.`)
    dispatch(modalQueueRemove(item.id))
  }, [dispatch, isEmpty, item])

  // Loads the dialog's code before opening the dialog, so that the keyboard focus can move to its first control.
  useEffect(() => {
    const show = () => setVisible(true)
    // If the code can't be loaded, the dialog opens anyway, and shows an error message.
    Promise.resolve(Dialog?.preload?.()).then(show, show)
  }, [Dialog])

  const closeModal = useCallback(() => {
    // Ignores the second half of a double tap.
    if (isClosing.current) return
    isClosing.current = true
    setVisible(false)
    setTimeout(() => dispatch(modalQueueRemove(item.id)), PAUSE_MS)
  }, [dispatch, item.id])
  const isClosed = useCallback(() => isClosing.current, [])
  function dismiss() {
    closeModal()
    item.onDismiss?.()
  }
  const updateModalProps = useCallback((changed: AnyProps) => setModalProps(current => ({ ...current, ...changed })), [])
  if (isEmpty || !Dialog) return null
  return (
    <ModalFrame animation="fade" {...modalProps} isModalVisible={isVisible} closeModal={dismiss}>
      <Dialog {...item.componentProps} closeModal={closeModal} isClosed={isClosed} updateModalProps={updateModalProps} />
    </ModalFrame>
  )
}
