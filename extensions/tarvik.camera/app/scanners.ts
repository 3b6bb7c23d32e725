// Everything that needs the camera, in one file that is loaded on demand.

export { CodeCamera, PhotoCamera } from './cameras'
export { QRCodeScanner } from './QRCodeScanner'
export { default as QRCodeScannerScreen } from './QRCodeScannerScreen'
export { ScanExplanation } from './ScanExplanation'
