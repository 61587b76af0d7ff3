import { Refusal } from '../http';

/** Answers as the hosted service does: the status stands in the body, while the reply's own is 400. */
export function refuse(status: number, error: string, message: string): never {
  throw new Refusal(status < 500 ? 400 : status, { statusCode: `${status}`, error, message });
}

/** Turns a failure of the database, the disk or the line into an answer; anything else is a fault and stays one. */
export function explain(failure: unknown): never {
  const { code, message } = (failure instanceof Refusal ? failure.body : failure) as NodeJS.ErrnoException;
  if (code === 'PGRST301') refuse(403, 'Unauthorized', 'signature verification failed');
  if (code === 'PGRST303') refuse(403, 'Unauthorized', '"exp" claim timestamp check failed');
  if (code === '42501') refuse(403, 'Unauthorized', message);
  if (code === '23503') refuse(404, 'Bucket not found', 'Bucket not found');
  if (code === '23505') refuse(409, 'Duplicate', 'The resource already exists');
  if (code === '57014') refuse(544, 'DatabaseTimeout', 'The connection to the database timed out');
  if (code === 'ENOSPC') refuse(507, 'InsufficientStorage', 'There is no room left for this file.');
  if (code === 'ECONNRESET') refuse(400, 'InvalidRequest', 'The upload was cut off.');
  throw failure;
}
