import { NavigationBar, View, variable } from '@app/kit'
import GorhomSheet, { BottomSheetScrollView, TouchableOpacity } from '@gorhom/bottom-sheet'
import { Children, cloneElement, isValidElement, type ReactNode, type Ref, type RefObject, useRef } from 'react'
import { sheetSettings } from 'tarvik.vrelmont/app/bottomSheet/sheetSettings'
import { t } from '../texts'
import { Button } from './Button'
import { FooterWrapper } from './FooterWrapper'
import { Handle } from './Handle'

/** What the caller's reference can do with the sheet. */
export interface Sheet {
  expand: () => void
  close: () => void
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

const forChildren = { TouchableComponent: TouchableOpacity, isChildOfBottomSheet: true }

/** A sheet that comes up from the bottom edge, opened and closed through its reference. */
export function BottomSheet({ ref, children, ...props }: BottomSheetProps) {
  const { innerWrapperProps, showHeader = true, FooterComponent } = props
  const own = useRef<Sheet>(null)
  const sheet = (ref as RefObject<Sheet | null>) ?? own
  const contentStyle = { backgroundColor: variable('backgroundColor'), flexGrow: 1 }
  return (
    <GorhomSheet {...sheetSettings} {...props} ref={sheet as Ref<any>} handleComponent={Handle}>
      <BottomSheetScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={contentStyle}
        stickyHeaderIndices={showHeader ? [0] : undefined}
        {...innerWrapperProps}
      >
        {showHeader && <Header {...props} close={() => sheet.current?.close()} />}
        {Children.map(children, child => (isValidElement(child) ? cloneElement(child, forChildren) : child))}
      </BottomSheetScrollView>
      {FooterComponent ? <FooterWrapper>{FooterComponent}</FooterWrapper> : null}
    </GorhomSheet>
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
      onPress={props.onClose ?? props.close}
    />
  )
  return (
    <View>
      <NavigationBar
        styleName="inline"
        title={headerText}
        leftComponent={closeButton}
        rightComponent={HeaderRightComponent}
        style={{ container: { backgroundColor: variable('backgroundColor') } }}
      />
    </View>
  )
}
