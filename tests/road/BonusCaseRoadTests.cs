/*
 * Plays the levels that lie in a case beside the main road, the expert ones in the suitcase and
 * those of the boat, and checks where the player lands afterwards. The tests reach a level on the
 * main track, open a case from the map or the chart, begin a level by its node and leave through
 * the results. Lorvane.TrackId tells which track is being played: it must be the case's own during
 * a level and the main one again once the player is home. Shared steps such as OpenCase and
 * ComesBack wait for a button before they rely on it.
 */
namespace Tests.Road;

/// <summary>The suitcase on the map, its levels, and the way back.</summary>
public sealed class BonusCaseRoadTests : IDisposable
{
    private const int First = 38;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-case").FullName;

    private static IFtueDataMgr Tips => Locator.Inst.GetRequiredService<IFtueDataMgr>();

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void AWonLevelOfTheCaseOpensTheNextAndTheMapComesBack()
    {
        RoadPlayer.Reach(First, folder, 3);
        using var player = new RoadPlayer(folder, 3);
        // Reaching the level unlocks the suitcase, and the news must be heard before the map is
        // free for OpenCase.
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
        // He has something to say about the map, and waits until it can be seen.
        Tips.DEBUG_ResetFtueWithKey("ISLANDS");
        player.Click("window/close");
        player.StepUntil("the case opens again", () => ComesBack(player, "node-2/button"));
        player.Step(300);
        // The tip was reset before the results were closed, so it is due. For 300 steps the open
        // case has to hold it back; it may come only after the case has closed.
        Assert.False(RoadPlayer.IsGuideExplaining || Tips.IsFtueAlreadyShown("ISLANDS"));
        player.PressBack();
        player.StepUntil("the case has closed", static () => !NewBonusCaseController.Inst.Exists());
        player.StepUntil("the guide has spoken", static () => Tips.IsFtueAlreadyShown("ISLANDS") && HomeMap.IsFree);
        player.ChooseLevel();
        player.StepUntil("a level of the island can be begun", static () => RoadPlayer.IsBeforeLevel);
        player.Step(90);
        Assert.Equal((PlayfieldDataDB.MAIN_TRACK_ID, 0), (Lorvane.TrackId, RoadPlayer.BackButtonPauses));
        player.AssertContent();
    }

    [Fact]
    public void WhoHasClosedTheCaseBehindTheIslandsMayVisitOne()
    {
        RoadPlayer.Reach(Server.Islands.LevelBehindAll, folder, 3);
        using var player = RoadPlayer.Return(folder);
        player.OpenChart();
        // Opening the case from the chart and closing it again must leave nothing behind that
        // keeps the island from being entered.
        player.Click("expert/face/open");
        player.Click("Bonus Case/panel/window/close");
        player.OpenChart();
        player.Click("island(Clone)/face/card");
        player.StepUntil("the island is his", static () => IslandController.CurrentController.Exists() && HomeMap.IsFree);
        player.AssertContent();
    }

    /// <summary>Ten levels are a page. The last level of all has no next one.</summary>
    [Fact]
    public void TheCaseOfABoatLeadsOnAndEndsWithItsLastLevel()
    {
        RoadPlayer.Reach(36, folder, 3);
        using var player = new RoadPlayer(folder, 3);
        player.StepUntil("he hears where the boat is", () => player.Heard.Contains(Text.Inst["zuv_unlocked_msg"]));
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        WinUntil(10);
        player.Click("things/zuv's boat");
        Begin("node-10/button", 10);
        // The first try is lost on purpose, so the case must offer level 10 again instead of
        // moving on.
        player.WasteStock();
        player.PlayLevel();
        player.StepUntil("the results can be left", () => player.Find("window/close") != null);
        player.Click("window/close");
        player.StepUntil("he may try again", () => ComesBack(player, "node-10/button"));
        Begin("node-10/button", 10);
        GoOn();
        player.StepUntil("the eleventh is next", static () => RoadPlayer.IsBeforeLevel && Lorvane.Inst!.GetCurrentLevelId() == 11);
        player.Step(60);
        player.PressBack();
        player.ComeHome();
        WinUntil(15);
        player.Click("things/zuv's boat");
        // The node is counted on its page and the level on the whole track: the fifth node of the
        // second page is level 10 + 5 = 15.
        Begin("node-5/button", 15);
        // The same button that led from level 10 to 11 is clicked here, but behind the last level
        // it must lead back to the case.
        GoOn();
        player.StepUntil("all are won", () => ComesBack(player, "node-5/button"));
        player.Click("content/left/on");
        player.StepUntil("the first page is there", () => player.Find("node-10/button") != null);
        player.PressBack();
        player.ComeHome();
        Assert.Equal((PlayfieldDataDB.MAIN_TRACK_ID, 0), (Lorvane.TrackId, RoadPlayer.BackButtonPauses));
        player.AssertContent();

        void Begin(string node, int level)
        {
            player.StepUntil("the level is open", () => player.Find(node) != null);
            player.Step(30);
            player.Click(node);
            player.StepUntil("the level can be begun", () => player.Find("play/button") != null);
            player.HearGuideOut();
            player.BeginLevel();
            // Checked as soon as the level has begun, so a node that opens the wrong track or
            // number fails here and not later at the table.
            Assert.Equal((PlayfieldDataDB.ZUV_TRACK_ID, level), (Lorvane.TrackId, Lorvane.Inst!.GetCurrentLevelId()));
            player.WaitForTable();
        }

        void GoOn()
        {
            player.WinLevel();
            player.StepUntil("the results can be left", () => player.Find("buttons/next") != null);
            player.Click("buttons/next");
            player.StepUntil("the events are told", () => player.Find("Event Progress/panel/on") != null);
            player.Click("Event Progress/panel/on");
        }

        static void WinUntil(int next)
        {
            // Progress is written by index, one less than the level: WinUntil(10) marks 0 to 8,
            // which are levels 1 to 9, and leaves level 10 as the next. Levels won before are
            // simply marked again.
            for (var level = 1; level < next; level++)
                PlayerData.GetPlayerData().UpdateLevelProgress(PlayfieldDataDB.ZUV_TRACK_ID, level - 1, true, false, false, true);
            PlayerData.GetPlayerData().SyncLocalLevelData();
        }
    }

    /// <summary>The events are told on the way.</summary>
    private static bool ComesBack(RoadPlayer player, string node)
    {
        // This is asked again and again by StepUntil, so the click belongs here: the window may
        // come at any step, and the node can't be reached until it is put away.
        if (player.Find("Event Progress/panel/on") is { } goOn)
            player.Click(goOn);
        return player.Find(node) != null;
    }

    private static void OpenCase(RoadPlayer player)
    {
        player.StepUntil("the suitcase floats there", () => player.Find("Suitcase/case") != null);
        player.Click("Suitcase/case");
        player.StepUntil("its levels are there", () => player.Find("node-1/button") != null);
        // The nodes can be found before the case has settled, so a little time passes before one
        // is clicked.
        player.Step(30);
    }
}
