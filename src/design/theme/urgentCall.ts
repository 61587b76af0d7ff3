/** The colours of an employer's urgent call, which rings over everything. */
export const URGENT_CALL_COLOR = { pause: '#F59E0B', backdrop: 'rgba(0, 0, 0, 0.75)' };
