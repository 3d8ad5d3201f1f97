/*
 * Plays through the island map as a player would: reading the levels, tapping them, moving the
 * marker, travelling to another world, panning the view and following the guide. Each test builds
 * its own IslandMap with a number of won levels, from which the next level follows, and steps it
 * until the map, marker or transition reaches the expected state. Many checks are about moments in
 * between, so the order of taps and waits is part of what is tested.
 */
using static IslandController.IslandControllerState;

namespace Tests.Home;

public class IslandMapTests
{
    [Fact]
    public void Levels_show_what_the_player_has_reached()
    {
        using var map = new IslandMap(2);
        map.Show();

        // With two levels won, 1 and 2 are blue, 3 is the next and warm, and 4 is locked and
        // carries no number.
        Assert.Equal(["1 kit/disc-blue", "2 kit/disc-blue", "3 kit/disc-warm", " kit/disc-locked"],
            Enumerable.Range(1, 4).Select(level => $"{map.Node(level).levelText!.Text} {map.Node(level).nodeImg!.Sprite!.Name}"));
        Assert.Equal([true, true, true, false], Enumerable.Range(1, 4).Select(level => map.Node(level).btn!.Interactable));
        Assert.Equal((true, false), (map.Node(1).goldStreakStar!.ActiveSelf, map.Node(2).goldStreakStar!.ActiveSelf));
        // Dots lead to a level from the one before it, so the first has none. Those to level 3
        // show, those to the locked level 4 exist but stay hidden.
        Assert.Null(map.Node(1).PathDots);
        Assert.All(map.Node(3).PathDots!, static dot => Assert.True(dot.GameObject.ActiveSelf));
        Assert.All(map.Node(4).PathDots!, static dot => Assert.False(dot.GameObject.ActiveSelf));
        Assert.Empty(map.Faults);
    }

    [Fact]
    public void A_tapped_level_is_chosen_once_the_marker_has_got_there()
    {
        using var map = new IslandMap(4);
        var marker = Locator.Inst.GetRequiredService<IPlayerMarkerController>();
        map.Show();
        Assert.Equal(5, marker.CurrentLevelNode!.LevelNum);

        // Level 6 is still locked when 4 are won, so the tap must leave the map idle.
        map.Tap(map.Node(6));
        Assert.Equal(IDLE, map.Island.State);

        map.Tap(map.Node(4));
        Assert.Equal(ENTERING_GAME, map.Island.State);
        Assert.Equal(4, Lorvane.currentLevelText);
        Assert.True(marker.IsMarkerJumping());
        // This tap comes while the marker is still on its way to level 4 and must not change the
        // choice, as the last check shows.
        map.Tap(map.Node(2));
        // Here is no screen that could follow, so the map comes back to the player.
        map.StepUntil(map.Island.IsIdle);
        Assert.Equal((4, 4), (marker.CurrentLevelNode.LevelNum, Lorvane.currentLevelText));
    }

    [Fact]
    public void The_player_can_be_a_character_that_flies_from_level_to_level()
    {
        using var map = new IslandMap(4);
        var marker = Locator.Inst.GetRequiredService<IPlayerMarkerController>();
        map.Show();
        var view = SceneManager.FindComponents<PlayerMarkerView>().Single();
        // The character isn't there at once, hence the wait before CurrentCharacter is read. From
        // then on it stands in for the portrait, which is switched off.
        marker.ChangeMarkerType(PlayerMarkerType.Character, "parrot");
        map.StepUntil(marker.IsCharacterLoaded);
        var bird = marker.CurrentCharacter!.CharacterGO;
        Assert.Equal((true, false), (bird.ActiveInHierarchy, view.portraitMarkerWaypointGO!.ActiveSelf));

        marker.MoveMarker(map.Node(3), false, false, true, false, false);
        // Waits for the flight itself before waiting for its end. Otherwise a marker that hadn't
        // set off yet would pass for one that had arrived.
        map.StepUntil(() => bird.GetComponent<Animator>()!.StateOn().Name is "fly_left" or "fly_right");
        map.StepUntil(() => !marker.IsMarkerJumping());
        Assert.Equal(3, marker.CurrentLevelNode!.LevelNum);

        marker.ChangeMarkerType(PlayerMarkerType.Portrait, "");
        map.Step(2);
        // The bird may have been destroyed or just hidden, so its existence is asked first.
        Assert.Equal((false, true), (bird.Exists() && bird.ActiveInHierarchy, view.portraitMarkerWaypointGO.ActiveSelf));
        Assert.Empty(map.Faults);
    }

    [Fact]
    public void A_tap_on_an_island_that_is_still_coming_up_is_not_lost()
    {
        using var map = new IslandMap(4);
        map.Island.Show(null);
        // Both taps arrive before the island is ready. The later one wins, so level 3 is entered
        // as soon as the map allows it.
        map.Island.OnClickLevelNode(map.Node(1));
        map.Island.OnClickLevelNode(map.Node(3));
        Assert.Equal(SHOWING, map.Island.State);

        map.StepUntil(() => map.Island.State == ENTERING_GAME);
        Assert.Equal(3, Lorvane.currentLevelText);
    }

    [Fact]
    public void The_plane_takes_the_player_over_the_clouds_to_the_next_world()
    {
        using var map = new IslandMap(4);
        EngineObject.Instantiate(Resources.Load<GameObject>("transition/clouds"));
        // Searches inactive objects as well, and does so before the map is shown. The view is kept
        // because its parent is followed during the journey.
        var marker = SceneManager.AllObjects(true).Select(static one => one.GetComponent<PlayerMarkerView>()).First(static view => view.Exists())!;
        map.Show();
        Lorvane.trackId = PlayfieldDataDB.ONBOARDING_TRACK_ID;

        var journey = WorldTransitionController.Inst.ReveruvTransitionToNextWorld(Lorvane.trackId);

        // The journey starts from the onboarding world, so its island has to become the current
        // one before it is remembered as old.
        map.StepUntil(static () => IslandController.CurrentController.OrNull() is { trackID: PlayfieldDataDB.ONBOARDING_TRACK_ID });
        var old = IslandController.CurrentController!;
        // The marker has to have landed on the island's reveruv node before the transition can be
        // expected. The waits follow the order of the journey, and each would time out if its
        // stage were skipped.
        map.StepUntil(() => marker.Transform.Parent == old.islandPanel!.GetReveruvOnIsland()?.reveruvNode && !Locator.Inst.GetRequiredService<IPlayerMarkerController>().IsMarkerJumping());
        map.StepUntil(static () => ReveruvTransitionView.Inst.OrNull()?.InTransitioning == true);
        map.StepUntil(static () => !LoadingClouds.Inst!.IsAnimating);
        Assert.NotSame(old, IslandController.CurrentController);
        Assert.Equal((0, 1), (IslandController.CurrentController!.trackID, IslandController.CurrentController.islandID));
        Assert.True(IslandController.CurrentController.IsShowing());
        Assert.False(ReveruvTransitionView.Inst!.InTransitioning);
        // The new world is track 0, where 4 levels are won, so the marker ends up at 5.
        map.StepUntil(static () => Locator.Inst.GetRequiredService<IPlayerMarkerController>().CurrentLevelNode is { LevelNum: 5 });
        map.StepUntil(() => journey!.IsDone && !ReveruvTransitionView.Inst.Exists());
    }

    [Fact]
    public void The_view_goes_to_a_level_but_not_beyond_the_map()
    {
        using var map = new IslandMap(4);
        map.Show();
        var (content, view) = (map.Island.contentRect!, (RectTransform)map.Island.contentRect!.Parent!);
        // From nearby, the island doesn't fit into the view.
        content.LocalScale = Vector3.one * 1.4f;

        var pan = map.Island.PanToNode(map.Node(13));
        // While one pan is running, a second request gets an already completed handle and doesn't
        // turn the view back to level 1.
        Assert.Same(CoroutineHandle.COMPLETEDCOROUTINE, map.Island.PanToNode(map.Node(1)));
        map.StepUntil(() => pan.IsDone);

        Assert.True(view.Rect.Contains(view.InverseTransformPoint(map.Node(13).Transform.Position)));
        Assert.True(FromMiddle(13) < FromMiddle(1));
        // Stays still for 60 frames after the pan, so nothing pulls the content back afterwards.
        var rest = content.AnchoredPosition;
        map.Step(60);
        Assert.Equal(rest, content.AnchoredPosition);
        // The right edge of the content may not come inside the view. If the scaled content were
        // 1400 wide and the view 1200, the offset could go down to -100 and no further.
        Assert.True(content.Size.x * content.LocalScale.x / 2 + rest.x >= view.Size.x / 2);

        float FromMiddle(int level) => view.InverseTransformPoint(map.Node(level).Transform.Position).magnitude;
    }

    [Fact]
    public void A_map_that_scrolls_by_the_camera_is_left_where_it_is()
    {
        using var map = new IslandMap(4);
        map.Show();
        var (content, eye) = (map.Island.contentRect!, Camera.Main!);
        var scroller = content.Parent!.GameObject.AddComponent<FasterScrollRect>();
        scroller.content = content;
        map.Island.panDestOffSet = Vector2.zero;
        // The threshold is made tiny so that the camera has to travel to the level instead of
        // being treated as already there.
        map.Island.panSnapThreshold = 1e-6f;
        var rest = content.AnchoredPosition;
        // This map hangs before the camera and would go with it.
        var place = scroller.ApplyBoundsOffset(map.Node(5).GetRectTransform().Position with { z = 0 });

        var pan = map.Island.PanToNode(map.Node(5));
        // The scroller is off during the pan, so the two don't move the camera against each other,
        // and must be on again when it ends.
        Assert.False(scroller.Enabled);
        map.StepUntil(() => pan.IsDone);
        Assert.Equal((rest, true), (content.AnchoredPosition, scroller.Enabled));
        Assert.Equal(place, eye.Transform.Position);

        map.Island.Show(new IslandController.ShowConfig { withZoomingAnimation = true });
        // Zooming starts at 35 in the same frame and returns to 20, the field of view that
        // IslandMap gave the camera.
        Assert.Equal(35, eye.FieldOfView);
        map.StepUntil(map.Island.IsIdle);
        Assert.Equal(20, eye.FieldOfView);
    }

    /// <summary>Only the next level can be touched, and touching it plays it.</summary>
    [Fact]
    public void The_guide_shows_new_players_the_next_level_once()
    {
        using var map = new IslandMap(1);
        SceneManager.Load("PreOpening/tutorials", LoadMode.Additive);
        var guide = new GameObject("Guide").AddComponent<LorvaneFtueSequenceController>();
        // The guide's step is marked as not seen, then progress is recorded, both before the map
        // is shown and the guide is asked to start.
        Locator.Inst.GetRequiredService<LorvaneFtueController>().ResetFTUE("ISLAND0a_MAP");
        PlayerData.GetPlayerData().UpdateLevelProgress(0, 0, true, false, false, true);
        map.Show();
        guide.TryTriggerIslandMapFtue();
        map.StepUntil(static () => LorvaneFtueView.Inst.OrNull()?.IsAlreadyIdle == true);
        map.Step(40);

        // Level 1 is won and could be played on a map without the guide. Here the tap must do
        // nothing, not even use up the guide.
        map.Tap(map.Node(1));
        Assert.True(map.Island.IsIdle() && !guide.HasIslandNodeFtueTriggered());
        map.Tap(map.Node(2));
        Assert.Equal((ENTERING_GAME, 2), (map.Island.State, Lorvane.currentLevelText));
        map.StepUntil(static () => !LorvaneFtueView.IsShowing());
        Assert.True(guide.HasIslandNodeFtueTriggered());
        Assert.Empty(map.Faults);
    }
}
