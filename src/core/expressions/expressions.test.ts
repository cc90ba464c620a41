/*
 * Looks on disk, under `public` in the working directory, for the pictures that `gifs` names; a
 * failure lists the missing paths.
 */
import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { fallbackGifs, gifCategories } from './gifs'

test('every picture that is offered comes with the page', () => {
  const pictures = [...fallbackGifs.flatMap(({ url, previewUrl }) => [url, previewUrl]), ...gifCategories.map(({ coverUrl }) => coverUrl)]
  expect(pictures.filter((picture) => picture && !existsSync(`public${picture}`))).toEqual([])
})
