import { storage } from '@app/resources'
import { cmsCollection } from 'brivola.cms/app/state'
import { combineReducers } from 'redux'
import { ext } from './names'

export const PAGE_SCHEMA = ext('Page')

export const reducer = combineReducers({ pageInfo: storage(PAGE_SCHEMA), allPage: cmsCollection(PAGE_SCHEMA) })
