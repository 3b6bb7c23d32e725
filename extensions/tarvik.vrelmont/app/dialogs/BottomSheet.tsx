export { PlainSheet as BottomSheet } from 'tarvik.core-ui/app/bottomSheet/BottomSheet'
