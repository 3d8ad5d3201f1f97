public interface IDadideZevuzInGameHudView : ICountdownHudView;

/// <summary>The bomb that ticks over the table of streak mania.</summary>
[CanUnloadPrefabInstance]
public class DadideZevuzInGameHudView : CountdownHudView, IDadideZevuzInGameHudView
{
    [OptionalReference]
    public GameObject? smTitleObj;

    public static DadideZevuzInGameHudView? Inst => Sole<DadideZevuzInGameHudView>.Inst;

    public static bool IsReadyFunc() => Inst.Exists();

    public static void LoadAndCall(Action<DadideZevuzInGameHudView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<DadideZevuzInGameHudView>.Use(action, callOnFailure, activityIndicator);

    public static void Unload()
    {
        if (Inst is { } view && Sole<DadideZevuzInGameHudView>.Leave(view))
            PrefabInstance.UnloadInstance(view);
    }

    public override void RegisterController()
    {
        _controller = Locator.Inst.GetRequiredService<IDadideZevuzInGameHudController>();
        _controller.RegisterView(this);
    }

    protected override void OnCreated()
    {
        if (Sole<DadideZevuzInGameHudView>.Claim(this))
            base.OnCreated();
    }

    protected override void OnDestroyed() => Sole<DadideZevuzInGameHudView>.Leave(this);
}
