/** Texts that hold one of these are refused where a colony blocks severe profanity. */
export const fixedProfanityWords = ['anjing', 'babi', 'bangsat', 'goblok', 'kontol', 'memek', 'fuck', 'shit', 'bitch']
