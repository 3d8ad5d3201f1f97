public interface IFullScreenViewController<in ViewType> where ViewType : IFullScreenView
{
    void RegisterView(ViewType view);
}

/// <summary>Binds a full screen to the back button and to the manager of full screens.</summary>
[NotBuilt]
public abstract partial class FullScreenViewController<ViewType>(IUiFullScreenManager uiPerformanceManager, IHardwareEventUtils hardwareUtils)
    : IFullScreenViewController<ViewType> where ViewType : class, IFullScreenView
{
    public const string END_OF_WORLD_SCREEN_KEY = "EndOfWorldMainView";
    public const string FRIEND_CENTER_SCREEN_KEY = "FriendCenterMainView";
    public const string CO_OP_CHALLENGE_SCREEN_KEY = "CoOpChallenge_Challenge_View";
    public const string CLUB_COMPETITION_LOBBY_SCREEN_KEY = "ClubCompetitionLobbyView";
    public const string CLUB_COMPETITION_PLAYFIELD_SCREEN_KEY = "ClubCompetitionPlayfieldView";

    protected readonly IHardwareEventUtils _hardwareUtils = hardwareUtils;
    protected readonly IUiFullScreenManager _uiPerformanceManager = uiPerformanceManager;
    protected ViewType? _view;

    public virtual void RegisterView(ViewType view)
    {
        _view = view;
        view.ViewDestroyed += ViewDestroyed;
        view.ExitClicked += OnExitClicked;
        ViewRegistered();
    }

    protected abstract void ViewRegistered();

    protected abstract void ViewDestroyed();

    protected virtual void OnExitClicked() => _view?.Hide();
}
