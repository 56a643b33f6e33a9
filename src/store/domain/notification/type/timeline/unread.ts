import type { CoreRoot } from '../../../../core/state';

type Root = CoreRoot & {
  domain: {
    notification: {
      type: {
        timeline: { status: { byUserId: Record<string, { unreadCount?: number } | undefined> } };
      };
    };
  };
};

export const hasUnreadMessage = ({ core, domain }: Root) => {
  const { byUserId } = domain.notification.type.timeline.status;
  return (byUserId[core.user.user.sub]?.unreadCount ?? 0) > 0;
};
