/*
 * Shows one decoration slot and the windows that belong to it. Clicks and outside requests go to
 * the controller, which calls back here to create or remove the decoration, the selection window
 * and the confirmation. Each of these exists at most once in its field, because every creating
 * method removes the predecessor first. Init must run before a window is opened or the slot is
 * focused, since it supplies the habitat view and the resting depth.
 */
using System.Collections;

/// <inheritdoc cref="IAnimalHabitatDecoSlotView"/>
public partial class AnimalHabitatDecoSlotView : Component, IAnimalHabitatDecoSlotView
{
    public string slotId = "";

    /// <summary>Holds the decoration.</summary>
    public Transform root = null!;
    public AnimalSanctuaryDecoSelectionView? selectionWindowTemplate;
    public AnimalDecoConfirmationView? decoConfirmationTemplate;
    public Transform? decoConfirmationLocator;
    public Transform focusCameraLocator = null!;
    public Transform popupLocator = null!;

    /// <summary>How much nearer the place comes while it is chosen for.</summary>
    public float zPositionSelected;
    public GameObject? notification;
    public Transform? ftueFingerLocator;

    [OptionalReference]
    public FtueFingerTapManager? ftueFingerTemplate;

    private IAnimalHabitatView? _habitatView;
    private IAnimalDecoConfirmationView? _decoConfirmation;
    private AnimalHabitatDecoView? _decoView;
    /// <summary>
    /// Depth at rest, taken in Init; highlighting and closing both work from it.
    /// </summary>
    private float _initialZPosition;
    private AnimalHabitatDecoSlotController? _controller;

    public Transform transform => Transform;

    public Transform PopupLocator => popupLocator;

    public Transform FocusCameraLocator => focusCameraLocator;

    public string SlotId => slotId;

    public IAnimalSanctuaryDecoSelectionView? DecoSelectionView { get; set; }

    /// <summary>
    /// Null while the slot is empty. The animation and sprite members below go through it and then
    /// do nothing or return null.
    /// </summary>
    public AnimalHabitatDecoView? DecoView => _decoView.OrNull();

    /// <summary>
    /// Made at first use and then kept, so the slot has one controller with one state, whichever
    /// member asks first.
    /// </summary>
    public IAnimalHabitatDecoSlotController Controller => _controller ??= Services.Make<AnimalHabitatDecoSlotController>(this, NotificationController);

    private AnimalHabitatDecoSlotNotificationController NotificationController => field ??= Services.Make<AnimalHabitatDecoSlotNotificationController>();

    public void Init(IAnimalSanctuaryDecoModel? decoModel, IAnimalHabitatView habitatView, IAnimalHabitatMapView mapView, IAnimalSanctuaryAnalytics analytics)
    {
        // Init must run while the slot is at rest: a depth read during a highlight would become
        // the one it returns to.
        _initialZPosition = Transform.LocalPosition.z;
        _habitatView = habitatView;
        Controller.Init(decoModel, mapView, habitatView, analytics);
    }

    /// <summary>
    /// Replaces what stands in the slot. The new view gets the controller's OnClickDeco as its
    /// click handler, so a click on the decoration opens the selection.
    /// </summary>
    public void CreateDecoView(AnimalHabitatDecoView decoTemplate, IAnimalSanctuaryDecoModel model)
    {
        ClearSlot();
        _decoView = Instantiate(decoTemplate, root).Place();
        _decoView.Init(model, Controller, Controller.OnClickDeco);
    }

    public void AllowButtonClick() => Controller.AllowButtonClick();

    public void DisallowButtonClick() => Controller.DisallowButtonClick();

    public void DismissDecoSelectionView() => Controller.DismissDecoSelectionView();

    public IAnimalSanctuaryDecoSelectionView? CreateSelectionView()
    {
        HideDecoSelectionView();
        // The window hangs under the habitat's popup root, not under this slot. It is returned
        // unfilled, and the controller calls its Init later.
        return DecoSelectionView = Instantiate(selectionWindowTemplate!, _habitatView!.PopupWindowRoot).Place();
    }

    public void HideDecoSelectionView()
    {
        DecoSelectionView?.Hide();
        DecoSelectionView = null;
    }

    /// <summary>
    /// Returns a fresh confirmation that the caller must still initialise with the decoration on
    /// trial.
    /// </summary>
    public IAnimalDecoConfirmationView? ShowDecoConfirmation()
    {
        HideDecoConfirmation();
        return _decoConfirmation = Instantiate(decoConfirmationTemplate!, decoConfirmationLocator).Place();
    }

    public void HideDecoConfirmation()
    {
        _decoConfirmation?.Hide();
        _decoConfirmation = null;
    }

    /// <summary>
    /// Does nothing when no confirmation is open.
    /// </summary>
    public void DisableDecoPurchaseButtons()
    {
        _decoConfirmation?.DisableCancelButton();
        _decoConfirmation?.DisableConfirmButton();
    }

    public void EnableDecoPurchaseButtonsWithDelay(float delay) => _decoConfirmation?.EnableButtonsWithDelay(delay);

    /// <summary>
    /// Removes a question left open and puts the slot back to its resting depth.
    /// </summary>
    public void OnDecoSelectorCloses()
    {
        HideDecoConfirmation();
        SetDepth(_initialZPosition);
    }

    /// <summary>
    /// Adds to the resting depth, not to the current one, so repeated calls don't add up: with 10
    /// at rest and an offset of -3, the slot stands at 7 after one call or two.
    /// </summary>
    public void EnableHighlight() => SetDepth(_initialZPosition + zPositionSelected);

    public void FocusSlot(Action? callback) => _habitatView!.FocusSlot(focusCameraLocator, callback, 0, false);

    public void EnableSlot() => GameObject.SetActive(true);

    public void DisableSlot() => GameObject.SetActive(false);

    public void ToggleNotificationVisibility(bool isVisible) => notification.OrNull()?.SetActive(isVisible);

    /// <summary>
    /// Id of the decoration actually displayed, which during a trial differs from the current one;
    /// null for an empty slot. The controller compares the two to decide on a reload.
    /// </summary>
    public string? GetCurrentDecoIdFromUI() => DecoView?.Model?.DecoId;

    public void PlaySelectAnimation() => DecoView?.PlaySelectAnimation();

    public void PlayPlaceAnimation() => DecoView?.PlayPlaceAnimation();

    public void PlayUnlockedAnimation() => DecoView?.PlayUnlockedAnimation();

    public void PlayIdleAnimation() => DecoView?.PlayIdleAnimation();

    public void PlayOnClickAnimation() => DecoView?.PlayOnClickAnimation();

    /// <summary>
    /// Ends at once for an empty slot, so a sequence waiting on it isn't held up.
    /// </summary>
    public IEnumerator DoWaitForAnimationFinish(bool newUnlock)
    {
        if (DecoView is { } deco)
            yield return deco.DoWaitForAnimationFinish(newUnlock);
    }

    public Sprite? GetDecoSprite() => DecoView?.Sprite;

    public Material? GetDecoMaterial() => DecoView?.Material;

    public void SpawnPurchaseCelebration(AnimalSanctuaryPurchaseCelebrationData purchaseCelebrationData) =>
        AnimalSanctuaryPurchaseCelebrationView.LoadAndShow(purchaseCelebrationData);

    /// <summary>
    /// The false argument leaves out inactive objects, so a badge that is switched off isn't found
    /// and the result is null.
    /// </summary>
    public IBadgeNotificationController? GetNotificationBadgeController() =>
        GameObject.GetComponentInChildren<BadgeNotificationView>(false)?.InitAndCreateController();

    protected override void OnDestroyed()
    {
        ClearSlot();
        HideDecoConfirmation();
        // Uses the field, not the Controller property, which would make a new controller just to
        // end it.
        _controller?.OnViewDestroy();
        _controller = null;
    }

    private void ClearSlot()
    {
        if (_decoView.Exists())
            Destroy(_decoView.GameObject);
        // Cleared at once, so that DecoView is null even if the object itself goes only later in
        // the frame.
        _decoView = null;
    }

    /// <summary>
    /// Changes z alone and keeps x and y as they are at the moment.
    /// </summary>
    private void SetDepth(float z)
    {
        var place = Transform.LocalPosition;
        Transform.LocalPosition = new Vector3(place.x, place.y, z);
    }
}
