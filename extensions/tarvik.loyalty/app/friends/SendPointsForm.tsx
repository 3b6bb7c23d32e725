import { type Busy, useBusy, useOnce } from '@app/framework'
import { Spinner, Text, Title, View, variable } from '@app/kit'
import { isBusy, isError, isValid } from '@app/resources'
import { getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent, useState } from 'react'
import { shallowEqual } from 'react-redux'
import { fetchCustomerRelationship } from 'tarvik.auth/app/state/requests'
import { AmountPicker } from 'tarvik.core-ui/app/buttons/AmountPicker'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { formatNumberWithLocale } from 'tarvik.vrelmont/app/texts/formats'
import { ask } from '../rewards/ask'
import { reloadInBackground } from '../state/performReload'
import { fetchSendPointsList } from '../state/requests'
import { getSentPoints } from '../state/selectors'
import { t } from '../texts'
import { findUnseenGiftLinks, type GiftLink, isSending, sendPoints, waitForSending } from './giftLinks'
import { alertSendPointsError, checkAmount, getErrorText, getLimits } from './sendPoints'
import { offerLink, shareSendPointsLink } from './sentLinks'

const question = () => ({
  title: t('sendPointsScreen.confirmDialog.title'),
  text: t('sendPointsScreen.confirmDialog.text'),
  confirm: t('sendPointsScreen.confirmDialog.confirm'),
  cancel: t('sendPointsScreen.confirmDialog.cancel'),
})

/** Returns the typed amount, whether it can be sent, and the function that sends it. */
function useSendPoints(balance: number) {
  const dispatch = useDispatch()
  const limits = useSelector(getLimits, shallowEqual)
  const [typed, setTyped] = useState<string>()
  // With a key, the busy state survives when the customer leaves the screen and returns, so that they can't send points twice.
  const sending = useBusy('sendPoints')
  const { isBusy, run } = sending
  useShowUnseenGiftLinks(sending)

  const text = typed ?? String(Math.min(balance, limits.minPointsToSend))
  const amount = Number(text)

  const send = (pressedAt: number) =>
    run(async () => {
      const { sent, code, message, isUnclear, isDelivered } = await dispatch(sendPoints(amount, pressedAt))
      dispatch(reloadInBackground())
      const list = dispatch(fetchSendPointsList()).catch(() => undefined)
      // Doesn't wait for the share sheet: iPhones don't always report that it was closed.
      if (sent) void shareSendPointsLink(sent)
      else if (!isDelivered)
        alertSendPointsError(isUnclear ? t('sendPointsScreen.error.maybeSent') : (message ?? getErrorText(code, limits)))
      await list
    })

  function press() {
    const problem = checkAmount(amount, balance, limits)
    if (problem) return alertSendPointsError(getErrorText(problem, limits))
    const pressedAt = Date.now()
    ask(question(), () => send(pressedAt))
  }
  return { limits, text, setTyped, isBelowMinimum: amount < limits.minPointsToSend, isBusy, press }
}

/**
 * Shows links for sent points that the customer hasn't seen yet, for example because the response was lost or the page was
 * reloaded.
 */
function useShowUnseenGiftLinks({ isBusy, run }: Busy) {
  const dispatch = useDispatch()
  const transfers = useSelector(getSentPoints)

  function showLinks(links: GiftLink[]) {
    if (links.length) dispatch(reloadInBackground())
    for (const link of links) offerLink(link)
  }
  useOnce(async () => {
    if (await dispatch(isSending)) run(async () => showLinks(await dispatch(waitForSending)))
  })
  // Does nothing while points are being sent: their link is shown afterwards.
  const find = useEffectEvent((loaded: typeof transfers) => void dispatch(findUnseenGiftLinks(loaded)).then(showLinks))
  useEffect(() => {
    if (!isBusy) find(transfers)
  }, [transfers, isBusy])
}

/** Styles that centre the number and its unit, close to each other. */
const field = () => ({
  container: { flex: 0, height: 50, alignSelf: 'center' },
  input: { width: 70, textAlign: 'right', color: variable('text.color') },
  suffixComponentWrapper: { flex: 0, marginLeft: 8 },
})

/**
 * Lets the customer send points to a friend. The form appears once their balance is loaded, because before that it would say "0
 * points".
 */
export function SendPointsForm() {
  const dispatch = useDispatch()
  const relationship = useSelector(getCustomerRelationship)
  const isKnown = isValid(relationship) || relationship.points !== undefined
  const load = () => void dispatch(fetchCustomerRelationship()).catch(() => undefined)
  useOnce(() => {
    if (!isKnown) load()
  })
  if (isKnown) return <AmountForm balance={relationship.points ?? 0} />
  return isError(relationship) && !isBusy(relationship) ? (
    <LoadFailure isPart onRetry={load} />
  ) : (
    <Spinner styleName="xl-gutter" />
  )
}

function AmountForm({ balance }: { balance: number }) {
  const { limits, text, setTyped, isBelowMinimum, isBusy, press } = useSendPoints(balance)
  return (
    <View styleName="h-center lg-gutter">
      <Title styleName="h-center" style={{ fontSize: 20, lineHeight: 26 }}>
        {t('sendPointsScreen.title')}
      </Title>
      <Text styleName="h-center md-gutter-vertical">{t('sendPointsScreen.text')}</Text>
      <Text styleName="h-center bold-font md-gutter-vertical">{t('sendPointsScreen.input.label')}</Text>
      <AmountPicker
        testID="sendPoints.amount"
        accessibilityLabel={t('sendPointsScreen.input.label')}
        amount={text}
        max={balance}
        onChangeAmount={setTyped}
        suffixComponent={<Text>{t('sendPointsScreen.input.points')}</Text>}
        style={field()}
      />
      <Text styleName="h-center md-gutter-vertical">
        {t('sendPointsScreen.input.caption', { count: balance, points: formatNumberWithLocale(balance) })}
      </Text>
      <VrelButton testID="sendPoints.send" disabled={isBelowMinimum} loading={isBusy} onPress={press}>
        {t('sendPointsScreen.button')}
      </VrelButton>
      {isBelowMinimum && (
        <Text testID="sendPoints.hint" styleName="h-center md-gutter-top">
          {getErrorText('BELOW_MINIMUM_REQUIRED', limits)}
        </Text>
      )}
    </View>
  )
}
