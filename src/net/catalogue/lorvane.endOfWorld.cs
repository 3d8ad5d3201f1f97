namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class endOfWorld
    {
        public class season_winner : Endpoint
        {
            public override string Url => "end_of_world/season_winner/get_winner";

            public IEndpointExecutor<GetResponse> GetWinner(string? eventId) => Getting<GetResponse>(new() { { "eventId", eventId } });

            public class GetResponse : ZOZMetaDataModel
            {
                public string? error;
                public string? winnerTuid;
                public int winnerProgress;
            }
        }

        public class update_progress : Endpoint
        {
            public override string Url => "end_of_world/season_winner/update_progress";

            public IEndpointExecutor<PostResponse> Post(string? tuid, string? eventId, int progress) =>
                Posting<PostResponse>(new { progress, tuid, eventId });

            public class PostResponse
            {
                public string? error;
            }
        }
    }
}
