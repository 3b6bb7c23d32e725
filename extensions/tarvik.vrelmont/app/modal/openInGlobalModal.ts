import { modalQueueAdd } from './modalQueue'

const card = { maxHeight: '80%', flex: 0, flexGrow: 0 }

const places = {
  middle: {
    style: { modal: { justifyContent: 'center', margin: 0 }, container: { ...card, borderRadius: 8, marginHorizontal: 15 } },
  },
  bottom: {
    animationIn: 'slideInUp',
    animationOut: 'slideOutDown',
    style: {
      modal: { justifyContent: 'flex-end', margin: 0 },
      container: { ...card, borderTopLeftRadius: 15, borderTopRightRadius: 15 },
    },
  },
}

/** Asks for a registered dialog, above whatever the app shows. The caller dispatches it. */
export const openInGlobalModal = (componentName: string, componentProps?: Record<string, any>, position: string = 'middle') =>
  modalQueueAdd({
    componentName,
    componentProps,
    modalProps: {
      propagateSwipe: true,
      shouldShowNavBar: false,
      avoidKeyboard: true,
      ...(position === 'bottom' ? places.bottom : places.middle),
    },
  })
