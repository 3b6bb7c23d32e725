import './wrappers/register'
import { AppInitQueue } from 'brivola.application/app/state/AppInitQueue'
import { ext } from './names'

// The navigation waits until it is known who is signed in.
AppInitQueue.addExtension(ext())
