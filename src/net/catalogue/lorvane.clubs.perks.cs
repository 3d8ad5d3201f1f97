namespace LorvaneGame.Network;

public static partial class lorvane
{
    public partial class clubs
    {
        public class perks : Endpoint
        {
            public override string Url => "clubs/perks";

            public IEndpointExecutor<ClubPerksModel> GetClubPerksWithEventGroupId(string? clubId, string? eventGroupId) =>
                Getting<ClubPerksModel>(new() { { "clubId", clubId }, { "eventGroupId", eventGroupId } });

            public IEndpointExecutor<ClubPerksModel> SyncClubPerks(string? userId, string? clubId, int tributeNum, int cooldown,
                long coinNum, string? eventId, string? eventGroupId, string? ver, string? eventStartTime, string? eventEndTime,
                List<Dictionary<string, object?>> perksInfo, Dictionary<string, object?> volcanoSetting,
                List<Dictionary<string, object?>>? volcanoSpeedInfo, string? helpPerkId, bool isDebug, int clubRankRewardVersion,
                DateTime debugTime, float booster, long rawPoints, string? rawReason, string requestId)
            {
                Dictionary<string, object?> body = new()
                {
                    { "userId", userId },
                    { "requestId", requestId },
                    { "clubId", clubId },
                    { "tributeNum", tributeNum },
                    { "cooldown", cooldown },
                    { "coinNum", coinNum },
                    { "rawPoints", rawPoints },
                    { "rawReason", rawReason },
                    { "eventId", eventId },
                    { "eventGroupId", eventGroupId },
                    { "ver", ver },
                    { "eventStartTime", eventStartTime },
                    { "eventEndTime", eventEndTime },
                    { "perksInfo", perksInfo },
                    { "helpPerkId", helpPerkId },
                    { "volcanoSetting", volcanoSetting },
                };
                if (volcanoSpeedInfo != null)
                    body.Add("volcanoSpeedInfo", volcanoSpeedInfo);
                body.Add("booster", booster);
                body.Add("debug", isDebug ? "yes" : "no");
                body.Add("clubRankRewardVersion", clubRankRewardVersion);
                return Posting<ClubPerksModel>(body);
            }

            public class daily_claim : Endpoint
            {
                public override string Url => "clubs/perks/daily_claim";

                public IEndpointExecutor<ClubPerksModel> ClaimDailyPerkReward(string? userId, string? clubId, string? eventId,
                    string? eventEndTime, string requestId, DateTime debugTime) =>
                    Posting<ClubPerksModel>(new { userId, clubId, eventId, eventEndTime, requestId });
            }

            public class event_claim : Endpoint
            {
                public override string Url => "clubs/perks/event_claim";

                public IEndpointExecutor<ClubPerksModel> ClaimEventReward(string? userId, string? eventId, string? clubId) =>
                    Posting<ClubPerksModel>(new { userId, eventId, clubId });

                public class v2 : Endpoint
                {
                    public override string Url => "clubs/perks/event_claim/v2";

                    public IEndpointExecutor<ClubPerksModel> ClaimEventRewardFromServer(string? userId, string? eventId, string? clubId) =>
                        Posting<ClubPerksModel>(new { userId, eventId, clubId });
                }
            }

            public class event_rank_claim : Endpoint
            {
                public override string Url => "clubs/perks/event_rank_claim";

                public IEndpointExecutor<ZOZMetaDataModel> ClaimEventRankReward(string? userId, string? eventGroupId, string? clubId) =>
                    Posting<ZOZMetaDataModel>(new { userId, eventGroupId, clubId });

                public class v2 : Endpoint
                {
                    public override string Url => "clubs/perks/event_rank_claim/v2";

                    public IEndpointExecutor<ZOZMetaDataModel> ClaimEventRankRewardFromServer(string? userId, string? eventGroupId,
                        string? clubId, string? rewardType, int rewardValue) =>
                        Posting<ZOZMetaDataModel>(new { userId, eventGroupId, clubId, rewardType, rewardValue });
                }
            }

            public class event_rank_reward : Endpoint
            {
                public override string Url => "clubs/perks/event_rank_reward/v2";

                public IEndpointExecutor<ClubPerkLeaderboardRankModel> CheckEventRankReward(string? userId, string? eventGroupId,
                    int maxAllowed) => Getting<ClubPerkLeaderboardRankModel>(new()
                {
                    { "userId", userId },
                    { "eventGroupId", eventGroupId },
                    { "maxAllowed", maxAllowed },
                });

                public class members : Endpoint
                {
                    public override string Url => "clubs/perks/event_rank_reward/v2/members";

                    public IEndpointExecutor<ClubPerkLeaderboardRankModel> GetMembersFromEventGroup(string? userId, string? eventGroupId) =>
                        Getting<ClubPerkLeaderboardRankModel>(new() { { "userId", userId }, { "eventGroupId", eventGroupId } });
                }
            }

            public class event_reward : Endpoint
            {
                public override string Url => "clubs/perks/event_reward";

                public IEndpointExecutor<ClubPerksModel> CheckEventReward(string? userId, string? eventId, string? eventEndTime) =>
                    Getting<ClubPerksModel>(new() { { "userId", userId }, { "eventId", eventId }, { "endTime", eventEndTime } });
            }

            public class get_or_create : Endpoint
            {
                public override string Url => "clubs/perks/get_or_create";

                public IEndpointExecutor<ClubPerksModel> GetClubPerks(string? clubId, string? eventId, string? eventGroupId, string? ver,
                    string? eventStartTime, string? eventEndTime, List<Dictionary<string, object?>> perksInfo,
                    Dictionary<string, object?> volcanoSetting, List<Dictionary<string, object?>>? volcanoSpeedInfo,
                    int clubRankRewardVersion)
                {
                    Dictionary<string, object?> body = new()
                    {
                        { "clubId", clubId },
                        { "eventId", eventId },
                        { "eventGroupId", eventGroupId },
                        { "ver", ver },
                        { "eventStartTime", eventStartTime },
                        { "eventEndTime", eventEndTime },
                        { "perksInfo", perksInfo },
                        { "volcanoSetting", volcanoSetting },
                    };
                    if (volcanoSpeedInfo != null)
                        body.Add("volcanoSpeedInfo", volcanoSpeedInfo);
                    body.Add("clubRankRewardVersion", clubRankRewardVersion);
                    return Posting<ClubPerksModel>(body);
                }
            }

            public class help_perk_id : Endpoint
            {
                public override string Url => "clubs/perks/help_perk_id";

                public IEndpointExecutor<ClubMemberModel> UpdateHelpingPerk(string? userId, string? clubId, string? eventId,
                    string? eventGroupId, string? helpPerkId, DateTime debugTime) =>
                    Posting<ClubMemberModel>(new { userId, clubId, eventId, eventGroupId, helpPerkId });
            }

            public class rank : Endpoint
            {
                public override string Url => "clubs/perks/rank";

                public IEndpointExecutor<ClubPerkRankModel> GetClubRank(string? clubId, string? eventGroupId) =>
                    Getting<ClubPerkRankModel>(new() { { "clubId", clubId }, { "eventGroupId", eventGroupId } });

                public class aroundme : Endpoint
                {
                    public override string Url => "clubs/perks/rank/aroundme/v2";

                    public IEndpointExecutor<ClubPerkAroundMeModel> GetClubsAroundMe(string? clubId, string? eventGroupId, int upLimit,
                        int botLimit) => Getting<ClubPerkAroundMeModel>(new()
                    {
                        { "clubId", clubId },
                        { "eventGroupId", eventGroupId },
                        { "upLimit", upLimit },
                        { "botLimit", botLimit },
                    });

                    public class abovepoints : Endpoint
                    {
                        public override string Url => "clubs/perks/rank/aroundme/abovepoints";

                        public IEndpointExecutor<ClubPerkAroundMeModel> GetClubsAboveMeWithCursor(long totalPoints, string? eventGroupId,
                            int upLimit, string? upCursor) => Getting<ClubPerkAroundMeModel>(new()
                        {
                            { "totalPoints", totalPoints },
                            { "eventGroupId", eventGroupId },
                            { "upLimit", upLimit },
                            { "upCursor", upCursor },
                        });
                    }

                    public class belowequalpoints : Endpoint
                    {
                        public override string Url => "clubs/perks/rank/aroundme/belowequalpoints";

                        public IEndpointExecutor<ClubPerkAroundMeModel> GetClubsEqualOrBelowMeWithCursor(long totalPoints,
                            string? eventGroupId, int belowLimit, string? belowCursor) => Getting<ClubPerkAroundMeModel>(new()
                        {
                            { "totalPoints", totalPoints },
                            { "eventGroupId", eventGroupId },
                            { "belowLimit", belowLimit },
                            { "belowCursor", belowCursor },
                        });
                    }
                }

                public class top : Endpoint
                {
                    public override string Url => "clubs/perks/rank/top";

                    public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<ClubPerkRankModel>> GetTopRankClubs(string? eventGroupId,
                        int limit, int startRank, string? cursorStr)
                    {
                        QueryParams query = new() { { "eventGroupId", eventGroupId }, { "limit", limit }, { "startRank", startRank } };
                        query.AddUnlessEmpty("cursorStr", cursorStr);
                        return Getting<ZOZMetaDataArrayWrapperModel<ClubPerkRankModel>>(query);
                    }
                }
            }

            public class update_display_order : Endpoint
            {
                public override string Url => "clubs/perks/update_display_order";

                public IEndpointExecutor<ClubPerksModel> UpdatePerksDisplayOrder(string? userId, string? clubId, string? eventId,
                    string? eventGroupId, string? helpPerkId, int[] perkIndexFromDisplayOrder, bool[] isPerkAtIndexSpecial) =>
                    Posting<ClubPerksModel>(new
                {
                    userId, clubId, eventId, eventGroupId, helpPerkId, perkIndexFromDisplayOrder, isPerkAtIndexSpecial,
                });
            }
        }
    }
}
