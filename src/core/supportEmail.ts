export const supportEmail = process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'support@zorvani.example';
