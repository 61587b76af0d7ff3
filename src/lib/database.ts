export type Json =
  | string
  | number
  | boolean
  | null
  | { [key: string]: Json | undefined }
  | Json[]

export type Database = {
  // Allows to automatically instantiate createClient with right options
  // instead of createClient<Database, { PostgrestVersion: 'XX' }>(URL, KEY)
  __InternalSupabase: {
    PostgrestVersion: "13"
  }
  public: {
    Tables: {
      account_deletion_requests: {
        Row: {
          failed_at: string | null
          failure: string | null
          reason: string | null
          requested_at: string
          scheduled_deletion_at: string
          status: string
          user_id: string
          due_at: string | null
        }
        Insert: {
          failed_at?: string | null
          failure?: string | null
          reason?: string | null
          requested_at?: string
          scheduled_deletion_at?: string
          status?: string
          user_id?: string
        }
        Update: {
          failed_at?: string | null
          failure?: string | null
          reason?: string | null
          requested_at?: string
          scheduled_deletion_at?: string
          status?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      account_recovery_requests: {
        Row: {
          account_id: string | null
          admin_notes: string | null
          claimed_email: string | null
          claimed_handle: string | null
          claimed_phone: string | null
          created_at: string
          decided_at: string | null
          decided_by: string | null
          device_fingerprint: string | null
          id: string
          id_doc_kind: string | null
          id_doc_r2_key: string | null
          ip: string | null
          status: string
          write_key: string | null
        }
        Insert: {
          account_id?: string | null
          admin_notes?: string | null
          claimed_email?: string | null
          claimed_handle?: string | null
          claimed_phone?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          device_fingerprint?: string | null
          id?: string
          id_doc_kind?: string | null
          id_doc_r2_key?: string | null
          ip?: string | null
          status?: string
          write_key?: string | null
        }
        Update: {
          account_id?: string | null
          admin_notes?: string | null
          claimed_email?: string | null
          claimed_handle?: string | null
          claimed_phone?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          device_fingerprint?: string | null
          id?: string
          id_doc_kind?: string | null
          id_doc_r2_key?: string | null
          ip?: string | null
          status?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_account_id_fkey"
            columns: ["account_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "account_recovery_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      app_chat_templates: {
        Row: {
          active: boolean
          body: string
          category_group: string | null
          id: string
          kind: string
          label: string
          locale: string
          sort_order: number
        }
        Insert: {
          active?: boolean
          body: string
          category_group?: string | null
          id?: string
          kind: string
          label: string
          locale: string
          sort_order?: number
        }
        Update: {
          active?: boolean
          body?: string
          category_group?: string | null
          id?: string
          kind?: string
          label?: string
          locale?: string
          sort_order?: number
        }
        Relationships: []
      }
      app_config: {
        Row: {
          description: string | null
          key: string
          updated_at: string
          value: NonNullable<Json>
        }
        Insert: {
          description?: string | null
          key: string
          updated_at?: string
          value: NonNullable<Json>
        }
        Update: {
          description?: string | null
          key?: string
          updated_at?: string
          value?: NonNullable<Json>
        }
        Relationships: []
      }
      app_fees: {
        Row: {
          active: boolean
          category_id: string
          city_id: string
          fee_nc: number
          id: string
          module: string
          side: Database["public"]["Enums"]["fee_side"]
          updated_at: string
        }
        Insert: {
          active?: boolean
          category_id?: string
          city_id?: string
          fee_nc: number
          id?: string
          module: string
          side: Database["public"]["Enums"]["fee_side"]
          updated_at?: string
        }
        Update: {
          active?: boolean
          category_id?: string
          city_id?: string
          fee_nc?: number
          id?: string
          module?: string
          side?: Database["public"]["Enums"]["fee_side"]
          updated_at?: string
        }
        Relationships: [
          {
            foreignKeyName: "app_fees_module_fkey"
            columns: ["module"]
            isOneToOne: false
            referencedRelation: "modules"
            referencedColumns: ["config_name"]
          },
        ]
      }
      app_form_responses: {
        Row: {
          application_id: string | null
          bridge_id: string | null
          card_id: string | null
          created_at: string
          id: string
          module: string
          owner_user_id: string
          payload: NonNullable<Json>
          schema_id: string
          schema_version: number
          side: string
          write_key: string | null
        }
        Insert: {
          application_id?: string | null
          bridge_id?: string | null
          card_id?: string | null
          created_at?: string
          id?: string
          module: string
          owner_user_id?: string
          payload?: NonNullable<Json>
          schema_id: string
          schema_version?: number
          side: string
          write_key?: string | null
        }
        Update: {
          application_id?: string | null
          bridge_id?: string | null
          card_id?: string | null
          created_at?: string
          id?: string
          module?: string
          owner_user_id?: string
          payload?: NonNullable<Json>
          schema_id?: string
          schema_version?: number
          side?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "app_form_responses_application_id_fkey"
            columns: ["application_id"]
            isOneToOne: false
            referencedRelation: "job_applications_v2"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_bridge_id_fkey"
            columns: ["bridge_id"]
            isOneToOne: false
            referencedRelation: "app_module_bridges"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_card_id_fkey"
            columns: ["card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_to_review"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_card_id_fkey"
            columns: ["card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_v2"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_card_id_fkey"
            columns: ["card_id"]
            isOneToOne: false
            referencedRelation: "job_live_cards"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_form_responses_owner_user_id_fkey"
            columns: ["owner_user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_form_responses_schema_id_fkey"
            columns: ["schema_id"]
            isOneToOne: false
            referencedRelation: "app_form_schemas"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_form_responses_schema_id_fkey"
            columns: ["schema_id"]
            isOneToOne: false
            referencedRelation: "app_form_schemas_live"
            referencedColumns: ["id"]
          },
        ]
      }
      app_form_schemas: {
        Row: {
          category_id: string
          eligibility: NonNullable<Json>
          i18n_keys: NonNullable<Json>
          id: string
          module: string
          role: string | null
          schema_json: NonNullable<Json>
          side: string
          status: string
          ui_json: NonNullable<Json>
          updated_at: string
          version: number
        }
        Insert: {
          category_id: string
          eligibility?: NonNullable<Json>
          i18n_keys?: NonNullable<Json>
          id?: string
          module: string
          role?: string | null
          schema_json?: NonNullable<Json>
          side: string
          status?: string
          ui_json?: NonNullable<Json>
          updated_at?: string
          version?: number
        }
        Update: {
          category_id?: string
          eligibility?: NonNullable<Json>
          i18n_keys?: NonNullable<Json>
          id?: string
          module?: string
          role?: string | null
          schema_json?: NonNullable<Json>
          side?: string
          status?: string
          ui_json?: NonNullable<Json>
          updated_at?: string
          version?: number
        }
        Relationships: []
      }
      app_module_bridge_rules: {
        Row: {
          active: boolean
          copy_en: string | null
          copy_hi: string | null
          id: string
          sort_order: number
          source_kind: string
          source_module: string
          target_module: string
          target_role: string
          updated_at: string
          when_event: string
        }
        Insert: {
          active?: boolean
          copy_en?: string | null
          copy_hi?: string | null
          id?: string
          sort_order?: number
          source_kind: string
          source_module: string
          target_module?: string
          target_role: string
          updated_at?: string
          when_event?: string
        }
        Update: {
          active?: boolean
          copy_en?: string | null
          copy_hi?: string | null
          id?: string
          sort_order?: number
          source_kind?: string
          source_module?: string
          target_module?: string
          target_role?: string
          updated_at?: string
          when_event?: string
        }
        Relationships: []
      }
      app_module_bridges: {
        Row: {
          city_id: string
          created_at: string
          id: string
          neighborhood_id: string | null
          source_id: string
          source_kind: string
          source_module: string
          target_kind: string
          target_user_id: string
          user_id: string
        }
        Insert: {
          city_id: string
          created_at?: string
          id?: string
          neighborhood_id?: string | null
          source_id: string
          source_kind: string
          source_module: string
          target_kind: string
          target_user_id: string
          user_id: string
        }
        Update: {
          city_id?: string
          created_at?: string
          id?: string
          neighborhood_id?: string | null
          source_id?: string
          source_kind?: string
          source_module?: string
          target_kind?: string
          target_user_id?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "app_module_bridges_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "app_module_bridges_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      app_rating_schemas: {
        Row: {
          active: boolean
          id: string
          module: string
          parameters: NonNullable<Json>
          rater_role: string
          role_key: string | null
          scope_key: string | null
          updated_at: string
        }
        Insert: {
          active?: boolean
          id?: string
          module: string
          parameters: NonNullable<Json>
          rater_role: string
          role_key?: string | null
          scope_key?: string | null
          updated_at?: string
        }
        Update: {
          active?: boolean
          id?: string
          module?: string
          parameters?: NonNullable<Json>
          rater_role?: string
          role_key?: string | null
          scope_key?: string | null
          updated_at?: string
        }
        Relationships: []
      }
      audit_log: {
        Row: {
          action: string
          actor_id: string | null
          created_at: string
          id: number
          meta: NonNullable<Json>
          module: string
          person_id: string | null
          reason: string | null
          target: string | null
        }
        Insert: {
          action: string
          actor_id?: string | null
          created_at?: string
          id?: never
          meta?: NonNullable<Json>
          module: string
          person_id?: string | null
          reason?: string | null
          target?: string | null
        }
        Update: {
          action?: string
          actor_id?: string | null
          created_at?: string
          id?: never
          meta?: NonNullable<Json>
          module?: string
          person_id?: string | null
          reason?: string | null
          target?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      bank_master: {
        Row: {
          category: string
          id: number
          ifsc_prefix: string | null
          name: string
          short_code: string | null
        }
        Insert: {
          category: string
          id?: never
          ifsc_prefix?: string | null
          name: string
          short_code?: string | null
        }
        Update: {
          category?: string
          id?: never
          ifsc_prefix?: string | null
          name?: string
          short_code?: string | null
        }
        Relationships: []
      }
      chat_deletions: {
        Row: {
          deleted_at: string
          thread_id: string
          thread_kind: string
          user_id: string
        }
        Insert: {
          deleted_at?: string
          thread_id: string
          thread_kind: string
          user_id: string
        }
        Update: {
          deleted_at?: string
          thread_id?: string
          thread_kind?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "chat_deletions_thread_kind_fkey"
            columns: ["thread_kind"]
            isOneToOne: false
            referencedRelation: "chat_kinds"
            referencedColumns: ["kind"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      chat_findings: {
        Row: {
          created_at: string
          found_by: string
          message_id: string
          module: string
          score: number
          sender_id: string | null
          thread_id: string
        }
        Insert: {
          created_at?: string
          found_by: string
          message_id: string
          module: string
          score: number
          sender_id?: string | null
          thread_id: string
        }
        Update: {
          created_at?: string
          found_by?: string
          message_id?: string
          module?: string
          score?: number
          sender_id?: string | null
          thread_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "chat_findings_module_fkey"
            columns: ["module"]
            isOneToOne: false
            referencedRelation: "chat_kinds"
            referencedColumns: ["kind"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      chat_hidden_messages: {
        Row: {
          created_at: string
          hidden_by: string | null
          message_id: string
          message_text: string | null
          module: string
          original: NonNullable<Json>
          thread_id: string | null
        }
        Insert: {
          created_at?: string
          hidden_by?: string | null
          message_id: string
          message_text?: string | null
          module: string
          original: NonNullable<Json>
          thread_id?: string | null
        }
        Update: {
          created_at?: string
          hidden_by?: string | null
          message_id?: string
          message_text?: string | null
          module?: string
          original?: NonNullable<Json>
          thread_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_module_fkey"
            columns: ["module"]
            isOneToOne: false
            referencedRelation: "chat_kinds"
            referencedColumns: ["kind"]
          },
        ]
      }
      chat_notes: {
        Row: {
          created_at: string
          id: string
          message_id: string | null
          module: string
          snapshot: string | null
          thread_id: string
          title: string
          user_id: string
        }
        Insert: {
          created_at?: string
          id?: string
          message_id?: string | null
          module: string
          snapshot?: string | null
          thread_id: string
          title: string
          user_id: string
        }
        Update: {
          created_at?: string
          id?: string
          message_id?: string | null
          module?: string
          snapshot?: string | null
          thread_id?: string
          title?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "chat_notes_module_fkey"
            columns: ["module"]
            isOneToOne: false
            referencedRelation: "chat_kinds"
            referencedColumns: ["kind"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      chat_reports: {
        Row: {
          city_id: string | null
          created_at: string
          decided_at: string | null
          decided_by: string | null
          id: string
          is_weighty: boolean
          message_id: string | null
          message_text: string | null
          module: string
          reason_code: string
          reason_text: string | null
          reported_id: string | null
          reporter_id: string | null
          resolution_text: string | null
          status: string
          thread_id: string
        }
        Insert: {
          city_id?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          id?: string
          is_weighty?: boolean
          message_id?: string | null
          message_text?: string | null
          module: string
          reason_code: string
          reason_text?: string | null
          reported_id?: string | null
          reporter_id?: string | null
          resolution_text?: string | null
          status?: string
          thread_id: string
        }
        Update: {
          city_id?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          id?: string
          is_weighty?: boolean
          message_id?: string | null
          message_text?: string | null
          module?: string
          reason_code?: string
          reason_text?: string | null
          reported_id?: string | null
          reporter_id?: string | null
          resolution_text?: string | null
          status?: string
          thread_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "chat_reports_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_module_fkey"
            columns: ["module"]
            isOneToOne: false
            referencedRelation: "chat_kinds"
            referencedColumns: ["kind"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      chat_thread_state: {
        Row: {
          archived: boolean
          last_read_at: string | null
          module: string
          muted: boolean
          pinned_message_id: string | null
          thread_id: string
          user_id: string
        }
        Insert: {
          archived?: boolean
          last_read_at?: string | null
          module: string
          muted?: boolean
          pinned_message_id?: string | null
          thread_id: string
          user_id: string
        }
        Update: {
          archived?: boolean
          last_read_at?: string | null
          module?: string
          muted?: boolean
          pinned_message_id?: string | null
          thread_id?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "chat_thread_state_module_fkey"
            columns: ["module"]
            isOneToOne: false
            referencedRelation: "chat_kinds"
            referencedColumns: ["kind"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      cities: {
        Row: {
          center_lat: number | null
          center_lng: number | null
          country_id: string
          created_at: string
          id: string
          name: string
          name_hi: string | null
          other_names: string | null
          state_id: string
          country: string | null
          state: string | null
        }
        Insert: {
          center_lat?: number | null
          center_lng?: number | null
          country_id: string
          created_at?: string
          id: string
          name: string
          name_hi?: string | null
          other_names?: string | null
          state_id: string
        }
        Update: {
          center_lat?: number | null
          center_lng?: number | null
          country_id?: string
          created_at?: string
          id?: string
          name?: string
          name_hi?: string | null
          other_names?: string | null
          state_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "cities_country_id_fkey"
            columns: ["country_id"]
            isOneToOne: false
            referencedRelation: "countries"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "cities_state_id_fkey"
            columns: ["state_id"]
            isOneToOne: false
            referencedRelation: "states"
            referencedColumns: ["id"]
          },
        ]
      }
      city_news_comment_likes: {
        Row: {
          comment_id: string
          user_id: string
        }
        Insert: {
          comment_id: string
          user_id: string
        }
        Update: {
          comment_id?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "city_news_comment_likes_comment_id_fkey"
            columns: ["comment_id"]
            isOneToOne: false
            referencedRelation: "city_news_comments"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      city_news_comments: {
        Row: {
          author_id: string | null
          body: string
          created_at: string
          deleted_at: string | null
          deleted_by: string | null
          id: string
          like_count: number
          parent_id: string | null
          post_id: string
          status: string
          updated_at: string
          write_key: string | null
        }
        Insert: {
          author_id?: string | null
          body: string
          created_at?: string
          deleted_at?: string | null
          deleted_by?: string | null
          id?: string
          like_count?: number
          parent_id?: string | null
          post_id: string
          status?: string
          updated_at?: string
          write_key?: string | null
        }
        Update: {
          author_id?: string | null
          body?: string
          created_at?: string
          deleted_at?: string | null
          deleted_by?: string | null
          id?: string
          like_count?: number
          parent_id?: string | null
          post_id?: string
          status?: string
          updated_at?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_deleted_by_fkey"
            columns: ["deleted_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_comments_parent_id_fkey"
            columns: ["parent_id"]
            isOneToOne: false
            referencedRelation: "city_news_comments"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comments_post_id_fkey"
            columns: ["post_id"]
            isOneToOne: false
            referencedRelation: "city_news_posts"
            referencedColumns: ["id"]
          },
        ]
      }
      city_news_likes: {
        Row: {
          created_at: string
          post_id: string
          user_id: string
        }
        Insert: {
          created_at?: string
          post_id: string
          user_id: string
        }
        Update: {
          created_at?: string
          post_id?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "city_news_likes_post_id_fkey"
            columns: ["post_id"]
            isOneToOne: false
            referencedRelation: "city_news_posts"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      city_news_posts: {
        Row: {
          author_id: string | null
          author_name: string | null
          category_key: string
          city_id: string
          comment_count: number
          community_note: string | null
          created_at: string
          deleted_at: string | null
          description: string
          expires_at: string
          feed_score: number
          helpful_score: number
          id: string
          images: string[]
          integrity_score: number
          is_pinned: boolean
          is_pulled: boolean
          like_count: number
          misleading_score: number
          moderation_status: string
          module_type: string | null
          neighborhood: string | null
          outdated_score: number
          pinned_until: string | null
          report_count: number
          share_count: number
          status: string
          tag: string
          tags: string[]
          thumbnail_url: string | null
          title: string
          video: string | null
          video_thumbnail_url: string | null
        }
        Insert: {
          author_id?: string | null
          author_name?: string | null
          category_key: string
          city_id: string
          comment_count?: number
          community_note?: string | null
          created_at?: string
          deleted_at?: string | null
          description: string
          expires_at?: string
          feed_score?: never
          helpful_score?: number
          id?: string
          images?: string[]
          integrity_score?: never
          is_pinned?: boolean
          is_pulled?: boolean
          like_count?: number
          misleading_score?: number
          moderation_status?: string
          module_type?: never
          neighborhood?: string | null
          outdated_score?: number
          pinned_until?: string | null
          report_count?: number
          share_count?: number
          status?: string
          tag: string
          tags?: string[]
          thumbnail_url?: string | null
          title: string
          video?: string | null
          video_thumbnail_url?: string | null
        }
        Update: {
          author_id?: string | null
          author_name?: string | null
          category_key?: string
          city_id?: string
          comment_count?: number
          community_note?: string | null
          created_at?: string
          deleted_at?: string | null
          description?: string
          expires_at?: string
          feed_score?: never
          helpful_score?: number
          id?: string
          images?: string[]
          integrity_score?: never
          is_pinned?: boolean
          is_pulled?: boolean
          like_count?: number
          misleading_score?: number
          moderation_status?: string
          module_type?: never
          neighborhood?: string | null
          outdated_score?: number
          pinned_until?: string | null
          report_count?: number
          share_count?: number
          status?: string
          tag?: string
          tags?: string[]
          thumbnail_url?: string | null
          title?: string
          video?: string | null
          video_thumbnail_url?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_posts_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      city_news_votes: {
        Row: {
          created_at: string
          id: string
          post_id: string
          type: string
          voter_id: string | null
          weight: number
        }
        Insert: {
          created_at?: string
          id?: string
          post_id: string
          type: string
          voter_id?: string | null
          weight: number
        }
        Update: {
          created_at?: string
          id?: string
          post_id?: string
          type?: string
          voter_id?: string | null
          weight?: number
        }
        Relationships: [
          {
            foreignKeyName: "city_news_votes_post_id_fkey"
            columns: ["post_id"]
            isOneToOne: false
            referencedRelation: "city_news_posts"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      city_pools: {
        Row: {
          city_id: string
          closed_at: string | null
          created_at: string
          distributed_at: string | null
          id: string
          is_distributed: boolean
          month_key: string
          paid_paise: number
          points_paid: number
          pool_paise: number
          recurring_paise: number
          returned_paise: number
          users_paid: number
        }
        Insert: {
          city_id: string
          closed_at?: string | null
          created_at?: string
          distributed_at?: string | null
          id?: string
          is_distributed?: never
          month_key: string
          paid_paise?: number
          points_paid?: number
          pool_paise?: never
          recurring_paise: number
          returned_paise?: number
          users_paid?: number
        }
        Update: {
          city_id?: string
          closed_at?: string | null
          created_at?: string
          distributed_at?: string | null
          id?: string
          is_distributed?: never
          month_key?: string
          paid_paise?: number
          points_paid?: number
          pool_paise?: never
          recurring_paise?: number
          returned_paise?: number
          users_paid?: number
        }
        Relationships: [
          {
            foreignKeyName: "city_pools_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      consent_records: {
        Row: {
          category: string
          changed_at: string
          id: number
          ip: string | null
          new_value: boolean
          notice_version: string
          user_agent: string | null
          user_id: string
        }
        Insert: {
          category: string
          changed_at?: string
          id?: never
          ip?: string | null
          new_value: boolean
          notice_version: string
          user_agent?: string | null
          user_id?: string
        }
        Update: {
          category?: string
          changed_at?: string
          id?: never
          ip?: string | null
          new_value?: boolean
          notice_version?: string
          user_agent?: string | null
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      contribution_points: {
        Row: {
          action_type: string
          city_id: string
          created_at: string
          id: string
          item_id: string
          kind: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          month_key: string
          points: number
          user_id: string
        }
        Insert: {
          action_type: string
          city_id: string
          created_at?: string
          id?: string
          item_id: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          month_key?: string
          points: number
          user_id: string
        }
        Update: {
          action_type?: string
          city_id?: string
          created_at?: string
          id?: string
          item_id?: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module?: Database["public"]["Enums"]["item_module"]
          month_key?: string
          points?: number
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "contribution_points_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      countries: {
        Row: {
          created_at: string
          id: string
          iso2: string | null
          name: string
          name_hi: string | null
        }
        Insert: {
          created_at?: string
          id: string
          iso2?: string | null
          name: string
          name_hi?: string | null
        }
        Update: {
          created_at?: string
          id?: string
          iso2?: string | null
          name?: string
          name_hi?: string | null
        }
        Relationships: []
      }
      disclaimer_acks: {
        Row: {
          acked_at: string
          device: Json | null
          module: string
          role: string | null
          step: string
          user_id: string
          version: number
        }
        Insert: {
          acked_at?: string
          device?: Json | null
          module: string
          role?: string | null
          step: string
          user_id?: string
          version: number
        }
        Update: {
          acked_at?: string
          device?: Json | null
          module?: string
          role?: string | null
          step?: string
          user_id?: string
          version?: number
        }
        Relationships: [
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      discover_categories: {
        Row: {
          description: string | null
          icon: string
          id: string
          is_active: boolean
          is_highlight: boolean
          label: string
          max_photos_general: number
          max_photos_owner: number
          max_videos_general: number
          max_videos_owner: number
          min_photos_general: number
          min_photos_owner: number
          posting_fee_nc: number | null
          sort_order: number
          unlock_fee_nc: number | null
        }
        Insert: {
          description?: string | null
          icon?: string
          id: string
          is_active?: boolean
          is_highlight?: boolean
          label: string
          max_photos_general?: number
          max_photos_owner?: number
          max_videos_general?: number
          max_videos_owner?: number
          min_photos_general?: number
          min_photos_owner?: number
          posting_fee_nc?: number | null
          sort_order?: number
          unlock_fee_nc?: number | null
        }
        Update: {
          description?: string | null
          icon?: string
          id?: string
          is_active?: boolean
          is_highlight?: boolean
          label?: string
          max_photos_general?: number
          max_photos_owner?: number
          max_videos_general?: number
          max_videos_owner?: number
          min_photos_general?: number
          min_photos_owner?: number
          posting_fee_nc?: number | null
          sort_order?: number
          unlock_fee_nc?: number | null
        }
        Relationships: []
      }
      discover_corrections: {
        Row: {
          city_id: string
          corrected_phones: string[]
          correction_note: string
          correction_type: string
          corrector_id: string
          created_at: string
          decided_at: string | null
          decided_by: string | null
          id: string
          new_photos: string[]
          new_videos: string[]
          place_id: string
          resolution_note: string | null
          status: string
          updated_fields: NonNullable<Json>
          write_key: string | null
        }
        Insert: {
          city_id: string
          corrected_phones?: string[]
          correction_note: string
          correction_type: string
          corrector_id: string
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          id?: string
          new_photos?: string[]
          new_videos?: string[]
          place_id: string
          resolution_note?: string | null
          status?: string
          updated_fields?: NonNullable<Json>
          write_key?: string | null
        }
        Update: {
          city_id?: string
          corrected_phones?: string[]
          correction_note?: string
          correction_type?: string
          corrector_id?: string
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          id?: string
          new_photos?: string[]
          new_videos?: string[]
          place_id?: string
          resolution_note?: string | null
          status?: string
          updated_fields?: NonNullable<Json>
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "discover_corrections_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_corrections_place_id_fkey"
            columns: ["place_id"]
            isOneToOne: false
            referencedRelation: "discover_places"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_place_id_fkey"
            columns: ["place_id"]
            isOneToOne: false
            referencedRelation: "places"
            referencedColumns: ["id"]
          },
        ]
      }
      discover_doctors: {
        Row: {
          available_days: NonNullable<Json>
          consultation_fee: number | null
          contact_phone: string | null
          contact_whatsapp: string | null
          created_at: string
          display_order: number
          doctor_name: string
          experience_years: number | null
          id: string
          is_active: boolean
          photo_url: string | null
          place_id: string
          qualification: string | null
          specialty: string | null
          write_key: string | null
        }
        Insert: {
          available_days?: NonNullable<Json>
          consultation_fee?: number | null
          contact_phone?: string | null
          contact_whatsapp?: string | null
          created_at?: string
          display_order?: number
          doctor_name: string
          experience_years?: number | null
          id?: string
          is_active?: boolean
          photo_url?: string | null
          place_id: string
          qualification?: string | null
          specialty?: string | null
          write_key?: string | null
        }
        Update: {
          available_days?: NonNullable<Json>
          consultation_fee?: number | null
          contact_phone?: string | null
          contact_whatsapp?: string | null
          created_at?: string
          display_order?: number
          doctor_name?: string
          experience_years?: number | null
          id?: string
          is_active?: boolean
          photo_url?: string | null
          place_id?: string
          qualification?: string | null
          specialty?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "discover_doctors_place_id_fkey"
            columns: ["place_id"]
            isOneToOne: false
            referencedRelation: "discover_places"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_doctors_place_id_fkey"
            columns: ["place_id"]
            isOneToOne: false
            referencedRelation: "places"
            referencedColumns: ["id"]
          },
        ]
      }
      discover_views: {
        Row: {
          place_id: string
          user_id: string
          view_date: string
        }
        Insert: {
          place_id: string
          user_id?: string
          view_date?: string
        }
        Update: {
          place_id?: string
          user_id?: string
          view_date?: string
        }
        Relationships: [
          {
            foreignKeyName: "discover_views_place_id_fkey"
            columns: ["place_id"]
            isOneToOne: false
            referencedRelation: "discover_places"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_views_place_id_fkey"
            columns: ["place_id"]
            isOneToOne: false
            referencedRelation: "places"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_archive_log: {
        Row: {
          archived_at: string
          city_id: string
          event_date: string
          event_id: string
          rsvp_count: number
          title: string
          view_count: number
        }
        Insert: {
          archived_at?: string
          city_id: string
          event_date: string
          event_id: string
          rsvp_count: number
          title: string
          view_count: number
        }
        Update: {
          archived_at?: string
          city_id?: string
          event_date?: string
          event_id?: string
          rsvp_count?: number
          title?: string
          view_count?: number
        }
        Relationships: [
          {
            foreignKeyName: "event_archive_log_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_archive_log_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: true
            referencedRelation: "city_events"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_archive_log_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: true
            referencedRelation: "events"
            referencedColumns: ["id"]
          },
        ]
      }
      event_categories: {
        Row: {
          icon: string
          id: string
          is_active: boolean
          label: string
          label_hi: string | null
          min_photos: number
          min_verification_level: number
          posting_fee_nc: number | null
          sort_order: number
          unlock_fee_nc: number | null
        }
        Insert: {
          icon?: string
          id: string
          is_active?: boolean
          label: string
          label_hi?: string | null
          min_photos?: number
          min_verification_level?: number
          posting_fee_nc?: number | null
          sort_order?: number
          unlock_fee_nc?: number | null
        }
        Update: {
          icon?: string
          id?: string
          is_active?: boolean
          label?: string
          label_hi?: string | null
          min_photos?: number
          min_verification_level?: number
          posting_fee_nc?: number | null
          sort_order?: number
          unlock_fee_nc?: number | null
        }
        Relationships: []
      }
      event_comment_likes: {
        Row: {
          comment_id: string
          user_id: string
        }
        Insert: {
          comment_id: string
          user_id: string
        }
        Update: {
          comment_id?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "event_comment_likes_comment_id_fkey"
            columns: ["comment_id"]
            isOneToOne: false
            referencedRelation: "event_comments"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_comments: {
        Row: {
          author_id: string | null
          body: string
          created_at: string
          event_id: string
          id: string
          like_count: number
          parent_id: string | null
          status: string
          write_key: string | null
          author_name: string | null
          my_like: boolean | null
        }
        Insert: {
          author_id?: string | null
          body: string
          created_at?: string
          event_id: string
          id?: string
          like_count?: number
          parent_id?: string | null
          status?: string
          write_key?: string | null
        }
        Update: {
          author_id?: string | null
          body?: string
          created_at?: string
          event_id?: string
          id?: string
          like_count?: number
          parent_id?: string | null
          status?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comments_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_comments_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "city_events"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comments_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "events"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comments_parent_id_fkey"
            columns: ["parent_id"]
            isOneToOne: false
            referencedRelation: "event_comments"
            referencedColumns: ["id"]
          },
        ]
      }
      event_preferences: {
        Row: {
          category_ids: string[]
          notify_new_events: boolean
          notify_review_ready: boolean
          user_id: string
        }
        Insert: {
          category_ids?: string[]
          notify_new_events?: boolean
          notify_review_ready?: boolean
          user_id: string
        }
        Update: {
          category_ids?: string[]
          notify_new_events?: boolean
          notify_review_ready?: boolean
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_rsvps: {
        Row: {
          event_id: string
          status: string
          updated_at: string
          user_id: string
        }
        Insert: {
          event_id: string
          status: string
          updated_at?: string
          user_id: string
        }
        Update: {
          event_id?: string
          status?: string
          updated_at?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "event_rsvps_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "city_events"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_rsvps_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "events"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      experiments: {
        Row: {
          created_at: string
          description: string | null
          id: string
          key: string
          primary_metric: string | null
          status: string
        }
        Insert: {
          created_at?: string
          description?: string | null
          id?: string
          key: string
          primary_metric?: string | null
          status?: string
        }
        Update: {
          created_at?: string
          description?: string | null
          id?: string
          key?: string
          primary_metric?: string | null
          status?: string
        }
        Relationships: []
      }
      first_seen_screens: {
        Row: {
          screen_name: string
          seen_at: string
          user_id: string
        }
        Insert: {
          screen_name: string
          seen_at?: string
          user_id: string
        }
        Update: {
          screen_name?: string
          seen_at?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      friend_conversations: {
        Row: {
          created_at: string
          friendship_id: string
          id: string
          user_a: string
          user_b: string
        }
        Insert: {
          created_at?: string
          friendship_id: string
          id?: string
          user_a: string
          user_b: string
        }
        Update: {
          created_at?: string
          friendship_id?: string
          id?: string
          user_a?: string
          user_b?: string
        }
        Relationships: [
          {
            foreignKeyName: "friend_conversations_friendship_id_fkey"
            columns: ["friendship_id"]
            isOneToOne: true
            referencedRelation: "friendships"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_conversations_user_b_fkey"
            columns: ["user_b"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      friend_messages: {
        Row: {
          content: string | null
          conversation_id: string
          created_at: string
          deleted_at: string | null
          delivered_at: string | null
          edited_at: string | null
          hidden_reason: string | null
          id: string
          is_deleted: boolean
          is_hidden: boolean
          is_read: boolean
          media_url: string | null
          message_type: string
          metadata: NonNullable<Json>
          reactions: NonNullable<Json>
          read_at: string | null
          reply_to_id: string | null
          sender_id: string | null
        }
        Insert: {
          content?: string | null
          conversation_id: string
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          hidden_reason?: string | null
          id?: string
          is_deleted?: boolean
          is_hidden?: boolean
          is_read?: boolean
          media_url?: string | null
          message_type?: string
          metadata?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          sender_id?: string | null
        }
        Update: {
          content?: string | null
          conversation_id?: string
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          hidden_reason?: string | null
          id?: string
          is_deleted?: boolean
          is_hidden?: boolean
          is_read?: boolean
          media_url?: string | null
          message_type?: string
          metadata?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          sender_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "friend_messages_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "friend_conversations"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_messages_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "friend_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_messages_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "friend_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "friend_messages_reply_to_id_fkey"
            columns: ["reply_to_id"]
            isOneToOne: false
            referencedRelation: "friend_messages"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      friendships: {
        Row: {
          accepted_at: string | null
          addressee_id: string
          blocked_at: string | null
          blocked_by: string | null
          created_at: string
          id: string
          requester_id: string
          status: string
          updated_at: string
        }
        Insert: {
          accepted_at?: string | null
          addressee_id: string
          blocked_at?: string | null
          blocked_by?: string | null
          created_at?: string
          id?: string
          requester_id: string
          status?: string
          updated_at?: string
        }
        Update: {
          accepted_at?: string | null
          addressee_id?: string
          blocked_at?: string | null
          blocked_by?: string | null
          created_at?: string
          id?: string
          requester_id?: string
          status?: string
          updated_at?: string
        }
        Relationships: [
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_blocked_by_fkey"
            columns: ["blocked_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "friendships_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      hire_deals: {
        Row: {
          agreed_pay_paise: number
          conversation_id: string
          created_at: string
          deal_fields: NonNullable<Json>
          employer_confirmed: boolean
          end_date: string | null
          id: string
          is_open: boolean
          parent_deal_id: string | null
          pay_unit: string
          proposed_by: string | null
          reminded_at: string | null
          reminded_of: string | null
          start_date: string | null
          status: string
          work_address: string | null
          work_lat: number | null
          work_lng: number | null
          worker_confirmed: boolean
          write_key: string | null
        }
        Insert: {
          agreed_pay_paise: number
          conversation_id: string
          created_at?: string
          deal_fields?: NonNullable<Json>
          employer_confirmed?: never
          end_date?: string | null
          id?: string
          is_open?: never
          parent_deal_id?: string | null
          pay_unit: string
          proposed_by?: string | null
          reminded_at?: string | null
          reminded_of?: string | null
          start_date?: string | null
          status: string
          work_address?: string | null
          work_lat?: number | null
          work_lng?: number | null
          worker_confirmed?: never
          write_key?: string | null
        }
        Update: {
          agreed_pay_paise?: number
          conversation_id?: string
          created_at?: string
          deal_fields?: NonNullable<Json>
          employer_confirmed?: never
          end_date?: string | null
          id?: string
          is_open?: never
          parent_deal_id?: string | null
          pay_unit?: string
          proposed_by?: string | null
          reminded_at?: string | null
          reminded_of?: string | null
          start_date?: string | null
          status?: string
          work_address?: string | null
          work_lat?: number | null
          work_lng?: number | null
          worker_confirmed?: never
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "hire_deals_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_conversations"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_deals_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_deals_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "hire_deals_parent_deal_id_fkey"
            columns: ["parent_deal_id"]
            isOneToOne: false
            referencedRelation: "hire_deals"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_deals_proposed_by_fkey"
            columns: ["proposed_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      hire_messages: {
        Row: {
          content: string | null
          conversation_id: string
          created_at: string
          deleted_at: string | null
          delivered_at: string | null
          edited_at: string | null
          hidden_reason: string | null
          id: string
          is_hidden: boolean
          is_read: boolean
          media_url: string | null
          message_type: string
          metadata: NonNullable<Json>
          reactions: NonNullable<Json>
          read_at: string | null
          reply_to_id: string | null
          sender_id: string | null
        }
        Insert: {
          content?: string | null
          conversation_id: string
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          hidden_reason?: string | null
          id?: string
          is_hidden?: boolean
          is_read?: boolean
          media_url?: string | null
          message_type?: string
          metadata?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          sender_id?: string | null
        }
        Update: {
          content?: string | null
          conversation_id?: string
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          hidden_reason?: string | null
          id?: string
          is_hidden?: boolean
          is_read?: boolean
          media_url?: string | null
          message_type?: string
          metadata?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          sender_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "hire_messages_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_conversations"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_messages_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_messages_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "hire_messages_reply_to_id_fkey"
            columns: ["reply_to_id"]
            isOneToOne: false
            referencedRelation: "hire_messages"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      hire_urgent_alerts: {
        Row: {
          attempt_no: number
          callback_at: string | null
          conversation_id: string
          created_at: string
          delivered_at: string | null
          employer_name: string | null
          id: string
          rang_at: string
          seen_at: string | null
          status: string
          worker_id: string
          write_key: string | null
        }
        Insert: {
          attempt_no?: number
          callback_at?: string | null
          conversation_id: string
          created_at?: string
          delivered_at?: string | null
          employer_name?: string | null
          id?: string
          rang_at?: string
          seen_at?: string | null
          status?: string
          worker_id: string
          write_key?: string | null
        }
        Update: {
          attempt_no?: number
          callback_at?: string | null
          conversation_id?: string
          created_at?: string
          delivered_at?: string | null
          employer_name?: string | null
          id?: string
          rang_at?: string
          seen_at?: string | null
          status?: string
          worker_id?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "hire_urgent_alerts_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_conversations"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "hire_urgent_alerts_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      home_prefs: {
        Row: {
          hidden_modules: Database["public"]["Enums"]["item_module"][]
          module_filters: NonNullable<Json>
          user_id: string
        }
        Insert: {
          hidden_modules?: Database["public"]["Enums"]["item_module"][]
          module_filters?: NonNullable<Json>
          user_id?: string
        }
        Update: {
          hidden_modules?: Database["public"]["Enums"]["item_module"][]
          module_filters?: NonNullable<Json>
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "home_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      item_reports: {
        Row: {
          city_id: string | null
          created_at: string
          decided_at: string | null
          decided_by: string | null
          details: string | null
          id: string
          item_id: string
          kind: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          reason: string
          reporter_id: string | null
          reporter_vp: number
          resolution_note: string | null
          status: string
        }
        Insert: {
          city_id?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          details?: string | null
          id?: string
          item_id: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          reason: string
          reporter_id?: string | null
          reporter_vp?: number
          resolution_note?: string | null
          status?: string
        }
        Update: {
          city_id?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          details?: string | null
          id?: string
          item_id?: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module?: Database["public"]["Enums"]["item_module"]
          reason?: string
          reporter_id?: string | null
          reporter_vp?: number
          resolution_note?: string | null
          status?: string
        }
        Relationships: [
          {
            foreignKeyName: "item_reports_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_person_id_fkey"
            columns: ["person_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      item_reviews: {
        Row: {
          created_at: string
          id: string
          is_local: boolean
          item_id: string
          kind: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          reason: string | null
          reviewer_id: string | null
          vote: string
          was_correct: boolean | null
          weight: number
        }
        Insert: {
          created_at?: string
          id?: string
          is_local: boolean
          item_id: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          reason?: string | null
          reviewer_id?: string | null
          vote: string
          was_correct?: boolean | null
          weight: number
        }
        Update: {
          created_at?: string
          id?: string
          is_local?: boolean
          item_id?: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module?: Database["public"]["Enums"]["item_module"]
          reason?: string | null
          reviewer_id?: string | null
          vote?: string
          was_correct?: boolean | null
          weight?: number
        }
        Relationships: [
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      item_saves: {
        Row: {
          created_at: string
          item_id: string
          module: Database["public"]["Enums"]["item_module"]
          user_id: string
        }
        Insert: {
          created_at?: string
          item_id: string
          module: Database["public"]["Enums"]["item_module"]
          user_id?: string
        }
        Update: {
          created_at?: string
          item_id?: string
          module?: Database["public"]["Enums"]["item_module"]
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      item_shares: {
        Row: {
          channel: string
          item_id: string
          module: Database["public"]["Enums"]["item_module"]
        }
        Insert: {
          channel: string
          item_id: string
          module: Database["public"]["Enums"]["item_module"]
        }
        Update: {
          channel?: string
          item_id?: string
          module?: Database["public"]["Enums"]["item_module"]
        }
        Relationships: [
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      item_unlocks: {
        Row: {
          created_at: string
          expires_at: string
          fee_nc: number
          id: string
          is_active: boolean
          item_id: string
          kind: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          owner_id: string | null
          tx_id: string | null
          user_id: string
        }
        Insert: {
          created_at?: string
          expires_at: string
          fee_nc: number
          id?: string
          is_active?: boolean
          item_id: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module: Database["public"]["Enums"]["item_module"]
          owner_id?: string | null
          tx_id?: string | null
          user_id: string
        }
        Update: {
          created_at?: string
          expires_at?: string
          fee_nc?: number
          id?: string
          is_active?: boolean
          item_id?: string
          kind?: Database["public"]["Enums"]["item_kind"]
          module?: Database["public"]["Enums"]["item_module"]
          owner_id?: string | null
          tx_id?: string | null
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_applications_v2: {
        Row: {
          applicant_id: string
          applied_at: string
          cover_note: string | null
          employer_id: string
          id: string
          job_card_id: string
          status: string
          updated_at: string
          worker_profile_id: string
          write_key: string | null
        }
        Insert: {
          applicant_id: string
          applied_at?: string
          cover_note?: string | null
          employer_id: string
          id?: string
          job_card_id: string
          status?: string
          updated_at?: string
          worker_profile_id: string
          write_key?: string | null
        }
        Update: {
          applicant_id?: string
          applied_at?: string
          cover_note?: string | null
          employer_id?: string
          id?: string
          job_card_id?: string
          status?: string
          updated_at?: string
          worker_profile_id?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_applicant_id_fkey"
            columns: ["applicant_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_applications_v2_job_card_id_fkey"
            columns: ["job_card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_to_review"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_job_card_id_fkey"
            columns: ["job_card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_v2"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_job_card_id_fkey"
            columns: ["job_card_id"]
            isOneToOne: false
            referencedRelation: "job_live_cards"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_listed_workers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_applications_v2_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_worker_profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      job_card_comments: {
        Row: {
          card_id: string
          comment_text: string
          commenter_id: string | null
          created_at: string
          id: string
          is_removed: boolean
          replied_at: string | null
          reply_text: string | null
          write_key: string | null
          commenter_display: string | null
        }
        Insert: {
          card_id: string
          comment_text: string
          commenter_id?: string | null
          created_at?: string
          id?: string
          is_removed?: boolean
          replied_at?: string | null
          reply_text?: string | null
          write_key?: string | null
        }
        Update: {
          card_id?: string
          comment_text?: string
          commenter_id?: string | null
          created_at?: string
          id?: string
          is_removed?: boolean
          replied_at?: string | null
          reply_text?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_card_comments_card_id_fkey"
            columns: ["card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_to_review"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_card_comments_card_id_fkey"
            columns: ["card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_v2"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_card_comments_card_id_fkey"
            columns: ["card_id"]
            isOneToOne: false
            referencedRelation: "job_live_cards"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_card_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_cards_v2: {
        Row: {
          benefits: string[]
          category_group: string
          city_id: string
          created_at: string
          custom_role: string | null
          employer_id: string
          employer_type: string
          end_date: string | null
          expires_at: string
          gender_preference: string
          hired_count: number
          id: string
          job_type: string
          languages: string[]
          min_experience_months: number
          min_qualification: string
          neighborhood_id: string | null
          openings: number
          pay_max_paise: number | null
          pay_min_paise: number | null
          pay_unit: string
          post_fee_nc: number
          preview: string
          removal_reason: string | null
          required_skills: string[]
          role: string
          scope: string
          start_date: string | null
          status: string
          title: string
          total_applications: number
          total_unlocks: number
          updated_at: string
          urgency: string
          view_count: number
          work_hours: string | null
        }
        Insert: {
          benefits?: string[]
          category_group: string
          city_id: string
          created_at?: string
          custom_role?: string | null
          employer_id: string
          employer_type?: string
          end_date?: string | null
          expires_at?: string
          gender_preference?: string
          hired_count?: number
          id?: string
          job_type?: string
          languages?: string[]
          min_experience_months?: number
          min_qualification?: string
          neighborhood_id?: string | null
          openings?: number
          pay_max_paise?: number | null
          pay_min_paise?: number | null
          pay_unit?: string
          post_fee_nc?: number
          preview?: string
          removal_reason?: string | null
          required_skills?: string[]
          role: string
          scope?: never
          start_date?: string | null
          status?: string
          title: string
          total_applications?: number
          total_unlocks?: number
          updated_at?: string
          urgency?: string
          view_count?: number
          work_hours?: string | null
        }
        Update: {
          benefits?: string[]
          category_group?: string
          city_id?: string
          created_at?: string
          custom_role?: string | null
          employer_id?: string
          employer_type?: string
          end_date?: string | null
          expires_at?: string
          gender_preference?: string
          hired_count?: number
          id?: string
          job_type?: string
          languages?: string[]
          min_experience_months?: number
          min_qualification?: string
          neighborhood_id?: string | null
          openings?: number
          pay_max_paise?: number | null
          pay_min_paise?: number | null
          pay_unit?: string
          post_fee_nc?: number
          preview?: string
          removal_reason?: string | null
          required_skills?: string[]
          role?: string
          scope?: never
          start_date?: string | null
          status?: string
          title?: string
          total_applications?: number
          total_unlocks?: number
          updated_at?: string
          urgency?: string
          view_count?: number
          work_hours?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_cards_v2_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_cards_v2_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_cards_v2_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
        ]
      }
      job_categories_v2: {
        Row: {
          blurb_en: string | null
          blurb_hi: string | null
          category_group: string
          city_id: string | null
          color: string | null
          created_at: string
          employer_unlock_fee_nc: number | null
          gig_post_fee_nc: number | null
          group_label_hi: string | null
          group_order: number
          icon: string | null
          id: string
          is_active: boolean
          is_global: boolean
          is_group_row: boolean
          is_hot: boolean
          label_hi: string | null
          needs_licence: boolean
          regular_post_fee_nc: number | null
          role: string
          role_order: number
          search_words: string
          source: string
          switched_off_by_admin: boolean
          work_types: string[]
          worker_unlock_fee_nc: number | null
        }
        Insert: {
          blurb_en?: string | null
          blurb_hi?: string | null
          category_group: string
          city_id?: string | null
          color?: string | null
          created_at?: string
          employer_unlock_fee_nc?: number | null
          gig_post_fee_nc?: number | null
          group_label_hi?: string | null
          group_order?: number
          icon?: string | null
          id?: string
          is_active?: boolean
          is_global?: boolean
          is_group_row?: never
          is_hot?: boolean
          label_hi?: string | null
          needs_licence?: boolean
          regular_post_fee_nc?: number | null
          role: string
          role_order?: number
          search_words?: string
          source?: string
          switched_off_by_admin?: boolean
          work_types?: string[]
          worker_unlock_fee_nc?: number | null
        }
        Update: {
          blurb_en?: string | null
          blurb_hi?: string | null
          category_group?: string
          city_id?: string | null
          color?: string | null
          created_at?: string
          employer_unlock_fee_nc?: number | null
          gig_post_fee_nc?: number | null
          group_label_hi?: string | null
          group_order?: number
          icon?: string | null
          id?: string
          is_active?: boolean
          is_global?: boolean
          is_group_row?: never
          is_hot?: boolean
          label_hi?: string | null
          needs_licence?: boolean
          regular_post_fee_nc?: number | null
          role?: string
          role_order?: number
          search_words?: string
          source?: string
          switched_off_by_admin?: boolean
          work_types?: string[]
          worker_unlock_fee_nc?: number | null
        }
        Relationships: [
          {
            foreignKeyName: "job_categories_v2_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      job_category_requests: {
        Row: {
          action: string
          category_group: string
          city_id: string
          created_at: string
          decided_at: string | null
          decided_by: string | null
          decision_reason: string | null
          id: string
          reason: string | null
          requester_id: string | null
          role: string
          status: string
          write_key: string | null
        }
        Insert: {
          action?: string
          category_group: string
          city_id: string
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          decision_reason?: string | null
          id?: string
          reason?: string | null
          requester_id?: string | null
          role: string
          status?: string
          write_key?: string | null
        }
        Update: {
          action?: string
          category_group?: string
          city_id?: string
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          decision_reason?: string | null
          id?: string
          reason?: string | null
          requester_id?: string | null
          role?: string
          status?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_category_requests_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_requests_requester_id_fkey"
            columns: ["requester_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_category_votes: {
        Row: {
          created_at: string
          request_id: string
          vote: string
          vote_weight: number
          voter_id: string
        }
        Insert: {
          created_at?: string
          request_id: string
          vote: string
          vote_weight: number
          voter_id: string
        }
        Update: {
          created_at?: string
          request_id?: string
          vote?: string
          vote_weight?: number
          voter_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "job_category_votes_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "job_category_requests"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_category_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_company_profiles: {
        Row: {
          business_registration_number: string | null
          company_address: string
          company_logo_url: string | null
          company_name: string
          contact_email: string | null
          created_at: string
          id: string
          social_facebook: string | null
          social_instagram: string | null
          social_linkedin: string | null
          updated_at: string
          user_id: string
          website: string | null
          year_established: number
        }
        Insert: {
          business_registration_number?: string | null
          company_address: string
          company_logo_url?: string | null
          company_name: string
          contact_email?: string | null
          created_at?: string
          id?: string
          social_facebook?: string | null
          social_instagram?: string | null
          social_linkedin?: string | null
          updated_at?: string
          user_id?: string
          website?: string | null
          year_established: number
        }
        Update: {
          business_registration_number?: string | null
          company_address?: string
          company_logo_url?: string | null
          company_name?: string
          contact_email?: string | null
          created_at?: string
          id?: string
          social_facebook?: string | null
          social_instagram?: string | null
          social_linkedin?: string | null
          updated_at?: string
          user_id?: string
          website?: string | null
          year_established?: number
        }
        Relationships: [
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_company_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_delivery_requests: {
        Row: {
          cancel_reason: string | null
          created_at: string
          delivery_fee_paise: number
          drop_address: string
          drop_neighborhood_id: string | null
          estimated_weight: string | null
          fee_paid_by: string
          former_rider_ids: string[]
          id: string
          item_description: string
          item_photo: string | null
          pickup_address: string
          pickup_neighborhood_id: string | null
          proof_photos: NonNullable<Json>
          receiver_id: string | null
          rider_id: string | null
          sender_id: string | null
          source_id: string | null
          source_module: string
          status: string
          write_key: string | null
        }
        Insert: {
          cancel_reason?: string | null
          created_at?: string
          delivery_fee_paise: number
          drop_address: string
          drop_neighborhood_id?: string | null
          estimated_weight?: string | null
          fee_paid_by?: string
          former_rider_ids?: string[]
          id?: string
          item_description: string
          item_photo?: string | null
          pickup_address: string
          pickup_neighborhood_id?: string | null
          proof_photos?: NonNullable<Json>
          receiver_id?: string | null
          rider_id?: string | null
          sender_id?: string | null
          source_id?: string | null
          source_module?: string
          status?: string
          write_key?: string | null
        }
        Update: {
          cancel_reason?: string | null
          created_at?: string
          delivery_fee_paise?: number
          drop_address?: string
          drop_neighborhood_id?: string | null
          estimated_weight?: string | null
          fee_paid_by?: string
          former_rider_ids?: string[]
          id?: string
          item_description?: string
          item_photo?: string | null
          pickup_address?: string
          pickup_neighborhood_id?: string | null
          proof_photos?: NonNullable<Json>
          receiver_id?: string | null
          rider_id?: string | null
          sender_id?: string | null
          source_id?: string | null
          source_module?: string
          status?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_delivery_requests_drop_neighborhood_id_fkey"
            columns: ["drop_neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_pickup_neighborhood_id_fkey"
            columns: ["pickup_neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_receiver_id_fkey"
            columns: ["receiver_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_rider_id_fkey"
            columns: ["rider_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_delivery_requests_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_employer_profiles: {
        Row: {
          created_at: string
          dispute_rate: number
          is_banned: boolean
          rating_adjustment: number
          rating_overall: number
          total_hires: number
          total_ratings: number
          user_id: string
        }
        Insert: {
          created_at?: string
          dispute_rate?: number
          is_banned?: boolean
          rating_adjustment?: number
          rating_overall?: number
          total_hires?: number
          total_ratings?: number
          user_id: string
        }
        Update: {
          created_at?: string
          dispute_rate?: number
          is_banned?: boolean
          rating_adjustment?: number
          rating_overall?: number
          total_hires?: number
          total_ratings?: number
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_employer_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_engagements: {
        Row: {
          agreed_pay_paise: number | null
          application_id: string | null
          called_off_at: string | null
          called_off_by: string | null
          category_group: string
          completed_at: string | null
          conversation_id: string | null
          created_at: string
          disputed_at: string | null
          employer_confirmed: boolean
          employer_id: string | null
          first_confirmed_at: string | null
          id: string
          is_rated: boolean
          job_card_id: string | null
          may_object_until: string | null
          pay_unit: string | null
          rating_opens_at: string | null
          reminded_at: string | null
          reminded_of: string | null
          role: string
          running_since: string
          skill_id: string | null
          start_date: string | null
          status: string
          work_place: string | null
          worker_confirmed: boolean
          worker_id: string | null
          write_key: string | null
        }
        Insert: {
          agreed_pay_paise?: number | null
          application_id?: string | null
          called_off_at?: string | null
          called_off_by?: string | null
          category_group: string
          completed_at?: string | null
          conversation_id?: string | null
          created_at?: string
          disputed_at?: string | null
          employer_confirmed?: boolean
          employer_id?: string | null
          first_confirmed_at?: string | null
          id?: string
          is_rated?: boolean
          job_card_id?: string | null
          may_object_until?: string | null
          pay_unit?: string | null
          rating_opens_at?: never
          reminded_at?: string | null
          reminded_of?: string | null
          role: string
          running_since?: string
          skill_id?: string | null
          start_date?: string | null
          status?: string
          work_place?: string | null
          worker_confirmed?: boolean
          worker_id?: string | null
          write_key?: string | null
        }
        Update: {
          agreed_pay_paise?: number | null
          application_id?: string | null
          called_off_at?: string | null
          called_off_by?: string | null
          category_group?: string
          completed_at?: string | null
          conversation_id?: string | null
          created_at?: string
          disputed_at?: string | null
          employer_confirmed?: boolean
          employer_id?: string | null
          first_confirmed_at?: string | null
          id?: string
          is_rated?: boolean
          job_card_id?: string | null
          may_object_until?: string | null
          pay_unit?: string | null
          rating_opens_at?: never
          reminded_at?: string | null
          reminded_of?: string | null
          role?: string
          running_since?: string
          skill_id?: string | null
          start_date?: string | null
          status?: string
          work_place?: string | null
          worker_confirmed?: boolean
          worker_id?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_engagements_application_id_fkey"
            columns: ["application_id"]
            isOneToOne: false
            referencedRelation: "job_applications_v2"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_conversations"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_conversation_id_fkey"
            columns: ["conversation_id"]
            isOneToOne: false
            referencedRelation: "hire_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_employer_id_fkey"
            columns: ["employer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_job_card_id_fkey"
            columns: ["job_card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_to_review"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_job_card_id_fkey"
            columns: ["job_card_id"]
            isOneToOne: false
            referencedRelation: "job_cards_v2"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_job_card_id_fkey"
            columns: ["job_card_id"]
            isOneToOne: false
            referencedRelation: "job_live_cards"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_skill_id_fkey"
            columns: ["skill_id"]
            isOneToOne: false
            referencedRelation: "job_worker_skills"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_engagements_worker_id_fkey"
            columns: ["worker_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_location_logs: {
        Row: {
          accuracy: number | null
          latitude: number
          longitude: number
          source: string
          user_id: string
        }
        Insert: {
          accuracy?: number | null
          latitude: number
          longitude: number
          source?: string
          user_id?: string
        }
        Update: {
          accuracy?: number | null
          latitude?: number
          longitude?: number
          source?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_location_logs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_penalty_config: {
        Row: {
          config_key: string
          description: string | null
          extra_action: string | null
          nc_change: number
          rating_change: number
          reputation_change: number
          updated_at: string
          updated_by: string | null
        }
        Insert: {
          config_key: string
          description?: string | null
          extra_action?: string | null
          nc_change?: number
          rating_change?: number
          reputation_change?: number
          updated_at?: string
          updated_by?: string | null
        }
        Update: {
          config_key?: string
          description?: string | null
          extra_action?: string | null
          nc_change?: number
          rating_change?: number
          reputation_change?: number
          updated_at?: string
          updated_by?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_penalty_config_updated_by_fkey"
            columns: ["updated_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_profile_comments: {
        Row: {
          comment_text: string
          commenter_id: string | null
          created_at: string
          engagement_id: string
          id: string
          is_removed: boolean
          like_count: number
          reply_text: string | null
          target_type: string
          target_user_id: string
          write_key: string | null
          commenter_display: string | null
        }
        Insert: {
          comment_text: string
          commenter_id?: string | null
          created_at?: string
          engagement_id: string
          id?: string
          is_removed?: boolean
          like_count?: number
          reply_text?: string | null
          target_type: string
          target_user_id: string
          write_key?: string | null
        }
        Update: {
          comment_text?: string
          commenter_id?: string | null
          created_at?: string
          engagement_id?: string
          id?: string
          is_removed?: boolean
          like_count?: number
          reply_text?: string | null
          target_type?: string
          target_user_id?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_commenter_id_fkey"
            columns: ["commenter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_engagement_id_fkey"
            columns: ["engagement_id"]
            isOneToOne: false
            referencedRelation: "job_engagements"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_profile_comments_target_user_id_fkey"
            columns: ["target_user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_ratings_v2: {
        Row: {
          created_at: string
          engagement_id: string
          id: string
          is_default_rating: boolean
          is_removed: boolean
          is_visible: boolean
          overall_score: number
          rated_id: string | null
          rater_id: string | null
          rating_direction: string
          review_photo: string | null
          review_text: string | null
          score_clarity: number | null
          score_communication: number | null
          score_payment_reliability: number | null
          score_professionalism: number | null
          score_punctuality: number | null
          score_respectfulness: number | null
          score_skill: number | null
          score_value: number | null
          score_work_environment: number | null
          scores: NonNullable<Json>
          write_key: string | null
        }
        Insert: {
          created_at?: string
          engagement_id: string
          id?: string
          is_default_rating?: boolean
          is_removed?: boolean
          is_visible?: boolean
          overall_score: number
          rated_id?: string | null
          rater_id?: string | null
          rating_direction: string
          review_photo?: string | null
          review_text?: string | null
          score_clarity?: never
          score_communication?: never
          score_payment_reliability?: never
          score_professionalism?: never
          score_punctuality?: never
          score_respectfulness?: never
          score_skill?: never
          score_value?: never
          score_work_environment?: never
          scores?: NonNullable<Json>
          write_key?: string | null
        }
        Update: {
          created_at?: string
          engagement_id?: string
          id?: string
          is_default_rating?: boolean
          is_removed?: boolean
          is_visible?: boolean
          overall_score?: number
          rated_id?: string | null
          rater_id?: string | null
          rating_direction?: string
          review_photo?: string | null
          review_text?: string | null
          score_clarity?: never
          score_communication?: never
          score_payment_reliability?: never
          score_professionalism?: never
          score_punctuality?: never
          score_respectfulness?: never
          score_skill?: never
          score_value?: never
          score_work_environment?: never
          scores?: NonNullable<Json>
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_ratings_v2_engagement_id_fkey"
            columns: ["engagement_id"]
            isOneToOne: false
            referencedRelation: "job_engagements"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_ratings_v2_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_report_votes: {
        Row: {
          created_at: string
          id: string
          note: string | null
          report_id: string
          vote: string
          vote_weight: number
          voter_id: string | null
        }
        Insert: {
          created_at?: string
          id?: string
          note?: string | null
          report_id: string
          vote: string
          vote_weight: number
          voter_id?: string | null
        }
        Update: {
          created_at?: string
          id?: string
          note?: string | null
          report_id?: string
          vote?: string
          vote_weight?: number
          voter_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_report_votes_report_id_fkey"
            columns: ["report_id"]
            isOneToOne: false
            referencedRelation: "job_reports_v2"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_report_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_reports_v2: {
        Row: {
          city_id: string | null
          created_at: string
          decided_at: string | null
          decided_by: string | null
          decision_note: string | null
          description: string
          engagement_id: string | null
          evidence_urls: string[]
          fee_nc: number
          id: string
          reason: string
          reporter_id: string | null
          status: string
          target_id: string
          target_owner_id: string | null
          target_type: string
        }
        Insert: {
          city_id?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          decision_note?: string | null
          description: string
          engagement_id?: string | null
          evidence_urls?: string[]
          fee_nc?: number
          id?: string
          reason: string
          reporter_id?: string | null
          status?: string
          target_id: string
          target_owner_id?: string | null
          target_type: string
        }
        Update: {
          city_id?: string | null
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          decision_note?: string | null
          description?: string
          engagement_id?: string | null
          evidence_urls?: string[]
          fee_nc?: number
          id?: string
          reason?: string
          reporter_id?: string | null
          status?: string
          target_id?: string
          target_owner_id?: string | null
          target_type?: string
        }
        Relationships: [
          {
            foreignKeyName: "job_reports_v2_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_engagement_id_fkey"
            columns: ["engagement_id"]
            isOneToOne: false
            referencedRelation: "job_engagements"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_reports_v2_target_owner_id_fkey"
            columns: ["target_owner_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_requests: {
        Row: {
          budget_max_paise: number | null
          budget_min_paise: number | null
          category_group: string | null
          city_id: string
          contact_pref: string
          created_at: string
          description: string | null
          expires_at: string
          id: string
          images: string[]
          latitude: number | null
          longitude: number | null
          neighborhood_id: string | null
          pay_unit: string | null
          reply_count: number
          role: string | null
          side: string
          status: string
          suggested_group: string | null
          suggested_role: string | null
          title: string
          user_id: string
          voice_url: string | null
          write_key: string | null
        }
        Insert: {
          budget_max_paise?: number | null
          budget_min_paise?: number | null
          category_group?: string | null
          city_id: string
          contact_pref?: string
          created_at?: string
          description?: string | null
          expires_at?: string
          id?: string
          images?: string[]
          latitude?: number | null
          longitude?: number | null
          neighborhood_id?: string | null
          pay_unit?: string | null
          reply_count?: number
          role?: string | null
          side: string
          status?: string
          suggested_group?: string | null
          suggested_role?: string | null
          title: string
          user_id?: string
          voice_url?: string | null
          write_key?: string | null
        }
        Update: {
          budget_max_paise?: number | null
          budget_min_paise?: number | null
          category_group?: string | null
          city_id?: string
          contact_pref?: string
          created_at?: string
          description?: string | null
          expires_at?: string
          id?: string
          images?: string[]
          latitude?: number | null
          longitude?: number | null
          neighborhood_id?: string | null
          pay_unit?: string | null
          reply_count?: number
          role?: string | null
          side?: string
          status?: string
          suggested_group?: string | null
          suggested_role?: string | null
          title?: string
          user_id?: string
          voice_url?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_requests_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_requests_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_search_log: {
        Row: {
          category_group: string
          city_id: string
          day: string
          mode: string
          query: string
          role: string
          searches: number
        }
        Insert: {
          category_group: string
          city_id: string
          day?: string
          mode: string
          query: string
          role: string
          searches?: number
        }
        Update: {
          category_group?: string
          city_id?: string
          day?: string
          mode?: string
          query?: string
          role?: string
          searches?: number
        }
        Relationships: [
          {
            foreignKeyName: "job_search_log_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      job_service_roles: {
        Row: {
          created_at: string
          equipment_description: string | null
          id: string
          is_active: boolean
          is_available_now: boolean
          role_type: string
          service_neighborhoods: string[]
          updated_at: string
          user_id: string
          vehicle_type: string | null
          worker_profile_id: string
        }
        Insert: {
          created_at?: string
          equipment_description?: string | null
          id?: string
          is_active?: boolean
          is_available_now?: boolean
          role_type: string
          service_neighborhoods?: string[]
          updated_at?: string
          user_id?: string
          vehicle_type?: string | null
          worker_profile_id: string
        }
        Update: {
          created_at?: string
          equipment_description?: string | null
          id?: string
          is_active?: boolean
          is_available_now?: boolean
          role_type?: string
          service_neighborhoods?: string[]
          updated_at?: string
          user_id?: string
          vehicle_type?: string | null
          worker_profile_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_service_roles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_service_roles_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_listed_workers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_service_roles_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_worker_profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      job_worker_documents: {
        Row: {
          created_at: string
          document_type: string
          file_url: string
          id: string
          related_skill_id: string | null
          review_note: string | null
          reviewed_at: string | null
          reviewed_by: string | null
          status: string
          title: string
          user_id: string
          worker_profile_id: string
          write_key: string | null
        }
        Insert: {
          created_at?: string
          document_type: string
          file_url: string
          id?: string
          related_skill_id?: string | null
          review_note?: string | null
          reviewed_at?: string | null
          reviewed_by?: string | null
          status?: string
          title: string
          user_id?: string
          worker_profile_id: string
          write_key?: string | null
        }
        Update: {
          created_at?: string
          document_type?: string
          file_url?: string
          id?: string
          related_skill_id?: string | null
          review_note?: string | null
          reviewed_at?: string | null
          reviewed_by?: string | null
          status?: string
          title?: string
          user_id?: string
          worker_profile_id?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "job_worker_documents_related_skill_id_fkey"
            columns: ["related_skill_id"]
            isOneToOne: false
            referencedRelation: "job_worker_skills"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_reviewed_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_documents_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_listed_workers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_documents_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_worker_profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      job_worker_profiles: {
        Row: {
          available_for: string[]
          available_now: boolean
          board_university: string | null
          certifications: NonNullable<Json>
          city_id: string
          created_at: string
          current_status: string
          deactivated_at: string | null
          education_stream: string | null
          education_year: number | null
          expected_pay_max_paise: number | null
          expected_pay_min_paise: number | null
          expected_pay_unit: string
          highest_qualification: string
          id: string
          is_active: boolean
          is_banned: boolean
          languages: string[]
          last_active_at: string
          max_travel_km: number
          neighborhood_id: string | null
          open_to_relocate: boolean
          profile_completeness: number
          rating_communication: number
          rating_overall: number
          rating_professionalism: number
          rating_punctuality: number
          rating_skill: number
          rating_value: number
          repeat_hire_rate: number | null
          response_rate: number | null
          school_college_name: string | null
          scope: string
          skill_score: number
          total_experience_months: number
          total_jobs_completed: number
          total_ratings: number
          traits_json: NonNullable<Json>
          updated_at: string
          user_id: string
          work_experience: NonNullable<Json>
          work_hours: string
          work_photos: NonNullable<Json>
          work_videos: NonNullable<Json>
        }
        Insert: {
          available_for?: string[]
          available_now?: boolean
          board_university?: string | null
          certifications?: NonNullable<Json>
          city_id: string
          created_at?: string
          current_status?: string
          deactivated_at?: string | null
          education_stream?: string | null
          education_year?: number | null
          expected_pay_max_paise?: number | null
          expected_pay_min_paise?: number | null
          expected_pay_unit?: string
          highest_qualification?: string
          id?: string
          is_active?: boolean
          is_banned?: boolean
          languages?: string[]
          last_active_at?: string
          max_travel_km?: never
          neighborhood_id?: string | null
          open_to_relocate?: never
          profile_completeness?: number
          rating_communication?: number
          rating_overall?: number
          rating_professionalism?: number
          rating_punctuality?: number
          rating_skill?: number
          rating_value?: number
          repeat_hire_rate?: number | null
          response_rate?: number | null
          school_college_name?: string | null
          scope?: string
          skill_score?: number
          total_experience_months?: number
          total_jobs_completed?: number
          total_ratings?: number
          traits_json?: NonNullable<Json>
          updated_at?: string
          user_id?: string
          work_experience?: NonNullable<Json>
          work_hours?: string
          work_photos?: NonNullable<Json>
          work_videos?: NonNullable<Json>
        }
        Update: {
          available_for?: string[]
          available_now?: boolean
          board_university?: string | null
          certifications?: NonNullable<Json>
          city_id?: string
          created_at?: string
          current_status?: string
          deactivated_at?: string | null
          education_stream?: string | null
          education_year?: number | null
          expected_pay_max_paise?: number | null
          expected_pay_min_paise?: number | null
          expected_pay_unit?: string
          highest_qualification?: string
          id?: string
          is_active?: boolean
          is_banned?: boolean
          languages?: string[]
          last_active_at?: string
          max_travel_km?: never
          neighborhood_id?: string | null
          open_to_relocate?: never
          profile_completeness?: number
          rating_communication?: number
          rating_overall?: number
          rating_professionalism?: number
          rating_punctuality?: number
          rating_skill?: number
          rating_value?: number
          repeat_hire_rate?: number | null
          response_rate?: number | null
          school_college_name?: string | null
          scope?: string
          skill_score?: number
          total_experience_months?: number
          total_jobs_completed?: number
          total_ratings?: number
          traits_json?: NonNullable<Json>
          updated_at?: string
          user_id?: string
          work_experience?: NonNullable<Json>
          work_hours?: string
          work_photos?: NonNullable<Json>
          work_videos?: NonNullable<Json>
        }
        Relationships: [
          {
            foreignKeyName: "job_worker_profiles_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_profiles_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_profiles_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_worker_skills: {
        Row: {
          category_group: string
          created_at: string
          details: NonNullable<Json>
          disabled_at: string | null
          experience_months: number | null
          headline: string | null
          id: string
          is_enabled: boolean
          is_primary: boolean
          jobs_completed: number
          pay_max_paise: number | null
          pay_min_paise: number | null
          pay_mode: string
          pay_unit: string | null
          rating: number
          role: string
          skill_level_self: string
          total_ratings: number
          user_id: string
          worker_profile_id: string
        }
        Insert: {
          category_group: string
          created_at?: string
          details?: NonNullable<Json>
          disabled_at?: string | null
          experience_months?: number | null
          headline?: string | null
          id?: string
          is_enabled?: boolean
          is_primary?: boolean
          jobs_completed?: number
          pay_max_paise?: number | null
          pay_min_paise?: number | null
          pay_mode?: string
          pay_unit?: string | null
          rating?: number
          role: string
          skill_level_self?: string
          total_ratings?: number
          user_id?: string
          worker_profile_id: string
        }
        Update: {
          category_group?: string
          created_at?: string
          details?: NonNullable<Json>
          disabled_at?: string | null
          experience_months?: number | null
          headline?: string | null
          id?: string
          is_enabled?: boolean
          is_primary?: boolean
          jobs_completed?: number
          pay_max_paise?: number | null
          pay_min_paise?: number | null
          pay_mode?: string
          pay_unit?: string | null
          rating?: number
          role?: string
          skill_level_self?: string
          total_ratings?: number
          user_id?: string
          worker_profile_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_skills_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "job_worker_skills_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_listed_workers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "job_worker_skills_worker_profile_id_fkey"
            columns: ["worker_profile_id"]
            isOneToOne: false
            referencedRelation: "job_worker_profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      kyc_attempts: {
        Row: {
          created_at: string
          doc_type: string
          id: string
          meta: NonNullable<Json>
          status: string
          user_id: string
          vendor: string
          vendor_ref: string | null
          verified_at: string | null
        }
        Insert: {
          created_at?: string
          doc_type: string
          id?: string
          meta?: NonNullable<Json>
          status?: string
          user_id: string
          vendor?: string
          vendor_ref?: string | null
          verified_at?: string | null
        }
        Update: {
          created_at?: string
          doc_type?: string
          id?: string
          meta?: NonNullable<Json>
          status?: string
          user_id?: string
          vendor?: string
          vendor_ref?: string | null
          verified_at?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_categories: {
        Row: {
          fields: NonNullable<Json>
          icon: string | null
          id: string
          is_active: boolean
          label: string
          requires_advance_default: boolean
          sort_order: number
        }
        Insert: {
          fields?: NonNullable<Json>
          icon?: string | null
          id: string
          is_active?: boolean
          label: string
          requires_advance_default?: boolean
          sort_order?: number
        }
        Update: {
          fields?: NonNullable<Json>
          icon?: string | null
          id?: string
          is_active?: boolean
          label?: string
          requires_advance_default?: boolean
          sort_order?: number
        }
        Relationships: []
      }
      marketplace_category_pricing: {
        Row: {
          category_id: string
          category_label: string | null
          chat_unlock_nc: number
          featured_fee_nc: number | null
          is_active: boolean
          listing_fee_nc: number
          min_photos: number
          min_verification_level: number
          relist_fee_nc: number | null
          requires_review: boolean
          unlock_contact_nc: number | null
          updated_at: string
        }
        Insert: {
          category_id: string
          category_label?: string | null
          chat_unlock_nc?: number
          featured_fee_nc?: number | null
          is_active?: boolean
          listing_fee_nc?: number
          min_photos?: number
          min_verification_level?: number
          relist_fee_nc?: number | null
          requires_review?: boolean
          unlock_contact_nc?: never
          updated_at?: string
        }
        Update: {
          category_id?: string
          category_label?: string | null
          chat_unlock_nc?: number
          featured_fee_nc?: number | null
          is_active?: boolean
          listing_fee_nc?: number
          min_photos?: number
          min_verification_level?: number
          relist_fee_nc?: number | null
          requires_review?: boolean
          unlock_contact_nc?: never
          updated_at?: string
        }
        Relationships: []
      }
      marketplace_comments: {
        Row: {
          created_at: string
          id: string
          listing_id: string
          parent_id: string | null
          text: string
          user_id: string
          user_name: string
          write_key: string | null
        }
        Insert: {
          created_at?: string
          id?: string
          listing_id: string
          parent_id?: string | null
          text: string
          user_id?: string
          user_name?: string
          write_key?: string | null
        }
        Update: {
          created_at?: string
          id?: string
          listing_id?: string
          parent_id?: string | null
          text?: string
          user_id?: string
          user_name?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_comments_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "market_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_comments_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "marketplace_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_comments_parent_id_fkey"
            columns: ["parent_id"]
            isOneToOne: false
            referencedRelation: "marketplace_comments"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_disputes: {
        Row: {
          auto_close_at: string
          city_id: string
          created_at: string
          decided_by: string | null
          description: string
          dismiss_at: string
          evidence_urls: string[]
          filed_against: string | null
          filed_by: string | null
          id: string
          offer_id: string
          offer_status: string
          reason: string
          resolution: string | null
          resolution_note: string | null
          resolved_at: string | null
          responded_at: string | null
          response_evidence_urls: string[]
          response_text: string | null
          status: string
        }
        Insert: {
          auto_close_at?: string
          city_id: string
          created_at?: string
          decided_by?: string | null
          description: string
          dismiss_at?: string
          evidence_urls?: string[]
          filed_against?: string | null
          filed_by?: string | null
          id?: string
          offer_id: string
          offer_status: string
          reason: string
          resolution?: string | null
          resolution_note?: string | null
          resolved_at?: string | null
          responded_at?: string | null
          response_evidence_urls?: string[]
          response_text?: string | null
          status?: string
        }
        Update: {
          auto_close_at?: string
          city_id?: string
          created_at?: string
          decided_by?: string | null
          description?: string
          dismiss_at?: string
          evidence_urls?: string[]
          filed_against?: string | null
          filed_by?: string | null
          id?: string
          offer_id?: string
          offer_status?: string
          reason?: string
          resolution?: string | null
          resolution_note?: string | null
          resolved_at?: string | null
          responded_at?: string | null
          response_evidence_urls?: string[]
          response_text?: string | null
          status?: string
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_disputes_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "marketplace_offers"
            referencedColumns: ["id"]
          },
        ]
      }
      marketplace_listing_contacts: {
        Row: {
          contact_phone: string | null
          contact_whatsapp: string | null
          listing_id: string
        }
        Insert: {
          contact_phone?: string | null
          contact_whatsapp?: string | null
          listing_id: string
        }
        Update: {
          contact_phone?: string | null
          contact_whatsapp?: string | null
          listing_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_listing_contacts_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: true
            referencedRelation: "market_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_listing_contacts_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: true
            referencedRelation: "marketplace_listings"
            referencedColumns: ["id"]
          },
        ]
      }
      marketplace_messages: {
        Row: {
          action_taken_at: string | null
          attachment_url: string | null
          buyer_id: string | null
          created_at: string
          deleted_at: string | null
          delivered_at: string | null
          edited_at: string | null
          enquiry_id: string | null
          hidden_reason: string | null
          id: string
          is_hidden: boolean
          is_read: boolean
          kind: string
          listing_id: string
          message_text: string | null
          message_type: string
          meta: NonNullable<Json>
          offer_id: string | null
          payload: NonNullable<Json>
          reactions: NonNullable<Json>
          read_at: string | null
          reply_to_id: string | null
          requires_action_from: string | null
          sender_id: string | null
        }
        Insert: {
          action_taken_at?: string | null
          attachment_url?: string | null
          buyer_id?: string | null
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          enquiry_id?: string | null
          hidden_reason?: string | null
          id?: string
          is_hidden?: boolean
          is_read?: boolean
          kind?: string
          listing_id: string
          message_text?: string | null
          message_type?: string
          meta?: NonNullable<Json>
          offer_id?: string | null
          payload?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          requires_action_from?: string | null
          sender_id?: string | null
        }
        Update: {
          action_taken_at?: string | null
          attachment_url?: string | null
          buyer_id?: string | null
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          enquiry_id?: string | null
          hidden_reason?: string | null
          id?: string
          is_hidden?: boolean
          is_read?: boolean
          kind?: string
          listing_id?: string
          message_text?: string | null
          message_type?: string
          meta?: NonNullable<Json>
          offer_id?: string | null
          payload?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          requires_action_from?: string | null
          sender_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_enquiry_id_fkey"
            columns: ["enquiry_id"]
            isOneToOne: false
            referencedRelation: "market_enquiries"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_enquiry_id_fkey"
            columns: ["enquiry_id"]
            isOneToOne: false
            referencedRelation: "market_enquiry_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "market_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "marketplace_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "marketplace_messages_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "marketplace_offers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_reply_to_id_fkey"
            columns: ["reply_to_id"]
            isOneToOne: false
            referencedRelation: "marketplace_messages"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_offers: {
        Row: {
          accepted_at: string | null
          buyer_confirmed: boolean
          buyer_id: string | null
          buyer_note: string | null
          completed_at: string | null
          created_at: string
          denied_at: string | null
          ended_at: string | null
          expires_at: string | null
          final_price_inr: number | null
          first_confirmed_at: string | null
          id: string
          is_active: boolean
          is_open: boolean
          is_running: boolean
          last_counter_by: string | null
          listing_id: string
          listing_price_inr: number | null
          may_object_until: string | null
          meetup_location: string | null
          meetup_note: string | null
          meetup_set_at: string | null
          meetup_time: string | null
          negotiation_status: string | null
          offered_price_inr: number
          payment_method: string
          quantity: number
          reminded_at: string | null
          reminded_of: string | null
          seller_confirmed: boolean
          seller_id: string | null
          status: string
          updated_at: string
          write_key: string | null
          marketplace_listings: {
            admin_notes: string | null
            batches_paid: number | null
            category: string | null
            category_id: string | null
            category_label: string | null
            city_id: string | null
            condition: string | null
            created_at: string | null
            description: string | null
            description_lang: string | null
            fields: Json | null
            has_map_pin: boolean | null
            has_meeting_place: boolean | null
            has_phone: boolean | null
            id: string | null
            images: string[] | null
            is_active: boolean | null
            is_mine: boolean | null
            is_negotiable: boolean | null
            is_unlocked: boolean | null
            latitude: number | null
            lifetime_stock_added: number | null
            locality: string | null
            location_label: string | null
            longitude: number | null
            moderation_status: string | null
            neighborhood_id: string | null
            offer_count: number | null
            payment_mode: string | null
            pickup_location: string | null
            price_band: string | null
            price_band_high: number | null
            price_band_low: number | null
            price_inr: number | null
            quantity_sold: number | null
            quantity_total: number | null
            rating_avg: number | null
            rating_count: number | null
            report_count: number | null
            sees_contact: boolean | null
            seller_id: string | null
            seller_name: string | null
            status: string | null
            subcategory_id: string | null
            subcategory_label: string | null
            title: string | null
            title_lang: string | null
            type: string | null
            updated_at: string | null
            view_count: number | null
          } | null
        }
        Insert: {
          accepted_at?: string | null
          buyer_confirmed?: boolean
          buyer_id?: string | null
          buyer_note?: string | null
          completed_at?: string | null
          created_at?: string
          denied_at?: string | null
          ended_at?: string | null
          expires_at?: string | null
          final_price_inr?: number | null
          first_confirmed_at?: string | null
          id?: string
          is_active?: never
          is_open?: never
          is_running?: never
          last_counter_by?: string | null
          listing_id: string
          listing_price_inr?: number | null
          may_object_until?: string | null
          meetup_location?: string | null
          meetup_note?: string | null
          meetup_set_at?: string | null
          meetup_time?: string | null
          negotiation_status?: string | null
          offered_price_inr: number
          payment_method?: string
          quantity?: number
          reminded_at?: string | null
          reminded_of?: string | null
          seller_confirmed?: boolean
          seller_id?: string | null
          status?: string
          updated_at?: string
          write_key?: string | null
        }
        Update: {
          accepted_at?: string | null
          buyer_confirmed?: boolean
          buyer_id?: string | null
          buyer_note?: string | null
          completed_at?: string | null
          created_at?: string
          denied_at?: string | null
          ended_at?: string | null
          expires_at?: string | null
          final_price_inr?: number | null
          first_confirmed_at?: string | null
          id?: string
          is_active?: never
          is_open?: never
          is_running?: never
          last_counter_by?: string | null
          listing_id?: string
          listing_price_inr?: number | null
          may_object_until?: string | null
          meetup_location?: string | null
          meetup_note?: string | null
          meetup_set_at?: string | null
          meetup_time?: string | null
          negotiation_status?: string | null
          offered_price_inr?: number
          payment_method?: string
          quantity?: number
          reminded_at?: string | null
          reminded_of?: string | null
          seller_confirmed?: boolean
          seller_id?: string | null
          status?: string
          updated_at?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_buyer_id_fkey"
            columns: ["buyer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_last_counter_by_fkey"
            columns: ["last_counter_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "market_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "marketplace_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_offers_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_product_ratings: {
        Row: {
          accuracy_score: number | null
          avg_score: number
          cleanliness_score: number | null
          comment: string | null
          condition_score: number | null
          created_at: string
          id: string
          listing_id: string
          offer_id: string
          rater_id: string | null
          value_score: number | null
          write_key: string | null
        }
        Insert: {
          accuracy_score?: number | null
          avg_score?: never
          cleanliness_score?: number | null
          comment?: string | null
          condition_score?: number | null
          created_at?: string
          id?: string
          listing_id: string
          offer_id: string
          rater_id?: string | null
          value_score?: number | null
          write_key?: string | null
        }
        Update: {
          accuracy_score?: number | null
          avg_score?: never
          cleanliness_score?: number | null
          comment?: string | null
          condition_score?: number | null
          created_at?: string
          id?: string
          listing_id?: string
          offer_id?: string
          rater_id?: string | null
          value_score?: number | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_product_ratings_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "market_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "marketplace_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: true
            referencedRelation: "market_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: true
            referencedRelation: "market_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: true
            referencedRelation: "marketplace_offers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_ratings: {
        Row: {
          accuracy: number | null
          comment: string | null
          communication: number | null
          created_at: string
          id: string
          listing_id: string
          offer_id: string
          overall: number
          punctuality: number | null
          rated_user_id: string | null
          rater_id: string | null
          write_key: string | null
        }
        Insert: {
          accuracy?: number | null
          comment?: string | null
          communication?: number | null
          created_at?: string
          id?: string
          listing_id: string
          offer_id: string
          overall: number
          punctuality?: number | null
          rated_user_id?: string | null
          rater_id?: string | null
          write_key?: string | null
        }
        Update: {
          accuracy?: number | null
          comment?: string | null
          communication?: number | null
          created_at?: string
          id?: string
          listing_id?: string
          offer_id?: string
          overall?: number
          punctuality?: number | null
          rated_user_id?: string | null
          rater_id?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_ratings_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "market_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "marketplace_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "marketplace_offers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rated_user_id_fkey"
            columns: ["rated_user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_subcategories: {
        Row: {
          category_id: string
          fields: NonNullable<Json>
          id: string
          is_active: boolean
          label: string
          sort_order: number
        }
        Insert: {
          category_id: string
          fields?: NonNullable<Json>
          id: string
          is_active?: boolean
          label: string
          sort_order?: number
        }
        Update: {
          category_id?: string
          fields?: NonNullable<Json>
          id?: string
          is_active?: boolean
          label?: string
          sort_order?: number
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_subcategories_category_id_fkey"
            columns: ["category_id"]
            isOneToOne: false
            referencedRelation: "marketplace_categories"
            referencedColumns: ["id"]
          },
        ]
      }
      moderator_applications: {
        Row: {
          aadhar_number: string | null
          account_holder_name: string | null
          account_number: string | null
          address_line1: string | null
          address_line2: string | null
          address_line3: string | null
          bank_name: string | null
          city_id: string
          consent: boolean
          created_at: string
          decided_at: string | null
          decided_by: string | null
          device_meta: NonNullable<Json>
          email: string | null
          first_name: string | null
          id: string
          ifsc: string | null
          last_name: string | null
          mobile: string | null
          pan_number: string | null
          passport_photo_url: string | null
          review_note: string | null
          reviewed_at: string | null
          salary_monthly_rupees: number | null
          selfie_url: string | null
          status: string
          submitted_at: string
          user_id: string
        }
        Insert: {
          aadhar_number?: string | null
          account_holder_name?: string | null
          account_number?: string | null
          address_line1?: string | null
          address_line2?: string | null
          address_line3?: string | null
          bank_name?: string | null
          city_id: string
          consent: boolean
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          device_meta?: NonNullable<Json>
          email?: string | null
          first_name?: string | null
          id?: string
          ifsc?: string | null
          last_name?: string | null
          mobile?: string | null
          pan_number?: string | null
          passport_photo_url?: string | null
          review_note?: string | null
          reviewed_at?: never
          salary_monthly_rupees?: number | null
          selfie_url?: string | null
          status?: string
          submitted_at?: never
          user_id: string
        }
        Update: {
          aadhar_number?: string | null
          account_holder_name?: string | null
          account_number?: string | null
          address_line1?: string | null
          address_line2?: string | null
          address_line3?: string | null
          bank_name?: string | null
          city_id?: string
          consent?: boolean
          created_at?: string
          decided_at?: string | null
          decided_by?: string | null
          device_meta?: NonNullable<Json>
          email?: string | null
          first_name?: string | null
          id?: string
          ifsc?: string | null
          last_name?: string | null
          mobile?: string | null
          pan_number?: string | null
          passport_photo_url?: string | null
          review_note?: string | null
          reviewed_at?: never
          salary_monthly_rupees?: number | null
          selfie_url?: string | null
          status?: string
          submitted_at?: never
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "moderator_applications_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "moderator_applications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      nc_purchases: {
        Row: {
          confirmed_at: string | null
          created_at: string
          id: string
          inr_amount_paise: number
          meta: Json | null
          nc_amount: number
          note: string | null
          provider: string | null
          provider_order_id: string | null
          provider_payment_id: string | null
          user_id: string | null
          write_key: string | null
        }
        Insert: {
          confirmed_at?: string | null
          created_at?: string
          id?: string
          inr_amount_paise?: never
          meta?: Json | null
          nc_amount: number
          note?: string | null
          provider?: string | null
          provider_order_id?: string | null
          provider_payment_id?: string | null
          user_id?: string | null
          write_key?: string | null
        }
        Update: {
          confirmed_at?: string | null
          created_at?: string
          id?: string
          inr_amount_paise?: never
          meta?: Json | null
          nc_amount?: number
          note?: string | null
          provider?: string | null
          provider_order_id?: string | null
          provider_payment_id?: string | null
          user_id?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "nc_purchases_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      neighborhood_requests: {
        Row: {
          city_id: string
          created_by: string | null
          name: string
          status: string
        }
        Insert: {
          city_id: string
          created_by?: string | null
          name: string
          status?: string
        }
        Update: {
          city_id?: string
          created_by?: string | null
          name?: string
          status?: string
        }
        Relationships: [
          {
            foreignKeyName: "neighborhood_requests_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      neighborhoods: {
        Row: {
          city_id: string
          created_at: string
          id: string
          is_active: boolean
          name: string
          name_hi: string | null
        }
        Insert: {
          city_id: string
          created_at?: string
          id: string
          is_active?: boolean
          name: string
          name_hi?: string | null
        }
        Update: {
          city_id?: string
          created_at?: string
          id?: string
          is_active?: boolean
          name?: string
          name_hi?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "neighborhoods_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      notification_open_events: {
        Row: {
          category: string | null
          notif_id: string | null
          source: string
          user_id: string
        }
        Insert: {
          category?: string | null
          notif_id?: string | null
          source: string
          user_id?: string
        }
        Update: {
          category?: string | null
          notif_id?: string | null
          source?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      notification_prefs: {
        Row: {
          account_security: boolean
          admin: boolean
          admin_broadcast: boolean
          chat: boolean
          city_news: boolean
          civic: boolean
          contest: boolean
          discover: boolean
          events: boolean
          jobs: boolean
          marketing: boolean
          marketplace: boolean
          quiet_end: string | null
          quiet_start: string | null
          rentals: boolean
          reviews: boolean
          snooze_until: string | null
          social: boolean
          sound_enabled: boolean
          system: boolean
          user_id: string
          vibration_enabled: boolean
          wallet: boolean
        }
        Insert: {
          account_security?: boolean
          admin?: boolean
          admin_broadcast?: boolean
          chat?: boolean
          city_news?: boolean
          civic?: boolean
          contest?: boolean
          discover?: boolean
          events?: boolean
          jobs?: boolean
          marketing?: boolean
          marketplace?: boolean
          quiet_end?: string | null
          quiet_start?: string | null
          rentals?: boolean
          reviews?: boolean
          snooze_until?: string | null
          social?: boolean
          sound_enabled?: boolean
          system?: boolean
          user_id?: string
          vibration_enabled?: boolean
          wallet?: boolean
        }
        Update: {
          account_security?: boolean
          admin?: boolean
          admin_broadcast?: boolean
          chat?: boolean
          city_news?: boolean
          civic?: boolean
          contest?: boolean
          discover?: boolean
          events?: boolean
          jobs?: boolean
          marketing?: boolean
          marketplace?: boolean
          quiet_end?: string | null
          quiet_start?: string | null
          rentals?: boolean
          reviews?: boolean
          snooze_until?: string | null
          social?: boolean
          sound_enabled?: boolean
          system?: boolean
          user_id?: string
          vibration_enabled?: boolean
          wallet?: boolean
        }
        Relationships: [
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      notifications: {
        Row: {
          action_data: Json | null
          body: string
          broadcast_id: string | null
          category: string
          created_at: string
          deep_link: string | null
          group_key: string | null
          id: string
          is_critical: boolean
          is_read: boolean
          priority: string
          read_at: string | null
          related_id: string | null
          repeat_key: string | null
          title: string
          translations: Json | null
          type: string
          user_id: string
        }
        Insert: {
          action_data?: Json | null
          body: string
          broadcast_id?: string | null
          category: string
          created_at?: string
          deep_link?: string | null
          group_key?: string | null
          id?: string
          is_critical?: boolean
          is_read?: boolean
          priority?: string
          read_at?: string | null
          related_id?: never
          repeat_key?: string | null
          title: string
          translations?: Json | null
          type: string
          user_id: string
        }
        Update: {
          action_data?: Json | null
          body?: string
          broadcast_id?: string | null
          category?: string
          created_at?: string
          deep_link?: string | null
          group_key?: string | null
          id?: string
          is_critical?: boolean
          is_read?: boolean
          priority?: string
          read_at?: string | null
          related_id?: never
          repeat_key?: string | null
          title?: string
          translations?: Json | null
          type?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      pool_shares: {
        Row: {
          amount_paise: number | null
          city_id: string
          id: string
          month_key: string
          paid_at: string | null
          points: number | null
          user_id: string | null
        }
        Insert: {
          amount_paise?: number | null
          city_id: string
          id?: string
          month_key: string
          paid_at?: string | null
          points?: number | null
          user_id?: string | null
        }
        Update: {
          amount_paise?: number | null
          city_id?: string
          id?: string
          month_key?: string
          paid_at?: string | null
          points?: number | null
          user_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "pool_shares_city_id_month_key_fkey"
            columns: ["city_id", "month_key"]
            isOneToOne: false
            referencedRelation: "city_pools"
            referencedColumns: ["city_id", "month_key"]
          },
          {
            foreignKeyName: "pool_shares_city_id_month_key_fkey"
            columns: ["city_id", "month_key"]
            isOneToOne: false
            referencedRelation: "event_monthly_pools"
            referencedColumns: ["city_id", "month_key"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      profile_views: {
        Row: {
          context: string
          viewed_id: string
        }
        Insert: {
          context: string
          viewed_id: string
        }
        Update: {
          context?: string
          viewed_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "profile_views_viewer_id_fkey"
            columns: ["viewer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      profiles: {
        Row: {
          aadhaar_verified_at: string | null
          address_verified_at: string | null
          avatar_url: string | null
          created_at: string
          dl_verified_at: string | null
          email_verified: boolean
          first_name: string | null
          full_name: string | null
          handle: string
          helpful_post_count: number
          home_city_id: string | null
          id: string
          is_banned: boolean
          is_deleted: boolean
          pan_verified_at: string | null
          phone_verified: boolean
          phone_verified_at: string | null
          post_count: number
          reputation: number
          trust_rank: number
          verification_level: number
          verified_seller_since: string | null
          verified_seller_until: string | null
        }
        Insert: {
          aadhaar_verified_at?: string | null
          address_verified_at?: string | null
          avatar_url?: string | null
          created_at?: string
          dl_verified_at?: string | null
          email_verified?: boolean
          first_name?: string | null
          full_name?: string | null
          handle: string
          helpful_post_count?: number
          home_city_id?: string | null
          id: string
          is_banned?: boolean
          is_deleted?: boolean
          pan_verified_at?: string | null
          phone_verified?: boolean
          phone_verified_at?: string | null
          post_count?: number
          reputation?: number
          trust_rank?: number
          verification_level?: number
          verified_seller_since?: string | null
          verified_seller_until?: string | null
        }
        Update: {
          aadhaar_verified_at?: string | null
          address_verified_at?: string | null
          avatar_url?: string | null
          created_at?: string
          dl_verified_at?: string | null
          email_verified?: boolean
          first_name?: string | null
          full_name?: string | null
          handle?: string
          helpful_post_count?: number
          home_city_id?: string | null
          id?: string
          is_banned?: boolean
          is_deleted?: boolean
          pan_verified_at?: string | null
          phone_verified?: boolean
          phone_verified_at?: string | null
          post_count?: number
          reputation?: number
          trust_rank?: number
          verification_level?: number
          verified_seller_since?: string | null
          verified_seller_until?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "profiles_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_current_city_id_fkey"
            columns: ["current_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_city_id_fkey"
            columns: ["home_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_country_id_fkey"
            columns: ["home_country_id"]
            isOneToOne: false
            referencedRelation: "countries"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_neighborhood_id_fkey"
            columns: ["home_neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_state_id_fkey"
            columns: ["home_state_id"]
            isOneToOne: false
            referencedRelation: "states"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_moderator_city_id_fkey"
            columns: ["moderator_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_work_city_id_fkey"
            columns: ["work_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_work_country_id_fkey"
            columns: ["work_country_id"]
            isOneToOne: false
            referencedRelation: "countries"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_work_state_id_fkey"
            columns: ["work_state_id"]
            isOneToOne: false
            referencedRelation: "states"
            referencedColumns: ["id"]
          },
        ]
      }
      rental_cancellation_policy: {
        Row: {
          category: string
          created_at: string
          hours_before_pickup_max: number | null
          hours_before_pickup_min: number
          id: string
          is_active: boolean
          notes: string | null
          refund_pct: number
          subcategory: string
        }
        Insert: {
          category?: string
          created_at?: string
          hours_before_pickup_max?: number | null
          hours_before_pickup_min?: number
          id?: string
          is_active?: boolean
          notes?: string | null
          refund_pct: number
          subcategory?: string
        }
        Update: {
          category?: string
          created_at?: string
          hours_before_pickup_max?: number | null
          hours_before_pickup_min?: number
          id?: string
          is_active?: boolean
          notes?: string | null
          refund_pct?: number
          subcategory?: string
        }
        Relationships: []
      }
      rental_categories: {
        Row: {
          card_specs: string[] | null
          depth: number
          fields: NonNullable<Json>
          flow: Json | null
          icon: string
          id: string
          inventory_mode: string
          is_active: boolean
          is_leaf: boolean
          label: string
          parent_id: string | null
          pricing_unit: string
          questions: Json | null
          rent_type: string
          seeker_filters: Json | null
          sort_order: number
          unit_template: Json | null
        }
        Insert: {
          card_specs?: string[] | null
          depth?: never
          fields?: NonNullable<Json>
          flow?: Json | null
          icon?: string
          id: string
          inventory_mode?: string
          is_active?: boolean
          is_leaf?: boolean
          label: string
          parent_id?: string | null
          pricing_unit?: string
          questions?: Json | null
          rent_type?: string
          seeker_filters?: Json | null
          sort_order?: number
          unit_template?: Json | null
        }
        Update: {
          card_specs?: string[] | null
          depth?: never
          fields?: NonNullable<Json>
          flow?: Json | null
          icon?: string
          id?: string
          inventory_mode?: string
          is_active?: boolean
          is_leaf?: boolean
          label?: string
          parent_id?: string | null
          pricing_unit?: string
          questions?: Json | null
          rent_type?: string
          seeker_filters?: Json | null
          sort_order?: number
          unit_template?: Json | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_categories_parent_id_fkey"
            columns: ["parent_id"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_categories_parent_id_fkey"
            columns: ["parent_id"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
        ]
      }
      rental_comments: {
        Row: {
          created_at: string
          id: string
          rental_id: string
          text: string
          user_id: string
          write_key: string | null
        }
        Insert: {
          created_at?: string
          id?: string
          rental_id: string
          text: string
          user_id?: string
          write_key?: string | null
        }
        Update: {
          created_at?: string
          id?: string
          rental_id?: string
          text?: string
          user_id?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_comments_rental_id_fkey"
            columns: ["rental_id"]
            isOneToOne: false
            referencedRelation: "rental_items"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_comments_rental_id_fkey"
            columns: ["rental_id"]
            isOneToOne: false
            referencedRelation: "rental_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_comments_rental_id_fkey"
            columns: ["rental_id"]
            isOneToOne: false
            referencedRelation: "v_rental_item_inventory"
            referencedColumns: ["item_id"]
          },
          {
            foreignKeyName: "rental_comments_rental_id_fkey"
            columns: ["rental_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_card"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_comments_rental_id_fkey"
            columns: ["rental_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_teaser"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_comments_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      rental_dispute_votes: {
        Row: {
          created_at: string
          dispute_id: string
          id: string
          notes: string | null
          vote: string
          voter_id: string | null
        }
        Insert: {
          created_at?: string
          dispute_id: string
          id?: string
          notes?: string | null
          vote: string
          voter_id?: string | null
        }
        Update: {
          created_at?: string
          dispute_id?: string
          id?: string
          notes?: string | null
          vote?: string
          voter_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_dispute_votes_dispute_id_fkey"
            columns: ["dispute_id"]
            isOneToOne: false
            referencedRelation: "rental_disputes"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_dispute_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      rental_disputes: {
        Row: {
          auto_close_at: string
          city_id: string
          created_at: string
          description: string
          evidence_urls: string[]
          filed_against: string | null
          filed_by: string | null
          filer_role: string
          id: string
          item_id: string
          reason: string
          request_id: string
          resolution: string | null
          resolution_note: string | null
          resolved_at: string | null
          resolved_by: string | null
          response_at: string | null
          response_evidence_urls: string[]
          response_text: string | null
          status: string
        }
        Insert: {
          auto_close_at?: string
          city_id: string
          created_at?: string
          description: string
          evidence_urls?: string[]
          filed_against?: string | null
          filed_by?: string | null
          filer_role: string
          id?: string
          item_id: string
          reason: string
          request_id: string
          resolution?: string | null
          resolution_note?: string | null
          resolved_at?: string | null
          resolved_by?: string | null
          response_at?: string | null
          response_evidence_urls?: string[]
          response_text?: string | null
          status?: string
        }
        Update: {
          auto_close_at?: string
          city_id?: string
          created_at?: string
          description?: string
          evidence_urls?: string[]
          filed_against?: string | null
          filed_by?: string | null
          filer_role?: string
          id?: string
          item_id?: string
          reason?: string
          request_id?: string
          resolution?: string | null
          resolution_note?: string | null
          resolved_at?: string | null
          resolved_by?: string | null
          response_at?: string | null
          response_evidence_urls?: string[]
          response_text?: string | null
          status?: string
        }
        Relationships: [
          {
            foreignKeyName: "rental_disputes_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_items"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_item_inventory"
            referencedColumns: ["item_id"]
          },
          {
            foreignKeyName: "rental_disputes_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_card"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_teaser"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_chat_reports"
            referencedColumns: ["request_id"]
          },
          {
            foreignKeyName: "rental_disputes_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_requests"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_disputes_resolved_by_fkey"
            columns: ["resolved_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      rental_handover_photos: {
        Row: {
          created_at: string
          handover_stage: string
          id: string
          note: string | null
          photo_type: string
          photo_url: string
          request_id: string
          uploaded_by: string | null
          write_key: string | null
        }
        Insert: {
          created_at?: string
          handover_stage?: string
          id?: string
          note?: string | null
          photo_type?: string
          photo_url: string
          request_id: string
          uploaded_by?: string | null
          write_key?: string | null
        }
        Update: {
          created_at?: string
          handover_stage?: string
          id?: string
          note?: string | null
          photo_type?: string
          photo_url?: string
          request_id?: string
          uploaded_by?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_handover_photos_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_chat_reports"
            referencedColumns: ["request_id"]
          },
          {
            foreignKeyName: "rental_handover_photos_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_requests"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_handover_photos_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_handover_photos_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_handover_photos_uploaded_by_fkey"
            columns: ["uploaded_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      rental_items: {
        Row: {
          active_until: string | null
          category: string
          city_id: string
          created_at: string
          deposit_mode: string
          id: string
          is_active: boolean
          listing_kind: string
          neighborhood_id: string | null
          owner_id: string | null
          payment_mode: string
          photos: string[]
          price_per_day_paise: number
          price_per_period_paise: number | null
          pricing_unit: string
          security_deposit_paise: number
          status: string
          subcategory: string | null
          terms_text: string | null
          title: string
        }
        Insert: {
          active_until?: string | null
          category: string
          city_id: string
          created_at?: string
          deposit_mode?: string
          id?: string
          is_active?: boolean
          listing_kind?: string
          neighborhood_id?: string | null
          owner_id?: string | null
          payment_mode?: string
          photos: string[]
          price_per_day_paise: number
          price_per_period_paise?: never
          pricing_unit: string
          security_deposit_paise?: number
          status?: never
          subcategory?: string | null
          terms_text?: string | null
          title: string
        }
        Update: {
          active_until?: string | null
          category?: string
          city_id?: string
          created_at?: string
          deposit_mode?: string
          id?: string
          is_active?: boolean
          listing_kind?: string
          neighborhood_id?: string | null
          owner_id?: string | null
          payment_mode?: string
          photos?: string[]
          price_per_day_paise?: number
          price_per_period_paise?: never
          pricing_unit?: string
          security_deposit_paise?: number
          status?: never
          subcategory?: string | null
          terms_text?: string | null
          title?: string
        }
        Relationships: [
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
          {
            foreignKeyName: "rental_items_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
        ]
      }
      rental_messages: {
        Row: {
          action_taken_at: string | null
          attachment_url: string | null
          created_at: string
          deleted_at: string | null
          delivered_at: string | null
          edited_at: string | null
          hidden_reason: string | null
          id: string
          is_hidden: boolean
          is_read: boolean
          kind: string
          message_text: string | null
          message_type: string
          payload: NonNullable<Json>
          reactions: NonNullable<Json>
          read_at: string | null
          reply_to_id: string | null
          request_id: string
          requires_action_from: string | null
          sender_id: string | null
        }
        Insert: {
          action_taken_at?: string | null
          attachment_url?: string | null
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          hidden_reason?: string | null
          id?: string
          is_hidden?: boolean
          is_read?: boolean
          kind?: string
          message_text?: string | null
          message_type?: string
          payload?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          request_id: string
          requires_action_from?: string | null
          sender_id?: string | null
        }
        Update: {
          action_taken_at?: string | null
          attachment_url?: string | null
          created_at?: string
          deleted_at?: string | null
          delivered_at?: string | null
          edited_at?: string | null
          hidden_reason?: string | null
          id?: string
          is_hidden?: boolean
          is_read?: boolean
          kind?: string
          message_text?: string | null
          message_type?: string
          payload?: NonNullable<Json>
          reactions?: NonNullable<Json>
          read_at?: string | null
          reply_to_id?: string | null
          request_id?: string
          requires_action_from?: string | null
          sender_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_messages_reply_to_id_fkey"
            columns: ["reply_to_id"]
            isOneToOne: false
            referencedRelation: "rental_messages"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_chat_reports"
            referencedColumns: ["request_id"]
          },
          {
            foreignKeyName: "rental_messages_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_requests"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_requires_action_from_fkey"
            columns: ["requires_action_from"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      rental_offers: {
        Row: {
          category: string
          city_id: string
          created_at: string
          description: string | null
          discount_flat_paise: number | null
          discount_pct: number | null
          ends_at: string | null
          free_first_n: number | null
          id: string
          is_active: boolean
          max_redemptions_per_user: number | null
          min_user_level: number
          offer_kind: string
          redemptions: number
          starts_at: string
          subcategory: string
          title: string
          total_budget_paise: number | null
        }
        Insert: {
          category?: string
          city_id?: string
          created_at?: string
          description?: string | null
          discount_flat_paise?: number | null
          discount_pct?: number | null
          ends_at?: string | null
          free_first_n?: number | null
          id?: string
          is_active?: boolean
          max_redemptions_per_user?: number | null
          min_user_level?: number
          offer_kind: string
          redemptions?: number
          starts_at?: string
          subcategory?: string
          title: string
          total_budget_paise?: number | null
        }
        Update: {
          category?: string
          city_id?: string
          created_at?: string
          description?: string | null
          discount_flat_paise?: number | null
          discount_pct?: number | null
          ends_at?: string | null
          free_first_n?: number | null
          id?: string
          is_active?: boolean
          max_redemptions_per_user?: number | null
          min_user_level?: number
          offer_kind?: string
          redemptions?: number
          starts_at?: string
          subcategory?: string
          title?: string
          total_budget_paise?: number | null
        }
        Relationships: []
      }
      rental_person_ratings: {
        Row: {
          created_at: string
          id: string
          is_default: boolean
          rated_id: string | null
          rater_id: string | null
          request_id: string | null
          score: number
        }
        Insert: {
          created_at?: string
          id?: string
          is_default?: boolean
          rated_id?: string | null
          rater_id?: string | null
          request_id?: string | null
          score: number
        }
        Update: {
          created_at?: string
          id?: string
          is_default?: boolean
          rated_id?: string | null
          rater_id?: string | null
          request_id?: string | null
          score?: number
        }
        Relationships: [
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rated_id_fkey"
            columns: ["rated_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_chat_reports"
            referencedColumns: ["request_id"]
          },
          {
            foreignKeyName: "rental_person_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_requests"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_person_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: false
            referencedRelation: "rental_threads"
            referencedColumns: ["listed_id"]
          },
        ]
      }
      rental_pricing: {
        Row: {
          category: string
          city_id: string
          fee_kind: string
          price_per_period_paise: number
          subcategory: string
          updated_at: string
        }
        Insert: {
          category: string
          city_id?: string
          fee_kind: string
          price_per_period_paise: number
          subcategory?: string
          updated_at?: string
        }
        Update: {
          category?: string
          city_id?: string
          fee_kind?: string
          price_per_period_paise?: number
          subcategory?: string
          updated_at?: string
        }
        Relationships: [
          {
            foreignKeyName: "rental_pricing_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_pricing_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
        ]
      }
      rental_product_ratings: {
        Row: {
          accuracy_score: number | null
          avg_score: number
          cleanliness_score: number | null
          condition_score: number | null
          created_at: string
          id: string
          item_id: string
          rater_id: string | null
          request_id: string | null
          value_score: number | null
        }
        Insert: {
          accuracy_score?: number | null
          avg_score?: never
          cleanliness_score?: number | null
          condition_score?: number | null
          created_at?: string
          id?: string
          item_id: string
          rater_id?: string | null
          request_id?: string | null
          value_score?: number | null
        }
        Update: {
          accuracy_score?: number | null
          avg_score?: never
          cleanliness_score?: number | null
          condition_score?: number | null
          created_at?: string
          id?: string
          item_id?: string
          rater_id?: string | null
          request_id?: string | null
          value_score?: number | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_product_ratings_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_items"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_item_inventory"
            referencedColumns: ["item_id"]
          },
          {
            foreignKeyName: "rental_product_ratings_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_card"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_teaser"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_product_ratings_rater_id_fkey"
            columns: ["rater_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_product_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: true
            referencedRelation: "rental_chat_reports"
            referencedColumns: ["request_id"]
          },
          {
            foreignKeyName: "rental_product_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: true
            referencedRelation: "rental_requests"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: true
            referencedRelation: "rental_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_product_ratings_request_id_fkey"
            columns: ["request_id"]
            isOneToOne: true
            referencedRelation: "rental_threads"
            referencedColumns: ["listed_id"]
          },
        ]
      }
      rental_requests: {
        Row: {
          agreement_accepted_at: string | null
          approved_at: string | null
          begun_by: string | null
          cancel_reason: string | null
          cancel_refund_pct: number | null
          cancel_requested_at: string | null
          cash_rent_confirmed_by_owner: string | null
          cash_rent_confirmed_by_renter: string | null
          closed_at: string | null
          created_at: string
          deposit_amount_paise: number
          deposit_due_at: string | null
          deposit_missing_at: string | null
          deposit_mode: string
          deposit_promised_at: string | null
          deposit_received_at: string | null
          deposit_returned_at: string | null
          end_date: string | null
          ended_by: string | null
          first_completed_at: string | null
          flow_bucket: string
          freed_at: string | null
          id: string
          is_booked: boolean
          is_closed: boolean
          item_id: string
          own_price_paise: number | null
          owner_completed: boolean
          owner_id: string | null
          payment_mode: string
          picked_up_at: string | null
          pricing_unit: string
          qty_units: number
          ratings_closed_at: string | null
          reminded_at: string | null
          reminded_of: string | null
          renter_completed: boolean
          renter_id: string | null
          return_initiated_at: string | null
          start_date: string | null
          status: string
          still_out_at: string | null
          terms_text: string | null
          total_rent_paise: number
          unit_id: string | null
          unit_price_paise: number
          unit_ref: string | null
          updated_at: string
          write_key: string | null
          rental_asked_anew: boolean | null
          rental_can_deny: boolean | null
          rental_steps: string[] | null
          rental_still_out: string | null
          rental_wait: Database["public"]["CompositeTypes"]["deal_wait"] | null
        }
        Insert: {
          agreement_accepted_at?: string | null
          approved_at?: string | null
          begun_by?: string | null
          cancel_reason?: string | null
          cancel_refund_pct?: number | null
          cancel_requested_at?: string | null
          cash_rent_confirmed_by_owner?: string | null
          cash_rent_confirmed_by_renter?: string | null
          closed_at?: string | null
          created_at?: string
          deposit_amount_paise: number
          deposit_due_at?: string | null
          deposit_missing_at?: string | null
          deposit_mode: string
          deposit_promised_at?: string | null
          deposit_received_at?: string | null
          deposit_returned_at?: string | null
          end_date?: string | null
          ended_by?: string | null
          first_completed_at?: string | null
          flow_bucket: string
          freed_at?: string | null
          id?: string
          is_booked?: never
          is_closed?: never
          item_id: string
          own_price_paise?: number | null
          owner_completed?: boolean
          owner_id?: string | null
          payment_mode: string
          picked_up_at?: string | null
          pricing_unit: string
          qty_units: number
          ratings_closed_at?: string | null
          reminded_at?: string | null
          reminded_of?: string | null
          renter_completed?: boolean
          renter_id?: string | null
          return_initiated_at?: string | null
          start_date?: string | null
          status?: string
          still_out_at?: string | null
          terms_text?: string | null
          total_rent_paise: number
          unit_id?: string | null
          unit_price_paise: number
          unit_ref?: string | null
          updated_at?: string
          write_key?: string | null
        }
        Update: {
          agreement_accepted_at?: string | null
          approved_at?: string | null
          begun_by?: string | null
          cancel_reason?: string | null
          cancel_refund_pct?: number | null
          cancel_requested_at?: string | null
          cash_rent_confirmed_by_owner?: string | null
          cash_rent_confirmed_by_renter?: string | null
          closed_at?: string | null
          created_at?: string
          deposit_amount_paise?: number
          deposit_due_at?: string | null
          deposit_missing_at?: string | null
          deposit_mode?: string
          deposit_promised_at?: string | null
          deposit_received_at?: string | null
          deposit_returned_at?: string | null
          end_date?: string | null
          ended_by?: string | null
          first_completed_at?: string | null
          flow_bucket?: string
          freed_at?: string | null
          id?: string
          is_booked?: never
          is_closed?: never
          item_id?: string
          own_price_paise?: number | null
          owner_completed?: boolean
          owner_id?: string | null
          payment_mode?: string
          picked_up_at?: string | null
          pricing_unit?: string
          qty_units?: number
          ratings_closed_at?: string | null
          reminded_at?: string | null
          reminded_of?: string | null
          renter_completed?: boolean
          renter_id?: string | null
          return_initiated_at?: string | null
          start_date?: string | null
          status?: string
          still_out_at?: string | null
          terms_text?: string | null
          total_rent_paise?: number
          unit_id?: string | null
          unit_price_paise?: number
          unit_ref?: string | null
          updated_at?: string
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_requests_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_items"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_item_inventory"
            referencedColumns: ["item_id"]
          },
          {
            foreignKeyName: "rental_requests_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_card"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_teaser"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_renter_id_fkey"
            columns: ["renter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_requests_unit_id_fkey"
            columns: ["unit_id"]
            isOneToOne: false
            referencedRelation: "rental_units"
            referencedColumns: ["id"]
          },
        ]
      }
      rental_surge_overrides: {
        Row: {
          active_from: string
          active_until: string | null
          category: string
          city_id: string
          id: string
          is_active: boolean
          label: string
          notes: string | null
          rent_multiplier: number
          subcategory: string
          unlock_multiplier: number
          updated_at: string
        }
        Insert: {
          active_from?: string
          active_until?: string | null
          category?: string
          city_id?: string
          id?: string
          is_active?: boolean
          label: string
          notes?: string | null
          rent_multiplier?: number
          subcategory?: string
          unlock_multiplier?: number
          updated_at?: string
        }
        Update: {
          active_from?: string
          active_until?: string | null
          category?: string
          city_id?: string
          id?: string
          is_active?: boolean
          label?: string
          notes?: string | null
          rent_multiplier?: number
          subcategory?: string
          unlock_multiplier?: number
          updated_at?: string
        }
        Relationships: []
      }
      rental_waitlist: {
        Row: {
          created_at: string
          id: string
          item_id: string
          note: string | null
          notified_at: string | null
          unit_id: string | null
          user_id: string
        }
        Insert: {
          created_at?: string
          id?: string
          item_id: string
          note?: string | null
          notified_at?: string | null
          unit_id?: string | null
          user_id: string
        }
        Update: {
          created_at?: string
          id?: string
          item_id?: string
          note?: string | null
          notified_at?: string | null
          unit_id?: string | null
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "rental_waitlist_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_items"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "rental_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_item_inventory"
            referencedColumns: ["item_id"]
          },
          {
            foreignKeyName: "rental_waitlist_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_card"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_item_id_fkey"
            columns: ["item_id"]
            isOneToOne: false
            referencedRelation: "v_rental_items_teaser"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_unit_id_fkey"
            columns: ["unit_id"]
            isOneToOne: false
            referencedRelation: "rental_units"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_waitlist_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      reward_program_acks: {
        Row: {
          acked_at: string
          app_version: string | null
          device_meta: Json | null
          source: string | null
          user_id: string
          version: number
        }
        Insert: {
          acked_at?: string
          app_version?: string | null
          device_meta?: Json | null
          source?: string | null
          user_id?: string
          version: number
        }
        Update: {
          acked_at?: string
          app_version?: string | null
          device_meta?: Json | null
          source?: string | null
          user_id?: string
          version?: number
        }
        Relationships: [
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      saved_searches: {
        Row: {
          asked: unknown
          city_id: string
          created_at: string
          filters: NonNullable<Json>
          id: string
          is_active: boolean
          label: string
          last_notified_at: string | null
          module: string
          notify_push: boolean
          query_text: string | null
          user_id: string
        }
        Insert: {
          asked?: unknown
          city_id: string
          created_at?: string
          filters?: NonNullable<Json>
          id?: string
          is_active?: boolean
          label: string
          last_notified_at?: string | null
          module?: string
          notify_push?: boolean
          query_text?: string | null
          user_id: string
        }
        Update: {
          asked?: unknown
          city_id?: string
          created_at?: string
          filters?: NonNullable<Json>
          id?: string
          is_active?: boolean
          label?: string
          last_notified_at?: string | null
          module?: string
          notify_push?: boolean
          query_text?: string | null
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "saved_searches_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "saved_searches_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      standing_changes: {
        Row: {
          cause: string
          created_at: string
          id: number
          is_strike: boolean
          item_id: string | null
          key: string | null
          module: string | null
          reputation_change: number
          trust_change: number
          user_id: string
        }
        Insert: {
          cause: string
          created_at?: string
          id?: never
          is_strike: boolean
          item_id?: string | null
          key?: string | null
          module?: string | null
          reputation_change: number
          trust_change: number
          user_id: string
        }
        Update: {
          cause?: string
          created_at?: string
          id?: never
          is_strike?: boolean
          item_id?: string | null
          key?: string | null
          module?: string | null
          reputation_change?: number
          trust_change?: number
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      states: {
        Row: {
          code: string | null
          country_id: string
          created_at: string
          id: string
          name: string
          name_hi: string | null
        }
        Insert: {
          code?: string | null
          country_id: string
          created_at?: string
          id: string
          name: string
          name_hi?: string | null
        }
        Update: {
          code?: string | null
          country_id?: string
          created_at?: string
          id?: string
          name?: string
          name_hi?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "states_country_id_fkey"
            columns: ["country_id"]
            isOneToOne: false
            referencedRelation: "countries"
            referencedColumns: ["id"]
          },
        ]
      }
      support_tickets: {
        Row: {
          admin_notes: string | null
          assigned_to: string | null
          attachment_urls: string[]
          category: string
          city_id: string | null
          created_at: string
          email: string
          from_app: boolean
          id: string
          message: string
          name: string
          phone: string | null
          serial: number
          status: string
          subject: string
          ticket_code: string
          updated_at: string
          user_id: string | null
          video_url: string | null
          write_key: string | null
        }
        Insert: {
          admin_notes?: string | null
          assigned_to?: string | null
          attachment_urls?: string[]
          category: string
          city_id?: string | null
          created_at?: string
          email: string
          from_app?: boolean
          id?: string
          message: string
          name: string
          phone?: string | null
          serial?: never
          status?: string
          subject: string
          ticket_code?: never
          updated_at?: string
          user_id?: string | null
          video_url?: string | null
          write_key?: string | null
        }
        Update: {
          admin_notes?: string | null
          assigned_to?: string | null
          attachment_urls?: string[]
          category?: string
          city_id?: string | null
          created_at?: string
          email?: string
          from_app?: boolean
          id?: string
          message?: string
          name?: string
          phone?: string | null
          serial?: never
          status?: string
          subject?: string
          ticket_code?: never
          updated_at?: string
          user_id?: string | null
          video_url?: string | null
          write_key?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_assigned_to_fkey"
            columns: ["assigned_to"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "support_tickets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      user_events: {
        Row: {
          city_id: string | null
          device_id: string | null
          event_type: string
          module: string
          neighborhood_id: string | null
          payload: NonNullable<Json>
          session_id: string | null
          user_id: string
        }
        Insert: {
          city_id?: string | null
          device_id?: string | null
          event_type: string
          module?: string
          neighborhood_id?: string | null
          payload?: NonNullable<Json>
          session_id?: string | null
          user_id?: string
        }
        Update: {
          city_id?: string | null
          device_id?: string | null
          event_type?: string
          module?: string
          neighborhood_id?: string | null
          payload?: NonNullable<Json>
          session_id?: string | null
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      user_interests: {
        Row: {
          category: string
          city_id: string | null
          module: string
          source: string
          subcategory: string | null
          updated_at: string
          user_id: string
          weight: number
          weight_now: number | null
        }
        Insert: {
          category: string
          city_id?: string | null
          module: string
          source: string
          subcategory?: string | null
          updated_at?: string
          user_id?: string
          weight: number
        }
        Update: {
          category?: string
          city_id?: string | null
          module?: string
          source?: string
          subcategory?: string | null
          updated_at?: string
          user_id?: string
          weight?: number
        }
        Relationships: [
          {
            foreignKeyName: "user_interests_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      user_settings: {
        Row: {
          news_category_keys: string[]
          news_tags: string[]
          show_badge: boolean
          updated_at: string
          user_id: string
        }
        Insert: {
          news_category_keys?: string[]
          news_tags?: string[]
          show_badge?: boolean
          updated_at?: string
          user_id: string
        }
        Update: {
          news_category_keys?: string[]
          news_tags?: string[]
          show_badge?: boolean
          updated_at?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      user_views: {
        Row: {
          city_id: string | null
          day: string
          id: number
          kind: string
          listing_id: string
          neighborhood_id: string | null
          times: number
          user_id: string
          viewed_at: string
        }
        Insert: {
          city_id?: string | null
          day?: string
          id?: never
          kind: string
          listing_id: string
          neighborhood_id?: string | null
          times?: number
          user_id?: string
          viewed_at?: string
        }
        Update: {
          city_id?: string | null
          day?: string
          id?: never
          kind?: string
          listing_id?: string
          neighborhood_id?: string | null
          times?: number
          user_id?: string
          viewed_at?: string
        }
        Relationships: [
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      verification_level2_requests: {
        Row: {
          address_from_l1: string | null
          city_id: string
          consent: boolean
          doc1_image_url: string
          doc1_number: string
          doc1_type: string
          id: string
          name_from_l1: string | null
          pincode_from_l1: string | null
          review_note: string | null
          reviewed_at: string | null
          selfie_image_url: string
          status: string
          submitted_at: string
          user_id: string
        }
        Insert: {
          address_from_l1?: string | null
          city_id: string
          consent: boolean
          doc1_image_url: string
          doc1_number: string
          doc1_type: string
          id?: string
          name_from_l1?: string | null
          pincode_from_l1?: string | null
          review_note?: string | null
          reviewed_at?: never
          selfie_image_url: string
          status?: string
          submitted_at?: never
          user_id: string
        }
        Update: {
          address_from_l1?: string | null
          city_id?: string
          consent?: boolean
          doc1_image_url?: string
          doc1_number?: string
          doc1_type?: string
          id?: string
          name_from_l1?: string | null
          pincode_from_l1?: string | null
          review_note?: string | null
          reviewed_at?: never
          selfie_image_url?: string
          status?: string
          submitted_at?: never
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "verification_level2_requests_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "verification_level2_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      visited_neighborhoods: {
        Row: {
          city_id: string
          neighborhood_id: string
          saved_at: string
          user_id: string
        }
        Insert: {
          city_id: string
          neighborhood_id: string
          saved_at?: string
          user_id: string
        }
        Update: {
          city_id?: string
          neighborhood_id?: string
          saved_at?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "visited_neighborhoods_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "visited_neighborhoods_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      wallet_transactions: {
        Row: {
          amount_paise: number
          created_at: string
          currency: string
          from_wallet_id: string
          id: string
          meta: NonNullable<Json>
          note: string | null
          related_id: string | null
          related_table: string | null
          to_wallet_id: string
          tx_type: string
        }
        Insert: {
          amount_paise: number
          created_at?: string
          currency: string
          from_wallet_id: string
          id?: string
          meta?: NonNullable<Json>
          note?: string | null
          related_id?: string | null
          related_table?: string | null
          to_wallet_id: string
          tx_type: string
        }
        Update: {
          amount_paise?: number
          created_at?: string
          currency?: string
          from_wallet_id?: string
          id?: string
          meta?: NonNullable<Json>
          note?: string | null
          related_id?: string | null
          related_table?: string | null
          to_wallet_id?: string
          tx_type?: string
        }
        Relationships: [
          {
            foreignKeyName: "wallet_transactions_from_wallet_id_currency_fkey"
            columns: ["from_wallet_id", "currency"]
            isOneToOne: false
            referencedRelation: "wallets"
            referencedColumns: ["id", "currency"]
          },
          {
            foreignKeyName: "wallet_transactions_to_wallet_id_currency_fkey"
            columns: ["to_wallet_id", "currency"]
            isOneToOne: false
            referencedRelation: "wallets"
            referencedColumns: ["id", "currency"]
          },
        ]
      }
      wallets: {
        Row: {
          balance_paise: number
          created_at: string
          currency: string
          id: string
          is_frozen: boolean
          system_key: string | null
          thawed_at: string | null
          user_id: string | null
        }
        Insert: {
          balance_paise?: number
          created_at?: string
          currency: string
          id?: string
          is_frozen?: boolean
          system_key?: string | null
          thawed_at?: string | null
          user_id?: string | null
        }
        Update: {
          balance_paise?: number
          created_at?: string
          currency?: string
          id?: string
          is_frozen?: boolean
          system_key?: string | null
          thawed_at?: string | null
          user_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "wallets_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      worker_contacts: {
        Row: {
          contact_email: string | null
          contact_phone: string | null
          contact_whatsapp: string | null
          share_contact: boolean
          updated_at: string
          user_id: string
        }
        Insert: {
          contact_email?: string | null
          contact_phone?: string | null
          contact_whatsapp?: string | null
          share_contact?: boolean
          updated_at?: string
          user_id?: string
        }
        Update: {
          contact_email?: string | null
          contact_phone?: string | null
          contact_whatsapp?: string | null
          share_contact?: boolean
          updated_at?: string
          user_id?: string
        }
        Relationships: [
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "worker_contacts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
    }
    Views: {
      all_disputes: {
        Row: {
          created_at: string | null
          id: string | null
          module: string | null
          resolved_at: string | null
          status: string | null
        }
        Relationships: []
      }
      app_form_schemas_live: {
        Row: {
          category_id: string
          eligibility: NonNullable<Json>
          i18n_keys: NonNullable<Json>
          id: string
          module: string
          role: string | null
          schema_json: NonNullable<Json>
          side: string
          status: string
          ui_json: NonNullable<Json>
          updated_at: string
          version: number
        }
        Insert: {
          category_id?: never
          eligibility?: never
          i18n_keys?: never
          id?: never
          module?: never
          role?: never
          schema_json?: never
          side?: never
          status?: never
          ui_json?: never
          updated_at?: never
          version?: never
        }
        Update: {
          category_id?: never
          eligibility?: never
          i18n_keys?: never
          id?: never
          module?: never
          role?: never
          schema_json?: never
          side?: never
          status?: never
          ui_json?: never
          updated_at?: never
          version?: never
        }
        Relationships: []
      }
      city_news_reports: {
        Row: {
          created_at: string
          details: string | null
          id: string
          post_id: string | null
          reason: string
          reporter_id: string | null
          review_note: string | null
          reviewed_at: string | null
          reviewed_by: string | null
          status: string
        }
        Insert: {
          created_at?: never
          details?: never
          id?: never
          post_id?: never
          reason?: never
          reporter_id?: never
          review_note?: string | null
          reviewed_at?: string | null
          reviewed_by?: string | null
          status?: string | null
        }
        Update: {
          created_at?: never
          details?: never
          id?: never
          post_id?: never
          reason?: never
          reporter_id?: never
          review_note?: string | null
          reviewed_at?: string | null
          reviewed_by?: string | null
          status?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      config_kv: {
        Row: {
          description: string | null
          key: string
          updated_at: string
          value: number
        }
        Insert: {
          description?: never
          key?: never
          updated_at?: never
          value?: never
        }
        Update: {
          description?: never
          key?: never
          updated_at?: never
          value?: never
        }
        Relationships: []
      }
      discover_contribution_points: {
        Row: {
          action_type: string
          city_id: string
          created_at: string
          id: string
          month_key: string
          place_id: string | null
          points: number
          user_id: string
        }
        Insert: {
          action_type?: never
          city_id?: never
          created_at?: never
          id?: never
          month_key?: never
          place_id?: never
          points?: never
          user_id?: never
        }
        Update: {
          action_type?: never
          city_id?: never
          created_at?: never
          id?: never
          month_key?: never
          place_id?: never
          points?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "contribution_points_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      discover_places: {
        Row: {
          address: string | null
          approve_score: number | null
          approve_votes: number | null
          approved_at: string | null
          area: string | null
          auto_renew: boolean | null
          category_data: Json | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          contact_phones: string[] | null
          created_at: string | null
          decided_at: string | null
          email: string | null
          fee_details: string | null
          feed_score: number | null
          geo_lat: number | null
          geo_lng: number | null
          geo_verified: boolean | null
          has_doctors: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_number: boolean | null
          has_owner_name: boolean | null
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_auto_removed: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          is_waiting: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
          owner_verification_tier: number | null
          photos: string[] | null
          pioneer_id: string | null
          place_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          price_range: string | null
          reject_score: number | null
          reject_votes: number | null
          report_count: number | null
          review_deadline: string | null
          save_count: number | null
          sees_contacts: boolean | null
          share_count: number | null
          short_description: string | null
          social_facebook: string | null
          social_instagram: string | null
          social_twitter: string | null
          social_youtube: string | null
          status: string | null
          street: string | null
          subscription_end: string | null
          subscription_months: number | null
          subscription_start: string | null
          subscription_status: string | null
          tags: string[] | null
          total_votes: number | null
          trust_threshold: number | null
          unlock_fee_nc: number | null
          unsure_score: number | null
          unsure_votes: number | null
          updated_at: string | null
          video_urls: string[] | null
          view_count: number | null
          website: string | null
          whatsapp: string | null
        }
        Relationships: [
          {
            foreignKeyName: "places_category_id_fkey"
            columns: ["category_id"]
            isOneToOne: false
            referencedRelation: "discover_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "places_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "places_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
        ]
      }
      discover_reports: {
        Row: {
          created_at: string
          details: string | null
          id: string
          place_id: string | null
          reason: string
          reporter_id: string | null
          resolution_note: string | null
          resolved_at: string | null
          status: string
        }
        Insert: {
          created_at?: never
          details?: never
          id?: never
          place_id?: never
          reason?: never
          reporter_id?: never
          resolution_note?: never
          resolved_at?: never
          status?: never
        }
        Update: {
          created_at?: never
          details?: never
          id?: never
          place_id?: never
          reason?: never
          reporter_id?: never
          resolution_note?: never
          resolved_at?: never
          status?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      discover_reviews: {
        Row: {
          created_at: string
          id: string
          is_local: boolean
          place_id: string | null
          reason: string | null
          reviewer_id: string | null
          vote: string
          vote_weight: number | null
          was_correct: boolean | null
        }
        Insert: {
          created_at?: never
          id?: never
          is_local?: never
          place_id?: never
          reason?: never
          reviewer_id?: never
          vote?: never
          vote_weight?: never
          was_correct?: never
        }
        Update: {
          created_at?: never
          id?: never
          is_local?: never
          place_id?: never
          reason?: never
          reviewer_id?: never
          vote?: never
          vote_weight?: never
          was_correct?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      discover_saves: {
        Row: {
          created_at: string
          place_id: string | null
          user_id: string
        }
        Insert: {
          created_at?: never
          place_id?: never
          user_id?: never
        }
        Update: {
          created_at?: never
          place_id?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      discover_unlocks: {
        Row: {
          created_at: string
          expires_at: string
          fee_nc: number
          id: string
          is_active: boolean
          place_id: string | null
          tx_id: string | null
          user_id: string
        }
        Insert: {
          created_at?: never
          expires_at?: never
          fee_nc?: never
          id?: never
          is_active?: never
          place_id?: never
          tx_id?: never
          user_id?: never
        }
        Update: {
          created_at?: never
          expires_at?: never
          fee_nc?: never
          id?: never
          is_active?: never
          place_id?: never
          tx_id?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_contribution_points: {
        Row: {
          action_type: string
          city_id: string
          created_at: string
          id: string
          item_id: string
          month_key: string
          points: number
          user_id: string
        }
        Insert: {
          action_type?: never
          city_id?: never
          created_at?: never
          id?: never
          item_id?: never
          month_key?: never
          points?: never
          user_id?: never
        }
        Update: {
          action_type?: never
          city_id?: never
          created_at?: never
          id?: never
          item_id?: never
          month_key?: never
          points?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "contribution_points_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_enrichment_votes: {
        Row: {
          enrichment_id: string | null
          vote: string | null
          voter_id: string | null
          voter_vp: number | null
        }
        Relationships: [
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_enrichments: {
        Row: {
          city_id: string | null
          created_at: string | null
          decided_at: string | null
          enricher_id: string | null
          enricher_name: string | null
          event_id: string | null
          has_description: boolean | null
          id: string | null
          note: string | null
          photos: string[] | null
          status: string | null
          updated_info: Json | null
          video_url: string | null
          events: {
            accessibility_info: string | null
            address: string | null
            age_restriction: string | null
            approve_score: number | null
            approved_at: string | null
            called_off_at: string | null
            category_id: string | null
            city_id: string | null
            comment_count: number | null
            community_note: string | null
            contact_email: string | null
            contact_phones: string[] | null
            contact_website: string | null
            created_at: string | null
            description: string | null
            dress_code: string | null
            enricher_count: number | null
            entry_fee_text: string | null
            estimated_reach: number | null
            event_date: string | null
            event_occurrences: Json | null
            feed_score: number | null
            geo_verified: boolean | null
            google_maps_url: string | null
            has_access: boolean | null
            has_contact: boolean | null
            has_extras: boolean | null
            has_links: boolean | null
            has_location: boolean | null
            has_long_description: boolean | null
            has_social: boolean | null
            id: string | null
            interested_count: number | null
            is_admin_post: boolean | null
            is_flagged: boolean | null
            is_moderator_post: boolean | null
            is_pulled: boolean | null
            is_taken_down: boolean | null
            last_occurrence_end: string | null
            latitude: number | null
            listing_fee_paid: number | null
            longitude: number | null
            neighborhood_id: string | null
            neighborhood_name: string | null
            next_date: string | null
            owner_evidence_photos: string[] | null
            owner_trusted_organizer: boolean | null
            owner_verification_tier: number | null
            parking_info: string | null
            payment_link: string | null
            phone_views: number | null
            photos: string[] | null
            pioneer_id: string | null
            pioneer_name: string | null
            posted_remotely: boolean | null
            poster_lat: number | null
            poster_lng: number | null
            poster_type: string | null
            registration_url: string | null
            reject_score: number | null
            rejected_at: string | null
            rejection_reason: string | null
            report_count: number | null
            review_deadline: string | null
            review_urgency: string | null
            rsvp_count: number | null
            save_count: number | null
            share_count: number | null
            social_facebook: string | null
            social_instagram: string | null
            social_telegram: string | null
            social_twitter: string | null
            social_whatsapp: string | null
            social_youtube: string | null
            status: string | null
            tags: string[] | null
            target_age_buckets: string[] | null
            target_gender: string | null
            target_interests: string[] | null
            target_neighborhoods: string[] | null
            target_occupations: string[] | null
            thread_count: number | null
            thumbnail_url: string | null
            ticket_link_clicks: number | null
            ticket_price_text: string | null
            ticket_qr_image: string | null
            ticket_url: string | null
            title: string | null
            total_votes: number | null
            trust_threshold: number | null
            updated_at: string | null
            upi_id: string | null
            venue_name: string | null
            video_url: string | null
            view_count: number | null
            website_clicks: number | null
          } | null
        }
        Relationships: [
          {
            foreignKeyName: "event_corrections_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_corrections_enricher_id_fkey"
            columns: ["enricher_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "event_corrections_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "city_events"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_corrections_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "events"
            referencedColumns: ["id"]
          },
        ]
      }
      event_interest_scores: {
        Row: {
          category_id: string | null
          last_interaction: string | null
          score: number | null
          user_id: string | null
        }
        Relationships: [
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_monthly_pools: {
        Row: {
          city_id: string
          distributed_at: string | null
          is_distributed: boolean
          month_key: string
          paid_paise: number
          points_paid: number
          pool_paise: number
          users_paid: number
        }
        Insert: {
          city_id?: never
          distributed_at?: never
          is_distributed?: never
          month_key?: never
          paid_paise?: never
          points_paid?: never
          pool_paise?: never
          users_paid?: never
        }
        Update: {
          city_id?: never
          distributed_at?: never
          is_distributed?: never
          month_key?: never
          paid_paise?: never
          points_paid?: never
          pool_paise?: never
          users_paid?: never
        }
        Relationships: [
          {
            foreignKeyName: "city_pools_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      event_report_votes: {
        Row: {
          event_id: string | null
          vote: string | null
          voter_id: string | null
          voter_vp: number | null
        }
        Relationships: [
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_reports: {
        Row: {
          admin_note: string | null
          city_id: string | null
          created_at: string
          details: string | null
          event_id: string | null
          id: string
          reason: string
          reporter_id: string | null
          reporter_vp: number
          resolved_at: string | null
          status: string
          events: {
            accessibility_info: string | null
            address: string | null
            age_restriction: string | null
            approve_score: number | null
            approved_at: string | null
            called_off_at: string | null
            category_id: string | null
            city_id: string | null
            comment_count: number | null
            community_note: string | null
            contact_email: string | null
            contact_phones: string[] | null
            contact_website: string | null
            created_at: string | null
            description: string | null
            dress_code: string | null
            enricher_count: number | null
            entry_fee_text: string | null
            estimated_reach: number | null
            event_date: string | null
            event_occurrences: Json | null
            feed_score: number | null
            geo_verified: boolean | null
            google_maps_url: string | null
            has_access: boolean | null
            has_contact: boolean | null
            has_extras: boolean | null
            has_links: boolean | null
            has_location: boolean | null
            has_long_description: boolean | null
            has_social: boolean | null
            id: string | null
            interested_count: number | null
            is_admin_post: boolean | null
            is_flagged: boolean | null
            is_moderator_post: boolean | null
            is_pulled: boolean | null
            is_taken_down: boolean | null
            last_occurrence_end: string | null
            latitude: number | null
            listing_fee_paid: number | null
            longitude: number | null
            neighborhood_id: string | null
            neighborhood_name: string | null
            next_date: string | null
            owner_evidence_photos: string[] | null
            owner_trusted_organizer: boolean | null
            owner_verification_tier: number | null
            parking_info: string | null
            payment_link: string | null
            phone_views: number | null
            photos: string[] | null
            pioneer_id: string | null
            pioneer_name: string | null
            posted_remotely: boolean | null
            poster_lat: number | null
            poster_lng: number | null
            poster_type: string | null
            registration_url: string | null
            reject_score: number | null
            rejected_at: string | null
            rejection_reason: string | null
            report_count: number | null
            review_deadline: string | null
            review_urgency: string | null
            rsvp_count: number | null
            save_count: number | null
            share_count: number | null
            social_facebook: string | null
            social_instagram: string | null
            social_telegram: string | null
            social_twitter: string | null
            social_whatsapp: string | null
            social_youtube: string | null
            status: string | null
            tags: string[] | null
            target_age_buckets: string[] | null
            target_gender: string | null
            target_interests: string[] | null
            target_neighborhoods: string[] | null
            target_occupations: string[] | null
            thread_count: number | null
            thumbnail_url: string | null
            ticket_link_clicks: number | null
            ticket_price_text: string | null
            ticket_qr_image: string | null
            ticket_url: string | null
            title: string | null
            total_votes: number | null
            trust_threshold: number | null
            updated_at: string | null
            upi_id: string | null
            venue_name: string | null
            video_url: string | null
            view_count: number | null
            website_clicks: number | null
          } | null
        }
        Insert: {
          admin_note?: never
          city_id?: never
          created_at?: never
          details?: never
          event_id?: never
          id?: never
          reason?: never
          reporter_id?: never
          reporter_vp?: never
          resolved_at?: never
          status?: never
        }
        Update: {
          admin_note?: never
          city_id?: never
          created_at?: never
          details?: never
          event_id?: never
          id?: never
          reason?: never
          reporter_id?: never
          reporter_vp?: never
          resolved_at?: never
          status?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_reports_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_reviews: {
        Row: {
          created_at: string
          event_id: string | null
          id: string
          is_local_voter: boolean | null
          reason: string | null
          reputation_delta: number | null
          reviewer_id: string | null
          vote: string
          vote_power: number | null
          was_correct: boolean | null
        }
        Insert: {
          created_at?: never
          event_id?: never
          id?: never
          is_local_voter?: never
          reason?: never
          reputation_delta?: never
          reviewer_id?: never
          vote?: never
          vote_power?: never
          was_correct?: never
        }
        Update: {
          created_at?: never
          event_id?: never
          id?: never
          is_local_voter?: never
          reason?: never
          reputation_delta?: never
          reviewer_id?: never
          vote?: never
          vote_power?: never
          was_correct?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      event_saves: {
        Row: {
          created_at: string
          event_id: string | null
          user_id: string
        }
        Insert: {
          created_at?: never
          event_id?: never
          user_id?: never
        }
        Update: {
          created_at?: never
          event_id?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      events: {
        Row: {
          accessibility_info: string | null
          address: string | null
          age_restriction: string | null
          approve_score: number | null
          approved_at: string | null
          called_off_at: string | null
          category_id: string | null
          city_id: string | null
          comment_count: number | null
          community_note: string | null
          contact_email: string | null
          contact_phones: string[] | null
          contact_website: string | null
          created_at: string | null
          description: string | null
          dress_code: string | null
          enricher_count: number | null
          entry_fee_text: string | null
          estimated_reach: number | null
          event_date: string | null
          event_occurrences: Json | null
          feed_score: number | null
          geo_verified: boolean | null
          google_maps_url: string | null
          has_access: boolean | null
          has_contact: boolean | null
          has_extras: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_long_description: boolean | null
          has_social: boolean | null
          id: string | null
          interested_count: number | null
          is_admin_post: boolean | null
          is_flagged: boolean | null
          is_moderator_post: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          next_date: string | null
          owner_evidence_photos: string[] | null
          owner_trusted_organizer: boolean | null
          owner_verification_tier: number | null
          parking_info: string | null
          payment_link: string | null
          phone_views: number | null
          photos: string[] | null
          pioneer_id: string | null
          pioneer_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          registration_url: string | null
          reject_score: number | null
          rejected_at: string | null
          rejection_reason: string | null
          report_count: number | null
          review_deadline: string | null
          review_urgency: string | null
          rsvp_count: number | null
          save_count: number | null
          share_count: number | null
          social_facebook: string | null
          social_instagram: string | null
          social_telegram: string | null
          social_twitter: string | null
          social_whatsapp: string | null
          social_youtube: string | null
          status: string | null
          tags: string[] | null
          target_age_buckets: string[] | null
          target_gender: string | null
          target_interests: string[] | null
          target_neighborhoods: string[] | null
          target_occupations: string[] | null
          thread_count: number | null
          thumbnail_url: string | null
          ticket_link_clicks: number | null
          ticket_price_text: string | null
          ticket_qr_image: string | null
          ticket_url: string | null
          title: string | null
          total_votes: number | null
          trust_threshold: number | null
          updated_at: string | null
          upi_id: string | null
          venue_name: string | null
          video_url: string | null
          view_count: number | null
          website_clicks: number | null
        }
        Relationships: [
          {
            foreignKeyName: "city_events_category_id_fkey"
            columns: ["category_id"]
            isOneToOne: false
            referencedRelation: "event_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_events_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_events_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_audit_log: {
        Row: {
          action: string
          actor_id: string | null
          created_at: string
          details: Json | null
          id: number
          target_id: string | null
          target_type: string | null
        }
        Insert: {
          action?: never
          actor_id?: never
          created_at?: never
          details?: never
          id?: never
          target_id?: never
          target_type?: never
        }
        Update: {
          action?: never
          actor_id?: never
          created_at?: never
          details?: never
          id?: never
          target_id?: never
          target_type?: never
        }
        Relationships: [
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      job_category_stats: {
        Row: {
          category_group: string | null
          city_id: string | null
          job_post_count: number | null
          month_key: string | null
          search_count: number | null
        }
        Relationships: []
      }
      job_unlocks_v2: {
        Row: {
          created_at: string
          fee_nc: number
          id: string
          target_id: string | null
          tx_id: string | null
          unlock_type: string | null
          user_id: string
        }
        Insert: {
          created_at?: never
          fee_nc?: never
          id?: never
          target_id?: never
          tx_id?: never
          unlock_type?: never
          user_id?: never
        }
        Update: {
          created_at?: never
          fee_nc?: never
          id?: never
          target_id?: never
          tx_id?: never
          unlock_type?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      market_price_signals: {
        Row: {}
        Relationships: [
          {
            foreignKeyName: "market_listings_category_id_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "marketplace_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_neighborhood_id_fkey"
            columns: ["neighborhood"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
        ]
      }
      marketplace_chat_unlocks: {
        Row: {
          chat_unlock_nc: number | null
          dispute_deadline: string | null
          expires_at: string
          id: string
          listing_id: string | null
          unlocked_at: string | null
          user_id: string
        }
        Insert: {
          chat_unlock_nc?: never
          dispute_deadline?: never
          expires_at?: never
          id?: never
          listing_id?: never
          unlocked_at?: never
          user_id?: never
        }
        Update: {
          chat_unlock_nc?: never
          dispute_deadline?: never
          expires_at?: never
          id?: never
          listing_id?: never
          unlocked_at?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_listings: {
        Row: {
          admin_notes: string | null
          batches_paid: number | null
          category: string | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          condition: string | null
          created_at: string | null
          description: string | null
          description_lang: string | null
          fields: Json | null
          has_map_pin: boolean | null
          has_meeting_place: boolean | null
          has_phone: boolean | null
          id: string | null
          images: string[] | null
          is_active: boolean | null
          is_mine: boolean | null
          is_negotiable: boolean | null
          is_unlocked: boolean | null
          latitude: number | null
          lifetime_stock_added: number | null
          locality: string | null
          location_label: string | null
          longitude: number | null
          moderation_status: string | null
          neighborhood_id: string | null
          offer_count: number | null
          payment_mode: string | null
          pickup_location: string | null
          price_band: string | null
          price_band_high: number | null
          price_band_low: number | null
          price_inr: number | null
          quantity_sold: number | null
          quantity_total: number | null
          rating_avg: number | null
          rating_count: number | null
          report_count: number | null
          sees_contact: boolean | null
          seller_id: string | null
          seller_name: string | null
          status: string | null
          subcategory_id: string | null
          subcategory_label: string | null
          title: string | null
          title_lang: string | null
          type: string | null
          updated_at: string | null
          view_count: number | null
        }
        Update: {
          admin_notes?: never
          batches_paid?: never
          category?: never
          category_id?: never
          category_label?: never
          city_id?: never
          condition?: never
          created_at?: never
          description?: never
          description_lang?: never
          fields?: never
          has_map_pin?: never
          has_meeting_place?: never
          has_phone?: never
          id?: never
          images?: never
          is_active?: boolean | null
          is_mine?: never
          is_negotiable?: never
          is_unlocked?: never
          latitude?: never
          lifetime_stock_added?: never
          locality?: never
          location_label?: never
          longitude?: never
          moderation_status?: never
          neighborhood_id?: never
          offer_count?: never
          payment_mode?: never
          pickup_location?: never
          price_band?: never
          price_band_high?: never
          price_band_low?: never
          price_inr?: never
          quantity_sold?: never
          quantity_total?: never
          rating_avg?: never
          rating_count?: never
          report_count?: never
          sees_contact?: never
          seller_id?: never
          seller_name?: never
          status?: string | null
          subcategory_id?: never
          subcategory_label?: never
          title?: never
          title_lang?: never
          type?: never
          updated_at?: string | null
          view_count?: never
        }
        Relationships: [
          {
            foreignKeyName: "market_listings_category_id_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "marketplace_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_category_id_fkey"
            columns: ["category_id"]
            isOneToOne: false
            referencedRelation: "marketplace_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_reports: {
        Row: {
          city_id: string | null
          created_at: string
          decided_at: string | null
          description: string | null
          id: string
          listing_id: string | null
          reason: string
          reporter_id: string | null
          status: string
          marketplace_listings: {
            admin_notes: string | null
            batches_paid: number | null
            category: string | null
            category_id: string | null
            category_label: string | null
            city_id: string | null
            condition: string | null
            created_at: string | null
            description: string | null
            description_lang: string | null
            fields: Json | null
            has_map_pin: boolean | null
            has_meeting_place: boolean | null
            has_phone: boolean | null
            id: string | null
            images: string[] | null
            is_active: boolean | null
            is_mine: boolean | null
            is_negotiable: boolean | null
            is_unlocked: boolean | null
            latitude: number | null
            lifetime_stock_added: number | null
            locality: string | null
            location_label: string | null
            longitude: number | null
            moderation_status: string | null
            neighborhood_id: string | null
            offer_count: number | null
            payment_mode: string | null
            pickup_location: string | null
            price_band: string | null
            price_band_high: number | null
            price_band_low: number | null
            price_inr: number | null
            quantity_sold: number | null
            quantity_total: number | null
            rating_avg: number | null
            rating_count: number | null
            report_count: number | null
            sees_contact: boolean | null
            seller_id: string | null
            seller_name: string | null
            status: string | null
            subcategory_id: string | null
            subcategory_label: string | null
            title: string | null
            title_lang: string | null
            type: string | null
            updated_at: string | null
            view_count: number | null
          } | null
        }
        Insert: {
          city_id?: never
          created_at?: never
          decided_at?: never
          description?: never
          id?: never
          listing_id?: never
          reason?: never
          reporter_id?: never
          status?: never
        }
        Update: {
          city_id?: never
          created_at?: never
          decided_at?: never
          description?: never
          id?: never
          listing_id?: never
          reason?: never
          reporter_id?: never
          status?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_reports_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      marketplace_saved: {
        Row: {
          created_at: string
          id: string | null
          listing_id: string | null
          user_id: string
          marketplace_listings: {
            admin_notes: string | null
            batches_paid: number | null
            category: string | null
            category_id: string | null
            category_label: string | null
            city_id: string | null
            condition: string | null
            created_at: string | null
            description: string | null
            description_lang: string | null
            fields: Json | null
            has_map_pin: boolean | null
            has_meeting_place: boolean | null
            has_phone: boolean | null
            id: string | null
            images: string[] | null
            is_active: boolean | null
            is_mine: boolean | null
            is_negotiable: boolean | null
            is_unlocked: boolean | null
            latitude: number | null
            lifetime_stock_added: number | null
            locality: string | null
            location_label: string | null
            longitude: number | null
            moderation_status: string | null
            neighborhood_id: string | null
            offer_count: number | null
            payment_mode: string | null
            pickup_location: string | null
            price_band: string | null
            price_band_high: number | null
            price_band_low: number | null
            price_inr: number | null
            quantity_sold: number | null
            quantity_total: number | null
            rating_avg: number | null
            rating_count: number | null
            report_count: number | null
            sees_contact: boolean | null
            seller_id: string | null
            seller_name: string | null
            status: string | null
            subcategory_id: string | null
            subcategory_label: string | null
            title: string | null
            title_lang: string | null
            type: string | null
            updated_at: string | null
            view_count: number | null
          } | null
        }
        Insert: {
          created_at?: never
          id?: never
          listing_id?: never
          user_id?: never
        }
        Update: {
          created_at?: never
          id?: never
          listing_id?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      my_profile: {
        Row: {
          aadhaar_verified_at: string | null
          address_line1: string | null
          address_line2: string | null
          address_line3: string | null
          address_verified_at: string | null
          avatar_url: string | null
          bio: string | null
          city_id: string | null
          completeness_tier: string | null
          created_at: string
          current_city_id: string | null
          date_of_birth: string | null
          dl_verified_at: string | null
          dob: string | null
          email_verified: boolean
          event_banned: boolean
          first_name: string | null
          forced_deletion_count: number
          friend_request_setting: string
          full_name: string | null
          gender: string | null
          handle: string
          handle_is_provisional: boolean
          helpful_post_count: number
          home_city_id: string | null
          home_country_id: string | null
          home_neighborhood_id: string | null
          home_state_id: string | null
          id: string
          is_admin: boolean
          is_banned: boolean
          is_deleted: boolean
          is_frozen: boolean
          is_moderator: boolean
          is_news_banned: boolean
          is_online: boolean
          last_name: string | null
          last_seen_at: string | null
          middle_name: string | null
          moderator_accepted_at: string | null
          moderator_city_id: string | null
          moderator_salary_monthly_rupees: number | null
          moderator_work_count: number
          onboarding_completed: boolean
          onboarding_completed_at: string | null
          pan_verified_at: string | null
          password_strength_score: number | null
          phone_e164: string | null
          phone_verified: boolean
          phone_verified_at: string | null
          pincode: string | null
          post_count: number
          preferred_language: string | null
          profile_completeness: number
          profile_visibility: string
          pure_hindi_mode: boolean | null
          reputation: number
          show_last_seen: boolean
          show_online_status: boolean
          signup_method: string | null
          trust_rank: number
          updated_at: string
          user_code: string
          verification_level: number
          verified_seller_since: string | null
          verified_seller_until: string | null
          welcome_guide_seen: boolean
          work_city_id: string | null
          work_country_id: string | null
          work_state_id: string | null
        }
        Insert: {
          aadhaar_verified_at?: never
          address_line1?: never
          address_line2?: never
          address_line3?: never
          address_verified_at?: never
          avatar_url?: string | null
          bio?: string | null
          city_id?: string | null
          completeness_tier?: never
          created_at?: never
          current_city_id?: string | null
          date_of_birth?: string | null
          dl_verified_at?: never
          dob?: string | null
          email_verified?: never
          event_banned?: never
          first_name?: string | null
          forced_deletion_count?: never
          friend_request_setting?: string | null
          full_name?: string | null
          gender?: string | null
          handle?: string | null
          handle_is_provisional?: never
          helpful_post_count?: never
          home_city_id?: string | null
          home_country_id?: string | null
          home_neighborhood_id?: string | null
          home_state_id?: string | null
          id?: string | null
          is_admin?: never
          is_banned?: never
          is_deleted?: never
          is_frozen?: never
          is_moderator?: never
          is_news_banned?: never
          is_online?: boolean | null
          last_name?: string | null
          last_seen_at?: string | null
          middle_name?: never
          moderator_accepted_at?: never
          moderator_city_id?: never
          moderator_salary_monthly_rupees?: never
          moderator_work_count?: never
          onboarding_completed?: boolean | null
          onboarding_completed_at?: string | null
          pan_verified_at?: never
          password_strength_score?: number | null
          phone_e164?: never
          phone_verified?: never
          phone_verified_at?: never
          pincode?: never
          post_count?: never
          preferred_language?: string | null
          profile_completeness?: never
          profile_visibility?: string | null
          pure_hindi_mode?: boolean | null
          reputation?: never
          show_last_seen?: boolean | null
          show_online_status?: boolean | null
          signup_method?: string | null
          trust_rank?: never
          updated_at?: string | null
          user_code?: never
          verification_level?: never
          verified_seller_since?: never
          verified_seller_until?: never
          welcome_guide_seen?: boolean | null
          work_city_id?: string | null
          work_country_id?: string | null
          work_state_id?: string | null
        }
        Update: {
          aadhaar_verified_at?: never
          address_line1?: never
          address_line2?: never
          address_line3?: never
          address_verified_at?: never
          avatar_url?: string | null
          bio?: string | null
          city_id?: string | null
          completeness_tier?: never
          created_at?: never
          current_city_id?: string | null
          date_of_birth?: string | null
          dl_verified_at?: never
          dob?: string | null
          email_verified?: never
          event_banned?: never
          first_name?: string | null
          forced_deletion_count?: never
          friend_request_setting?: string | null
          full_name?: string | null
          gender?: string | null
          handle?: string | null
          handle_is_provisional?: never
          helpful_post_count?: never
          home_city_id?: string | null
          home_country_id?: string | null
          home_neighborhood_id?: string | null
          home_state_id?: string | null
          id?: string | null
          is_admin?: never
          is_banned?: never
          is_deleted?: never
          is_frozen?: never
          is_moderator?: never
          is_news_banned?: never
          is_online?: boolean | null
          last_name?: string | null
          last_seen_at?: string | null
          middle_name?: never
          moderator_accepted_at?: never
          moderator_city_id?: never
          moderator_salary_monthly_rupees?: never
          moderator_work_count?: never
          onboarding_completed?: boolean | null
          onboarding_completed_at?: string | null
          pan_verified_at?: never
          password_strength_score?: number | null
          phone_e164?: never
          phone_verified?: never
          phone_verified_at?: never
          pincode?: never
          post_count?: never
          preferred_language?: string | null
          profile_completeness?: never
          profile_visibility?: string | null
          pure_hindi_mode?: boolean | null
          reputation?: never
          show_last_seen?: boolean | null
          show_online_status?: boolean | null
          signup_method?: string | null
          trust_rank?: never
          updated_at?: string | null
          user_code?: never
          verification_level?: never
          verified_seller_since?: never
          verified_seller_until?: never
          welcome_guide_seen?: boolean | null
          work_city_id?: string | null
          work_country_id?: string | null
          work_state_id?: string | null
        }
        Relationships: [
          {
            foreignKeyName: "profiles_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_current_city_id_fkey"
            columns: ["current_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_city_id_fkey"
            columns: ["home_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_country_id_fkey"
            columns: ["home_country_id"]
            isOneToOne: false
            referencedRelation: "countries"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_neighborhood_id_fkey"
            columns: ["home_neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_home_state_id_fkey"
            columns: ["home_state_id"]
            isOneToOne: false
            referencedRelation: "states"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_moderator_city_id_fkey"
            columns: ["moderator_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_work_city_id_fkey"
            columns: ["work_city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_work_country_id_fkey"
            columns: ["work_country_id"]
            isOneToOne: false
            referencedRelation: "countries"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profiles_work_state_id_fkey"
            columns: ["work_state_id"]
            isOneToOne: false
            referencedRelation: "states"
            referencedColumns: ["id"]
          },
        ]
      }
      own_circles: {
        Row: {}
        Relationships: [
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      popular_searches: {
        Row: {}
        Relationships: [
          {
            foreignKeyName: "search_log_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      quiz_finances: {
        Row: {}
        Relationships: []
      }
      rental_audit_log: {
        Row: {
          action: string
          actor_id: string | null
          entity_id: string | null
          entity_type: string | null
          id: number
          meta: NonNullable<Json>
          ts: string | null
        }
        Insert: {
          action?: never
          actor_id?: never
          entity_id?: never
          entity_type?: never
          id?: never
          meta?: never
          ts?: never
        }
        Update: {
          action?: never
          actor_id?: never
          entity_id?: never
          entity_type?: never
          id?: never
          meta?: never
          ts?: never
        }
        Relationships: [
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      rental_availability: {
        Row: {
          blocked_date: string | null
          reason: string | null
          rental_item_id: string | null
          unit_id: string | null
        }
        Relationships: []
      }
      rental_chat_reports: {
        Row: {
          category: string | null
          chat_kind: string | null
          city_id: string | null
          created_at: string | null
          id: string | null
          message_id: string | null
          reason_code: string | null
          reason_text: string | null
          request_id: string | null
          status: string | null
          subcategory: string | null
          thread_id: string | null
        }
        Relationships: [
          {
            foreignKeyName: "chat_reports_module_fkey"
            columns: ["chat_kind"]
            isOneToOne: false
            referencedRelation: "chat_kinds"
            referencedColumns: ["kind"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
        ]
      }
      rental_contact_unlocks: {
        Row: {
          created_at: string
          expires_at: string
          id: string
          item_id: string
          user_id: string
        }
        Insert: {
          created_at?: never
          expires_at?: never
          id?: never
          item_id?: never
          user_id?: never
        }
        Update: {
          created_at?: never
          expires_at?: never
          id?: never
          item_id?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      rental_flow_ledger: {
        Row: {
          amount_credits: number | null
          bucket: string | null
          created_at: string | null
          flow_kind: string | null
          id: string | null
          note: string | null
        }
        Relationships: []
      }
      rental_saves: {
        Row: {
          created_at: string
          id: string | null
          rental_id: string | null
          user_id: string
        }
        Insert: {
          created_at?: never
          id?: never
          rental_id?: never
          user_id?: never
        }
        Update: {
          created_at?: never
          id?: never
          rental_id?: never
          user_id?: never
        }
        Relationships: [
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      reputation_rules: {
        Row: {
          active: boolean | null
          base_points: number | null
          config_driven: boolean | null
          event_key: string | null
          kind: string | null
          label_en: string | null
          module: string | null
          note: string | null
        }
        Relationships: []
      }
      search_word_shares: {
        Row: {}
        Relationships: []
      }
      v_admin_chat_reports: {
        Row: {
          category: string | null
          city_id: string | null
          open_count: number | null
          recent_count: number | null
          report_count: number | null
          status: string | null
        }
        Relationships: []
      }
      v_admin_dispute_console: {
        Row: {
          auto_close_at: string | null
          city_id: string | null
          created_at: string | null
          description: string | null
          dispute_id: string | null
          filed_against: string | null
          filed_by: string | null
          final_price_inr: number | null
          listing_id: string | null
          module: string | null
          offer_id: string | null
          reason: string | null
          response_text: string | null
          status: string | null
          title: string | null
        }
        Relationships: [
          {
            foreignKeyName: "marketplace_disputes_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_against_fkey"
            columns: ["filed_against"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_filed_by_fkey"
            columns: ["filed_by"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_disputes_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "market_threads"
            referencedColumns: ["listed_id"]
          },
          {
            foreignKeyName: "marketplace_disputes_offer_id_fkey"
            columns: ["offer_id"]
            isOneToOne: false
            referencedRelation: "marketplace_offers"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "market_listings"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "marketplace_offers_listing_id_fkey"
            columns: ["listing_id"]
            isOneToOne: false
            referencedRelation: "marketplace_listings"
            referencedColumns: ["id"]
          },
        ]
      }
      v_admin_marketplace_reports: {
        Row: {
          category_id: string | null
          city_id: string | null
          description: string | null
          id: string | null
          listing_id: string | null
          reason: string | null
          reported_at: string | null
          reporter_id: string | null
          seller_id: string | null
          status: string | null
          title: string | null
        }
        Relationships: [
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_category_id_fkey"
            columns: ["category_id"]
            isOneToOne: false
            referencedRelation: "marketplace_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "market_listings_seller_id_fkey"
            columns: ["seller_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      v_cohort_retention: {
        Row: {
          city_id: string | null
          cohort_size: number | null
          retained_d1: number | null
          retained_d30: number | null
          retained_d7: number | null
          signup_week: string | null
        }
        Relationships: [
          {
            foreignKeyName: "profiles_home_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      v_listing_price_signals: {
        Row: {
          avg_inr: number | null
          category: string | null
          city_id: string | null
          condition: string | null
          max_inr: number | null
          median_inr: number | null
          min_inr: number | null
          module: string | null
          neighborhood: string | null
          p25_inr: number | null
          p75_inr: number | null
          sample_count: number | null
          subcategory: string | null
        }
        Relationships: [
          {
            foreignKeyName: "market_listings_category_id_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "marketplace_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "market_listings_neighborhood_id_fkey"
            columns: ["neighborhood"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
        ]
      }
      v_premier_sellers: {
        Row: {
          active_property_count: number | null
          is_premier: boolean | null
          user_id: string | null
          verified_seller_until: string | null
        }
        Relationships: []
      }
      v_rental_dispute_rate_90d: {
        Row: {
          bookings: number | null
          category: string | null
          dispute_rate_pct: number | null
          disputes: number | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
        ]
      }
      v_rental_funnel_per_category_30d: {
        Row: {
          bk: number | null
          category: string | null
          imp: number | null
          imp_to_tap_pct: number | null
          req: number | null
          request_to_booking_pct: number | null
          tap_to_unlock_pct: number | null
          taps: number | null
          unl: number | null
          unlock_to_request_pct: number | null
        }
        Relationships: []
      }
      v_rental_item_inventory: {
        Row: {
          availability_state: string | null
          expected_free_on: string | null
          is_available_now: boolean | null
          item_id: string | null
          listing_scope: string | null
          unavailable_reason: string | null
          units_available: number | null
          units_occupied: number | null
          units_total: number | null
          waiting_count: number | null
        }
        Relationships: []
      }
      v_rental_items_card: {
        Row: {
          active_until: string | null
          address_fuzzy_lat: number | null
          address_fuzzy_lng: number | null
          availability_state: string | null
          avg_rating: number | null
          category: string | null
          city_id: string | null
          condition: string | null
          created_at: string | null
          effective_price_paise: number | null
          effective_pricing_unit: string | null
          expected_free_on: string | null
          id: string | null
          is_active: boolean | null
          is_available_now: boolean | null
          is_live: boolean | null
          listing_kind: string | null
          listing_scope: string | null
          neighborhood_id: string | null
          owner_id: string | null
          owner_verified: boolean | null
          photos: string[] | null
          price_max_paise: number | null
          price_min_paise: number | null
          price_per_day_paise: number | null
          price_per_period_paise: number | null
          pricing_unit: string | null
          rent_type: string | null
          security_deposit_paise: number | null
          specifications: Json | null
          status: string | null
          subcategory: string | null
          title: string | null
          unavailable_reason: string | null
          units_available: number | null
          units_occupied: number | null
          units_total: number | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
          {
            foreignKeyName: "rental_items_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
        ]
      }
      v_rental_items_teaser: {
        Row: {
          active_until: string | null
          address_fuzzy_lat: number | null
          address_fuzzy_lng: number | null
          availability_state: string | null
          avg_rating: number | null
          category: string | null
          city_id: string | null
          condition: string | null
          created_at: string | null
          effective_price_paise: number | null
          effective_pricing_unit: string | null
          expected_free_on: string | null
          id: string | null
          is_active: boolean | null
          is_available_now: boolean | null
          is_live: boolean | null
          listing_kind: string | null
          listing_scope: string | null
          neighborhood_id: string | null
          owner_id: string | null
          owner_verified: boolean | null
          photos: string[] | null
          price_max_paise: number | null
          price_min_paise: number | null
          price_per_day_paise: number | null
          price_per_period_paise: number | null
          pricing_unit: string | null
          rent_type: string | null
          security_deposit_paise: number | null
          specifications: Json | null
          status: string | null
          subcategory: string | null
          title: string | null
          unavailable_reason: string | null
          units_available: number | null
          units_occupied: number | null
          units_total: number | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_category_fkey"
            columns: ["category"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
          {
            foreignKeyName: "rental_items_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_neighborhood_id_fkey"
            columns: ["neighborhood_id"]
            isOneToOne: false
            referencedRelation: "neighborhoods"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_owner_id_fkey"
            columns: ["owner_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "rental_categories"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_items_subcategory_fkey"
            columns: ["subcategory"]
            isOneToOne: false
            referencedRelation: "v_rentals_category_pricing"
            referencedColumns: ["category"]
          },
        ]
      }
      v_rental_repeat_renter_90d: {
        Row: {
          city_id: string | null
          repeat_pct: number | null
          repeat_renters: number | null
          unique_renters: number | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_items_city_id_fkey"
            columns: ["city_id"]
            isOneToOne: false
            referencedRelation: "cities"
            referencedColumns: ["id"]
          },
        ]
      }
      v_rental_signals_admin_queue: {
        Row: {
          created_at: string | null
          evidence: Json | null
          id: string | null
          item_title: string | null
          message_text: string | null
          severity: number | null
          signal_kind: string | null
          status: string | null
          user_handle: string | null
          user_id: string | null
          user_name: string | null
        }
        Relationships: [
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "authors"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "counted_people"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "people_lately"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "task_scores"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_premier_sellers"
            referencedColumns: ["user_id"]
          },
          {
            foreignKeyName: "rental_signals_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "v_user_response_time"
            referencedColumns: ["user_id"]
          },
        ]
      }
      v_rental_time_to_first_msg_30d: {
        Row: {
          avg_seconds_to_first_msg: number | null
          median_seconds_to_first_msg: number | null
          requests_no_msg: number | null
          requests_with_msg: number | null
        }
        Relationships: []
      }
      v_rental_top_categories_30d: {
        Row: {
          bookings: number | null
          category: string | null
          impressions: number | null
          requests: number | null
          taps: number | null
          unlocks: number | null
        }
        Relationships: []
      }
      v_rental_top_searches_no_match_30d: {
        Row: {
          no_match_count: number | null
          no_match_pct: number | null
          query: string | null
          searches: number | null
        }
        Relationships: []
      }
      v_rentals_category_pricing: {
        Row: {
          category: string | null
          publish_per_month_nc: number | null
          relist_fee_nc: number | null
          unlock_contact_nc: number | null
        }
        Insert: {
          category?: never
          publish_per_month_nc?: never
          relist_fee_nc?: never
          unlock_contact_nc?: never
        }
        Update: {
          category?: never
          publish_per_month_nc?: never
          relist_fee_nc?: never
          unlock_contact_nc?: never
        }
        Relationships: []
      }
      v_trending_per_neighborhood: {
        Row: {
          city_id: string | null
          kind: string | null
          listing_id: string | null
          neighborhood_id: string | null
          unique_viewers_24h: number | null
          views_24h: number | null
        }
        Relationships: []
      }
      v_user_response_time: {
        Row: {
          avg_latency_s: number | null
          bucket: string | null
          median_latency_s: number | null
          reply_sample_count: number | null
          user_id: string | null
        }
        Relationships: []
      }
      votes_to_cast: {
        Row: {
          answered_at: string | null
          city_id: string | null
          id: string | null
          queue: string | null
          since: string | null
        }
        Relationships: []
      }
    }
    Functions: {
      account_cancel_deletion: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      account_request_deletion: { Args: { p_reason?: string | null }; Returns: Json }
      add_news_comment: {
        Args: {
          p_author_id: string
          p_body: string
          p_parent_id?: string | null
          p_post_id: string
        }
        Returns: Json
      }
      admin_activation_rate: { Args: { p_window?: string | null }; Returns: Json }
      admin_active_users: {
        Args: { p_city_id?: string | null; p_limit?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_activity_heatmap: { Args: { p_window?: string | null }; Returns: Json }
      admin_add_city: {
        Args: {
          p_id: string
          p_lat: number
          p_lng: number
          p_name: string
          p_state_id: string
        }
        Returns: undefined
      }
      admin_adjust_system_wallet: {
        Args: {
          p_action: string
          p_amount: number
          p_key?: string | null
          p_note?: string | null
          p_system_key: string
        }
        Returns: Json
      }
      admin_analytics_completeness: {
        Args: { p_city_id?: string | null }
        Returns: Json
      }
      admin_analytics_nc_economy: {
        Args: {
          p_bucket?: string | null
          p_city_id?: string | null
          p_from?: string | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_analytics_top_earners: {
        Args: {
          p_city_id?: string | null
          p_from?: string | null
          p_limit?: number | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_analytics_top_spenders: {
        Args: {
          p_city_id?: string | null
          p_from?: string | null
          p_limit?: number | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_analytics_user_growth: {
        Args: {
          p_bucket?: string | null
          p_city_id?: string | null
          p_from?: string | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_analytics_verification: {
        Args: { p_city_id?: string | null }
        Returns: Json
      }
      admin_apply_mod_penalty: {
        Args: {
          p_amount: number
          p_campaign_id?: string | null
          p_key?: string | null
          p_kind: string
          p_reason: string
          p_user_id: string
        }
        Returns: Json
      }
      admin_attribution_summary: { Args: { p_window?: string | null }; Returns: Json }
      admin_auto_segments: { Args: Record<PropertyKey, never>; Returns: Json }
      admin_ban_news_author: { Args: { p_user_id: string }; Returns: Json }
      admin_bot_signups: {
        Args: { p_min_per_ip?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_broadcast_estimate: {
        Args: {
          p_city_id?: string | null
          p_neighborhood_id?: string | null
          p_segment_filter?: Json | null
          p_target_mode: string
        }
        Returns: number
      }
      admin_bulk_review_submissions: {
        Args: {
          p_ids: string[]
          p_note?: string | null
          p_seen_status?: string | null
          p_verdict: string
        }
        Returns: number
      }
      admin_cancel_moderator_task: {
        Args: { p_note?: string | null; p_task_id: string }
        Returns: Json
      }
      admin_cancel_task_campaign: {
        Args: { p_id: string; p_note?: string | null }
        Returns: Json
      }
      admin_change_config: {
        Args: { p_changes: Json; p_key: string }
        Returns: Json
      }
      admin_change_home_city: {
        Args: { p_city_id: string; p_reason: string; p_user_id: string }
        Returns: Json
      }
      admin_chat_report_thread: { Args: { p_report_id: string }; Returns: Json }
      admin_churn_risk: { Args: { p_limit?: number | null }; Returns: Json }
      admin_city_pnl: { Args: { p_window?: string | null }; Returns: Json }
      admin_cohort_retention_matrix: {
        Args: { p_weeks_back?: number | null }
        Returns: Json
      }
      admin_create_credits_coupon: {
        Args: {
          p_allowed_user_id?: string | null
          p_code: string
          p_credits_amount: number
          p_expires_at?: string | null
          p_is_active?: boolean | null
          p_max_uses?: number | null
        }
        Returns: Json
      }
      admin_create_moderator_task: {
        Args: {
          p_city_id?: string | null
          p_deadline_at: string
          p_description?: string | null
          p_duration_hours?: number | null
          p_instructions?: string | null
          p_max_assignees?: number | null
          p_meta?: Json | null
          p_reward_amount: number
          p_reward_currency?: string | null
          p_split_equally?: boolean | null
          p_target_user_id?: string | null
          p_title: string
        }
        Returns: string
      }
      admin_create_task_campaign: {
        Args: {
          p_allow_manual?: boolean | null
          p_audience?: string | null
          p_auto_track?: boolean | null
          p_city_id?: string | null
          p_description?: string | null
          p_ends_at: string
          p_instructions?: string | null
          p_max_assignees?: number | null
          p_meta?: Json | null
          p_module_key?: string | null
          p_require_verification?: boolean | null
          p_reward_amount?: number | null
          p_reward_currency?: string | null
          p_reward_mode?: string | null
          p_starts_at?: string | null
          p_target_count?: number | null
          p_task_type?: string | null
          p_title: string
          p_user_filters?: Json | null
        }
        Returns: string
      }
      admin_crud_discover_category: {
        Args: {
          p_action: string
          p_description?: string | null
          p_icon?: string | null
          p_id: string
          p_is_active?: boolean | null
          p_is_highlight?: boolean | null
          p_label?: string | null
          p_max_photos_general?: number | null
          p_max_photos_owner?: number | null
          p_max_videos_general?: number | null
          p_max_videos_owner?: number | null
          p_min_photos_general?: number | null
          p_min_photos_owner?: number | null
          p_posting_fee_nc?: number | null
          p_sort_order?: number | null
          p_unlock_fee_nc?: number | null
        }
        Returns: Json
      }
      admin_decide_level2_request: {
        Args: { p_approve: boolean; p_note?: string | null; p_request_id: string }
        Returns: Json
      }
      admin_decide_moderator_application: {
        Args: {
          p_application_id: string
          p_decision: string
          p_salary_monthly_rupees?: number | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_decide_pan_request: {
        Args: {
          p_approve: boolean
          p_note?: string | null
          p_request_id: string
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_delete_credits_coupon: {
        Args: { p_coupon_id: string; p_reason?: string | null }
        Returns: Json
      }
      admin_delete_marketplace_listing: {
        Args: { p_listing_id: string; p_reason: string; p_seen_stage?: string | null }
        Returns: Json
      }
      admin_discover_list_corrections: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: {
          correction_id: string
          correction_note: string
          correction_type: string
          corrector_id: string
          created_at: string
          new_photos: string[]
          new_videos: string[]
          place_id: string
          place_name: string
          status: string
          updated_fields: Json
        }[]
      }
      admin_discover_list_flagged_places: {
        Args: { p_city_id?: string | null; p_limit?: number | null; p_offset?: number | null }
        Returns: {
          address: string | null
          approve_score: number | null
          approve_votes: number | null
          approved_at: string | null
          area: string | null
          auto_renew: boolean | null
          category_data: Json | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          contact_phones: string[] | null
          created_at: string | null
          decided_at: string | null
          email: string | null
          fee_details: string | null
          feed_score: number | null
          geo_lat: number | null
          geo_lng: number | null
          geo_verified: boolean | null
          has_doctors: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_number: boolean | null
          has_owner_name: boolean | null
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_auto_removed: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          is_waiting: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
          owner_verification_tier: number | null
          photos: string[] | null
          pioneer_id: string | null
          place_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          price_range: string | null
          reject_score: number | null
          reject_votes: number | null
          report_count: number | null
          review_deadline: string | null
          save_count: number | null
          sees_contacts: boolean | null
          share_count: number | null
          short_description: string | null
          social_facebook: string | null
          social_instagram: string | null
          social_twitter: string | null
          social_youtube: string | null
          status: string | null
          street: string | null
          subscription_end: string | null
          subscription_months: number | null
          subscription_start: string | null
          subscription_status: string | null
          tags: string[] | null
          total_votes: number | null
          trust_threshold: number | null
          unlock_fee_nc: number | null
          unsure_score: number | null
          unsure_votes: number | null
          updated_at: string | null
          video_urls: string[] | null
          view_count: number | null
          website: string | null
          whatsapp: string | null
        }[]
        SetofOptions: {
          from: "*"
          to: "discover_places"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      admin_discover_list_reports: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: {
          city_id: string
          created_at: string
          details: string
          place_id: string
          place_name: string
          reason: string
          report_id: string
          reporter_id: string
          status: string
        }[]
      }
      admin_discover_penalize: {
        Args: {
          p_key?: string | null
          p_nc_amount?: number | null
          p_place_id: string
          p_reason?: string | null
          p_reputation_amount?: number | null
        }
        Returns: Json
      }
      admin_discover_resolve_correction: {
        Args: {
          p_correction_id: string
          p_cp_award?: number | null
          p_note?: string | null
          p_resolution: string
        }
        Returns: Json
      }
      admin_discover_resolve_report: {
        Args: { p_note?: string | null; p_report_id: string; p_resolution: string }
        Returns: Json
      }
      admin_discover_search: {
        Args: {
          p_category_id?: string | null
          p_city_id?: string | null
          p_date_from?: string | null
          p_date_to?: string | null
          p_limit?: number | null
          p_listing_id?: string | null
          p_offset?: number | null
          p_poster?: string | null
          p_q?: string | null
          p_sort?: string | null
          p_status?: string | null
        }
        Returns: Json[]
      }
      admin_distinct_cities: { Args: Record<PropertyKey, never>; Returns: Json }
      admin_earning_distribute_inr: {
        Args: { p_city_id: string; p_month_key?: string | null }
        Returns: Json
      }
      admin_earning_pool_status: {
        Args: { p_city_id: string; p_month_key?: string | null }
        Returns: Json
      }
      admin_edge_fn_errors: {
        Args: { p_limit?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_event_crud_category: {
        Args: {
          p_action: string
          p_icon?: string | null
          p_id: string
          p_is_active?: boolean | null
          p_label?: string | null
          p_min_photos?: number | null
          p_min_verification_level?: number | null
          p_posting_fee_nc?: number | null
          p_sort_order?: number | null
        }
        Returns: Json
      }
      admin_event_moderate: {
        Args: {
          p_action: string
          p_event_id: string
          p_note?: string | null
          p_reason?: string | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_event_penalize: {
        Args: {
          p_event_id: string
          p_key?: string | null
          p_nc_amount?: number | null
          p_reason?: string | null
          p_reputation_amount?: number | null
        }
        Returns: Json
      }
      admin_event_resolve_enrichment: {
        Args: {
          p_action: string
          p_admin_note?: string | null
          p_enrichment_id: string
        }
        Returns: Json
      }
      admin_event_resolve_report: {
        Args: { p_action: string; p_admin_note?: string | null; p_report_id: string }
        Returns: Json
      }
      admin_event_search: {
        Args: {
          p_category_id?: string | null
          p_city_id?: string | null
          p_date_from?: string | null
          p_date_to?: string | null
          p_limit?: number | null
          p_listing_id?: string | null
          p_offset?: number | null
          p_poster?: string | null
          p_q?: string | null
          p_sort?: string | null
          p_status?: string | null
        }
        Returns: Json[]
      }
      admin_event_stats: { Args: { p_city_id: string }; Returns: Json }
      admin_experiment_results: {
        Args: { p_experiment_key: string }
        Returns: Json
      }
      admin_feature_adoption: { Args: { p_window?: string | null }; Returns: Json }
      admin_financial_behavior: { Args: { p_days?: number | null }; Returns: Json }
      admin_fraud_case_resolve: {
        Args: { p_case_id: string; p_resolution?: string | null }
        Returns: Json
      }
      admin_fraud_formula: { Args: Record<PropertyKey, never>; Returns: Json }
      admin_fraud_list: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_min_score?: number | null
          p_offset?: number | null
        }
        Returns: Json
      }
      admin_fraud_user: { Args: { p_user_id: string }; Returns: Json }
      admin_freeze_user_wallets: {
        Args: { p_is_frozen: boolean; p_reason?: string | null; p_user_id: string }
        Returns: Json
      }
      admin_get_dashboard: { Args: Record<PropertyKey, never>; Returns: Json }
      admin_get_discover_stats: { Args: { p_city_id: string }; Returns: Json }
      admin_get_profiles_by_ids: {
        Args: { p_ids: string[] }
        Returns: {
          avatar_url: string
          created_at: string
          event_banned: boolean
          full_name: string
          home_city_id: string
          home_neighborhood_id: string
          id: string
          is_moderator: boolean
          is_news_banned: boolean
          reputation: number
          trust_rank: number
          verification_level: number
        }[]
      }
      admin_get_user_full_profile: {
        Args: { p_user_id: string }
        Returns: Json
      }
      admin_get_user_neighborhoods: {
        Args: { p_user_id: string }
        Returns: Json
      }
      admin_get_user_reward_ack: { Args: { p_user_id: string }; Returns: Json }
      admin_get_wallet_balances: {
        Args: { p_user_ids: string[] }
        Returns: {
          balance_nc: number
          user_id: string
        }[]
      }
      admin_grant_nc_to_user: {
        Args: {
          p_amount_credits: number
          p_key?: string | null
          p_meta?: Json | null
          p_note: string
          p_user_id: string
        }
        Returns: Json
      }
      admin_inr_withdraw_decide: {
        Args: {
          p_action: string
          p_note?: string | null
          p_request_id: string
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_inr_withdraw_detail: {
        Args: { p_request_id: string }
        Returns: Json
      }
      admin_inr_withdraw_ledger: {
        Args: {
          p_city_id?: string | null
          p_from?: string | null
          p_limit?: number | null
          p_method?: string | null
          p_offset?: number | null
          p_search?: string | null
          p_status?: string | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_inr_withdraw_list: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_inr_withdraw_reveal_account: {
        Args: { p_reason?: string | null; p_request_id: string }
        Returns: Json
      }
      admin_jobs_moderate: {
        Args: {
          p_action: string
          p_card_id: string
          p_note?: string | null
          p_reason?: string | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_jobs_penalize: {
        Args: {
          p_card_id: string
          p_key?: string | null
          p_nc_amount?: number | null
          p_reason?: string | null
          p_reputation_amount?: number | null
        }
        Returns: Json
      }
      admin_jobs_search: {
        Args: {
          p_category?: string | null
          p_city_id?: string | null
          p_date_from?: string | null
          p_date_to?: string | null
          p_employer?: string | null
          p_limit?: number | null
          p_listing_id?: string | null
          p_offset?: number | null
          p_q?: string | null
          p_sort?: string | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_lapsed_users: {
        Args: { p_days_idle?: number | null; p_limit?: number | null }
        Returns: Json
      }
      admin_lift_news_ban: { Args: { p_user_id: string }; Returns: undefined }
      admin_list_broadcasts: { Args: { p_limit?: number | null }; Returns: Json }
      admin_list_cities: { Args: Record<PropertyKey, never>; Returns: Json }
      admin_list_cities_with_tx: {
        Args: { p_from?: string | null; p_to?: string | null }
        Returns: Json
      }
      admin_list_credits_coupons: {
        Args: { p_limit?: number | null; p_status?: string | null }
        Returns: Json
      }
      admin_list_level2_requests: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_newest_first?: boolean | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_list_level2_requests_v2: {
        Args: {
          p_city_id?: string | null
          p_from_date?: string | null
          p_limit?: number | null
          p_newest_first?: boolean | null
          p_offset?: number | null
          p_search?: string | null
          p_status?: string | null
          p_to_date?: string | null
        }
        Returns: Json
      }
      admin_list_mod_penalties: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_user_id?: string | null }
        Returns: Json
      }
      admin_list_moderator_applications: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_newest_first?: boolean | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: {
          aadhar_number: string | null
          account_holder_name: string | null
          account_number: string | null
          address_line1: string | null
          address_line2: string | null
          address_line3: string | null
          bank_name: string | null
          city_id: string
          consent: boolean
          created_at: string
          decided_at: string | null
          decided_by: string | null
          device_meta: NonNullable<Json>
          email: string | null
          first_name: string | null
          id: string
          ifsc: string | null
          last_name: string | null
          mobile: string | null
          pan_number: string | null
          passport_photo_url: string | null
          review_note: string | null
          reviewed_at: string | null
          salary_monthly_rupees: number | null
          selfie_url: string | null
          status: string
          submitted_at: string
          user_id: string
        }[]
        SetofOptions: {
          from: "*"
          to: "moderator_applications"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      admin_list_moderator_tasks: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_newest_first?: boolean | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_list_module_fees: { Args: { p_module?: string | null }; Returns: Json }
      admin_list_news_reports: {
        Args: {
          p_admin_id: string
          p_city_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_list_pan_requests: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_search?: string | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_list_post_reports: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_list_pricing_grid: { Args: { p_city_id?: string | null }; Returns: Json }
      admin_list_task_assignments: {
        Args: { p_task_id: string }
        Returns: Json
      }
      admin_list_task_campaigns: {
        Args: {
          p_audience?: string | null
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_module_key?: string | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_list_task_submissions: {
        Args: {
          p_campaign_id?: string | null
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
          p_user_id?: string | null
        }
        Returns: Json
      }
      admin_list_wallet_transactions: {
        Args: { p_currency?: string | null; p_limit?: number | null }
        Returns: Json
      }
      admin_ltv_top: { Args: { p_limit?: number | null }; Returns: Json }
      admin_marketplace_flagged: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
        }
        Returns: {
          admin_notes: string | null
          batches_paid: number | null
          category: string | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          condition: string | null
          created_at: string | null
          description: string | null
          description_lang: string | null
          fields: Json | null
          has_map_pin: boolean | null
          has_meeting_place: boolean | null
          has_phone: boolean | null
          id: string | null
          images: string[] | null
          is_active: boolean | null
          is_mine: boolean | null
          is_negotiable: boolean | null
          is_unlocked: boolean | null
          latitude: number | null
          lifetime_stock_added: number | null
          locality: string | null
          location_label: string | null
          longitude: number | null
          moderation_status: string | null
          neighborhood_id: string | null
          offer_count: number | null
          payment_mode: string | null
          pickup_location: string | null
          price_band: string | null
          price_band_high: number | null
          price_band_low: number | null
          price_inr: number | null
          quantity_sold: number | null
          quantity_total: number | null
          rating_avg: number | null
          rating_count: number | null
          report_count: number | null
          sees_contact: boolean | null
          seller_id: string | null
          seller_name: string | null
          status: string | null
          subcategory_id: string | null
          subcategory_label: string | null
          title: string | null
          title_lang: string | null
          type: string | null
          updated_at: string | null
          view_count: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "marketplace_listings"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      admin_marketplace_listing_business_summary: {
        Args: { p_listing_id: string }
        Returns: Json
      }
      admin_marketplace_moderate: {
        Args: {
          p_action: string
          p_listing_id: string
          p_note?: string | null
          p_reason?: string | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_marketplace_penalize: {
        Args: {
          p_key?: string | null
          p_listing_id: string
          p_nc_amount?: number | null
          p_reason?: string | null
          p_reputation_amount?: number | null
        }
        Returns: Json
      }
      admin_marketplace_search: {
        Args: {
          p_category?: string | null
          p_city_id?: string | null
          p_date_from?: string | null
          p_date_to?: string | null
          p_limit?: number | null
          p_listing_id?: string | null
          p_offset?: number | null
          p_q?: string | null
          p_seller?: string | null
          p_sort?: string | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_mod_queue: {
        Args: {
          p_city_id?: string | null
          p_kind?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_poster_id?: string | null
        }
        Returns: Json
      }
      admin_mod_scoreboard: {
        Args: { p_city_id?: string | null; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      admin_mode_lang_mix: { Args: { p_window?: string | null }; Returns: Json }
      admin_moderate_discover: {
        Args: {
          p_action: string
          p_place_id: string
          p_reason?: string | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_moderate_news_post: {
        Args: {
          p_action: string
          p_admin_id: string
          p_note?: string | null
          p_post_id: string
          p_reason?: string | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_moderation_latency: { Args: { p_window?: string | null }; Returns: Json }
      admin_moderator_load: { Args: { p_window?: string | null }; Returns: Json }
      admin_module_audience: {
        Args: { p_city_id?: string | null; p_kind: string }
        Returns: Json
      }
      admin_module_category_breakdown: {
        Args: { p_city_id?: string | null; p_kind: string; p_window?: string | null }
        Returns: Json
      }
      admin_module_funnel: {
        Args: { p_kind: string; p_window?: string | null }
        Returns: Json
      }
      admin_module_health: {
        Args: { p_city_id?: string | null; p_from?: string | null; p_to?: string | null }
        Returns: Json
      }
      admin_nc_runway: { Args: { p_window?: string | null }; Returns: Json }
      admin_nc_top_edges: {
        Args: { p_limit?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_nc_velocity: { Args: { p_window?: string | null }; Returns: Json }
      admin_notif_best_time: { Args: { p_window?: string | null }; Returns: Json }
      admin_notif_fatigue: {
        Args: { p_threshold?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_notif_funnel: { Args: { p_window?: string | null }; Returns: Json }
      admin_notif_health: {
        Args: { p_city_id?: string | null; p_from?: string | null; p_to?: string | null }
        Returns: Json
      }
      admin_offer_archive: { Args: { p_offer_id: string }; Returns: Json }
      admin_offer_create: {
        Args: {
          p_body: string
          p_city_id: string
          p_deep_link?: string | null
          p_neighborhood_id?: string | null
          p_segment_filter?: Json | null
          p_thumbnail_url?: string | null
          p_title: string
          p_valid_from?: string | null
          p_valid_until?: string | null
        }
        Returns: Json
      }
      admin_offer_dashboard: { Args: { p_offer_id: string }; Returns: Json }
      admin_offer_list: {
        Args: { p_city_id?: string | null; p_limit?: number | null; p_status?: string | null }
        Returns: Json
      }
      admin_offer_preview_audience: {
        Args: {
          p_city_id: string
          p_neighborhood_id?: string | null
          p_segment_filter?: Json | null
        }
        Returns: Json
      }
      admin_offer_publish: { Args: { p_offer_id: string }; Returns: Json }
      admin_offer_update: {
        Args: {
          p_body?: string | null
          p_clear_neighborhood?: boolean | null
          p_deep_link?: string | null
          p_neighborhood_id?: string | null
          p_offer_id: string
          p_segment_filter?: Json | null
          p_thumbnail_url?: string | null
          p_title?: string | null
          p_valid_from?: string | null
          p_valid_until?: string | null
        }
        Returns: Json
      }
      admin_onboarding_funnel: { Args: { p_window?: string | null }; Returns: Json }
      admin_open_fraud_investigation: {
        Args: { p_content_id: string; p_module: string; p_reason?: string | null }
        Returns: Json
      }
      admin_pagination_depth: { Args: { p_window?: string | null }; Returns: Json }
      admin_posts_left_up: { Args: { p_user_id: string }; Returns: Json }
      admin_power_users: {
        Args: { p_limit?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_publish_form_schema: {
        Args: {
          p_id: string
          p_schema_json: Json
          p_seen_at?: string | null
          p_ui_json: Json
        }
        Returns: Json
      }
      admin_publish_moderator_task: {
        Args: { p_task_id: string }
        Returns: Json
      }
      admin_publish_task_campaign: { Args: { p_id: string }; Returns: Json }
      admin_pulse_today: { Args: { p_city_id?: string | null }; Returns: Json }
      admin_queue_record: {
        Args: { p_id: string; p_kind: string }
        Returns: Json
      }
      admin_quiz_audience_options: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      admin_quiz_create_option: {
        Args: {
          p_label_en: string
          p_label_hi?: string | null
          p_question_id: string
          p_sort_order?: number | null
          p_value_text: string
        }
        Returns: string
      }
      admin_quiz_create_question: {
        Args: {
          p_answer_type?: string | null
          p_icon?: string | null
          p_question_en: string
          p_question_hi?: string | null
          p_sort_order?: number | null
          p_sub_en?: string | null
          p_sub_hi?: string | null
        }
        Returns: string
      }
      admin_quiz_delete_option: { Args: { p_id: string }; Returns: undefined }
      admin_quiz_delete_question: { Args: { p_id: string }; Returns: undefined }
      admin_quiz_get_user_answers: {
        Args: { p_user_id: string }
        Returns: Json
      }
      admin_quiz_list_options: {
        Args: { p_question_id: string }
        Returns: Json
      }
      admin_quiz_list_questions: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      admin_quiz_list_users: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_search?: string | null
        }
        Returns: Json
      }
      admin_quiz_overview: { Args: Record<PropertyKey, never>; Returns: Json }
      admin_quiz_question_stats: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      admin_quiz_segment_matrix: {
        Args: { p_question_id: string; p_segment: string }
        Returns: Json
      }
      admin_quiz_update_config: {
        Args: {
          p_daily_cap?: number | null
          p_max_skips?: number | null
          p_min_gap_minutes?: number | null
          p_skip_cooldown_days?: number | null
          p_weekly_cap?: number | null
        }
        Returns: Json
      }
      admin_quiz_update_option: {
        Args: {
          p_id: string
          p_is_active?: boolean | null
          p_label_en?: string | null
          p_label_hi?: string | null
          p_sort_order?: number | null
          p_value_text?: string | null
        }
        Returns: undefined
      }
      admin_quiz_update_question: {
        Args: {
          p_icon?: string | null
          p_id: string
          p_is_active?: boolean | null
          p_question_en?: string | null
          p_question_hi?: string | null
          p_sort_order?: number | null
          p_sub_en?: string | null
          p_sub_hi?: string | null
        }
        Returns: undefined
      }
      admin_quiz_update_targeting: {
        Args: {
          p_category?: string | null
          p_clear_age?: boolean | null
          p_clear_geo?: boolean | null
          p_clear_stages?: boolean | null
          p_geo_types?: string[] | null
          p_id: string
          p_is_sensitive?: boolean | null
          p_life_stages?: string[] | null
          p_max_age?: number | null
          p_min_age?: number | null
          p_priority?: number | null
        }
        Returns: undefined
      }
      admin_reach: {
        Args: {
          p_below_level?: number | null
          p_below_version?: string | null
          p_category?: string | null
          p_city_id?: string | null
          p_module?: Database["public"]["Enums"]["item_module"] | null
          p_side?: Database["public"]["Enums"]["fee_side"] | null
          p_subcategory?: string | null
        }
        Returns: Json
      }
      admin_rental_own_matters: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      admin_rentals_moderate: {
        Args: {
          p_action: string
          p_item_id: string
          p_note?: string | null
          p_reason?: string | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      admin_rentals_penalize: {
        Args: {
          p_item_id: string
          p_key?: string | null
          p_nc_amount?: number | null
          p_reason?: string | null
          p_reputation_amount?: number | null
        }
        Returns: Json
      }
      admin_rentals_search: {
        Args: {
          p_category?: string | null
          p_city_id?: string | null
          p_date_from?: string | null
          p_date_to?: string | null
          p_limit?: number | null
          p_listing_id?: string | null
          p_offset?: number | null
          p_owner?: string | null
          p_q?: string | null
          p_sort?: string | null
          p_status?: string | null
        }
        Returns: Json
      }
      admin_repeat_offenders: {
        Args: { p_days?: number | null; p_limit?: number | null; p_min_strikes?: number | null }
        Returns: Json
      }
      admin_report_rate: { Args: { p_window?: string | null }; Returns: Json }
      admin_resolve_report: {
        Args: { p_note?: string | null; p_report_id: string; p_verdict: string }
        Returns: Json
      }
      admin_reverse_mod_penalty: {
        Args: { p_note?: string | null; p_penalty_id: string }
        Returns: Json
      }
      admin_review_submission: {
        Args: {
          p_note?: string | null
          p_seen_status?: string | null
          p_submission_id: string
          p_verdict: string
        }
        Returns: Json
      }
      admin_revoke_moderator: {
        Args: { p_note?: string | null; p_user_id: string }
        Returns: Json
      }
      admin_run_rental_job: { Args: { p_job: string }; Returns: Json }
      admin_save_cancellation_policy: {
        Args: {
          p_category: string
          p_hours_max: number
          p_hours_min: number
          p_id: string
          p_is_active: boolean
          p_notes: string
          p_refund_pct: number
          p_subcategory: string
        }
        Returns: string
      }
      admin_save_rental_offer: {
        Args: {
          p_category: string
          p_city_id: string
          p_description: string
          p_discount_flat_paise: number
          p_discount_pct: number
          p_ends_at: string
          p_free_first_n: number
          p_id: string
          p_is_active: boolean
          p_max_redemptions_per_user: number
          p_min_user_level: number
          p_offer_kind: string
          p_starts_at: string
          p_subcategory: string
          p_title: string
          p_total_budget_paise: number
        }
        Returns: string
      }
      admin_search_users: {
        Args: {
          p_city_id?: string | null
          p_is_banned?: boolean | null
          p_limit?: number | null
          p_offset?: number | null
          p_query?: string | null
          p_sort_by?: string | null
          p_sort_dir?: string | null
          p_verification_level?: number | null
        }
        Returns: Json
      }
      admin_send_broadcast: {
        Args: {
          p_action_data?: Json | null
          p_body: string
          p_category?: string | null
          p_city_id?: string | null
          p_deep_link?: string | null
          p_neighborhood_id?: string | null
          p_notification_type?: string | null
          p_priority?: string | null
          p_segment_filter?: Json | null
          p_target_mode: string
          p_title: string
        }
        Returns: Json
      }
      admin_set_city_pool_inr: {
        Args: { p_city_id: string; p_month_key?: string | null; p_rupees: number }
        Returns: Json
      }
      admin_set_config: {
        Args: { p_key: string; p_value: Json }
        Returns: Json
      }
      admin_set_discover_config: {
        Args: { p_key: string; p_value: string }
        Returns: Json
      }
      admin_set_module_fee: {
        Args: {
          p_category_id?: string | null
          p_city_id?: string | null
          p_fee_nc?: number | null
          p_module: string
          p_notes?: string | null
          p_side?: string | null
        }
        Returns: Json
      }
      admin_set_module_verification: {
        Args: { p_config_key: string; p_level: number }
        Returns: Json
      }
      admin_set_rental_pricing: {
        Args: {
          p_category: string
          p_city_id: string
          p_fee_kind: string
          p_is_active?: boolean | null
          p_price_paise: number
          p_pricing_unit: string
          p_subcategory: string
        }
        Returns: Json
      }
      admin_set_user_flags: {
        Args: {
          p_is_banned?: boolean | null
          p_is_deleted?: boolean | null
          p_user_id: string
        }
        Returns: Json
      }
      admin_set_verification_level: {
        Args: { p_level: number; p_user_id: string }
        Returns: Json
      }
      admin_settle_task_campaign: {
        Args: { p_id: string; p_note?: string | null }
        Returns: Json
      }
      admin_signup_cohort: {
        Args: {
          p_age_max?: number | null
          p_age_min?: number | null
          p_city_id?: string | null
          p_limit?: number | null
          p_neighborhood_id?: string | null
          p_window?: string | null
        }
        Returns: Json
      }
      admin_stickiness_ratio: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      admin_system_health: { Args: Record<PropertyKey, never>; Returns: Json }
      admin_system_wallet_summary: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      admin_take_back_grant: { Args: { p_tx_id: string }; Returns: Json }
      admin_task_campaign_detail: { Args: { p_id: string }; Returns: Json }
      admin_task_dashboard: {
        Args: { p_city_id?: string | null; p_from?: string | null; p_to?: string | null }
        Returns: Json
      }
      admin_top_filters: {
        Args: { p_limit?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_top_searches: {
        Args: { p_limit?: number | null; p_window?: string | null }
        Returns: Json
      }
      admin_tx_breakdown: {
        Args: {
          p_city_id?: string | null
          p_currency?: string | null
          p_from?: string | null
          p_group_by?: string | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_tx_by_city: {
        Args: {
          p_currency?: string | null
          p_from?: string | null
          p_limit?: number | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_tx_city_breakdown: {
        Args: { p_city_id: string; p_window?: string | null }
        Returns: Json
      }
      admin_tx_daily: {
        Args: {
          p_city_id?: string | null
          p_currency?: string | null
          p_from?: string | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_tx_detail: { Args: { p_tx_id: string }; Returns: Json }
      admin_tx_kpis: {
        Args: {
          p_city_id?: string | null
          p_currency?: string | null
          p_from?: string | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_tx_list_window: {
        Args: {
          p_city_id?: string | null
          p_direction?: string | null
          p_from?: string | null
          p_highest_id?: string | null
          p_limit?: number | null
          p_lowest_id?: string | null
          p_offset?: number | null
          p_to?: string | null
          p_tx_type?: string | null
          p_window?: string | null
        }
        Returns: Json
      }
      admin_tx_top_users: {
        Args: {
          p_city_id?: string | null
          p_currency?: string | null
          p_direction?: string | null
          p_from?: string | null
          p_limit?: number | null
          p_to?: string | null
        }
        Returns: Json
      }
      admin_user_interactions: { Args: { p_days?: number | null }; Returns: Json }
      admin_user_nc_log: {
        Args: { p_direction?: string | null; p_limit?: number | null; p_user_id: string }
        Returns: Json
      }
      admin_user_offer_preferences: {
        Args: { p_limit_each?: number | null; p_user_id: string }
        Returns: Json
      }
      admin_user_profile: { Args: { p_user_id: string }; Returns: Json }
      admin_users_by_city: {
        Args: { p_city_id?: string | null; p_window?: string | null }
        Returns: Json
      }
      admin_users_by_filter: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_tier?: string | null
          p_verification_level?: number | null
        }
        Returns: Json
      }
      admin_verify_moderator_task: {
        Args: { p_note?: string | null; p_task_id: string }
        Returns: Json
      }
      admin_warn_users: {
        Args: { p_message: string; p_title: string; p_user_ids: string[] }
        Returns: Json
      }
      admin_zero_result_searches: {
        Args: { p_limit?: number | null; p_window?: string | null }
        Returns: Json
      }
      app_fee_resolve: {
        Args: {
          p_category_id?: string | null
          p_city_id?: string | null
          p_module: string
          p_normal_nc?: number | null
          p_side?: string | null
        }
        Returns: number
      }
      app_perf_log_batch: { Args: { p_events: Json }; Returns: undefined }
      app_perf_pulse: { Args: { p_days?: number | null }; Returns: Json }
      app_resolve_fee: {
        Args: {
          p_category_id: string
          p_city_id: string
          p_module: string
          p_side: string
        }
        Returns: number
      }
      app_search: {
        Args: {
          p_alt?: string[] | null
          p_category?: string | null
          p_city_id: string
          p_limit?: number | null
          p_module?: string | null
          p_offset?: number | null
          p_q: string
          p_subcategory?: string | null
        }
        Returns: Json
      }
      app_search_log: {
        Args: {
          p_city_id: string
          p_q: string
          p_results?: number | null
          p_top_module?: string | null
        }
        Returns: Json
      }
      app_v3_create_bridge: {
        Args: {
          p_city_id: string
          p_neighborhood_id?: string | null
          p_source_id: string
          p_source_kind: string
          p_source_module: string
          p_target_kind: string
          p_target_user_id: string
        }
        Returns: string
      }
      app_v3_localized_card_text: {
        Args: { p_card_id: string; p_lang?: string | null }
        Returns: {
          description: string
          is_translated: boolean
          title: string
        }[]
      }
      app_v3_suggest_bridges: {
        Args: {
          p_city_id: string
          p_neighborhood_id?: string | null
          p_per_role_limit?: number | null
          p_source_id: string
          p_source_kind: string
          p_source_module: string
          p_when_event?: string | null
        }
        Returns: Json
      }
      app_version_policy: { Args: { p_platform: string }; Returns: Json }
      are_rating_parameters: { Args: { p_parameters: Json }; Returns: boolean }
      auth_check_age_eligible: { Args: { p_dob: string }; Returns: Json }
      auth_claim_handle: { Args: { p_handle: string }; Returns: Json }
      auth_email_exists: { Args: { p_email: string }; Returns: Json }
      auth_recovery_request_create: {
        Args: {
          p_claimed_email?: string | null
          p_claimed_handle?: string | null
          p_claimed_phone?: string | null
          p_device_fingerprint?: string | null
          p_id_doc_kind?: string | null
          p_id_doc_r2_key?: string | null
          p_ip?: string | null
        }
        Returns: Json
      }
      auth_recovery_request_decide: {
        Args: {
          p_admin_notes?: string | null
          p_decision: string
          p_new_email?: string | null
          p_new_phone?: string | null
          p_request_id: string
        }
        Returns: Json
      }
      author_name: {
        Args: { "": Database["public"]["Tables"]["event_comments"]["Row"] }
        Returns: {
          error: true
        } & "the function public.author_name with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
      }
      capture_attribution: {
        Args: {
          p_device_meta?: Json | null
          p_referrer?: string | null
          p_utm_campaign?: string | null
          p_utm_content?: string | null
          p_utm_medium?: string | null
          p_utm_source?: string | null
          p_utm_term?: string | null
        }
        Returns: undefined
      }
      cast_news_vote_v2: {
        Args: { p_post_id: string; p_type: string; p_voter_id: string }
        Returns: Json
      }
      change_home_city: { Args: { p_new_city_id: string }; Returns: Json }
      chat_block_status: { Args: { p_other: string }; Returns: Json }
      chat_block_user: {
        Args: { p_block?: boolean | null; p_other: string }
        Returns: Json
      }
      chat_blocked_people: { Args: Record<PropertyKey, never>; Returns: Json }
      chat_delete_for_me: {
        Args: { p_thread_id: string; p_thread_kind: string }
        Returns: boolean
      }
      chat_delete_message: {
        Args: { p_message_id: string; p_module: string }
        Returns: Json
      }
      chat_edit_message: {
        Args: { p_message_id: string; p_module: string; p_new_text: string }
        Returns: Json
      }
      chat_inbox: {
        Args: { p_archived?: boolean | null; p_limit?: number | null; p_module?: string | null }
        Returns: Json
      }
      chat_mark_delivered: {
        Args: { p_message_id: string; p_module: string }
        Returns: Json
      }
      chat_mark_delivered_all: {
        Args: { p_module: string; p_thread_id: string }
        Returns: Json
      }
      chat_may_join: { Args: { p_topic: string }; Returns: boolean }
      chat_note_add: {
        Args: {
          p_message_id?: string | null
          p_module: string
          p_snapshot?: string | null
          p_thread_id: string
          p_title: string
        }
        Returns: Json
      }
      chat_note_delete: { Args: { p_note_id: string }; Returns: Json }
      chat_notes_count: {
        Args: { p_module: string; p_thread_id: string }
        Returns: number
      }
      chat_notes_list: {
        Args: { p_module: string; p_thread_id: string }
        Returns: {
          created_at: string
          id: string
          message_id: string
          snapshot: string
          title: string
        }[]
      }
      chat_own_message: {
        Args: { p_message_id: string; p_module: string }
        Returns: Json
      }
      chat_partner_may_read: {
        Args: { p_module: string; p_thread_id: string }
        Returns: boolean
      }
      chat_partner_trust: { Args: { p_user: string }; Returns: Json }
      chat_presence: { Args: { p_user: string }; Returns: Json }
      chat_presence_ping: { Args: { p_online?: boolean | null }; Returns: undefined }
      chat_react_message: {
        Args: {
          p_emoji: string
          p_is_on?: boolean | null
          p_message_id: string
          p_module: string
        }
        Returns: Json
      }
      chat_readable_threads: { Args: { p_kind: string }; Returns: string[] }
      chat_report: {
        Args: {
          p_message_id?: string | null
          p_module: string
          p_reason_code: string
          p_reason_text?: string | null
          p_reported_id?: string | null
          p_thread_id?: string | null
        }
        Returns: Json
      }
      chat_search: {
        Args: {
          p_limit?: number | null
          p_module?: string | null
          p_query: string
          p_thread_id?: string | null
        }
        Returns: {
          created_at: string
          message_id: string
          module: string
          snippet: string
          thread_id: string
        }[]
      }
      chat_set_reply: {
        Args: { p_message_id: string; p_module: string; p_reply_to: string }
        Returns: Json
      }
      chat_state_get: {
        Args: { p_module: string; p_thread_id: string }
        Returns: Json
      }
      chat_state_set: {
        Args: {
          p_archived?: boolean | null
          p_clear_pin?: boolean | null
          p_mark_read?: boolean | null
          p_module: string
          p_muted?: boolean | null
          p_pinned_message_id?: string | null
          p_thread_id: string
        }
        Returns: Json
      }
      chat_thread_deletable: {
        Args: { p_thread_id: string; p_thread_kind: string }
        Returns: Json
      }
      chat_undelete_for_me: {
        Args: { p_thread_id: string; p_thread_kind: string }
        Returns: boolean
      }
      check_handle_available: {
        Args: { p_email?: string | null; p_handle: string }
        Returns: Json
      }
      check_moderator_eligibility: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      check_signup_eligibility: {
        Args: { p_email?: string | null; p_phone?: string | null }
        Returns: Json
      }
      city_news_list_feed: {
        Args: {
          p_before?: string | null
          p_city_id?: string | null
          p_days?: number | null
          p_limit?: number | null
          p_neighborhood?: string | null
          p_tag?: string | null
        }
        Returns: Json
      }
      city_news_recount_comment_likes: {
        Args: { p_comment_id: string }
        Returns: undefined
      }
      city_trust_leaderboard: {
        Args: { p_city_id: string; p_top_n?: number | null }
        Returns: {
          avatar_url: string
          full_name: string
          helpful_post_count: number
          home_city_id: string
          post_count: number
          reputation: number
          trust_rank: number
          user_id: string
          verification_level: number
        }[]
      }
      claim_file_name: {
        Args: { p_bucket: string; p_path: string; p_sha256: string }
        Returns: string
      }
      clear_push_token_v2: { Args: { p_token: string }; Returns: undefined }
      commenter_display:
        | {
            Args: {
              "": Database["public"]["Tables"]["job_card_comments"]["Row"]
            }
            Returns: {
              error: true
            } & "the function public.commenter_display with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
          }
        | {
            Args: {
              "": Database["public"]["Tables"]["job_profile_comments"]["Row"]
            }
            Returns: {
              error: true
            } & "the function public.commenter_display with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
          }
      completeness_tier: { Args: { p_completeness: number }; Returns: string }
      config_get_num: {
        Args: { p_default?: number | null; p_key: string }
        Returns: number
      }
      config_set_num: {
        Args: { p_description?: string | null; p_key: string; p_value: number }
        Returns: {
          description: string | null
          key: string
          updated_at: string
          value: NonNullable<Json>
        }
        SetofOptions: {
          from: "*"
          to: "app_config"
          isOneToOne: true
          isSetofReturn: false
        }
      }
      consent_get_my: { Args: Record<PropertyKey, never>; Returns: Json }
      consent_history_my: { Args: { p_limit?: number | null }; Returns: Json }
      consent_set: {
        Args: {
          p_category: string
          p_ip?: string | null
          p_notice_version: string
          p_user_agent?: string | null
          p_value: boolean
        }
        Returns: Json
      }
      country: {
        Args: { "": Database["public"]["Tables"]["cities"]["Row"] }
        Returns: {
          error: true
        } & "the function public.country with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
      }
      create_news_post_v2: {
        Args: {
          p_author_id: string
          p_category_key: string
          p_city_id: string
          p_description: string
          p_expires_hours?: number | null
          p_form_key?: string | null
          p_neighborhood?: string | null
          p_tag: string
          p_tags?: string[] | null
          p_title: string
        }
        Returns: Json
      }
      deal_is_past: { Args: { p_ended_at: string }; Returns: boolean }
      discover_cancel_subscription: {
        Args: { p_place_id: string }
        Returns: Json
      }
      discover_cast_vote: {
        Args: { p_place_id: string; p_reason?: string | null; p_vote: string }
        Returns: Json
      }
      discover_count_my_places: {
        Args: Record<PropertyKey, never>
        Returns: number
      }
      discover_create_general: {
        Args: {
          p_address?: string | null
          p_area?: string | null
          p_category_data?: Json | null
          p_category_id: string
          p_city_id: string
          p_form_key?: string | null
          p_geo_lat?: number | null
          p_geo_lng?: number | null
          p_is_24_7?: boolean | null
          p_neighborhood_id?: string | null
          p_operating_hours?: Json | null
          p_photos?: string[] | null
          p_place_name: string
          p_poster_lat?: number | null
          p_poster_lng?: number | null
          p_short_description?: string | null
          p_street?: string | null
          p_tags?: string[] | null
          p_video_urls?: string[] | null
        }
        Returns: Json
      }
      discover_create_owner: {
        Args: {
          p_address?: string | null
          p_area?: string | null
          p_category_data?: Json | null
          p_category_id: string
          p_city_id: string
          p_contact_phones?: string[] | null
          p_differs_from?: string[] | null
          p_email?: string | null
          p_fee_details?: string | null
          p_form_key?: string | null
          p_geo_lat?: number | null
          p_geo_lng?: number | null
          p_is_24_7?: boolean | null
          p_long_description?: string | null
          p_max_fee_nc?: number | null
          p_neighborhood_id?: string | null
          p_operating_hours?: Json | null
          p_owner_name?: string | null
          p_photos?: string[] | null
          p_place_name: string
          p_poster_lat?: number | null
          p_poster_lng?: number | null
          p_price_range?: string | null
          p_replaces_id?: string | null
          p_short_description?: string | null
          p_social_facebook?: string | null
          p_social_instagram?: string | null
          p_social_twitter?: string | null
          p_social_youtube?: string | null
          p_street?: string | null
          p_tags?: string[] | null
          p_video_urls?: string[] | null
          p_website?: string | null
          p_whatsapp?: string | null
        }
        Returns: Json
      }
      discover_doctor_remove: {
        Args: { p_doctor_id: string; p_place_id: string }
        Returns: Json
      }
      discover_doctor_upsert: {
        Args: {
          p_available_days?: Json | null
          p_consultation_fee?: number | null
          p_contact_phone?: string | null
          p_contact_whatsapp?: string | null
          p_display_order?: number | null
          p_doctor_id?: string | null
          p_doctor_name?: string | null
          p_experience_years?: number | null
          p_is_active?: boolean | null
          p_photo_url?: string | null
          p_place_id: string
          p_qualification?: string | null
          p_specialty?: string | null
        }
        Returns: Json
      }
      discover_fees: {
        Args: { p_city_id?: string | null }
        Returns: {
          category_id: string
          posting: number
          unlock: number
        }[]
      }
      discover_get_review_queue: {
        Args: { p_city_id: string; p_limit?: number | null; p_offset?: number | null }
        Returns: {
          address: string | null
          approve_score: number | null
          approve_votes: number | null
          approved_at: string | null
          area: string | null
          auto_renew: boolean | null
          category_data: Json | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          contact_phones: string[] | null
          created_at: string | null
          decided_at: string | null
          email: string | null
          fee_details: string | null
          feed_score: number | null
          geo_lat: number | null
          geo_lng: number | null
          geo_verified: boolean | null
          has_doctors: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_number: boolean | null
          has_owner_name: boolean | null
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_auto_removed: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          is_waiting: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
          owner_verification_tier: number | null
          photos: string[] | null
          pioneer_id: string | null
          place_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          price_range: string | null
          reject_score: number | null
          reject_votes: number | null
          report_count: number | null
          review_deadline: string | null
          save_count: number | null
          sees_contacts: boolean | null
          share_count: number | null
          short_description: string | null
          social_facebook: string | null
          social_instagram: string | null
          social_twitter: string | null
          social_youtube: string | null
          status: string | null
          street: string | null
          subscription_end: string | null
          subscription_months: number | null
          subscription_start: string | null
          subscription_status: string | null
          tags: string[] | null
          total_votes: number | null
          trust_threshold: number | null
          unlock_fee_nc: number | null
          unsure_score: number | null
          unsure_votes: number | null
          updated_at: string | null
          video_urls: string[] | null
          view_count: number | null
          website: string | null
          whatsapp: string | null
        }[]
        SetofOptions: {
          from: "*"
          to: "discover_places"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      discover_my_places: {
        Args: { p_limit?: number | null; p_offset?: number | null }
        Returns: {
          address: string | null
          approve_score: number | null
          approve_votes: number | null
          approved_at: string | null
          area: string | null
          auto_renew: boolean | null
          category_data: Json | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          contact_phones: string[] | null
          created_at: string | null
          decided_at: string | null
          email: string | null
          fee_details: string | null
          feed_score: number | null
          geo_lat: number | null
          geo_lng: number | null
          geo_verified: boolean | null
          has_doctors: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_number: boolean | null
          has_owner_name: boolean | null
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_auto_removed: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          is_waiting: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
          owner_verification_tier: number | null
          photos: string[] | null
          pioneer_id: string | null
          place_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          price_range: string | null
          reject_score: number | null
          reject_votes: number | null
          report_count: number | null
          review_deadline: string | null
          save_count: number | null
          sees_contacts: boolean | null
          share_count: number | null
          short_description: string | null
          social_facebook: string | null
          social_instagram: string | null
          social_twitter: string | null
          social_youtube: string | null
          status: string | null
          street: string | null
          subscription_end: string | null
          subscription_months: number | null
          subscription_start: string | null
          subscription_status: string | null
          tags: string[] | null
          total_votes: number | null
          trust_threshold: number | null
          unlock_fee_nc: number | null
          unsure_score: number | null
          unsure_votes: number | null
          updated_at: string | null
          video_urls: string[] | null
          view_count: number | null
          website: string | null
          whatsapp: string | null
        }[]
        SetofOptions: {
          from: "*"
          to: "discover_places"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      discover_my_saved: {
        Args: { p_limit?: number | null; p_offset?: number | null }
        Returns: {
          address: string | null
          approve_score: number | null
          approve_votes: number | null
          approved_at: string | null
          area: string | null
          auto_renew: boolean | null
          category_data: Json | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          contact_phones: string[] | null
          created_at: string | null
          decided_at: string | null
          email: string | null
          fee_details: string | null
          feed_score: number | null
          geo_lat: number | null
          geo_lng: number | null
          geo_verified: boolean | null
          has_doctors: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_number: boolean | null
          has_owner_name: boolean | null
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_auto_removed: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          is_waiting: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
          owner_verification_tier: number | null
          photos: string[] | null
          pioneer_id: string | null
          place_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          price_range: string | null
          reject_score: number | null
          reject_votes: number | null
          report_count: number | null
          review_deadline: string | null
          save_count: number | null
          sees_contacts: boolean | null
          share_count: number | null
          short_description: string | null
          social_facebook: string | null
          social_instagram: string | null
          social_twitter: string | null
          social_youtube: string | null
          status: string | null
          street: string | null
          subscription_end: string | null
          subscription_months: number | null
          subscription_start: string | null
          subscription_status: string | null
          tags: string[] | null
          total_votes: number | null
          trust_threshold: number | null
          unlock_fee_nc: number | null
          unsure_score: number | null
          unsure_votes: number | null
          updated_at: string | null
          video_urls: string[] | null
          view_count: number | null
          website: string | null
          whatsapp: string | null
        }[]
        SetofOptions: {
          from: "*"
          to: "discover_places"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      discover_neighborhood_counts: {
        Args: { p_city_id: string }
        Returns: {
          neighborhood_id: string
          place_count: number
        }[]
      }
      discover_phone_places: { Args: { p_phone: string }; Returns: Json }
      discover_remove_photo: {
        Args: { p_photo: string; p_place_id: string }
        Returns: Json
      }
      discover_renew_subscription: {
        Args: { p_max_fee_nc?: number | null; p_place_id: string }
        Returns: Json
      }
      discover_report_place: {
        Args: { p_details?: string | null; p_place_id: string; p_reason: string }
        Returns: Json
      }
      discover_search: {
        Args: {
          p_category_id?: string | null
          p_city_id: string
          p_limit?: number | null
          p_neighborhood_id?: string | null
          p_open_now?: boolean | null
          p_q: string
          p_verified_only?: boolean | null
        }
        Returns: {
          address: string | null
          approve_score: number | null
          approve_votes: number | null
          approved_at: string | null
          area: string | null
          auto_renew: boolean | null
          category_data: Json | null
          category_id: string | null
          category_label: string | null
          city_id: string | null
          contact_phones: string[] | null
          created_at: string | null
          decided_at: string | null
          email: string | null
          fee_details: string | null
          feed_score: number | null
          geo_lat: number | null
          geo_lng: number | null
          geo_verified: boolean | null
          has_doctors: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_number: boolean | null
          has_owner_name: boolean | null
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_auto_removed: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          is_waiting: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
          owner_verification_tier: number | null
          photos: string[] | null
          pioneer_id: string | null
          place_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          price_range: string | null
          reject_score: number | null
          reject_votes: number | null
          report_count: number | null
          review_deadline: string | null
          save_count: number | null
          sees_contacts: boolean | null
          share_count: number | null
          short_description: string | null
          social_facebook: string | null
          social_instagram: string | null
          social_twitter: string | null
          social_youtube: string | null
          status: string | null
          street: string | null
          subscription_end: string | null
          subscription_months: number | null
          subscription_start: string | null
          subscription_status: string | null
          tags: string[] | null
          total_votes: number | null
          trust_threshold: number | null
          unlock_fee_nc: number | null
          unsure_score: number | null
          unsure_votes: number | null
          updated_at: string | null
          video_urls: string[] | null
          view_count: number | null
          website: string | null
          whatsapp: string | null
        }[]
        SetofOptions: {
          from: "*"
          to: "discover_places"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      discover_set_listed: {
        Args: { p_is_listed: boolean; p_place_id: string }
        Returns: Json
      }
      discover_set_open: {
        Args: { p_is_open: boolean; p_place_id: string }
        Returns: undefined
      }
      discover_submit_correction: {
        Args: {
          p_correction_note?: string | null
          p_correction_type: string
          p_new_photos?: string[] | null
          p_new_videos?: string[] | null
          p_place_id: string
          p_updated_fields?: Json | null
        }
        Returns: Json
      }
      due_at: {
        Args: {
          "": Database["public"]["Tables"]["account_deletion_requests"]["Row"]
        }
        Returns: {
          error: true
        } & "the function public.due_at with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
      }
      event_add_comment: {
        Args: { p_body: string; p_event_id: string; p_parent_id?: string | null }
        Returns: Json
      }
      event_cast_review: {
        Args: { p_event_id: string; p_reason?: string | null; p_vote: string }
        Returns: Json
      }
      event_check_unlock: { Args: { p_event_id: string }; Returns: Json }
      event_create_owner: {
        Args: {
          p_accessibility_info?: string | null
          p_address?: string | null
          p_age_restriction?: string | null
          p_category_id: string
          p_city_id: string
          p_contact_email?: string | null
          p_contact_phones?: string[] | null
          p_contact_website?: string | null
          p_description?: string | null
          p_dress_code?: string | null
          p_entry_fee_text?: string | null
          p_event_date?: string | null
          p_event_end_date?: string | null
          p_form_key?: string | null
          p_google_maps_url?: string | null
          p_is_multiday?: boolean | null
          p_latitude?: number | null
          p_longitude?: number | null
          p_max_fee_nc?: number | null
          p_neighborhood_id?: string | null
          p_neighborhood_name?: string | null
          p_occurrences?: Json | null
          p_owner_evidence_photos?: string[] | null
          p_parking_info?: string | null
          p_payment_link?: string | null
          p_photos?: string[] | null
          p_poster_lat?: number | null
          p_poster_lng?: number | null
          p_registration_url?: string | null
          p_social_facebook?: string | null
          p_social_instagram?: string | null
          p_social_telegram?: string | null
          p_social_twitter?: string | null
          p_social_whatsapp?: string | null
          p_social_youtube?: string | null
          p_tags?: string[] | null
          p_target_age_buckets?: string[] | null
          p_target_gender?: string | null
          p_target_interests?: string[] | null
          p_target_neighborhoods?: string[] | null
          p_target_occupations?: string[] | null
          p_ticket_price_text?: string | null
          p_ticket_qr_image?: string | null
          p_ticket_url?: string | null
          p_title: string
          p_upi_id?: string | null
          p_venue_name?: string | null
          p_video_url?: string | null
        }
        Returns: Json
      }
      event_create_scout: {
        Args: {
          p_address?: string | null
          p_category_id: string
          p_city_id: string
          p_contact_email?: string | null
          p_contact_phone?: string | null
          p_contact_website?: string | null
          p_description?: string | null
          p_event_date?: string | null
          p_event_end_date?: string | null
          p_form_key?: string | null
          p_google_maps_url?: string | null
          p_is_multiday?: boolean | null
          p_latitude?: number | null
          p_longitude?: number | null
          p_neighborhood_id?: string | null
          p_neighborhood_name?: string | null
          p_occurrences?: Json | null
          p_photos?: string[] | null
          p_poster_lat?: number | null
          p_poster_lng?: number | null
          p_social_facebook?: string | null
          p_social_instagram?: string | null
          p_social_telegram?: string | null
          p_social_twitter?: string | null
          p_social_whatsapp?: string | null
          p_social_youtube?: string | null
          p_tags?: string[] | null
          p_title: string
          p_venue_name?: string | null
          p_video_url?: string | null
        }
        Returns: Json
      }
      event_enrich: {
        Args: {
          p_event_id: string
          p_note?: string | null
          p_photos?: string[] | null
          p_updated_info?: Json | null
          p_video_url?: string | null
        }
        Returns: Json
      }
      event_get_city_stats: { Args: { p_city_id: string }; Returns: Json }
      event_get_feed_by_preferences: {
        Args: { p_city_id: string; p_limit?: number | null; p_offset?: number | null }
        Returns: {
          accessibility_info: string | null
          address: string | null
          age_restriction: string | null
          approve_score: number | null
          approved_at: string | null
          called_off_at: string | null
          category_id: string | null
          city_id: string | null
          comment_count: number | null
          community_note: string | null
          contact_email: string | null
          contact_phones: string[] | null
          contact_website: string | null
          created_at: string | null
          description: string | null
          dress_code: string | null
          enricher_count: number | null
          entry_fee_text: string | null
          estimated_reach: number | null
          event_date: string | null
          event_occurrences: Json | null
          feed_score: number | null
          geo_verified: boolean | null
          google_maps_url: string | null
          has_access: boolean | null
          has_contact: boolean | null
          has_extras: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_long_description: boolean | null
          has_social: boolean | null
          id: string | null
          interested_count: number | null
          is_admin_post: boolean | null
          is_flagged: boolean | null
          is_moderator_post: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          next_date: string | null
          owner_evidence_photos: string[] | null
          owner_trusted_organizer: boolean | null
          owner_verification_tier: number | null
          parking_info: string | null
          payment_link: string | null
          phone_views: number | null
          photos: string[] | null
          pioneer_id: string | null
          pioneer_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          registration_url: string | null
          reject_score: number | null
          rejected_at: string | null
          rejection_reason: string | null
          report_count: number | null
          review_deadline: string | null
          review_urgency: string | null
          rsvp_count: number | null
          save_count: number | null
          share_count: number | null
          social_facebook: string | null
          social_instagram: string | null
          social_telegram: string | null
          social_twitter: string | null
          social_whatsapp: string | null
          social_youtube: string | null
          status: string | null
          tags: string[] | null
          target_age_buckets: string[] | null
          target_gender: string | null
          target_interests: string[] | null
          target_neighborhoods: string[] | null
          target_occupations: string[] | null
          thread_count: number | null
          thumbnail_url: string | null
          ticket_link_clicks: number | null
          ticket_price_text: string | null
          ticket_qr_image: string | null
          ticket_url: string | null
          title: string | null
          total_votes: number | null
          trust_threshold: number | null
          updated_at: string | null
          upi_id: string | null
          venue_name: string | null
          video_url: string | null
          view_count: number | null
          website_clicks: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "events"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      event_get_feed_review_cards: {
        Args: { p_city_id: string; p_limit?: number | null }
        Returns: {
          accessibility_info: string | null
          address: string | null
          age_restriction: string | null
          approve_score: number | null
          approved_at: string | null
          called_off_at: string | null
          category_id: string | null
          city_id: string | null
          comment_count: number | null
          community_note: string | null
          contact_email: string | null
          contact_phones: string[] | null
          contact_website: string | null
          created_at: string | null
          description: string | null
          dress_code: string | null
          enricher_count: number | null
          entry_fee_text: string | null
          estimated_reach: number | null
          event_date: string | null
          event_occurrences: Json | null
          feed_score: number | null
          geo_verified: boolean | null
          google_maps_url: string | null
          has_access: boolean | null
          has_contact: boolean | null
          has_extras: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_long_description: boolean | null
          has_social: boolean | null
          id: string | null
          interested_count: number | null
          is_admin_post: boolean | null
          is_flagged: boolean | null
          is_moderator_post: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          next_date: string | null
          owner_evidence_photos: string[] | null
          owner_trusted_organizer: boolean | null
          owner_verification_tier: number | null
          parking_info: string | null
          payment_link: string | null
          phone_views: number | null
          photos: string[] | null
          pioneer_id: string | null
          pioneer_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          registration_url: string | null
          reject_score: number | null
          rejected_at: string | null
          rejection_reason: string | null
          report_count: number | null
          review_deadline: string | null
          review_urgency: string | null
          rsvp_count: number | null
          save_count: number | null
          share_count: number | null
          social_facebook: string | null
          social_instagram: string | null
          social_telegram: string | null
          social_twitter: string | null
          social_whatsapp: string | null
          social_youtube: string | null
          status: string | null
          tags: string[] | null
          target_age_buckets: string[] | null
          target_gender: string | null
          target_interests: string[] | null
          target_neighborhoods: string[] | null
          target_occupations: string[] | null
          thread_count: number | null
          thumbnail_url: string | null
          ticket_link_clicks: number | null
          ticket_price_text: string | null
          ticket_qr_image: string | null
          ticket_url: string | null
          title: string | null
          total_votes: number | null
          trust_threshold: number | null
          updated_at: string | null
          upi_id: string | null
          venue_name: string | null
          video_url: string | null
          view_count: number | null
          website_clicks: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "events"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      event_get_my_cp: { Args: Record<PropertyKey, never>; Returns: Json }
      event_get_my_projected_earnings: {
        Args: { p_city_id: string }
        Returns: Json
      }
      event_get_owner_analytics: { Args: { p_event_id: string }; Returns: Json }
      event_get_personalized_feed: {
        Args: {
          p_category_id?: string | null
          p_city_id: string
          p_limit?: number | null
          p_offset?: number | null
        }
        Returns: {
          event_row: Json
          is_targeted: boolean
          personal_score: number
        }[]
      }
      event_get_preferences: { Args: Record<PropertyKey, never>; Returns: Json }
      event_get_review_queue: {
        Args: { p_city_id: string; p_limit?: number | null }
        Returns: {
          accessibility_info: string | null
          address: string | null
          age_restriction: string | null
          approve_score: number | null
          approved_at: string | null
          called_off_at: string | null
          category_id: string | null
          city_id: string | null
          comment_count: number | null
          community_note: string | null
          contact_email: string | null
          contact_phones: string[] | null
          contact_website: string | null
          created_at: string | null
          description: string | null
          dress_code: string | null
          enricher_count: number | null
          entry_fee_text: string | null
          estimated_reach: number | null
          event_date: string | null
          event_occurrences: Json | null
          feed_score: number | null
          geo_verified: boolean | null
          google_maps_url: string | null
          has_access: boolean | null
          has_contact: boolean | null
          has_extras: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_long_description: boolean | null
          has_social: boolean | null
          id: string | null
          interested_count: number | null
          is_admin_post: boolean | null
          is_flagged: boolean | null
          is_moderator_post: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          next_date: string | null
          owner_evidence_photos: string[] | null
          owner_trusted_organizer: boolean | null
          owner_verification_tier: number | null
          parking_info: string | null
          payment_link: string | null
          phone_views: number | null
          photos: string[] | null
          pioneer_id: string | null
          pioneer_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          registration_url: string | null
          reject_score: number | null
          rejected_at: string | null
          rejection_reason: string | null
          report_count: number | null
          review_deadline: string | null
          review_urgency: string | null
          rsvp_count: number | null
          save_count: number | null
          share_count: number | null
          social_facebook: string | null
          social_instagram: string | null
          social_telegram: string | null
          social_twitter: string | null
          social_whatsapp: string | null
          social_youtube: string | null
          status: string | null
          tags: string[] | null
          target_age_buckets: string[] | null
          target_gender: string | null
          target_interests: string[] | null
          target_neighborhoods: string[] | null
          target_occupations: string[] | null
          thread_count: number | null
          thumbnail_url: string | null
          ticket_link_clicks: number | null
          ticket_price_text: string | null
          ticket_qr_image: string | null
          ticket_url: string | null
          title: string | null
          total_votes: number | null
          trust_threshold: number | null
          updated_at: string | null
          upi_id: string | null
          venue_name: string | null
          video_url: string | null
          view_count: number | null
          website_clicks: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "events"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      event_get_unlock_fee: { Args: { p_event_id: string }; Returns: number }
      event_list_live: {
        Args: {
          p_category_id?: string | null
          p_city_id: string
          p_limit?: number | null
          p_neighborhood_id?: string | null
          p_offset?: number | null
        }
        Returns: Json
      }
      event_mod_vote_enrichment: {
        Args: { p_enrichment_id: string; p_reason?: string | null; p_vote: string }
        Returns: Json
      }
      event_mod_vote_report: {
        Args: { p_event_id: string; p_reason?: string | null; p_vote: string }
        Returns: Json
      }
      event_my_saved: {
        Args: { p_limit?: number | null; p_offset?: number | null }
        Returns: {
          accessibility_info: string | null
          address: string | null
          age_restriction: string | null
          approve_score: number | null
          approved_at: string | null
          called_off_at: string | null
          category_id: string | null
          city_id: string | null
          comment_count: number | null
          community_note: string | null
          contact_email: string | null
          contact_phones: string[] | null
          contact_website: string | null
          created_at: string | null
          description: string | null
          dress_code: string | null
          enricher_count: number | null
          entry_fee_text: string | null
          estimated_reach: number | null
          event_date: string | null
          event_occurrences: Json | null
          feed_score: number | null
          geo_verified: boolean | null
          google_maps_url: string | null
          has_access: boolean | null
          has_contact: boolean | null
          has_extras: boolean | null
          has_links: boolean | null
          has_location: boolean | null
          has_long_description: boolean | null
          has_social: boolean | null
          id: string | null
          interested_count: number | null
          is_admin_post: boolean | null
          is_flagged: boolean | null
          is_moderator_post: boolean | null
          is_pulled: boolean | null
          is_taken_down: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          next_date: string | null
          owner_evidence_photos: string[] | null
          owner_trusted_organizer: boolean | null
          owner_verification_tier: number | null
          parking_info: string | null
          payment_link: string | null
          phone_views: number | null
          photos: string[] | null
          pioneer_id: string | null
          pioneer_name: string | null
          posted_remotely: boolean | null
          poster_lat: number | null
          poster_lng: number | null
          poster_type: string | null
          registration_url: string | null
          reject_score: number | null
          rejected_at: string | null
          rejection_reason: string | null
          report_count: number | null
          review_deadline: string | null
          review_urgency: string | null
          rsvp_count: number | null
          save_count: number | null
          share_count: number | null
          social_facebook: string | null
          social_instagram: string | null
          social_telegram: string | null
          social_twitter: string | null
          social_whatsapp: string | null
          social_youtube: string | null
          status: string | null
          tags: string[] | null
          target_age_buckets: string[] | null
          target_gender: string | null
          target_interests: string[] | null
          target_neighborhoods: string[] | null
          target_occupations: string[] | null
          thread_count: number | null
          thumbnail_url: string | null
          ticket_link_clicks: number | null
          ticket_price_text: string | null
          ticket_qr_image: string | null
          ticket_url: string | null
          title: string | null
          total_votes: number | null
          trust_threshold: number | null
          updated_at: string | null
          upi_id: string | null
          venue_name: string | null
          video_url: string | null
          view_count: number | null
          website_clicks: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "events"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      event_neighborhood_counts: {
        Args: { p_category_id?: string | null; p_city_id: string }
        Returns: {
          events: number
          neighborhood_id: string
        }[]
      }
      event_owner_fee_quote: { Args: { p_city_id?: string | null }; Returns: Json }
      event_owner_post_fee: {
        Args: { p_category_id: string; p_city_id?: string | null }
        Returns: number
      }
      event_record_view: { Args: { p_event_id: string }; Returns: Json }
      event_remove_media: {
        Args: { p_event_id: string; p_file: string }
        Returns: Json
      }
      event_report: {
        Args: { p_details?: string | null; p_event_id: string; p_reason: string }
        Returns: Json
      }
      event_rsvp: {
        Args: { p_event_id: string; p_status: string }
        Returns: Json
      }
      event_save_preferences: {
        Args: {
          p_category_ids: string[]
          p_notify_new?: boolean | null
          p_notify_review?: boolean | null
        }
        Returns: Json
      }
      event_set_occurrences: {
        Args: { p_event_id: string; p_occurrences: Json }
        Returns: Json
      }
      event_skip_review: { Args: { p_event_id: string }; Returns: Json }
      event_toggle_comment_like: {
        Args: { p_comment_id: string; p_liked?: boolean | null }
        Returns: Json
      }
      event_track_click: {
        Args: { p_click_type: string; p_event_id: string }
        Returns: undefined
      }
      event_unlock_contact: {
        Args: { p_event_id: string; p_max_fee_nc?: number | null }
        Returns: Json
      }
      events:
        | {
            Args: {
              "": Database["public"]["Views"]["event_enrichments"]["Row"]
            }
            Returns: {
              accessibility_info: string | null
              address: string | null
              age_restriction: string | null
              approve_score: number | null
              approved_at: string | null
              called_off_at: string | null
              category_id: string | null
              city_id: string | null
              comment_count: number | null
              community_note: string | null
              contact_email: string | null
              contact_phones: string[] | null
              contact_website: string | null
              created_at: string | null
              description: string | null
              dress_code: string | null
              enricher_count: number | null
              entry_fee_text: string | null
              estimated_reach: number | null
              event_date: string | null
              event_occurrences: Json | null
              feed_score: number | null
              geo_verified: boolean | null
              google_maps_url: string | null
              has_access: boolean | null
              has_contact: boolean | null
              has_extras: boolean | null
              has_links: boolean | null
              has_location: boolean | null
              has_long_description: boolean | null
              has_social: boolean | null
              id: string | null
              interested_count: number | null
              is_admin_post: boolean | null
              is_flagged: boolean | null
              is_moderator_post: boolean | null
              is_pulled: boolean | null
              is_taken_down: boolean | null
              last_occurrence_end: string | null
              latitude: number | null
              listing_fee_paid: number | null
              longitude: number | null
              neighborhood_id: string | null
              neighborhood_name: string | null
              next_date: string | null
              owner_evidence_photos: string[] | null
              owner_trusted_organizer: boolean | null
              owner_verification_tier: number | null
              parking_info: string | null
              payment_link: string | null
              phone_views: number | null
              photos: string[] | null
              pioneer_id: string | null
              pioneer_name: string | null
              posted_remotely: boolean | null
              poster_lat: number | null
              poster_lng: number | null
              poster_type: string | null
              registration_url: string | null
              reject_score: number | null
              rejected_at: string | null
              rejection_reason: string | null
              report_count: number | null
              review_deadline: string | null
              review_urgency: string | null
              rsvp_count: number | null
              save_count: number | null
              share_count: number | null
              social_facebook: string | null
              social_instagram: string | null
              social_telegram: string | null
              social_twitter: string | null
              social_whatsapp: string | null
              social_youtube: string | null
              status: string | null
              tags: string[] | null
              target_age_buckets: string[] | null
              target_gender: string | null
              target_interests: string[] | null
              target_neighborhoods: string[] | null
              target_occupations: string[] | null
              thread_count: number | null
              thumbnail_url: string | null
              ticket_link_clicks: number | null
              ticket_price_text: string | null
              ticket_qr_image: string | null
              ticket_url: string | null
              title: string | null
              total_votes: number | null
              trust_threshold: number | null
              updated_at: string | null
              upi_id: string | null
              venue_name: string | null
              video_url: string | null
              view_count: number | null
              website_clicks: number | null
            }
            SetofOptions: {
              from: "event_enrichments"
              to: "events"
              isOneToOne: true
              isSetofReturn: true
            }
          }
        | {
            Args: { "": Database["public"]["Views"]["event_reports"]["Row"] }
            Returns: {
              accessibility_info: string | null
              address: string | null
              age_restriction: string | null
              approve_score: number | null
              approved_at: string | null
              called_off_at: string | null
              category_id: string | null
              city_id: string | null
              comment_count: number | null
              community_note: string | null
              contact_email: string | null
              contact_phones: string[] | null
              contact_website: string | null
              created_at: string | null
              description: string | null
              dress_code: string | null
              enricher_count: number | null
              entry_fee_text: string | null
              estimated_reach: number | null
              event_date: string | null
              event_occurrences: Json | null
              feed_score: number | null
              geo_verified: boolean | null
              google_maps_url: string | null
              has_access: boolean | null
              has_contact: boolean | null
              has_extras: boolean | null
              has_links: boolean | null
              has_location: boolean | null
              has_long_description: boolean | null
              has_social: boolean | null
              id: string | null
              interested_count: number | null
              is_admin_post: boolean | null
              is_flagged: boolean | null
              is_moderator_post: boolean | null
              is_pulled: boolean | null
              is_taken_down: boolean | null
              last_occurrence_end: string | null
              latitude: number | null
              listing_fee_paid: number | null
              longitude: number | null
              neighborhood_id: string | null
              neighborhood_name: string | null
              next_date: string | null
              owner_evidence_photos: string[] | null
              owner_trusted_organizer: boolean | null
              owner_verification_tier: number | null
              parking_info: string | null
              payment_link: string | null
              phone_views: number | null
              photos: string[] | null
              pioneer_id: string | null
              pioneer_name: string | null
              posted_remotely: boolean | null
              poster_lat: number | null
              poster_lng: number | null
              poster_type: string | null
              registration_url: string | null
              reject_score: number | null
              rejected_at: string | null
              rejection_reason: string | null
              report_count: number | null
              review_deadline: string | null
              review_urgency: string | null
              rsvp_count: number | null
              save_count: number | null
              share_count: number | null
              social_facebook: string | null
              social_instagram: string | null
              social_telegram: string | null
              social_twitter: string | null
              social_whatsapp: string | null
              social_youtube: string | null
              status: string | null
              tags: string[] | null
              target_age_buckets: string[] | null
              target_gender: string | null
              target_interests: string[] | null
              target_neighborhoods: string[] | null
              target_occupations: string[] | null
              thread_count: number | null
              thumbnail_url: string | null
              ticket_link_clicks: number | null
              ticket_price_text: string | null
              ticket_qr_image: string | null
              ticket_url: string | null
              title: string | null
              total_votes: number | null
              trust_threshold: number | null
              updated_at: string | null
              upi_id: string | null
              venue_name: string | null
              video_url: string | null
              view_count: number | null
              website_clicks: number | null
            }
            SetofOptions: {
              from: "event_reports"
              to: "events"
              isOneToOne: true
              isSetofReturn: true
            }
          }
      fee_by_rules: {
        Args: {
          p_category_id: string
          p_city_id: string
          p_normal_nc: number
          p_rules: Json
        }
        Returns: number
      }
      fee_rules: {
        Args: {
          p_city_id?: string | null
          p_module: Database["public"]["Enums"]["item_module"]
          p_side: Database["public"]["Enums"]["fee_side"]
        }
        Returns: Json
      }
      file_right: {
        Args: { p_bucket: string; p_path: string }
        Returns: string
      }
      file_was_deleted: {
        Args: { p_bucket: string; p_path: string }
        Returns: boolean
      }
      fraud_case_propose_action: {
        Args: {
          p_action_type: string
          p_case_id: string
          p_cp_amount?: number | null
          p_note?: string | null
          p_target: string
        }
        Returns: Json
      }
      fraud_case_vote_action: {
        Args: { p_action_id: string; p_approve?: boolean | null }
        Returns: Json
      }
      friend_get_conversations: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      friend_mark_read: { Args: { p_conversation_id: string }; Returns: Json }
      friend_send_message: {
        Args: {
          p_content?: string | null
          p_conversation_id: string
          p_media_url?: string | null
          p_message_id?: string | null
          p_message_type?: string | null
          p_metadata?: Json | null
        }
        Returns: Json
      }
      friendship_cancel: { Args: { p_friendship_id: string }; Returns: Json }
      friendship_get_status: {
        Args: { p_other_user_id: string }
        Returns: Json
      }
      friendship_remove: { Args: { p_friendship_id: string }; Returns: Json }
      friendship_respond: {
        Args: { p_action: string; p_friendship_id: string }
        Returns: Json
      }
      friendship_send_request: {
        Args: { p_addressee_id: string }
        Returns: Json
      }
      friendship_unblock: { Args: { p_friendship_id: string }; Returns: Json }
      get_city_earning_promo: { Args: { p_city_id?: string | null }; Returns: Json }
      get_city_vp_threshold: {
        Args: { p_action_type?: string | null; p_city_id: string }
        Returns: number
      }
      get_leaderboard_position: { Args: { p_user_id: string }; Returns: number }
      get_my_cp_breakdown: {
        Args: { p_log_limit?: number | null; p_max_months?: number | null }
        Returns: Json
      }
      get_my_earnings_history: { Args: { p_months?: number | null }; Returns: Json }
      get_my_earnings_inr: { Args: { p_city_id?: string | null }; Returns: Json }
      get_my_earnings_ledger: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      get_my_withdrawable_inr: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      get_news_comments: {
        Args: {
          p_limit?: number | null
          p_offset?: number | null
          p_post_id: string
          p_user_id?: string | null
        }
        Returns: Json
      }
      get_news_post_detail: {
        Args: { p_post_id: string; p_user_id?: string | null }
        Returns: Json
      }
      get_user_rating_summary: { Args: { p_user_id: string }; Returns: Json }
      grant_verification_bonus: { Args: { p_level: number }; Returns: Json }
      hire_confirm_completion: { Args: { p_deal_id: string }; Returns: Json }
      hire_get_alert_receipt: {
        Args: { p_conversation_id: string }
        Returns: Json
      }
      hire_get_conversation: {
        Args: { p_conversation_id: string; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      hire_get_my_conversations: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_status_filter?: string | null }
        Returns: Json
      }
      hire_get_pending_urgent_alerts: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      hire_mark_read: { Args: { p_conversation_id: string }; Returns: Json }
      hire_mark_urgent_seen: {
        Args: { p_alert_id: string }
        Returns: undefined
      }
      hire_propose_deal: {
        Args: {
          p_agreed_pay_paise: number
          p_conversation_id: string
          p_deal_fields?: Json | null
          p_end_date?: string | null
          p_parent_deal_id?: string | null
          p_pay_unit: string
          p_start_date?: string | null
          p_work_address?: string | null
          p_work_lat?: number | null
          p_work_lng?: number | null
        }
        Returns: Json
      }
      hire_respond_deal: {
        Args: { p_action: string; p_deal_id: string }
        Returns: Json
      }
      hire_respond_urgent_alert: {
        Args: { p_action: string; p_alert_id: string; p_callback_at?: string | null }
        Returns: Json
      }
      hire_send_message: {
        Args: {
          p_content?: string | null
          p_conversation_id: string
          p_media_url?: string | null
          p_message_id?: string | null
          p_message_type?: string | null
          p_metadata?: Json | null
        }
        Returns: Json
      }
      hire_send_urgent_alert: {
        Args: { p_conversation_id: string }
        Returns: Json
      }
      hire_start_conversation: {
        Args: {
          p_category_group: string
          p_city_id?: string | null
          p_role: string
          p_scoping_data?: Json | null
          p_worker_id: string
          p_worker_profile_id?: string | null
        }
        Returns: Json
      }
      home_live_counts: { Args: { p_city_id: string }; Returns: Json }
      home_prefs_get: { Args: Record<PropertyKey, never>; Returns: Json }
      home_prefs_update: {
        Args: {
          p_filters?: Json | null
          p_hidden?: Database["public"]["Enums"]["item_module"][] | null
        }
        Returns: Json
      }
      india_day: { Args: { p_at?: string | null }; Returns: string }
      india_day_start: { Args: { p_at?: string | null }; Returns: string }
      india_month: { Args: { p_at?: string | null }; Returns: string }
      india_month_start: { Args: { p_at?: string | null }; Returns: string }
      india_time: { Args: { p_at: string }; Returns: string }
      inr_withdraw_create_request: {
        Args: {
          p_account_holder?: string | null
          p_account_number?: string | null
          p_amount_inr: number
          p_bank_name?: string | null
          p_form_key?: string | null
          p_ifsc?: string | null
          p_method: string
          p_shown_percent?: number | null
          p_upi_holder?: string | null
          p_upi_vpa?: string | null
        }
        Returns: Json
      }
      inr_withdraw_get_quota: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      inr_withdraw_user_cancel: {
        Args: { p_request_id: string }
        Returns: Json
      }
      inr_withdraw_user_history: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      interest_get_my: { Args: Record<PropertyKey, never>; Returns: Json }
      interest_remove: {
        Args: {
          p_category: string
          p_city_id?: string | null
          p_module: string
          p_subcategory?: string | null
        }
        Returns: Json
      }
      interest_upsert: {
        Args: {
          p_category: string
          p_city_id?: string | null
          p_module: string
          p_source?: string | null
          p_subcategory?: string | null
        }
        Returns: Json
      }
      is_admin: { Args: Record<PropertyKey, never>; Returns: boolean }
      is_free_event_thread: {
        Args: { p_event_id: string; p_thread_id: string }
        Returns: boolean
      }
      is_held_identity_photo: { Args: { p_path: string }; Returns: boolean }
      is_held_proof: {
        Args: { p_bucket: string; p_path: string }
        Returns: boolean
      }
      is_moderator: { Args: { p_city_id: string }; Returns: boolean }
      is_my_worker_card: {
        Args: { p_worker_profile_id: string }
        Returns: boolean
      }
      is_open_at: {
        Args: { p_hours: Json; p_moment: string }
        Returns: boolean
      }
      is_staff: { Args: Record<PropertyKey, never>; Returns: boolean }
      item_my_saved_ids: {
        Args: { p_module: Database["public"]["Enums"]["item_module"] }
        Returns: string[]
      }
      item_my_saved_jobs: {
        Args: { p_limit?: number | null; p_offset?: number | null }
        Returns: {
          card_id: string
          custom_role: string
          pay_max_paise: number
          pay_min_paise: number
          pay_unit: string
          role: string
          status: string
          title: string
        }[]
      }
      item_record_share: {
        Args: {
          p_channel: string
          p_item_id: string
          p_module: Database["public"]["Enums"]["item_module"]
        }
        Returns: Json
      }
      item_toggle_save: {
        Args: {
          p_item_id: string
          p_module: Database["public"]["Enums"]["item_module"]
          p_saved: boolean
        }
        Returns: Json
      }
      item_trending: {
        Args: {
          p_category?: string | null
          p_city_id: string
          p_limit?: number | null
          p_module: Database["public"]["Enums"]["item_module"]
        }
        Returns: {
          item_id: string
          score: number
        }[]
      }
      job_author_stands: { Args: { p_user_id: string }; Returns: boolean }
      job_may_teach_query: { Args: Record<PropertyKey, never>; Returns: Json }
      job_v2_add_card_comment: {
        Args: {
          p_card_id: string
          p_comment_text: string
          p_commenter_display?: string | null
        }
        Returns: Json
      }
      job_v2_add_profile_comment: {
        Args: {
          p_comment_text: string
          p_commenter_display?: string | null
          p_engagement_id: string
          p_target_type: string
          p_target_user_id: string
        }
        Returns: Json
      }
      job_v2_admin_audit: {
        Args: {
          p_action: string
          p_details?: Json | null
          p_target_id?: string | null
          p_target_type?: string | null
        }
        Returns: undefined
      }
      job_v2_admin_ban_worker: {
        Args: { p_profile_id: string; p_reason: string }
        Returns: undefined
      }
      job_v2_admin_decide_category_request: {
        Args: { p_decision: string; p_reason?: string | null; p_request_id: string }
        Returns: Json
      }
      job_v2_admin_lift_ban: {
        Args: { p_id: string; p_reason: string }
        Returns: undefined
      }
      job_v2_admin_penalty: {
        Args: {
          p_key?: string | null
          p_nc_amount: number
          p_reason?: string | null
          p_target_user_id: string
        }
        Returns: Json
      }
      job_v2_admin_resolve_report: {
        Args: { p_decision: string; p_note?: string | null; p_report_id: string }
        Returns: Json
      }
      job_v2_admin_unlock_totals: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      job_v2_admin_verify_document: {
        Args: { p_approve: boolean; p_document_id: string; p_note?: string | null }
        Returns: undefined
      }
      job_v2_advanced_search_workers: {
        Args: {
          p_available_now?: boolean | null
          p_category_group?: string | null
          p_city_id: string
          p_language?: string | null
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_max_distance_km?: number | null
          p_min_jobs?: number | null
          p_min_rating?: number | null
          p_neighborhood_id?: string | null
          p_offset?: number | null
          p_q?: string | null
          p_role?: string | null
          p_scope?: string | null
          p_skill_level?: string | null
          p_sort_by?: string | null
        }
        Returns: Json
      }
      job_v2_apply_config_penalty: {
        Args: {
          p_config_key: string
          p_key?: string | null
          p_note?: string | null
          p_target_user_id: string
        }
        Returns: Json
      }
      job_v2_apply_to_card: {
        Args: {
          p_card_id: string
          p_cover_note?: string | null
          p_worker_profile_id?: string | null
        }
        Returns: Json
      }
      job_v2_bulk_set_application_status: {
        Args: {
          p_application_ids: string[]
          p_reason?: string | null
          p_status: string
        }
        Returns: Json
      }
      job_v2_cancel_delivery: {
        Args: { p_delivery_id: string; p_reason?: string | null }
        Returns: Json
      }
      job_v2_complete_engagement: {
        Args: { p_engagement_id: string; p_is_answer?: boolean | null }
        Returns: Json
      }
      job_v2_cross_module_suggest: {
        Args: {
          p_category_hint?: string | null
          p_city_id: string
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_neighborhood_id?: string | null
          p_source_module: string
        }
        Returns: Json
      }
      job_v2_delivery_photo_proof: {
        Args: {
          p_delivery_id: string
          p_photo_type: string
          p_photo_url: string
        }
        Returns: Json
      }
      job_v2_employer_analytics: {
        Args: { p_employer_id?: string | null }
        Returns: Json
      }
      job_v2_employer_inbox: {
        Args: {
          p_card_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status_filter?: string | null
        }
        Returns: {
          applicant_avatar: string
          applicant_id: string
          applicant_name: string
          application_id: string
          applied_at: string
          card_title: string
          cover_note: string
          is_new: boolean
          job_card_id: string
          status: string
        }[]
      }
      job_v2_file_report: {
        Args: {
          p_description?: string | null
          p_evidence_urls?: string[] | null
          p_max_fee_nc?: number | null
          p_reason?: string | null
          p_target_id: string
          p_target_owner_id?: string | null
          p_target_type: string
        }
        Returns: Json
      }
      job_v2_generate_otp: {
        Args: {
          p_party_a_id: string
          p_party_b_id: string
          p_purpose: string
          p_related_id?: string | null
        }
        Returns: Json
      }
      job_v2_get_category_requests: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      job_v2_get_engagement_rating_status: {
        Args: { p_engagement_id: string }
        Returns: Json
      }
      job_v2_get_feed_activities: {
        Args: { p_city_id: string; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      job_v2_get_my_worker_card: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      job_v2_get_public_profile: { Args: { p_user_id: string }; Returns: Json }
      job_v2_like_comment: { Args: { p_comment_id: string }; Returns: Json }
      job_v2_list_available_riders: {
        Args: {
          p_city_id: string
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_neighborhood_id?: string | null
        }
        Returns: {
          name: string
          rating_overall: number
          user_id: string
          vehicle_type: string
          worker_profile_id: string
        }[]
      }
      job_v2_list_cards: {
        Args: {
          p_category_group?: string | null
          p_city_id: string
          p_job_type?: string | null
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_neighborhood_id?: string | null
          p_offset?: number | null
          p_q?: string | null
          p_role?: string | null
        }
        Returns: Json
      }
      job_v2_list_workers: {
        Args: {
          p_category_group?: string | null
          p_city_id: string
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_neighborhood_id?: string | null
          p_offset?: number | null
          p_q?: string | null
          p_role?: string | null
        }
        Returns: Json
      }
      job_v2_match_count: {
        Args: {
          p_category_group?: string | null
          p_city_id: string
          p_mode?: string | null
          p_neighborhood_id?: string | null
          p_role?: string | null
        }
        Returns: number
      }
      job_v2_mod_vote_report: {
        Args: { p_note?: string | null; p_report_id: string; p_vote: string }
        Returns: Json
      }
      job_v2_multi_city_cards: {
        Args: { p_city_id: string; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      job_v2_my_skill_stats: { Args: Record<PropertyKey, never>; Returns: Json }
      job_v2_promo_stats: { Args: { p_city_id?: string | null }; Returns: Json }
      job_v2_reply_card_comment: {
        Args: { p_comment_id: string; p_reply_text: string }
        Returns: Json
      }
      job_v2_reply_to_comment: {
        Args: { p_comment_id: string; p_reply_text: string }
        Returns: Json
      }
      job_v2_rider_accept_delivery: {
        Args: { p_delivery_id: string }
        Returns: Json
      }
      job_v2_rider_noshow: { Args: { p_delivery_id: string }; Returns: Json }
      job_v2_safe_disable_skill: { Args: { p_skill_id: string }; Returns: Json }
      job_v2_set_application_status: {
        Args: {
          p_application_id: string
          p_force?: boolean | null
          p_message?: string | null
          p_reason?: string | null
          p_status: string
        }
        Returns: Json
      }
      job_v2_submit_category_request: {
        Args: {
          p_action: string
          p_category_group: string
          p_city_id: string
          p_reason?: string | null
          p_role: string
        }
        Returns: Json
      }
      job_v2_submit_rating: {
        Args: {
          p_direction: string
          p_engagement_id: string
          p_review_photo?: string | null
          p_review_text?: string | null
          p_score_clarity?: number | null
          p_score_communication?: number | null
          p_score_environment?: number | null
          p_score_payment?: number | null
          p_score_professionalism?: number | null
          p_score_punctuality?: number | null
          p_score_respect?: number | null
          p_score_skill?: number | null
          p_score_value?: number | null
        }
        Returns: Json
      }
      job_v2_suggest_riders_for_marketplace: {
        Args: {
          p_city_id: string
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_neighborhood_id?: string | null
        }
        Returns: Json
      }
      job_v2_suggest_workers_for_event: {
        Args: {
          p_city_id: string
          p_event_category?: string | null
          p_limit?: number | null
          p_neighborhood_id?: string | null
        }
        Returns: Json
      }
      job_v2_toggle_role_availability: {
        Args: { p_available: boolean; p_role_type: string }
        Returns: Json
      }
      job_v2_unlock_card: {
        Args: {
          p_category_group?: string | null
          p_max_fee_nc?: number | null
          p_target_id: string
          p_unlock_type: string
        }
        Returns: Json
      }
      job_v2_verify_delivery_otp: {
        Args: { p_delivery_id: string; p_otp: string }
        Returns: Json
      }
      job_v2_verify_otp: {
        Args: { p_code: string; p_otp_id: string }
        Returns: Json
      }
      job_v2_verify_pickup_otp: {
        Args: { p_delivery_id: string; p_otp: string }
        Returns: Json
      }
      job_v2_vote_category_request: {
        Args: { p_request_id: string; p_vote: string }
        Returns: Json
      }
      job_v2_withdraw_application: {
        Args: { p_application_id: string }
        Returns: Json
      }
      job_v2_worker_category_jobs: {
        Args: { p_category_group: string; p_limit?: number | null }
        Returns: Json
      }
      job_v2_worker_dashboard: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      job_v2_worker_portfolio: {
        Args: { p_worker_profile_id: string }
        Returns: Json
      }
      job_v3_admin_clear_city_override: {
        Args: { p_category_group: string; p_city_id: string; p_role: string }
        Returns: Json
      }
      job_v3_admin_fee_grid: { Args: { p_city_id?: string | null }; Returns: Json }
      job_v3_admin_set_fees: {
        Args: {
          p_category_group: string
          p_city_id?: string | null
          p_employer_unlock_nc?: number | null
          p_gig_post_nc?: number | null
          p_regular_post_nc?: number | null
          p_role?: string | null
          p_worker_unlock_nc?: number | null
        }
        Returns: Json
      }
      job_v3_admin_set_fees_bulk: {
        Args: {
          p_city_id?: string | null
          p_employer_unlock_nc?: number | null
          p_gig_post_nc?: number | null
          p_only_groups?: string[] | null
          p_regular_post_nc?: number | null
          p_worker_unlock_nc?: number | null
        }
        Returns: number
      }
      job_v3_applicant_card: {
        Args: { p_application_id: string }
        Returns: Json
      }
      job_v3_applicants_by_status: {
        Args: { p_card_id: string }
        Returns: Json
      }
      job_v3_call_off_work: { Args: { p_engagement_id: string }; Returns: Json }
      job_v3_card_detail: { Args: { p_card_id: string }; Returns: Json }
      job_v3_category_overrides: {
        Args: { p_city_id?: string | null }
        Returns: {
          blurb_en: string | null
          blurb_hi: string | null
          category_group: string
          city_id: string | null
          color: string | null
          created_at: string
          employer_unlock_fee_nc: number | null
          gig_post_fee_nc: number | null
          group_label_hi: string | null
          group_order: number
          icon: string | null
          id: string
          is_active: boolean
          is_global: boolean
          is_group_row: boolean
          is_hot: boolean
          label_hi: string | null
          needs_licence: boolean
          regular_post_fee_nc: number | null
          role: string
          role_order: number
          search_words: string
          source: string
          switched_off_by_admin: boolean
          work_types: string[]
          worker_unlock_fee_nc: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "job_categories_v2"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      job_v3_chat_for_engagement: {
        Args: { p_engagement_id: string }
        Returns: Json
      }
      job_v3_create_card: {
        Args: {
          p_benefits?: string[] | null
          p_category_group: string
          p_city_id: string
          p_custom_role?: string | null
          p_description: string
          p_employer_type?: string | null
          p_end_date?: string | null
          p_form_key?: string | null
          p_gender_preference?: string | null
          p_job_type?: string | null
          p_languages?: string[] | null
          p_latitude?: number | null
          p_longitude?: number | null
          p_max_fee_nc?: number | null
          p_min_experience_months?: number | null
          p_min_qualification?: string | null
          p_neighborhood_id?: string | null
          p_openings?: number | null
          p_pay_max_paise?: number | null
          p_pay_min_paise?: number | null
          p_pay_unit?: string | null
          p_role: string
          p_start_date?: string | null
          p_title: string
          p_urgency?: string | null
          p_work_hours?: string | null
        }
        Returns: Json
      }
      job_v3_dispute_work: { Args: { p_engagement_id: string }; Returns: Json }
      job_v3_employer_card: { Args: { p_user_id: string }; Returns: Json }
      job_v3_employer_pending_count: {
        Args: Record<PropertyKey, never>
        Returns: number
      }
      job_v3_engagement_rating_schema: {
        Args: { p_engagement_id: string }
        Returns: Json
      }
      job_v3_give_in: { Args: { p_engagement_id: string }; Returns: Json }
      job_v3_hub: {
        Args: { p_city_id: string; p_mode?: string | null }
        Returns: Json
      }
      job_v3_inbox_folders: {
        Args: { p_include_closed?: boolean | null }
        Returns: Json
      }
      job_v3_invite_worker: {
        Args: {
          p_job_card_id: string
          p_message?: string | null
          p_worker_profile_id?: string | null
          p_worker_user_id: string
        }
        Returns: Json
      }
      job_v3_log_search: {
        Args: {
          p_category_group: string
          p_city_id: string
          p_mode: string
          p_query?: string | null
          p_role?: string | null
        }
        Returns: undefined
      }
      job_v3_my_invites: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_status?: string | null }
        Returns: Json
      }
      job_v3_my_work: {
        Args: { p_limit?: number | null; p_offset?: number | null }
        Returns: {
          agreed_pay_paise: number
          card_status: string
          conversation_id: string
          employer_name: string
          id: string
          is_running: boolean
          job_card_id: string
          pay_unit: string
          role: string
          since: string
          status: string
          title: string
        }[]
      }
      job_v3_my_work_counts: { Args: Record<PropertyKey, never>; Returns: Json }
      job_v3_open_application_chat: {
        Args: { p_application_id: string }
        Returns: Json
      }
      job_v3_pending_ratings: {
        Args: Record<PropertyKey, never>
        Returns: {
          category_group: string
          closes_at: string
          engagement_id: string
          role: string
        }[]
      }
      job_v3_promote_category_request: {
        Args: { p_request_id: string }
        Returns: Json
      }
      job_v3_rating_schema: {
        Args: {
          p_category_group?: string | null
          p_rater_role: string
          p_role?: string | null
        }
        Returns: Json
      }
      job_v3_reclassify_card: {
        Args: {
          p_also_add_category?: boolean | null
          p_card_id: string
          p_category_group: string
          p_role: string
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      job_v3_repost_card: { Args: { p_card_id: string }; Returns: Json }
      job_v3_resolve_fees: {
        Args: { p_category_group?: string | null; p_city_id?: string | null; p_role?: string | null }
        Returns: Json
      }
      job_v3_respond_invite: {
        Args: { p_action: string; p_invite_id: string }
        Returns: Json
      }
      job_v3_review_queue: {
        Args: {
          p_city_id?: string | null
          p_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
        }
        Returns: Json
      }
      job_v3_role_counts: {
        Args: { p_category_group: string; p_city_id: string; p_mode?: string | null }
        Returns: {
          n: number
          role: string
        }[]
      }
      job_v3_save_search: {
        Args: {
          p_city_id: string
          p_filters?: Json | null
          p_label: string
          p_notify?: boolean | null
          p_query?: string | null
        }
        Returns: Json
      }
      job_v3_save_skill: {
        Args: {
          p_category_group: string
          p_details?: Json | null
          p_experience_months?: number | null
          p_headline?: string | null
          p_is_primary?: boolean | null
          p_pay_max_paise?: number | null
          p_pay_min_paise?: number | null
          p_pay_mode?: string | null
          p_pay_unit?: string | null
          p_role: string
          p_skill_id?: string | null
          p_skill_level?: string | null
        }
        Returns: Json
      }
      job_v3_scan_text: { Args: { p_text: string }; Returns: Json }
      job_v3_search_cards: {
        Args: {
          p_benefits?: string[] | null
          p_category_group?: string | null
          p_city_id: string
          p_employer_type?: string | null
          p_gender?: string | null
          p_hide_applied?: boolean | null
          p_job_types?: string[] | null
          p_languages?: string[] | null
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_max_distance_km?: number | null
          p_max_experience_months?: number | null
          p_max_pay_paise?: number | null
          p_min_employer_rating?: number | null
          p_min_pay_paise?: number | null
          p_neighborhood_ids?: string[] | null
          p_offset?: number | null
          p_pay_unit?: string | null
          p_q?: string | null
          p_qualification?: string | null
          p_role?: string | null
          p_sort?: string | null
          p_urgent_only?: boolean | null
          p_verified_only?: boolean | null
          p_work_hours?: string[] | null
        }
        Returns: Json
      }
      job_v3_search_workers: {
        Args: {
          p_available_now?: boolean | null
          p_category_group?: string | null
          p_city_id: string
          p_gender?: string | null
          p_job_types?: string[] | null
          p_languages?: string[] | null
          p_lat?: number | null
          p_limit?: number | null
          p_lng?: number | null
          p_max_distance_km?: number | null
          p_max_pay_paise?: number | null
          p_min_experience_months?: number | null
          p_min_jobs?: number | null
          p_min_rating?: number | null
          p_neighborhood_ids?: string[] | null
          p_offset?: number | null
          p_pay_unit?: string | null
          p_q?: string | null
          p_qualification?: string | null
          p_role?: string | null
          p_scope?: string | null
          p_skill_levels?: string[] | null
          p_sort?: string | null
          p_verified_only?: boolean | null
          p_work_hours?: string[] | null
        }
        Returns: Json
      }
      job_v3_submit_rating: {
        Args: {
          p_direction: string
          p_engagement_id: string
          p_review_photo?: string | null
          p_review_text?: string | null
          p_scores: Json
        }
        Returns: Json
      }
      job_v3_suggest_workers: {
        Args: { p_card_id: string; p_limit?: number | null }
        Returns: Json
      }
      job_v3_sync_taxonomy: {
        Args: { p_rows: Json; p_version: number }
        Returns: Json
      }
      job_v3_taxonomy_status: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      job_v3_track_view: { Args: { p_card_id: string }; Returns: undefined }
      job_v3_unlock_quote: {
        Args: { p_target_id: string; p_unlock_type: string }
        Returns: Json
      }
      job_v3_upsert_category: {
        Args: {
          p_category_group: string
          p_city_id?: string | null
          p_icon?: string | null
          p_is_active?: boolean | null
          p_is_hot?: boolean | null
          p_label_hi?: string | null
          p_needs_licence?: boolean | null
          p_role: string
          p_source?: string | null
          p_work_types?: string[] | null
        }
        Returns: Json
      }
      job_v3_work_goes_on: { Args: { p_engagement_id: string }; Returns: Json }
      job_v3_worker_card: {
        Args: { p_user_id?: string | null; p_worker_profile_id?: string | null }
        Returns: Json
      }
      jobs_create: {
        Args: {
          p_category_group?: string | null
          p_city_id: string
          p_contact_phone?: string | null
          p_contact_pref?: string | null
          p_contact_whatsapp?: string | null
          p_description: string
          p_employment_type?: string | null
          p_job_type?: string | null
          p_max_fee_nc?: number | null
          p_meta?: Json | null
          p_neighborhood_id?: string | null
          p_neighborhood_ids?: string[] | null
          p_pay_max_paise?: number | null
          p_pay_min_paise?: number | null
          p_pay_unit?: string | null
          p_role?: string | null
          p_title: string
        }
        Returns: Json
      }
      jobs_create_paid: {
        Args: {
          p_category_group?: string | null
          p_city_id: string
          p_contact_phone?: string | null
          p_contact_pref?: string | null
          p_contact_whatsapp?: string | null
          p_description: string
          p_employment_type?: string | null
          p_job_type?: string | null
          p_max_fee_nc?: number | null
          p_neighborhood_id?: string | null
          p_neighborhood_ids?: string[] | null
          p_pay_max_paise?: number | null
          p_pay_min_paise?: number | null
          p_pay_unit?: string | null
          p_role?: string | null
          p_title: string
        }
        Returns: Json
      }
      jobs_list: {
        Args: {
          p_city_id: string
          p_job_type?: string | null
          p_limit?: number | null
          p_neighborhood_ids: string[]
          p_q?: string | null
        }
        Returns: Json
      }
      list_bank_master: { Args: Record<PropertyKey, never>; Returns: Json }
      list_cities_for_form: { Args: Record<PropertyKey, never>; Returns: Json }
      list_neighborhoods_by_city: {
        Args: { p_city_id: string }
        Returns: {
          id: string
          name: string
          name_hi: string
        }[]
      }
      list_support_tickets: {
        Args: {
          p_city_id?: string | null
          p_from_date?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_search?: string | null
          p_status?: string | null
          p_to_date?: string | null
        }
        Returns: Json[]
      }
      marketplace_accept_offer: {
        Args: {
          p_offer_id: string
          p_seen_price?: number | null
          p_seen_quantity?: number | null
        }
        Returns: Json
      }
      marketplace_add_comment: {
        Args: { p_listing_id: string; p_parent_id?: string | null; p_text: string }
        Returns: string
      }
      marketplace_admin_remove_listing: {
        Args: { p_listing_id: string; p_reason?: string | null; p_seen_stage?: string | null }
        Returns: Json
      }
      marketplace_admin_save_category_pricing: {
        Args: {
          p_category_id: string
          p_category_label?: string | null
          p_chat_unlock_nc?: number | null
          p_clear_relist_fee?: boolean | null
          p_featured_fee_nc?: number | null
          p_is_active?: boolean | null
          p_listing_fee_nc?: number | null
          p_min_photos?: number | null
          p_min_verification_level?: number | null
          p_only_if_missing?: boolean | null
          p_relist_fee_nc?: number | null
          p_requires_review?: boolean | null
          p_unlock_contact_nc?: number | null
        }
        Returns: Json
      }
      marketplace_counter_offer: {
        Args: {
          p_new_price: number
          p_new_quantity?: number | null
          p_note?: string | null
          p_offer_id: string
        }
        Returns: Json
      }
      marketplace_create_listing: {
        Args: {
          p_category_id?: string | null
          p_category_label?: string | null
          p_city_id: string
          p_condition?: string | null
          p_contact_phone?: string | null
          p_description?: string | null
          p_description_lang?: string | null
          p_fields?: Json | null
          p_form_key?: string | null
          p_images?: string[] | null
          p_is_negotiable?: boolean | null
          p_latitude?: number | null
          p_locality?: string | null
          p_location_label?: string | null
          p_longitude?: number | null
          p_max_fee_nc?: number | null
          p_neighborhood_id?: string | null
          p_pickup_location?: string | null
          p_price_inr?: number | null
          p_quantity?: number | null
          p_subcategory_id?: string | null
          p_subcategory_label?: string | null
          p_title: string
          p_title_lang?: string | null
          p_type?: string | null
        }
        Returns: string
      }
      marketplace_decline_offer: {
        Args: { p_offer_id: string; p_reason?: string | null }
        Returns: Json
      }
      marketplace_dispute_resolve: {
        Args: {
          p_compensation_nc?: number | null
          p_dispute_id: string
          p_resolution: string
          p_resolution_note?: string | null
        }
        Returns: Json
      }
      marketplace_dispute_respond: {
        Args: {
          p_dispute_id: string
          p_evidence_urls?: string[] | null
          p_response_text: string
        }
        Returns: Json
      }
      marketplace_edit_listing: {
        Args: {
          p_condition?: string | null
          p_description?: string | null
          p_fields?: Json | null
          p_has_no_price?: boolean | null
          p_images?: string[] | null
          p_is_negotiable?: boolean | null
          p_latitude?: number | null
          p_listing_id: string
          p_location_label?: string | null
          p_longitude?: number | null
          p_moves_pin?: boolean | null
          p_neighborhood_id?: string | null
          p_pickup_location?: string | null
          p_price_inr?: number | null
          p_title?: string | null
        }
        Returns: Json
      }
      marketplace_field_defs: {
        Args: { p_category_id: string; p_subcategory_id: string }
        Returns: Json
      }
      marketplace_file_dispute: {
        Args: {
          p_description: string
          p_evidence_urls?: string[] | null
          p_max_fee_nc?: number | null
          p_offer_id: string
          p_reason: string
        }
        Returns: string
      }
      marketplace_get_category_schema: {
        Args: { p_category_id: string; p_subcategory_id?: string | null }
        Returns: Json
      }
      marketplace_get_listing_contact: {
        Args: { p_listing_id: string }
        Returns: Json
      }
      marketplace_get_listing_detail: {
        Args: { p_listing_id: string }
        Returns: Json
      }
      marketplace_get_listing_thread: {
        Args: {
          p_buyer_id?: string | null
          p_limit?: number | null
          p_listing_id: string
          p_offset?: number | null
        }
        Returns: Json
      }
      marketplace_handover_issue_secret: {
        Args: { p_offer_id: string }
        Returns: Json
      }
      marketplace_handover_verify_code: {
        Args: {
          p_client_ts?: string | null
          p_code: string
          p_offer_id: string
          p_was_offline?: boolean | null
        }
        Returns: Json
      }
      marketplace_list_listing_threads: {
        Args: { p_enquiry_id?: string | null; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      marketplace_listings:
        | {
            Args: {
              "": Database["public"]["Tables"]["marketplace_offers"]["Row"]
            }
            Returns: {
              admin_notes: string | null
              batches_paid: number | null
              category: string | null
              category_id: string | null
              category_label: string | null
              city_id: string | null
              condition: string | null
              created_at: string | null
              description: string | null
              description_lang: string | null
              fields: Json | null
              has_map_pin: boolean | null
              has_meeting_place: boolean | null
              has_phone: boolean | null
              id: string | null
              images: string[] | null
              is_active: boolean | null
              is_mine: boolean | null
              is_negotiable: boolean | null
              is_unlocked: boolean | null
              latitude: number | null
              lifetime_stock_added: number | null
              locality: string | null
              location_label: string | null
              longitude: number | null
              moderation_status: string | null
              neighborhood_id: string | null
              offer_count: number | null
              payment_mode: string | null
              pickup_location: string | null
              price_band: string | null
              price_band_high: number | null
              price_band_low: number | null
              price_inr: number | null
              quantity_sold: number | null
              quantity_total: number | null
              rating_avg: number | null
              rating_count: number | null
              report_count: number | null
              sees_contact: boolean | null
              seller_id: string | null
              seller_name: string | null
              status: string | null
              subcategory_id: string | null
              subcategory_label: string | null
              title: string | null
              title_lang: string | null
              type: string | null
              updated_at: string | null
              view_count: number | null
            }
            SetofOptions: {
              from: "marketplace_offers"
              to: "marketplace_listings"
              isOneToOne: true
              isSetofReturn: true
            }
          }
        | {
            Args: {
              "": Database["public"]["Views"]["marketplace_reports"]["Row"]
            }
            Returns: {
              admin_notes: string | null
              batches_paid: number | null
              category: string | null
              category_id: string | null
              category_label: string | null
              city_id: string | null
              condition: string | null
              created_at: string | null
              description: string | null
              description_lang: string | null
              fields: Json | null
              has_map_pin: boolean | null
              has_meeting_place: boolean | null
              has_phone: boolean | null
              id: string | null
              images: string[] | null
              is_active: boolean | null
              is_mine: boolean | null
              is_negotiable: boolean | null
              is_unlocked: boolean | null
              latitude: number | null
              lifetime_stock_added: number | null
              locality: string | null
              location_label: string | null
              longitude: number | null
              moderation_status: string | null
              neighborhood_id: string | null
              offer_count: number | null
              payment_mode: string | null
              pickup_location: string | null
              price_band: string | null
              price_band_high: number | null
              price_band_low: number | null
              price_inr: number | null
              quantity_sold: number | null
              quantity_total: number | null
              rating_avg: number | null
              rating_count: number | null
              report_count: number | null
              sees_contact: boolean | null
              seller_id: string | null
              seller_name: string | null
              status: string | null
              subcategory_id: string | null
              subcategory_label: string | null
              title: string | null
              title_lang: string | null
              type: string | null
              updated_at: string | null
              view_count: number | null
            }
            SetofOptions: {
              from: "marketplace_reports"
              to: "marketplace_listings"
              isOneToOne: true
              isSetofReturn: true
            }
          }
        | {
            Args: {
              "": Database["public"]["Views"]["marketplace_saved"]["Row"]
            }
            Returns: {
              admin_notes: string | null
              batches_paid: number | null
              category: string | null
              category_id: string | null
              category_label: string | null
              city_id: string | null
              condition: string | null
              created_at: string | null
              description: string | null
              description_lang: string | null
              fields: Json | null
              has_map_pin: boolean | null
              has_meeting_place: boolean | null
              has_phone: boolean | null
              id: string | null
              images: string[] | null
              is_active: boolean | null
              is_mine: boolean | null
              is_negotiable: boolean | null
              is_unlocked: boolean | null
              latitude: number | null
              lifetime_stock_added: number | null
              locality: string | null
              location_label: string | null
              longitude: number | null
              moderation_status: string | null
              neighborhood_id: string | null
              offer_count: number | null
              payment_mode: string | null
              pickup_location: string | null
              price_band: string | null
              price_band_high: number | null
              price_band_low: number | null
              price_inr: number | null
              quantity_sold: number | null
              quantity_total: number | null
              rating_avg: number | null
              rating_count: number | null
              report_count: number | null
              sees_contact: boolean | null
              seller_id: string | null
              seller_name: string | null
              status: string | null
              subcategory_id: string | null
              subcategory_label: string | null
              title: string | null
              title_lang: string | null
              type: string | null
              updated_at: string | null
              view_count: number | null
            }
            SetofOptions: {
              from: "marketplace_saved"
              to: "marketplace_listings"
              isOneToOne: true
              isSetofReturn: true
            }
          }
      marketplace_my_counts: { Args: Record<PropertyKey, never>; Returns: Json }
      marketplace_offer_cancel: {
        Args: { p_offer_id: string; p_reason?: string | null }
        Returns: Json
      }
      marketplace_offer_cancel_cost: {
        Args: { p_offer_id: string }
        Returns: number
      }
      marketplace_offer_complete: {
        Args: { p_offer_id: string }
        Returns: Json
      }
      marketplace_offer_create: {
        Args: {
          p_buyer_note?: string | null
          p_listing_id: string
          p_offered_price: number
          p_payment_method?: string | null
        }
        Returns: string
      }
      marketplace_offer_decide: {
        Args: {
          p_accept: boolean
          p_decline_reason?: string | null
          p_final_price?: number | null
          p_offer_id: string
          p_seen_quantity?: number | null
        }
        Returns: Json
      }
      marketplace_offer_deny: { Args: { p_offer_id: string }; Returns: Json }
      marketplace_offer_from_chat: {
        Args: {
          p_buyer_note?: string | null
          p_listing_id: string
          p_offered_price: number
          p_payment_method?: string | null
          p_quantity?: number | null
        }
        Returns: string
      }
      marketplace_offer_set_meetup: {
        Args: {
          p_location: string
          p_note?: string | null
          p_offer_id: string
          p_time?: string | null
        }
        Returns: Json
      }
      marketplace_quote: {
        Args: { p_action?: string | null; p_category_id: string }
        Returns: Json
      }
      marketplace_quote_city: {
        Args: { p_action?: string | null; p_category_id: string; p_city_id?: string | null }
        Returns: Json
      }
      marketplace_quote_relist: {
        Args: { p_listing_id: string }
        Returns: Json
      }
      marketplace_rate_user: {
        Args: {
          p_accuracy_score?: number | null
          p_comment?: string | null
          p_communication_score?: number | null
          p_offer_id: string
          p_overall_score: number
          p_punctuality_score?: number | null
        }
        Returns: Json
      }
      marketplace_record_sale: {
        Args: { p_listing_id: string; p_quantity_sold?: number | null }
        Returns: Json
      }
      marketplace_relist: {
        Args: { p_listing_id: string; p_max_fee_nc?: number | null }
        Returns: Json
      }
      marketplace_report_listing: {
        Args: { p_description?: string | null; p_listing_id: string; p_reason: string }
        Returns: Json
      }
      marketplace_search_listings: {
        Args: {
          p_category_id?: string | null
          p_city_id: string
          p_condition?: string | null
          p_limit?: number | null
          p_negotiable_only?: boolean | null
          p_neighborhood_id?: string | null
          p_offset?: number | null
          p_price_max?: number | null
          p_price_min?: number | null
          p_q?: string | null
          p_saved_only?: boolean | null
          p_sort?: string | null
          p_subcategory_id?: string | null
          p_type?: string | null
        }
        Returns: Json
      }
      marketplace_send_listing_message: {
        Args: {
          p_buyer_id?: string | null
          p_listing_id: string
          p_message_id?: string | null
          p_message_text: string
          p_message_type?: string | null
        }
        Returns: Json
      }
      marketplace_send_message: {
        Args: {
          p_attachment_url?: string | null
          p_message_id?: string | null
          p_message_text?: string | null
          p_message_type?: string | null
          p_offer_id: string
        }
        Returns: Json
      }
      marketplace_set_listing_contact: {
        Args: {
          p_contact_phone?: string | null
          p_contact_whatsapp?: string | null
          p_listing_id: string
        }
        Returns: Json
      }
      marketplace_unlist: { Args: { p_listing_id: string }; Returns: Json }
      marketplace_unlock_chat: {
        Args: { p_listing_id: string; p_max_fee_nc?: number | null }
        Returns: Json
      }
      marketplace_update_quantity: {
        Args: {
          p_listing_id: string
          p_max_fee_nc?: number | null
          p_new_total: number
        }
        Returns: Json
      }
      may_act: {
        Args: { p_level?: number | null; p_module?: string | null; p_on_hold_too?: boolean | null }
        Returns: boolean
      }
      may_add_dispute_proof: {
        Args: { p_dispute_id: string }
        Returns: boolean
      }
      may_engage: {
        Args: {
          p_application_id: string
          p_job_card_id: string
          p_skill_id: string
          p_worker_id: string
        }
        Returns: boolean
      }
      may_post_now: {
        Args: { p_module: Database["public"]["Enums"]["item_module"] }
        Returns: Json
      }
      may_reach: { Args: { p_person_id: string }; Returns: boolean }
      may_send_voice: {
        Args: { p_module: string; p_thread_id: string }
        Returns: boolean
      }
      media_gc_status: { Args: Record<PropertyKey, never>; Returns: Json }
      mod_list_open_reports: {
        Args: { p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      mod_report_bad_post: {
        Args: {
          p_campaign_id?: string | null
          p_details?: string | null
          p_entry_id: string
          p_entry_table: string
          p_evidence?: Json | null
          p_module_key: string
          p_reason: string
        }
        Returns: Json
      }
      mod_uphold_report: {
        Args: { p_content_id: string; p_module: string; p_reason?: string | null }
        Returns: Json
      }
      mod_vote_report: {
        Args: { p_comment?: string | null; p_report_id: string; p_vote: string }
        Returns: Json
      }
      moderated_city: { Args: Record<PropertyKey, never>; Returns: string }
      moderator_accept_task: { Args: { p_task_id: string }; Returns: Json }
      moderator_activity_summary: { Args: { p_days?: number | null }; Returns: Json }
      moderator_decide_level2_request: {
        Args: { p_approve: boolean; p_note?: string | null; p_request_id: string }
        Returns: Json
      }
      moderator_leave_task: { Args: { p_task_id: string }; Returns: Json }
      moderator_list_level2_requests: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_status?: string | null }
        Returns: Json
      }
      moderator_list_my_tasks: {
        Args: { p_filter?: string | null; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      moderator_list_pan_requests: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_status?: string | null }
        Returns: Json
      }
      moderator_submit_task: {
        Args: { p_meta?: Json | null; p_note?: string | null; p_task_id: string }
        Returns: Json
      }
      moderator_vote_pan_request: {
        Args: { p_note?: string | null; p_request_id: string; p_vote: string }
        Returns: Json
      }
      module_get_combined_city_stats: {
        Args: { p_city_id: string }
        Returns: Json
      }
      my_like: {
        Args: { "": Database["public"]["Tables"]["event_comments"]["Row"] }
        Returns: {
          error: true
        } & "the function public.my_like with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
      }
      my_post_counts: {
        Args: Record<PropertyKey, never>
        Returns: {
          module: Database["public"]["Enums"]["item_module"]
          posts: number
          tab: string
        }[]
      }
      my_posts: {
        Args: {
          p_limit?: number | null
          p_module: Database["public"]["Enums"]["item_module"]
          p_offset?: number | null
          p_tab: string
        }
        Returns: Json
      }
      nc_purchase_confirm_success: {
        Args: {
          p_meta?: Json | null
          p_provider?: string | null
          p_provider_payment_id?: string | null
          p_purchase_id: string
        }
        Returns: {
          confirmed_at: string | null
          created_at: string
          id: string
          inr_amount_paise: number
          meta: Json | null
          nc_amount: number
          note: string | null
          provider: string | null
          provider_order_id: string | null
          provider_payment_id: string | null
          user_id: string | null
          write_key: string | null
        }
        SetofOptions: {
          from: "*"
          to: "nc_purchases"
          isOneToOne: true
          isSetofReturn: false
        }
      }
      nc_purchase_create_intent: {
        Args: {
          p_credits_amount: number
          p_meta?: Json | null
          p_note?: string | null
          p_provider?: string | null
          p_provider_order_id?: string | null
        }
        Returns: {
          confirmed_at: string | null
          created_at: string
          id: string
          inr_amount_paise: number
          meta: Json | null
          nc_amount: number
          note: string | null
          provider: string | null
          provider_order_id: string | null
          provider_payment_id: string | null
          user_id: string | null
          write_key: string | null
        }
        SetofOptions: {
          from: "*"
          to: "nc_purchases"
          isOneToOne: true
          isSetofReturn: false
        }
      }
      nc_redeem_coupon: { Args: { p_code: string }; Returns: Json }
      notification_prefs_get: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      notification_prefs_update: { Args: { p_prefs: Json }; Returns: undefined }
      notifications_list: {
        Args: {
          p_categories?: string[] | null
          p_category?: string | null
          p_lang?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_other_than?: string[] | null
        }
        Returns: {
          action_data: Json
          body: string
          category: string
          created_at: string
          deep_link: string
          group_key: string
          id: string
          is_critical: boolean
          is_read: boolean
          priority: string
          read_at: string
          title: string
          type: string
          user_id: string
        }[]
      }
      notifications_mark_all_read: {
        Args: Record<PropertyKey, never>
        Returns: undefined
      }
      notifications_mark_opened: {
        Args: { p_links: string[] }
        Returns: number
      }
      notifications_mark_read: {
        Args: { p_notification_ids: string[] }
        Returns: undefined
      }
      notifications_status: { Args: Record<PropertyKey, never>; Returns: Json }
      notifications_unread_by_category: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      notifications_unread_count: {
        Args: Record<PropertyKey, never>
        Returns: number
      }
      place_normal_fees: { Args: Record<PropertyKey, never>; Returns: Json }
      place_owner_fee: {
        Args: { p_category_id: string; p_city_id: string }
        Returns: number
      }
      place_unlock_fee: {
        Args: { p_category_id: string; p_city_id: string }
        Returns: number
      }
      profile_get_full: { Args: { p_user_id?: string | null }; Returns: Json }
      profile_get_public: { Args: { p_user_id: string }; Returns: Json }
      profile_record_view: {
        Args: { p_context?: string | null; p_viewed_id: string }
        Returns: Json
      }
      profile_search_users: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_query?: string | null
        }
        Returns: Json
      }
      profiles_get_public: { Args: { p_user_ids: string[] }; Returns: Json }
      progressive_profile_grant_reward: {
        Args: { p_questions_count: number; p_session_id: string }
        Returns: Json
      }
      quiz_has_visited_in_city: {
        Args: { p_city_id: string }
        Returns: boolean
      }
      quiz_list_open_questions: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      quiz_next_questions: { Args: { p_limit?: number | null }; Returns: Json }
      quiz_save_home_neighborhood: {
        Args: { p_neighborhood_id: string }
        Returns: Json
      }
      quiz_save_visited_neighborhood: {
        Args: { p_city_id: string; p_neighborhood_id: string }
        Returns: Json
      }
      quiz_skip_question: { Args: { p_question_id: string }; Returns: Json }
      quiz_submit_answer: {
        Args: {
          p_question_id: string
          p_value_array?: string[] | null
          p_value_bool?: boolean | null
          p_value_int?: number | null
          p_value_text?: string | null
        }
        Returns: Json
      }
      record_content_tags: {
        Args: {
          p_category_id?: string | null
          p_city_id?: string | null
          p_module: string
          p_tags: string[]
        }
        Returns: undefined
      }
      rental_asked_anew: {
        Args: {
          p_request: Database["public"]["Tables"]["rental_requests"]["Row"]
        }
        Returns: boolean
      }
      rental_asked_rent: {
        Args: {
          p_category: string
          p_city_id: string
          p_owner_id: string
          p_paise: number
          p_subcategory: string
        }
        Returns: number
      }
      rental_can_deny: {
        Args: {
          p_request: Database["public"]["Tables"]["rental_requests"]["Row"]
        }
        Returns: boolean
      }
      rental_chat_report_decide: {
        Args: {
          p_hide_message?: boolean | null
          p_new_status: string
          p_report_id: string
          p_resolution_text?: string | null
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      rental_chat_resolve_flow: {
        Args: {
          p_category: string
          p_pricing_unit?: string | null
          p_subcategory?: string | null
        }
        Returns: Json
      }
      rental_events_post: {
        Args: {
          p_amount_paise?: number | null
          p_category?: string | null
          p_city_id?: string | null
          p_event_kind: string
          p_item_id?: string | null
          p_meta?: Json | null
          p_request_id?: string | null
          p_search_query?: string | null
          p_subcategory?: string | null
        }
        Returns: Json
      }
      rental_fee: {
        Args: {
          p_category: string
          p_city_id: string
          p_kind: string
          p_subcategory: string
        }
        Returns: number
      }
      rental_get_pricing: {
        Args: { p_category: string; p_city_id: string; p_fee_kind: string }
        Returns: {
          price_per_period_paise: number
        }[]
      }
      rental_handover_issue_secret: {
        Args: { p_request_id: string; p_stage: string }
        Returns: Json
      }
      rental_handover_verify_code: {
        Args: {
          p_client_ts?: string | null
          p_code: string
          p_request_id: string
          p_stage: string
          p_was_offline?: boolean | null
        }
        Returns: Json
      }
      rental_normal_price: {
        Args: {
          p_category: string
          p_city_id: string
          p_kind: string
          p_subcategory: string
        }
        Returns: {
          fee_kind: string
          price_paise: number
          subcategory: string
        }[]
      }
      rental_offers_redeem: {
        Args: {
          p_item_id?: string | null
          p_meta?: Json | null
          p_offer_id: string
          p_request_id?: string | null
          p_saved_paise?: number | null
        }
        Returns: Json
      }
      rental_offers_resolve: {
        Args: {
          p_category?: string | null
          p_city_id?: string | null
          p_offer_kind: string
          p_subcategory?: string | null
        }
        Returns: {
          category: string
          city_id: string
          created_at: string
          description: string | null
          discount_flat_paise: number | null
          discount_pct: number | null
          ends_at: string | null
          free_first_n: number | null
          id: string
          is_active: boolean
          max_redemptions_per_user: number | null
          min_user_level: number
          offer_kind: string
          redemptions: number
          starts_at: string
          subcategory: string
          title: string
          total_budget_paise: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "rental_offers"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      rental_own_photos: { Args: { p_item_id: string }; Returns: Json }
      rental_quoted_fee: {
        Args: {
          p_category: string
          p_city_id: string
          p_kind: string
          p_subcategory: string
        }
        Returns: number
      }
      rental_signals_admin_resolve: {
        Args: {
          p_action: string
          p_new_status: string
          p_note: string
          p_signal_id: string
        }
        Returns: Json
      }
      rental_steps: {
        Args: {
          p_request: Database["public"]["Tables"]["rental_requests"]["Row"]
        }
        Returns: string[]
      }
      rental_still_out: {
        Args: {
          p_request: Database["public"]["Tables"]["rental_requests"]["Row"]
        }
        Returns: string
      }
      rental_surge_factor: {
        Args: {
          p_category: string
          p_city_id: string
          p_price: string
          p_subcategory: string
        }
        Returns: number
      }
      rental_surged: {
        Args: { p_factor: number; p_paise: number }
        Returns: number
      }
      rental_wait: {
        Args: {
          p_request: Database["public"]["Tables"]["rental_requests"]["Row"]
        }
        Returns: Database["public"]["CompositeTypes"]["deal_wait"]
        SetofOptions: {
          from: "rental_requests"
          to: "deal_wait"
          isOneToOne: true
          isSetofReturn: false
        }
      }
      rentals_admin_delete_item: { Args: { p_item_id: string }; Returns: Json }
      rentals_admin_resolve_dispute: {
        Args: {
          p_dispute_id: string
          p_outcome: string
          p_resolution_note?: string | null
        }
        Returns: Json
      }
      rentals_browse: {
        Args: {
          p_available_now?: boolean | null
          p_category?: string | null
          p_city_id: string
          p_limit?: number | null
          p_max_price_paise?: number | null
          p_neighborhood_id?: string | null
          p_offset?: number | null
          p_search?: string | null
        }
        Returns: {
          active_until: string | null
          address_fuzzy_lat: number | null
          address_fuzzy_lng: number | null
          availability_state: string | null
          avg_rating: number | null
          category: string | null
          city_id: string | null
          condition: string | null
          created_at: string | null
          effective_price_paise: number | null
          effective_pricing_unit: string | null
          expected_free_on: string | null
          id: string | null
          is_active: boolean | null
          is_available_now: boolean | null
          is_live: boolean | null
          listing_kind: string | null
          listing_scope: string | null
          neighborhood_id: string | null
          owner_id: string | null
          owner_verified: boolean | null
          photos: string[] | null
          price_max_paise: number | null
          price_min_paise: number | null
          price_per_day_paise: number | null
          price_per_period_paise: number | null
          pricing_unit: string | null
          rent_type: string | null
          security_deposit_paise: number | null
          specifications: Json | null
          status: string | null
          subcategory: string | null
          title: string | null
          unavailable_reason: string | null
          units_available: number | null
          units_occupied: number | null
          units_total: number | null
        }[]
        SetofOptions: {
          from: "*"
          to: "v_rental_items_card"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      rentals_category_schema: {
        Args: { p_category: string; p_subcategory?: string | null }
        Returns: Json
      }
      rentals_check_unlock: { Args: { p_item_id: string }; Returns: Json }
      rentals_confirm_cash_deposit: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_confirm_cash_rent: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_create_item: {
        Args: {
          p_category: string
          p_city_id: string
          p_description_text?: string | null
          p_duration_months?: number | null
          p_form_key?: string | null
          p_max_fee_nc?: number | null
          p_neighborhood_id?: string | null
          p_photos: string[]
          p_price_per_day_paise: number
          p_security_deposit_paise?: number | null
          p_specifications?: Json | null
          p_subcategory?: string | null
          p_title: string
        }
        Returns: Json
      }
      rentals_create_item_v2: {
        Args: {
          p_category: string
          p_city_id: string
          p_condition?: string | null
          p_deposit_mode?: string | null
          p_description_text?: string | null
          p_duration_months?: number | null
          p_form_key?: string | null
          p_lat?: number | null
          p_listing_kind?: string | null
          p_listing_scope?: string | null
          p_lng?: number | null
          p_max_fee_nc?: number | null
          p_neighborhood_id?: string | null
          p_payment_mode?: string | null
          p_photos: string[]
          p_pickup_location?: string | null
          p_price_per_day_paise: number
          p_price_per_period_paise?: number | null
          p_pricing_unit?: string | null
          p_security_deposit_paise?: number | null
          p_specifications?: Json | null
          p_subcategory?: string | null
          p_terms_text?: string | null
          p_title: string
          p_units?: Json | null
          p_units_total?: number | null
        }
        Returns: Json
      }
      rentals_edit_item: {
        Args: {
          p_deposit_mode?: string | null
          p_item_id: string
          p_lat?: number | null
          p_lng?: number | null
          p_moves_pin?: boolean | null
          p_neighborhood_id?: string | null
          p_payment_mode?: string | null
          p_pickup_location?: string | null
          p_price_per_day_paise?: number | null
          p_security_deposit_paise?: number | null
          p_specifications?: Json | null
          p_terms_text?: string | null
        }
        Returns: Json
      }
      rentals_file_dispute: {
        Args: {
          p_description: string
          p_evidence_urls?: string[] | null
          p_max_fee_nc?: number | null
          p_reason: string
          p_request_id: string
        }
        Returns: Json
      }
      rentals_get_full_item: { Args: { p_item_id: string }; Returns: Json }
      rentals_get_publish_price: {
        Args: { p_category: string; p_city_id?: string | null; p_subcategory?: string | null }
        Returns: number
      }
      rentals_get_relist_price: {
        Args: { p_category: string; p_city_id?: string | null; p_subcategory?: string | null }
        Returns: number
      }
      rentals_get_units: { Args: { p_item_id: string }; Returns: Json }
      rentals_get_unlock_price: {
        Args: {
          p_category?: string | null
          p_city_id?: string | null
          p_item_id?: string | null
          p_subcategory?: string | null
        }
        Returns: number
      }
      rentals_item_detail: { Args: { p_item_id: string }; Returns: Json }
      rentals_item_set_units: {
        Args: { p_item_id: string; p_occupied?: number | null; p_total: number }
        Returns: Json
      }
      rentals_moderator_vote_dispute: {
        Args: { p_dispute_id: string; p_notes?: string | null; p_vote: string }
        Returns: Json
      }
      rentals_my_counts: { Args: Record<PropertyKey, never>; Returns: Json }
      rentals_my_items: { Args: Record<PropertyKey, never>; Returns: Json }
      rentals_my_saved: {
        Args: Record<PropertyKey, never>
        Returns: {
          photo: string
          rental_id: string
          save_id: string
          saved_at: string
          state: string
          title: string
        }[]
      }
      rentals_post_flow: {
        Args: {
          p_amount_credits: number
          p_flow_kind: string
          p_idempotency_key: string
          p_item_id: string
          p_meta?: Json | null
          p_payee_user_id: string
          p_payer_user_id: string
          p_request_id: string
        }
        Returns: string
      }
      rentals_rate_person: {
        Args: { p_comment?: string | null; p_request_id: string; p_score: number }
        Returns: Json
      }
      rentals_rate_product: {
        Args: {
          p_accuracy?: number | null
          p_cleanliness?: number | null
          p_comment?: string | null
          p_condition?: number | null
          p_request_id: string
          p_value?: number | null
        }
        Returns: Json
      }
      rentals_reconcile_admin_buckets: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      rentals_relist_item: {
        Args: {
          p_duration_months?: number | null
          p_item_id: string
          p_max_fee_nc?: number | null
        }
        Returns: Json
      }
      rentals_request_accept_agreement: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_accept_offer: {
        Args: { p_request_id: string; p_seen_total_paise?: number | null }
        Returns: Json
      }
      rentals_request_ack_rent_release: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_activate: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_assign_unit: {
        Args: { p_request_id: string; p_unit_ref: string }
        Returns: Json
      }
      rentals_request_cancel: {
        Args: { p_reason?: string | null; p_request_id: string }
        Returns: Json
      }
      rentals_request_complete: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_confirm_cash_received: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_confirm_return: {
        Args: { p_condition_note?: string | null; p_request_id: string }
        Returns: Json
      }
      rentals_request_confirm_visit: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_create: {
        Args: {
          p_end_date: string
          p_item_id: string
          p_note?: string | null
          p_start_date: string
        }
        Returns: Json
      }
      rentals_request_create_v2: {
        Args: {
          p_end_date?: string | null
          p_item_id: string
          p_note?: string | null
          p_seen_deposit_paise?: number | null
          p_seen_rent_paise?: number | null
          p_seen_terms?: string | null
          p_start_date?: string | null
          p_unit_id?: string | null
        }
        Returns: Json
      }
      rentals_request_deposit_reminder: {
        Args: { p_note?: string | null; p_request_id: string }
        Returns: Json
      }
      rentals_request_initiate_return: {
        Args: { p_request_id: string; p_return_note?: string | null }
        Returns: Json
      }
      rentals_request_not_over: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_not_yet: { Args: { p_request_id: string }; Returns: Json }
      rentals_request_owner_decide: {
        Args: { p_approve: boolean; p_reason?: string | null; p_request_id: string }
        Returns: Json
      }
      rentals_request_owner_returned_cash: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_pay_deposit: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_request_promise_cash_deposit: {
        Args: { p_note?: string | null; p_request_id: string }
        Returns: Json
      }
      rentals_request_renter_confirmed_cash_return: {
        Args: { p_request_id: string }
        Returns: Json
      }
      rentals_respond_dispute: {
        Args: {
          p_dispute_id: string
          p_evidence_urls?: string[] | null
          p_response_text: string
        }
        Returns: Json
      }
      rentals_send_message: {
        Args: {
          p_attachment_url?: string | null
          p_message: string
          p_message_id?: string | null
          p_message_type?: string | null
          p_request_id: string
        }
        Returns: Json
      }
      rentals_set_availability: {
        Args: {
          p_expected_free_on?: string | null
          p_item_id: string
          p_reason?: string | null
          p_state: string
        }
        Returns: Json
      }
      rentals_unit_set_occupied: {
        Args: { p_occupied: number; p_unit_id: string }
        Returns: Json
      }
      rentals_units_replace: {
        Args: { p_item_id: string; p_units: Json }
        Returns: Json
      }
      rentals_unlist_item: { Args: { p_item_id: string }; Returns: Json }
      rentals_unlock_contact: {
        Args: { p_item_id: string; p_max_fee_nc?: number | null }
        Returns: Json
      }
      rentals_unlock_listing: {
        Args: { p_item_id: string; p_max_fee_nc?: number | null }
        Returns: Json
      }
      rentals_unlock_owner: {
        Args: { p_max_fee_nc?: number | null; p_owner_id: string }
        Returns: Json
      }
      rentals_waitlist_join: {
        Args: { p_item_id: string; p_note?: string | null; p_unit_id?: string | null }
        Returns: Json
      }
      rentals_waitlist_leave: { Args: { p_item_id: string }; Returns: Json }
      report_news_post_v2: {
        Args: {
          p_details?: string | null
          p_post_id: string
          p_reason: string
          p_reporter_id: string
        }
        Returns: Json
      }
      review_stats: {
        Args: { p_module: Database["public"]["Enums"]["item_module"] }
        Returns: {
          correct: number
          decided: number
          month_correct: number
          month_decided: number
          month_total: number
          total: number
        }[]
      }
      reward_program_acknowledge: {
        Args: {
          p_app_version?: string | null
          p_device_meta?: Json | null
          p_source?: string | null
          p_version: number
        }
        Returns: Json
      }
      reward_program_status: { Args: Record<PropertyKey, never>; Returns: Json }
      save_push_token: { Args: { p_token: string }; Returns: undefined }
      save_push_token_v2: {
        Args: {
          p_app_version?: string | null
          p_device_id?: string | null
          p_platform?: string | null
          p_token: string
        }
        Returns: undefined
      }
      social_admin_keep_post: { Args: { p_post_id: string }; Returns: Json }
      social_admin_list: {
        Args: {
          p_anon_only?: boolean | null
          p_city_id?: string | null
          p_limit?: number | null
          p_neighborhood_id?: string | null
          p_offset?: number | null
          p_post_kind?: string | null
          p_search?: string | null
          p_status?: string | null
        }
        Returns: Json
      }
      social_admin_post_detail: { Args: { p_post_id: string }; Returns: Json }
      social_admin_remove_post: {
        Args: {
          p_notify_body?: string | null
          p_notify_title?: string | null
          p_post_id: string
          p_reason: string
          p_seen_stage?: string | null
        }
        Returns: Json
      }
      social_admin_restore_post: { Args: { p_post_id: string }; Returns: Json }
      social_comment_add: {
        Args: { p_body: string; p_parent_id?: string | null; p_post_id: string }
        Returns: Json
      }
      social_comment_toggle_like: {
        Args: { p_comment_id: string; p_liked?: boolean | null }
        Returns: Json
      }
      social_comments_get: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_post_id: string }
        Returns: Json
      }
      social_feed_get: {
        Args: { p_city_id: string; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      social_post_create: {
        Args: {
          p_ack?: boolean | null
          p_ack_version?: string | null
          p_audience?: string | null
          p_body: string
          p_city_id?: string | null
          p_form_key?: string | null
          p_is_anonymous?: boolean | null
          p_media?: Json | null
          p_neighborhood_id?: string | null
          p_post_kind?: string | null
        }
        Returns: Json
      }
      social_post_report: {
        Args: { p_details?: string | null; p_post_id: string; p_reason: string }
        Returns: Json
      }
      social_post_share: {
        Args: { p_channel?: string | null; p_post_id: string }
        Returns: Json
      }
      social_post_toggle_like: {
        Args: { p_liked?: boolean | null; p_post_id: string }
        Returns: Json
      }
      staff_fraud_case_detail: { Args: { p_case_id: string }; Returns: Json }
      staff_fraud_case_list: {
        Args: {
          p_city_id?: string | null
          p_limit?: number | null
          p_offset?: number | null
          p_status?: string | null
        }
        Returns: Json
      }
      state: {
        Args: { "": Database["public"]["Tables"]["cities"]["Row"] }
        Returns: {
          error: true
        } & "the function public.state with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
      }
      suggest_content_tags: {
        Args: {
          p_category_id?: string | null
          p_city_id?: string | null
          p_exclude?: string[] | null
          p_limit?: number | null
          p_module: string
          p_query?: string | null
        }
        Returns: {
          tag: string
        }[]
      }
      support_ticket_create: {
        Args: {
          p_attachment_urls?: string[] | null
          p_category?: string | null
          p_city_id?: string | null
          p_email: string
          p_from_app?: boolean | null
          p_message: string
          p_name: string
          p_phone?: string | null
          p_subject: string
          p_video_url?: string | null
        }
        Returns: Json
      }
      task_enroll: { Args: { p_campaign_id: string }; Returns: Json }
      task_leave: { Args: { p_campaign_id: string }; Returns: Json }
      task_list_open_campaigns: {
        Args: { p_audience?: string | null; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      task_missed_campaigns: {
        Args: { p_audience?: string | null; p_limit?: number | null; p_offset?: number | null }
        Returns: Json
      }
      task_my_enrollments: {
        Args: {
          p_audience?: string | null
          p_filter?: string | null
          p_limit?: number | null
          p_offset?: number | null
        }
        Returns: Json
      }
      task_my_scorecard: { Args: Record<PropertyKey, never>; Returns: Json }
      task_my_submissions: { Args: { p_campaign_id: string }; Returns: Json }
      task_submit_unit: {
        Args: {
          p_campaign_id: string
          p_entry_id?: string | null
          p_entry_table?: string | null
          p_note?: string | null
          p_proof?: Json | null
        }
        Returns: Json
      }
      toggle_news_comment_like: {
        Args: { p_comment_id: string; p_liked?: boolean | null; p_user_id: string }
        Returns: Json
      }
      toggle_news_like: {
        Args: { p_liked?: boolean | null; p_post_id: string; p_user_id: string }
        Returns: Json
      }
      track_event: {
        Args: {
          p_city_id?: string | null
          p_device_id?: string | null
          p_event_type: string
          p_module?: string | null
          p_neighborhood_id?: string | null
          p_payload?: Json | null
          p_session_id?: string | null
        }
        Returns: undefined
      }
      unlock_discover_place: {
        Args: { p_max_fee_nc?: number | null; p_place_id: string }
        Returns: Json
      }
      update_support_ticket: {
        Args: {
          p_admin_notes?: string | null
          p_assigned_to?: string | null
          p_id: string
          p_seen_stage?: string | null
          p_status?: string | null
        }
        Returns: undefined
      }
      user_ack_disclaimer: {
        Args: {
          p_device?: Json | null
          p_module: string
          p_role?: string | null
          p_step: string
          p_version: number
        }
        Returns: undefined
      }
      user_activity_counts: { Args: { p_user_id: string }; Returns: Json }
      user_apply_moderator: {
        Args: {
          p_aadhar_number: string
          p_account_holder_name: string
          p_account_number: string
          p_address_line1: string
          p_address_line2: string
          p_address_line3: string
          p_bank_name: string
          p_consent: boolean
          p_device_meta?: Json | null
          p_email: string
          p_first_name: string
          p_ifsc: string
          p_last_name: string
          p_mobile: string
          p_pan_number: string
          p_passport_photo_url: string
          p_selfie_url: string
        }
        Returns: Json
      }
      user_get_lifetime_earnings_ledger: {
        Args: { p_max_months?: number | null; p_user_id?: string | null }
        Returns: Json
      }
      user_get_my_level2_latest_request: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      user_get_my_moderator_application: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      user_get_my_pan_status: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      user_get_offers_for_me: {
        Args: { p_city_id?: string | null; p_limit?: number | null }
        Returns: Json
      }
      user_has_acked_disclaimer: {
        Args: { p_module: string; p_step: string; p_version: number }
        Returns: boolean
      }
      user_mark_email_verified: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      user_mark_phone_verified: {
        Args: { p_phone_e164: string }
        Returns: Json
      }
      user_save_level1: {
        Args: {
          p_address_line1: string
          p_address_line2: string
          p_address_line3: string
          p_first_name: string
          p_last_name: string
          p_middle_name: string
          p_phone_e164: string
          p_pincode: string
          p_username: string
        }
        Returns: Json
      }
      user_submit_level2_request: {
        Args: {
          p_consent: boolean
          p_device_meta?: Json | null
          p_doc1_image_url: string
          p_doc1_number: string
          p_doc1_type: string
          p_selfie_image_url: string
        }
        Returns: Json
      }
      user_submit_pan_verification: {
        Args: {
          p_consent: boolean
          p_device_meta?: Json | null
          p_pan_image_url: string
          p_pan_number: string
          p_selfie_image_url: string
        }
        Returns: Json
      }
      wallet_get_my_totals: {
        Args: { p_before?: string | null; p_since?: string | null }
        Returns: {
          credit: number
          debit: number
        }[]
      }
      wallet_get_my_wallets: {
        Args: Record<PropertyKey, never>
        Returns: {
          balance_paise: number
          currency: string
          is_frozen: boolean
          wallet_id: string
        }[]
      }
      weight_now: {
        Args: { "": Database["public"]["Tables"]["user_interests"]["Row"] }
        Returns: {
          error: true
        } & "the function public.weight_now with parameter or with a single unnamed json/jsonb parameter, but no matches were found in the schema cache"
      }
      write_key: { Args: Record<PropertyKey, never>; Returns: string }
    }
    Enums: {
      fee_side: "unlock" | "list" | "apply" | "report" | "bridge_unlock"
      item_kind:
        | "item"
        | "comment"
        | "correction"
        | "report"
        | "rating"
        | "profile"
        | "chat"
      item_module:
        | "discover"
        | "market"
        | "rentals"
        | "jobs"
        | "events"
        | "news"
    }
    CompositeTypes: {
      chat_message: {
        id: string | null
        thread_id: string | null
        sender_id: string | null
        body: string | null
        is_typed: boolean | null
        is_voice: boolean | null
        is_gone: boolean | null
        reactions: Json | null
        created_at: string | null
      }
      chat_seat: {
        thread_id: string | null
        partner_id: string | null
        may_read: boolean | null
        partner_may_read: boolean | null
        is_closed: boolean | null
        is_agreed: boolean | null
        is_deletable: boolean | null
      }
      chat_thread: {
        id: string | null
        person_a: string | null
        person_b: string | null
        a_may_read: boolean | null
        b_may_read: boolean | null
        is_closed: boolean | null
        is_agreed: boolean | null
        is_deletable: boolean | null
        a_has_joined: boolean | null
        b_has_joined: boolean | null
        topic: string | null
        topic_hi: string | null
        listed_id: string | null
        listed_at: string | null
        facts: Json | null
      }
      deal_wait: {
        step: string | null
        ends_at: string | null
      }
    }
  }
}

type DatabaseWithoutInternals = Omit<Database, "__InternalSupabase">

type DefaultSchema = DatabaseWithoutInternals[Extract<keyof Database, "public">]

export type Tables<
  DefaultSchemaTableNameOrOptions extends
    | keyof (DefaultSchema["Tables"] & DefaultSchema["Views"])
    | { schema: keyof DatabaseWithoutInternals },
  TableName extends (DefaultSchemaTableNameOrOptions extends {
    schema: keyof DatabaseWithoutInternals
  }
    ? keyof (DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Tables"] &
        DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Views"])
    : never) = never,
> = DefaultSchemaTableNameOrOptions extends {
  schema: keyof DatabaseWithoutInternals
}
  ? (DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Tables"] &
      DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Views"])[TableName] extends {
      Row: infer R
    }
    ? R
    : never
  : DefaultSchemaTableNameOrOptions extends keyof (DefaultSchema["Tables"] &
        DefaultSchema["Views"])
    ? (DefaultSchema["Tables"] &
        DefaultSchema["Views"])[DefaultSchemaTableNameOrOptions] extends {
        Row: infer R
      }
      ? R
      : never
    : never

export type TablesInsert<
  DefaultSchemaTableNameOrOptions extends
    | keyof DefaultSchema["Tables"]
    | { schema: keyof DatabaseWithoutInternals },
  TableName extends (DefaultSchemaTableNameOrOptions extends {
    schema: keyof DatabaseWithoutInternals
  }
    ? keyof DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Tables"]
    : never) = never,
> = DefaultSchemaTableNameOrOptions extends {
  schema: keyof DatabaseWithoutInternals
}
  ? DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Tables"][TableName] extends {
      Insert: infer I
    }
    ? I
    : never
  : DefaultSchemaTableNameOrOptions extends keyof DefaultSchema["Tables"]
    ? DefaultSchema["Tables"][DefaultSchemaTableNameOrOptions] extends {
        Insert: infer I
      }
      ? I
      : never
    : never

export type TablesUpdate<
  DefaultSchemaTableNameOrOptions extends
    | keyof DefaultSchema["Tables"]
    | { schema: keyof DatabaseWithoutInternals },
  TableName extends (DefaultSchemaTableNameOrOptions extends {
    schema: keyof DatabaseWithoutInternals
  }
    ? keyof DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Tables"]
    : never) = never,
> = DefaultSchemaTableNameOrOptions extends {
  schema: keyof DatabaseWithoutInternals
}
  ? DatabaseWithoutInternals[DefaultSchemaTableNameOrOptions["schema"]]["Tables"][TableName] extends {
      Update: infer U
    }
    ? U
    : never
  : DefaultSchemaTableNameOrOptions extends keyof DefaultSchema["Tables"]
    ? DefaultSchema["Tables"][DefaultSchemaTableNameOrOptions] extends {
        Update: infer U
      }
      ? U
      : never
    : never

export type Enums<
  DefaultSchemaEnumNameOrOptions extends
    | keyof DefaultSchema["Enums"]
    | { schema: keyof DatabaseWithoutInternals },
  EnumName extends (DefaultSchemaEnumNameOrOptions extends {
    schema: keyof DatabaseWithoutInternals
  }
    ? keyof DatabaseWithoutInternals[DefaultSchemaEnumNameOrOptions["schema"]]["Enums"]
    : never) = never,
> = DefaultSchemaEnumNameOrOptions extends {
  schema: keyof DatabaseWithoutInternals
}
  ? DatabaseWithoutInternals[DefaultSchemaEnumNameOrOptions["schema"]]["Enums"][EnumName]
  : DefaultSchemaEnumNameOrOptions extends keyof DefaultSchema["Enums"]
    ? DefaultSchema["Enums"][DefaultSchemaEnumNameOrOptions]
    : never

export type CompositeTypes<
  PublicCompositeTypeNameOrOptions extends
    | keyof DefaultSchema["CompositeTypes"]
    | { schema: keyof DatabaseWithoutInternals },
  CompositeTypeName extends (PublicCompositeTypeNameOrOptions extends {
    schema: keyof DatabaseWithoutInternals
  }
    ? keyof DatabaseWithoutInternals[PublicCompositeTypeNameOrOptions["schema"]]["CompositeTypes"]
    : never) = never,
> = PublicCompositeTypeNameOrOptions extends {
  schema: keyof DatabaseWithoutInternals
}
  ? DatabaseWithoutInternals[PublicCompositeTypeNameOrOptions["schema"]]["CompositeTypes"][CompositeTypeName]
  : PublicCompositeTypeNameOrOptions extends keyof DefaultSchema["CompositeTypes"]
    ? DefaultSchema["CompositeTypes"][PublicCompositeTypeNameOrOptions]
    : never

export const Constants = {
  public: {
    Enums: {
      fee_side: ["unlock", "list", "apply", "report", "bridge_unlock"],
      item_kind: [
        "item",
        "comment",
        "correction",
        "report",
        "rating",
        "profile",
        "chat",
      ],
      item_module: ["discover", "market", "rentals", "jobs", "events", "news"],
    },
  },
} as const
