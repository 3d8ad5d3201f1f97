/*
 * Joins an event, scores in it, lets it end while nobody plays, and photographs what the map shows
 * on return. Two players share one folder and one clock: the first leaves its points behind and is
 * disposed before the clock moves on, and the second finds the event over.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>What the map gives to somebody who comes back after the end of an event.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(960, 540, "de")]
    [View(2560, 1080, "de")]
    public void PrizeOfPastEvent(int width, int height, string language)
    {
        using var album = OpenAlbum("past event", width, height, language);
        var clock = new SetClock(new DateTimeOffset(2027, 1, 22, 20, 0, 0, TimeSpan.Zero));
        RoadPlayer.Reach(110, folder, 3, album.Window, clock);
        using (var player = new RoadPlayer(folder, 3, album.Window, clock))
        {
            player.StepUntil("the map comes", static () => RoadPlayer.IsOnMap);
            // An event must be running at the clock's date, and joining comes before the points so
            // that they count for it.
            Services.Of<IBetUpService>().GetBetUpV2()!.OptInCurEvent();
            BetUpV2SyncNamespace.Inst.ApplyPoints(100);
            player.Step(60);
        }
        // Nine days lead from 22 to 31 January, past the end of the event.
        clock.Now += TimeSpan.FromDays(9);
        using var later = new RoadPlayer(folder, 3, album.Window, clock);
        later.StepUntil("the map tells of it", () => later.Find("standard/panel/window/content/buttons/ok") != null);
        later.Step(60);
        album.Photograph("it is over");
        later.Click("standard/panel/window/content/buttons/ok");
        // The prize may appear on any of three screens. The picture is the same step for all of
        // them, so it doesn't matter which one came.
        later.StepUntil("the prize comes", () => later.Find("chest/panel/exit") != null || later.Find("reward/panel/exit") != null
            || later.Find("SanctuaryCelebration/panel/collect/button") != null);
        later.Step(60);
        album.Photograph("the prize");
        later.AssertContent();
    }
}
