namespace Tests.Road;

/// <summary>Who is on the newer road for beginners plays six games on a small beach before the islands open.</summary>
public sealed class IntroIslandTests : IDisposable
{
    public const int Levels = 6;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-intro").FullName;

    private static IslandInfo? Island => IslandController.CurrentController.OrNull()?.IslandInfo;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void SixGamesOnTheBeachLeadToTheIslands()
    {
        using var player = ComeToBeach(folder);
        for (var level = 1; level <= Levels; level++)
        {
            if (level > 1)
            {
                player.ReturnToMap();
                Assert.Equal((PlayfieldDataDB.ONBOARDING_TRACK_ID, level), (Island!.GetTrackID(), Island.CurrentLevelNum));
                player.ChooseLevel();
                player.BeginLevel();
            }
            WinLevel(player);
        }
        player.Click("window/close");
        player.StepUntil("the beach is celebrated", () => player.Find("Complete/panel/exit") != null);
        player.Click("Complete/panel/exit");
        player.StepUntil("the islands open", static () => RoadPlayer.IsBeforeLevel && Island?.GetTrackID() == PlayfieldDataDB.MAIN_TRACK_ID);
        player.AssertContent();
    }

    internal static RoadPlayer ComeToBeach(string folder, HeadlessWindow? window = null)
    {
        var player = new RoadPlayer(folder, 5, window, beach: true);
        player.StepUntil("the beach comes", static () => Lorvane.trackId == PlayfieldDataDB.ONBOARDING_TRACK_ID && Lorvane.Inst!.isPlayingGame);
        return player;
    }

    /// <summary>The cards may be against him.</summary>
    internal static void WinLevel(RoadPlayer player)
    {
        for (player.PlayLevel(); !LorvaneResults.Inst!.wonLastGame; player.PlayLevel())
        {
            player.Click("buttons/retry");
            player.BeginLevel();
        }
    }
}
