/*
 * Brings a player up to a level and checks what the opening of a feature then shows him: the
 * unlock celebration, or the panel with three pictures that introduces it. xUnit makes a new
 * instance for every case, so every case gets a DealtTable of its own. A test sets the opening
 * levels on LorvaneGlobals.Inst, wins levels with Reach, creates a panel with Make and steps the
 * table until the panel has got where the check needs it. Player data is reached through a static
 * call and outlives the instance, which is why Dispose clears it.
 */
using Tests.Game;
using static FtueType;

namespace Tests.Home;

/// <summary>What a player sees when a feature opens for him.</summary>
public sealed class FeatureIntroductionTests : IDisposable
{
    private readonly DealtTable table = new();

    private static UnlockFtueConfig Rules => LorvaneGlobals.Inst!.ftueConfig!;

    public void Dispose()
    {
        // The progress and the cached highest level are held apart, so both are cleared; with one
        // left, levels won here could count in the next test.
        PlayerData.GetPlayerData().levelData = null;
        PlayerData.GetPlayerData().ClearHighestLevelCache();
        table.Dispose();
        // The next test finds the tables as they are.
        Resources.UnloadAll();
    }

    /// <summary>Clubs open at 6, quests at 4 if there are events, the league at 30.</summary>
    [Theory]
    [InlineData(5, 6, true, FTUE_CLUBS)]
    [InlineData(4, 6, true, NONE)]
    [InlineData(-1, 6, true, NONE)]
    [InlineData(5, 6, false, NONE)]
    [InlineData(3, 4, true, NONE)]
    [InlineData(29, 30, true, FTUE_LB)]
    [InlineData(30, 31, true, NONE)]
    public void OneNewLevelCelebratesWhatItOpens(int before, int now, bool isOn, FtueType celebrated)
    {
        LorvaneGlobals.Inst!.clubsCfg!.levelRequiredToHaveClubFeature = 6;
        LorvaneGlobals.Inst.goalDb!.featureLevelRequirement = 4;
        // The league's number is the last level before it opens, so 29 to 30 celebrates it, while
        // the clubs' 6 is the level that opens them. Going from 4 to 6 passes the clubs' mark too,
        // but by two levels at once, and gives NONE.
        LorvaneGlobals.Inst.leaderboardV2EventDB!.leaderboardAvailableLevel = 29;
        (Rules.isFtueFeatureActive, Rules.firstLevelOfFtues) = (isOn, 4);
        Reach(now);

        Assert.Equal(celebrated, Rules.CheckAndGetUnlockSequenceType(before));
        // The league's hint is the reverse of its celebration: it shows at 4 and 6 while the
        // league is still closed, and stops at 30.
        Assert.Equal(isOn && now < 30, BottomHudFtueUIController.ShowShowHudFtue(FTUE_LB));
        Assert.False(BottomHudFtueUIController.ShowShowHudFtue(FTUE_ZUV));
    }

    [Fact]
    public void TheCelebrationHoldsBackUntilTheFeatureIsSeen()
    {
        var panel = Make<FtueUnlockUIController>("tutorials/unlocked");
        var show = panel.WaitShow()!;
        table.StepUntil(() => show.IsDone);
        var sequence = UpdateMgr.Inst.StartSequence(panel.DoShowUnlockSequence(FTUE_STAR_BONUS));
        var time = table.TimeUntil(() => panel.unlockRootParent.Children.Count > 0);
        // The three waits add up to 2.125 seconds before anything appears under the root; the
        // upper bound of 6 keeps a stuck sequence from passing.
        Assert.InRange(time, 0.5f + 1.125f + 0.5f, 6);
        Assert.False(panel.buttonObj!.ActiveSelf);
        Assert.Equal(1, Pauses);

        table.StepUntil(() => sequence.IsDone);
        // The feature counts as seen once the sequence is done, before the player closes the
        // panel.
        Assert.True(panel.buttonObj.ActiveSelf && Locator.Inst.GetRequiredService<IFtueDataMgr>().IsFtueAlreadyShown("star_bonus_unlock_ftue"));
        panel.Hide();
        // A hidden panel may be destroyed or just stop showing, and either will do.
        table.StepUntil(() => !panel.Exists() || !panel.IsShowing);
        Assert.Equal(0, Pauses);
        table.AssertNoErrors();
    }

    [Theory]
    [InlineData(FTUE_LB, 10, "29")]
    [InlineData(FTUE_LB, 30, null)]
    [InlineData(FTUE_STAR_BONUS, 10, null)]
    [InlineData(FTUE_CLUBS, 3, "5")]
    public void ThreePicturesSayWhatOpensTheFeature(FtueType feature, int level, string? beat)
    {
        LorvaneGlobals.Inst!.clubsCfg!.levelRequiredToHaveClubFeature = 6;
        LorvaneGlobals.Inst.leaderboardV2EventDB!.leaderboardAvailableLevel = 29;
        new GameObject("Islands").AddComponent<IslandManager>();
        Reach(level);
        var panel = Make<BottomHudFtueUIController>("tutorials/introduction");
        var hidden = 0;
        panel.InitializeFtueAndShow(feature, true, () => hidden++);
        table.StepUntil(() => panel.IsAlreadyIdle);

        Assert.All(panel.ftueLocations, static slot => Assert.Single(slot.Transform.Children));
        Assert.All(panel.imageTexts, static text => Assert.Contains(' ', text.Text));
        // The banner names the level to beat, one below the clubs' 6 and equal to the league's 29.
        // It is off where the feature is open already or has no such level.
        Assert.Equal(beat != null, panel.bannerGrpGO.ActiveSelf);
        Assert.Contains(beat ?? "", panel.label.Text);
        panel.Hide();
        table.StepUntil(() => hidden > 0);
        Assert.Equal((1, 0), (hidden, Pauses));
        table.AssertNoErrors();
    }

    /// <summary>The reports of what the player does in them tell them apart by it.</summary>
    [Fact]
    public void EveryIntroductionHasAnAction()
    {
        foreach (var feature in Resources.Load<FtueThreePanelAssetConfigDb>("tutorials/introductions").ftueAssets)
        {
            FtueThreePanelAssetConfig? introduction = null;
            // The configuration is null until it has loaded, so it is asked for again after each
            // step and the last answer is kept.
            table.StepUntil(() => (introduction = feature.TryGetAssetConfig()) != null);
            Assert.True(introduction!.action.Length > 0, $"{feature.ftueType}");
        }
    }

    /// <summary>A feature that is off, and a name that live configuration misspelt.</summary>
    [Fact]
    public void NothingShowsWhatCannotBeIntroduced()
    {
        var panel = Make<BottomHudFtueUIController>("tutorials/introduction");
        panel.InitializeFtueAndShow(FTUE_FRIEND_REFERRAL, true, static () => Assert.Fail("It never showed"));
        BottomHudFtueUILiveOpsLauncher.LaunchFtue("FTUE_LBB", true, "");
        table.Step();
        Assert.False(BottomHudFtueUIController.IsShowing);
        // Both refusals together report three errors, and the callback that fails the test shows
        // that a refused panel isn't reported as hidden.
        Assert.Equal(3, table.Errors.Count);
    }

    private static int Pauses => ((HardwareEventsUtils)Locator.Inst.GetRequiredService<IHardwareEventUtils>()).Pauses;

    private static void Reach(int level)
    {
        var player = PlayerData.GetPlayerData();
        // The level reached is one above the last one won: Reach(6) completes 1 to 5 and passes 0
        // to 4 as progress. Reach(1) wins nothing.
        for (var won = 1; won < level; won++)
        {
            Lorvane.savedData!.GetOrCreateLevelStatus(0, won).completed = true;
            player.UpdateLevelProgress(0, won - 1, true, false, false, true);
        }
    }

    private T Make<T>(string template) where T : Component
    {
        var made = EngineObject.Instantiate(Resources.Load<GameObject>(template)).GetComponent<T>()!;
        // One step goes by before the panel is handed out, so callers meet it after its first
        // frame.
        table.Step();
        return made;
    }
}
