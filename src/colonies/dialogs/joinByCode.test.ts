/*
 * Covers what `inviteCodeIn` takes from pasted text: spaces, host, fragment and trailing slash
 * fall away, `%5F` decodes to an underscore, and a lone slash gives ''.
 */
import { expect, test } from 'vitest'
import { inviteCodeIn } from './joinByCode'

test.each([
  ['  ABC123 ', 'ABC123'],
  ['https://q.test/messages?invite=ABC123&event=evt_1', 'ABC123'],
  ['https://q.test/channels/hub_1/ch_1?activity=chess&invite=hub%5F1#top', 'hub_1'],
  ['https://q.test/invite/ABC123/?from=chat', 'ABC123'],
  ['https://q.test/template/tpl-x9', 'tpl-x9'],
  ['https://q.test/?template=tpl-x9', 'tpl-x9'],
  [' / ', ''],
])('the code in %s', (text, code) => expect(inviteCodeIn(text)).toBe(code))
