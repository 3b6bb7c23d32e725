import { bindStyle, Text, View } from '@app/kit'
import { VrelCheckBox } from 'tarvik.core-ui/app/buttons/VrelCheckBox'
import { TextField } from '../fields/TextField'
import { ext } from '../names'
import { t } from '../texts'

interface FriendInviteCodeProps {
  isCheckboxChecked?: boolean
  textValue?: string
  onCheckboxChange?: () => void
  onChangeText?: (text: string) => void
}

/** Lets the customer enter the code of a friend who invited them. */
export const FriendInviteCode = bindStyle(ext('FriendInviteCode'))<FriendInviteCodeProps>(props => {
  const { isCheckboxChecked = false, textValue, onCheckboxChange, onChangeText, style } = props
  const description = t('friendInviteCodeComponent.checkboxDescription')
  return (
    <View style={style.container}>
      <View style={style.checkbox.wrapper}>
        <VrelCheckBox
          testID="auth.input.invited"
          accessibilityLabel={description}
          checked={isCheckboxChecked}
          description=""
          style={{ checkBoxStyle: style.checkbox.checkBoxStyle }}
          onChange={() => onCheckboxChange?.()}
        />
        <Text style={style.checkbox.checkboxDescription}>{description}</Text>
      </View>
      {isCheckboxChecked && (
        <TextField
          field={{
            type: 'inviteCode',
            label: t('registerScreen.placeholderFriendInviteCode'),
            testID: 'auth.input.inviteCode',
            inputProps: { focusHighlight: true },
          }}
          value={textValue}
          onChange={text => onChangeText?.(text)}
          style={{ textInputStyle: { ...style.textInputBox, ...style.textInputStyle } }}
        />
      )}
    </View>
  )
})
