/** What an admin is asked before a fraud investigation. */
export const INVESTIGATION = {
  title: 'Open fraud investigation?',
  message: 'This freezes the poster + linked reviewers, pulls their live listings to review, and alerts staff.',
  confirm: 'Open case',
} as const;
