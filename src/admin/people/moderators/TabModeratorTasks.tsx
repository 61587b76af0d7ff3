/*
 * Finds moderator tasks by city and status and holds the form that creates new ones. The filter
 * goes to useCaseList, and the tasks it returns are drawn as cards. A single write, tied to the
 * list's reload, is handed to the form and to the cards, so they share one busy flag. This
 * component also remembers which card is open.
 */
import { useState } from 'react';
import { adminListModeratorTasks } from '@/lib/api/moderation/moderatorTasksApi';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { FormField } from '../../kit/FormField';
import { Loaded, LoadMore } from '../../kit/Loaded';
import { useForm } from '../../kit/useForm';
import { countOf } from '../../kit/useQueue';
import { useCaseList, useSentCase } from '../../shell/sentCase';
import { Counts } from '../tasks/taskWidgets';
import { useListWrite } from '../tasks/useListWrite';
import { TaskCard } from './TaskCard';
import { TaskForm } from './TaskForm';

/**
 * Replacing the first underscore is enough, as no status has more than one: IN_PROGRESS reads IN
 * PROGRESS. The empty value has nothing to show and falls back to ALL.
 */
const STATUSES = ['', 'DRAFT', 'PUBLISHED', 'IN_PROGRESS', 'COMPLETED', 'PAID', 'CANCELLED'].map((value) => ({
  value,
  label: value.replace('_', ' ') || 'ALL',
}));
const COUNTED = { DRAFT: 'Draft', PUBLISHED: 'Published', IN_PROGRESS: 'Active', COMPLETED: 'Done', PAID: 'Paid' };

/** One-off paid tasks for moderators. */
export function TabModeratorTasks() {
  const { form: filter, field } = useForm({ cityId: '', status: '' });
  // The keys in part come last and win over the filter's. An unset city or status is passed on as
  // an empty string.
  const list = useCaseList(filter, (part) => adminListModeratorTasks({ ...filter, ...part }));
  const sent = useSentCase();
  // A case sent here starts out open. The initial value counts on the first render only, so later
  // toggles are not undone. Holding one id instead of a flag per card means that opening a card
  // closes the one before it.
  const [openId, setOpenId] = useState(sent?.id);
  const write = useListWrite(list.reload);
  const found = (
    <Loaded of={list}>
      {(tasks) => (
        <>
          <AdminText heading look="cardTitle">{`Tasks (${countOf(list)})`}</AdminText>
          {tasks.length === 0 && <EmptyLine>No tasks found</EmptyLine>}
          {tasks.map((task) => (
            <TaskCard
              key={task.id}
              task={task}
              write={write}
              isOpen={openId === task.id}
              onToggle={() => setOpenId(openId === task.id ? undefined : task.id)}
            />
          ))}
          <LoadMore of={list} />
        </>
      )}
    </Loaded>
  );
  // The results move above the form and the filters when a case was sent, and otherwise follow
  // them. The counts wait until the list has an item to read them from.
  return (
    <>
      {sent && found}
      {list.item && <Counts title="Moderator Tasks" of={list} labels={COUNTED} />}
      <TaskForm write={write} />
      <Card>
        <AdminCityPicker
          label="Filter by City"
          disabled={write.busy}
          selectedCityId={filter.cityId}
          onPick={(city) => field('cityId').onChange(city?.id ?? '')}
        />
        <FormField kind="pick" label="Status" options={STATUSES} {...field('status')} />
        <Button
          size="md"
          icon="search"
          label={list.status === 'loading' ? 'Loading…' : 'Search'}
          disabled={write.busy}
          onPress={list.reload}
        />
      </Card>
      {!sent && found}
    </>
  );
}
