/*
 * Checks that the real island data fits together: levels, replay tables, portraits, scenery and
 * light. Most tests open the game content and compare one table or prefab with another, so they
 * fail when an island is added in one place and forgotten elsewhere. The scenery rule is the
 * exception and works on invented levels without a host.
 */
using static LorvaneGetAways;

namespace Tests.Home;

public class IslandWorldTests
{
    [Theory]
    [InlineData(PlayfieldDataDB.MAIN_TRACK_ID, 240)]
    [InlineData(PlayfieldDataDB.MOKUSKIES_TRACK_ID, 45)]
    public void Each_level_of_a_world_has_its_place_on_one_island(int track, int last)
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        new GameObject("Globals").AddComponent<LorvaneGlobals>();
        Lorvane.savedData = new SavedData();
        new GameObject("Islands").AddComponent<IslandManager>();

        // Takes the islands in the order of the table and joins their level nodes in the order of
        // the hierarchy. The comparison with 1 to last therefore finds a gap, a duplicate and a
        // level in the wrong position alike.
        var maps = IslandInfo.All.Where(island => island.trackID == track)
            .Select(static island => EngineObject.Instantiate(Resources.Load<GameObject>($"islands/{island.Name}"))).ToArray();
        var levels = maps.SelectMany(static map => map.GetComponentInChildren<IslandTrail>(true)!.nodeParent!.Children.Select(static node => node.Name));

        Assert.Equal(Enumerable.Range(1, last).Select(static level => $"LevelNode_{level}"), levels);
        Assert.All(maps, static map => Assert.True(map.GetComponent<IslandController>()!.islandPanel!.GetReveruvOnIsland()!.reveruvNode.Exists()));
        Lorvane.savedData = null;
    }

    /// <summary>The endless way plays the levels of all worlds again, and other people may wear what they have won in any.</summary>
    [Fact]
    public void What_begins_behind_the_last_island_moves_with_it()
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        var replayed = Resources.Load<EndOfWorldConfigSO>("tables/EndOfWorldCfg").trackConfigs;
        // A track name that isn't known becomes -1 and fails the comparison. Equal lists also mean
        // equal lengths, so the Zip below leaves no world out.
        Assert.Equal(Server.Islands.Worlds.Select(static world => world.Track),
            replayed.Select(static levels => PlayfieldDataDB.TryGetTrackIdFromTrackName(levels.TrackId, out var track) ? track : -1));
        // The replayed range may end at the world's last level or one before it, and nowhere else.
        Assert.All(Server.Islands.Worlds.Zip(replayed), static pair => Assert.InRange(pair.Second.MaxLevel, pair.First.Levels - 1, pair.First.Levels));
        Assert.Equal(Server.Islands.Count, Server.PeopleNames.IslandPortraits.Length);
    }

    [Fact]
    public void An_island_lends_its_levels_a_scenery_and_changes_the_light_every_five()
    {
        var island = new IslandInfo { startLevelNum = 2, endLevelNum = 12, decoId = DecoId.loc_TidePool };
        var levels = Enumerable.Range(0, 13).Select(static _ => new PlayfieldData()).ToArray();
        levels[7].decoId = DecoId.loc_underwater;
        levels[2].timeOfDay = TimeOfDay.night;

        // Levels 2 to 12 are the indices 1 to 11, because the array starts at level 1. Indices 0
        // and 12 lie outside and keep their values.
        island.SetSceneries(levels);

        Assert.Equal([DecoId.loc_MokuBeach, DecoId.loc_TidePool, DecoId.loc_underwater, DecoId.loc_TidePool, DecoId.loc_MokuBeach],
            new[] { 0, 1, 7, 11, 12 }.Select(at => levels[at].decoId));
        // Five levels share a light: indices 1 to 5 day, 6 to 10 sunset, 11 night. Index 2 keeps
        // the night it was given. Index 7 would be sunset, but it has a scenery of its own and
        // stays at day.
        Assert.Equal([TimeOfDay.day, TimeOfDay.night, TimeOfDay.sunset, TimeOfDay.day, TimeOfDay.night],
            new[] { 1, 2, 6, 7, 11 }.Select(at => levels[at].timeOfDay));
    }

    [Fact]
    public void Every_island_has_a_scenery_that_knows_the_times_of_the_day()
    {
        using var host = new Host(new HeadlessWindow());
        GameContent.Open();
        new GameObject("Eye") { Tag = Camera.MainTag }.AddComponent<Camera>();

        // Islands can share a scenery, so each scene is loaded once.
        foreach (var scene in IslandInfo.All.Select(static island => island.decoId.ToString()).Distinct())
        {
            SceneManager.Load(scene);
            host.Step();
            host.Step();
            var land = SceneManager.AllObjects(true).First(static part => part.Name == "land").GetComponent<CanvasGroup>()!;
            // Day comes twice, at the start and after night. Both must be plain white, which shows
            // that tints replace one another and don't add up, and sunset and night must differ
            // from it and from each other.
            var tints = new[] { TimeOfDay.day, TimeOfDay.sunset, TimeOfDay.night, TimeOfDay.day }.Select(time =>
            {
                SceneryChanger.Inst!.Action(time.ToString());
                return land.Tint;
            }).ToArray();
            Assert.Equal((Color.white, Color.white, 3), (tints[0], tints[3], tints.Distinct().Count()));
        }
    }
}
