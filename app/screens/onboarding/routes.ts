import type { NumberTakenDetails } from '@protocol';

interface SentCode {
  /** In the stored form: a plus sign, the dial code and the digits. */
  phoneNumber: string;
  country?: string;
}

declare module '@/navigation/routes' {
  interface DeclaredRoutes {
    VerifyPhone: SentCode & { newUser?: boolean; tempUserId?: string };
    Name: unknown;
    Email: unknown;
    Location: unknown;
    Terms: unknown;
    Tracking: unknown;
    Notification: unknown;
    NewPhone: unknown;
    NewPhoneVerify: SentCode;
    ExistingUser: { user: NumberTakenDetails['existingUser'] };
    NewTerms: unknown;
  }
}
