import { C } from '@/design/theme/admin';
import { AdminText } from '../../../kit/AdminText';
import { type OwnPrice, ruleBefore } from '../../../kit/feeRules';
import { useCases } from '../../../kit/useCases';

/** Stands below the field of a category's own price, while a rule goes before it. */
export function RuleNote(price: OwnPrice) {
  const rule = useCases(price, () => ruleBefore(price)).item;
  return rule ? (
    <AdminText look="small" color={C.warn}>
      {rule}
    </AdminText>
  ) : null;
}
