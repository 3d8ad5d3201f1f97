namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class piggy_bank
    {
        public class log_purchase : Endpoint
        {
            public override string Url => "piggy_bank/log_purchase";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? status, int currentValue, int secondsRemaining,
                string? expireTime, string? id, string? groupId) =>
                Posting<PostResponse>(new { tuid, status, currentValue, secondsRemaining, expireTime, id, groupId });

            public class PostResponse
            {
                public string? error;
            }
        }
    }
}
