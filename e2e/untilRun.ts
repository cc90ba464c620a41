import type { Page } from '@playwright/test'

/** Until a part of the page that comes in a quiet moment is there. It is fetched as a mere file before it is run. */
export const untilRun = (page: Page, part: string) =>
  page.waitForFunction((part) => {
    const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    return loads.some(({ name, initiatorType }) => name.includes(part) && initiatorType !== 'fetch')
  }, part)
