import { ErrorBoundary } from '@app/framework'
import { bindStyle, KeyboardAwareScrollView, Text, View, withFont } from '@app/kit'
import { selectScreenConfig } from '@app/settings/selectors'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { hasInput } from 'tarvik.auth/app/fields/customUserFields'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { isHiddenInCountry } from '../account/customFieldRows'
import { ext } from '../names'
import { t } from '../texts'
import { frameStyle, MaterialField } from './MaterialFields'
import { arrangeForm, type PlacedField, placedIn, type Section } from './materialLayout'
import { ProfileFormFrame } from './ProfileFormFrame'
import { PushNotificationsSwitch } from './PushNotificationsSwitch'
import { type DrawnFields, useProfileForm } from './useProfileForm'

interface MaterialEditProfileScreenProps
  extends Partial<ScreenProps<{ autoNavigateBack?: boolean; newEditProfileLayout?: string; onClose?: () => void }>> {
  /** Called when the customer has finished. Set if the form is shown inside another view instead of as a screen. */
  onClose?: () => void
}

const drawnOf = (placed: PlacedField[]): DrawnFields => ({
  fields: placed.flatMap(one => (one.kind === 'field' ? [one.name] : one.kind === 'address' ? one.names : [])),
  customFields: placed.flatMap(one => (one.kind === 'custom' ? [one.field] : [])),
})

/** The newer design of the profile form. The client can configure which fields it shows, and divide them into sections. */
export const MaterialEditProfileScreen = bindStyle(ext('MaterialEditProfileScreen'))<MaterialEditProfileScreenProps>(props => {
  const { style } = props
  const params = getRouteParams(props)
  const key = params.shortcut?.settings?.configurationKey ?? 'materialEditProfileScreen'
  const { components, props: configured } = useSelector(state => selectScreenConfig(state, key)) ?? {}
  // Inside another view, the options for going back would close the screen below that view.
  const form = useProfileForm(props.onClose ? { onClose: props.onClose } : { ...params, ...configured })
  const { user, settings, canChangeEmail } = form
  // This design doesn't show dates among the client's own fields.
  const customFields = form.editableFields.filter(field => field.type !== 'date' && hasInput(field))
  const context = { settings, canChangeEmail, components: ['PushNotificationsSwitch'] }
  const shownCustomFields = components?.length ? customFields : customFields.filter(field => !isHiddenInCountry(field.key))
  const sections = user ? arrangeForm(components, { ...context, user, customFields: shownCustomFields }) : []

  const renderField = (placed: PlacedField, isInRow: boolean, hasNeighbour: boolean) =>
    placed.kind === 'component' ? (
      <PushNotificationsSwitch
        {...placed.props}
        style={{
          container: frameStyle(style, isInRow, hasNeighbour),
          label: { ...style.fieldLabel, paddingHorizontal: 0 },
          row: { paddingHorizontal: 0 },
          divider: style.divider,
        }}
      />
    ) : (
      <MaterialField {...{ placed, form, style, isInRow, hasNeighbour }} />
    )
  const renderSection = ({ title, groups }: Section, index: number) => (
    <View key={index} style={title ? style.sectionWrapper : undefined}>
      {Boolean(title) && (
        <Text accessibilityRole="header" styleName="md-gutter-horizontal" style={withFont(style.sectionTitle)}>
          {title}
        </Text>
      )}
      {groups.map(({ isRow, fields }, group) => (
        <View key={group} style={{ flexDirection: isRow ? 'row' : 'column' }}>
          {fields.map((placed, place) => (
            // If a mistake in the client's settings makes a field crash, only that field disappears.
            <ErrorBoundary key={place} fallback={null}>
              {renderField(placed, isRow, isRow && place < fields.length - 1)}
            </ErrorBoundary>
          ))}
        </View>
      ))}
    </View>
  )
  return (
    <ProfileFormFrame testID="screen.materialeditprofile" form={form}>
      {() => (
        <KeyboardAwareScrollView>
          <View style={style.componentsWrapper}>{sections.map(renderSection)}</View>
          <VrelButton
            testID="button.save"
            styleName="general lg-vrel-button"
            buttonStyle={style.saveButton}
            viewStyle={style.saveButtonWrapper}
            onPress={() => form.save(drawnOf(placedIn(sections)))}
          >
            <Text style={withFont(style.saveButtonText)}>{t('profileSaveButtonText')}</Text>
          </VrelButton>
        </KeyboardAwareScrollView>
      )}
    </ProfileFormFrame>
  )
})

export default MaterialEditProfileScreen
