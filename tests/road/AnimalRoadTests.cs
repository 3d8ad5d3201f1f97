namespace Tests.Road;

/// <summary>What an animal eats and becomes, also if the window closes in between.</summary>
public sealed class AnimalRoadTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-meals").FullName;

    private static IAnimalSanctuaryManager Sanctuary => Services.Of<IAnimalSanctuaryManager>();

    private static (int Kibbles, string Name, float Growth) State =>
        (Sanctuary.GetInventory("kibbles"), Sanctuary.GetHabitat("panda")!.Animals[0].AnimalName, Sanctuary.GetHabitat("panda")!.Animals[0].GrowthProgress);

    public void Dispose() => TestFolder.Remove(folder);

    /// <param name="frames">After the second tap on the bowl the window closes.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(200)]
    public void AMealIsEatenOnceAndCounts(int frames)
    {
        (int Kibbles, string Name, float Growth) before;
        RoadPlayer.Reach(36, folder, 3);
        using (var player = new RoadPlayer(folder, 3))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            Keeper.Settle(player, 1);
            player.Click(Keeper.Door);
            player.Click("panel/map/panda");
            player.StepUntil("the habitat can be used", () => player.Find(Keeper.Exit) != null);
            before = State;
            player.Click("feeding hud/feed");
            player.Step(30);
            player.Click(SceneManager.FindComponents<AnimalView>().First());
            player.Step(30);
            player.Click("/feed_confirm_button", 2);
            player.Step(frames);
        }
        for (var visit = 0; visit < 2; visit++)
        {
            using var player = new RoadPlayer(folder, 3);
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap && Sanctuary.GetSanctuary() != null);
            Assert.Equal((before.Kibbles - 1, before.Name), (State.Kibbles, State.Name));
            Assert.True(State.Growth > before.Growth);
            player.AssertContent();
        }
    }
}
