/*
 * Photographs the daily gift screen on eight dates, before, during and after the gift is taken.
 * Progress lives in the folder: a new player opens on it for each date, with the shared clock set
 * beforehand, so the streak carries over from one to the next.
 */
namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>A week of gifts, and the way back to the first day.</summary>
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(960, 600, "fr")]
    [View(2560, 1080, "en")]
    public void DailyGifts(int width, int height, string language)
    {
        using var album = OpenAlbum("daily", width, height, language);
        var clock = new SetClock(new DateTimeOffset(2026, 3, 2, 12, 0, 0, TimeSpan.Zero));
        RoadPlayer.Reach(12, folder, 3, album.Window, clock, takesGift: false);
        // Day 1 is 3 March and day 7 is 9 March. Leaving out 8 breaks the streak, so day 9 shows
        // the first gift again.
        foreach (var day in new[] { 1, 2, 3, 4, 5, 6, 7, 9 })
        {
            clock.Now = new DateTimeOffset(2026, 3, 2 + day, 12, 0, 0, TimeSpan.Zero);
            using var player = new RoadPlayer(folder, 3, album.Window, clock) { TakesDailyGifts = false };
            player.StepUntil("the screen comes", static () => LoginStreakView.IsViewShowing());
            // Days 1, 3 and 9 get four pictures, at 20, 50, 70 and 90 frames; the others get one
            // at 40.
            foreach (var frames in day is 1 or 3 or 9 ? new[] { 20, 30, 20, 20 } : [40])
            {
                player.Step(frames);
                album.Photograph($"day {day}");
            }
            player.StepUntil("the gift is there", () => player.Find(RoadPlayer.DailyGift) != null);
            player.Step(20);
            album.Photograph($"day {day} ready");
            player.Click(RoadPlayer.DailyGift);
            player.Step(20);
            album.Photograph($"day {day} taken");
            player.Step(day == 7 ? 200 : 30);
            album.Photograph($"day {day} after");
        }
    }
}
