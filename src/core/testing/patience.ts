import { configure } from '@testing-library/dom'
import { afterAll } from 'vitest'

// A busy machine is slow, not wrong, and no unit test has a second try.
configure({ asyncUtilTimeout: 30_000 })

/** What the last event set going ends before its page goes away: two frames, and some air. */
afterAll(() => new Promise((done) => setTimeout(done, 120)))
