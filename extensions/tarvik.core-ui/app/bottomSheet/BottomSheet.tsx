import { platform } from '@app/device/platform'
import { TouchableOpacity as KitTouchable, NavigationBar, View, variable } from '@app/kit'
import GorhomSheet, { BottomSheetScrollView, TouchableOpacity } from '@gorhom/bottom-sheet'
import { Children, cloneElement, isValidElement, type ReactNode, type Ref, type RefObject, useRef, useState } from 'react'
import { SheetFrame } from 'tarvik.vrelmont/app/dialogs/SheetFrame'
import { useSheet } from 'tarvik.vrelmont/app/dialogs/sheetSettings'
import { t } from '../texts'
import { Button } from './Button'
import { Footer, FooterContent } from './FooterWrapper'
import { Handle } from './Handle'

/** What the caller's reference can do with the sheet. */
export interface Sheet {
  expand: () => void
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
  [settingOfTheControl: string]: unknown
}

/** On phones a touch inside a sheet may begin to drag it, which only the control's own touchable knows. */
const TouchableComponent = platform.browser ? KitTouchable : TouchableOpacity

const forChildren = { TouchableComponent, isChildOfBottomSheet: true }

/** A sheet that comes up from the bottom edge, opened and closed through its reference. */
export function BottomSheet({ ref, children, ...props }: BottomSheetProps) {
  const { innerWrapperProps, showHeader = true, FooterComponent } = props
  const own = useRef<Sheet>(null)
  const sheet = (ref as RefObject<Sheet | null>) ?? own
  const { isOpen, settings } = useSheet(props)
  const close = () => sheet.current?.forceClose()
  const [footerHeight, setFooterHeight] = useState(0)
  const contentStyle = { backgroundColor: variable('backgroundColor'), flexGrow: 1 }
  return (
    <SheetFrame isOpen={isOpen} close={props.onClose ?? close}>
      <FooterContent value={{ content: FooterComponent, onHeight: setFooterHeight }}>
        <GorhomSheet
          {...settings}
          {...props}
          ref={sheet as Ref<any>}
          handleComponent={Handle}
          footerComponent={FooterComponent ? Footer : undefined}
        >
          <BottomSheetScrollView
            showsVerticalScrollIndicator={false}
            contentContainerStyle={contentStyle}
            stickyHeaderIndices={showHeader ? [0] : undefined}
            {...innerWrapperProps}
          >
            {showHeader && <Header {...props} close={close} />}
            {Children.map(children, child => (isValidElement(child) ? cloneElement(child, forChildren) : child))}
            {/* The sheet is as high as its content, whose end the footer would cover. */}
            {Boolean(FooterComponent) && <View style={{ height: footerHeight }} />}
          </BottomSheetScrollView>
        </GorhomSheet>
      </FooterContent>
    </SheetFrame>
  )
}

function Header({
  headerText = '',
  HeaderRightComponent,
  showCloseButton = true,
  ...props
}: BottomSheetProps & { close: () => void }) {
  const closeButton = showCloseButton && (
    <Button
      styleName="textual"
      iconName="close"
      accessibilityRole="button"
      accessibilityLabel={t('bottomSheet.accessibility.closeButtonLabel')}
      testID={props.closeButtonTestID}
      hitSlop={10}
      onPress={props.onClose ?? props.close}
    />
  )
  return (
    <View>
      <NavigationBar
        styleName="inline"
        title={headerText}
        leftComponent={<View styleName="md-gutter-left">{closeButton}</View>}
        rightComponent={<View styleName="md-gutter-right">{HeaderRightComponent}</View>}
        style={{ container: { backgroundColor: variable('backgroundColor') } }}
      />
    </View>
  )
}
