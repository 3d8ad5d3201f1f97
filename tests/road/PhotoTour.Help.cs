/*
 * Walks from the map through the menu into the help, turns its pages one by one, and closes it to
 * return to the map. Every step relies on the screen that the one before it has opened.
 */
namespace Tests.Road;

/// <summary>The menu, and each page of the help.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "de")]
    [View(960, 600, "fr")]
    public void MenuAndHelp(int width, int height, string language)
    {
        using var album = new PhotoAlbum(Path.Combine(Album!, $"help {width}x{height} {language}"), width, height);
        Device.LanguageCode = language;
        using var player = RoadPlayer.AtLevel(5, folder, 3, album.Window);
        Open(player, album, "Home Top/Coins/panel/menu", "menu");
        Open(player, album, "options/help", "help");
        // Opening the help has already shown page 1, so the count starts at 2 and the next button
        // is used pages.Length - 1 times. Help.Inst is read only now that the help is open.
        for (var page = 2; page <= Help.Inst!.pages.Length; page++)
            Open(player, album, "guide/window/next", $"help, page {page}");
        player.Click("guide/window/close");
        player.Step(30);
        album.Photograph("back on the map");
        player.AssertContent();
    }
}
