/// <summary>
/// What was paid for a game whose cards don't lie yet. A game that never begins costs nothing: if the program ends before, the next run gives it
/// back.
/// </summary>
public sealed class PaidEntry : IStorableRoot
{
    public const string CoinSource = "entry";
    public const string TicketSource = "in_game_use";
    public const string PlaySource = "game_entry";

    private static PaidEntry? inst;

    /// <summary>There is such a game, whatever it cost.</summary>
    public bool isOpen;

    public long coins;

    /// <summary>The ticket or play that stood for coins. Without one it was <see cref="RewardType.COIN"/> alone.</summary>
    public RewardType good;

    /// <summary>The points of a game for the club's season were to count twice.</summary>
    public bool hasDoubler;

    // A host that starts is a new run of the program, maybe with another player.
    static PaidEntry() => FrameSystems.AddReset(static () => inst = null);

    /// <summary>Nothing was paid for the game whose cards lie.</summary>
    public bool WasFree { get; private set; }

    public static PaidEntry Inst
    {
        get
        {
            if (inst == null)
                GamePrefs.Inst.Load(ref inst);
            return inst ??= new();
        }
    }

    public void GetInfo(out string KEY) => KEY = nameof(PaidEntry);

    public IStorable Clone() => (IStorable)MemberwiseClone();

    /// <summary>The purse is saved in the same frame and so written together with this: after a kill both are there, or neither.</summary>
    public void Save()
    {
        isOpen = true;
        PlayerData.GetPlayerData().Save();
        GamePrefs.Inst.Save(this, true);
    }

    public void PayCoins(long cost)
    {
        coins += cost;
        Save();
    }

    /// <summary>The cards lie.</summary>
    public void Settle()
    {
        WasFree = coins == 0 && good == RewardType.COIN;
        Forget();
    }

    /// <summary>The cards lie, or another player has come.</summary>
    public void Forget()
    {
        if (!isOpen && coins == 0 && good == RewardType.COIN && !hasDoubler)
            return;
        (isOpen, coins, good, hasDoubler) = (false, 0, RewardType.COIN, false);
        GamePrefs.Inst.Save(this, true);
    }

    /// <returns>Whether there was such a game.</returns>
    public bool GiveBack()
    {
        var (wasOpen, paidCoins, paidGood, paidDoubler) = (isOpen, coins, good, hasDoubler);
        Forget();
        if (paidGood != RewardType.COIN)
            Return(paidGood, paidGood == RewardType.ENTRY_TICKET ? TicketSource : PlaySource);
        if (paidDoubler)
            Return(RewardType.CSE_POINTS_DOUBLER, PlaySource);
        if (paidCoins > 0)
            PlayerData.GetPlayerData().ChangeCoins(new LevelTokenAdjustment(paidCoins, CoinSource, "", "", 0), true, true, true, false, false);
        return wasOpen;

        static void Return(RewardType type, string source) => StoreInventory.Inst.ApplyDeltaForRewardType(type, 1, source, true, "", "", "", false);
    }
}
