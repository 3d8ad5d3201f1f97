namespace Tests.Road;

/// <summary>The suitcase on the map, its levels, and the way back.</summary>
public sealed class BonusCaseRoadTests : IDisposable
{
    private const int First = 38;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-case").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AWonLevelOfTheCaseOpensTheNextAndTheMapComesBack()
    {
        RoadPlayer.Reach(First, folder, 3);
        using var player = new RoadPlayer(folder, 3);
        player.StepUntil("he hears what he has won", () => player.Heard.Contains(Text.Inst["expert_levels_unlocked_msg"]));
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        OpenCase(player);
        player.Click("node-1/button");
        player.StepUntil("the level can be begun", () => player.Find("play/button") != null);
        player.HearGuideOut();
        player.BeginLevel();
        Assert.Equal((PlayfieldDataDB.EXPERT_TRACK_ID, 1), (Lorvane.TrackId, Lorvane.Inst!.GetCurrentLevelId()));
        player.WinCardByCard();
        player.StepUntil("the results can be left", () => player.Find("buttons/next") != null);
        player.ReturnToMap();
        player.Step(60);
        if (!NewBonusCaseController.Inst.Exists())
            OpenCase(player);
        player.StepUntil("the next level is open", () => player.Find("node-2/button") != null);
        player.PressBack();
        player.StepUntil("the case has closed", static () => !NewBonusCaseController.Inst.Exists());
        player.ChooseLevel();
        player.StepUntil("a level of the island can be begun", static () => RoadPlayer.IsBeforeLevel);
        player.Step(90);
        Assert.Equal((PlayfieldDataDB.MAIN_TRACK_ID, 0), (Lorvane.TrackId, RoadPlayer.BackButtonPauses));
        player.AssertContent();
    }

    private static void OpenCase(RoadPlayer player)
    {
        player.StepUntil("the suitcase floats there", () => player.Find("Suitcase/case") != null);
        player.Click("Suitcase/case");
        player.StepUntil("its levels are there", () => player.Find("node-1/button") != null);
        player.Step(30);
    }
}
