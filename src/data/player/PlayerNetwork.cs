/// <summary>Fetches, posts and merges the player's record.</summary>
[GameService]
public interface IPlayerNetwork
{
    void Post();

    void GetAndHandleErrorDialog(string source, Action<bool>? callback, bool updateUI);

    void FlushCoins();
}

[NotBuilt]
public partial class PlayerNetwork : IPlayerNetwork
{
    public enum Result
    {
        SUCCESS = 0,
        FAILURE = 1,
        CANCEL = 2,
        INVALID_ACCESS_TOKEN = 3,
    }

    public static PlayerNetwork Inst => Locator.Inst.GetRequiredService<PlayerNetwork>();

    public void Post()
    {
    }

    public void GetAndHandleErrorDialog(string source, Action<bool>? callback, bool updateUI) => callback?.Invoke(true);

    public void Get(Action<Result>? handler, bool updateHudCoins) => handler?.Invoke(Result.SUCCESS);

    public void FlushCoins()
    {
    }

    public void RemoveLocalData()
    {
    }

    /// <summary>The record of the server has been taken over in this run.</summary>
    public bool initialLoadHasOccurred => true;

    /// <summary>Brings back the text by which a guest is known on this device.</summary>
    public void RecoverGuestModeSeed(float delay, Action onComplete) => onComplete();
}
