import { lazyPart } from '@app/framework'
import type { AnyComponent } from '@app/kit'
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'

/** The functions available through the sheet's `ref`. */
export interface Sheet {
  expand: () => void
  snapToIndex: (position: number) => void
  close: () => void
  /** Like `close`, but also works while the sheet is still opening. */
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
  /** The close button calls this instead of closing the sheet. */
  onClose?: () => void
  closeButtonTestID?: string
  /** The initial snap point. By default the sheet is closed. */
  index?: number
  snapPoints?: readonly (string | number)[]
  [settingOfTheControl: string]: unknown
}

export type PlainSheetProps = Pick<
  BottomSheetProps,
  'ref' | 'children' | 'onChange' | 'innerWrapperProps' | 'index' | 'snapPoints'
>

/**
 * Loads the sheet library (1 MB) when the first sheet opens. Import it only here. Otherwise, the bundler adds it to the code that
 * loads at startup.
 */
const library = () => import('./openedSheets')

/** A sheet that slides up from the bottom edge. Its ref opens and closes it. */
export const BottomSheet = createSheet<BottomSheetProps>(lazyPart(async () => (await library()).OpenedSheet))

/** A sheet without header and footer. */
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
