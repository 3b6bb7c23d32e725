export interface CodePictureProps {
  /** Tells screen readers where the code is, so that customers know what to show at the till. */
  name: string
  width: number
  height: number
  /** The drawn area, in units of `drawing`: left, top, width and height. It is stretched to the picture's size. */
  area: [number, number, number, number]
  /** The dark parts of the code, as an SVG path. */
  drawing: string
  color?: string
  /** By default, the picture is transparent. */
  backgroundColor?: string
}
