import { storage } from '@app/resources'
import { cmsCollection } from 'brivola.cms/app/state'
import { combineReducers } from 'redux'
import { ext } from './names'

export const ABOUT_SCHEMA = ext('About')

export const reducer = combineReducers({ aboutInfo: storage(ABOUT_SCHEMA), allAbout: cmsCollection(ABOUT_SCHEMA) })
