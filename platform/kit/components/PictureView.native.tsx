export { Image as PictureView } from 'react-native'
