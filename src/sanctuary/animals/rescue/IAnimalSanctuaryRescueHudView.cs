/// <summary>The panel where animals are rescued.</summary>
public interface IAnimalSanctuaryRescueHudView : IMonobehaviorView
{
    void SetDescText(string text);

    /// <summary>
    /// Resources are matched to the slots by their order in the dictionary, so that order decides
    /// where each one appears.
    /// </summary>
    void SetResources(IReadOnlyDictionary<string, IAnimalSanctuaryRescueResourceModel> resources, IReadOnlyDictionary<string, int> inventory);

    void EnableCollectingResourcesGrp();

    void EnableResourcesReadyGrp();

    void EnableRescueGrp();

    void EnableNewAnimalGrp();

    /// <summary>
    /// Shows the group of EnableNewAnimalGrp without opening the celebration.
    /// </summary>
    void EnableWelcomeAnimalButtonGrp();

    void EnableMaxAnimalsGrp();

    void SetRescueTimeLeft(string text);

    void CreateNamingUI(IAnimalSanctuaryAnimalModel animal);

    void SetRescuePrice(string text);

    void SetCelebrationAnimalObject(IAnimalSanctuaryAnimalModel model, AnimalView prefab);

    void ToggleVisibility(bool isVisible);

    void PlayFreeAnimalAnimation();

    /// <summary>The rescued animal is being celebrated.</summary>
    bool IsWelcomeViewActive();

    /// <summary>
    /// Gives null when there is no template. The caller has to keep the result and hand it to
    /// DestroyRescueAnimalObj, as the view holds no reference to it.
    /// </summary>
    GameObject? CreateRescueAnimalObj();

    void DestroyRescueAnimalObj(GameObject? searching);

    void SkipToWelcomeAnimalFtue();

    void ToggleMainUiInteractable(bool interactable);

    void ToggleButtons(bool active);

    IAnimalSanctuaryRescueHudController? Controller { get; }
}

/// <summary>
/// Receives the three button presses from the view, which looks it up as a service and hands itself
/// over through RegisterView before forwarding any of them.
/// </summary>
public interface IAnimalSanctuaryRescueHudController : IMonobehaviorViewController<IAnimalSanctuaryRescueHudView>
{
    void OnClickRescue();

    void OnClickGreet();

    void OnClickPurchase();

    void ToggleVisibility(bool isVisible);

    /// <summary>The next press of the button for paying costs nothing.</summary>
    void ForceFreeAnimal();

    bool IsWelcomeViewActive();

    /// <summary>The guide is speaking; nobody shall pay by mistake.</summary>
    void IgnorePurchase();

    void ResumePurchase();

    void ToggleButtons(bool isInteractable);
}
