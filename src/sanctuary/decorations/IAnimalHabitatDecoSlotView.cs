/*
 * Gives other code access to a decoration slot on the map: its panels, animations, highlight and
 * the decoration it shows. The selection panel takes its position from PopupLocator, and the cells
 * compare their decoration with GetCurrentDecoIdFromUI to see which one is on display.
 */
using System.Collections;

/// <summary>A place for decorations in a habitat, as others use it.</summary>
public interface IAnimalHabitatDecoSlotView
{
    Transform transform { get; }

    /// <summary>The choice of decorations opens here.</summary>
    Transform PopupLocator { get; }

    /// <summary>
    /// May give null, so callers have to check before they use the panel.
    /// </summary>
    IAnimalSanctuaryDecoSelectionView? CreateSelectionView();

    void CreateDecoView(AnimalHabitatDecoView decoTemplate, IAnimalSanctuaryDecoModel model);

    void OnDecoSelectorCloses();

    IAnimalDecoConfirmationView? ShowDecoConfirmation();

    void HideDecoConfirmation();

    void HideDecoSelectionView();

    void DismissDecoSelectionView();

    void DisableDecoPurchaseButtons();

    void EnableDecoPurchaseButtonsWithDelay(float delay);

    void FocusSlot(Action? callback);

    string SlotId { get; }

    void Init(IAnimalSanctuaryDecoModel? decoModel, IAnimalHabitatView habitatView, IAnimalHabitatMapView mapView, IAnimalSanctuaryAnalytics analytics);

    /// <summary>Of the decoration on show, which may only be tried.</summary>
    string? GetCurrentDecoIdFromUI();

    void AllowButtonClick();

    void DisallowButtonClick();

    void EnableHighlight();

    void PlaySelectAnimation();

    void PlayPlaceAnimation();

    void PlayUnlockedAnimation();

    void PlayIdleAnimation();

    void PlayOnClickAnimation();

    /// <summary>
    /// Does nothing until it is run as a sequence, as it is an iterator.
    /// </summary>
    IEnumerator DoWaitForAnimationFinish(bool newUnlock);

    void SpawnPurchaseCelebration(AnimalSanctuaryPurchaseCelebrationData purchaseCelebrationData);

    Transform FocusCameraLocator { get; }

    Sprite? GetDecoSprite();

    Material? GetDecoMaterial();

    void CreateHighlightObj();

    void DestroyHighlightObj();

    void EnableSlot();

    void DisableSlot();

    void ToggleNotificationVisibility(bool isVisible);

    IBadgeNotificationController? GetNotificationBadgeController();

    /// <summary>
    /// Can be set from outside, unlike DecoView, and is null when no panel is held.
    /// </summary>
    IAnimalSanctuaryDecoSelectionView? DecoSelectionView { get; set; }

    AnimalHabitatDecoView? DecoView { get; }

    IAnimalHabitatDecoSlotController Controller { get; }
}
