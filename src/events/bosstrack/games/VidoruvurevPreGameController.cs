using static GameStateMachine;

/// <summary>Puts the boss of a level beside its pre-game screen.</summary>
public interface IVidoruvurevPreGameController
{
    void RegisterView(VidoruvurevPreGameView? view);

    void SetupPreGameScreen();

    void DisablePreGameScreen();

    void OnExitPreGameScreen();
}

/// <inheritdoc cref="IVidoruvurevPreGameController"/>
public sealed class VidoruvurevPreGameController : IVidoruvurevPreGameController, IDisposable
{
    private const string NotRegistered = " - View not registered.";

    private readonly IVidoruvurevCharacterManager characterManager;
    private readonly IVidoruvurevEventDataProvider eventProvider;
    private readonly ICustomLogger logger;
    private readonly IGameStateMachine gameStateMachine;
    private readonly IGameModeManager gameModeManager;
    private VidoruvurevPreGameView? registered;
    private bool isDisabled = true;

    public VidoruvurevPreGameController(IVidoruvurevEventDataProvider eventProvider, IVidoruvurevCharacterManager characterManager, ICustomLogger logger,
        IGameStateMachine gameStateMachine, IGameModeManager gameModeManager)
    {
        (this.eventProvider, this.characterManager, this.logger) = (eventProvider, characterManager, logger);
        (this.gameStateMachine, this.gameModeManager) = (gameStateMachine, gameModeManager);
        if (FreeCoinsHUDController.Inst.OrNull() is not { } freeCoins)
            return;
        freeCoins.FreeCoinsViewShowStarted += OnFreeCoinsUIShowStarted;
        freeCoins.FreeCoinsViewHideFinished += OnFreeCoinsUIHideFinished;
    }

    private bool IsBossTrack => gameModeManager.GetGameTypeFromGameMode() == LorvaneActiveGameInfo.LorvaneGameType.Vidoruvurev;

    public void RegisterView(VidoruvurevPreGameView? view)
    {
        if (view.Exists())
            registered = view;
        else
            logger.ErrorLog("VidoruvurevPreGameController.RegisterView() - View is null.");
    }

    public void SetupPreGameScreen()
    {
        if (Get(nameof(SetupPreGameScreen)) is not { } view)
            return;
        isDisabled = false;
        var character = eventProvider.GetCurrentLevelCharacter();
        if (character == VidoruvurevCharacter.Unknown)
            return;
        characterManager.SetCharacterParent(character, view.SpotOf(character));
        characterManager.OnPreGameShown(character);
        view.ToggleCharacterLoc(true);
    }

    public void DisablePreGameScreen()
    {
        if (isDisabled)
            return;
        isDisabled = true;
        Get(nameof(DisablePreGameScreen));
        ResetCharacter();
    }

    public void OnExitPreGameScreen() => ResetCharacter();

    public void Dispose()
    {
        if (FreeCoinsHUDController.Inst.OrNull() is not { } freeCoins)
            return;
        freeCoins.FreeCoinsViewShowStarted -= OnFreeCoinsUIShowStarted;
        freeCoins.FreeCoinsViewHideFinished -= OnFreeCoinsUIHideFinished;
    }

    private VidoruvurevPreGameView? Get(string operation)
    {
        if (registered.OrNull() is { } view)
            return view;
        logger.ErrorLog($"VidoruvurevPreGameController.{operation}()" + NotRegistered);
        return null;
    }

    /// <summary>One that is in the game by now stays there.</summary>
    private void ResetCharacter()
    {
        if (eventProvider.GetCurrentLevelCharacter() is var character and not VidoruvurevCharacter.Unknown)
            characterManager.ResetCharacterIfCurrentStateMatches(character, VidoruvurevCharacterState.OnPreGameShown);
    }

    private void OnFreeCoinsUIShowStarted()
    {
        if (IsBossTrack)
            Get(nameof(OnFreeCoinsUIShowStarted))?.ToggleCharacterLoc(false);
    }

    private void OnFreeCoinsUIHideFinished()
    {
        if (!IsBossTrack || Get(nameof(OnFreeCoinsUIHideFinished)) is not { } view)
            return;
        if (gameStateMachine.GetState() == State.GameEntry && TreasureShrineUIController.Inst.OrNull()?.IsShowingOrInShowTransition() != true)
            view.ToggleCharacterLoc(true);
        else
            ResetCharacter();
    }
}

/// <summary>The places for characters on the pre-game screen.</summary>
public class VidoruvurevPreGameView : Component, IPreGameGameModeView
{
    public Transform? playerLocTransform;
    public Transform? enemyLocTransform;

    private IVidoruvurevPreGameController? controller;

    public Transform SpotOf(VidoruvurevCharacter character) =>
        character is VidoruvurevCharacter.Ziv or VidoruvurevCharacter.Zuv ? playerLocTransform! : enemyLocTransform!;

    public void ToggleCharacterLoc(bool isVisible)
    {
        playerLocTransform!.GameObject.SetActive(isVisible);
        enemyLocTransform!.GameObject.SetActive(isVisible);
    }

    public void Initialize() => controller?.SetupPreGameScreen();

    public void Disable() => controller?.DisablePreGameScreen();

    protected override void OnCreated() => this.RunAfterBarrier(() =>
    {
        controller = Locator.Inst.GetRequiredService<IVidoruvurevPreGameController>();
        controller.RegisterView(this);
    });
}
