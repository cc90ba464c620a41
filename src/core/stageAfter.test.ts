import { expect, test } from 'vitest'
import { stageAfter } from './stageAfter'

test('everybody makes the same stage of the same events', () => {
  const started = stageAfter({ status: 'waiting', topic: '' }, { action: 'STAGE_START', topic: 'Merbabu', startedBy: 'ani' })
  expect(started).toEqual({ status: 'live', topic: 'Merbabu', speakers: ['ani'], raisedHands: [] })
  const asked = stageAfter(started, { action: 'STAGE_HAND_RAISE', userId: 'budi', isHandRaised: true })
  const calledUp = stageAfter(asked, { action: 'STAGE_SPEAKER_PROMOTE', userId: 'budi' })
  expect([asked.raisedHands, calledUp.speakers, calledUp.raisedHands]).toEqual([['budi'], ['ani', 'budi'], []])
  expect(stageAfter(calledUp, { action: 'STAGE_SPEAKER_DEMOTE', userId: 'ani' }).speakers).toEqual(['budi'])
  expect(stageAfter(calledUp, { action: 'STAGE_END' }).status).toBe('waiting')
})
