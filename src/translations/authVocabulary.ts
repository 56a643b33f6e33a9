export const authVocabulary: Record<string, string> = {};
