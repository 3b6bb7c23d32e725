// One file for all: the scanner is the camera with an explanation above it.

export { CodeCamera, PhotoCamera } from './cameras'
export { QRCodeScanner } from './QRCodeScanner'
export { default as QRCodeScannerScreen } from './QRCodeScannerScreen'
export { ScanExplanation } from './ScanExplanation'
