using LorvaneGame.Network;

/// <summary>
/// A player may empty the chest in two programs, and is paid in one: the server knows which was first. While it says nothing the coins are paid all the same,
/// and go back if it says no later.
/// </summary>
public static partial class FreeCoinV2Manager
{
    private static FreeCoinTimerSyncData Timer => FreeCoinTimerSyncData.Inst;

    /// <summary>Notes what is to be taken. Ask for it once the disk knows its number: after a kill nobody could ask again otherwise.</summary>
    public static string BeginTaking()
    {
        var taking = new FreeCoinTaking
        {
            number = Guid.NewGuid().ToString("N"), coins = GetCoins(), since = Timer.lastCollectTime.Data, taken = CurrentTime.Now().Ticks,
        };
        Timer.takings = [.. Timer.takings, taking];
        Timer.SaveToLocal();
        return taking.number;
    }

    /// <summary>Whose the coins were that the server hasn't spoken of.</summary>
    public static void AskForTakings()
    {
        if (Timer.takings is { Length: > 0 } takings)
            Services.Of<IIntegratedNetwork>().Api<lorvane.player.freecoins>().Post(takings).Call(reply =>
            {
                if (reply is { Success: true, response: { } answer })
                    Settle(takings, answer);
            }, RetryPolicy.ZOZ_NOTIMEOUT);
    }

    public static bool IsUnanswered(string number) => Array.Exists(Timer.takings, one => one.number == number);

    /// <summary>Nobody says whose they are.</summary>
    public static void PayUnanswered(string number)
    {
        if (Array.Find(Timer.takings, one => one.number == number) is { paid: 0 } taking)
            Timer.takings = [.. Timer.takings.Select(one => one == taking ? Paid(taking) : one)];
        Timer.Flush();
    }

    /// <summary>The chest is empty when its coins are paid, also on the disk.</summary>
    private static FreeCoinTaking Paid(FreeCoinTaking taking)
    {
        Timer.lastCollectTime.Data = Math.Max(Timer.lastCollectTime.Data, taking.taken);
        var paid = (FreeCoinTaking)taking.Clone();
        paid.paid = Pay(taking.coins);
        return paid;
    }

    /// <summary>Another player may have come meanwhile, who has taken none of these.</summary>
    private static void Settle(FreeCoinTaking[] asked, lorvane.player.freecoins.FreeCoinModel answer)
    {
        var settled = Timer.takings.Where(one => asked.Any(other => other.number == one.number)).ToArray();
        if (settled.Length == 0)
            return;
        Timer.takings = [.. Timer.takings.Except(settled)];
        foreach (var one in settled)
        {
            var isMine = !answer.refused.Contains(one.number);
            if (isMine && one.paid == 0)
                Paid(one);
            else if (!isMine && one.paid > 0)
                GiveBack(one.paid);
        }
        Timer.lastCollectTime.Data = Math.Max(Timer.lastCollectTime.Data, answer.emptied);
        Timer.Flush();
        // Otherwise its coins are about to fly.
        if (FreeCoinsUIController.Inst.OrNull()?.IsShowing() != true)
            PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(false, true);
    }

    private static void GiveBack(long coins)
    {
        var player = PlayerData.GetPlayerData();
        player.ChangeCoins(new StandardTokenAdjustment(-Math.Min(coins, player.GetCoins()), Source), true, true, false, false, false);
        Services.Of<IGenericDialogManager>().Alert("free_coins_title", string.Format(Text.Inst["free_coins_elsewhere"], coins.Grouped()));
    }
}
