import './app/register'

export { brivola } from './app/texts'
