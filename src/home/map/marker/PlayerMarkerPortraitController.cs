/// <summary>Moves the portrait while it jumps.</summary>
public class PlayerMarkerPortraitController : Component, IPlayerMarkerPortraitController
{
    /// <summary>
    /// A missing animator or missing data makes the jump calls do nothing.
    /// </summary>
    public Animator? animator;
    public PlayerMarkerAnimData? animData;

    public IPlayerMarkerAnimData? AnimData => animData.OrNull();

    public void PlayPortraitMarkerJumpAnim(float jumpTime)
    {
        if (!animator.Exists() || !animData.Exists())
            return;
        // Between the two thresholds neither branch runs, so the current state carries on: with
        // limits of 0.2 and 0.8, a jumpTime of 0.5 starts nothing.
        if (jumpTime < animData.jumpStartEndPercentage)
            Play(animData.jumpStartAnimName);
        if (jumpTime > animData.jumpMidEndPercentage)
            Play(animData.jumpEndAnimName);
    }

    private void Play(string state)
    {
        // An empty name skips that part of the jump, and a state that is already playing isn't
        // restarted by repeated calls.
        if (state.Length > 0 && !AnimatorHelper.IsAnimationStatePlaying(animator, state))
            animator!.Play(state);
    }
}
