/*
 * Builds the HTML of a local sign-in page. accountList and codeForm each make the inner part, and
 * identityPage wraps what it is given in the document with its styles. The forms have no action,
 * so they post back to the address that showed them, and only the fields sent differ: a name, an
 * account, an account with a code, or nothing. Strings put into an html template are escaped,
 * while nested html pieces go in as markup.
 */
import { html } from 'hono/html'
import type { Account } from './store/rows'

/**
 * What one button of the list needs. When avatar is null, the first letter of the name takes the
 * picture's place.
 */
type Listed = Pick<Account, 'id' | 'username' | 'state'> & { name: string; avatar: string | null }
type Markup = ReturnType<typeof html>

/** Stands in for an identity provider: plain forms, no script. */
export const identityPage = (content: Markup) => html`<!doctype html>
<html lang="id">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <link rel="icon" href="/icon-32.png" />
  <title>Masuk · Quorvane</title>
  <style>
    :root { color-scheme: dark; font: 15px/22px system-ui, sans-serif; background: #000; color: #e7e9ea }
    body { max-width: 400px; margin: 0 auto; padding: 48px 20px }
    h1 { font-size: 22px; line-height: 28px; margin: 0 0 4px }
    p { margin: 0 0 24px; color: #9aa0a6 }
    #problem { margin: 0 0 16px; color: #ff9d94 }
    form { display: grid; gap: 4px }
    div { display: flex; gap: 8px; margin-bottom: 20px }
    input { flex: 1; min-width: 0; padding: 10px 12px; border: 1px solid #3a3d42; border-radius: 8px; background: #131417; color: inherit; font: inherit }
    button { display: flex; align-items: center; gap: 12px; min-height: 44px; padding: 6px 12px; border: 0; border-radius: 8px; background: none; color: inherit; font: inherit; text-align: left; cursor: pointer }
    button:hover { background: #ffffff14 }
    div button { background: #0a66e0; color: #fff; font-weight: 600 }
    div button:hover { background: #0958c4 }
    :focus-visible { outline: 2px solid #6db0ff; outline-offset: 2px }
    img, i { flex: none; width: 32px; height: 32px; border-radius: 50%; background: #2b2e33; font: 600 12px/32px system-ui; text-align: center }
    span { margin-left: auto; color: #9aa0a6; font-size: 13px }
  </style>
  <h1>Masuk ke Quorvane</h1>
  ${content}
</html>`

export const accountList = (accounts: Listed[]): Markup => html`
  <p>Halaman ini menggantikan penyedia identitas di komputer ini. Tulis nama baru atau pilih sebuah akun.</p>
  <form method="post">
    <div><input name="name" aria-label="Nama kamu" placeholder="Nama kamu" maxlength="60" autofocus /><button>Masuk</button></div>
  </form>
  <form method="post">
    ${accounts.map(
      ({ id, name, username, avatar, state }) => html`<button name="account" value="${id}">
        ${avatar ? html`<img src="${avatar}" alt="" />` : html`<i>${name.slice(0, 1)}</i>`}${name}<span>${state === 'disabled' ? 'Dinonaktifkan' : `@${username}`}</span>
      </button>`,
    )}
  </form>`

/** `wrong`: the code before was, and the next one has to wait for so many minutes. */
export const codeForm = ({ id, username }: Pick<Account, 'id' | 'username'>, wrong?: { waits: number }): Markup => html`
  <p>Tulis kode dari aplikasi autentikator @${username}, atau sebuah kode cadangan.</p>
  <form method="post">
    ${wrong && html`<p id="problem">${wrong.waits ? waiting(wrong.waits) : 'Kode ini salah atau sudah dipakai.'}</p>`}
    <input type="hidden" name="account" value="${id}" />
    <div>
      <input name="code" aria-label="Kode" aria-describedby="problem" placeholder="000000" maxlength="40" autocomplete="one-time-code" autocapitalize="characters" spellcheck="false" required autofocus />
      <button>Masuk</button>
    </div>
  </form>
  <form method="post"><button>Pilih akun lain</button></form>`

/**
 * codeForm calls this only when waits isn't 0. With 0 it shows the plain message for a wrong or
 * used code, and with 5 this text says 5 menit.
 */
const waiting = (minutes: number): string =>
  `Terlalu banyak kode salah. Coba lagi dalam ${minutes} menit. Tanpa menunggu: tulis kode cadangan, atau dua kode berturut-turut dari aplikasi sekaligus.`
