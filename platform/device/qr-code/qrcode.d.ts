declare module 'qrcode' {
  /** The code's modules, row by row. 1 is dark. */
  export function create(text: string, options: { errorCorrectionLevel: string }): { modules: { size: number; data: Uint8Array } }
}
