-- The places that wait for votes keep waiting for a month, and whoever tries the app can post twice in a row.
update app_config set value = '720' where key = 'discover_review_window_hours';
update app_config set value = '0' where key = 'discover_post_cooldown_minutes';
