export { noFacebook as facebook, noShareDialog as ShareDialog } from './unavailable'
