/*
 * Plays the home screen through RoadPlayer and checks the parts that configuration switches on.
 * One test turns the bar for new players on and off again and uses its buttons; the other goes
 * into the board game and back to the map. Each works on a save in its own temporary folder, and
 * clicks are followed by enough steps for the screen to settle before it is looked at.
 */
using Tests.Road;

namespace Tests.Home;

/// <summary>What the home screen has only where the configuration asks for it.</summary>
public sealed class FirstButtonsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-first-buttons").FullName;

    /// <summary>
    /// Runs after the test's own using has closed the player, so the save is no longer in use when
    /// its folder goes.
    /// </summary>
    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void TheBarForNewPlayersTakesThePlaceOfTheOlderButtons()
    {
        // The coins fall by the second, and a busy machine would give them time.
        var clock = new SetClock(new DateTimeOffset(2027, 1, 5, 18, 0, 0, TimeSpan.Zero));
        // Reach leaves a save at level 20 in the folder and Return opens it, so both need the same
        // folder and clock.
        RoadPlayer.Reach(20, folder, 3, clock: clock);
        using var player = RoadPlayer.Return(folder, clock);
        var config = LorvaneGlobals.Inst!.ftueUiConfig!;
        Assert.Null(player.Find("bar/panel/free"));

        config._BottomUiFeatureActive = true;
        // The flag is set first, then LiveOpsUpdated makes the screen follow it; switching back
        // below takes the same two steps.
        config.LiveOpsUpdated();
        player.Step(60);
        // A red value below 1 marks a darkened picture: at level 20 quests are open, while clubs
        // and the league are still to come.
        Assert.Equal([false, true, true], new[] { "quests", "clubs", "league" }.Select(name => player.Find($"bar/panel/{name}")!.GetComponent<Image>()!.Color.r < 1));
        Assert.Null(player.Find("UI_FreeCoinsButton/panel/button"));

        player.Click("bar/panel/clubs");
        player.Step(60);
        // A click on a closed feature opens a window that names its level, 26 for clubs.
        Assert.Contains("26", Sole<FtueMainUiFeatureHypeView>.Inst!.References.SubTitleText!.Text);
        player.Click("hype/root/window/close");
        player.Step(60);
        // Set just before the click, so the chest has been filling for three seconds and no
        // longer.
        FreeCoinTimerSyncData.Inst.lastCollectTime.Data = CurrentTime.Now().AddSeconds(-3).Ticks;
        player.Click("bar/panel/free");
        player.StepUntil("the free coins open", static () => FreeCoinsUIController.Inst!.IsShowing());
        player.Step(60);
        // Two coins are no heap yet, and can't be collected.
        Assert.InRange(SceneManager.FindComponents<FreeCoinV2UIController>().Single().heap!.LocalScale.y, 0.6f, 0.75f);
        Assert.Null(player.Find("free coins/panel/window/content/collect"));
        player.Click("free coins/panel/window/close");

        config._BottomUiFeatureActive = false;
        config.LiveOpsUpdated();
        player.StepUntil("the older button is back", () => player.Find("UI_FreeCoinsButton/panel/button") != null);
        Assert.Null(player.Find("bar/panel/free"));
        player.AssertContent();
    }

    [Fact]
    public void TheBoardGameLeadsBackToTheMap()
    {
        using var player = RoadPlayer.AtLevel(20, folder, 3);
        Sole<BoardGameHudButtonView>.Use(null);
        player.StepUntil("its button comes", () => player.Find("entrance/panel/button") != null);
        player.Step(60);
        player.Click("entrance/panel/button");
        // As long as there is no view the expression is null, and "== true" makes that count as
        // not yet.
        player.StepUntil("its screen stands", static () => BoardGameFullScreenView.Instance.OrNull()?.IsAlreadyIdle == true);
        Assert.Equal(GameStateMachine.State.BoardGame, Locator.Inst.GetRequiredService<IGameStateMachine>().GetState());
        player.Click("screen/panel/close");
        player.StepUntil("the map is back", static () => IslandController.CurrentController.OrNull()?.IsIdle() == true);
        player.AssertContent();
    }
}
