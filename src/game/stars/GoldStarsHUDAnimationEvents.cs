/// <summary>Hears from the HUD's animation when it has come in and when it leaves.</summary>
public class GoldStarsHUDAnimationEvents : Component
{
    [NotStored]
    public bool hudIsAnimatedIn;

    public void ShowFinished() => hudIsAnimatedIn = true;

    public void HideStarted() => hudIsAnimatedIn = false;

    protected override void OnCreated() => Locator.Inst.GetRequiredService<GoldStarHUDController>().RegisterAnimationEvents(this);
}
