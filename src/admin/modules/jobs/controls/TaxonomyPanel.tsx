import { TAXONOMY_VERSION } from '@/constants/jobs/taxonomy';
import { C } from '@/design/theme/admin';
import { v3AutoSyncTaxonomy, v3SyncTaxonomy, v3TaxonomyStatus } from '@/lib/api/admin/jobCatalogue';
import { tell } from '../../../kit/dialogs';
import { useReport } from '../../../kit/useReport';
import { Tiles } from '../../frame/Tiles';
import { Hint } from '../Section';
import { WriteButton } from '../WriteButton';
import { AddRole } from './AddRole';

async function autoSyncNote() {
  const result = await v3AutoSyncTaxonomy();
  if ('failed' in result && result.failed)
    return { text: `Auto-sync failed: ${result.error || 'unknown error'}`, color: C.accentText };
  if (!('synced' in result && result.synced)) return {};
  const why = result.reason === 'incomplete_rows' ? 'catalogue was incomplete' : 'new version';
  return { text: `Auto-synced (${why}): ${result.inserted ?? 0} added, ${result.updated ?? 0} updated.` };
}

/** How the backend's copy of the catalogue stands. Opening it brings the copy up to date. */
export function TaxonomyPanel() {
  const note = useReport('job catalogue sync', autoSyncNote).item;
  const report = useReport(['job catalogue status', !!note], note && v3TaxonomyStatus);
  const status = report.item ?? {};
  const hasNoRoles = status.role_rows === 0;
  const isBad = hasNoRoles || (status.db_version ?? 0) < TAXONOMY_VERSION;

  async function sync() {
    const { inserted = 0, updated = 0, deactivated = 0 } = await v3SyncTaxonomy();
    await report.reload();
    tell(
      'Catalogue synced',
      `${inserted} added, ${updated} updated, ${deactivated} retired.\n\nPrices were not touched.`,
    );
  }

  return (
    <>
      <Hint>
        The catalogue ships inside the app and is mirrored here so you can price it and extend it. Syncing never changes
        a price you have set.
      </Hint>
      <Tiles
        look="number"
        tiles={[
          { label: 'App version', value: TAXONOMY_VERSION },
          { label: 'DB version', value: status.db_version, tone: isBad ? 'bad' : undefined },
          { label: 'Categories', value: status.group_rows },
          { label: 'Roles', value: status.role_rows },
          { label: 'Yours', value: status.admin_rows },
        ]}
      />
      {status.error ? <Hint color={C.accentText}>{`Could not read the catalogue status: ${status.error}`}</Hint> : null}
      {note?.text ? <Hint color={note.color}>{note.text}</Hint> : null}
      {hasNoRoles && (
        <Hint color={C.accentText}>
          The database has categories but no roles. Tap below to push the full catalogue — your prices are not touched.
        </Hint>
      )}
      <WriteButton
        kind={isBad ? 'primary' : 'outline'}
        label={isBad ? 'Sync catalogue from app' : 'Re-sync catalogue'}
        busy={!report.item}
        failedTitle="Sync failed"
        write={sync}
      />
      <AddRole onAdded={report.reload} />
    </>
  );
}
