import { act, renderHook } from '@testing-library/react'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { apiClient, shareAnswers } from './http'
import { fakeService } from './testing/fakeService'
import { useLoad } from './useLoad'

test('an answer that was asked for before something happened never lies over it', async () => {
  const answers: ((list: string[]) => void)[] = []
  const { result } = renderHook(() => {
    const [list, setList] = useState<string[]>([])
    const onChange = useLoad('pins', async (isCurrent) => {
      const answer = await new Promise<string[]>((resolve) => answers.push(resolve))
      if (isCurrent()) setList(answer)
    })
    const add = (one: string) => {
      onChange()
      setList((now) => [one, ...now])
    }
    return { list, add }
  })

  act(() => result.current.add('new'))
  await act(async () => answers[0]?.([]))
  expect(result.current.list).toEqual(['new'])

  await act(async () => answers[1]?.(['new', 'old']))
  expect(result.current.list).toEqual(['new', 'old'])

  act(() => result.current.add('newest')) // nothing is on its way: what is here holds
  expect(result.current.list).toEqual(['newest', 'new', 'old'])
  expect(answers).toHaveLength(2)
})

test('while the page starts, what is loaded again is asked for anew', async () => {
  const { sent } = fakeService({ 'GET /v1/roles': [] })
  const end = shareAnswers()
  const load = async () => void (await apiClient.get('/v1/roles'))
  const show = (occasion: string) => renderHook((latest) => useLoad(latest, load), { initialProps: occasion })
  const { rerender } = show('opened')
  show('opened elsewhere')
  expect(sent).toHaveLength(1)
  await act(async () => rerender('a role has changed'))
  expect(sent).toHaveLength(2)
  end()
})
