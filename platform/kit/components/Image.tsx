import { bindStyle } from '../style/bindStyle'
import { Picture } from './Picture'
import { type PictureProps, transformed } from './pictureProps'

export const Image = bindStyle('brivola.ui.Image')((props: PictureProps) => <Picture {...transformed(props)} />)
