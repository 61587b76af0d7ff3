-- What a timed job keeps for the console.
select public.count_quiz_finances();
