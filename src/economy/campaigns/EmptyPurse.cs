/// <summary>Helps out a player who can't pay for his next level. Campaigns ask and give through it.</summary>
public static class EmptyPurse
{
    private const string Source = "empty_purse";

    /// <summary>
    /// He stands before a level that wants coins, and nothing else pays for it. Coins that he got elsewhere again and again would buy him whatever costs less
    /// than one.
    /// </summary>
    public static bool IsKeptFromLevel => IsEmpty && LorvanePreGame.Inst.OrNull()?.IsShowing() == true && Lorvane.Inst!.DoesCurrentGameTypeCostCoins()
        && StoreInventory.Inst.entryTicketCount.Data < 1 && !TimerSyncData.Inst.HasFreeplayTimedReward();

    public static bool IsEmpty => Lorvane.Inst.OrNull() is { isPlayingGame: false } && PlayerData.GetPlayerData().GetCoins() < EntryCost;

    /// <summary>Of the next level on the beach or on the main road, or of the last one when all are won. What an event's game costs is another matter.</summary>
    private static long EntryCost
    {
        get
        {
            var track = PlayfieldDataDB.GetFirstMapTrackId();
            var levels = LorvaneGlobals.Inst?.playfieldDataDB?.GetTrack(track)?.playfieldDatas ?? [];
            var next = Lorvane.Inst.OrNull()?.GetUnlockedLevel(track) ?? 1;
            return levels.Length == 0 ? 0 : levels[Math.Clamp(next, 1, levels.Length) - 1].DefaultEntryCost;
        }
    }

    /// <summary>Whatever the level costs, and for nothing else.</summary>
    public static void GiveTicket()
    {
        StoreInventory.Inst.ApplyEntryTicketDelta(1, Source, true);
        if (LorvanePreGame.Inst.OrNull() is not { } level || !level.IsShowing())
            return;
        level.LowerBet();
        level.UpdatePreGameScreen();
    }

    /// <summary>Coins for so many levels.</summary>
    public static void Give(int entries)
    {
        PlayerData.GetPlayerData().ChangeCoins(new StandardTokenAdjustment(entries * EntryCost, Source), true, true, true, false, false);
        var dialogs = Locator.Inst.GetRequiredService<IGenericDialogManager>();
        if (dialogs.IsViewAvailable)
            dialogs.ShowTokenFlyOverToBalance(false, false);
    }
}
