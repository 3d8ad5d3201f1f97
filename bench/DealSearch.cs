using System.Diagnostics;
using Engine;
using Halcyra.Utils.ServiceLocator;
using Simulation;

namespace Bench;

/// <summary>
/// Deals levels on the game's own table with cards looked for so that each is won as often as wanted. Tells how near that comes, and what
/// the search costs a frame.
/// </summary>
internal static class DealSearch
{
    private const int Boards = 50;
    private const int GamesToJudge = 10_000;

    /// <summary>The first levels teach, and their cards are given.</summary>
    private const int FirstLevel = 30;

    public static string Measure(float target)
    {
        Log.Sink = static _ => { };
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        Chance.Seed(1);
        SceneManager.Load("Table");
        while (Lorvane.Inst is not { isPlayingGame: true, dealing: false })
            host.Step();
        EngineObject.Destroy(SceneManager.FindComponents<FirstTable>()[0].GameObject);
        host.Step();
        LookForDeals(target);

        var (off, worstFrame) = (new List<float>(), 0.0);
        var isFound = false;
        Lorvane.Inst!.OnPredetermineGameRunComplete += result => isFound = result.foundDeal;
        for (var i = 0; i < Boards; i++)
        {
            worstFrame = Math.Max(worstFrame, Deal(host, FirstLevel + i * (PlayfieldDataDB.GetLastLevelOnTrack(0) - FirstLevel) / Boards));
            if (isFound)
                off.Add(Math.Abs(WinRate() - target));
        }
        return $"search for deals won {target:P0} of the time: found for {off.Count} of {Boards} boards, {off.Average() * 100:0.0} points off on average, "
            + $"{off.Max() * 100:0.0} at most; longest frame {worstFrame:0.0} ms";
    }

    private static void LookForDeals(float target)
    {
        Locator.Inst.GetRequiredService<IBarrierService>().AfterBarrier = true;
        var settings = LorvaneGlobals.Inst!.predeterminedGameDB!;
        settings.isEnabled = true;
        settings.specificLevelCalendarConfigs = [new() { id = "bench", specificLevelGroupId = "bench", forFirstTimePlay = true }];
        settings.specificLevelConfigs = [new() { groupId = "bench", levelStart = 1, levelEnd = int.MaxValue, targetWinRate = target }];
    }

    /// <summary>The longest frame in milliseconds while the search went on.</summary>
    private static double Deal(Host host, int level)
    {
        var game = Lorvane.Inst!;
        game.isInGame = game.isPlayingGame = false;
        game.ClearPlayfieldNoAnim();
        Lorvane.currentLevelText = level;
        game.isInGame = true;
        game.PrepareDealThenDeal(WithPlainCards(game.GetCurrentPlayfieldData()!));
        var longest = 0.0;
        while (!game.isPlayingGame || game.dealing)
        {
            var isSearching = game.preterminedCardsHandle is { IsDone: false };
            var start = Stopwatch.GetTimestamp();
            host.Step();
            if (isSearching)
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return longest;
    }

    /// <summary>What mokus and hazards do to a game is not a matter of the deal.</summary>
    private static PlayfieldData WithPlainCards(PlayfieldData level)
    {
        for (var i = 0; i < level.cardData.Length; i++)
            level.cardData[i].cardType = Card.CardType.Normal;
        (level.mokuRedMin, level.mokuRedMax, level.mokuBlackMin, level.mokuBlackMax) = (0, 0, 0, 0);
        (level.mokuVolcanoMin, level.mokuVolcanoMax, level.mokuBlossomMin, level.mokuBlossomMax) = (0, 0, 0, 0);
        level.mokuFire = false;
        return level;
    }

    /// <summary>Of the cards as they lie there.</summary>
    private static float WinRate()
    {
        var played = SimulatedPlayfield.CreateSimulatedPlayfield(Lorvane.Inst!, SimulatedPlayerType.HighSkill, null, null, forPredeterminingGame: true);
        played.SimulateGames(GamesToJudge, false);
        return played.ApproximatedWinRate;
    }
}
