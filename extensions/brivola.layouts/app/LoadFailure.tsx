export { LoadFailure } from 'brivola.application/app/LoadFailure'
