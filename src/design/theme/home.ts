/** Sets what waits for a vote apart from the brand's orange. */
export const REVIEW_BLUE = { accent: '#2563EB', border: '#BFDBFE', tint: '#EFF6FF' };
export const GOVERNMENT_NOTICE_BORDER = '#FFB0B0';
