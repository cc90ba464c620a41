/**
 * What a deployment sets, read when the page is built (see `.env.example`). Defaults are neutral: nothing here names an
 * outside service or holds a secret.
 */
const env = import.meta.env as Record<string, string | undefined>
const setting = (name: string, fallback = ''): string => env[`VITE_${name}`] ?? fallback

/** A list in JSON; one that can't be read is none. */
function listSetting<T>(name: string): T[] {
  try {
    const list: unknown = JSON.parse(setting(name, '[]'))
    return Array.isArray(list) ? list : []
  } catch {
    console.error(`VITE_${name} is no list in JSON`)
    return []
  }
}

export const settings = {
  /** Salt of the message keys. Texts can only be read with the value they were written with; without one nothing is encrypted. */
  e2eeKeySalt: setting('E2EE_KEY_SALT'),
  identityProviders: {
    google: { authorizeUrl: setting('GOOGLE_AUTHORIZE_URL'), clientId: setting('GOOGLE_CLIENT_ID') },
    microsoft: { authorizeUrl: setting('MICROSOFT_AUTHORIZE_URL'), clientId: setting('MICROSOFT_CLIENT_ID') },
    okta: { domain: setting('OKTA_DOMAIN'), clientId: setting('OKTA_CLIENT_ID') },
  },
  /** Pictures from this domain are placeholders, not faces. */
  stockPhotoDomain: setting('STOCK_PHOTO_DOMAIN'),
  /** Accounts of automatic tests stay out of the lists of people: what their names and usernames contain. */
  testAccounts: { name: setting('TEST_ACCOUNT_NAME'), username: setting('TEST_ACCOUNT_USERNAME') },
  /** Domain whose cookies a sign-out expires too, such as ".example.org". */
  cookieDomain: setting('COOKIE_DOMAIN'),
  /** Mail domain of the development accounts. */
  devMailDomain: setting('DEV_MAIL_DOMAIN', 'quorvane.test'),
  /** Mail addresses in messages: of people without one, behind the "@" of colony apps, and of the assistant. */
  mail: {
    unknownPerson: setting('UNKNOWN_PERSON_MAIL', 'anonymous@quorvane.test'),
    botDomain: setting('BOT_MAIL_DOMAIN', 'bots.quorvane.test'),
    assistant: setting('ASSISTANT_MAIL', 'tovik@quorvane.test'),
  },
  /** What the sample app that draws shows; without it one of the page's own pictures. */
  samplePicture: setting('SAMPLE_PICTURE'),
  /** Where the button for help leads. */
  docsPage: setting('DOCS_PAGE', '/help.html'),
  /** Origin of the generator that draws a picture for people without one; without it their initials stand there. */
  avatarOrigin: setting('AVATAR_ORIGIN'),
  gifOrigin: setting('GIF_ORIGIN'),
  gifKey: setting('GIF_KEY'),
  /** Named under every GIF in a conversation. */
  gifService: setting('GIF_SERVICE', 'Quorvane'),
  /** The site whose videos people watch together: its origin, its domains in pasted links, and where its pictures lie. */
  videoSite: {
    origin: setting('VIDEO_SITE_ORIGIN'),
    domain: setting('VIDEO_SITE_DOMAIN'),
    shortDomain: setting('VIDEO_SITE_SHORT_DOMAIN'),
    thumbnailOrigin: setting('VIDEO_THUMBNAIL_ORIGIN'),
  },
  /** Says what a linked video is called; finds videos by words. Without them only the sample videos are found. */
  videoLookupOrigin: setting('VIDEO_LOOKUP_ORIGIN'),
  videoSearchOrigin: setting('VIDEO_SEARCH_ORIGIN'),
  /** The charting service: the script that draws its chart, and its site. */
  charts: { script: setting('CHART_SCRIPT'), site: setting('CHART_SITE') },
  /** Origin of the workflow tool. */
  flowOrigin: setting('FLOW_ORIGIN'),
  /** Where other sites get a colony's widget: the service's public address, whatever address this page has. */
  widgetOrigin: setting('WIDGET_ORIGIN', 'https://quorvane.test'),
  /** How two people in a call find each other across networks. Whatever stands here can be read by anybody who opens the page. */
  callIceServers: listSetting<RTCIceServer>('CALL_ICE_SERVERS'),
  /** Messengers that take an invitation into a call. */
  shareOrigins: { whatsapp: setting('WHATSAPP_ORIGIN'), telegram: setting('TELEGRAM_ORIGIN') },
  /** The assistant's service, if another than the one it was made for: base address, key prefix, page where keys are made. */
  assistant: { apiBase: setting('AI_API_BASE'), keyPrefix: setting('AI_KEY_PREFIX'), keysPage: setting('AI_KEYS_PAGE') },
}
