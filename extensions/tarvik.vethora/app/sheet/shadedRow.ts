import { type Style, variable } from '@app/kit'
import { adaptColor } from '../colours/adaptColor'

/** The page's colour, clearly darker. */
export const shadedBackground = () => adaptColor(-0.45, variable('backgroundColor'))

/** A row that stands out from the page as a darker card. */
export const shadedRow = (): Style => ({
  flexDirection: 'row',
  alignItems: 'center',
  borderRadius: 6,
  backgroundColor: shadedBackground(),
  marginHorizontal: variable('mediumGutter'),
  padding: variable('mediumGutter'),
})

/** The same in a list of such rows. */
export const shadedListRow = (): Style => ({ ...shadedRow(), marginTop: variable('mediumGutter'), overflow: 'hidden' })
