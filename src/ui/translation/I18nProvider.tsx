/*
 * Holds the reader's language and gives everything below it a translator that fits this language
 * and the chosen form of the time. A new language passes through one path, whether it was chosen
 * here or in another tab: its texts are loaded first, and only then does the state change and
 * render the page anew. The choice lies in the storage, which is how other tabs learn of it, and
 * the document's `lang` follows the state.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { readItem, writeItem } from '@/core/storage'
import { useTimeFormat } from '@/core/timeFormat'
import { untilLoaded } from '../untilLoaded'
import './refusals/texts'
import { loadTexts } from './defineTexts'
import { translatorFor } from './translate'
import { I18nContext } from './useTranslation'

/**
 * Whatever isn't exactly `en`, including nothing stored at all, counts as Indonesian.
 */
const readLocale = () => (readItem('quorvane_locale') === 'en' ? 'en' : 'id')

export function I18nProvider({ children }: { children: ReactNode }) {
  // The function itself is handed over, so the storage is read only for the first render. Nothing
  // here loads the texts of that first language: `loadTexts` has to have run before for a reader
  // of English.
  const [locale, showLocale] = useState(readLocale)
  // Subscribing here is what renders the provider again when the form changes, and so builds a new
  // `t` for it.
  const timeFormat = useTimeFormat()

  useEffect(() => {
    // Tells the browser and screen readers which language the page is in, for hyphenation and
    // pronunciation among others.
    document.documentElement.lang = locale === 'en' ? 'en' : 'id'
  }, [locale])

  const show = async (name: string) => {
    // Must stay before the change of state: the other way round, texts not yet loaded would first
    // show in their source language. If this fails, the old language stays on the screen.
    await untilLoaded(() => loadTexts(name))
    showLocale(name)
  }
  const setLocale = (name: string) => {
    // Stored before anything loads, so the choice outlasts a reload in the meantime. The promise
    // that is returned settles once the language has been handed to the state.
    writeItem('quorvane_locale', name)
    return show(name)
  }

  // Reads the storage anew instead of trusting the event's value, so a removed entry falls back to
  // Indonesian like any other. Changes to other keys are ignored.
  const onOtherTab = useEffectEvent(({ key }: StorageEvent) => key === 'quorvane_locale' && show(readLocale()))
  useEffect(() => {
    // One and the same function is added and removed, so unmounting leaves no listener behind.
    // `onOtherTab` sees the latest render even though the effect runs only once, which is why it
    // isn't among the dependencies.
    const follow = (event: StorageEvent) => void onOtherTab(event)
    window.addEventListener('storage', follow)
    return () => window.removeEventListener('storage', follow)
  }, [])

  // The value is a new object at each render of the provider, so whoever reads the context renders
  // along with it.
  return <I18nContext value={{ locale, setLocale, t: translatorFor(locale, timeFormat) }}>{children}</I18nContext>
}
