/*
 * Lists the bridge rules of one source module, grouped into a card for each source_kind, and lets
 * an admin edit, switch, delete or add them. One report holds the rules of the modules together,
 * and the chips only filter it. Each control in a rule writes its own field straight away through
 * saveRow, which is handed the report's reload so that the list shows what is stored. The add
 * sheet stays mounted beside the list and takes the selected chip as its default module.
 */
import { useState } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import {
  type BridgeChange,
  type BridgeRuleRow,
  deleteBridgeRule,
  listBridgeRules,
  updateBridgeRule,
} from '@/lib/api/admin/liveConfig';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card, RULE } from '../../kit/Card';
import { Chip } from '../../kit/Chip';
import { confirm } from '../../kit/dialogs';
import { dotted } from '../../kit/formats';
import { HelpedLabel } from '../../kit/help/HelpedLabel';
import { Loaded } from '../../kit/Loaded';
import { useReport } from '../../kit/useReport';
import { AddBridgeModal, SOURCE_MODULES } from './AddBridgeModal';
import { SavingField, Toggle, TrashButton } from './controls';
import { groupBy } from './editorRules';
import { saveRow } from './saveRow';

/** Which workers are suggested below which kind of item. */
export function V3BridgesTab() {
  // The report is loaded independently of the chip, so a change of module needs no request of its
  // own.
  const report = useReport('bridges', listBridgeRules);
  const [module, setModule] = useState('marketplace');
  const [isAdding, setAdding] = useState(false);
  // Until the report has an item this is an empty list. The sentence about missing rules is
  // rendered inside Loaded, not here.
  const rules = report.item?.filter((rule) => rule.source_module === module) ?? [];
  return (
    <>
      <Row wrap gap={S.sm}>
        {SOURCE_MODULES.map((key) => (
          <Chip key={key} label={key} active={key === module} onPress={() => setModule(key)} />
        ))}
        <Chip label="Add rule" onPress={() => setAdding(true)} />
      </Row>
      <Loaded of={report} title="Load error">
        {() => (
          <>
            <HelpedLabel label={`${rules.length} rules for ${module}`} helpKey="v3_bridges" />
            {rules.length === 0 && (
              <EmptyLine>No bridge rules for this module yet. Tap "Add rule" to create one.</EmptyLine>
            )}
            {groupBy(rules, (rule) => rule.source_kind).map(([kind, ofKind]) => (
              <Card key={kind} title={kind} padded={false}>
                {ofKind.map((rule) => (
                  <Rule key={rule.id} rule={rule} onChanged={report.reload} />
                ))}
              </Card>
            ))}
          </>
        )}
      </Loaded>
      <AddBridgeModal
        visible={isAdding}
        defaultModule={module}
        onClose={() => setAdding(false)}
        onSaved={report.reload}
      />
    </>
  );
}

/**
 * One rule with its controls. It keeps no copy of the values: what it shows comes from the row in
 * the report and changes when that is reloaded.
 */
function Rule({ rule, onChanged }: { rule: BridgeRuleRow; onChanged(): unknown }) {
  const name = dotted(rule.source_kind, rule.target_role);
  // Sends just the field that changed, so saving the Hindi copy doesn't send the English one
  // along.
  const update = (change: BridgeChange) => saveRow(updateBridgeRule(rule.id, change), onChanged);

  // The delete request is created only after a yes, because calling deleteBridgeRule is what
  // starts it. A no ends here without a write.
  async function remove() {
    const message = 'The strip will stop suggesting this role for this source.';
    if (await confirm({ title: 'Delete bridge rule?', message, yes: 'Delete', isDestructive: true }))
      saveRow(deleteBridgeRule(rule.id), onChanged, 'Delete failed', 'Could not delete.');
  }

  // A copy that is null is shown as an empty box. The sort_order is saved only if it is a whole
  // number: "20" is sent as 20, while "2.5" is dropped and the box goes back to the stored number.
  // The test for blanks is needed because Number('') is 0, so an emptied box would otherwise save
  // 0.
  return (
    <Stack gap={S.sm} padX={S.xl} padY={S.md} style={RULE}>
      <Row gap={S.md}>
        <Stack grow gap={2}>
          <AdminText look="rowTitle" color={C.accentText}>
            {rule.target_role}
          </AdminText>
          <AdminText look="mono">{rule.when_event}</AdminText>
        </Stack>
        <Toggle label={`${name} is on`} on={rule.active} onChange={(active) => update({ active })} />
        <TrashButton label={`Delete ${name}`} onPress={remove} />
      </Row>
      <SavingField
        name={`English copy of ${name}`}
        placeholder="English copy"
        stored={rule.copy_en ?? ''}
        onSave={(copy_en) => update({ copy_en })}
      />
      <SavingField
        name={`Hindi copy of ${name}`}
        placeholder="Hindi copy"
        stored={rule.copy_hi ?? ''}
        onSave={(copy_hi) => update({ copy_hi })}
      />
      <SavingField
        label="sort_order"
        name={`sort_order of ${name}`}
        keyboardType="number-pad"
        stored={String(rule.sort_order)}
        onSave={(text) => text.trim() !== '' && Number.isInteger(Number(text)) && update({ sort_order: Number(text) })}
        style={{ width: 90 }}
      />
    </Stack>
  );
}
