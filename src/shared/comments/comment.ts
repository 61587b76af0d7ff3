export type Comment = {
  id: string;
  /** The comment that it answers. Threads are one level deep. */
  parentId: string | null;
  authorId?: string | null;
  author: { name: string | null; avatarUrl?: string | null; vedavOvod?: number };
  body: string;
  createdAt: string;
  likeCount: number;
  myLike: boolean;
};
export type Thread = { comment: Comment; replies: Comment[] };

/** The comments in the given order, each with its replies. A reply whose comment isn't among them is left out. */
export const threadsOf = (comments: Comment[]): Thread[] =>
  comments
    .filter(({ parentId }) => !parentId)
    .map((comment) => ({ comment, replies: comments.filter(({ parentId }) => parentId === comment.id) }));
