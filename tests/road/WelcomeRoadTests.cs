namespace Tests.Road;

/// <summary>The picture that welcomes a player follows the season.</summary>
public sealed class WelcomeRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-welcome").FullName;
    private readonly Watch clock = new(2026, 12, 8);

    private static string Picture => Locator.Inst.GetRequiredService<ISplashScreenConfigController>().SavedData.Id;

    public void Dispose() => TestFolder.Remove(folder);

    [Fact]
    public void Lights_hang_in_December_only()
    {
        RoadPlayer.Reach(12, folder, 3, clock: clock);
        Assert.Equal("holidays", Visit());
        clock.Ahead += TimeSpan.FromDays(30);
        Assert.Equal("sunset", Visit());
    }

    private string Visit()
    {
        using var player = RoadPlayer.Return(folder, clock);
        player.AssertContent();
        return Picture;
    }
}
