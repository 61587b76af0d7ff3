/*
 * Explains that campaign pushes are handled on another page, and offers rows that lead to the
 * places for related work. Each entry of `LINKS` names a section and a tab, which a press hands to
 * the `go` of the page's props. Nothing is loaded and no state is kept.
 */
import { AdminText } from '../kit/AdminText';
import { Card } from '../kit/Card';
import { RuledList } from '../kit/RuledList';
import type { PageProps } from '../shell/pageProps';

/**
 * `as const` keeps the section, tab and icon names as literal types, so a misspelt one can fail
 * the type check.
 */
const LINKS = [
  {
    key: 'tasks',
    title: 'People › Tasks — Task HQ',
    meta: 'Create, publish, target and settle campaigns, including their pushes',
    icon: 'megaphone-outline',
    target: { section: 'PEOPLE', sub: 'TASKS' },
  },
  {
    key: 'compose',
    title: 'Reach › Compose',
    meta: 'One-off broadcasts that are not tied to a campaign',
    icon: 'send-outline',
    target: { section: 'REACH', sub: 'COMPOSE' },
  },
  {
    key: 'health',
    title: 'Reach › Push health',
    meta: 'Whether anything you sent actually arrived',
    icon: 'pulse-outline',
    target: { section: 'REACH', sub: 'HEALTH' },
  },
] as const;

export function CampaignLinks({ go }: PageProps) {
  // `target` is taken out of each row, so the list gets the fields to show and a press handler
  // that remembers where to go.
  return (
    <>
      <Card
        title="Campaign pushes live in Task HQ"
        sub="One place per kind of work"
        note="Cross-link"
        noteTone="accent"
      >
        <AdminText>
          A task campaign's push is part of the campaign, not a separate broadcast — it is composed, targeted and
          settled alongside the tasks it recruits for. Rather than keep a second copy of that tooling here, Reach points
          at the one place it lives.
        </AdminText>
      </Card>
      <Card title="Go to" padded={false}>
        <RuledList rows={LINKS.map(({ target, ...row }) => ({ ...row, onPress: () => go(target) }))} />
      </Card>
    </>
  );
}
