import { type Dispatch, entry, find, readList, type State, storage } from '@app/resources'
import { filteredCollection } from 'brivola.cms/app/state'
import { combineReducers } from 'redux'
import { NEWS_SCHEME } from './names'

export interface Article {
  id: string
  title?: string | null
  image?: { url?: string | null } | null
  newsAuthor?: string | null
  timeUpdated?: string | null
  /** Contains HTML. */
  body?: string | null
  link?: string | null
}

export const reducer = combineReducers({ news: storage(NEWS_SCHEME), latestNews: filteredCollection(NEWS_SCHEME) })

/** Returns all lists of articles, by filter. */
export const getLatestNews = (state: State): ReturnType<typeof reducer>['latestNews'] => state['tarvik.news'].latestNews

export const getNewsByKey = (state: State, key = 'filter_none'): Article[] =>
  readList<Article>(entry(getLatestNews(state), key), state)

export const fetchNews =
  (query: Record<string, unknown> = {}) =>
  (dispatch: Dispatch) =>
    dispatch(find(NEWS_SCHEME, '', { query: { ...query, type: NEWS_SCHEME } }))
