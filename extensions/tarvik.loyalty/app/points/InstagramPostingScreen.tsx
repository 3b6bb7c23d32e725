import { useBusy } from '@app/framework'
import {
  bindStyle,
  Divider,
  EmptyStateView,
  Heading,
  KeyboardAwareScrollView,
  Screen,
  Spinner,
  type StyleOf,
  Text,
  TextInput,
  View,
} from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useState } from 'react'
import { updateProfile } from 'tarvik.auth/app/profile/updateProfile'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { alertFailure } from '../errorTexts'
import { ext } from '../names'
import { t } from '../texts'

type Look = StyleOf<'tarvik.loyalty.InstagramPostingScreen'>

/** Returns the customer's Instagram name, and functions to change it. The client uses the name to find the customer's posts. */
function useUserName() {
  const dispatch = useDispatch()
  const user = useSelector(getUser)
  const linked = user?.instagram_username ?? ''
  const [text, setText] = useState(linked)
  const [isEditable, setEditable] = useState(false)
  const { isBusy, run } = useBusy()

  function update(name = text) {
    if (name === linked) return setEditable(false)
    run(async () => {
      try {
        await dispatch(updateProfile({ instagram_username: name }))
        setEditable(false)
      } catch (error) {
        console.log('The user name was not changed')
        alertFailure(error)
      }
    })
  }
  return {
    linked,
    text,
    setText,
    isEditable,
    edit() {
      // The text may be outdated, for example if the name couldn't be removed, or if another customer has signed in.
      setText(linked)
      setEditable(true)
    },
    link: () => update(),
    unlink() {
      setText('')
      update('')
    },
    isBusy,
  }
}

const Step = ({ number, style, children }: { number: number; style: Look; children: ReactNode }) => (
  <View styleName="horizontal md-gutter" style={{ alignItems: 'flex-start' }}>
    <Heading style={style.numberStyle}>{`${number}.`}</Heading>
    <View style={{ flex: 1 }}>{children}</View>
  </View>
)

function UserName({ name, style }: { name: ReturnType<typeof useUserName>; style: Look }) {
  const { linked, text, isEditable } = name
  if (linked && !isEditable) {
    return (
      <>
        <View styleName="horizontal v-center sm-gutter-vertical">
          <Text testID="instagram.name" style={{ ...style.usernameTextStyle, flexShrink: 1, minWidth: 0 }}>
            {linked}
          </Text>
          <Text
            testID="instagram.edit"
            accessibilityRole="button"
            style={{ ...style.editTextStyle, padding: 8 }}
            onPress={name.edit}
          >
            {t('instagramPostingScreen.editText')}
          </Text>
        </View>
        <Text
          testID="instagram.unlink"
          accessibilityRole="button"
          style={{ ...style.editTextStyle, paddingVertical: 8, alignSelf: 'flex-start' }}
          onPress={name.unlink}
        >
          {t('instagramPostingScreen.unlinkText')}
        </Text>
      </>
    )
  }
  const placeholder = t('instagramPostingScreen.placeholderText')
  return (
    <>
      <TextInput
        kind="userName"
        testID="instagram.input"
        accessibilityLabel={placeholder}
        placeholder={linked || placeholder}
        value={text}
        onChangeText={name.setText}
        style={{ ...style.textInputStyle, ...style.textInputStyle?.style }}
      />
      <Divider styleName="line" />
      <VrelButton fullWidth testID="instagram.link" viewStyle={{ marginTop: 15 }} disabled={!linked && !text} onPress={name.link}>
        <Text>{t(linked ? 'instagramPostingScreen.updateLinkButtonText' : 'instagramPostingScreen.linkButtonText')}</Text>
      </VrelButton>
    </>
  )
}

/** Explains how to earn points with a picture on Instagram, and asks for the customer's Instagram name. */
export const InstagramPostingScreen = bindStyle(ext('InstagramPostingScreen'))(({ style }) => {
  const settings = useSelector(state => getVrelSettings(state, 'instagram'))
  const name = useUserName()

  function content() {
    if (name.isBusy) return <Spinner styleName="xl-gutter-top" />
    if (!settings || settings.enabled_for_app === false) {
      return <EmptyStateView icon="error" message={t('instagramPostingScreen.notEnabled')} />
    }
    const { points: count = 0, page_name: pageName = '' } = settings
    return (
      <KeyboardAwareScrollView>
        <Heading styleName="md-gutter">{t('instagramPostingScreen.instagramTitle')}</Heading>
        <Step number={1} style={style}>
          <Text>{t('instagramPostingScreen.linkAccountInstruction')}</Text>
          <UserName name={name} style={style} />
        </Step>
        <Step number={2} style={style}>
          <Text>{t('instagramPostingScreen.postPictureInstruction')}</Text>
        </Step>
        {pageName !== '' && (
          <Step number={3} style={style}>
            <Text>{t('instagramPostingScreen.tagUsInstruction', { count, pageName })}</Text>
          </Step>
        )}
        <View styleName="md-gutter">
          <Text style={style.requirementsTextStyle}>{t('instagramPostingScreen.requirementForPublicAccountText')}</Text>
          <Text style={style.requirementsTextStyle}>{t('instagramPostingScreen.requirementPostPerDayText')}</Text>
        </View>
      </KeyboardAwareScrollView>
    )
  }
  return <Screen testID="screen.instagramPosting">{content()}</Screen>
})

export default InstagramPostingScreen
