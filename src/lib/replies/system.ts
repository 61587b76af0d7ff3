export type SystemReplies = Record<never, never>;
