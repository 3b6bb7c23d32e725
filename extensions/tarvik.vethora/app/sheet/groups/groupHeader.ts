import { type Style, variable } from '@app/kit'
import { sized } from '../../fonts/textStyle'
import { shadedBackground } from '../shadedRow'

export const membersText = () => ({ fontSize: variable('text.fontSize') * 0.8 })

/** A group's name, the number of its members and its button, above its details and its chat. */
export function groupHeader(): Style {
  const fontSize = variable('text.fontSize')
  return {
    headerContainer: {
      backgroundColor: shadedBackground(),
      paddingVertical: variable('mediumGutter'),
      paddingHorizontal: variable('largeGutter'),
    },
    title: sized(fontSize * 1.2),
    membersText: membersText(),
    button: { view: { marginTop: variable('mediumGutter') }, text: { fontSize } },
  }
}
