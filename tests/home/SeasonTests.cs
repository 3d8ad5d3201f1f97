using Tests.Road;

namespace Tests.Home;

public sealed class SeasonTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-seasons").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(25, "2027-12-24", "Christmas", "snow(Clone)", "christmas")]
    [InlineData(12, "2027-12-24", "none", null, "back")]
    [InlineData(25, "2028-02-14", "Valentine", "petals(Clone)", "valentine")]
    [InlineData(25, "2028-03-17", "Patrick", null, "patrick")]
    [InlineData(25, "2028-07-01", "none", null, "back")]
    public void A_season_comes_by_the_calendar_to_those_who_know_the_game(int level, string day, string season, string? effect, string back)
    {
        var clock = new SetClock(DateTimeOffset.Parse(day + "T12:00Z"));
        RoadPlayer.Reach(level, folder, 3, clock: clock);
        using var player = new RoadPlayer(folder, 3, clock: clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        var seasons = SeasonalController.Inst!;
        // On a busy machine the calendar may come later than the map.
        player.StepUntil("the season comes", () => seasons.GetSeason() == season);
        var prop = new GameObject().AddComponent<SeasonalMokuControl>();
        (prop.normalMokuGOs, prop.christmasMokuGOs) = ([new GameObject()], [new GameObject()]);
        player.Step(2);
        Assert.Equal(season == "Christmas", prop.christmasMokuGOs[0].ActiveSelf);
        Assert.NotEqual(season is "Christmas" or "Patrick", prop.normalMokuGOs[0].ActiveSelf);

        seasons.showParticleFx = true;
        seasons.CheckSeasonal();
        seasons.CheckSeasonal();
        player.Step(2);
        Assert.Equal(season == "Patrick", SceneManager.FindComponents<SeasonalWater>().Any(static water => water.GetComponent<Graphic>()!.Color != Color.white));
        Assert.Equal(effect, seasons.Transform.Children.SingleOrDefault()?.Name);
        var worn = Services.Of<ICardBackManager>().GetCurrentCardBackTextureType();
        Assert.EndsWith("/" + back, Resources.Load<CardGlobals>("tables/cardGlobals").GetCardTypeData(worn).backMaterial?.Picture?.Name);
        player.AssertContent();
    }
}
