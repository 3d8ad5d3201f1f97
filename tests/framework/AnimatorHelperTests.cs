/*
 * Checks AnimatorHelper with an animator that is ready, missing or not yet switched on. The panel
 * starts switched off, so each test decides when its animator can play, and a waiting request is
 * served only as the host steps.
 */
namespace Tests.Framework;

public sealed class AnimatorHelperTests : IDisposable
{
    private readonly GameHost host = new();
    private readonly Animator animator;

    public AnimatorHelperTests()
    {
        var owner = new GameObject("Panel", typeof(RectTransform));
        owner.SetActive(false);
        animator = owner.AddComponent<Animator>();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_ready_animator_has_played_at_once_and_a_missing_one_plays_nothing()
    {
        animator.GameObject.SetActive(true);
        Assert.True(AnimatorHelper.PlayAnimation(animator, "Hide")!.IsDone);
        Assert.True(AnimatorHelper.IsAnimationPlaying(animator, "Hide"));
        // A state that does not exist must count as done, or whoever waits for its end would wait
        // for good.
        AnimatorHelper.PlayAnimation(animator, "no such state");
        Assert.True(AnimatorHelper.IsAnimationStateDonePlaying(animator, 0));

        EngineObject.DestroyNow(animator.GameObject);
        Assert.Null(AnimatorHelper.PlayAnimation(animator, "Show"));
        Assert.True(AnimatorHelper.IsAnimationStateDonePlaying(animator));
        Assert.False(AnimatorHelper.IsAnimationStatePlaying(animator, "Show"));
    }

    /// <summary>
    /// A host step is a tenth of a second. After 30 steps the request still lives and plays Hide
    /// over Idle, after 105 it has lapsed and Idle stays. It reports itself done in both cases.
    /// </summary>
    [Theory]
    [InlineData(3, "Hide")]
    [InlineData(10.5f, "Idle")]
    public void A_request_waits_ten_seconds_for_its_animator(float seconds, string state)
    {
        var request = AnimatorHelper.PlayAnimation(animator, "Hide", waitToEnableAnimator: true)!;
        host.Step((int)(seconds * 10));
        animator.GameObject.SetActive(true);
        animator.Play("Idle");
        host.Step();
        Assert.True(request.IsDone);
        Assert.True(animator.StateOn().Is(state));
    }

    [Fact]
    public void The_last_request_for_a_layer_counts()
    {
        // The first request is still waiting when the second arrives in the same frame, and it
        // must not play over the later one.
        AnimatorHelper.PlayAnimation(animator, "Idle", waitToEnableAnimator: true);
        animator.GameObject.SetActive(true);
        AnimatorHelper.PlayAnimation(animator, "Hide", waitToEnableAnimator: true);
        host.Step();
        Assert.True(animator.StateOn().Is("Hide"));
    }
}
