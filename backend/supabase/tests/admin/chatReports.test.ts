import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

test.each(['rental', 'marketplace', 'hire', 'friend'])(
  'a reported %s chat waits for an admin, who reads it and hides the message',
  async (kind) => {
    const [{ threads, messages, thread_column, text_column } = {}] = await rows(
      'select * from chat_kinds where kind = $1',
      kind,
    );
    const [message] = await rows(`
      select message.id, message.${text_column} as words, thread.id as thread_id, email
      from ${messages} as message join ${threads} as thread on thread.id = message.${thread_column}
      join auth.users on users.id = case sender_id when person_a then person_b else person_a end
      where sender_id in (person_a, person_b) and message_type = 'text' and deleted_at is null
        and length(message.${text_column}) > 3 and a_may_read and b_may_read
      order by message.id limit 1`);
    const reporter = await backend.as(message?.email);
    const filed = await reporter.rpc('chat_report', {
      p_module: kind,
      p_thread_id: message?.thread_id,
      p_message_id: message?.id,
      p_reason_code: 'abuse',
    });
    expect(filed.data).toEqual({ ok: true });
    const [report] = await rows('select id from chat_reports where message_id = $1', message?.id);

    const admin = await backend.as('admin@nuvato.test');
    const queue = (await admin.rpc('admin_mod_queue', { p_kind: 'chat_reports', p_limit: 500 })).data as never as {
      rows: { id: string }[];
    };
    expect(queue.rows.map(({ id }) => id)).toContain(report?.id);
    const decision = { p_report_id: report?.id, p_new_status: 'resolved', p_hide_message: true };
    expect((await admin.rpc('rental_chat_report_decide', decision)).error).toBeNull();
    expect((await admin.rpc('admin_chat_report_thread', { p_report_id: report?.id })).data).toContainEqual(
      expect.objectContaining({ id: message?.id, message_text: message?.words, is_hidden: true }),
    );
    expect(await rows(`select is_hidden from ${messages} where id = $1`, message?.id)).toEqual([{ is_hidden: true }]);
  },
);
