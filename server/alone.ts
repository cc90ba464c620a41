/** What fails here does so alone: raised outside of a request it would end the process, and everybody's connection with it. */
export const alone =
  <A extends unknown[]>(handle: (...sent: A) => void) =>
  (...sent: A): void => {
    try {
      handle(...sent)
    } catch (error) {
      console.error(error)
    }
  }
