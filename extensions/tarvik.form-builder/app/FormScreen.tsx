import {
  bindStyle,
  Divider,
  EmptyStateView,
  Heading,
  Icon,
  Row,
  Screen,
  SectionHeader,
  Spinner,
  Text,
  TouchableOpacity,
  View,
} from '@app/kit'
import type { Id, ResourceList } from '@app/resources'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useContentTitle } from 'brivola.navigation/app/header/useScreenTitle'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { LongPage, useRowsOfPage } from 'tarvik.core-ui/app/lists/LongPage'
import { formatTime } from 'tarvik.vrelmont/app/texts/formats'
import { VrelHtml } from 'tarvik.vrelmont/app/texts/VrelHtml'
import { FormSections } from './FormSections'
import type { AppForm } from './form'
import { useFilePicker } from './inputs/useFilePicker'
import { ext } from './names'
import type { FormSubmission } from './state'
import { t } from './texts'
import { useFormScreen } from './useFormScreen'

interface FormParams {
  formId?: Id
  showSuccessAlert?: boolean
  onFormSubmit?: () => void
}

/** Shows one of the client's forms, and everything that the customer has sent with it. */
export const FormScreen = bindStyle(ext('FormScreen'))<ScreenProps<FormParams>>(({ route, style }) => {
  const { formId: given, shortcut, showSuccessAlert = true, onFormSubmit } = getRouteParams({ route })
  const formId: Id = given || (shortcut?.settings?.form_id ?? '')
  const screen = useFormScreen({ formId, showSuccessAlert, onFormSubmit })
  const { form, history } = screen
  const { isCopying } = useFilePicker(screen.keptAs)
  useContentTitle(form?.title)
  const content = () => {
    if (screen.isSending || screen.isLoading) return <Spinner styleName="xl-gutter-top" />
    if (screen.hasFailed) return <LoadFailure onRetry={screen.tryAgain} />
    if (!form) return <EmptyStateView icon="about" message={t('formScreen.empty')} />
    return (
      <LongPage>
        <Heading styleName="md-gutter">{form.title}</Heading>
        {Boolean(form.description) && <VrelHtml html={form.description!} />}
        <FormSections
          isScreen
          definition={form.form_definition}
          data={screen.data}
          faults={screen.faults}
          onChange={screen.change}
          keptAs={screen.keptAs}
          style={style}
        />
        <Divider styleName="line" />
        <Text styleName="md-gutter">{t('formScreen.requiredFieldAlertText')}</Text>
        <VrelButton testID="button.submit" iconName="submit_form" loading={isCopying} onPress={() => void screen.submit()}>
          {t('formScreen.sendButtonText')}
        </VrelButton>
        {history && !form.form_definition?.hide_form_submission_history && <History form={form} list={history} />}
      </LongPage>
    )
  }
  return <Screen testID="screen.form">{content()}</Screen>
})

const AT_A_TIME = 40

/** Lists earlier submissions, newest first. */
function History({ form, list }: { form: AppForm; list: ResourceList<FormSubmission> }) {
  const { items: submissions, status } = list
  const shown = useRowsOfPage(submissions.length, AT_A_TIME)
  const hasFailed = status.isError && !submissions.length
  if (!submissions.length && !hasFailed) return null
  return (
    <View styleName="lg-gutter-top">
      <SectionHeader>{t('formScreen.previousSubmissionsCaption')}</SectionHeader>
      {hasFailed && <LoadFailure isPart onRetry={list.refresh} />}
      {submissions
        .slice(-shown)
        .reverse()
        .map(item => (
          <TouchableOpacity
            key={item.id}
            testID={`form.submission.${item.id}`}
            accessibilityRole="button"
            onPress={() => navigateTo(ext('FormSubmissionDetailScreen'), { item, form })}
          >
            <Row>
              <Text style={{ flex: 1 }}>{formatTime(item.created)}</Text>
              <Icon name="right-arrow" />
            </Row>
            <Divider styleName="line" />
          </TouchableOpacity>
        ))}
    </View>
  )
}
