/// <summary>
/// The change of the coins that is on its way to the server. Until the server has confirmed it, each post carries the same change under the
/// same id, so that it counts once, however often and in whatever order posts arrive. What comes later waits for the next post.
/// </summary>
public sealed partial class PlayerData
{
    /// <summary>Nobody here knows whether the server's balance holds the last change already.</summary>
    public bool HasUnconfirmedCoins => coinPostId != null;

    /// <summary>Puts the change into a post. True if some has to wait for another one.</summary>
    public bool SendCoins(PlayerModel model)
    {
        TakeCoinsBack();
        if (coinPostId == null && clientCoinsPending != 0)
            (coinPostId, coinPostDelta) = (Guid.NewGuid().ToString(), clientCoinsPending);
        serverCoinsPending = coinPostDelta;
        clientCoinsPending -= coinPostDelta;
        (model.postId, model.tokenBalance) = (coinPostId, coinPostDelta);
        return clientCoinsPending != 0;
    }

    /// <summary>Nothing is on its way any more; whether it arrived will show.</summary>
    public void TakeCoinsBack()
    {
        clientCoinsPending += serverCoinsPending;
        serverCoinsPending = 0;
    }

    /// <summary>The server's balance now holds the change of that post. A second confirmation changes nothing.</summary>
    public void ConfirmCoins(string? postId)
    {
        if (postId == null || postId != coinPostId)
            return;
        TakeCoinsBack();
        clientCoinsPending -= coinPostDelta;
        (coinPostId, coinPostDelta) = (null, 0);
    }

    /// <summary>The coins with which a player begins. Whoever has them in advance already gets no more.</summary>
    public void GiveFirstCoins(long coins)
    {
        if (!string.IsNullOrEmpty(userId))
        {
            // The server has lost the player, who begins anew.
            clientCoinsPending = coins;
            return;
        }
        clientCoinsPending += coins - coinsInAdvance;
        coinsInAdvance = coins;
    }

    /// <summary>The server has fallen back to an older balance. What it had confirmed beyond that is sent again.</summary>
    public void KeepCoins(long oldBalance) => (clientCoinsPending, serverCoins) = (clientCoinsPending + serverCoins - oldBalance, oldBalance);

    /// <summary>The server has lost the player. All that is here is news to it, as if it had been out of reach since the first start.</summary>
    public void ForgetServer(long firstCoins)
    {
        clientCoinsPending += serverCoins + serverCoinsPending;
        coinsInAdvance = firstCoins;
        serverCoins = serverCoinsPending = coinPostDelta = version = 0;
        userId = coinPostId = null;
        ResetLorvaneAccessToken();
    }

    /// <summary>Either a new player's post brings them, or it turned out that the server knows the player, who had them long ago.</summary>
    public void ForgetCoinsInAdvance(bool takeBack)
    {
        if (takeBack && !HasUnconfirmedCoins)
            clientCoinsPending -= coinsInAdvance;
        coinsInAdvance = 0;
    }
}
