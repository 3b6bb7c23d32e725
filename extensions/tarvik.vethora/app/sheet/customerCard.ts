import { type Entries, include, variable } from '@app/kit'

const card = { borderRadius: 8, borderWidth: 0, flex: 0 }
const cardPicture = { [include]: ['fillParent'], borderRadius: 16 }

/** Styles of the customer's card and the code scanner. Some colours are fixed, because they match the pictures behind them. */
export const customerCardEntries = {
  'tarvik.loyalty-card.VrelmontCustomerCard': () => ({
    bgImage: cardPicture,
    container: card,
    labelText: { color: 'black', fontSize: 16 },
    front: { flex: 1, padding: 20 },
    back: { flex: 1 },
    row: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
    buttonText: { color: variable('backgroundColor') },
  }),
  'tarvik.loyalty-card.CustomerCard': () => ({
    backgroundImage: cardPicture,
    container: { ...card, position: 'relative' },
    labelText: { color: '#000000' },
    barCode: {
      alignSelf: 'stretch',
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: 'black',
      paddingVertical: 10,
    },
  }),
  'tarvik.camera.QRCodeScanner': () => ({
    cameraContainer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    // The picture is black and would be invisible on a dark background.
    cameraFocusFrame: { width: 200, height: 200, resizeMode: 'contain', tintColor: 'white' },
    overlay: {
      position: 'absolute',
      top: 0,
      left: 0,
      right: 0,
      padding: 16,
      backgroundColor: 'rgba(0,0,0,0.4)',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
    scanScreenMessage: { fontSize: 14, color: 'white', textAlign: 'center' },
  }),
} satisfies Entries
