/*
 * Sends the player's record, with its pending coins, to the backend and deals with the answer.
 * DoPost waits for its turn, has the model made, adds the coins, gets the record onto the disk and
 * only then posts. FinishPost sorts the reply: Confirm settles the coins and merges the server's
 * player, Refuse handles an error text, and RetryPost starts over with a new Posting. Coins
 * attached to a post must be either confirmed or taken back, and its Turn released, before the
 * next attempt can gather them again.
 */
using System.Collections;

public sealed partial class PlayerNetwork
{
    private const int NUM_RETRIES = 3;

    /// <summary>
    /// Counts failures in a row, not per post, and the debug statistics share it. Failures one to
    /// three start another attempt; the fourth gives up and sets it back to 0.
    /// </summary>
    private int numPostRetries;

    private IEnumerator DoPost(Posting post)
    {
        // Covers each exit before the Cancel at the end of this method: a plain yield break tells
        // the handler CANCEL, an exception FAILURE, and the turn is released in both cases.
        var unfinished = new RunAfterCurrentCoroutine(exception =>
        {
            Release(post.Turn);
            post.Handler?.Invoke(exception == null ? Result.CANCEL : Result.FAILURE);
        });
        yield return unfinished;
        yield return WaitForProgress(post.Turn);
        // Who has no account yet gets it with the first answer to a fetch, and all that was gathered goes along.
        if (isDestroyed || !post.MakeNewUser && string.IsNullOrEmpty(_playerData.userId))
            yield break;
        Exception? problem = null;
        // The result comes through callbacks, so a failure shows as a missing model, and the error
        // kept here becomes the inner exception.
        yield return playerModelManager.CreateForPost(_playerData, post.UseUuid, post.UseDeviceId, post.MakeNewUser, made => post.Model = made,
            error => problem = error);
        if (post.Model is not { } model)
            throw new InvalidOperationException("The player's record could not be prepared", problem);
        // Has to come before Remember, which must save the state with these coins already marked
        // as sent. The returned flag makes Confirm post again for coins that did not go along.
        post.LeavesCoins = _playerData.SendCoins(model);
        yield return Remember(model);
        // If the call cannot even be started, no reply will ever settle the coins, so they are
        // taken back before the exception goes on.
        try
        {
            network.Api<lorvane.player.v1>().Post(model).Call(reply => FinishPost(reply, post), new RetryPolicy(RetryPolicy.NO_TIME_OUT));
        }
        catch
        {
            _playerData.TakeCoinsBack();
            throw;
        }
        // From here on FinishPost has to release the turn and call the handler; without this both
        // would happen twice.
        unfinished.Cancel();
    }

    /// <summary>Coins leave only once the disk knows under which id: after a kill they could be paid twice otherwise.</summary>
    private IEnumerator Remember(PlayerModel model)
    {
        // A model without a postId has nothing that must be on the disk first, so it goes out
        // without waiting.
        if (model.postId == null || _playerData is not IStorableRoot record)
            yield break;
        _playerData.Save();
        yield return gamePrefs.WaitUntilWritten([record]);
        if (!gamePrefs.HasFailed(record))
            yield break;
        // Nothing has been sent yet, so taking the coins back cannot pay them twice. The exception
        // ends DoPost, and the handler hears FAILURE.
        _playerData.TakeCoinsBack();
        throw new IOException("The player's record could not be written, so its coins stay here");
    }

    private void FinishPost(IEndpointResponse<PlayerModel>? reply, Posting post)
    {
        if (isDestroyed)
        {
            _playerData.TakeCoinsBack();
            End(post, Result.CANCEL);
        }
        else if (reply is not { Success: true })
        {
            if (reply == null)
                HOKU.Error($"PlayerNetwork.DoPost response is null. {post}", HOKU.Topic.PLAYERDATA);
            RetryPost(post);
        }
        else if (reply.response is not { } serverPlayer)
        {
            HOKU.Error($"PlayerNetwork.DoPost serverPlayer is null. {post}", HOKU.Topic.PLAYERDATA);
            RetryPost(post);
        }
        else if (string.IsNullOrEmpty(serverPlayer.error))
        {
            Confirm(serverPlayer, post);
        }
        else
        {
            Refuse(serverPlayer, post);
        }
    }

    private void Confirm(PlayerModel serverPlayer, Posting post)
    {
        var sent = post.Model!;
        // The server's balance should have grown by just what was sent. With serverCoins at 100
        // and 20 sent, 120 is expected; 130 gives a difference of 30, which is reported but stops
        // nothing. This must run before the merge replaces serverCoins.
        if (serverPlayer.tokenBalance - _playerData.serverCoins is var difference && difference != sent.tokenBalance)
            TempAnalyticHelper.SendTempAnalytic("Missing Coins: tokenDiff discrepancy on PlayerData.DoPost()", $"{_playerData.serverCoins}",
                $"{_playerData.serverCoinsPending}", $"{_playerData.clientCoinsPending}", unchecked((int)serverPlayer.tokenBalance), unchecked((int)difference));
        numPostRetries = 0;
        _playerData.ForgetCoinsInAdvance(false);
        // Settled before the merge, because SyncRemotePlayer takes over the server's balance only
        // when no coins are unconfirmed.
        _playerData.ConfirmCoins(sent.postId);
        // Games that ended meanwhile count for the next post.
        _playerData.clientGamesPlayedPending = Math.Max(_playerData.clientGamesPlayedPending - sent.gamesPlayedCount, 0);
        if (serverPlayer.isFirstTimePlayerCreation)
            FlagFirstSession();
        SyncRemotePlayer(serverPlayer, new Merge(post.Turn, post.Handler, true, post.MakeNewUser));
        // For a new user the merge itself looks for pending coins and posts them, so a second post
        // here would be one too many.
        if (post.LeavesCoins && !post.MakeNewUser)
            Post();
    }

    private void Refuse(PlayerModel serverPlayer, Posting post)
    {
        var message = $"server logic error on sync: {serverPlayer.error}";
        // An outdated version and a concurrent change can be cured by another attempt; any other
        // error text ends the post with FAILURE.
        var isOutdated = serverPlayer.error!.Contains("version_mismatch", StringComparison.Ordinal);
        if (isOutdated || serverPlayer.error.Contains("concurrent_modification", StringComparison.Ordinal))
        {
            HOKU.Warn(message, HOKU.Topic.PLAYERDATA);
            // If the post began at version 12 and the server is at 9, it has fallen back, and
            // KeepCoins gets its balance. This comes before serverCoins is overwritten below.
            if (isOutdated && serverPlayer.version < post.Turn.Version)
                _playerData.KeepCoins(serverPlayer.tokenBalance);
            // The next attempt builds its model from _playerData, so without the server's version
            // it would run into the same mismatch.
            if (isOutdated)
                (_playerData.version, _playerData.serverCoins) = (serverPlayer.version, serverPlayer.tokenBalance);
            RetryPost(post);
            return;
        }
        HOKU.Error(message, HOKU.Topic.PLAYERDATA);
        _playerData.TakeCoinsBack();
        End(post, Result.FAILURE);
    }

    private void RetryPost(Posting post)
    {
        // The repeat gets a Turn of its own and waits for progress, so the old one has to be given
        // up first. The coins come back for the same reason: the new model gathers them afresh.
        Release(post.Turn);
        _playerData.TakeCoinsBack();
        if (++numPostRetries <= NUM_RETRIES)
        {
            Post(post.Handler, post.UseUuid, post.UseDeviceId, post.MakeNewUser);
            return;
        }
        post.Handler?.Invoke(Result.FAILURE);
        numPostRetries = 0;
        _playerData.Save();
    }

    private void End(Posting post, Result result)
    {
        Release(post.Turn);
        post.Handler?.Invoke(result);
    }

    private static void FlagFirstSession()
    {
        // Confirm calls this before it merges, so an exception that escaped would leave the turn
        // held and the handler without an answer.
        try
        {
            Locator.Inst.GetService<ISessionService>()?.FlagSessionAsFirstSessionForFirstTimePlayer();
        }
        catch (Exception exception)
        {
            HOKU.Error("The first session could not be noted", HOKU.Topic.NONE, exception);
        }
    }

    private sealed record Posting(Action<Result>? Handler, bool UseUuid, bool UseDeviceId, bool MakeNewUser)
    {
        public Turn Turn { get; } = new();

        public PlayerModel? Model { get; set; }

        public bool LeavesCoins { get; set; }

        /// <summary>The ids open the account to whoever reads them, so a log gets their beginnings only.</summary>
        public override string ToString() =>
            $"POST: uuid:{Shortened(Model?.uuid)} deviceId:{Shortened(Model?.deviceId)} facebookId:{Shortened(Model?.facebookId)}";
    }
}
