import { type Id, isSameId } from '@app/resources'
import type { CustomUserField } from 'brivola.application/app/customer/types'
import { isPlaceholder } from '../state/readUserFields'
import type { Choice } from './Field'
import { plainAnswer } from './sentAnswers'

/** Returns whether an option stands for "nothing chosen". An empty string does, too: the server treats it as unanswered. */
export const isNoChoice = (value: unknown) => isPlaceholder(value) || value === ''

/** Finds the chosen option. `answer` is the option or its value. Some servers send numbers as texts. */
export const findChoice = <Option extends { value?: Id }>(options: Option[], answer: unknown): Option | undefined =>
  options.find(({ value }) => isSameId(value, plainAnswer(answer) as Id))

/** Returns the choices of one of the client's own fields. Invalid ones are dropped. */
export const choicesOf = (metadata: CustomUserField['metadata']): Choice[] =>
  Array.isArray(metadata?.choices) ? metadata.choices.filter(choice => typeof choice === 'object' && choice !== null) : []

/** Returns the choices that a form offers. If the field is required, leaves out those that don't count as an answer. */
export const offeredChoices = ({ metadata, required }: Pick<CustomUserField, 'metadata' | 'required'>): Choice[] =>
  choicesOf(metadata).filter(({ value }) => !required || !isNoChoice(value))
