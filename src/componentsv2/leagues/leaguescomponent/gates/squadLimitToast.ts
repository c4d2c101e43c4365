export const squadLimitToast = {
  title: 'Maximum Squad Limit Reached',
  description: 'You have already joined with maximum allowed squad.',
  isSuccess: false,
};
