namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class friend_center
    {
        /// <summary>Without an error the server agreed.</summary>
        public abstract class Answer
        {
            public string? error;
        }

        public class change_friendship : Endpoint
        {
            public override string Url => "friend_center/change_friendship";

            public IEndpointExecutor<PostResponse> Post(string? selfTuid, string? targetTuid, FriendshipChange change,
                long clientMsFromEpoch) =>
                Posting<PostResponse>(new { selfTuid, targetTuid, change = change.ToString() });

            public enum FriendshipChange
            {
                Invite,
                Confirm,
                Reject,
                Cancel,
                Remove,
                Block,
            }

            public class PostResponse : Answer;
        }

        public class collect_coin_help : Endpoint
        {
            public override string Url => "friend_center/collect_coin_help";

            public IEndpointExecutor<PostResponse> Post(string selfTuid, string shareConfigId, long clientMsFromEpoch) =>
                Posting<PostResponse>(new
            {
                selfTuid = Validation.CheckString(selfTuid, nameof(selfTuid)),
                shareConfigId = Validation.CheckString(shareConfigId, nameof(shareConfigId)),
            });

            public class PostResponse : Answer;
        }

        public class friendships : Endpoint
        {
            public override string Url => "friend_center/friendships";

            public IEndpointExecutor<AllFriendshipsModel> Get(string? tuid, long? clientMsFromEpoch)
            {
                RegisterImporter<string, FriendshipStatus>(static text => text);
                return Getting<AllFriendshipsModel>(new() { { "tuid", tuid } });
            }
        }

        public static class friend_challenge
        {
            public class challenges : Endpoint
            {
                public override string Url => "friend_center/friend_challenge/challenges";

                public IEndpointExecutor<FriendChallengeResponseModels> Get(string? tuid) =>
                    Getting<FriendChallengeResponseModels>(new() { { "tuid", tuid } });
            }

            public class claim_reward : Endpoint
            {
                public override string Url => "friend_center/friend_challenge/claim_reward_v2";

                public IEndpointExecutor<FriendChallengeResponseModels> Post(string? challengeId, string? streakInstanceId,
                    string? playerId) =>
                    Posting<FriendChallengeResponseModels>(new { challengeId, streakInstanceId, playerId });
            }

            public class create : Endpoint
            {
                public override string Url => "friend_center/friend_challenge/create";

                public IEndpointExecutor<FriendChallengeResponseModels> Post(FriendChallengeServerModel payload) =>
                    Posting<FriendChallengeResponseModels>(payload);
            }

            public class progress : Endpoint
            {
                public override string Url => "friend_center/friend_challenge/progress";

                public IEndpointExecutor<FriendChallengeResponseModels> Post(string? challengeId, string? taskInstanceId,
                    string? playerId, int progress, int wins) =>
                    Posting<FriendChallengeResponseModels>(new { challengeId, taskInstanceId, playerId, progress, wins });
            }

            public class reward_displayed : Endpoint
            {
                public override string Url => "friend_center/friend_challenge/reward_displayed";

                public IEndpointExecutor<FriendChallengeResponseModels> Post(string? challengeId, string? streakInstanceId,
                    string? playerId) =>
                    Posting<FriendChallengeResponseModels>(new { challengeId, streakInstanceId, playerId });
            }

            public class status : Endpoint
            {
                public override string Url => "friend_center/friend_challenge/status";

                public IEndpointExecutor<FriendChallengeResponseModels> Post(string? challengeId, string? friendChallengeStatus,
                    string? tuid) =>
                    Posting<FriendChallengeResponseModels>(new { challengeId, friendChallengeStatus, tuid });
            }
        }

        public class notifications : Endpoint
        {
            public override string Url => "friend_center/notifications";

            public IEndpointExecutor<FriendCenterNotificationsModel> Get(string? tuid, string? shareConfigId, long lastConfirmedClear,
                long lastPendingClear) => Getting<FriendCenterNotificationsModel>(new()
            {
                { "tuid", tuid },
                { "shareConfigId", shareConfigId },
                { "lastConfirmedClear", lastConfirmedClear },
                { "lastPendingClear", lastPendingClear },
            });
        }

        public class profiles : Endpoint
        {
            public override string Url => "friend_center/profiles";

            public IEndpointExecutor<FriendProfilesModel> Get(string[] tuids) => Getting<FriendProfilesModel>(new()
            {
                { "requestedProfileTuids", string.Join(',', Validation.CheckArray(tuids, nameof(tuids))) },
            });
        }

        public class request_coin_help : Endpoint
        {
            public override string Url => "friend_center/request_coin_help";

            public IEndpointExecutor<PostResponse> Post(string? selfTuid, string? shareConfigId, long clientMsFromEpoch) =>
                Posting<PostResponse>(new { selfTuid, shareConfigId });

            public class PostResponse : Answer;
        }

        public class send_coin_help : Endpoint
        {
            public override string Url => "friend_center/send_coin_help";

            public IEndpointExecutor<PostResponse> Post(string selfTuid, string targetTuid, string shareConfigId, long clientMSFromEpoch) =>
                Posting<PostResponse>(new
            {
                selfTuid = Validation.CheckString(selfTuid, nameof(selfTuid)),
                targetTuid = Validation.CheckString(targetTuid, nameof(targetTuid)),
                shareConfigId = Validation.CheckString(shareConfigId, nameof(shareConfigId)),
            });

            public class PostResponse : Answer;
        }
    }
}
