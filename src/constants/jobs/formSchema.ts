import type { Glyph } from '@/design/theme/icons';

// Operators write these in the console: a small part of JSON Schema, and hints on how to draw each field.

export type Plain = string | number | boolean;

export type FieldSchema = {
  type?: string;
  enum?: Plain[];
  items?: { enum?: Plain[] };
  properties?: Record<string, unknown>;
  maxLength?: number;
};

/** What the answers to other questions make required. */
export type Rule = {
  if?: { properties?: Record<string, { const?: unknown; enum?: unknown[] }> };
  then?: { required?: string[] };
};

export type FormSchema = {
  properties?: Record<string, FieldSchema | null>;
  required?: string[];
  allOf?: Rule[];
  i18n_keys?: Record<string, { en?: string; hi?: string; help_en?: string; help_hi?: string }>;
};

export type Hints = {
  'ui:widget'?: string;
  'ui:title'?: string;
  'ui:help'?: string;
  'ui:dependsOn'?: { field: string; equals: unknown };
  'ui:enumLabels'?: Record<string, { en?: string; hi?: string }>;
  'ui:options'?: { value: Plain; label: string; icon?: Glyph }[];
  'ui:compact'?: boolean;
  'ui:enum'?: Plain[];
  'ui:max'?: number;
  'ui:docType'?: string;
  'ui:numeric'?: boolean;
  'ui:multiline'?: boolean;
  'ui:placeholder'?: string;
  'ui:lang'?: string;
};
