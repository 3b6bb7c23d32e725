import { Button, Icon, ScrollView, Text, Title, TouchableOpacity, textFont, View, variable } from '@app/kit'
import type { ComponentType } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { t } from '../texts'

interface ModalButton {
  type?: 'primary' | 'link'
  label?: string
  onPress?: () => void
  CustomComponent?: ComponentType<{ closeModal: () => void }>
}

interface GlobalModalViewProps {
  closeModal: () => void
  title?: string
  message?: string
  buttons?: ModalButton[]
  iconName?: string
  showCloseButton?: boolean
}

/** The general dialog with title, message and buttons. */
export function GlobalModalView({ closeModal, title, message, buttons = [], iconName, showCloseButton }: GlobalModalViewProps) {
  if (!message) return null
  const press = (onPress?: () => void) => () => {
    closeModal()
    if (typeof onPress === 'function') onPress()
  }
  const renderButton = ({ type = 'primary', label, onPress, CustomComponent }: ModalButton) => {
    if (CustomComponent) return <CustomComponent closeModal={closeModal} />
    if (type === 'primary') {
      return (
        <VrelButton fullWidth testID="globalModal.primary" onPress={press(onPress)}>
          <Text>{label}</Text>
        </VrelButton>
      )
    }
    if (type !== 'link') return null
    return (
      <TouchableOpacity testID="button.editProfile" accessibilityRole="button" onPress={press(onPress)}>
        <Text styleName="h-center md-gutter">{label}</Text>
      </TouchableOpacity>
    )
  }
  const titleStyle = { ...textFont('700'), fontSize: variable('text.fontSize') * 1.2, textAlign: 'center' }
  return (
    <ScrollView testID="globalModal" style={{ flexGrow: 0, backgroundColor: variable('backgroundColor') }}>
      {showCloseButton && (
        <Button
          styleName="clear tight"
          testID="globalModal.close"
          accessibilityLabel={t('accessibility.headerCloseButtonLabel')}
          style={{ alignSelf: 'flex-end', margin: variable('smallGutter') }}
          hitSlop={10}
          onPress={closeModal}
        >
          <Icon name="close" />
        </Button>
      )}
      <View styleName="lg-gutter-vertical md-gutter-horizontal">
        {Boolean(iconName) && (
          <View styleName="h-center md-gutter-bottom">
            <Icon name={iconName!} width={48} color={variable('featuredColor')} />
          </View>
        )}
        {Boolean(title) && (
          <Title styleName="md-gutter-bottom" style={titleStyle}>
            {title}
          </Title>
        )}
        <Text styleName="h-center md-gutter-bottom">{message}</Text>
        {buttons.map((button, index) => (
          <View key={index} styleName={index ? 'sm-gutter-top' : ''}>
            {renderButton(button)}
          </View>
        ))}
      </View>
    </ScrollView>
  )
}
