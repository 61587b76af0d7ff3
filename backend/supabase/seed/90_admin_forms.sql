-- Beside the live form of delivery jobs: the version before it, and a draft of the next.
update app_form_schemas set version = 2 where category_id = 'Logistics & Delivery' and status = 'live';

insert into app_form_schemas (id, module, category_id, side, version, status, schema_json, ui_json, updated_at)
select
  '90000000-0000-4000-8000-00000000f001'::uuid, module, category_id, side, 1, 'archived',
  schema_json #- '{properties,fuel_paid}' #- '{i18n_keys,fuel_paid}', ui_json, now() - interval '40 days'
from app_form_schemas where category_id = 'Logistics & Delivery' and status = 'live'
union all
select
  '90000000-0000-4000-8000-00000000f003', module, category_id, side, 3, 'draft',
  jsonb_set(
    jsonb_set(schema_json, '{properties,helmet_given}', '{"type": "boolean"}'),
    '{i18n_keys,helmet_given}', '{"en": "A helmet is given", "hi": "हेलमेट मिलेगा"}'
  ),
  ui_json, now() - interval '2 days'
from app_form_schemas where category_id = 'Logistics & Delivery' and status = 'live';
