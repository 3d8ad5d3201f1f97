/*
 * Drives Anim2dPlayer with named actions and checks where the object stands and which events were
 * heard. The constructor builds a figure with three layers and four states over them, then
 * subscribes to the events the player lists. Actions such as Play_away, Queue_back and Abort begin
 * or end states, and host.Step moves time on by 0.1 seconds a frame, so twelve steps outlast a
 * layer of one second.
 */
namespace Tests.Framework;

/// <summary>One object that is moved along x by keyframes: a layer of a second from 0 to 10, one back, one that only stands at 5.</summary>
public sealed class KeyframeAnimationTests : IDisposable
{
    /// <summary>
    /// Indices into the layers set in the constructor; the two must keep the same order.
    /// </summary>
    private const int Away = 0;
    private const int Back = 1;
    private const int Still = 2;

    private readonly GameHost host = new();
    private readonly List<string> heard = [];
    private readonly Transform moved;
    private readonly Anim2dPlayer player;

    public KeyframeAnimationTests()
    {
        var owner = new GameObject("Figure");
        // Kept inactive until layers and states are set, so the player does not wake without them.
        owner.SetActive(false);
        moved = new GameObject("Moved").Transform;
        moved.SetParent(owner.Transform);
        moved.GameObject.AddComponent<Anim2d>().layers = [Layer((0, 0), (1, 10)), Layer((0, 10), (1, 0)), Layer((0, 5))];
        player = owner.AddComponent<Anim2dPlayer>();
        player.states =
        [
            new() { name = "away", trackNumber = Away, eventOnEnter = true, eventOnStart = true, eventOnEnd = true, eventOnExit = true, eventsAtTimes = [1, 0, 0.5f] },
            new() { name = "back", trackNumber = Back, looped = true, eventOnStart = true },
            new() { name = "reversed", trackNumber = Away, speed = -1, eventsAtTimes = [0.5f, 1, 0] },
            new() { name = "still", trackNumber = Still, eventOnEnd = true },
        ];
        owner.SetActive(true);
        foreach (var name in player.ListDynamicEvents())
            player.Subscribe(name, _ => heard.Add(name));
        host.Step();
    }

    public void Dispose() => host.Dispose();

    /// <summary>At a quarter of the way; a key that is not sharp is passed slowly.</summary>
    [Theory]
    [InlineData(true, true, 2.5f)]
    [InlineData(true, false, 4.375f)]
    [InlineData(false, true, 0.625f)]
    [InlineData(false, false, 1.5625f)]
    public void Keys_bend_the_way(bool firstSharp, bool secondSharp, float x)
    {
        // A sharp key is passed at full speed, a soft one eased. At t = 0.25 two sharp keys give t
        // itself, a soft end 1 - 0.75 * 0.75 = 0.4375, a soft start 0.25 * 0.25 = 0.0625, and two
        // soft keys 3 * t^2 - 2 * t^3 = 0.15625, each times 10.
        AnimRootKeyFrame2d[] keys =
        [
            new() { time = 1, sharp = firstSharp }, new() { time = 2, sharp = secondSharp, localPosition = new Vector3(10, 0), disabled = AnimRootKeyFrame2d.TriState.True },
        ];
        var anim = moved.GetComponent<Anim2d>()!;
        AnimRootKeyFrame2d.WriteToRoot(1.25f, keys, moved, anim);
        Assert.Equal((x, true), (moved.LocalPosition.x, moved.GameObject.ActiveSelf));
        AnimRootKeyFrame2d.WriteToRoot(2, keys, moved, anim);
        Assert.Equal((10, false), (moved.LocalPosition.x, moved.GameObject.ActiveSelf));
    }

    [Fact]
    public void A_state_raises_each_of_its_events_once()
    {
        player.Action("Play_away");
        host.Step(12);
        player.Action("Play_away");
        host.Step(12);
        player.Action("Play_still");
        // Letters follow the place in eventsAtTimes, not the time: A is at 1, B at 0, C at 0.5.
        // The second Play_away starts over without leaving the state, so enter and exit come once.
        Assert.Equal(
            ["onEnterAway", "onStartOfAway", "onAwayEventB", "onAwayEventC", "onEndOfAway", "onAwayEventA",
                "onStartOfAway", "onAwayEventB", "onAwayEventC", "onEndOfAway", "onAwayEventA", "onExitAway"],
            heard);
        // A layer with one key at 0 has no length, so one frame ends it.
        host.Step();
        Assert.Equal("onEndOfStill", heard[^1]);
        Assert.Equal(5, moved.LocalPosition.x);
    }

    [Fact]
    public void Backwards_it_begins_at_the_end()
    {
        player.Action("Play_reversed");
        Assert.Equal(10, moved.LocalPosition.x);
        host.Step(12);
        Assert.Equal(0, moved.LocalPosition.x);
        // It starts at 1, where B lies, and only A at 0.5 and C at 0 are raised on the way.
        Assert.Equal(["onReversedEventA", "onReversedEventC"], heard);
    }

    /// <summary>A loop gives way once what lies over it has blended in.</summary>
    [Fact]
    public void A_new_state_blends_over_the_old_one()
    {
        player.Action("Play_back");
        host.Step(5);
        Assert.Equal(5, moved.LocalPosition.x, 3);
        player.Action("Play_still");
        player.Action("Play_away");
        host.Step();
        Assert.InRange(moved.LocalPosition.x, 2.5f, 4.5f);
        host.Step(3);
        Assert.Equal(4, moved.LocalPosition.x, 3);
        // Only back loops; had it not been dropped, the player would still be playing.
        host.Step(20);
        Assert.False(player.isPlaying);
        Assert.Equal(10, moved.LocalPosition.x);
    }

    [Fact]
    public void What_waits_plays_the_latest_first_and_an_abort_tells_no_end()
    {
        player.Action("Play_away");
        player.Action("Queue_back");
        player.Action("Queue_still");
        host.Step(15);
        Assert.Equal(["onExitAway", "onEndOfStill", "onStartOfBack"], heard[^3..]);

        player.Action("Play_away");
        heard.Clear();
        player.Action("Abort");
        host.Step(3);
        Assert.DoesNotContain("onEndOfAway", heard);

        player.GameObject.SetActive(false);
        player.Action("Abort");
        Assert.False(player.GameObject.ActiveSelf);
        player.Action("Play_still");
        Assert.True(player.GameObject.ActiveSelf);
    }

    /// <summary>
    /// There is no zero digit, so 25 is Z, 26 starts over with two letters, and 26 + 26 * 26 = 702
    /// is the first index with three.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(25, "Z")]
    [InlineData(26, "AA")]
    [InlineData(701, "ZZ")]
    [InlineData(702, "AAA")]
    public void Events_are_counted_in_letters(int index, string letters) => Assert.Equal(letters, Anim2dPlayer.IndexToID(index));

    private static AnimLayer2d Layer(params (float Time, float X)[] keys) => new()
    {
        root = new() { keyFrames = [.. keys.Select(key => new AnimRootKeyFrame2d { time = key.Time, localPosition = new Vector3(key.X, 0) })] },
    };
}
