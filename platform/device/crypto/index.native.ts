import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto'

/** A UUID of version 4. */
export const randomId = (): string => randomUUID()

/** The SHA-256 digest of the text, as hexadecimal digits. */
export const sha256 = (text: string): Promise<string> => digestStringAsync(CryptoDigestAlgorithm.SHA256, text)
