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
        player.Click(IslandController.CurrentController!.GetCurrentLevel()!);
        player.Click("play/button");
        player.StepUntil("the level is dealt", static () => RoadPlayer.CanPlay);
        player.PlayLevel();
        player.ReturnToMap();
        Assert.Equal("FREE_COINS ISLANDS", Seen());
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
        // A new program knows nothing of it.
        FtueUnlockUIController.unlockSequenceActivated = false;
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
