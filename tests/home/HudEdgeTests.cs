/*
 * Checks that crowded home screen edges stay readable and that the coin panel waits outside the
 * view after being hidden. The layout test fills four edges in three window shapes, steps the
 * player so the layout can settle, then reads the result in two ways. Heights gives the vertical
 * order of one edge, while AssertApart turns places into screen rectangles with Area and compares
 * them in pairs with Overlap. Both tests share the temporary folder, which goes in Dispose after
 * the player has been disposed.
 */
using Tests.Road;

namespace Tests.Home;

public sealed class HudEdgeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lorvane-edges").FullName;

    public void Dispose() => TestFolder.Remove(folder);

    [Theory]
    [InlineData(960, 540)]
    [InlineData(1000, 1000)]
    [InlineData(2560, 1080)]
    public void Buttons_keep_their_order_and_never_cover_each_other(int width, int height)
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3, new HeadlessWindow(width, height));
        var added = HomeButtons.Add(HomeEdge.Take, "gift", "mail", "shop", "gem", "calendar", "parrot", "friends", "league");
        HomeButtons.Add(HomeEdge.EndsSoon, "gift", "mail", "shop", "gem", "calendar", "parrot", "friends", "league");
        HomeButtons.Add(HomeEdge.Go, "gift", "mail", "shop", "gem", "calendar", "parrot", "friends", "league", "animals", "chest", "coin", "star", "info");
        HomeButtons.Add(HomeEdge.Top, "gift", "mail", "shop", "gem", "calendar", "parrot");
        player.Step(2);
        AssertApart(player);

        // The first two are the game's own.
        var column = Heights(HudEdge.Of(HomeEdge.Take)!);
        Assert.Equal(column.OrderDescending(), column);
        // Two places that were there and eight added ones make ten, so a button dropped for lack
        // of room would show up here.
        Assert.Equal(10, column.Length);
        // Seven of the eight added buttons lose their content but keep their places; "gift" at
        // index 0 stays. Heights skips places without a visible graphic, so rest holds what still
        // shows.
        foreach (var button in added[1..])
            button.Transform.GetChild(0).GameObject.SetActive(false);
        player.Step(2);
        var rest = Heights(HudEdge.Of(HomeEdge.Take)!);
        Assert.Equal(94, rest[0] - rest[1], 1f);
        player.AssertContent();
    }

    /// <summary>After a film about an animal, they stood at their place for a moment and then came in.</summary>
    [Fact]
    public void Coins_that_were_switched_off_wait_outside_until_they_are_shown()
    {
        using var player = RoadPlayer.AtLevel(7, folder, 3);
        var hud = VexoHud.Inst!;
        hud.ToggleHudVisibility(false);
        player.Step(2);
        hud.ToggleHudVisibility(true);
        // A single step is enough on purpose: a panel that stood at its place for a moment would
        // be caught at 0 instead of 140.
        player.Step(1);
        Assert.Equal(140, ((RectTransform)hud.panel!.Transform).AnchoredPosition.y);
        hud.Show(null);
        player.Step(60);
        Assert.Equal(0, ((RectTransform)hud.panel.Transform).AnchoredPosition.y, 0.01f);
    }

    /// <summary>
    /// Keeps the order of the children, not of their positions, which is what lets the caller test
    /// that the two agree.
    /// </summary>
    private static float[] Heights(HudEdge edge) => [.. edge.Transform.Children
        .Where(static place => place.GetComponentInChildren<Graphic>() != null).Select(static place => ((RectTransform)place).AnchoredPosition.y)];

    private static void AssertApart(RoadPlayer player)
    {
        var places = SceneManager.FindComponents<HudPlace>().Where(static place => place.GetComponentInChildren<Graphic>() != null)
            .Select(static place => (place.Name, Area: Area((RectTransform)place.Transform))).ToArray();
        Assert.All(places, place => Assert.True(place.Area.Min.x >= 0 && place.Area.Min.y >= 0 && place.Area.Max.x <= Screen.Width && place.Area.Max.y <= Screen.Height,
            $"{place.Name} leaves the window: {place.Area}"));
        // With j below i, each pair is compared once and no place is compared with itself.
        for (var i = 0; i < places.Length; i++)
            for (var j = 0; j < i; j++)
                Assert.False(Overlap(places[i].Area, places[j].Area), $"{places[i]} covers {places[j]}");
    }

    /// <summary>
    /// Rectangles overlap when their spans cross on both axes. The comparisons are strict, so a
    /// shared border doesn't count.
    /// </summary>
    private static bool Overlap((Vector2 Min, Vector2 Max) a, (Vector2 Min, Vector2 Max) b) =>
        a.Min.x < b.Max.x && b.Min.x < a.Max.x && a.Min.y < b.Max.y && b.Min.y < a.Max.y;

    private static (Vector2 Min, Vector2 Max) Area(RectTransform place)
    {
        var camera = place.GetComponentInParent<Canvas>(true)!.EventCamera;
        // Half a pixel comes off each side so that rounding isn't taken for a collision.
        // Neighbours at 100 to 200 and 200 to 300 become 100.5 to 199.5 and 200.5 to 299.5.
        var (area, one) = (place.Rect, 0.5f);
        return (ScreenSpace.FromWorld(place.TransformPoint(new Vector2(area.xMin, area.yMin)), camera) + new Vector2(one, one),
            ScreenSpace.FromWorld(place.TransformPoint(new Vector2(area.xMax, area.yMax)), camera) - new Vector2(one, one));
    }
}
