/** What a new password needs. */
export const PASSWORD_RULES = [
  { key: 'len', test: (text: string) => text.length >= 8, en: 'At least 8 characters', hi: 'कम से कम 8 अक्षर' },
  {
    key: 'lower',
    test: (text: string) => /[a-z]/.test(text),
    en: 'One lowercase letter (a–z)',
    hi: 'एक छोटा अक्षर (a–z)',
  },
  {
    key: 'upper',
    test: (text: string) => /[A-Z]/.test(text),
    en: 'One uppercase letter (A–Z)',
    hi: 'एक बड़ा अक्षर (A–Z)',
  },
  { key: 'digit', test: (text: string) => /[0-9]/.test(text), en: 'One number (0–9)', hi: 'एक संख्या (0–9)' },
  {
    key: 'sym',
    test: (text: string) => /[^A-Za-z0-9]/.test(text),
    en: 'One symbol (! @ # $ …)',
    hi: 'एक चिह्न (! @ # $ …)',
  },
] as const;

export const isPasswordValid = (password: string | null | undefined): boolean =>
  PASSWORD_RULES.every(({ test }) => test(password ?? ''));
