/// <summary>Moku's joy in the club's home, as long as the last week of perks still has prizes for the player.</summary>
public class PerkPrizeFigure : Component
{
    private const string Happy = "zivoHappy";

    public Animator? zivoAnim;

    protected override void OnEnabled()
    {
        zivoAnim!.GameObject.SetActive(false);
        EventEndManager.Inst.CheckPrevEventRewards((_, error) =>
        {
            if (error != null || !this.Exists())
                return;
            zivoAnim.GameObject.SetActive(true);
            AnimatorHelper.PlayAnimation(zivoAnim, Happy);
        });
    }
}
