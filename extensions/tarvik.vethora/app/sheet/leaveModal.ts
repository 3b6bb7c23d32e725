import { include, type Style, variable } from '@app/kit'

/** The question whether a customer really wants to leave a group or the leaderboard. */
export const leaveModal = (): Style => ({
  modalContainer: { [include]: ['modalContainer'] },
  modalInnerContainer: { [include]: ['modalInnerContainer'] },
  modalTitle: { marginTop: 25, color: variable('modalTextColor') },
  leaveButton: {
    marginTop: 30,
    width: '60%',
    marginLeft: -15,
    color: variable('modalBackgroundColor'),
    textAlign: 'center',
  },
})
