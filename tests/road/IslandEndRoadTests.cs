namespace Tests.Road;

/// <summary>An island's last level is won, and the next one waits on another island, however the results are left.</summary>
public sealed class IslandEndRoadTests : IDisposable
{
    private const int Last = 30;

    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-island").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheCrossLeadsToTheNextIslandAsNextDoes(bool closesProgram)
    {
        var player = RoadPlayer.AtLevel(Last, folder, 3);
        try
        {
            player.ChooseLevel();
            player.HearGuideOut();
            player.BeginLevel();
            player.HearLessonsOut();
            player.WinLevel();
            player.StepUntil("the results can be closed", () => player.Find("window/close") != null);
            if (closesProgram)
            {
                player.Dispose();
                player = new RoadPlayer(folder, 3);
            }
            else
                player.ReturnToMap();
            player.StepUntil("the next level can be chosen", static () => RoadPlayer.IsOnMap && IslandController.CurrentController!.GetCurrentLevel()?.LevelNum == Last + 1);
        }
        finally
        {
            player.Dispose();
        }
    }
}
