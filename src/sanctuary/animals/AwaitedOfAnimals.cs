[NotBuilt]
public partial class AnimalSanctuaryRescueHudView : Component
{
    /// <summary>
    /// Null here, so callers have to check before they use it.
    /// </summary>
    public IAnimalSanctuaryRescueHudController? Controller => null;
}

[NotBuilt]
public partial class AnimalHabitatFeedingView : Component, IAnimalHabitatFeedingView
{
    /// <summary>
    /// Never null, unlike the rescue HUD's controller: callers get a neutral object and can call it
    /// without a check.
    /// </summary>
    public IAnimalHabitatFeedingController Controller => Neutral.Of<IAnimalHabitatFeedingController>();

    public void Init(IAnimalHabitatMapView mapView, IAnimalHabitatView habitatView, string habitatType)
    {
    }

    public void Show()
    {
    }

    public void Hide(bool enablePlayerInput)
    {
    }

    /// <summary>
    /// Stays false even after Show, so code that asks whether feeding is going on takes the path
    /// for no feeding.
    /// </summary>
    public bool IsActive() => false;

    /// <summary>
    /// There is no view to return and the type allows no null, so the call throws. Callers must not
    /// reach it in normal play.
    /// </summary>
    public AnimalSanctuaryAnimalGrowUpView CreateAnimalGrowingUpAnimation(IAnimalSanctuaryAnimalModel animal) => throw new NotSupportedException();

    public AnimalReadyForReturnView CreateReadyForReturnAnimation(IAnimalSanctuaryAnimalModel animal) => throw new NotSupportedException();

    /// <summary>
    /// The return type allows null, so this one answers with null where the two above throw.
    /// </summary>
    public AnimalSanctuaryKibbleShopView? CreateKibbleShopPopup(bool feedingViewActive) => null;
}

[NotBuilt]
public partial class AnimalHabitatFeedingHudView : Component
{
    public void Init(string habitatType)
    {
    }
}

[NotBuilt]
public partial class AnimalHabitatPopupView : Component
{
    /// <summary>
    /// The popup removes its own object as soon as it is set up, so nothing stays on the screen.
    /// Don't keep a reference to it after this call.
    /// </summary>
    public void Init(string habitatType, IAnimalHabitatMapView mapView) => Destroy(GameObject);
}

[NotBuilt]
public partial class AnimalSanctuaryPurchaseCelebrationView : Component
{
    public static AnimalSanctuaryPurchaseCelebrationView? Inst => null;

    /// <summary>
    /// The answer goes through MissingView, which gets the caller's wish about being called on
    /// failure; activityIndicator is not used.
    /// </summary>
    public static void LoadAndCall(Action<AnimalSanctuaryPurchaseCelebrationView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void ShowUI(AnimalSanctuaryPurchaseCelebrationData data)
    {
    }
}

[NotBuilt]
public partial class AnimalSlotView : Component, IAnimalSlotView
{
    public string slotId = "";
    public GameObject gameObject => GameObject;
    public Transform transform => Transform;
    /// <summary>
    /// The slot accepts its views and models but keeps none of them, which agrees with IsEmpty and
    /// the null AnimalId below.
    /// </summary>
    public void InitView(IAnimalHabitatView? habitatView, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feedingController) { }
    public void InitModel(IAnimalSanctuaryAnimalModel? model) { }
    public IAnimalSanctuaryAnimalStatsView? CreateAnimalStatsView() => null;
    public void CreateAnimalObject(AnimalView? prefab, IAnimalSanctuaryAnimalModel model) { }
    public void ClearSlot() { }
    public void OnInfoViewCloses() { }
    public IAnimalFeedConfirmationView? CreateFeedConfirmation() => null;
    public void HideFeedConfirmation() { }
    public void ShowAnimalFullPopup() { }
    /// <summary>
    /// The callback runs at once, before the method returns. Leaving it out would stall a caller
    /// that waits for the camera to arrive.
    /// </summary>
    public void FocusSlot(Action? callback = null) => callback?.Invoke();
    public void EnableHighlight() { }
    public void DisableHighlight() { }
    public bool IsEmpty() => true;
    public void Refresh() { }
    public bool FeedConfirmationActive() => false;
    public void AllowButtonClick() { }
    public void DisallowButtonClick() { }
    public void CreateFeedingFeedbackView() { }
    public IAnimalSanctuaryInsufficientKibbleView? CreateInsufficientKibblePopup() => null;
    /// <summary>
    /// As with FocusSlot, done is called straight away so that the steps after an unlock go on.
    /// </summary>
    public void UnlockSlot(Action? done) => done?.Invoke();
    public void DisableSlot() { }
    public void EnableSlot() { }
    public Transform FocusCameraLocator => Transform;
    public string SlotId => slotId;
    public string? AnimalId => null;
    public void InitState(IAnimalSanctuaryAnimalModel model, AnimalCharacterState initialState) { }
    /// <summary>
    /// False tells the caller that no tutorial was shown, so it need not wait for one to end.
    /// </summary>
    public bool TryShowReturnAnimalFTUE() => false;
    public void HighlightAnimal() { }
    public void CreateFtueFingerContext() { }
    public void CreateHighlightObj() { }
    public void DestroyHighlightObj() { }
    public void AllowRefresh() { }
    public void DisallowRefresh() { }
    public void HideAnimalInfo() { }
    public void ToggleNameplateClickInteractable(bool isInteractable) { }
    public IAnimalSlotController Controller => Neutral.Of<IAnimalSlotController>();
}

[NotBuilt]
public partial class AnimalSlotUnlockInfoView : Component, IAnimalSlotUnlockInfoView
{
    public string slotId = "";

    /// <summary>
    /// Reads the public field, so it is empty text until that has been set.
    /// </summary>
    public string SlotId => slotId;

    public void Show(string info)
    {
    }

    public void DisableView()
    {
    }
}

/// <summary>Until the sanctuary has a dialog of its own, the game's speaks for it.</summary>
[NotBuilt]
public partial class AnimalSanctuaryDialogInstance : Component
{
    /// <summary>
    /// Makes a new object for each call and hands it over before returning, so callOnFailure and
    /// activityIndicator play no part. With a null action nothing is made, because ?. then skips
    /// the argument as well.
    /// </summary>
    public static void LoadAndCall(Action<AnimalSanctuaryDialogInstance?>? action, bool callOnFailure, bool activityIndicator) =>
        action?.Invoke(new GameObject("alert").AddComponent<AnimalSanctuaryDialogInstance>());

    public void Alert(string title, string message, string button = "OK", Action? callback = null)
    {
        // The callback goes to the dialog manager and not to this object, which is destroyed on
        // the next line.
        Services.Of<IGenericDialogManager>().Alert(title, message, button, callback);
        // An instance serves for one alert; load another for the next.
        Destroy(GameObject);
    }
}
