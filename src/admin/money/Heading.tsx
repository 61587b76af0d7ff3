import { AdminText } from '../kit/AdminText';

/** The title of a part of a page or sheet that is no card. */
export const Heading = ({ children }: { children: string }) => (
  <AdminText heading look="cardTitle">
    {children}
  </AdminText>
);
