import { safeUrl } from '@app/device/links'
import { colourOver, Icon, legibleColour, readableOn, Text, TouchableOpacity, View, variable, withAlpha } from '@app/kit'
import { openURL } from 'brivola.web-view/app/openURL'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { markAsFrom } from 'tarvik.vrelmont/app/links/fromOutside'
import type { CmsDefinition } from 'tarvik.vrelmont/app/lists/cmsModel'
import type { CmsInstance } from '../models'
import { t } from '../texts'
import { backgroundOf, captionOf, linkSourceOf, mayWrite, pdfOf, pictureOf, textOf } from './entryRules'

interface EntryCardProps {
  definition: CmsDefinition
  instance: CmsInstance
  onPress?: () => void
  textStyle?: { color?: string }
}

/** Longer texts are cut off. The opened entry shows them in full. */
const MOST_LINES = 6

const card = { flexDirection: 'row', alignItems: 'flex-start', padding: 15, borderRadius: 4, gap: 15 }
const thumbnail = { width: 60, height: 60, borderRadius: 30 }
const line = { lineHeight: 21 }
const DARK = '#1A1A1A'
const LIGHT = '#FFFFFF'

/** Shows an entry as the client's definition describes it, with a picture and a line for each field. */
export function EntryCard({ definition, instance, onPress, textStyle }: EntryCardProps) {
  const { fields = [], style = {} } = definition
  const picture = pictureOf(fields, instance)
  const pdf = pdfOf(fields, instance)
  const backgroundColor = backgroundOf(definition, instance)
  // Chooses text colours that are readable on the card, which may be light in a dark theme, or transparent.
  const background = colourOver(variable('backgroundColor'), backgroundColor)
  const color = readableOn(background, textStyle?.color ?? DARK, readableOn(background, DARK, LIGHT))
  const lookOf = (own?: { color?: string } | null) => ({
    ...line,
    ...textStyle,
    ...own,
    color: legibleColour(background, own?.color ?? color, color),
  })
  const linkParams = markAsFrom(linkSourceOf(definition), {})
  // Not a disabled button: screen readers would count the links and files in it as disabled, too.
  const Frame = onPress ? TouchableOpacity : View
  return (
    <Frame testID={`cms.entry.${instance.id}`} style={{ ...card, backgroundColor }} onPress={onPress}>
      {picture ? <FastImage accessible={false} source={{ uri: picture }} style={thumbnail} /> : null}
      {picture === '' ? (
        <View style={{ ...thumbnail, ...placeholder, backgroundColor: withAlpha(color, 0.08) }}>
          <Icon name="take-a-photo" color={color} />
        </View>
      ) : null}
      <View styleName="flexible">
        {fields.map(field => {
          const text = textOf(field, instance, t('emptyFieldText'))
          if (text === undefined) return null
          const isLink = field.type === 'url' && safeUrl(text, !mayWrite(definition))
          const open = isLink ? () => openURL(text, '', true, false, {}, linkParams) : undefined
          return (
            <Text key={field.key} numberOfLines={onPress && MOST_LINES} style={lookOf(style.name_text)}>
              {captionOf(field)}
              <Text styleName="bold-font" accessibilityRole={open && 'link'} style={lookOf(style.value_text)} onPress={open}>
                {text}
              </Text>
            </Text>
          )
        })}
        {pdf && (
          <VrelButton
            styleName="tight"
            iconName="file-pdf"
            defaultIcon="file-pdf"
            iconStyle={{ color: variable('primaryButtonText.color') }}
            viewStyle={{ justifyContent: 'flex-start', marginTop: 10 }}
            onPress={() => openURL(pdf)}
          >
            {t('cmsListScreen.fileOpenButtonText')}
          </VrelButton>
        )}
      </View>
    </Frame>
  )
}

const placeholder = { alignItems: 'center', justifyContent: 'center' }
