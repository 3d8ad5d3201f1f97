/*
 * Photographs the dog's treasure twice, once at its plain worth and once while treasures pay
 * double. Each pass brings the player to a level, buries a treasure there through BuryHere and
 * digs it up, with the album taking pictures on the way.
 */
namespace Tests.Road;

/// <summary>The dog's treasure, and what becomes of it while treasures pay twice.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "de")]
    [View(2560, 1080, "en")]
    public void Treasure(int width, int height, string language)
    {
        using var album = OpenAlbum("treasure", width, height, language);
        // Both passes share one folder, so the second goes on from level 24 to 40. The player is
        // disposed at the end of a pass, before Reach opens the folder again.
        foreach (var isDouble in new[] { false, true })
        {
            RoadPlayer.Reach(isDouble ? 40 : 24, folder, 3, album.Window);
            using var player = new RoadPlayer(folder, 3, album.Window);
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            // Set before BuryHere shows the treasure, so that the map picture already has the
            // right state.
            LorvaneGlobals.Inst!.zuvsTreasureConfig!.Zuv2xRewardsActive = isDouble;
            BuryHere();
            player.Step(90);
            album.Photograph(isDouble ? "map while treasures pay twice" : "map");
            player.Click(IslandController.CurrentController!.GetCurrentLevel()!);
            player.DigUpTreasure(album.Photograph);
            player.AssertContent();
        }
    }

    private static void BuryHere()
    {
        var island = IslandController.CurrentController!;
        var data = ZuvsTreasurePlayerData.Inst;
        var level = Lorvane.Inst!.LastPlayedLevel;
        (data.currentZuvsTreasureTrackID.Data, data.currentZuvsTreasureIslandID.Data, data.currentZuvsTreasureLevelNum.Data) =
            ("0", $"{IslandManager.Inst!.GetIslandInfoThroughLevelNum(0, level, true)!.islandID}", $"{level}");
        // The locations are read from the player data written above, so this call has to come
        // after it.
        ZuvsTreasure.Inst!.GetZuvsLatestLocations();
        ZuvsTreasure.Inst.activeOnMap = true;
        Services.Of<IZuvIslandControllerService>().GetController()!.Show(island.GetCurrentLevel());
    }
}
