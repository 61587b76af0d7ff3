/** Orange asks for an action, amber waits, red refuses, blue points to the profile, green means clear. */
export const GATE_COLORS = {
  action: { tint: '#FF7A00', bg: '#FFF4E6' },
  waiting: { tint: '#B45309', bg: '#FFF7ED' },
  refused: { tint: '#DC2626', bg: '#FEF2F2' },
  profile: { tint: '#2563EB', bg: '#EFF6FF' },
  clear: { tint: '#16A34A', bg: '#F0FDF4' },
};

export const APPROVED_BLUE = '#2563EB';
