/*
 * Plays the films of the film list one after another on a bare stage, without a road player, and
 * photographs them at steady intervals until they report their end.
 */
using Brontal.Ads;
using Tests.UserInterface;

namespace Tests.Road;

public sealed partial class PhotoTour
{
    /// <summary>A picture of each second.</summary>
    [WhenAskedTheory]
    [InlineData(1280, 720, "en")]
    [InlineData(2560, 1080, "de")]
    [InlineData(960, 600, "fr")]
    public void Films(int width, int height, string language)
    {
        using var album = new PhotoAlbum(Path.Combine(Album!, "films", $"{language} {width}x{height}"), width, height);
        using var stage = new Stage(album.Window);
        Text.Inst.SetLanguageAndReadyFlag(language);
        foreach (var film in Resources.Load<FilmList>("Brontal/FilmList").Films)
        {
            var isOver = false;
            FilmPlayer.Show(film, 3, () => isOver = true);
            // Only the callback given to Show ends this loop, so a picture is taken after every 48
            // frames however long the film runs.
            while (!isOver)
            {
                stage.Step(48);
                album.Photograph(Path.GetFileName(film));
            }
        }
    }
}
