import { createElement, type ReactElement } from 'react'

type MakeElement = (tag: string, props: Record<string, any>, options: object) => ReactElement

const makeElement: MakeElement = require('react-native-web/dist/exports/createElement').default
const createDOMProps: (tag: string, props: object, options: object) => object =
  require('react-native-web/dist/modules/createDOMProps').default

/**
 * A text whose direction the browser finds out tells nothing inside about it; the library's own version would wrap it twice to
 * do so. Headings and the like, which have tags of their own, stay with the library.
 */
const textElement: MakeElement = (tag, props, options) =>
  props.dir === 'auto' && !props.role && !props.accessibilityRole
    ? createElement(tag, createDOMProps(tag, props, options))
    : makeElement(tag, props, options)

export default textElement
