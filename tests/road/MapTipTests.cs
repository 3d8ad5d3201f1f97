namespace Tests.Road;

public sealed class MapTipTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-tips").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void EachVisitExplainsOneNewThingAndNothingTwice()
    {
        using var player = RoadPlayer.AtLevel(16, folder, 5, beach: false);
        Assert.Equal("FREE_COINS", Seen());
        Travel(player, 0);
        Assert.Equal("FREE_COINS ISLANDS", Seen());

        var explained = 0;
        Travel(player, 1, () => explained += RoadPlayer.IsGuideExplaining ? 1 : 0);
        Assert.Equal((0, 0), (explained, RoadPlayer.BackButtonPauses));
        player.AssertContent();
    }

    [Fact]
    public void TheWayBackFromALevelIsAVisitToo()
    {
        using var player = RoadPlayer.AtLevel(20, folder, 5);
        Forget("ISLANDS");
        player.Click(IslandController.CurrentController!.GetCurrentLevel()!);
        player.Click("play/button");
        player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay);
        player.PlayLevel();
        player.ReturnToMap();
        Assert.Equal("FREE_COINS ISLANDS", Seen());
        player.AssertContent();
    }

    /// <summary>On the way to the next level he tells what this one brings, and then the way goes on by itself.</summary>
    [Fact]
    public void WhoGoesOnHearsHimInPassing()
    {
        using var player = RoadPlayer.AtLevel(4, folder, 5);
        Forget("FREE_COINS");
        player.WinNextLevel();
        player.StepUntil("the results can be left", () => player.Find("buttons/next") != null);
        player.Click("buttons/next");
        player.StepUntil("the next level comes", static () => RoadPlayer.IsBeforeLevel);
        Assert.Equal(("FREE_COINS", 5), (Seen(), Lorvane.Inst!.GetCurrentLevelId()));
        player.AssertContent();
    }

    /// <summary>Below it he would be heard by nobody, and it couldn't be closed.</summary>
    [Fact]
    public void HeWaitsForWhateverThePlayerHasOpenedMeanwhile()
    {
        using var player = RoadPlayer.AtLevel(60, folder, 5);
        player.ComeHome();
        string[] doors = [.. player.Buttons().Select(RoadPlayer.NameOf).Where(static name => name.EndsWith("panel/button")), "Coins/panel/menu", "Coins/panel/counter/buy"];
        foreach (var door in doors)
        {
            // Who chooses an island himself needs no lesson about it.
            var tip = door.EndsWith("back/panel/button") ? "FREE_COINS" : "ISLANDS";
            Forget(tip);
            IslandController.CurrentController!.Show(new IslandController.ShowConfig { delayForShowingMoku = 1 });
            player.StepUntil($"{door} is there", () => player.Find(door) != null);
            player.Click(door);
            player.Step(300);
            // What he may explain there is another matter.
            if (RoadPlayer.IsGuideExplaining)
                player.FollowGuide();
            Assert.False(Seen().Contains(tip), $"He spoke over {door}");
            player.ComeHome();
        }
        player.StepUntil("he has spoken", static () => Seen().Contains("ISLANDS"));
        Assert.Equal((true, 0), (doors.Length > 8, RoadPlayer.BackButtonPauses));
        player.AssertContent();
    }

    /// <summary>The program ends on the results of the level that opens the clubs.</summary>
    [Fact]
    public void WhatIsNewIsCelebratedAtTheNextStart()
    {
        using (var player = RoadPlayer.AtLevel(25, folder, 5))
        {
            player.WinNextLevel();
            player.StepUntil("the results can be closed", () => player.Find("window/close") != null);
        }
        using var later = new RoadPlayer(folder, 5);
        later.StepUntil("the clubs are celebrated", static () => FtueUnlockUIController.Inst is { IsShowing: true });
        later.AssertContent();
    }

    /// <summary>He stands above all messages, and they wait for him.</summary>
    [Fact]
    public void TheGuideCanBeHeardOutOverAMessage()
    {
        using var player = RoadPlayer.AtLevel(16, folder, 5);
        Services.Of<IGenericDialogManager>().Alert("", "keep_playing_to_unlock");
        player.StepUntil("the message stands", () => player.Find("buttons/ok") != null);
        FtueDialogUIView.Inst!.Show(Locator.Inst.GetRequiredService<IFtueDataMgr>().ConsructFtueFlowByFtueName("ISLANDS")!);
        player.StepUntil("he speaks", static () => RoadPlayer.IsGuideExplaining);
        player.FollowGuide();
        player.Click("buttons/ok");
        player.StepUntil("the map is free", () => RoadPlayer.IsOnMap && player.IsUndisturbed);
        Assert.Equal(0, RoadPlayer.BackButtonPauses);
    }

    private static void Forget(params string[] tips) => Array.ForEach(tips, Locator.Inst.GetRequiredService<IFtueDataMgr>().DEBUG_ResetFtueWithKey);

    private static string Seen() => string.Join(' ', LorvaneOnboardingConfig.Inst!.mapTutorialsFromLevel.Keys
        .Where(Locator.Inst.GetRequiredService<IFtueDataMgr>().IsFtueAlreadyShown));

    private static void Travel(RoadPlayer player, int island, Action? watch = null)
    {
        player.Click("back/panel/button");
        player.Step(90);
        player.Click("shortcut(Clone)");
        player.Step(60);
        player.Click(player.Buttons().Where(static button => RoadPlayer.NameOf(button).EndsWith("island(Clone)/face/card")).ElementAt(island));
        player.StepUntil("the map goes", static () => !RoadPlayer.IsOnMap);
        player.StepUntil("the map comes", () =>
        {
            watch?.Invoke();
            return RoadPlayer.IsOnMap;
        });
    }
}
