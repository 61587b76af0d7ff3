import { ActivityIndicator } from 'react-native';
import { C } from '@/design/theme/admin';
import { adminGetListingContact } from '@/lib/api/admin/marketListings';
import { AdminText } from '../../kit/AdminText';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { Caption } from '../frame/Tiles';
import { Box } from './Box';

export function SellerContact({ row }: { row: { id: string } }) {
  const contact = useReport(row.id, () => adminGetListingContact({ listingId: row.id }));
  const spinner = <ActivityIndicator accessibilityLabel="Loading" color={C.faint} />;
  return (
    <Box>
      <Caption>SELLER CONTACT</Caption>
      <Loaded of={contact} title="Couldn't load contact" loading={spinner}>
        {({ phone, whatsapp }) =>
          phone || whatsapp ? (
            <>
              <AdminText selectable look="rowTitle">
                {phone ?? 'No phone on file'}
              </AdminText>
              {whatsapp && whatsapp !== phone ? <AdminText selectable>WhatsApp: {whatsapp}</AdminText> : null}
            </>
          ) : (
            <AdminText>The seller did not add a contact number to this listing.</AdminText>
          )
        }
      </Loaded>
      <AdminText look="meta">Private — visible to admins and unlocked buyers only.</AdminText>
    </Box>
  );
}
