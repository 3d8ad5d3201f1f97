/// <summary>A box with a portrait that opens and closes.</summary>
public class portraitBoxController : Component
{
    public Animator? boxAnim;

    public void OpenPortraitBox() => AnimatorHelper.PlayAnimation(boxAnim, "open");

    public void ClosePortraitBox() => AnimatorHelper.PlayAnimation(boxAnim, "exit");

    public void IdlePortraitBox() => AnimatorHelper.PlayAnimation(boxAnim, "idle");
}
