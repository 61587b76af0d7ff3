-- Voice messages, under {module}/{thread}/. Whoever has a clip's address can play it, but nobody lists the bucket.
insert into storage.buckets (id, name, public, file_size_limit, allowed_mime_types)
values ('chat-voice', 'chat-voice', true, 10 * 1048576, '{audio/m4a,audio/webm,audio/ogg}');
