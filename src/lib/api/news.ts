// City news. A read throws when it fails, so that its screen can offer a retry; a write answers `{ ok: false }`.
export * from './news/newsAdmin';
export * from './news/newsComments';
export * from './news/newsInterests';
export * from './news/newsJudging';
export * from './news/newsPosting';
export * from './news/newsReading';
export * from './news/newsRecords';
export * from './news/trustRanks';
