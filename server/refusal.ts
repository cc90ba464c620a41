/** Why a request isn't answered. Thrown, it undoes all that the request has written; answered, what it wrote stays. */
export class Refusal extends Error {
  constructor(
    readonly status: 400 | 401 | 403 | 404 | 409 | 410 | 413 | 422 | 429,
    message: string,
  ) {
    super(message)
  }
}

export const tooLarge = () => new Refusal(413, 'Kiriman ini terlalu besar.')

export const forbidden = (message = 'Kamu tidak punya izin untuk melakukan ini.') => new Refusal(403, message)

/** Says the same to strangers and to those whom somebody has blocked: nobody learns which of them they are. */
export const unreachable = () => forbidden('Orang ini membatasi siapa yang bisa menghubunginya.')
