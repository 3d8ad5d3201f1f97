/// <summary>A chest that hops until somebody looks what is in it.</summary>
public class BouncyChestHUDButtonView : OfferHUDButton
{
    public BetterButton? bouncyChestButton;
    public Label? timeLeft;

    private bool wasReported;

    public static BouncyChestHUDButtonView? Inst => Sole<BouncyChestHUDButtonView>.Inst;

    private static IBouncyChestAnalytics Analytics => Services.Of<IBouncyChestAnalytics>();

    public void OnClick()
    {
        BouncyChestPanelView.LoadAndCall(null, false, true);
        Analytics.SendHUDClickAnalytic();
    }

    /// <summary>Called each second by the template.</summary>
    public void OnHeartBeat()
    {
        if (IsShowing())
            timeLeft!.Text = Text.Inst.TranslateIfContains(Services.Of<ITimerTextUtils>().GetTimerText(Services.Of<IBouncyChestManager>().BouncyChestRemainingTime));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<BouncyChestHUDButtonView>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<BouncyChestHUDButtonView>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        OnHeartBeat();
        if (!wasReported)
            Analytics.SendHUDShowAnalytic();
        wasReported = true;
    }
}
