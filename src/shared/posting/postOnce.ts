import type { ItemModule } from '@/constants/modules';
import { WordedError } from '@/design/language/friendlyError';
import type { Lang } from '@/design/language/language';
import { at, atf, type TextKey } from '@/design/texts/common';
import { orThrow } from '@/lib/api/result';
import { isUnanswered } from '@/lib/fetchOnce';
import { earlierPost } from './earlierPost';

const PAUSE_MS = 1000;

/** What the list is called in which people find their posts. */
export const listName = (module?: ItemModule): TextKey =>
  module === 'discover' ? 'od_title' : module === 'jobs' ? 'ps_mine' : 'mlist_a11y_open';

/** A form was sent and no answer came. It may be posted, so people are told where they would find it. */
export class UnansweredPost extends WordedError {
  constructor(module?: ItemModule) {
    const say = (lang: Lang) =>
      `${atf('ps_unsure_body', lang, { list: at(listName(module), lang) })} ${at('ps_unsure_again', lang)}`;
    super({ en: say('en'), hi: say('hi') });
  }
}

type Post<Reply> = {
  create(formKey: string): Promise<Reply>;
  formKey: string;
  module?: ItemModule;
  hasLeft(): boolean;
};

/** Posts a form, and asks once more where no answer came: the backend knows it again by its key, and posts nothing new. */
export async function postOnce<Reply>(post: Post<Reply>, tries = 2): Promise<Reply> {
  const { create, formKey, module, hasLeft } = post;
  if (hasLeft()) throw isUnanswered(formKey) ? new UnansweredPost(module) : new Error('left');
  try {
    const reply = await create(formKey);
    if (earlierPost(reply)) orThrow(reply);
    return reply;
  } catch (error) {
    if (!isUnanswered(formKey)) throw error;
    if (tries === 1) throw new UnansweredPost(module);
  }
  await new Promise((next) => setTimeout(next, PAUSE_MS));
  return postOnce(post, tries - 1);
}
