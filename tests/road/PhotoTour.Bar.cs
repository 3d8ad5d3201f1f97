/*
 * Photographs two seasonal places at fixed moments of a set clock, the bar on the last evening of
 * 2026 and the reef on 5 January 2027. Both tours get their player from AtTime, which brings a
 * save to the level and starts the program on the map. From there each goes by clicks, waiting for
 * a named button before it presses on, and ends with AssertContent. The caller owns both album and
 * player, and the player is disposed first.
 */
namespace Tests.Road;

/// <summary>The beach bar, and the reef on which clams are fed.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "fr")]
    [View(2560, 1080, "de")]
    public void BeachBar(int width, int height, string language)
    {
        using var album = OpenAlbum("bar", width, height, language);
        using var player = AtTime(50, new DateTimeOffset(2026, 12, 31, 18, 0, 0, TimeSpan.Zero), album);
        player.Click("bar button/panel/button");
        player.Step(90);
        album.Photograph("opens");
        player.StepUntil("it is explained", () => player.Find("content/ok") != null);
        player.Step(60);
        album.Photograph("explained");
        player.Click("content/ok");
        player.Step(60);
        album.Photograph("bar");
        player.Click("panel/cooler");
        player.Step(30);
        album.Photograph("cooler");
        player.PressBack();
        player.Click("panel/meter");
        player.Step(90);
        album.Photograph("guests");
        player.Click("Bar Prizes/panel/close");
        player.Click("Bar Main/panel/play");
        player.StepUntil("the cards lie there", static () => RoadPlayer.CanPlay);
        // Ends after 20 cards or as soon as no card can be played, whichever comes first.
        for (var card = 0; card < 20 && RoadPlayer.CanPlay; card++)
        {
            RoadPlayer.LetOnlyOneFit(0);
            player.PlayCard();
            player.Step(20);
            // Takes a picture after every fourth card: the count starts at 0, so 3, 7 and 11 give
            // the names 4, 8 and 12.
            if (card % 4 == 3)
                album.Photograph($"table after {card + 1} cards");
        }
        player.StepUntil("the results come", () => player.Find("Bar Results/panel/window/content/go") != null, 90);
        player.Step(60);
        album.Photograph("results");
        player.Click("Bar Results/panel/window/content/go");
        player.Step(50);
        album.Photograph("into the cooler");
        player.StepUntil("the bar is there again", () => player.Find("Bar Main/panel/play") != null);
        // Puts 99 of each ingredient into the store, so that serving the nine guests does not hang
        // on what the one level brought in.
        Services.Of<IMokuBarInventorySyncService>().UpdateInventoryStorageFromIngredientMap(Enum.GetValues<IngredientType>().ToDictionary(static type => type, static _ => 99));
        for (var guest = 0; guest < 9; guest++)
        {
            // The prizes are opened and closed again before each guest is served, because the
            // serving button is pressed on the bar behind them.
            player.Click("panel/meter");
            player.Click("Bar Prizes/panel/close");
            player.Click("bubble/serve");
            player.Step(120);
            if (guest == 0)
                album.Photograph("serving");
            player.Click("reward/panel/exit");
            player.Step(60);
            album.Photograph($"{guest + 1} served");
        }
        player.Step(90);
        album.Photograph("all served");
        // The condition also acts: while a gift lies open it is clicked away, and only the map
        // ends the wait. Without that click the gift would stay in front.
        player.StepUntil("the gift is opened and the map is back", () =>
        {
            if (player.Find("chest/panel/exit") is { } gift)
                player.Click(gift);
            return RoadPlayer.IsOnMap;
        });
        album.Photograph("closing");
        player.AssertContent();
    }

    /// <summary>
    /// Waits until the guide has finished before the plain picture of the reef, then feeds one clam
    /// and goes on to a level's table.
    /// </summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "fr")]
    [View(2560, 1080, "de")]
    public void Reef(int width, int height, string language)
    {
        using var album = OpenAlbum("reef", width, height, language);
        using var player = AtTime(58, new DateTimeOffset(2027, 1, 5, 18, 0, 0, TimeSpan.Zero), album);
        player.Click("season button/panel/button");
        player.StepUntil("the reef can be touched", () => player.Find("buttons/collect") != null);
        player.Step(120);
        album.Photograph("explained");
        player.StepUntil("the guide has explained it", static () => !RoadPlayer.IsGuideExplaining);
        album.Photograph("reef");
        player.Click("buttons/collect");
        player.Click("reward/panel/exit");
        player.Step(120);
        album.Photograph("first clam fed");
        player.Click("buttons/play");
        player.HearGuideOut();
        player.Step(60);
        album.Photograph("before a level");
        player.BeginLevel();
        player.HearLessonsOut();
        album.Photograph("table");
        player.AssertContent();
    }

    /// <summary>
    /// Starts the program twice in the same folder with one clock: Reach brings the save to the
    /// level, and the player returned here goes on from it. The pause after the map appears gives
    /// the guide time to begin; without it the last wait could end before he has said anything.
    /// </summary>
    private RoadPlayer AtTime(int level, DateTimeOffset time, PhotoAlbum album)
    {
        var clock = new SetClock(time);
        RoadPlayer.Reach(level, folder, 3, album.Window, clock);
        var player = new RoadPlayer(folder, 3, album.Window, clock);
        player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
        player.Step(60);
        player.StepUntil("the guide has shown what is new there", static () => !RoadPlayer.IsGuideExplaining);
        return player;
    }
}
