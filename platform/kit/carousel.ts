export { Carousel } from './components/Carousel'
