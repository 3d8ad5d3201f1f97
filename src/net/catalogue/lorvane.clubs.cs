using System.Globalization;

namespace LorvaneGame.Network;

public static partial class lorvane
{
    public partial class clubs : Endpoint
    {
        public override string Url => "clubs";

        public IEndpointExecutor<ClubModel> CreateClub(string? userId, string? clubName, string? iconId, string? motto,
            int requiredIslandId, string? membership, string? langId, DateTime debugTime) =>
            Posting<ClubModel>(new { userId, clubName, motto, langId, iconId, requiredIslandId, membership });

        public IEndpointExecutor<ClubModel> GetClubByClubId(string? clubId) => Getting<ClubModel>(new() { { "clubId", clubId } });

        public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<ClubModel>> GetClubsByName(string? clubName, string? cursorStr) =>
            Getting<ZOZMetaDataArrayWrapperModel<ClubModel>>(new() { { "clubName", clubName }, { "cursorStr", cursorStr } });

        public IEndpointExecutor<ClubModel> GetClubByUserId(string? userId) => Getting<ClubModel>(new() { { "userId", userId } });

        public class assignabtest : Endpoint
        {
            public override string Url => "clubs/assignabtest";

            public IEndpointExecutor<ClubModel> Post(string? clubId, string? abTestName, string? cohortName) =>
                Posting<ClubModel>(new { clubId, abTestName, cohortName });
        }

        public class booster : Endpoint
        {
            public override string Url => "clubs/booster";

            public IEndpointExecutor<ClubPointBoosterModel> CheckClubPointBooster(string? clubId) =>
                Getting<ClubPointBoosterModel>(new() { { "clubId", clubId } });

            public IEndpointExecutor<ClubPointBoosterModel> ApplyClubPointBooster(string? clubId, string? userId, int duration,
                int baseTime, int maxDuration, float effect, float maxEffect) =>
                Posting<ClubPointBoosterModel>(new { userId, clubId, duration, baseTime, effect, maxDuration, maxEffect });
        }

        public static class bulletin
        {
            public class update_admin_bulletins : Endpoint
            {
                public override string Url => "clubs/bulletin/update_admin_bulletins";

                public IEndpointExecutor<ClubModel> UpdateAdminBulletins(string? clubId, ClubBulletinModel[] adminBulletins) =>
                    Posting<ClubModel>(new { clubId, adminBulletins });
            }

            public class update_club_bulletins_and_display_order : Endpoint
            {
                public override string Url => "clubs/bulletin/update_club_bulletins_and_display_order";

                public IEndpointExecutor<ClubModel> UpdateBulletinsAndDisplayOrder(string? userId, string? clubId,
                    ClubBulletinModel[] clubBulletins, int[] clubBulletinIndexFromDisplayOrder) =>
                    Posting<ClubModel>(new { userId, clubId, clubBulletins, clubBulletinIndexFromDisplayOrder });
            }

            public class update_club_bulletins_display_order : Endpoint
            {
                public override string Url => "clubs/bulletin/update_club_bulletins_display_order";

                public IEndpointExecutor<ClubModel> UpdateBulletinsDisplayOrder(string? userId, string? clubId,
                    int[] clubBulletinIndexFromDisplayOrder) =>
                    Posting<ClubModel>(new { userId, clubId, clubBulletinIndexFromDisplayOrder });
            }
        }

        public class cta : Endpoint
        {
            public override string Url => "clubs/cta";

            public IEndpointExecutor<ClubModel> CallForAction(string? clubId, string? userId, string? ctaId, string? message,
                bool forceCoolDown) =>
                Posting<ClubModel>(new { userId, clubId, ctaId, msg = message, forceCD = forceCoolDown ? "yes" : "no" });
        }

        public class fbfriends : Endpoint
        {
            public override string Url => "clubs/fbfriends";

            public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<FriendsClubModel>> GetFriendClubs(string[] friendIds) =>
                Posting<ZOZMetaDataArrayWrapperModel<FriendsClubModel>>(new
            {
                fbids = string.Join('_', Validation.CheckArray(friendIds, nameof(friendIds))),
            });
        }

        public class feature : Endpoint
        {
            public override string Url => "clubs/feature";

            public IEndpointExecutor<ClubModel> CheckClubFeatureAndGetClubByUserId(string? userId) =>
                Getting<ClubModel>(new() { { "userId", userId } });
        }

        public class gifts : Endpoint
        {
            public override string Url => "clubs/gifts";

            public IEndpointExecutor<ZOZMetaDataModel> PurchaseGift(string? userId, string? clubId, string? iapId, string? receiptId,
                DateTime debugTime) =>
                Posting<ZOZMetaDataModel>(new { userId, iapId, receiptId, clubId });

            public class claim_award_from_gift_box_thanks : Endpoint
            {
                public override string Url => "clubs/gifts/claim_award_from_gift_box_thanks";

                public IEndpointExecutor<ZOZMetaDataModel> ClaimAwardFromGiftBoxThanks(string? userId, int totalCoinsForThanks,
                    string? msgIds, DateTime debugTime) =>
                    Posting<ZOZMetaDataModel>(new { userId, totalCoinsForThanks, msgIds });
            }

            public class free_gift : Endpoint
            {
                public override string Url => "clubs/gifts/free_gift";

                public IEndpointExecutor<ClubFreeGiftModel> CheckClubFreeGift(string? clubId, string? userId) =>
                    Getting<ClubFreeGiftModel>(new() { { "userId", userId }, { "clubId", clubId } });

                public IEndpointExecutor<ClubFreeGiftModel> TapClubFreeGift(string? clubId, string? userId, int maxCount, int duration,
                    int cooldown, DateTime debugTime) =>
                    Posting<ClubFreeGiftModel>(new { count = maxCount, duration, userId, clubId, cooldown });

                public class claim : Endpoint
                {
                    public override string Url => "clubs/gifts/free_gift/claim";

                    public IEndpointExecutor<ClaimFreeGiftModel> ClaimClubFreeGift(string? userId, string? chestId, string? msgId) =>
                        Posting<ClaimFreeGiftModel>(new { tuid = userId, messageId = msgId, chestId });
                }
            }

            public class thanks : Endpoint
            {
                public override string Url => "clubs/gifts/thanks";

                public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<ClubGiftThanksModel>> GetClubThanks(string? clubId, string? userId,
                    int expiration) => Getting<ZOZMetaDataArrayWrapperModel<ClubGiftThanksModel>>(new()
                {
                    { "userId", userId },
                    { "expiration", expiration },
                    { "clubId", clubId },
                });

                public IEndpointExecutor<ZOZMetaDataModel> GiveThanks(string? userId, string? thankId, bool needInbox, bool ignore,
                    string? source, DateTime debugTime) =>
                    Posting<ZOZMetaDataModel>(new { thankId, needInbox = needInbox ? "true" : "false", userId, ignore, source });
            }
        }

        public class invite : Endpoint
        {
            public override string Url => "clubs/invite";

            public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<InboxMessageModel>> InviteMember(string? userId, string? clubId,
                string? inviteeId, DateTime debugTime) =>
                Posting<ZOZMetaDataArrayWrapperModel<InboxMessageModel>>(new { userId, clubId, inviteeIds = inviteeId });

            public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<ZOZMetaDataModel>> InviteMembers(string? userId, string? clubId,
                string[] inviteeIds, DateTime debugTime) => Posting<ZOZMetaDataArrayWrapperModel<ZOZMetaDataModel>>(new
            {
                userId, clubId, inviteeIds = string.Join('_', Validation.CheckArray(inviteeIds, nameof(inviteeIds))),
            });
        }

        public class manage : Endpoint
        {
            public override string Url => "clubs/manage";

            public IEndpointExecutor<ClubModel> Post(string? clubId, string? userId, string? motto, string? iconId, int requiredIslandId,
                string? membership, DateTime debugTime) =>
                Posting<ClubModel>(new { userId, clubId, motto, iconId, requiredIslandId, membership });
        }

        public class member : Endpoint
        {
            public override string Url => "clubs/member";

            public IEndpointExecutor<ClubMemberModel> GetMember(string? userId, string? eventId, bool needLastUpdate, bool needDetails)
            {
                QueryParams query = new() { { "userId", userId }, { "eventId", eventId } };
                if (needLastUpdate)
                    query.Add("lastUpdate", "true");
                if (needDetails)
                    query.Add("details", "true");
                return Getting<ClubMemberModel>(query);
            }
        }

        public class members : Endpoint
        {
            public override string Url => "clubs/members";

            public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<ClubMemberModel>> GetMemberList(string? clubId, string? eventGroupId,
                int limit)
            {
                QueryParams query = new() { { "clubId", clubId } };
                query.AddUnlessEmpty("eventGroupId", eventGroupId);
                query.Add("limit", limit);
                return Getting<ZOZMetaDataArrayWrapperModel<ClubMemberModel>>(query);
            }

            public IEndpointExecutor<ClubModel> LeaveClub(string? userId, DateTime debugTime) =>
                Posting<ClubModel>(new { userId, action = "leave" });

            public IEndpointExecutor<ClubModel> JoinClub(string? userId, int progress, string? clubId, string? invitationId,
                Version appVersion, string? langId, DateTime debugTime) => Posting<ClubModel>(new
            {
                userId, progress = progress.ToString(CultureInfo.InvariantCulture), clubId, invitationId, langId, action = "join",
                ver = appVersion.ToString(),
            });

            public IEndpointExecutor<ZOZMetaDataArrayWrapperModel<ClubMemberModel>> KickMember(string? userId, string? kickUserId,
                string? eventId, DateTime debugTime) =>
                Posting<ZOZMetaDataArrayWrapperModel<ClubMemberModel>>(new { userId, kickId = kickUserId, eventId, action = "kick" });

            public IEndpointExecutor<ClubModel> PromoteMember(string? userId, string? promoteUserId, DateTime debugTime) =>
                Posting<ClubModel>(new { userId, promoteId = promoteUserId, action = "promote" });

            public IEndpointExecutor<ClubModel> PromoteCoordinator(string? userId, string? promoteUserId, DateTime debugTime) =>
                Posting<ClubModel>(new { userId, promoteId = promoteUserId, action = "promoteCo" });

            public IEndpointExecutor<ClubModel> RevokeCoordinator(string? userId, string? revokeUserId, DateTime debugTime) =>
                Posting<ClubModel>(new { userId, revokeId = revokeUserId, action = "revokeCo" });

            public class snoozeLapsedMemberRemoval : Endpoint
            {
                public override string Url => "clubs/snoozeLapsedRemoval";

                public IEndpointExecutor<ClubMemberModel> Post(string? userId) => Posting<ClubMemberModel>(new { userId });
            }

            public class reactivateLapsedMember : Endpoint
            {
                public override string Url => "clubs/reactivateLapsedMember";

                public IEndpointExecutor<ClubMemberModel> Post() => Posting<ClubMemberModel>(EMPTYOBJECTTOFORCEPOST);
            }
        }

        public class check_for_recommended_club_changeV2 : Endpoint
        {
            public override string Url => "clubs/check_for_recommended_club_changeV2";

            public IEndpointExecutor<ClubRecommendAChangeModel> CheckForRecommendedClubChange(string? userId, string? clubId,
                string? prevEventId, string? prevEventGroupId) => Getting<ClubRecommendAChangeModel>(new()
            {
                { "userId", userId },
                { "clubId", clubId },
                { "prevEventId", prevEventId },
                { "prevEventGroupId", prevEventGroupId },
            });
        }

        public class quest : Endpoint
        {
            public override string Url => "clubs/quest";

            public IEndpointExecutor<ClubQuestModel> SyncClubQuest(string? clubId) =>
                Getting<ClubQuestModel>(new() { { "clubId", clubId } });

            public class initiate : Endpoint
            {
                public override string Url => "clubs/quest/initiate";

                public IEndpointExecutor<ClubQuestModel> InitiateQuest(string? clubId, string? userId, string? curQuestId,
                    string? nextQuestId, int dailyCap, bool completePrev)
                {
                    Dictionary<string, object?> body = new() { { "userId", userId }, { "clubId", clubId } };
                    if (curQuestId != null)
                        body.Add("curQuestId", curQuestId);
                    body.Add("nextQuestId", nextQuestId);
                    body.Add("dailyCap", dailyCap);
                    body.Add("completePrev", completePrev ? "yes" : "no");
                    return Posting<ClubQuestModel>(body);
                }
            }
        }

        public class recclub : Endpoint
        {
            public override string Url => "clubs/recclub";

            public IEndpointExecutor<ZOZMetaDataModel> RecommendClub(string? userId, string? clubId, string? inviteeIds,
                DateTime debugTime) =>
                Posting<ZOZMetaDataModel>(new { userId, clubId, inviteeIds });
        }

        public class recommendedV4 : Endpoint
        {
            public override string Url => "clubs/recommendedV4";

            public IEndpointExecutor<ClubRecommendationModel> GetRecommendedClubs(int islandProgressTrack0,
                ClubRecommendationLeagueFilterType leagueFilterType, int limit) => Getting<ClubRecommendationModel>(new()
            {
                { "islandProgressTrack0", islandProgressTrack0 },
                { "limit", limit },
                { "leagueFilterType", (int)leagueFilterType },
            });
        }

        public class recommendedV1a : Endpoint
        {
            public override string Url => "clubs/recommendedV1a";

            public IEndpointExecutor<ClubRecommendationModel> GetRecommendedClubsV1a(string? langId, int islandProgressTrack0,
                int limit) => Getting<ClubRecommendationModel>(new()
            {
                { "langId", langId },
                { "islandProgressTrack0", islandProgressTrack0 },
                { "limit", limit },
            });
        }

        public class recommendedV1b : Endpoint
        {
            public override string Url => "clubs/recommendedV1b";

            public IEndpointExecutor<ClubRecommendationModel> GetRecommendedClubsV1b(string? langId, int islandProgressTrack0,
                string? curEventGroupId, string? preEventGroupId, int limit) => Getting<ClubRecommendationModel>(new()
            {
                { "langId", langId },
                { "islandProgressTrack0", islandProgressTrack0 },
                { "currentEventGroup", curEventGroupId },
                { "previousEventGroup", preEventGroupId },
                { "limit", limit },
            });
        }

        public class recommended : Endpoint
        {
            public override string Url => "clubs/recommended";

            public IEndpointExecutor<ClubRecommendationModel> GetRecommendedClubs(int progress, string? langId,
                int limit) => Getting<ClubRecommendationModel>(new()
            {
                { "ver", "3_X" },
                { "langId", langId },
                { "limit", limit },
                { "progress", progress },
            });

            public IEndpointExecutor<ClubRecommendationModel> GetRecommendedClubs(string? userId, string? eventGroupId,
                string? preEventGroupId, int progress, string? langId, int topClubLimit,
                int limit) => Getting<ClubRecommendationModel>(new()
            {
                { "ver", "3_X" },
                { "langId", langId },
                { "limit", limit },
                { "progress", progress },
                { "playerId", userId },
                { "currentEventGroup", eventGroupId },
                { "previousEventGroup", preEventGroupId },
                { "topClubsLimit", topClubLimit },
            });
        }

        public class reqjoin : Endpoint
        {
            public override string Url => "clubs/reqjoin";

            public IEndpointExecutor<InboxMessageModel> RequestJoin(string? userId, string? username, string? clubId, string? recMsgId,
                int progress, Version appVersion, string? langId, DateTime debugTime) =>
                Posting<InboxMessageModel>(new { userId, username, clubId, recMsgId, langId, progress, ver = appVersion.ToString() });
        }

        public class reqresponse : Endpoint
        {
            public override string Url => "clubs/reqresponse";

            public IEndpointExecutor<ClubModel> RequestResponse(string? userId, string? clubId, string? reqMsgId, string? response,
                DateTime debugTime) =>
                Posting<ClubModel>(new { userId, clubId, reqMsgId, res = response });
        }

        public class search : Endpoint
        {
            public override string Url => "clubs/search";

            public IEndpointExecutor<ClubSearchModel> SearchClubsByName(string? name, string? cursor, bool exactSearch, int limit)
            {
                QueryParams query = new() { { "name", name }, { "limit", limit }, { "exactSearch", exactSearch ? "yes" : "no" } };
                if (cursor != null)
                    query.Add("cursorStr", cursor);
                return Getting<ClubSearchModel>(query);
            }
        }

        public class activities : Endpoint
        {
            public override string Url => "clubs/activities";

            public IEndpointExecutor<ClubActivity[]> Get() => Getting<ClubActivity[]>();
        }

        public class activitiesAssignPlayer : Endpoint
        {
            public override string Url => "clubs/activities/assignPlayer";

            public IEndpointExecutor<ClubActivityMember[]> Post(string? activityId, string? playerMetricType) =>
                Posting<ClubActivityMember[]>(new { activityId, playerMetricType });
        }
    }
}
