/// <summary>Keeps a small character busy: animations call it when one thing is done.</summary>
public class MiniMokuSetRandomAnimation : Component
{
    private const string FallAsleep = "fallAsleep";

    private static readonly string[] Pastimes = [FallAsleep, "danceFire", "dance1", "dance2", "dance3", "hello", "idle"];

    public Animator? miniMokuAnimator;
    public bool isMiniMokuAsleep;

    /// <summary>Who sleeps has to wake up first.</summary>
    public void PlayRandomAnimationSequence()
    {
        var next = isMiniMokuAsleep ? "wakeUp" : Pastimes[Chance.Range(0, Pastimes.Length)];
        isMiniMokuAsleep = next == FallAsleep;
        miniMokuAnimator.OrNull()?.Play(next, 0);
    }
}

/// <summary>Tells the animator once which of its ways to take.</summary>
public class anim_selector : Component
{
    public int animation_selector;
    public Animator? animator;

    protected override void OnFirstStep() => animator.OrNull()?.SetInt("anim_selector", animation_selector);
}
