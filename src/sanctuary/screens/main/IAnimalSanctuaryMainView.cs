/// <summary>
/// Splits the sanctuary's main screen into a view, which shows and locks widgets on request, and a
/// controller, which decides when. The view hands itself over through RegisterView once the barrier
/// is passed. From then on it reports the start of a show, its end and the finished hide, and
/// passes on taps on the info button.
/// </summary>
public interface IAnimalSanctuaryMainView : IFullScreenView
{
    /// <param name="gifts">How much of each item.</param>
    void ShowIntroCelebration(IReadOnlyDictionary<string, int> gifts, Action? done);

    void ToggleExitButtonInteractable(bool isInteractable);

    void ToggleEventCenterButtonInteractable(bool isInteractable);

    void ToggleEventCenterButtonVisible(bool isVisible);

    AnimalSanctuaryMainHudView? MainHud { get; }

    void InitHints();

    void SetShowConfig(UIBaseController.UIShowConfig config);

    UIBaseController.UIShowConfig? GetShowConfig();

    void HideIslandOrEndOfWorld();

    void Destroy();

    void PlayJukeboxMusic(string musicKey);
}

public interface IAnimalSanctuaryMainController
{
    void RegisterView(IAnimalSanctuaryMainView view);

    void OnShowStarted();

    void OnShowFinished();

    void OnHide();

    void ToggleMainUiInteractable(bool interactable);

    void ToggleMainHudVisibility(bool visible);

    void UpdateSanctuaryElementsForEventCenter();

    void OnClickInfo();

    void SkipToWelcomeAnimalFTUE();

    void EnsureViewDestroyedBeforeLevelGameplayOrZuvsTreasure();

    void ShowNetworkStatusAlertAndExit();
}
