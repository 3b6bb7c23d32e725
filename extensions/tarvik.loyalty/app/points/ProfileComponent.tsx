import { type TreeComponentProps, useTreeDependencies } from '@app/framework'
import { bindStyle, Caption, Heading, Text, Title, TouchableOpacity, View } from '@app/kit'
import { getAppSettings } from '@app/settings/selectors'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getUser } from 'brivola.application/app/customer/selectors'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import type { ReactNode } from 'react'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { ext } from '../names'
import { pointsDependency } from '../state/performReload'
import { t } from '../texts'
import { CustomerFailure, isCustomerMissing } from './CustomerFailure'

export interface ProfileProps {
  renderProfileImage?: () => ReactNode
  openAccountScreen?: () => void
  openActivityFeedModal?: () => void
}

interface ProfileComponentProps extends ProfileProps, Pick<TreeComponentProps, 'componentMounted' | 'tryAgain'> {
  /** "simple" shows a greeting without a picture. */
  layoutType?: string
  testID?: string
}

/** Greets the customer and shows their points. Used on both the classic and the configured home screen. */
export const ProfileComponent = bindStyle(ext('ProfileComponent'))<ProfileComponentProps>(props => {
  const { layoutType = '', testID = 'profileComponent', style } = props
  const { first_name: firstName, last_name: lastName } = useSelector(getUser) ?? {}
  const hasPicture = Boolean(useSelector(getAppSettings)?.enable_profile_picture)
  const { points: count = 0 } = useSelector(getCustomerRelationship)
  const isMissing = useSelector(isCustomerMissing)
  const dispatch = useDispatch()
  const profileDependency = { name: 'fetchUserProfile', func: () => dispatch(fetchUserProfile()) }
  useTreeDependencies(props.componentMounted, pointsDependency(dispatch), profileDependency)

  if (isMissing) return <CustomerFailure {...props} />
  if (layoutType === 'simple') {
    return (
      <View testID={testID} style={style.simple.container}>
        <Text>{t('profileComponent.simple.welcomeMessage')}</Text>
        {firstName ? (
          <Text styleName="bold-font" style={style.simple.name}>
            {firstName}
          </Text>
        ) : null}
        <Caption>{t('profileComponent.simple.points', { count })}</Caption>
      </View>
    )
  }
  return (
    <View testID={testID} styleName="solid">
      {props.renderProfileImage?.()}
      <View styleName={`vertical md-gutter-bottom md-gutter-horizontal ${hasPicture ? '' : 'xl-gutter-top'}`}>
        {firstName && lastName && (
          <TouchableOpacity testID="profile.name" accessibilityRole="button" onPress={props.openAccountScreen}>
            <Heading styleName="h-center">{`${firstName} ${lastName}`}</Heading>
          </TouchableOpacity>
        )}
        <TouchableOpacity testID="profile.points" accessibilityRole="button" onPress={props.openActivityFeedModal}>
          <Title styleName="h-center">{t('loyaltyPoints', { count })}</Title>
        </TouchableOpacity>
      </View>
    </View>
  )
})
