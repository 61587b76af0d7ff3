import { ChoiceChips } from './Chip';
import { WINDOW_LABELS, type WindowKey } from './windows';

type Props = {
  value: WindowKey;
  onChange(window: WindowKey): void;
  /** The windows to offer, in order, where a page has fewer or names them otherwise. */
  labels?: Partial<Record<WindowKey, string>>;
  bleed?: boolean;
};

export function WindowChips({ labels = WINDOW_LABELS, ...chips }: Props) {
  const options = Object.entries(labels).map(([value, label]) => ({ value: value as WindowKey, label }));
  return <ChoiceChips options={options} {...chips} />;
}
