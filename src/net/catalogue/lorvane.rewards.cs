namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class rewards
    {
        public static class timelock
        {
            public class add : Endpoint
            {
                public override string Url => "rewards/timelock/add";

                public IEndpointExecutor<RewardTimelockArrayModel> Post(string? userId, string? guid, string? id, string? childId,
                    string? whenToUnlock, string? unlockDateTimeStr, int unlockDelayDays, int unlockDelayHours, int unlockDelayMinutes,
                    string? whenToExpire, string? expirationDateTimeStr, int expirationDelayDays, int expirationDelayHours,
                    int expirationDelayMinutes, int limit, int clientTimeZoneOffsetHours,
                    int clientTimeZoneOffsetMinutes) => Posting<RewardTimelockArrayModel>(new()
                {
                    { "userId", userId },
                    { "guid", guid },
                    { "id", id },
                    { "childId", childId },
                    { "whenToUnlock", whenToUnlock },
                    { "unlockDateTimeStr", unlockDateTimeStr },
                    { "unlockDelayDays", unlockDelayDays },
                    { "unlockDelayHours", unlockDelayHours },
                    { "unlockDelayMinutes", unlockDelayMinutes },
                    { "whenToExpire", whenToExpire },
                    { "expirationDateTimeStr", expirationDateTimeStr },
                    { "expirationDelayDays", expirationDelayDays },
                    { "expirationDelayHours", expirationDelayHours },
                    { "expirationDelayMinutes", expirationDelayMinutes },
                    { "limit", limit },
                    { "clientTimeZoneOffsetHours", clientTimeZoneOffsetHours },
                    { "clientTimeZoneOffsetMinutes", clientTimeZoneOffsetMinutes },
                });
            }

            public class get_unresolved : Endpoint
            {
                public override string Url => "rewards/timelock/get_unresolved";

                public IEndpointExecutor<RewardTimelockArrayModel> Post(string? userId, int limit) =>
                    Posting<RewardTimelockArrayModel>(new() { { "userId", userId }, { "limit", limit } });
            }

            public class resolve : Endpoint
            {
                public override string Url => "rewards/timelock/resolve";

                public IEndpointExecutor<RewardTimelockModel> Post(string? userId, string? timeLockGuid) =>
                    Posting<RewardTimelockModel>(new() { { "userId", userId }, { "timelockGuid", timeLockGuid } });
            }
        }
    }
}
