/*
 * Photographs interface pieces on a bare Stage, without a player or a game behind them. Each
 * method opens an album, builds markup on a stage that draws into the album's window, then
 * alternates between stepping the stage and taking pictures. Parts drives animators through named
 * states, SceneEffects moves an object by hand, and OlderInterface clicks from one page to
 * another.
 */
using Tests.UserInterface;

namespace Tests.Road;

/// <summary>Animated parts that many screens use, in each of their states.</summary>
public sealed partial class PhotoTour
{
    /// <summary>
    /// Templates and states are lists divided by spaces, so no single name may contain one. The
    /// templates of a row stand side by side and play the same states, so each of their animators
    /// has to know each state named in that row.
    /// </summary>
    [WhenAskedTheory]
    [InlineData("parrot", "characters/parrot", 1.6f, "Idle Tell Cheer Comfort")]
    [InlineData("chests", "chests/wood chests/gold chests/ancient chests/diamond chests/double-diamond chests/triple-diamond", 1, "Closed Ready Show Idle ReleaseCard Hide")]
    [InlineData("gifts", "chests/star chests/star-bash chests/shell chests/coral chests/pearl", 1, "Closed Ready Show Idle ReleaseCard Hide")]
    [InlineData("dog", "characters/dog", 2, "Idle Cheer Leap Bark Afraid")]
    [InlineData("pig", "piggy/pig", 1.6f, "Idle Fed Full Crack Cracked Break")]
    [InlineData("wheel", "wheel/wheel", 1, "Idle Knock Won")]
    [InlineData("belt", "streak/belt", 0.9f, "Idle Forward Backward")]
    public void Parts(string name, string templates, float scale, string states)
    {
        using var album = new PhotoAlbum(Path.Combine(Album!, name), 1280, 720);
        using var stage = new Stage(album.Window);
        // Divides the 1280 units of width into equal columns and puts each template in the middle
        // of its own. One template lands at 0; with five, the first is at 1280 * (0.1 - 0.5) =
        // -512 and the others follow 256 apart. Invariant formatting keeps the decimal point in
        // scales such as 1.6, whatever the language of the machine.
        var row = templates.Split(' ').Select((template, i) =>
            FormattableString.Invariant($"""<object template="{template}" anchor="center" anchored="{1280 * ((i + 0.5f) / templates.Split(' ').Length - 0.5f)} -160" scale="{scale}"/>"""));
        var parts = stage.Build($"""
            <object name="Parts" anchor="stretch">
              <Canvas sortingOrder="50"/><CanvasScaler scaleMode="ScaleWithScreenSize" screenMatch="Expand"/>
              <object name="ground" anchor="stretch"><Image color="#4F9CC4"/></object>
              {string.Concat(row)}
            </object>
            """).GetComponentsInChildren<Animator>(true);
        foreach (var state in states.Split(' '))
        {
            foreach (var part in parts)
                part.Play(state, 0);
            // The steps add up, so the pictures show a state after 3, 15, 27, 52, 77 and 102
            // frames: close together at its start, wider apart later.
            foreach (var frames in new[] { 3, 12, 12, 25, 25, 25 })
            {
                stage.Step(frames);
                album.Photograph(state);
            }
        }
    }

    /// <summary>Meshes that bend, and somebody who crosses a bridge.</summary>
    [WhenAskedTheory]
    [InlineData(1280, 720)]
    public void SceneEffects(int width, int height)
    {
        using var album = new PhotoAlbum(Path.Combine(Album!, "scene effects"), width, height);
        using var stage = new Stage(album.Window);
        var hand = stage.Build("""<object name="Screen" template="tools/scene-effects"/>""").GetComponentsInChildren<Transform>().First(static part => part.Name == "hand");
        for (var i = 0; i < 3; i++)
        {
            stage.Step(50);
            album.Photograph("bends");
            // Moved after the picture, so the first one shows the hand where the template puts it
            // and the third shows it two moves on, at (1, -1.4) from there.
            hand.Position += new Vector3(0.5f, -0.7f);
        }
    }

    /// <summary>Texts, views and pages that are drawn before a camera.</summary>
    [WhenAskedTheory]
    [InlineData(1280, 720)]
    public void OlderInterface(int width, int height)
    {
        using var album = new PhotoAlbum(Path.Combine(Album!, "older interface"), width, height);
        using var stage = new Stage(album.Window);
        stage.Build("""<object name="Screen" template="tools/older-interface"/>""");
        stage.Step(10);
        album.Photograph("first page");
        // The place is given by coordinates, not by a name, so it has to follow if the template's
        // layout changes. Six frames later the change of pages is caught half way.
        stage.Click(new Vector2(1150, 70));
        stage.Step(6);
        album.Photograph("between");
        stage.Step(100);
        album.Photograph("second page");
    }
}
