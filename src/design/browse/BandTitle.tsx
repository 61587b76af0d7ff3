import type { ReactNode } from 'react';
import { Icon } from '../basics/Icon';
import { PageTitle } from '../basics/PageTitle';
import { Row } from '../basics/Stack';
import { Tap } from '../basics/Tap';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, type ModuleKey, moduleTheme, RADIUS } from '../theme/theme';

export type BandAction = { key: string; icon: Glyph; label: string; onPress: () => void };

type Props = {
  moduleKey: ModuleKey;
  title: string;
  subtitle?: string | null;
  actions?: BandAction[];
  /** In place of the round buttons. */
  right?: ReactNode;
};

/** The name of a module's list, with the ways to what is one's own there. It is low: the first card stands below it. */
export function BandTitle({ moduleKey, title, subtitle, actions = [], right }: Props) {
  const side = Math.max(40, useAccessibility().tap - 4);
  const buttons = actions.length > 0 && (
    <Row gap="sm">
      {actions.map(({ key, icon, label, onPress }) => (
        <Tap key={key} center least={side} radius={RADIUS.chip} background={COLOR.fill} label={label} onPress={onPress}>
          <Icon name={icon} size={18} color={moduleTheme(moduleKey).dark} />
        </Tap>
      ))}
    </Row>
  );
  return (
    <PageTitle
      title={title}
      subtitle={subtitle}
      right={right ?? buttons}
      style={{ paddingVertical: 4, borderBottomWidth: 0 }}
    />
  );
}
