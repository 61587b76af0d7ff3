import type { ReactNode } from 'react';
import { Icon } from '../basics/Icon';
import { PageTitle } from '../basics/PageTitle';
import { Row } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, type ModuleKey, moduleTheme, RADIUS } from '../theme/theme';

export type BandAction = { key: string; icon: Glyph; label: string; onPress: () => void };
type ActionsProps = { moduleKey: ModuleKey; actions?: BandAction[] };

/** The ways to what is one's own in a module, as round buttons. */
export function BandActions({ moduleKey, actions = [] }: ActionsProps) {
  const side = Math.max(40, useAccessibility().tap - 4);
  return (
    <Row gap="sm">
      {actions.map(({ key, icon, label, onPress }) => (
        <Tap key={key} center least={side} radius={RADIUS.chip} background={COLOR.fill} label={label} onPress={onPress}>
          <Icon name={icon} size={18} color={moduleTheme(moduleKey).dark} />
        </Tap>
      ))}
    </Row>
  );
}

type Props = ActionsProps & {
  title: string;
  subtitle?: string | null;
  /** In place of the round buttons. */
  right?: ReactNode;
};

/** The name of a module's list. It is low: the first card stands below it. */
export function BandTitle({ moduleKey, title, subtitle, actions, right }: Props) {
  return (
    <PageTitle
      title={title}
      subtitle={subtitle}
      right={right ?? (actions?.length ? <BandActions moduleKey={moduleKey} actions={actions} /> : null)}
      style={{ paddingVertical: 4, borderBottomWidth: 0 }}
    />
  );
}
