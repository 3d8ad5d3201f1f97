using System.Collections;

/// <summary>
/// The balance is what the server knew last, with the change that is on its way and the one still to be sent. Only the balance that is shown
/// stops at 0, and nothing refuses an overdraft.
/// </summary>
public sealed partial class PlayerData
{
    private const float RollUpTime = 0.75f;
    private const float pauseCoinAnimTimeout = 10;

    private CoroutineHandle? changeCoinsCoro;
    private long prevCoins;
    private long currentCoins;
    private bool pauseCoinAnim;

    /// <summary>They are in the purse, but a show is still to tell where they come from.</summary>
    private long unshownCoins;

    public long GetCoins() => Math.Max(serverCoins + clientCoinsPending + serverCoinsPending, 0);

    private long ShownCoins => Math.Max(GetCoins() - unshownCoins, 0);

    public void ChangeCoins(AbstractTokenAdjustment tokenAdjustment, bool flush, bool withAnim, bool withSFX, bool isPurchased, bool noFlushLocalSave)
    {
        InternalChangeCoins(tokenAdjustment.Delta, flush, withAnim, withSFX, isPurchased, noFlushLocalSave);
        TokenAdjustAnalyticHelper.SendEventForTokenAdjustment(tokenAdjustment);
    }

    public void ChangeCoins(long delta, bool flush, string source, bool isPurchased) =>
        ChangeCoins(new StandardTokenAdjustment(delta, source), flush, true, true, isPurchased, false);

    /// <summary>Changes the coins without a report, as payouts in play do.</summary>
    public void NO_ANALYTIC_ChangeCoins(long delta, bool flush, bool withAnim, bool withSFX) =>
        InternalChangeCoins(delta, flush, withAnim, withSFX, false, false);

    /// <summary>Pays without a report. The counter waits for <see cref="ShowEarnedCoins"/>.</summary>
    public void EarnCoins(long coins)
    {
        if (coins <= 0)
            return;
        unshownCoins += coins;
        InternalChangeCoins(coins, false, false, false, false, false);
    }

    /// <param name="coins">All that it hasn't shown yet, unless told.</param>
    public void ShowEarnedCoins(long coins = long.MaxValue)
    {
        if (unshownCoins == 0)
            return;
        prevCoins = ShownCoins;
        unshownCoins -= Math.Min(coins, unshownCoins);
        RollUpCoinsToCurrentBalance(true, false);
    }

    /// <summary>Lets the number on the home screen run to the balance.</summary>
    public void RollUpCoinsToCurrentBalance(bool withSFX, bool setPrevCoinsToCurrentlyDisplayedCoins)
    {
        if (setPrevCoinsToCurrentlyDisplayedCoins && VexoHud.Inst.Exists())
            prevCoins = VexoHud.Inst.CurrentlyDisplayedCoins;
        UpdateMgr.Inst.StartSequence(ref changeCoinsCoro, DoChangeCoins(withSFX));
    }

    /// <summary>For some seconds at most. A show that takes longer has the counter wait: <see cref="VexoHud.WaitFor"/>.</summary>
    public void PauseCoinAnim() => pauseCoinAnim = true;

    public void ResumeCoinAnim() => pauseCoinAnim = false;

    public bool CoinAnimPaused() => pauseCoinAnim;

    public void _FlushCoins()
    {
        if (clientCoinsPending != 0)
            SaveAndSyncToServer();
    }

    public static void FlushCoins() => GetPlayerData()._FlushCoins();

    /// <summary>The server has told a new balance.</summary>
    public void SyncRemoteCoins(bool updateHud)
    {
        if (updateHud && GetCoins() != currentCoins && VexoHud.Inst.Exists())
            VexoHud.Inst.UpdateCoins(ShownCoins, true);
    }

    private void InternalChangeCoins(long delta, bool flush, bool withAnim, bool withSFX, bool isPurchased, bool noFlushLocalSave)
    {
        if (delta == 0)
        {
            global::Engine.Log.Warning("ChangeCoins: 0");
            return;
        }
        CountForLeague(delta);
        if (!isPurchased)
            FlagInventory.Inst.RecordDailyAnalytics(PlayfieldDataDB.NET_COINS_KEY, false, (int)Math.Clamp(delta, int.MinValue, int.MaxValue), true);
        prevCoins = ShownCoins;
        clientCoinsPending += delta;
        currentCoins = GetCoins();
        if (withAnim)
            RollUpCoinsToCurrentBalance(withSFX, false);
        if (flush)
            _FlushCoins();
        else if (noFlushLocalSave)
            Save();
    }

    private static void CountForLeague(long delta)
    {
        if (LeaderboardV2Manager.Inst.TryGetOrCreateCurrentEventPlayerData() is not { } league)
            return;
        if (delta > 0)
            league.tokensGained += delta;
        else
            league.tokensLost -= delta;
    }

    private IEnumerator DoChangeCoins(bool withSFX)
    {
        for (var waited = 0f; pauseCoinAnim && waited < pauseCoinAnimTimeout; waited += Clock.Delta)
            yield return null;
        pauseCoinAnim = false;
        var (from, to) = (prevCoins, ShownCoins);
        var change = to - from;
        withSFX &= change >= 0;
        for (var elapsed = 0f; elapsed < RollUpTime; elapsed += Clock.Delta)
        {
            var shown = (long)(from + elapsed / RollUpTime * change);
            shown = Math.Abs(change) > 10 ? shown / 10 * 10 : shown;
            if (!Show(shown, withSFX))
                yield break;
            yield return null;
            // Somebody else counts there now, or has shown the whole balance.
            if (VexoHud.Inst.OrNull()?.CurrentlyDisplayedCoins != shown)
                yield break;
        }
        Show(to, withSFX);
    }

    /// <summary>False once the home screen is gone.</summary>
    private static bool Show(long coins, bool withSFX)
    {
        if (!VexoHud.Inst.Exists())
            return false;
        VexoHud.Inst.UpdateCoins(coins, withSFX);
        return true;
    }
}
