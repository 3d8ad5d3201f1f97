/*
 * Photographs the race twice in one album, first by day and then in the dark. RaceDay.Begin
 * delivers a player already at the race, so one picture and the content check suffice.
 */
namespace Tests.Road;

/// <summary>The clubs' race, by day and by moonlight.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [View(1280, 720, "en")]
    [View(1280, 720, "de")]
    [View(2560, 1080, "en")]
    public void Race(int width, int height, string language)
    {
        using var album = OpenAlbum("race", width, height, language);
        foreach (var isDark in new[] { false, true })
        {
            // The folders are named False and True, which keeps the two games apart.
            using var player = RaceDay.Begin(Path.Combine(folder, $"{isDark}"), album.Window, isDark);
            album.Photograph(isDark ? "by moonlight" : "by day");
            player.AssertContent();
        }
    }
}
