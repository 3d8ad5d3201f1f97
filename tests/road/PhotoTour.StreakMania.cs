/*
 * Walks through the streak mania stage, the reef's stake and the balloon as a player would,
 * stopping to photograph each screen. A test first opens its album through OpenAlbum, which also
 * sets the language, and then starts a player with AtTime at a fixed moment in UTC. From there it
 * clicks buttons by their path, steps the game on and takes pictures. Nothing about the pictures
 * is asserted, as they are meant for somebody to look at.
 */
namespace Tests.Road;

/// <summary>The stage of streak mania, and the stakes of the reef's last weekend.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "fr")]
    [View(2560, 1080, "es")]
    public void StreakManiaStage(int width, int height, string language)
    {
        using var album = OpenAlbum("streak mania", width, height, language);
        using var player = AtTime(60, new DateTimeOffset(2027, 1, 8, 18, 0, 0, TimeSpan.Zero), album);
        player.Click("streak mania button/panel/button");
        player.Step(200);
        album.Photograph("curtain");
        // The curtain has no fixed length here, so the wait looks for the button of the
        // explanation. The 60 steps after it give the window time to come to rest before the
        // picture.
        player.StepUntil("it is explained", () => player.Find("window/content/ok") != null);
        player.Step(60);
        album.Photograph("explained");
        player.Click("window/content/ok");
        player.Step(60);
        album.Photograph("stage");
        player.Click("Streak Mania/panel/play");
        player.StepUntil("the cards lie there", static () => RoadPlayer.CanPlay);
        for (var card = 0; card < 6; card++)
        {
            // Called anew before each PlayCard, because the card just played has changed what lies
            // on the table.
            RoadPlayer.LetOnlyOneFit(0);
            player.PlayCard();
            player.Step(20);
        }
        album.Photograph("table");
        // The points are handed straight to the player's data instead of being earned, so that six
        // cards are enough to reach the results.
        DadideZevuzSyncData.Inst.UpdatePoints(240);
        player.StepUntil("the bomb goes off", () => player.Find("panel/window/on") != null, 120);
        player.Step(60);
        album.Photograph("results");
        player.Click("panel/window/on");
        player.Step(150);
        album.Photograph("counted");
        player.Click("Streak Mania/panel/play");
        player.Step(120);
        album.Photograph("prize");
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "fr")]
    [View(1280, 720, "it")]
    public void ReefStakes(int width, int height, string language)
    {
        using var album = OpenAlbum("stakes", width, height, language);
        using var player = AtTime(60, new DateTimeOffset(2027, 1, 16, 18, 0, 0, TimeSpan.Zero), album);
        player.Click("season button/panel/button");
        player.StepUntil("the reef can be touched", () => player.Find("panel/buttons/collect") != null);
        player.Step(60);
        // The button can be found while the guide is still talking, so this second wait asks for
        // both: a silent guide and a button that is still there.
        player.StepUntil("the guide has explained it", () => !RoadPlayer.IsGuideExplaining && player.Find("panel/buttons/collect") != null);
        player.Click("panel/buttons/collect");
        player.Click("reward/panel/exit");
        player.Click("panel/buttons/stake");
        player.Step(60);
        album.Photograph("explained");
        player.Click("place/window/close");
        player.Click("panel/buttons/play");
        player.Click("meter/up/on");
        player.Step(60);
        album.Photograph("two entries");
    }

    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 600, "fr")]
    [View(1280, 720, "it")]
    public void Balloon(int width, int height, string language)
    {
        using var album = OpenAlbum("balloon", width, height, language);
        using var player = AtTime(70, new DateTimeOffset(2026, 12, 25, 18, 0, 0, TimeSpan.Zero), album);
        player.Click("balloon button/panel/button");
        // One click for each of four story steps. If the story grows or shrinks, this count has to
        // follow, since the next click expects the explanation's window.
        for (var step = 0; step < 4; step++)
            player.Click("Story Stage/go on");
        player.Step(60);
        album.Photograph("explained");
        player.Click("window/content/ok");
        player.Step(60);
        album.Photograph("mast");
        player.Click("side/play");
        player.Step(60);
        album.Photograph("bet");
    }
}
