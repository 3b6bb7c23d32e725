/*
 * Creates random UUIDs and hexadecimal SHA-256 hashes with Node's crypto module.
 */
import { createHash, randomUUID } from 'node:crypto'

export const randomId = (): string => randomUUID()
export const sha256 = async (text: string): Promise<string> => createHash('sha256').update(text).digest('hex')
