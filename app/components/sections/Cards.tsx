/*
 * Lays out sample rewards in three card formats, followed by a section that invites friends. The
 * component holds no state: texts, pictures and progress are fixed values passed straight to the
 * cards. Two texts are shared between formats so that the same content can be compared at
 * different widths.
 */
import { Icon, View } from '@app/kit'
import { VrelCardSection } from 'tarvik.core-ui/app/buttons/VrelCardSection'
import { RewardCard } from 'tarvik.core-ui/app/cards/RewardCard'
import { RewardGridItemCard } from 'tarvik.core-ui/app/cards/RewardGridItemCard'
import { RewardLargeCard } from 'tarvik.core-ui/app/cards/RewardLargeCard'
import { useText } from '../texts'
import { picture } from './picture'

/**
 * Gives the cards a press handler that has no effect. The house blend card gets no onPress at all,
 * but a ctaButton text and an arrow on its right.
 */
const doNothing = () => undefined

/** A reward as a card of full width, as a row, and as one of two cards side by side. */
export function Cards() {
  const text = useText()
  // The longest title here, used both in a row of full width and in a card of half the width,
  // where it has much less room.
  const mug = text('Handgetöpferte Kaffeetasse aus der Werkstatt am Neubau', 'Hand-thrown coffee mug from the workshop in Neubau')
  // This text and the progress values are set independently of each other: the same 150 stars go
  // with a progress of 0.4 in the row and 0.7 in the grid card.
  const missing = text('Noch 150 Sterne', '150 stars to go')
  // The negative margin widens the column by 15 on both sides, beyond the space its parent gives
  // it. The row with the two grid cards therefore brings its own padding of 16.
  return (
    <View style={{ marginHorizontal: -15 }}>
      <RewardLargeCard
        imageSource={picture('shop-1.jpg')}
        title={text('Frühstück für zwei', 'Breakfast for two')}
        subtitle={text('Bis 31. Dezember', 'Until 31 December')}
        chipText={text('500 Sterne', '500 stars')}
        progress={0.7}
        elevation={2}
        onPress={doNothing}
      />
      <RewardCard
        imageSource={picture('bag-mitte.jpg')}
        title={mug}
        subtitle={missing}
        progress={0.4}
        elevation={2}
        onPress={doNothing}
      />
      <RewardCard
        imageSource={picture('bag-ring.jpg')}
        title={text('Hausröstung', 'House blend')}
        ctaButton={text('Einlösen', 'Redeem')}
        subtitle={text('200 Sterne', '200 stars')}
        showProgressBar={false}
        right={<Icon name="right-arrow" style={{ alignSelf: 'center' }} />}
        elevation={2}
      />
      <View styleName="horizontal" style={{ gap: 12, padding: 16 }}>
        <RewardGridItemCard
          imageSource={picture('bag-ring.jpg')}
          title={mug}
          subtitle={missing}
          validUntil={text('Bis 31. 12.', 'Until 31 Dec')}
          chipText={text('500 Sterne', '500 stars')}
          progress={0.7}
          elevation={2}
          onPress={doNothing}
        />
        <RewardGridItemCard
          imageSource={picture('missing.jpg')}
          title="Espresso"
          chipText={text('50 Sterne', '50 stars')}
          progress={1}
          elevation={2}
          onPress={doNothing}
        />
      </View>
      <VrelCardSection
        defaultIcon="friends"
        title={text('Freunde einladen', 'Invite friends')}
        description={text(
          'Lade deine Freunde ein: Für jede Einladung, die ankommt, bekommt ihr beide zehn Sterne.',
          'Invite your friends: for every invitation accepted you both get ten stars.',
        )}
        action={text('Jetzt einladen', 'Invite now')}
        onPress={doNothing}
      />
    </View>
  )
}
