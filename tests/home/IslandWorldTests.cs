namespace Tests.Home;

public class IslandWorldTests
{
    [Fact]
    public void Each_level_of_the_first_world_has_its_place_on_one_island()
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        new GameObject("Globals").AddComponent<LorvaneGlobals>();
        Lorvane.savedData = new SavedData();
        new GameObject("Islands").AddComponent<IslandManager>();

        var levels = IslandInfo.All.Where(static island => island.trackID == PlayfieldDataDB.MAIN_TRACK_ID)
            .Select(static island => EngineObject.Instantiate(Resources.Load<GameObject>($"islands/{island.Name}")))
            .SelectMany(static map => map.GetComponentInChildren<IslandTrail>(true)!.nodeParent!.Children.Select(static node => node.Name));

        Assert.Equal(Enumerable.Range(1, 240).Select(static level => $"LevelNode_{level}"), levels);
        Lorvane.savedData = null;
    }
}
