/// <summary>
/// A player may empty the chest in two programs, and is paid in one: the server knows which was first. While it says nothing, the coins are paid all the same.
/// </summary>
public static partial class FreeCoinV2Manager
{
    private static FreeCoinTimerSyncData Timer => FreeCoinTimerSyncData.Inst;

    /// <summary>Notes what is to be taken. Ask for it once the disk knows its number: after a kill nobody could ask again otherwise.</summary>
    public static string BeginTaking()
    {
        var taking = new FreeCoinTaking { number = Guid.NewGuid().ToString("N"), after = Timer.lastTaking.Data ?? "", coins = GetCoins(), taken = CurrentTime.Now().Ticks };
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
        if (Array.Find(Timer.takings, one => one.number == number) is not { isPaid: false } taking)
            return;
        Timer.takings = [.. Timer.takings.Select(one => one == taking ? taking.AsPaid() : one)];
        Empty(taking);
        Timer.Flush();
    }

    /// <summary>The chest is empty when its coins are paid, also on the disk.</summary>
    private static void Empty(FreeCoinTaking taking)
    {
        (Timer.lastTaking.Data, Timer.lastCollectTime.Data) = (taking.number, taking.taken);
        Pay(taking.coins);
    }

    /// <summary>Another player may have come meanwhile, who has taken none of these.</summary>
    private static void Settle(FreeCoinTaking[] asked, lorvane.player.freecoins.FreeCoinModel answer)
    {
        var settled = Timer.takings.Where(one => asked.Any(other => other.number == one.number)).ToArray();
        if (settled.Length == 0)
            return;
        Timer.takings = [.. Timer.takings.Except(settled)];
        foreach (var one in settled)
            if (!one.isPaid && !answer.refused.Contains(one.number))
                Empty(one);
        if (answer.refused.Length > 0)
            (Timer.lastTaking.Data, Timer.lastCollectTime.Data) = (answer.last, Math.Max(Timer.lastCollectTime.Data, answer.emptied));
        Timer.Flush();
        // Otherwise its coins are about to fly.
        if (FreeCoinsUIController.Inst.OrNull()?.IsShowing() != true)
            PlayerData.GetPlayerData().RollUpCoinsToCurrentBalance(false, true);
    }
}
