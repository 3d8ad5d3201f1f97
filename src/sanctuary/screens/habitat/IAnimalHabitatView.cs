public interface IAnimalHabitatView : IFullScreenView
{
    void InitAnimalSlotViews();

    void SetDecoSlot(string slotId, IAnimalSanctuaryDecoModel deco, IAnimalSanctuaryAnalytics analytics);

    /// <summary>Somewhere free; with the flag, the first free place on the map.</summary>
    void SetAnimalInRandomSlot(IAnimalSanctuaryAnimalModel animalModel, bool excludeLatestSlot);

    /// <summary>Scrolls until the target stands in the middle.</summary>
    /// <param name="time">In seconds; 0 takes the usual time.</param>
    void FocusSlot(Transform targetSlot, Action? callback, float time, bool resetScrollRectOnFinish);

    void TurnOffHudExceptFeed();

    void TurnOnHud();

    void TurnOffAllHud();

    /// <summary>What opens over the habitat goes here.</summary>
    Transform PopupWindowRoot { get; }

    IAnimalHabitatController Controller { get; }

    IAnimalHabitatMapView? MapView { get; }

    void CheckFtueAndLevelUpSequence();

    void ShowLevelUpSequence(IAnimalSanctuaryHabitatModel habitatModel, Action? done);

    void ShowXpFtue(Action? done);

    void ToggleScrollRectInteractable(bool isInteractable);

    void DisableAllSlotButtons();

    void EnableAllSlotButtons();

    void DisableScrolling();

    void EnableScrolling();

    void ZoomIn(Action? done);

    void ZoomOut(Action? done);

    void ResetScrollRectMovementType();

    void RunShowFinishedCallbackOnce();

    /// <summary>The opening waits until all places have told this.</summary>
    void OnAssetLoaded(string assetId, bool success);

    void EnableClickableButtons();

    void DisableClickableButtons();
}

public interface IAnimalHabitatController
{
    void Init(string habitatType, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingView? feedingView);

    void CheckLevelUpSequenceAndXpFtue(Action? done, bool skipXpFtue);

    void OnDidFinishShow();

    void OnDidStartShow();

    void OnClickInfo();

    void GoToQuests();

    void OnAssetLoaded(string assetId, bool success);
}
