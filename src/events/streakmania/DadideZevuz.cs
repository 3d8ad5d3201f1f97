/// <summary>
/// Declares the services and screens of streak mania that other code calls: settings, analytics,
/// HUDs and results. The views are reached through a static Inst that may be null, so callers must
/// check it. Their registration and animation methods have empty bodies and change no state.
/// </summary>
[GameService]
public interface IDadideZevuzConfigWrapper
{
    bool IsFeatureFlagEnabled();

    int GetCurrentTierLevelTimer();
}

[GameService]
public interface IDadideZevuzAnalytics
{
    void GameStart();
}

[GameService]
public interface IDadideZevuzInGameHudController : ISpecialGamesHudBaseController;

[GameService]
public interface IDadideZevuzInGameScoreHudController
{
    /// <summary>The template of the text that names a streak.</summary>
    RisingTextFX? GetRisingStreakPrefab();
}

[GameService]
public interface IDadideZevuzResultsController
{
    void ShowResultsView(bool wonGame, Action? callback);
}

[NotBuilt]
public partial class DadideZevuzSyncData : SyncDataPlayerNamespace
{
    private static DadideZevuzSyncData? inst;

    /// <summary>
    /// The field goes in by reference, so Loaded can store the instance there for later reads.
    /// </summary>
    public static DadideZevuzSyncData Inst => Loaded(ref inst);
}

[NotBuilt]
public partial class DadideZevuzInGameScoreHudView : Component
{
    public static DadideZevuzInGameScoreHudView? Inst { get; protected set; }

    /// <summary>
    /// The action must accept a null view. The activityIndicator argument has no effect here.
    /// </summary>
    public static void LoadAndCall(Action<DadideZevuzInGameScoreHudView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void RegisterView()
    {
    }

    public void UnRegisterView()
    {
    }

    public void PlayShowAnim()
    {
    }

    public void PlayHideAnim()
    {
    }
}

[NotBuilt]
public partial class DadideZevuzInGameHudView : SpecialGamesHudBaseView
{
    public static DadideZevuzInGameHudView? Inst { get; protected set; }

    /// <summary>
    /// SpecialGamesManager calls this after activating the HUD; _controller stays as it was.
    /// </summary>
    public override void RegisterController()
    {
    }

    public override void UnRegisterController()
    {
    }
}

[NotBuilt]
public partial class DadideZevuzResultsView : SpecialGamesResultBaseView
{
    public static DadideZevuzResultsView? Inst { get; protected set; }

    public override void RegisterView()
    {
    }

    public override void UnRegisterView()
    {
    }

    /// <summary>
    /// Picks nothing, so ShowResultsView goes on to Show with the animation settings as they are.
    /// </summary>
    protected override void SetShowAnimCfg(bool wonGame, bool timerExpired)
    {
    }
}
