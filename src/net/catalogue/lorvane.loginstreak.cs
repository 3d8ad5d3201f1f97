namespace LorvaneGame.Network;

public static partial class lorvane
{
    public class loginstreak : Endpoint
    {
        public override string Url => "loginstreak";

        public IEndpointExecutor<LoginStreakModel> Get(string playerId, double utcOffset) => Getting<LoginStreakModel>(new()
        {
            { "playerId", Validation.CheckString(playerId, nameof(playerId)) },
            { "utcTimezoneOffset", utcOffset },
        });

        public IEndpointExecutor<LoginStreakModel> Post(string playerId, double utcOffset, string? debugErrorToReturn)
        {
            QueryParams query = new()
            {
                { "playerId", Validation.CheckString(playerId, nameof(playerId)) },
                { "utcTimezoneOffset", utcOffset },
            };
            query.AddUnlessEmpty("errorToReturn", debugErrorToReturn);
            return Posting<LoginStreakModel>(EMPTYOBJECTTOFORCEPOST, query);
        }

        public class debug : Endpoint
        {
            public override string Url => "debug/loginstreak";

            public IEndpointExecutor<LoginStreakModel> Post(string playerId, double utcOffset, int nextCollectTime, int currentDay,
                string? debugErrorToReturn)
            {
                QueryParams query = new()
                {
                    { "playerId", Validation.CheckString(playerId, nameof(playerId)) },
                    { "utcTimezoneOffset", utcOffset },
                };
                if (nextCollectTime != 0)
                    query.Add("nextCollectTime", nextCollectTime);
                if (currentDay != 0)
                    query.Add("currentDay", currentDay);
                query.AddUnlessEmpty("errorToReturn", debugErrorToReturn);
                return Posting<LoginStreakModel>(EMPTYOBJECTTOFORCEPOST, query);
            }
        }
    }
}
