/// <summary>Keeps the last state that was asked for until its animator is ready.</summary>
public class DelayedStartAnimator : Component
{
    [Stored]
    private Animator? _animator;

    private bool _isAnimatorReady;
    private string? _queuedAnimation;
    private string? _currentAnimation;

    public virtual void SetState(string? animStateName, bool allowRestartCurrentAnim = false)
    {
        if (animStateName != _queuedAnimation)
        {
            // Before anything has played, _currentAnimation is null, so SetState(null) ends up
            // here and withdraws a state that still waits.
            if (!allowRestartCurrentAnim && animStateName == _currentAnimation)
            {
                ResetQueuedAnimation();
                return;
            }
            _queuedAnimation = animStateName;
        }
        PlayQueuedAnimation();
    }

    public void SetAnimatorReady()
    {
        _isAnimatorReady = true;
        PlayQueuedAnimation();
    }

    public void PlayQueuedAnimation()
    {
        // Whichever is lacking, the state stays queued, and the next call tries again.
        if (!_isAnimatorReady || string.IsNullOrEmpty(_queuedAnimation) || !_animator.Exists())
            return;
        _animator.Play(_queuedAnimation);
        _currentAnimation = _queuedAnimation;
        // Without this, a repeated request would equal the queued state, skip the check in
        // SetState and restart the animation.
        ResetQueuedAnimation();
    }

    public void ResetQueuedAnimation() => _queuedAnimation = null;
}
