import type { CustomFieldConfig, GroupFeature, UploadedImage, Verification } from '@protocol';

export interface StoredOrganisation {
  _id: string;
  name: string;
  avatar: UploadedImage | null;
  enabledFeatures: GroupFeature[];
  enabledVerifications: Verification[];
  isPublic: boolean;
  /** Its own list of people. The admins of its units belong to it without being here. */
  userIds: string[];
}

export interface StoredUnit {
  _id: string;
  createdAt: Date;
  accountIds: string[];
  name: string;
  description: string;
  avatar: UploadedImage | null;
  coverImage: UploadedImage | null;
  /** `version` is a new random text at every change: the app never asks twice about one. */
  terms: { text: string; required: boolean; version: string; changedAt: Date } | null;
  hideMembersList: boolean;
  customFieldConfigs: CustomFieldConfig[];
}

export interface StoredUnitMembership {
  _id: string;
  teamId: string;
  userId: string;
  isAdmin: boolean;
  joinedAt: Date;
  acceptedAgreementVersion: string | null;
}

export interface StoredTag {
  _id: string;
  createdAt: Date;
  createdBy: string;
  teamId: string;
  label: string;
  userIds: string[];
}
