/** Six words, each where it begins a word. The app's own check (src/lib/chatModeration.ts) knows the same. */
export const ABUSE = /\b(f\W*u\W*c\W*k|bitch|bastard)|(^|[^_\u0900-\u0963\u0966-\u097f])(मादरचोद|बहनचोद|चूतिया)/i;
