import './app/register'

export { middleware } from './app/middleware'
