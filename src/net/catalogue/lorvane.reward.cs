namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class reward
    {
        public class claim : Endpoint
        {
            public override string Url => "reward/claim";

            public IEndpointExecutor<IPostResponse> Post(string? userId, string? rewardKey, List<IRewardItem> rewardItems) =>
                new EndpointExecutor<PostResponse, IPostResponse>(this, network, null)
                {
                    requestMethod = RequestMethod.POST,
                    body = PostPayload.Create(userId, rewardKey, rewardItems),
                };

            public class PostPayload
            {
                public string? tuid;
                public string? rewardKey;
                public string? source;
                public List<RewardClaimItem> rewardItems = [];

                public static PostPayload Create(string? userId, string? rewardKey, List<IRewardItem> rewardItems) => new()
                {
                    tuid = userId,
                    rewardKey = rewardKey,
                    source = "deeplink",
                    rewardItems =
                    [
                        .. rewardItems.Select(static item => new RewardClaimItem
                        {
                            type = item.GetRewardType().ToString(), subType = item.GetSubType(), amount = item.GetAmount(),
                        }),
                    ],
                };
            }

            public class RewardClaimItem
            {
                public string? type;
                public string? subType;
                public int amount;
            }

            public interface IPostResponse
            {
                string? messageKey { get; }

                bool DidSucceed();

                bool WasError();

                bool AlreadyClaimed();
            }

            public class PostResponse : IPostResponse
            {
                public string? messageKey { get; set; }

                public bool DidSucceed() => messageKey == "success";

                public bool WasError() => messageKey == "error";

                public bool AlreadyClaimed() => messageKey == "already_claimed";
            }

            public class clearClaims : Endpoint
            {
                public override string Url => "debug/reward/claim/clearClaims";

                public IEndpointExecutor Post(string tuid) => Posting<string>(new { tuid = Validation.CheckString(tuid, nameof(tuid)) });
            }
        }
    }
}
