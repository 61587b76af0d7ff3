-- This computer has a new port for every test, and another number in every network.
update app_config set value = '[
  "http://localhost:*/files", "http://*.*.*.*:*/files",
  "http://localhost:*/storage/v1/object/public", "http://127.0.0.1:*/storage/v1/object/public",
  "http://10.*.*.*:*/storage/v1/object/public", "http://192.168.*.*:*/storage/v1/object/public"
]' where key = 'upload_addresses';
