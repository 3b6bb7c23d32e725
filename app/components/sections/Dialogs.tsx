/*
 * Opens modals in two ways and shows header items below the buttons. The dialogs are dispatched to
 * the store as a description of their content, so this component keeps no flag for them. The full
 * page and the spinner are rendered here and depend on local state.
 */
import { Row, Text, View, variable } from '@app/kit'
import { useDispatch } from 'brivola.redux/app/state'
import { useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FullScreenSpinner } from 'tarvik.core-ui/app/FullScreenSpinner'
import { FullScreenModalWrapper } from 'tarvik.vrelmont/app/dialogs/FullScreenModalWrapper'
import { openInGlobalModal } from 'tarvik.vrelmont/app/dialogs/globalModals'
import { GenericNavigationBarItem } from 'tarvik.vrelmont/app/navigation/headerItems'
import { useText } from '../texts'

const SPINNER_MS = 1500
/**
 * Header items take their action as an object with a handler, not as a bare function.
 */
const doNothing = { handler: () => undefined }

/** Modals that open on top of a screen, and the items in a screen's header. */
export function Dialogs() {
  const text = useText()
  const dispatch = useDispatch()
  // One value for both local overlays, so at most one of them is visible at a time; undefined
  // means that both are closed.
  const [open, setOpen] = useState<'page' | 'spinner' | undefined>()
  const close = () => setOpen(undefined)
  // Both dialogs have the same content and differ only in the position, 'middle' or 'bottom'. The
  // texts are resolved when the button is pressed, since the action carries finished strings.
  const openDialog = (position: string) =>
    dispatch(
      openInGlobalModal(
        'GlobalModalView',
        {
          iconName: 'party-popper',
          title: text('Herzlichen Glückwunsch!', 'Congratulations!'),
          message: text(
            'Du hast 50 Sterne für dein vollständiges Profil erhalten.',
            'You have received 50 stars for completing your profile.',
          ),
          showCloseButton: true,
          buttons: [{ label: text('Zu den Prämien', 'To the rewards') }, { type: 'link', label: text('Später', 'Later') }],
        },
        position,
      ),
    )
  // The spinner is given no callback for closing, unlike the full page, so a timer has to end it.
  const openSpinner = () => {
    setOpen('spinner')
    // close resets the shared state whatever it holds at that moment, here 1500 ms after the
    // press.
    setTimeout(close, SPINNER_MS)
  }
  const pageTitle = text('Filiale wählen', 'Choose a shop')
  // The row at the end imitates a header with a fixed height of 64 and the background colour of
  // the navigation bar, so that the items appear on the colour they are meant for.
  return (
    <View style={{ gap: 12 }}>
      <VrelButton testID="components.dialog" onPress={() => openDialog('middle')}>
        <Text>{text('Dialog', 'Dialog')}</Text>
      </VrelButton>
      <VrelButton testID="components.dialogBelow" onPress={() => openDialog('bottom')}>
        <Text>{text('Dialog von unten', 'Dialog from below')}</Text>
      </VrelButton>
      <VrelButton testID="components.fullScreenModal" onPress={() => setOpen('page')}>
        <Text>{text('Ganze Seite', 'Full screen')}</Text>
      </VrelButton>
      <VrelButton testID="components.fullScreenSpinner" onPress={openSpinner}>
        <Text>{text('Warten', 'Wait')}</Text>
      </VrelButton>
      <FullScreenModalWrapper isModalVisible={open === 'page'} closeModal={close} navBarTitle={pageTitle} shouldShowShadow>
        <Text styleName="md-gutter">{text('Hausröstung Mitte', 'House blend Mitte')}</Text>
      </FullScreenModalWrapper>
      <FullScreenSpinner visible={open === 'spinner'} />
      <Row
        styleName="space-between"
        style={{ height: 64, backgroundColor: variable('brivola.navigation.navBarBackground') }}
        testID="components.headerItems"
      >
        <GenericNavigationBarItem nodeName="TextNode" text={text('Alle löschen', 'Delete all')} action={doNothing} />
        <GenericNavigationBarItem
          nodeName="IconNode"
          iconName="search"
          iconRestProps={{ defaultIcon: 'search' }}
          text={text('Suche', 'Search')}
          action={doNothing}
        />
        <GenericNavigationBarItem nodeName="PointsNode" action={doNothing} />
        <GenericNavigationBarItem nodeName="CountryFlagNode" countryCode="AT" action={doNothing} />
      </Row>
    </View>
  )
}
