/** Copies properties the browser's own way. What the library's build step put in its place describes and defines every single one. */
export default Object.assign
