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
          reason: string | null
          requested_at: string
          scheduled_deletion_at: string
          status: string
          user_id: string
        }
        Insert: {
          reason?: string | null
          requested_at?: string
          scheduled_deletion_at?: string
          status?: string
          user_id?: string
        }
        Update: {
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "account_deletion_requests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      account_recovery_requests: {
        Row: {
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
        }
        Insert: {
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
        }
        Update: {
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
        }
        Relationships: [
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "audit_log_actor_id_fkey"
            columns: ["actor_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_deletions_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_findings_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_hidden_messages_hidden_by_fkey"
            columns: ["hidden_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_notes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_reports_reported_id_fkey"
            columns: ["reported_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "chat_thread_state_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
        }
        Relationships: [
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_posts_author_id_fkey"
            columns: ["author_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_news_votes_voter_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      city_pools: {
        Row: {
          city_id: string
          created_at: string
          distributed_at: string | null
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
          created_at?: string
          distributed_at?: string | null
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
          created_at?: string
          distributed_at?: string | null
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "consent_records_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      countries: {
        Row: {
          created_at: string
          id: string
          iso2: string | null
          name: string
        }
        Insert: {
          created_at?: string
          id: string
          iso2?: string | null
          name: string
        }
        Update: {
          created_at?: string
          id?: string
          iso2?: string | null
          name?: string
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "disclaimer_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
        }
        Insert: {
          city_id: string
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
        }
        Update: {
          city_id?: string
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_corrections_corrector_id_fkey"
            columns: ["corrector_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "discover_views_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_comment_likes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
        }
        Relationships: [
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
      event_occurrences: {
        Row: {
          ends_at: string | null
          event_id: string
          starts_at: string
        }
        Insert: {
          ends_at?: string | null
          event_id: string
          starts_at: string
        }
        Update: {
          ends_at?: string | null
          event_id?: string
          starts_at?: string
        }
        Relationships: [
          {
            foreignKeyName: "event_occurrences_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "city_events"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_occurrences_event_id_fkey"
            columns: ["event_id"]
            isOneToOne: false
            referencedRelation: "events"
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_preferences_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "event_rsvps_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "first_seen_screens_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_conversations_user_a_fkey"
            columns: ["user_a"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friend_messages_sender_id_fkey"
            columns: ["sender_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "friendships_addressee_id_fkey"
            columns: ["addressee_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
          tx_id?: string | null
          user_id?: string
        }
        Relationships: [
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
            referencedRelation: "profiles"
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "kyc_attempts_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "moderator_applications_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
        }
        Relationships: [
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "neighborhood_requests_created_by_fkey"
            columns: ["created_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
        }
        Insert: {
          city_id: string
          created_at?: string
          id: string
          is_active?: boolean
          name: string
        }
        Update: {
          city_id?: string
          created_at?: string
          id?: string
          is_active?: boolean
          name?: string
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_open_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notification_prefs_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      notifications: {
        Row: {
          action_data: Json | null
          body: string
          category: string
          created_at: string
          deep_link: string | null
          group_key: string | null
          id: string
          is_critical: boolean
          is_read: boolean
          priority: string
          read_at: string | null
          repeat_key: string | null
          title: string
          translations: Json | null
          type: string
          user_id: string
        }
        Insert: {
          action_data?: Json | null
          body: string
          category: string
          created_at?: string
          deep_link?: string | null
          group_key?: string | null
          id?: string
          is_critical?: boolean
          is_read?: boolean
          priority?: string
          read_at?: string | null
          repeat_key?: string | null
          title: string
          translations?: Json | null
          type: string
          user_id: string
        }
        Update: {
          action_data?: Json | null
          body?: string
          category?: string
          created_at?: string
          deep_link?: string | null
          group_key?: string | null
          id?: string
          is_critical?: boolean
          is_read?: boolean
          priority?: string
          read_at?: string | null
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "notifications_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      pool_shares: {
        Row: {
          amount_paise: number
          city_id: string
          id: string
          month_key: string
          paid_at: string | null
          points: number
          user_id: string | null
        }
        Insert: {
          amount_paise: number
          city_id: string
          id?: string
          month_key: string
          paid_at?: string | null
          points: number
          user_id?: string | null
        }
        Update: {
          amount_paise?: number
          city_id?: string
          id?: string
          month_key?: string
          paid_at?: string | null
          points?: number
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "pool_shares_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "profile_views_viewed_id_fkey"
            columns: ["viewed_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      profiles: {
        Row: {
          aadhaar_verified_at: string | null
          address_verified_at: string | null
          avatar_url: string | null
          created_at: string
          current_city_id: string | null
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
          is_online: boolean
          last_seen_at: string | null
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
          current_city_id?: string | null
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
          is_online?: boolean
          last_seen_at?: string | null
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
          current_city_id?: string | null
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
          is_online?: boolean
          last_seen_at?: string | null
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "reward_program_acks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "standing_changes_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_events_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_settings_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: true
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "verification_level2_requests_decided_by_fkey"
            columns: ["decided_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
          user_id: string | null
        }
        Insert: {
          balance_paise?: number
          created_at?: string
          currency: string
          id?: string
          is_frozen?: boolean
          system_key?: string | null
          user_id?: string | null
        }
        Update: {
          balance_paise?: number
          created_at?: string
          currency?: string
          id?: string
          is_frozen?: boolean
          system_key?: string | null
          user_id?: string | null
        }
        Relationships: [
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
    }
    Views: {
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_decided_by_fkey"
            columns: ["reviewed_by"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
          category_data: Json | null
          category_id: string | null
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
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reports_reporter_id_fkey"
            columns: ["reporter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_unlocks_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "contribution_points_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      event_enrichments: {
        Row: {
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
            event_end_date: string | null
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
            is_multiday: boolean | null
            last_occurrence_end: string | null
            latitude: number | null
            listing_fee_paid: number | null
            longitude: number | null
            neighborhood_id: string | null
            neighborhood_name: string | null
            occurrence_count: number | null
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "user_interests_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["voter_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
          },
        ]
      }
      event_reports: {
        Row: {
          admin_note: string | null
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
            event_end_date: string | null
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
            is_multiday: boolean | null
            last_occurrence_end: string | null
            latitude: number | null
            listing_fee_paid: number | null
            longitude: number | null
            neighborhood_id: string | null
            neighborhood_name: string | null
            occurrence_count: number | null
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
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_reviews_reviewer_id_fkey"
            columns: ["reviewer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "item_saves_user_id_fkey"
            columns: ["user_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
          event_end_date: string | null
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
          is_multiday: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          occurrence_count: number | null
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
          event_occurrences: {
            ends_at: string | null
            event_id: string
            starts_at: string
          } | null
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
            referencedRelation: "my_profile"
            referencedColumns: ["id"]
          },
          {
            foreignKeyName: "city_events_pioneer_id_fkey"
            columns: ["pioneer_id"]
            isOneToOne: false
            referencedRelation: "profiles"
            referencedColumns: ["id"]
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
      admin_decide_level2_request: {
        Args: { p_approve: boolean; p_note?: string | null; p_request_id: string }
        Returns: Json
      }
      admin_decide_moderator_application: {
        Args: {
          p_application_id: string
          p_decision: string
          p_salary_monthly_rupees?: number | null
        }
        Returns: Json
      }
      admin_decide_pan_request: {
        Args: { p_approve: boolean; p_note?: string | null; p_request_id: string }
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
      admin_earning_distribute_inr: {
        Args: { p_city_id: string; p_month_key?: string | null }
        Returns: Json
      }
      admin_earning_pool_status: {
        Args: { p_city_id: string; p_month_key?: string | null }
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
        }
        Returns: Json
      }
      admin_event_penalize: {
        Args: {
          p_event_id: string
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
      admin_get_wallet_balances: {
        Args: { p_user_ids: string[] }
        Returns: {
          balance_nc: number
          user_id: string
        }[]
      }
      admin_inr_withdraw_decide: {
        Args: { p_action: string; p_note?: string | null; p_request_id: string }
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
      admin_list_moderator_applications: {
        Args: {
          p_city_id?: string | null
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
      admin_moderate_news_post: {
        Args: {
          p_action: string
          p_admin_id: string
          p_note?: string | null
          p_post_id: string
          p_reason?: string | null
        }
        Returns: Json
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
      admin_set_city_pool_inr: {
        Args: { p_city_id: string; p_rupees: number }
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
      app_version_policy: { Args: { p_platform: string }; Returns: Json }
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
      chat_partner_trust: { Args: { p_user: string }; Returns: Json }
      chat_presence_ping: { Args: { p_online?: boolean | null }; Returns: undefined }
      chat_react_message: {
        Args: { p_emoji: string; p_message_id: string; p_module: string }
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
      discover_cancel_subscription: {
        Args: { p_place_id: string }
        Returns: Json
      }
      discover_cast_vote: {
        Args: { p_place_id: string; p_reason?: string | null; p_vote: string }
        Returns: Json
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
          p_email?: string | null
          p_fee_details?: string | null
          p_form_key?: string | null
          p_geo_lat?: number | null
          p_geo_lng?: number | null
          p_is_24_7?: boolean | null
          p_long_description?: string | null
          p_neighborhood_id?: string | null
          p_operating_hours?: Json | null
          p_owner_name?: string | null
          p_photos?: string[] | null
          p_place_name: string
          p_poster_lat?: number | null
          p_poster_lng?: number | null
          p_price_range?: string | null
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
          category_data: Json | null
          category_id: string | null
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
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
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
          category_data: Json | null
          category_id: string | null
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
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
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
          category_data: Json | null
          category_id: string | null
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
          id: string | null
          is_24_7: boolean | null
          is_admin_post: boolean | null
          is_currently_open: boolean | null
          is_flagged: boolean | null
          is_live: boolean | null
          is_moderator_post: boolean | null
          is_open_now: boolean | null
          last_payment_at: string | null
          long_description: string | null
          neighborhood_id: string | null
          operating_hours: Json | null
          owner_name: string | null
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
      discover_renew_subscription: {
        Args: { p_place_id: string }
        Returns: Json
      }
      discover_report_place: {
        Args: { p_details?: string | null; p_place_id: string; p_reason: string }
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
          event_end_date: string | null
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
          is_multiday: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          occurrence_count: number | null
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
          event_end_date: string | null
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
          is_multiday: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          occurrence_count: number | null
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
          event_end_date: string | null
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
          is_multiday: boolean | null
          last_occurrence_end: string | null
          latitude: number | null
          listing_fee_paid: number | null
          longitude: number | null
          neighborhood_id: string | null
          neighborhood_name: string | null
          occurrence_count: number | null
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
      event_mod_vote_enrichment: {
        Args: { p_enrichment_id: string; p_reason?: string | null; p_vote: string }
        Returns: Json
      }
      event_mod_vote_report: {
        Args: { p_event_id: string; p_reason?: string | null; p_vote: string }
        Returns: Json
      }
      event_occurrences: {
        Args: { "": Database["public"]["Views"]["events"]["Row"] }
        Returns: {
          ends_at: string | null
          event_id: string
          starts_at: string
        }[]
        SetofOptions: {
          from: "events"
          to: "event_occurrences"
          isOneToOne: false
          isSetofReturn: true
        }
      }
      event_owner_fee_quote: { Args: { p_city_id?: string | null }; Returns: Json }
      event_owner_post_fee: {
        Args: { p_category_id: string; p_city_id?: string | null }
        Returns: number
      }
      event_record_view: { Args: { p_event_id: string }; Returns: Json }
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
        Args: { p_comment_id: string }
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
              event_end_date: string | null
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
              is_multiday: boolean | null
              last_occurrence_end: string | null
              latitude: number | null
              listing_fee_paid: number | null
              longitude: number | null
              neighborhood_id: string | null
              neighborhood_name: string | null
              occurrence_count: number | null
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
              event_end_date: string | null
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
              is_multiday: boolean | null
              last_occurrence_end: string | null
              latitude: number | null
              listing_fee_paid: number | null
              longitude: number | null
              neighborhood_id: string | null
              neighborhood_name: string | null
              occurrence_count: number | null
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
      hire_get_pending_urgent_alerts: {
        Args: Record<PropertyKey, never>
        Returns: Json
      }
      hire_mark_urgent_seen: {
        Args: { p_alert_id: string }
        Returns: undefined
      }
      hire_respond_urgent_alert: {
        Args: { p_action: string; p_alert_id: string; p_callback_at?: string | null }
        Returns: Json
      }
      india_day: { Args: { p_at?: string | null }; Returns: string }
      india_day_start: { Args: { p_at?: string | null }; Returns: string }
      india_month: { Args: { p_at?: string | null }; Returns: string }
      india_month_start: { Args: { p_at?: string | null }; Returns: string }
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
      is_held_identity_photo: { Args: { p_path: string }; Returns: boolean }
      is_moderator: { Args: { p_city_id?: string | null }; Returns: boolean }
      is_open_at: {
        Args: { p_hours: Json; p_moment: string }
        Returns: boolean
      }
      item_my_saved_ids: {
        Args: { p_module: Database["public"]["Enums"]["item_module"] }
        Returns: string[]
      }
      item_my_saved_jobs: {
        Args: Record<PropertyKey, never>
        Returns: {
          card_id: string
          status: string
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
      list_bank_master: { Args: Record<PropertyKey, never>; Returns: Json }
      may_act: {
        Args: { p_level?: number | null; p_module?: string | null }
        Returns: boolean
      }
      may_read_event_thread: {
        Args: { p_event_id: string; p_thread_id: string }
        Returns: boolean
      }
      may_send_voice: {
        Args: { p_module: string; p_thread_id: string }
        Returns: boolean
      }
      moderated_city: { Args: Record<PropertyKey, never>; Returns: string }
      moderator_activity_summary: { Args: { p_days?: number | null }; Returns: Json }
      moderator_decide_level2_request: {
        Args: { p_approve: boolean; p_note?: string | null; p_request_id: string }
        Returns: Json
      }
      moderator_list_level2_requests: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_status?: string | null }
        Returns: Json
      }
      moderator_list_pan_requests: {
        Args: { p_limit?: number | null; p_offset?: number | null; p_status?: string | null }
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
          p_category?: string | null
          p_lang?: string | null
          p_limit?: number | null
          p_offset?: number | null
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
      notifications_mark_read: {
        Args: { p_notification_ids: string[] }
        Returns: undefined
      }
      notifications_status: { Args: Record<PropertyKey, never>; Returns: Json }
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
      quiz_save_home_neighborhood: {
        Args: { p_neighborhood_id: string }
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
          month_correct: number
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
      toggle_news_like: {
        Args: { p_post_id: string; p_user_id: string }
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
        | "rentals"
        | "market"
        | "events"
        | "discover"
        | "news"
        | "jobs"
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
      item_module: ["rentals", "market", "events", "discover", "news", "jobs"],
    },
  },
} as const
