namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class friend_referral
    {
        public class get : Endpoint
        {
            public override string Url => "friend_referral/get";

            public IEndpointExecutor<GetFriendReferralsResponse> Get(string? userId) =>
                Getting<GetFriendReferralsResponse>(new() { { "userId", userId } });
        }

        public class setReferralStatus : Endpoint
        {
            public override string Url => "friend_referral/set_referral_status";

            public IEndpointExecutor<FriendReferralGenericResponse> Post(string? targetTuid) =>
                Posting<FriendReferralGenericResponse>(new { targetTuid });
        }

        public class get_self_data : Endpoint
        {
            public override string Url => "friend_referral/get_self_data";

            public IEndpointExecutor<FriendReferralSelfDataResponse> Get() => Getting<FriendReferralSelfDataResponse>();
        }

        public class reduceGiftsUnclaimed : Endpoint
        {
            public override string Url => "friend_referral/reduce_gifts_unclaimed";

            public IEndpointExecutor<FriendReferralGenericResponse> Post(int giftsClaimed, string requestId) =>
                Posting<FriendReferralGenericResponse>(new { giftsClaimed, requestId });
        }

        /// <summary>A desktop's share sheet is its clipboard, which tells nobody what becomes of a link.</summary>
        public class linkShared : Endpoint
        {
            public override string Url => "friend_referral/link_shared";

            public IEndpointExecutor<FriendReferralGenericResponse> Post() => Posting<FriendReferralGenericResponse>(EMPTYOBJECTTOFORCEPOST);
        }

        public class setFtueViewed : Endpoint
        {
            public override string Url => "friend_referral/set_ftue_viewed";

            public IEndpointExecutor<FriendReferralGenericResponse> Post(bool ftueViewed) =>
                Posting<FriendReferralGenericResponse>(new { ftueViewed });
        }

        public class debug_clearReferrals : Endpoint
        {
            public override string Url => "debug/remove_all_friend_referrals";

            public IEndpointExecutor<FriendReferralGenericResponse> Post() =>
                Posting<FriendReferralGenericResponse>(EMPTYOBJECTTOFORCEPOST);
        }

        public class debug_setSelfReferral : Endpoint
        {
            public override string Url => "friend_referral/set_referral_status";

            public IEndpointExecutor<FriendReferralGenericResponse> Post(string? targetTuid, string? selfTuid) =>
                Posting<FriendReferralGenericResponse>(new { adminTuidOrigin = targetTuid, targetTuid = selfTuid });
        }
    }
}
