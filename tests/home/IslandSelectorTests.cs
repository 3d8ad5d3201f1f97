/*
 * Tests the chart from which a player picks an island or a world. Each test shows an IslandMap
 * first and then calls Open, which loads the chart and waits until it rests; after that the items
 * are read or clicked. A click can close the chart, so a test that goes on has to open it again
 * and must not keep the old one.
 */
using static IslandSelectorDB.IslandSelectorStickerData;

namespace Tests.Home;

public class IslandSelectorTests
{
    [Fact]
    public void The_chart_shows_every_island_and_where_the_player_is()
    {
        using var map = new IslandMap(20);
        map.Show();
        var chart = Open(map);
        var islands = chart.GetComponentsInChildren<IslandSelectorItem>(true);

        Assert.Equal(IslandInfo.All.Where(static island => island.trackID == PlayfieldDataDB.MAIN_TRACK_ID).Select(static island => island.islandName), islands.Select(static item => item.islandNameText!.Text));
        // 20 won levels reach into the second island, so two can be chosen and the others are
        // locked. Button and lock are checked separately, since they could disagree.
        Assert.Equal([true, true, false, false], islands.Take(4).Select(static item => item.panelButton!.Interactable));
        Assert.Equal([false, false, true, true], islands.Take(4).Select(static item => item.lockGroupObj!.ActiveSelf));
        Assert.EndsWith("/45", islands[0].goldStarCountText!.Text);
        var player = Assert.Single(chart.GetComponentsInChildren<IslandSelectorStickerItem>(true), static sticker => sticker.stickerType == IslandSelectorStickerType.WAYPOINT);
        // The waypoint marks the island whose map is open, the first one, although the player's
        // progress is already on the second.
        Assert.Equal(islands[0], player.GetComponentInParent<IslandSelectorItem>(true));
        Assert.True(map.Faults.Count == 0, string.Join("\n", map.Faults));
    }

    [Fact]
    public void A_tapped_island_becomes_the_map_and_the_map_s_own_only_closes_the_chart()
    {
        using var map = new IslandMap(20);
        map.Show();
        // Choosing the island that is already shown closes the chart and leaves the map idle,
        // without loading anything in its place.
        Find(Open(map), 1).OnClick();
        map.StepUntil(static () => !IslandSelectorController.Inst.Exists());
        Assert.True(map.Island.IsIdle());

        Find(Open(map), 2).OnClickProgrammatically(18);
        // Waits for the new map to be idle and for the chart to be gone, as the marker is checked
        // right after. Level 18 was passed along with the click and is where it must stand.
        map.StepUntil(static () => IslandController.CurrentController is { islandID: 2 } there && there.IsIdle() && !IslandSelectorController.Inst.Exists());
        Assert.Equal(18, Locator.Inst.GetRequiredService<IPlayerMarkerController>().CurrentLevelNode!.LevelNum);
        Assert.True(map.Faults.Count == 0, string.Join("\n", map.Faults));
    }

    [Fact]
    public void Worlds_that_are_locked_have_one_panel_and_a_shortcut_follows_the_strip()
    {
        using var map = new IslandMap(20);
        var worlds = new[] { 4, 5, 6 };
        // Gives worlds 4 to 6 one invented island each in place of whatever they had. It has to
        // happen before the chart opens, because the chart is built from this list.
        IslandManager.Inst!.islandInfos =
        [
            .. IslandInfo.All.Where(island => !worlds.Contains(island.trackID)),
            .. worlds.Select(static track => new IslandInfo { trackID = track, islandID = 1, startLevelNum = 1, endLevelNum = 15 }),
        ];
        map.Show();
        var chart = Open(map);

        // The three locked worlds come in order, one panel each, and the expert levels follow as a
        // world of their own.
        Assert.Equal([.. worlds, PlayfieldDataDB.EXPERT_TRACK_ID], chart.GetComponentsInChildren<IslandSelectorWorldItem>().Select(static world => world.trackId));
        Assert.Equal(0, Assert.Single(chart.GetComponentsInChildren<IslandSelectorItemDivider>(true)).TrackId);
        var shortcuts = IslandSelectorShortcutController.Inst!;
        var light = chart.multiHighlightView!.SpotlightObject!.Transform;
        var bounds = worlds.Prepend(0).Select(track => shortcuts.GetIslandSelectorShortcutItem(track, IslandSelectorShortcutItemType.WORLD_TRACK)!).ToArray();
        // The bounds must already be in rising order, or a scroll position couldn't be matched to
        // one world from left to right.
        Assert.Equal(bounds.Select(static world => world.scrollRectRightBound).Order(), bounds.Select(static world => world.scrollRectRightBound));

        foreach (var world in bounds)
        {
            // Scrolls to exactly the right bound of a world, the edge case where the next one
            // could be lit by mistake. After 60 frames the light must stand at that world's name.
            shortcuts.ScrollAreaChanged(new Vector2(world.scrollRectRightBound, 0));
            map.Step(60);
            Assert.Equal(world.worldNameTMPText!.Transform.Position.x, light.Position.x, 0.001f);
        }
        Assert.True(map.Faults.Count == 0, string.Join("\n", map.Faults));
    }

    [Fact]
    public void From_the_expert_levels_the_player_comes_back_to_the_world_that_he_left()
    {
        using var map = new IslandMap(38);
        map.Show();
        Assert.Single(Open(map).GetComponentsInChildren<IslandSelectorWorldItem>(), static world => world.trackId == PlayfieldDataDB.EXPERT_TRACK_ID).OnButtonClick();
        // The track is remembered at the click, so there is something to return to from the expert
        // levels.
        Assert.Equal(map.Island.trackID, NewUICompatibilityHelper.TrackIdBeforeBoatOrBriefcaseClick);
    }

    /// <summary>
    /// Idle alone isn't enough, as the chart may still scroll by itself to the player's island. Two
    /// more frames follow once both have ended.
    /// </summary>
    private static IslandSelectorController Open(IslandMap map)
    {
        IslandSelectorController.LoadAndCall(static chart => chart!.TryShow(new IslandSelectorController.IslandSelectorShowConfig()), true, false);
        map.StepUntil(static () => IslandSelectorController.Inst is { IsAlreadyIdle: true } chart && !chart.IsAutoScrolling());
        map.Step(2);
        return IslandSelectorController.Inst!;
    }

    /// <summary>
    /// Looks in track 0, the main world, so the number is the island's within that world.
    /// </summary>
    private static IslandSelectorItem Find(IslandSelectorController chart, int island) =>
        chart.GetIslandSelectorItemByIslandInfo(IslandManager.Inst!.GetIslandInfo(0, island))!;
}
