// Pictures are handed to the kit as the bundler gives them.
declare module '*.png' {
  const source: number
  export default source
}
declare module '*.jpg' {
  const source: number
  export default source
}
