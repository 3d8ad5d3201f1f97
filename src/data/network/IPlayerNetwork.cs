/// <summary>Fetches, posts and merges the player's record.</summary>
public interface IPlayerNetwork
{
    void Post();

    /// <summary>The callback hears false, after an alert, only if the request failed.</summary>
    void GetAndHandleErrorDialog(string source, Action<bool>? callback, bool updateUI);

    /// <summary>Posts what the player has gained; losses wait for the next post.</summary>
    void FlushCoins();
}
