/// <summary>Puts the companion and the boss beside the table.</summary>
public interface IVidoruvurevInGameController
{
    void RegisterView(VidoruvurevInGameView? view);

    void ShowInGameScreen();

    void OnLevelGameplayNearWinning();

    void OnResultsShown();

    void HideInGameScreen();
}

/// <inheritdoc cref="IVidoruvurevInGameController"/>
public sealed class VidoruvurevInGameController(IVidoruvurevEventDataProvider eventProvider, IVidoruvurevCharacterManager characterManager,
    IVidoruvurevLivesHudSideloaderController livesHudSideloaderController, ICustomLogger logger) : IVidoruvurevInGameController
{
    private VidoruvurevInGameView? registered;

    private VidoruvurevCharacter Character => eventProvider.GetCurrentLevelCharacter();

    public void RegisterView(VidoruvurevInGameView? view)
    {
        if (view.Exists())
            registered = view;
        else
            Complain(nameof(RegisterView));
    }

    public void ShowInGameScreen()
    {
        if (Get(nameof(ShowInGameScreen)) is not { } view)
            return;
        livesHudSideloaderController.ShowLivesView(true);
        characterManager.SetCharacterParent(VidoruvurevCharacter.Ziv, view.playerLocTransform!);
        if (Character is not (VidoruvurevCharacter.RuzodivUrivi or VidoruvurevCharacter.FlyingPigs))
            return;
        characterManager.SetCharacterParent(Character, view.enemyLocTransform!);
        characterManager.OnLevelGameplayEntrance(Character);
    }

    public void OnLevelGameplayNearWinning()
    {
        if (Character != VidoruvurevCharacter.Unknown)
            characterManager.OnLevelGameplayNearWinning(Character);
    }

    public void OnResultsShown()
    {
        if (Get(nameof(OnResultsShown)) is not { } view)
            return;
        view.SetThemeFromEvent($"{eventProvider.GetCurrentEventHazardTheme()}");
        view.TogglePlatform(true);
    }

    public void HideInGameScreen()
    {
        var view = Get(nameof(HideInGameScreen));
        if (Character != VidoruvurevCharacter.Unknown)
            characterManager.ResetCharacter(Character);
        view?.TogglePlatform(false);
    }

    private VidoruvurevInGameView? Get(string operation)
    {
        if (registered.OrNull() is { } view)
            return view;
        Complain(operation);
        return null;
    }

    private void Complain(string operation) => logger.ErrorLog($"VidoruvurevInGameController.{operation}() - view is null");
}

/// <summary>The places for characters beside the table, and the floes on which they stand when the game is over.</summary>
public class VidoruvurevInGameView : UIBaseController
{
    public Transform? playerLocTransform;
    public Transform? enemyLocTransform;
    public GameObject? platformLocGO;

    public void SetThemeFromEvent(string theme) => SetThemeFromList([theme]);

    public void TogglePlatform(bool isVisible) => platformLocGO.OrNull()?.SetActive(isVisible);

    protected override void OnCreated()
    {
        base.OnCreated();
        this.RunAfterBarrier(() => Locator.Inst.GetRequiredService<IVidoruvurevInGameController>().RegisterView(this));
    }
}
