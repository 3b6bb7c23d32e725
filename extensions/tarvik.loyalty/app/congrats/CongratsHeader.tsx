/*
 * Draws the title and the paragraphs that congratulation picks for a response, a shop or a
 * notification.
 */
import { Text, Title } from '@app/kit'
import type { EventAnswer, Shop } from '../records'
import { congratulation } from './congratsTexts'

interface CongratsHeaderProps {
  responseJson?: EventAnswer
  shop?: Shop | null
  notificationTitle?: string
  notificationMessage?: string
  style: any
}

/**
 * The rest parameter gathers notificationTitle and notificationMessage for congratulation. A new
 * prop must be named before it, or it ends up in that object too.
 */
export function CongratsHeader({ responseJson, shop, style, ...notification }: CongratsHeaderProps) {
  const { title, texts } = congratulation(responseJson, shop, notification)
  return (
    <>
      <Title testID="congrats.title" accessibilityRole="header" style={style.congratsTitle}>
        {title}
      </Title>
      {texts.map(text => (
        <Text key={text} style={style.congratsText}>
          {text}
        </Text>
      ))}
    </>
  )
}
