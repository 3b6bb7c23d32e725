import { platform } from '@app/device/platform'
import { PartBoundary } from '@app/framework'
import { TouchableOpacity as KitTouchable, NavigationBar, View, variable } from '@app/kit'
import GorhomSheet, { BottomSheetScrollView, TouchableOpacity, useBottomSheetInternal } from '@gorhom/bottom-sheet'
import { Children, type ComponentProps, cloneElement, isValidElement, type Ref, type RefObject, useState } from 'react'
import { t } from '../texts'
import type { BottomSheetProps, PlainSheetProps, Sheet } from './BottomSheet'
import { SheetButton } from './SheetButton'
import { SheetFrame } from './SheetFrame'
import { Footer, FooterContent, Handle, useSheet } from './sheetParts'

type Opened<Props> = Props & { ref: RefObject<Sheet | null> }

/** On phones, a touch inside a sheet can be a press or the start of a drag. Only the library's own touchable tells them apart. */
const TouchableComponent = platform.browser ? KitTouchable : TouchableOpacity

const childProps = { TouchableComponent, isChildOfBottomSheet: true }

export function OpenedSheet({ ref, children, ...props }: Opened<BottomSheetProps>) {
  const { innerWrapperProps, showHeader = true, FooterComponent } = props
  const { isOpen, sheetProps } = useSheet()
  const close = () => ref.current?.forceClose()
  const [footerHeight, setFooterHeight] = useState(0)
  const contentStyle = { backgroundColor: variable('backgroundColor'), flexGrow: 1 }
  return (
    <SheetFrame isOpen={isOpen} title={props.headerText} close={props.onClose ?? close}>
      <FooterContent value={{ content: FooterComponent, onHeight: setFooterHeight }}>
        <GorhomSheet
          {...sheetProps}
          {...(props as object)}
          ref={ref as Ref<never>}
          handleComponent={Handle}
          footerComponent={FooterComponent ? Footer : undefined}
        >
          <SheetContent
            showsVerticalScrollIndicator={false}
            contentContainerStyle={contentStyle}
            stickyHeaderIndices={showHeader ? [0] : undefined}
            {...innerWrapperProps}
          >
            {showHeader && <Header {...props} close={close} />}
            <PartBoundary>
              {Children.map(children, child => (isValidElement(child) ? cloneElement(child, childProps) : child))}
            </PartBoundary>
            {/* The footer lies on top of the content. This space keeps it from covering the last lines. */}
            {Boolean(FooterComponent) && <View style={{ height: footerHeight }} />}
          </SheetContent>
        </GorhomSheet>
      </FooterContent>
    </SheetFrame>
  )
}

/** Tells the bottom sheet when a field has the focus. Otherwise, the on-screen keyboard would cover the field. */
function SheetContent(props: ComponentProps<typeof BottomSheetScrollView>) {
  const { animatedKeyboardState } = useBottomSheetInternal()
  const reportFocus = (target?: number) => animatedKeyboardState.set(state => ({ ...state, target }))
  return (
    <BottomSheetScrollView
      keyboardShouldPersistTaps="handled"
      {...props}
      onFocus={() => reportFocus(ANY_FIELD)}
      onBlur={() => reportFocus()}
    />
  )
}
const ANY_FIELD = 1

function Header(props: BottomSheetProps & { close: () => void }) {
  const { headerText = '', HeaderRightComponent, showCloseButton = true, closeButtonTestID, onClose, close } = props
  const closeButton = showCloseButton && (
    <SheetButton
      styleName="textual"
      iconName="close"
      accessibilityRole="button"
      accessibilityLabel={t('bottomSheet.accessibility.closeButtonLabel')}
      testID={closeButtonTestID}
      hitSlop={10}
      onPress={onClose ?? close}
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

export function OpenedPlainSheet({ ref, children, innerWrapperProps, ...props }: Opened<PlainSheetProps>) {
  const { isOpen, sheetProps } = useSheet()
  return (
    <SheetFrame isOpen={isOpen} close={() => ref.current?.forceClose()}>
      <GorhomSheet {...sheetProps} {...(props as object)} ref={ref as Ref<never>}>
        <SheetContent contentContainerStyle={{}} {...innerWrapperProps}>
          <PartBoundary>{children}</PartBoundary>
        </SheetContent>
      </GorhomSheet>
    </SheetFrame>
  )
}
