import { render } from '@testing-library/react-native'
import { PdfPage } from 'brivola.web-view/app/PdfPage'
import { PageFile } from './PageFile'

// The phone's PDF viewer can't be loaded in tests.
jest.mock('brivola.web-view/app/PdfPage', () => ({ PdfPage: jest.fn(() => null) }))

beforeEach(() => jest.clearAllMocks())

test.each([
  ["a page's PDF file opens even if its name ends with .PDF", 'https://dorva.example/MENU.PDF', true],
  ["a page's file isn't opened if it is no PDF", 'https://dorva.example/menu.docx', false],
])('%s', (_, url, opens) => {
  jest.spyOn(console, 'warn').mockImplementation()
  render(<PageFile url={url} />)
  expect(PdfPage).toHaveBeenCalledTimes(opens ? 1 : 0)
})
