export const en = {
  defaultPlaceholderMessage: 'The page can not be loaded',
  userPageNoPermissionErrorMessage: 'You have no permission to access this page',
  pagesListScreen: {
    dataFetchErrorMessage: 'Error occurred while fetching data. Please, try again later.',
    dataNotAvailable: 'There are no pages created. Stay tuned.',
  },
}
