import { media } from './addresses'

const font = (id: string, name: string, isDefault: boolean, family = name) => ({
  type: 'brivola.core.fonts',
  id,
  attributes: {
    name,
    default: isDefault,
    fileUrl: `${media}/fonts/${family}-Regular.ttf`,
    boldFileUrl: `${media}/fonts/${family}-Bold.ttf`,
    italicFileUrl: `${media}/fonts/${family}-Italic.ttf`,
    boldItalicFileUrl: `${media}/fonts/${family}-BoldItalic.ttf`,
  },
})

export const fonts = [
  font('Rubik-Regular', 'Rubik-Regular', true, 'Rubik'),
  font('NotoSans', 'NotoSans', true),
  font('NotoSerif', 'NotoSerif', true),
  font('a4d0c1b27e5f4830916c2a01', 'OpenSans', false),
  font('a4d0c1b27e5f4830916c2a02', 'Lato', false),
]
