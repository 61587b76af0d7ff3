-- Texts that the function tts-speak has read aloud. It alone writes here; whoever knows the words may listen.
insert into storage.buckets (id, name, public, allowed_mime_types) values ('speech', 'speech', true, '{audio/mpeg}');
