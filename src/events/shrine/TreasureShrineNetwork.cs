/// <summary>
/// Reads the last jackpot winner from the server and reports new ones. Both calls use the same
/// winners endpoint, Get to read and Post to add, and pass the outcome to the caller's handler
/// through Tell. The winner's details sit in a nested player model, and the getters give null when
/// that is missing.
/// </summary>
public class TreasureShrineWinnerModel : ZOZMetaDataModel
{
    public string? id;
    public string? playerUUID;
    public string? rewardId;
    public string? created;
    public TreasureWinnerPlayerModel? winnerModel;

    public string? GetFbId => winnerModel?.facebookId;

    public string? GetPlayerName => winnerModel?.playerName;

    public string? GetPicId => winnerModel?.picId;
}

public class TreasureWinnerPlayerModel : ZOZMetaDataModel
{
    public string? facebookId;

    [WrittenByPlayers]
    public string? playerName;
    public string? picId;
}

/// <summary>Tells everybody who won the jackpot.</summary>
public class TreasureShrineNetwork(IIntegratedNetwork network)
{
    public static TreasureShrineNetwork Inst => Locator.Inst.GetRequiredService<TreasureShrineNetwork>();

    public void GetLastWinner(Action<TreasureShrineWinnerModel?, ZOZNetworkError?>? handler) =>
        network.Api<lorvane.millionairemachine.winners>().Get().Call(answer => answer.Tell(handler));

    /// <summary>
    /// Each call makes a new GUID, so two calls for one win carry different ids.
    /// </summary>
    public void PostJackpotWinner(string? uuid, string? rewardId, Action<ZOZMetaDataModel?, ZOZNetworkError?>? handler) =>
        network.Api<lorvane.millionairemachine.winners>().Post(Guid.NewGuid().ToString(), uuid, rewardId).Call(answer => answer.Tell(handler));
}
