// Loaded together, because the scanner contains the camera.

export { CodeCamera, PhotoCamera } from './cameras'
export { QRCodeScanner } from './QRCodeScanner'
export { default as QRCodeScannerScreen } from './QRCodeScannerScreen'
export { ScanExplanation } from './ScanExplanation'
