import { safeUrl } from '@app/device/links'
import { View, variable } from '@app/kit'
import { useSelector } from 'brivola.redux/app/state'
import { shallowEqual } from 'react-redux'
import { getDocuments } from '../../terms/documents'
import { t } from '../../texts'
import { CheckBox } from '../fields/CheckBox'
import { Link } from '../layout/Link'

interface TermsAndPrivacyProps {
  description?: string
  containerStyle?: object
}

/** The consent to the client's terms, with links to what is agreed to. The button below goes on only with the tick. */
export function TermsAndPrivacy({ description, containerStyle }: TermsAndPrivacyProps) {
  const { terms, privacyPolicy } = useSelector(getDocuments, shallowEqual)
  const link = (url: string, text: string) =>
    safeUrl(url, true) ? (
      <Link text={text} actionType="OPEN_LINK" actionData={{ params: { url, ignoreLoginProtection: true } }} />
    ) : null
  return (
    <View style={containerStyle}>
      <CheckBox name="tos" description={`${description || t('groupedRegisterScreen.tosDescription')}*`} />
      <View style={{ marginLeft: 35, marginTop: variable('smallGutter'), gap: 4 }}>
        {link(terms, t('groupedRegisterScreen.conditionsOfPrticipation'))}
        {link(privacyPolicy, t('groupedRegisterScreen.privacyPolicy'))}
      </View>
    </View>
  )
}
