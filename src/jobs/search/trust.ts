export const isVerified = (level?: string | null) => level === 'L2' || level === 'L3';

/** A list leaves out a rating below 3; the person's own page shows it. */
export const isWorthShowing = (rating?: number | null) => Number(rating) >= 3;
