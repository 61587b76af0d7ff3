import { useText } from '../texts/common';
import { Button, type ButtonProps } from './Button';
import { Spinner } from './Spinner';

export type NextPage = { loading: unknown; nextFailed: boolean; loadMore(): unknown };

type Props = {
  list: NextPage;
  color?: string;
  /** The button of a list that is read on only by a press. */
  more?: Pick<ButtonProps, 'look' | 'icon' | 'label'>;
};

/** What a long list ends with: the next page on its way or, where that has failed, another try. */
export function ListEnd({ list: { loading, nextFailed, loadMore }, color, more }: Props) {
  const t = useText();
  const next = nextFailed ? ({ icon: 'refresh', label: t('try_again_short') } as const) : more;
  if (!next) return loading === 'more' ? <Spinner color={color} /> : null;
  return (
    <Button look="text" color={color} {...more} {...next} busy={Boolean(loading)} onPress={() => void loadMore()} />
  );
}
