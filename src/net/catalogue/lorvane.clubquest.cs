namespace LorvaneGame.Network;

public static partial class lorvane
{
    public class clubquest : Endpoint
    {
        public override string Url => "clubquest/v2";

        public IEndpointExecutor<CQV2QuestDisplayModel> Get(string? playerId, string? clubId) =>
            Getting<CQV2QuestDisplayModel>(new() { { "playerId", playerId }, { "clubId", clubId } });

        public class progress : Endpoint
        {
            public override string Url => "clubquest/v2/progress";

            public IEndpointExecutor<CQV2QuestDisplayModel> Post(string? playerId, string? clubQuestId, int progressDelta,
                bool forceProgress)
            {
                QueryParams query = new()
                {
                    { "playerId", playerId },
                    { "questInstanceId", clubQuestId },
                    { "progressToAdd", progressDelta },
                };
                if (forceProgress)
                    query.Add("forceProgress", "true");
                return Posting<CQV2QuestDisplayModel>(EMPTYOBJECTTOFORCEPOST, query);
            }
        }

        public class resolve : Endpoint
        {
            public override string Url => "clubquest/v2/resolve";

            public IEndpointExecutor<CQV2QuestDisplayModel> Post(string? playerId,
                string? clubQuestId) => Posting<CQV2QuestDisplayModel>(EMPTYOBJECTTOFORCEPOST, new()
            {
                { "playerId", playerId },
                { "questInstanceId", clubQuestId },
            });
        }

        public class maxedClubQuestMembersForQuest : Endpoint
        {
            public override string Url => "clubquest/v2/maxedClubQuestMembers";

            public IEndpointExecutor<MaxedClubQuestClubMembersModel> GetMaxedClubQuestMembersForQuest(string? clubId,
                string? clubQuestId) =>
                Getting<MaxedClubQuestClubMembersModel>(new() { { "clubId", clubId }, { "questId", clubQuestId } });
        }
    }
}
