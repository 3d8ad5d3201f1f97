namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class piggy_bank
    {
        public class log_purchase : Endpoint
        {
            public override string Url => "piggy_bank/log_purchase";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? status, int currentValue, int secondsRemaining,
                string? expireTime, string? id, string? groupId) => Posting<PostResponse>(new()
            {
                { "tuid", tuid },
                { "status", status },
                { "currentValue", currentValue },
                { "secondsRemaining", secondsRemaining },
                { "expireTime", expireTime },
                { "id", id },
                { "groupId", groupId },
            });

            public class PostResponse
            {
                public string? error;
            }
        }
    }
}
