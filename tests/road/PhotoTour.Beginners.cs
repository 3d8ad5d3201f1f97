/*
 * Photographs the beach on which some players begin, once won from the first level to the islands
 * beyond and once with the first game lost. Both tours start with ComeToBeach and leave the
 * playing to IntroIslandTests.
 */
namespace Tests.Road;

/// <summary>The beach on which some players begin.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    public void Beginners(int width, int height, string language)
    {
        using var album = OpenAlbum("beginners", width, height, language);
        using var player = IntroIslandTests.ComeToBeach(folder, album.Window);
        // Each round expects to begin at the table, so it ends with BeginLevel. Round 1 gives
        // table 1, results 1, map 1 and before level 2.
        for (var level = 1; level <= IntroIslandTests.Levels; level++)
        {
            player.Step(240);
            album.Photograph($"table {level}");
            IntroIslandTests.WinLevel(player);
            player.Step(120);
            album.Photograph($"results {level}");
            // The last level leads to the wheel and not back to the map, so the round stops at its
            // results.
            if (level == IntroIslandTests.Levels)
                break;
            player.ReturnToMap();
            player.Step(60 * 5);
            album.Photograph($"map {level}");
            player.ChooseLevel();
            player.Step(150);
            album.Photograph($"before level {level + 1}");
            player.HearGuideOut();
            player.BeginLevel();
        }
        player.Click("window/close");
        player.StepUntil("the wheel comes", () => player.Find(RoadPlayer.MarkedWay) != null);
        player.Step(60);
        album.Photograph("wheel");
        // Looks for the end first and clicks the marked way only while the celebration is missing,
        // so nothing is pressed once it is there.
        player.StepUntil("the beach is celebrated", () =>
        {
            if (player.Find("Complete/panel/exit") != null)
                return true;
            if (player.Find(RoadPlayer.MarkedWay) is { } way)
                player.Click(way);
            return false;
        });
        player.Step(120);
        album.Photograph("celebrated");
        player.Click("Complete/panel/exit");
        player.Step(400);
        album.Photograph("the islands");
        player.AssertContent();
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "de")]
    public void FirstGameLost(int width, int height, string language)
    {
        using var album = OpenAlbum("first game lost", width, height, language);
        using var player = IntroIslandTests.ComeToBeach(folder, album.Window);
        IntroIslandTests.LoseFirstGame(player, album.Photograph);
        player.AssertContent();
    }
}
