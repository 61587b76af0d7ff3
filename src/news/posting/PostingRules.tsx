/*
 * Lays out three cards: how readers vote on a post, what may and may not be posted, and a checkbox
 * for the author's confirmation. The first two are fixed text in the current wording. The third
 * shows `agreed` from the form and reports a press through onChange, and the screen keeps its post
 * buttons disabled until it is true.
 */
import { memo, type ReactNode } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { Asked } from '@/design/forms/Asked';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { useFormText } from './createNewsStrings';
import type { NewsForm } from './newsForm';

/**
 * onChange takes a piece of the form with just this one field, so the form's general change
 * function fits without a wrapper.
 */
type Props = { agreed: boolean; onChange(choice: Pick<NewsForm, 'agreed'>): void };

/** How a post is judged, what may be posted, and the author's confirmation that theirs is true. */
export const PostingRules = memo(function PostingRules({ agreed, onChange }: Props) {
  const t = useFormText();
  // Two sentences are put together from parts, because their bold words need a Text of their own.
  // The voting line reads "People can vote: Helpful, Misleading, Outdated." in English: the space
  // after the colon belongs to rulePre and the full stop is written here, so neither should be
  // repeated in the strings. The allowed and forbidden items carry their own dots in the strings
  // and are only joined by line breaks.
  return (
    <>
      <Card gap="sm">
        <Text heading size="title" weight={900}>
          {t('votingTitle')}
        </Text>
        <Bullet>
          {t('rulePre')}
          <Text weight={800}>{[t('voteHelpful'), t('voteMisleading'), t('voteOutdated')].join(', ')}</Text>.
        </Bullet>
        <Bullet>{t('ruleReports')}</Bullet>
        <Bullet>{t('ruleVedavOvod')}</Bullet>
        <Bullet>
          {t('ruleExpiryPre')}
          <Text weight={800}>{t('ruleExpiryDays')}</Text>.
        </Bullet>
      </Card>

      <Card gap="sm">
        <Text heading size="title" weight={900}>
          {t('rulesTitle')}
        </Text>
        <Small>{t('rulesHint')}</Small>
        <Stack gap="xs" pad="md" radius={RADIUS.sm} background={COLOR.bg}>
          <Text weight={900} tone="successDark">
            {t('allowed')}
          </Text>
          <Small>{[t('allowed1'), t('allowed2'), t('allowed3')].join('\n')}</Small>
          <Text weight={900} tone="dangerDark">
            {t('notAllowed')}
          </Text>
          <Small>{[t('notAllowed1'), t('notAllowed2'), t('notAllowed3'), t('notAllowed4')].join('\n')}</Small>
        </Stack>
      </Card>

      <Asked name="agreed">
        <Card
          row
          role="checkbox"
          selected={agreed}
          background={agreed ? COLOR.successTint : COLOR.surface}
          border={agreed ? COLOR.success : COLOR.lineStrong}
          onPress={() => onChange({ agreed: !agreed })}
        >
          <Icon name={agreed ? 'checkbox' : 'square-outline'} size={26} tone={agreed ? 'successDark' : 'muted'} />
          <Stack grow gap="xs">
            <Text weight={800} leading={1.4}>
              {t('agreementText')}
            </Text>
            <Small>{t('agreementSubtext')}</Small>
          </Stack>
        </Card>
      </Asked>
    </>
  );
});

/**
 * Takes nodes and not just a string, so a bold Text can sit inside and flow with the sentence.
 */
function Small({ children }: { children: ReactNode }) {
  return (
    <Text shrink size="meta" leading={1.5} tone="body">
      {children}
    </Text>
  );
}

function Bullet({ children }: { children: ReactNode }) {
  // The dot has a column of its own, so the second line of a long rule starts under its text and
  // not under the dot. Aligning to the top keeps the dot beside the first line.
  return (
    <Row gap="sm" align="flex-start">
      <Small>•</Small>
      <Stack grow>
        <Small>{children}</Small>
      </Stack>
    </Row>
  );
}
