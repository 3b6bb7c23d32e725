import { lazyPart } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'

/** What the caller's reference can do with a sheet. */
export interface Sheet {
  expand: () => void
  snapToIndex: (position: number) => void
  close: () => void
  /** Also while the sheet is still coming up, which `close` may overlook. */
  forceClose: () => void
}

export interface BottomSheetProps {
  ref?: Ref<Sheet>
  children?: ReactNode
  onChange?: (position: number) => void
  innerWrapperProps?: object
  showHeader?: boolean
  headerText?: string
  HeaderRightComponent?: ReactNode
  showCloseButton?: boolean
  FooterComponent?: ReactNode
  /** Takes the place of closing the sheet. */
  onClose?: () => void
  closeButtonTestID?: string
  /** Where the sheet stands at first; without it, it is closed. */
  index?: number
  snapPoints?: readonly (string | number)[]
  [settingOfTheControl: string]: unknown
}

export type PlainSheetProps = Pick<
  BottomSheetProps,
  'ref' | 'children' | 'onChange' | 'innerWrapperProps' | 'index' | 'snapPoints'
>

/**
 * The library behind sheets weighs a megabyte. It is loaded when the first sheet opens, and only from here: imported in a
 * second place it would lie in the file that every screen loads.
 */
const library = () => import('./openedSheets')

/** A sheet that comes up from the bottom edge, opened and closed through its reference. */
export const BottomSheet = createSheet<BottomSheetProps>(lazyPart(async () => (await library()).OpenedSheet))

/** The same without header, footer and background. */
export const PlainSheet = createSheet<PlainSheetProps>(lazyPart(async () => (await library()).OpenedPlainSheet))

function createSheet<Props extends PlainSheetProps>(Opened: AnyComponent) {
  return function LazySheet({ ref, index = -1, ...props }: Props) {
    const opened = useRef<Sheet>(null)
    const [position, setPosition] = useState(index)
    const lastPosition = (props.snapPoints?.length || 1) - 1
    useImperativeHandle(ref, () => {
      const open = (first: number, move: (sheet: Sheet) => void) => (opened.current ? move(opened.current) : setPosition(first))
      return {
        expand: () => open(lastPosition, sheet => sheet.expand()),
        snapToIndex: wanted => open(wanted, sheet => sheet.snapToIndex(wanted)),
        close: () => open(-1, sheet => sheet.close()),
        forceClose: () => open(-1, sheet => sheet.forceClose()),
      }
    }, [lastPosition])
    return position < 0 ? null : <Opened {...props} index={position} ref={opened} />
  }
}
