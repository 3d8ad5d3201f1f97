/// <summary>A celebration that fills the window, with its own music and applause, until the player goes on.</summary>
public interface IIslandCelebrationView : IFullScreenView
{
    void Show();

    void CloseView();
}

/// <inheritdoc/>
public abstract class IslandCelebrationView : FullScreenView, IIslandCelebrationView
{
    private const string MusicKey = "Music_happyDays";
    private const string ApplauseKey = "sfx_audience_clap_02";
    private const float MusicBlend = 1.2f;

    /// <summary>
    /// The track to bring back after the celebration; still null if there was no Jukebox when the
    /// show started.
    /// </summary>
    private string? prevMusicKey;
    private IslandCelebrationController? _controller;

    protected override GameStateMachine.State GameState => GameStateMachine.State.GameResult;

    public void CloseView() => Hide();

    protected abstract IslandCelebrationController NewController();

    protected override void OnCreated()
    {
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        _controller ??= NewController();
        ExitClicked += CloseView;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A subclass that loses its claim leaves OnCreated before the base part, so there may be
        // neither subscription nor controller here. Removing a handler that was not added does
        // nothing.
        ExitClicked -= CloseView;
        _controller?.Leave();
    }

    protected override void OnDidStartShow()
    {
        if (Jukebox.InstNoCreate is { } jukebox)
        {
            // Read before PlayMusic, so that OnDidFinishHide brings back the earlier track and not
            // the celebration's own.
            prevMusicKey = jukebox.LastPlayedMusic;
            jukebox.PlayMusic(MusicKey, MusicBlend);
            jukebox.PlaySFX(ApplauseKey);
        }
        base.OnDidStartShow();
        _controller?.OnShow();
    }

    protected override void OnDidFinishHide()
    {
        Jukebox.InstNoCreate?.PlayMusic(prevMusicKey, MusicBlend);
        // Only a finished hide sends the close report; a view destroyed while shown just gives up
        // the back button in OnDestroyed.
        _controller?.OnClosed();
        base.OnDidFinishHide();
    }
}
