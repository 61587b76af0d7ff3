/** The borders of the completeness meter's two best tiers. */
export const METER_BORDER = { gold: '#FCD34D', verified: '#A7F3D0' };
