/// <summary>The hearts of the boss track, and how they come back.</summary>
public interface IVidoruvurevLivesHudController
{
    void RegisterView(VidoruvurevLivesHudView view);

    void OnLivesTimerExpired();

    void OnLivesHudClicked();

    void RegisterTimer(VidoruvurevLivesTimerView timer);

    void ShowTimer();
}

/// <inheritdoc cref="IVidoruvurevLivesHudController"/>
public sealed class VidoruvurevLivesHudController(IVidoruvurevSyncNamespace syncNamespace, IVidoruvurevLivesUpsellsController upsells,
    IVidoruvurevStateHandler stateHandler, IUpdateMgrService updateMgr, ITextWrapper textWrapper, ICustomLogger logger) : IVidoruvurevLivesHudController
{
    private const string INFO_TOOL_TIP_LOCALE_KEY = "vidoruvurev_lives_hud";

    private VidoruvurevLivesHudView? registered;
    private VidoruvurevLivesTimerView? timer;

    public void RegisterView(VidoruvurevLivesHudView view)
    {
        registered = view;
        upsells.OnLivesUpsellsPurchased -= RefillAllLives;
        upsells.OnLivesUpsellsPurchased += RefillAllLives;
        stateHandler.OnLifeLost -= OnLostLife;
        stateHandler.OnLifeLost += OnLostLife;
    }

    public void OnLivesTimerExpired() => RefillAllLives();

    public void RegisterTimer(VidoruvurevLivesTimerView timer) => this.timer = timer;

    public void ShowTimer() => timer.OrNull()?.SetShouldUpdate(true);

    public void OnLivesHudClicked()
    {
        var text = textWrapper.TranslateIfContains(INFO_TOOL_TIP_LOCALE_KEY, []);
        if (text.Length > 0)
            Get(nameof(OnLivesHudClicked))?.ShowTooltip(text);
    }

    /// <summary>The life is gone already; its heart shows it.</summary>
    private void OnLostLife() => Get("LostLife")?.LostLife(syncNamespace.CurrentLivesRemaining);

    private void RefillAllLives()
    {
        syncNamespace.RefillAllLives();
        syncNamespace.ResetLivesTimer();
        syncNamespace.Flush();
        timer.OrNull()?.SetShouldUpdate(false);
        stateHandler.OnLivesRefilled();
        if (Get(nameof(RefillAllLives)) is { } view)
            updateMgr.StartSequence(view.GameObject, view.DoRefillAllLives());
    }

    private VidoruvurevLivesHudView? Get(string operation)
    {
        if (registered.OrNull() is { } view)
            return view;
        logger.ErrorLog($"VidoruvurevLivesController.{operation}() - View not registered");
        return null;
    }
}
