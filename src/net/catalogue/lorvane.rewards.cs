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
                    int expirationDelayMinutes, int limit, int clientTimeZoneOffsetHours, int clientTimeZoneOffsetMinutes) =>
                    Posting<RewardTimelockArrayModel>(new
                {
                    userId, guid, id, childId, whenToUnlock, unlockDateTimeStr, unlockDelayDays, unlockDelayHours, unlockDelayMinutes,
                    whenToExpire, expirationDateTimeStr, expirationDelayDays, expirationDelayHours, expirationDelayMinutes, limit,
                    clientTimeZoneOffsetHours, clientTimeZoneOffsetMinutes,
                });
            }

            public class get_unresolved : Endpoint
            {
                public override string Url => "rewards/timelock/get_unresolved";

                public IEndpointExecutor<RewardTimelockArrayModel> Post(string? userId, int limit) =>
                    Posting<RewardTimelockArrayModel>(new { userId, limit });
            }

            public class resolve : Endpoint
            {
                public override string Url => "rewards/timelock/resolve";

                public IEndpointExecutor<RewardTimelockModel> Post(string? userId, string? timeLockGuid, string requestId = "") =>
                    Posting<RewardTimelockModel>(new { userId, timelockGuid = timeLockGuid, requestId });
            }
        }
    }
}
