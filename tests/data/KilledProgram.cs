using Desktop;
using Tests.Road;
using static Tests.Data.SessionHost;

namespace Tests.Data;

/// <summary>
/// The program with its own backend and without a window, started to be killed. It says what it is about to have, and what it has for good.
/// </summary>
internal static class KilledProgram
{
    private static (long Coins, int Wilds) Purse => (Mine.GetCoins(), Wilds);

    private static bool IsKept => GamePrefs.Inst.IsWritten(Mine) && GamePrefs.Inst.IsWritten(StoreInventory.Inst);

    /// <summary>Takes the player's folder; a second word makes the program end by itself once everything is with the backend.</summary>
    public static int Run(string[] arguments)
    {
        Victim.EndWithTheTest();
        Log.Sink = static _ => { };
        Application.DataFolder = arguments[0];
        using var backend = EmbeddedBackend.Start(null);
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        backend.Connect();
        SceneManager.Load("BlackScreen");
        StepUntil(host, static () => IsPlaying && ZOZNetworkUtil.Inst.IsSynced);
        Say("has", Purse);
        if (arguments.Length > 1)
        {
            StepUntil(host, static () => IsSettled);
            Say("has", Purse);
            return 0;
        }
        for (var change = 1; ; change++)
        {
            var coins = change % 3 == 0 ? -20 : 50;
            Say("wants", (Purse.Coins + coins, Purse.Wilds + 1));
            Earn(coins);
            // Some changes follow each other closely, others reach the disk first.
            if (change % 4 < 2)
                Step(host);
            else
                StepUntil(host, static () => IsKept);
            if (IsKept)
                Say("has", Purse);
        }
    }

    private static void StepUntil(Host host, Func<bool> condition)
    {
        while (!condition())
            Step(host);
    }

    private static void Step(Host host)
    {
        host.Step(0.1f);
        FirstQuestions.Answer();
        Thread.Sleep(1);
    }

    private static void Say(string what, (long Coins, int Wilds) purse) => Console.WriteLine($"{what} {purse.Coins} {purse.Wilds}");
}
