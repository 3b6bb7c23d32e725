// The bundler turns an imported picture into a number, which the kit's images accept as their source.
declare module '*.png' {
  const source: number
  export default source
}
declare module '*.jpg' {
  const source: number
  export default source
}
