import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { type Font, parse } from 'opentype.js'
import { clientFolder } from '../../../app/build/client'
import type { Props } from '../types'

export const fontFolder = join(clientFolder, 'fonts')

interface Face {
  name: string
  family: string
  isBold: boolean
  isItalic: boolean
  font: Font
  advances: Map<string, number>
}

/** A piece of text with a single style. */
export interface Run {
  text: string
  style: Props
}

interface Line {
  width: number
  height: number
  parts: (Run & { x: number; width: number })[]
}

const emptyLine = (): Line => ({ width: 0, height: 0, parts: [] })

/** Measures texts and breaks lines with the app's own fonts. The result is close to that of real phones, but not identical. */
export class Fonts {
  /** Font families that the app uses but the phone doesn't have. A real phone would show its default font. */
  readonly missing = new Set<string>()
  readonly faces: Face[]
  private readonly fallback: Face

  constructor(
    private readonly platform: 'ios' | 'android',
    /** The customer's font scale: 2 doubles the size of letters. */
    private readonly letters = 1,
  ) {
    const files = readdirSync(fontFolder).filter(name => name.endsWith('.ttf'))
    this.faces = files.map(file => this.read(file))
    this.fallback = this.faces.find(face => face.name === 'OpenSans-Regular') ?? this.faces[0]
  }

  private read(file: string): Face {
    const { buffer, byteOffset, byteLength } = readFileSync(join(fontFolder, file))
    const font = parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer)
    const name = file.replace('.ttf', '')
    // iOS uses the names inside the font file, Android the names in the app's configuration.
    const names = (font.names as any).windows ?? font.names
    const family = this.platform === 'ios' ? names.fontFamily.en : name.split('-')[0]
    return { name, family, isBold: /Bold/.test(name), isItalic: /Italic/.test(name), font, advances: new Map() }
  }

  faceOf({ fontFamily, fontWeight, fontStyle }: Props): Face {
    if (!fontFamily) return this.fallback
    const exact = this.platform === 'ios' && this.faces.find(face => face.name === fontFamily)
    if (exact) return exact
    const isBold = fontWeight === 'bold' || Number(fontWeight) >= 600
    const isItalic = fontStyle === 'italic'
    const face = this.faces.find(one => one.family === fontFamily && one.isBold === isBold && one.isItalic === isItalic)
    if (!face) this.missing.add(fontFamily)
    return face ?? this.fallback
  }

  /** Returns the factor by which a text grows with the customer's font scale. */
  private growthOf({ allowFontScaling, maxFontSizeMultiplier: most }: Props): number {
    if (allowFontScaling === false) return 1
    return most >= 1 ? Math.min(this.letters, most) : this.letters
  }

  sizeOf = (style: Props) => (Number(style.fontSize) || 14) * this.growthOf(style)
  spacingOf = (style: Props) => (Number(style.letterSpacing) || 0) * this.growthOf(style)

  private widthOf(text: string, style: Props): number {
    const { advances, font } = this.faceOf(style)
    let units = 0
    for (const letter of text) {
      if (!advances.has(letter)) advances.set(letter, font.charToGlyph(letter).advanceWidth ?? 0)
      units += advances.get(letter)!
    }
    return (units / font.unitsPerEm) * this.sizeOf(style) + text.length * this.spacingOf(style)
  }

  lineHeightOf(style: Props): number {
    const { ascender, descender, unitsPerEm } = this.faceOf(style).font
    return Number(style.lineHeight) * this.growthOf(style) || ((ascender - descender) / unitsPerEm) * this.sizeOf(style)
  }

  /** Splits a word that is longer than a whole line. */
  private breakWord(word: string, style: Props, limit: number): string[] {
    const parts = ['']
    if (!word.trim() || this.widthOf(word, style) <= limit + 0.01) return [word]
    for (const letter of word) {
      const longer = parts.at(-1)! + letter
      if (parts.at(-1) && this.widthOf(longer, style) > limit) parts.push(letter)
      else parts[parts.length - 1] = longer
    }
    return parts
  }

  /** Breaks pieces of text into lines. */
  lay(runs: Run[], limit: number, { numberOfLines }: Props = {}) {
    const lines = [emptyLine()]
    for (const { text, style } of runs) {
      const height = this.lineHeightOf(style)
      for (const piece of text.match(/\n|[^\s]+|[^\S\n]+/g) ?? []) {
        let line = lines.at(-1)!
        if (piece === '\n') {
          line.height ||= height
          lines.push(emptyLine())
          continue
        }
        if (piece.trim() && line.parts.length && line.width + this.widthOf(piece, style) > limit + 0.01) {
          line = emptyLine()
          lines.push(line)
        }
        for (const [index, text] of this.breakWord(piece, style, limit).entries()) {
          if (index) {
            line = emptyLine()
            lines.push(line)
          }
          const width = this.widthOf(text, style)
          line.parts.push({ text, style, x: line.width, width })
          line.width += width
          line.height = Math.max(line.height, height)
        }
      }
    }
    for (const line of lines)
      while (line.parts.length > 1 && !line.parts.at(-1)!.text.trim()) line.width -= line.parts.pop()!.width
    if (lines.length > 1 && !lines.at(-1)!.parts.length) lines.pop()
    const shown = numberOfLines ? lines.slice(0, numberOfLines) : lines
    return {
      lines: shown,
      width: Math.max(...shown.map(line => line.width)),
      height: shown.reduce((sum, line) => sum + line.height, 0),
      isCut: shown.length < lines.length,
    }
  }
}
