import { C } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';

/** Why a form was not sent. It stands by the form's button, where the admin is looking. */
export const Failure = ({ text }: { text?: string }) =>
  text ? (
    <AdminText role="alert" color={C.badText}>
      {text}
    </AdminText>
  ) : null;
