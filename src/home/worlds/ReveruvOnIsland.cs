/// <summary>The seaplane of the pilot Reveruv, moored at an island. It takes the player's marker on board.</summary>
public class ReveruvOnIsland : Component
{
    public static readonly string REVERUV_TAKE_OFF_ANIM_KEY = "reveruv_take_off";

    /// <summary>The passenger's seat.</summary>
    public RectTransform? reveruvNode;
    public Animator? reveruvAnimator;

    public void PlayReveruvTakeOffAnim() => reveruvAnimator.OrNull()?.Play(REVERUV_TAKE_OFF_ANIM_KEY);
}
