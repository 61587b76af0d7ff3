/*
 * Shows a few answers as radio rows in a Sheet and marks the current one. The parent holds the
 * choice: a press reports the option's value and then closes the sheet.
 */
import { Icon } from '../basics/Icon';
import { ListRow } from '../basics/ListRow';
import { useAccessibility } from '../theme/accessibility';
import { COLOR, RADIUS } from '../theme/theme';
import { Sheet } from './Sheet';

/**
 * The value is also the row's key, so it must be unique within the list.
 */
export type Option = { value: string; label: string };
type Props = {
  visible: boolean;
  title: string;
  subtitle?: string;
  options: Option[];
  /**
   * Compared strictly with the options' strings: the number 3 doesn't mark the option '3', and
   * undefined marks none.
   */
  value?: unknown;
  color: string;
  onPick: (value: string) => void;
  onClose: () => void;
};

/** One of a few answers, such as those of a form's question. */
export function OptionSheet({ options, value, color, onPick, ...sheet }: Props) {
  const { tap } = useAccessibility();
  return (
    <Sheet {...sheet}>
      {options.map((option) => {
        const chosen = option.value === value;
        return (
          <ListRow
            key={option.value}
            role="radio"
            selected={chosen}
            title={option.label}
            text={{ size: 'title', weight: chosen ? 800 : 400, color: chosen ? color : undefined }}
            right={chosen ? <Icon name="checkmark" color={color} /> : null}
            least={tap + 4}
            padX="md"
            radius={RADIUS.sm}
            background={chosen ? COLOR.bg : undefined}
            onPress={() => {
              // The row already chosen is reported again too, so onPick must cope with an
              // unchanged value.
              onPick(option.value);
              sheet.onClose();
            }}
          />
        );
      })}
    </Sheet>
  );
}
