/**
 * The sample client lives on the development server, which puts its real addresses in place of these when it serves
 * the document. A client's build names his own hosts here.
 */
export const api = 'http://localhost:4180'
export const outside = 'http://localhost:4181'
export const media = `${api}/media`
