/*
 * Visits the treasure shrine from the map and plays its machine once, at a fixed time. The test
 * goes in by the free coins window, looks at the prizes, gives a like and presses the button.
 * Before the like and before the press it sets the state of the game itself, so that the pictures
 * show the same events on each run.
 */
namespace Tests.Road;

/// <summary>The treasure shrine, with a sale in the shop.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "fr")]
    [View(2560, 1080, "de")]
    public void Shrine(int width, int height, string language)
    {
        using var album = OpenAlbum("shrine", width, height, language);
        using var player = AtTime(112, new DateTimeOffset(2027, 1, 2, 18, 0, 0, TimeSpan.Zero), album);
        album.Photograph("map");
        player.Click("UI_FreeCoinsButton/panel/button");
        player.Step(60);
        album.Photograph("way in");
        player.Click("window/shrine");
        // Two parts are awaited, the winner's like button and the way out, since the page is ready
        // to use only with both.
        player.StepUntil("the shrine is open", () => player.Find("winner/like") != null && player.Find("Shrine/panel/close") != null);
        player.Step(150);
        album.Photograph("shrine");
        player.Click("machine/closer");
        player.Step(60);
        album.Photograph("prizes");
        player.Click("machine/back");
        player.Step(60);
        // Four likes are added directly, so the single click that follows is the fifth.
        TreasureShrineSyncData.Inst.AddLikeProgress(4);
        player.Click("winner/like");
        player.Step(30);
        album.Photograph("fifth like");
        // Must be set before the button is pressed, as it names the result of the next fall.
        FlagInventory.Inst.SetInt("TSNextResult", TreasureShrineCfg.Jackpot, true);
        player.Click("press/button");
        player.Step(120);
        album.Photograph("fall");
        // The length of the fall is left to the machine: the test waits until it no longer drops,
        // then gives the win 60 steps to appear.
        player.StepUntil("it has landed", static () => !TreasureShrineUIController.Inst!.tsMachine!.isDropping);
        player.Step(60);
        album.Photograph("jackpot");
        player.AssertContent();
    }
}
