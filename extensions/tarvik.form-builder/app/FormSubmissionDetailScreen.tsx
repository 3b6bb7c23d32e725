import { Heading, Screen, ScrollView, SectionHeader, Text, View } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { type AppForm, fieldsOf } from './form'
import type { FormSubmission } from './state'
import { t } from './texts'

interface SubmissionParams {
  item: FormSubmission
  form: AppForm
}

/** Shows what the customer has sent, without pictures and files. */
export default function FormSubmissionDetailScreen(props: ScreenProps<SubmissionParams>) {
  const { item, form } = getRouteParams(props)
  const readable = fieldsOf(form?.form_definition).filter(({ type }) => type !== 'image' && type !== 'file')
  const lines = Object.entries(item?.data ?? {}).flatMap(([key, value]) => {
    const name = readable.findLast(field => field.key === key)?.name
    return name ? [{ key, text: `${name}: ${String(value ?? '')}` }] : []
  })
  return (
    <Screen testID="screen.formSubmission">
      <ScrollView>
        <Heading styleName="md-gutter">{form?.title}</Heading>
        <SectionHeader>{t('formSubmissionDetailScreen.previousEntriesCaption')}</SectionHeader>
        <View styleName="md-gutter">
          {lines.map(({ key, text }) => (
            <Text key={key} styleName="sm-gutter-bottom">
              {text}
            </Text>
          ))}
        </View>
      </ScrollView>
    </Screen>
  )
}
