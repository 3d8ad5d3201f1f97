/// <summary>A place for an animal in a habitat, as others use it.</summary>
public interface IAnimalSlotView
{
    GameObject gameObject { get; }

    Transform transform { get; }

    /// <summary>
    /// Comes before InitModel, whose prefab load reports its result to the habitat view given here.
    /// </summary>
    void InitView(IAnimalHabitatView? habitatView, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feedingController);

    /// <summary>The animal moves in.</summary>
    void InitModel(IAnimalSanctuaryAnimalModel? model);

    IAnimalSanctuaryAnimalStatsView? CreateAnimalStatsView();

    /// <summary>
    /// Replaces the animal that stands here; a null prefab leaves the slot empty.
    /// </summary>
    void CreateAnimalObject(AnimalView? prefab, IAnimalSanctuaryAnimalModel model);

    void ClearSlot();

    /// <summary>
    /// Takes the highlight back and removes the stats panel; the controller of the same name also
    /// restores the map and the HUD.
    /// </summary>
    void OnInfoViewCloses();

    /// <summary>The open one, or a new one.</summary>
    IAnimalFeedConfirmationView? CreateFeedConfirmation();

    void HideFeedConfirmation();

    void ShowAnimalFullPopup();

    /// <summary>
    /// The callback is handed to the habitat view and runs when that view calls it, so callers must
    /// not count on it having run on return.
    /// </summary>
    void FocusSlot(Action? callback = null);

    /// <summary>The place stands out from its neighbours.</summary>
    void EnableHighlight();

    void DisableHighlight();

    bool IsEmpty();

    void Refresh();

    bool FeedConfirmationActive();

    void AllowButtonClick();

    void DisallowButtonClick();

    void CreateFeedingFeedbackView();

    IAnimalSanctuaryInsufficientKibbleView? CreateInsufficientKibblePopup();

    void UnlockSlot(Action? done);

    void DisableSlot();

    void EnableSlot();

    Transform FocusCameraLocator { get; }

    string SlotId { get; }

    /// <summary>
    /// Null while the slot is empty.
    /// </summary>
    string? AnimalId { get; }

    void InitState(IAnimalSanctuaryAnimalModel model, AnimalCharacterState initialState);

    bool TryShowReturnAnimalFTUE();

    void HighlightAnimal();

    void CreateFtueFingerContext();

    void CreateHighlightObj();

    void DestroyHighlightObj();

    void AllowRefresh();

    void DisallowRefresh();

    void HideAnimalInfo();

    /// <summary>
    /// Has no effect while no animal with a name plate stands here.
    /// </summary>
    void ToggleNameplateClickInteractable(bool isInteractable);

    IAnimalSlotController Controller { get; }
}

/// <summary>
/// The decisions behind a slot; the view forwards its calls here and the controller drives the view
/// in return.
/// </summary>
public interface IAnimalSlotController
{
    IAnimalSlotView View { get; }

    /// <param name="forceClick">The guide may always.</param>
    void OnClickAnimal(bool forceClick);

    void InitView(IAnimalHabitatView? habitatView, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feedingController);

    void InitModel(IAnimalSanctuaryAnimalModel? model);

    IAnimalSanctuaryAnimalModel? GetModel();

    void Refresh();

    void OnInfoViewCloses();

    void AllowButtonClick();

    void DisallowButtonClick();

    /// <summary>
    /// Called by the view as it is destroyed; ends the subscription to data changes.
    /// </summary>
    void OnViewDestroy();

    bool IsEmpty();

    void OnClickUnlockInfo();

    /// <summary>
    /// True if the lesson was still open and has been set going, false if it was finished.
    /// </summary>
    bool TryShowReturnAnimalFTUE();

    void AllowRefresh();

    void DisallowRefresh();

    void HighlightAnimal();
}

/// <summary>Says when a place opens.</summary>
public interface IAnimalSlotUnlockInfoView
{
    string SlotId { get; }

    void Show(string info);

    void DisableView();
}
