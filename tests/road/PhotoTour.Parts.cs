using Tests.UserInterface;

namespace Tests.Road;

/// <summary>Animated parts that many screens use, in each of their states.</summary>
public sealed partial class PhotoTour
{
    [WhenAskedTheory]
    [InlineData("characters/parrot", 1.6f, "Idle Tell Cheer Comfort")]
    public void Parts(string template, float scale, string states)
    {
        using var album = new PhotoAlbum(Path.Combine(Album!, "parts"), 1280, 720);
        using var stage = new Stage(album.Window);
        var part = stage.Build($"""
            <object name="Parts" anchor="stretch">
              <Canvas sortingOrder="50"/><CanvasScaler scaleMode="ScaleWithScreenSize" screenMatch="Expand"/>
              <object name="ground" anchor="stretch"><Image color="#8FD0E8"/></object>
              <object name="part" template="{template}" anchor="center" pivot="0.5 0.5" scale="{Formatted(scale)}"/>
            </object>
            """).Transform.Find("part")!.GetComponent<Animator>()!;
        foreach (var state in states.Split(' '))
        {
            part.Play(state, 0);
            foreach (var frames in new[] { 3, 12, 12, 25, 50 })
            {
                stage.Step(frames);
                album.Photograph($"{template.Replace('/', ' ')} {state}");
            }
        }
    }

    private static string Formatted(float number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);
}
