// An imported picture is a number: its id in the bundle. Pass it to an image as `source`.
declare module '*.png' {
  const source: number
  export default source
}
declare module '*.jpg' {
  const source: number
  export default source
}
