/*
 * Fills the edges of the home screen with buttons in two rounds and photographs the result of
 * both, to show the usual load and then the overflow.
 */
using Tests.Home;

namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>All places at the edges of the home screen that are spoken for, and twice as many.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(2560, 1080, "de")]
    [View(960, 600, "fr")]
    public void EdgesOfTheHomeScreen(int width, int height, string language)
    {
        using var album = OpenAlbum("home", width, height, language);
        using var player = RoadPlayer.AtLevel(20, folder, 3, album.Window);
        HomeButtons.Add(HomeEdge.Top, "star", "shop");
        HomeButtons.Add(HomeEdge.Take, "mail", "gem", "gift");
        HomeButtons.Add(HomeEdge.EndsSoon, "calendar", "parrot", "league", "star");
        HomeButtons.Add(HomeEdge.Go, "friends", "parrot", "league", "animals");
        player.Step(60);
        album.Photograph("all places");
        // Nothing is removed in between, so these five come on top of the first round: Top has now
        // been asked for 2 + 5 = 7 buttons, Go for 4 + 5 = 9. Going through the enum covers every
        // edge.
        foreach (var edge in Enum.GetValues<HomeEdge>())
            HomeButtons.Add(edge, "gift", "mail", "calendar", "gem", "shop");
        player.Step(60);
        album.Photograph("too many");
        player.AssertContent();
    }
}
