namespace LorvaneGame.Network;

public static partial class lorvane
{
    public static class millionairemachine
    {
        public class winners : Endpoint
        {
            public override string Url => "millionairemachine/winners";

            public IEndpointExecutor<TreasureShrineWinnerModel> Get() => Getting<TreasureShrineWinnerModel>();

            public IEndpointExecutor<ZOZMetaDataModel> Post(string? id, string? playerUUID, string? rewardId) =>
                Posting<ZOZMetaDataModel>(new { id, playerUUID, rewardId });
        }
    }
}
