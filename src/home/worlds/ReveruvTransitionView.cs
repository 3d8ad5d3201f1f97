[CanUnloadPrefabInstance]
public class ReveruvTransitionView : ReveruvTransitionBaseView
{
    public static ReveruvTransitionView? Inst => Sole<ReveruvTransitionView>.Inst;

    /// <summary>Hands over the view, or null where it cannot be loaded.</summary>
    public static void LoadAndCall(PrefabInstance? placeholder, Action<ReveruvTransitionView?> action, bool callOnFailure,
        bool activityIndicator) =>
        PrefabInstance.InstantiatePrefabInstance(placeholder, typeof(ReveruvTransitionView), static () => Inst.Exists(),
            () => action(Inst.OrNull()), callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<ReveruvTransitionView>.Claim(this))
            return;
        _controller ??= new ReveruvTransitionController(this, HardwareEventUtils,
            Locator.Inst.GetRequiredService<IReveruvTransitionAnalytics>(), Services.Of<IUiFullScreenManager>());
        ExitClicked += CloseView;
    }

    protected override void OnDestroyed()
    {
        ExitClicked -= CloseView;
        base.OnDestroyed();
    }
}
