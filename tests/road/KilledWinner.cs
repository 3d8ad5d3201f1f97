using System.Collections;
using System.Diagnostics;
using Tests.Data;

namespace Tests.Road;

/// <summary>Wins a level and loses the program within five seconds of the last card. He says what he has, and what he is about to have.</summary>
internal static class KilledWinner
{
    private const int Frames = 300;

    private static (int Wins, long Coins) Purse => (Lorvane.Inst!.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID), RoadPlayer.Coins);

    /// <summary>Takes the player's folder, how far his clock is ahead, and a seed; a fourth word makes him only say what he has.</summary>
    public static int Run(string[] arguments)
    {
        Victim.EndWithTheTest();
        var clock = new Watch(2027, 1, 7) { Ahead = TimeSpan.Parse(arguments[1]) };
        try
        {
            using var player = RoadPlayer.Return(arguments[0], clock);
            player.StepUntil("the backend has all", static () => SessionHost.IsSettled);
            Say("has", Purse);
            if (arguments.Length > 3)
                return 0;
            using var levels = new ShortLevels();
            player.ChooseLevel();
            player.HearGuideOut();
            levels.ShortenNext();
            player.BeginLevel();
            UpdateMgr.Inst.StartSequence(Die(new Random(int.Parse(arguments[2])).Next(Frames)));
            player.WinLevel();
            player.Step(Frames);
            return 0;
        }
        catch (Exception exception)
        {
            Console.WriteLine($"wrong: {exception.Message.ReplaceLineEndings(" | ")}");
            return 1;
        }
    }

    private static IEnumerator Die(int frames)
    {
        while (!Lorvane.Inst!.IsGameEnding)
            yield return null;
        var (isCounted, isKept) = (false, false);
        for (; frames > 0; frames--)
        {
            yield return null;
            if (!isCounted && !Lorvane.Inst.IsCounting)
            {
                isCounted = true;
                Say("wins", Purse);
            }
            else if (isCounted && !isKept && GamePrefs.Inst.IsWritten(PlayerData.GetPlayerData()) && GamePrefs.Inst.IsWritten(Lorvane.savedData!))
            {
                isKept = true;
                Say("has", Purse);
            }
        }
        Process.GetCurrentProcess().Kill();
    }

    private static void Say(string what, (int Wins, long Coins) purse) => Console.WriteLine($"{what} {purse.Wins} {purse.Coins}");
}
