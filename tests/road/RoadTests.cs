/*
 * Plays whole stretches of the game through RoadPlayer, on a temporary folder that outlives a
 * single player, so that a second one finds what the first has saved. The test of the five levels
 * keeps its own account of the coins in purse: WinLevels adds what the results pay, Enter adds the
 * guide's gifts and takes off the entry cost, and AssertMapIsRight compares the sum with the game.
 * The other two tests leave that account alone and look at a single moment each: the results
 * counting up, and a level that cannot be dealt. xUnit makes a new instance for every test, so
 * neither folder nor purse is shared between them.
 */
using Xunit.Abstractions;

namespace Tests.Road;

/// <summary>The game as a whole: from the first start over map, level and results, and back.</summary>
public sealed class RoadTests(ITestOutputHelper output) : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-road").FullName;
    /// <summary>
    /// What the player should own, reckoned apart from the game. It starts from the real coins once
    /// and is carried over the restart, so a coin lost or paid twice in saving shows up at the next
    /// comparison.
    /// </summary>
    private long purse;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void ANewPlayerGetsFiveLevelsFar()
    {
        using (var player = new RoadPlayer(folder, 3))
        {
            player.StepUntil("the first level opens by itself", static () => RoadPlayer.CanPlay);
            Assert.Equal(1, Lorvane.currentLevelText);
            purse = RoadPlayer.Coins;
            // Comes back when level 4 has begun and its entry cost is already off the purse,
            // because the loop returns only after entering the level beyond the last.
            WinLevels(player, 3);
            // The program ends while the fourth level lies on the table.
            player.Clear(2);
            // The streak's coins belong to the player at once, though the level is never finished.
            // Without them the comparison on the map after the restart would fail.
            purse += Lorvane.Inst!.streakBonus;
            player.AssertContent();
        }
        using (var player = new RoadPlayer(folder, 4))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            // Level 4 was begun but not won, so it is still the current one. Its entry cost stays
            // spent, and Enter pays it a second time below.
            AssertMapIsRight(player, 4);
            Assert.Equal("Music_mokuMenu", Jukebox.InstNoCreate!.LastPlayedMusic);
            Assert.Equal(CrashRecovery.ExitStatus.QUIT_DURING_GAME, CrashRecovery.debugExitStatus);
            player.ChooseLevel();
            Enter(player);
            WinLevels(player, 5);
            player.AssertContent();
        }
    }

    /// <summary>Before that, nothing says where they come from.</summary>
    [Fact]
    public void ThePurseWaitsForTheResultsToMultiplyTheCoins()
    {
        var clock = new Watch(2027, 1, 9);
        RoadPlayer.Reach(30, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        player.WinNextLevel();
        player.StepUntil("the results open", static () => LorvaneResults.Inst is { tapCatcher.ActiveSelf: true });
        player.Step(60);
        // The player owns the coins before the display shows them. The gap must be read here,
        // since the next wait ends only when it has closed.
        var unshown = RoadPlayer.Coins - VexoHud.Inst!.CurrentlyDisplayedCoins;
        player.StepUntil("the purse has counted them", static () => VexoHud.Inst!.CurrentlyDisplayedCoins == RoadPlayer.Coins);
        Services.Of<IMultiplierEventConfig>().CalculateMultiplierBonusAmounts((int)LorvaneResults.Inst!.totalBonus, out var bonus, out _);
        // Without this, a bonus of zero would equal a gap of zero and the test would prove
        // nothing.
        Assert.True(bonus > 0);
        Assert.Equal(bonus, unshown);
    }

    /// <summary>A layout that no pool of cards can serve costs the player neither coins nor his way back nor the next game.</summary>
    [Fact]
    public void ALevelThatCannotBeDealtLeadsBackToTheMap()
    {
        using var player = RoadPlayer.AtLevel(5, folder, 3);
        player.ChooseLevel();
        player.StepUntil("the level can be begun", static () => RoadPlayer.IsBeforeLevel);
        var level = Lorvane.Inst!.GetCurrentPlayfieldData()!;
        // The level's data is changed in place, so the old layout is kept here and put back for
        // the second half of the test.
        var layout = level.cardData;
        var coins = RoadPlayer.Coins;
        level.cardData = [.. Enumerable.Repeat(new PlayfieldData.CardData { cardType = Card.CardType.HazardShark }, 17)];
        player.Click("play/button");
        player.StepUntil("the map comes back", static () => RoadPlayer.IsOnMap);
        player.Step(90);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
        Assert.NotEmpty(player.Complaints);
        // Only a level that costs something can show that the coins come back. With a cost of zero
        // the next comparison would hold anyway.
        Assert.True(Lorvane.Inst.entryCost > 0);
        Assert.Equal((coins, CrashRecovery.ExitStatus.EXIT_NOT_DURING_GAME), (RoadPlayer.Coins, CrashRecovery.GetExitStatus()));

        level.cardData = layout;
        player.ChooseLevel();
        player.BeginLevel();
        player.PlayLevel();
    }

    /// <summary>Plays on until the given level is won, by the buttons that the results offer; every second time over the map.</summary>
    private void WinLevels(RoadPlayer player, int last)
    {
        // Odd games go on by the button of the results, even ones over the map. A lost level is
        // played again, so the number of games isn't known beforehand and the loop ends only by
        // winning.
        for (var games = 1; ; games++)
        {
            var level = Lorvane.currentLevelText;
            player.PlayLevel();
            player.StepUntil("the results offer a way on", () => player.Find("buttons/next") != null || player.Find("buttons/retry") != null);
            var results = LorvaneResults.Inst!;
            // Counted after a lost game too, since the results may pay something then as well.
            purse += results.totalBonus;
            output.WriteLine($"level {level}: {(results.wonLastGame ? "won" : "lost")}, {results.totalBonus} coins, now {purse}");
            Assert.Equal(purse, RoadPlayer.Coins);
            Assert.Equal(results.wonLastGame, player.Find("buttons/next") != null);
            var next = results.wonLastGame ? level + 1 : level;
            if (games % 2 == 0)
            {
                player.ReturnToMap();
                AssertMapIsRight(player, next);
                player.ChooseLevel();
            }
            else
                player.Click(results.wonLastGame ? "buttons/next" : "buttons/retry");
            Enter(player);
            Assert.Equal(next, Lorvane.currentLevelText);
            // Checked after entering, so the caller finds the next level begun and paid for: with
            // last = 3 it returns inside level 4.
            if (next > last)
                return;
        }
    }

    /// <summary>Only the very first level is free. Before another one the guide gives some coins.</summary>
    private void Enter(RoadPlayer player)
    {
        // The gift is measured as the difference before and after the guide has spoken, so its
        // size needn't be known, and none at all counts as zero.
        var coins = RoadPlayer.Coins;
        player.HearGuideOut();
        purse += RoadPlayer.Coins - coins;
        player.BeginLevel();
        purse -= Lorvane.Inst!.entryCost;
    }

    private void AssertMapIsRight(RoadPlayer player, int level)
    {
        // Coins are counted up, and the transition ends.
        player.Step(60);
        var map = IslandController.CurrentController!;
        var stars = Enumerable.Range(1, level).Sum(static level => Lorvane.savedData!.GetOrCreateLevelStatus(0, level).starCount);
        // Every level before the current one was won with at least one star, and three is the
        // most. For level 4 that allows 3 to 12.
        Assert.InRange(stars, level - 1, 3 * level);
        Assert.Equal(level, map.GetCurrentLevel()!.LevelNum);
        Assert.Equal($"{stars}/45", map.islandPanel!.starCountUI!.Text);
        Assert.Equal(purse, RoadPlayer.Coins);
        Assert.Equal(purse, VexoHud.Inst!.CurrentlyDisplayedCoins);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
    }
}
