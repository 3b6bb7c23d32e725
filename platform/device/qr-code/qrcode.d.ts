declare module 'qrcode' {
  /** Returns the squares of a QR code, row by row. 1 is dark. */
  export function create(text: string, options: { errorCorrectionLevel: string }): { modules: { size: number; data: Uint8Array } }
}
