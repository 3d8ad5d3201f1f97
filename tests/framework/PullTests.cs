/*
 * Pulls three objects, one of them destroyed beforehand, into a target and waits for the callback.
 * The dead one must neither raise an exception nor hold up the others.
 */
namespace Tests.Framework;

public sealed class PullTests : IDisposable
{
    private readonly GameHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>One that is gone already keeps no other from its way.</summary>
    [Fact]
    public void Everything_is_drawn_into_the_target_and_leaves()
    {
        _ = new GameObject("Jukebox").AddComponent<Jukebox>();
        var target = new GameObject("target") { Transform = { Position = new Vector3(5, 3) } };
        var (first, gone, last) = (new GameObject("first"), new GameObject("gone"), new GameObject("last"));
        EngineObject.Destroy(gone);
        var pull = new GameObject("pull").AddComponent<PullObjectsToTarget>();
        var isDone = false;
        pull.StartAnimationSequence([first, gone, last], target, () => isDone = true);
        // Sixty frames of 1/30 s give the animation two seconds to finish.
        host.Step(60, 1 / 30f);
        Assert.True(isDone);
        // The objects shrink to a scale of 0.01, not to zero, and stop exactly at the target.
        Assert.All([first, last], pulled => Assert.Equal((target.Transform.Position, 0.01f), (pulled.Transform.Position, pulled.Transform.LocalScale.x)));
        Assert.Empty(host.Exceptions);
    }
}
