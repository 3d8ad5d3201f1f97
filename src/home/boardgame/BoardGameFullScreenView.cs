/// <summary>
/// Shows the board game as a full screen and leads from there back to the island. LoadAndCall asks
/// Sole for the view, which claims its place on creation, makes its controller and registers with
/// it. When the player leaves, the controller moves the state machine from BoardGame to Island. The
/// view gives up its place when it is destroyed.
/// </summary>
public interface IBoardGameFullScreenView : IFullScreenView;

public interface IBoardGameFullScreenController : IFullScreenViewController<IBoardGameFullScreenView>;

/// <summary>The board game's screen. There is nothing to play on it yet.</summary>
[CanUnloadPrefabInstance]
public class BoardGameFullScreenView : FullScreenView, IBoardGameFullScreenView
{
    private IBoardGameFullScreenController? _controller;

    public static BoardGameFullScreenView? Instance => Sole<BoardGameFullScreenView>.Inst;

    protected override GameStateMachine.State GameState => GameStateMachine.State.BoardGame;

    /// <summary>
    /// The callback isn't handed the view, so with callOnFailure set it must look at Instance to
    /// learn whether there is one.
    /// </summary>
    public static void LoadAndCall(Action callBack, bool callOnFailure, bool activityIndicator) =>
        Sole<BoardGameFullScreenView>.Use(_ => callBack(), callOnFailure, activityIndicator);

    protected override void OnCreated()
    {
        // A view that can't claim the place stops here, without the base setup and without a
        // controller.
        if (!Sole<BoardGameFullScreenView>.Claim(this))
            return;
        base.OnCreated();
        _controller = Services.Make<BoardGameFullScreenController>();
        _controller.RegisterView(this);
        MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        Sole<BoardGameFullScreenView>.Leave(this);
        base.OnDestroyed();
    }
}

/// <summary>Leads back to the map.</summary>
public class BoardGameFullScreenController(IUiFullScreenManager fullScreens, IHardwareEventUtils backButton, IGameStateMachine stateMachine)
    : FullScreenViewController<IBoardGameFullScreenView>(fullScreens, backButton), IBoardGameFullScreenController
{
    protected override void ViewRegistered()
    {
    }

    protected override void ViewDestroyed()
    {
    }

    protected override void OnExitClicked()
    {
        base.OnExitClicked();
        // The last two arguments are a callback and the source of the showing; the way back needs
        // neither.
        stateMachine.TransitionState(GameStateMachine.State.BoardGame, GameStateMachine.State.Island, null, null);
    }
}
