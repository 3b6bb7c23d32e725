export { Video } from './components/Video'
