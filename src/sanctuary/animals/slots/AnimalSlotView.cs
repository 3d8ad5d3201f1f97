/// <summary>A place for an animal, which stands here, is tapped here and has its bubbles here.</summary>
public class AnimalSlotView : Component, IAnimalSlotView
{
    /// <summary>
    /// Normal name of the animal's object; CreateHighlightObj changes it for a while and
    /// DestroyHighlightObj restores it.
    /// </summary>
    private const string AnimalObject = "animal_3d_model";

    public string slotId = "";
    public Transform root = null!;
    public AnimalSanctuaryAnimalStatsView? animalInfoViewTemplate;
    public AnimalFeedConfirmationView? feedConfirmationTemplate;
    public AnimalFeedingFeedbackView? feedingFeedbackTemplate;
    public AnimalNamePlateView? namePlateViewTemplate;
    public AnimalFullFeedbackView? animalFullTemplate;
    public AnimalSanctuaryInsufficientKibbleView? insufficientKibbleTemplate;

    /// <summary>How far it steps forward while it is highlighted.</summary>
    public float zPositionSelected;
    public Transform feedConfirmationLocator = null!;
    public Transform focusCameraLocator = null!;
    public Transform feedingFeedbackLocator = null!;
    public Transform ftueFingerLocator = null!;
    public Transform animalFullLocator = null!;
    public FtueFingerTapManager? ftueFingerTemplate;

    [OptionalReference]
    public As_BlockedArea? slotBlock;

    private IAnimalSlotController? _controller;
    private AnimalView? _animalView;
    /// <summary>
    /// Depth at rest, read in InitView; both highlight methods count from it.
    /// </summary>
    private float _initialZPosition;
    private AnimalFeedConfirmationView? _feedConfirmation;
    private AnimalSanctuaryAnimalStatsView? _animalStatsView;
    private IAnimalHabitatView? _habitatView;
    private GameObject? _highlightObj;
    private FtueFingerTapManager? _ftueFinger;
    private AnimalFullFeedbackView? _animalFullPopup;

    public GameObject gameObject => GameObject;

    public Transform transform => Transform;

    public Transform FocusCameraLocator => focusCameraLocator;

    public string SlotId => slotId;

    public string? AnimalId => Controller.GetModel()?.AnimalId;

    /// <summary>
    /// Made on first use, so calls that reach the slot before InitView already find a controller,
    /// and the same one serves until the view is destroyed.
    /// </summary>
    public IAnimalSlotController Controller => _controller ??= Services.Make<AnimalSlotController>(this);

    /// <summary>
    /// Must run while the slot is at rest: its current z becomes the rest depth. Called during a
    /// highlight, it would record the forward position, and DisableHighlight would no longer bring
    /// the slot back.
    /// </summary>
    public void InitView(IAnimalHabitatView? habitatView, IAnimalHabitatMapView? mapView, IAnimalHabitatFeedingController? feedingController)
    {
        (_habitatView, _initialZPosition) = (habitatView, Transform.LocalPosition.z);
        Controller.InitView(habitatView, mapView, feedingController);
    }

    public void InitModel(IAnimalSanctuaryAnimalModel? model) => Controller.InitModel(model);

    public void CreateAnimalObject(AnimalView? prefab, IAnimalSanctuaryAnimalModel model)
    {
        // Clears first, so a slot holds one animal at most; with a missing prefab it ends up
        // empty.
        ClearSlot();
        if (!prefab.Exists())
        {
            HOKU.Error("AnimalSlotView.CreateAnimalObject() - animal template is null", HOKU.Topic.ANIMAL_SANCTUARY);
            return;
        }
        _animalView = Instantiate(prefab, root).Place();
        _animalView.GameObject.Name = AnimalObject;
        _animalView.Init(model, Controller, OnClickAnimal);
        _animalView.CreateAnimalNamePlate(namePlateViewTemplate!);
        // The bubbles follow the size of the animal. A height of 200 puts the feed confirmation at
        // y = 200 and the feeding feedback at y = 140.
        var height = _animalView.GameObject.RectTransform.Rect.height;
        feedConfirmationLocator.LocalPosition = feedConfirmationLocator.LocalPosition with { y = height };
        feedingFeedbackLocator.LocalPosition = feedingFeedbackLocator.LocalPosition with { y = height * 0.7f };
    }

    public void ClearSlot() => Remove(ref _animalView);

    /// <summary>
    /// Closes the previous panel first, so the slot keeps one at a time. Needs a habitat view from
    /// InitView, because the panel hangs under its popup root and not under the slot.
    /// </summary>
    public IAnimalSanctuaryAnimalStatsView CreateAnimalStatsView()
    {
        HideAnimalInfo();
        return _animalStatsView = Instantiate(animalInfoViewTemplate!, _habitatView!.PopupWindowRoot).Place();
    }

    public void HideAnimalInfo() => Remove(ref _animalStatsView);

    public void OnInfoViewCloses()
    {
        DisableHighlight();
        HideAnimalInfo();
    }

    public IAnimalFeedConfirmationView CreateFeedConfirmation() =>
        _feedConfirmation = _feedConfirmation.OrNull() ?? Instantiate(feedConfirmationTemplate!, feedConfirmationLocator).Place();

    public void HideFeedConfirmation() => Remove(ref _feedConfirmation);

    public bool FeedConfirmationActive() => _feedConfirmation.Exists();

    public void ShowAnimalFullPopup()
    {
        // Repeated taps on a full animal keep the popup that is already showing.
        if (_animalFullPopup.Exists())
            return;
        _animalFullPopup = Instantiate(animalFullTemplate!, animalFullLocator).Place();
        _animalFullPopup.Init();
    }

    public void CreateFeedingFeedbackView() => Instantiate(feedingFeedbackTemplate!, feedingFeedbackLocator).Init();

    /// <summary>
    /// The slot keeps no reference to this popup, so each call makes another and Remove cannot
    /// reach it from here.
    /// </summary>
    public IAnimalSanctuaryInsufficientKibbleView CreateInsufficientKibblePopup() =>
        Instantiate(insufficientKibbleTemplate!, _habitatView!.PopupWindowRoot).Place();

    /// <summary>
    /// Without a habitat view nothing happens and the callback does not run, so whatever waits for
    /// it, such as filling the stats panel, does not run either.
    /// </summary>
    public void FocusSlot(Action? callback = null) => _habitatView?.FocusSlot(focusCameraLocator, callback, 0, false);

    /// <summary>
    /// Set from the rest depth and not from the current one, so repeated calls do not add up: with
    /// rest z 5 and zPositionSelected -2 the slot stands at 3 after one call or several.
    /// </summary>
    public void EnableHighlight() => SetDepth(_initialZPosition + zPositionSelected);

    public void DisableHighlight() => SetDepth(_initialZPosition);

    public bool IsEmpty() => Controller.IsEmpty();

    /// <summary>
    /// The controller goes first, as it may take over newer data or start rebuilding the animal;
    /// the name plate is refreshed after that, if there is one.
    /// </summary>
    public void Refresh()
    {
        Controller.Refresh();
        _animalView.OrNull()?.GetNamePlateView().OrNull()?.Refresh();
    }

    public void AllowButtonClick() => Controller.AllowButtonClick();

    public void DisallowButtonClick() => Controller.DisallowButtonClick();

    public void AllowRefresh() => Controller.AllowRefresh();

    public void DisallowRefresh() => Controller.DisallowRefresh();

    public void ToggleNameplateClickInteractable(bool isInteractable) =>
        _animalView.OrNull()?.GetNamePlateView().OrNull()?.ToggleNamePlateButtonInteractable(isInteractable);

    public void UnlockSlot(Action? done)
    {
        // A slot without a blocked area has nothing to open, so done runs at once; otherwise it is
        // passed on to the area.
        if (slotBlock.Exists())
            slotBlock.UnlockArea(done);
        else
            done?.Invoke();
    }

    public void DisableSlot() => slotBlock.OrNull()?.SetLocked();

    public void EnableSlot() => slotBlock.OrNull()?.SetUnlocked();

    public void InitState(IAnimalSanctuaryAnimalModel model, AnimalCharacterState initialState) => _animalView.OrNull()?.InitState(model, initialState);

    public bool TryShowReturnAnimalFTUE() => Controller.TryShowReturnAnimalFTUE();

    public void HighlightAnimal() => Controller.HighlightAnimal();

    public void CreateFtueFingerContext()
    {
        _ftueFinger = Instantiate(ftueFingerTemplate!, ftueFingerLocator).Place();
        _ftueFinger.locationContext = "ftue_finger_animal_slot";
        _ftueFinger.GameObject.SetActive(true);
    }

    /// <summary>
    /// Renames the animal and adds a tagged object over the slot. DestroyHighlightObj must follow
    /// to restore the name and remove the object.
    /// </summary>
    public void CreateHighlightObj()
    {
        _animalView.OrNull()?.GameObject.Name = "highlight_animal_3d_button";
        _highlightObj = new GameObject("highlight_animal_slot", typeof(RectTransform)) { Tag = "HighlightTag" };
        _highlightObj.Transform.SetParent(root, false);
        _highlightObj.Transform.LocalScale = Vector3.one * 1.1f;
        // The anchors stretch the area over the whole root. Equal offsets of (0, 10) move it up by
        // 10 without resizing it, and the scale above enlarges it: a root of 200 x 300 gives an
        // area shown as 220 x 330.
        var area = _highlightObj.RectTransform;
        (area.AnchorMin, area.AnchorMax) = (Vector2.zero, Vector2.one);
        (area.OffsetMin, area.OffsetMax) = (new Vector2(0, 10), new Vector2(0, 10));
    }

    /// <summary>
    /// Also takes away the finger from CreateFtueFingerContext, so one call ends everything that
    /// the controller's HighlightAnimal put up in this view.
    /// </summary>
    public void DestroyHighlightObj()
    {
        _animalView.OrNull()?.GameObject.Name = AnimalObject;
        Destroy(_highlightObj);
        Remove(ref _ftueFinger);
    }

    /// <summary>Wired to the sign of a closed place.</summary>
    public void OnClickUnlockInfo() => Controller.OnClickUnlockInfo();

    protected override void OnDestroyed()
    {
        ClearSlot();
        HideAnimalInfo();
        // Uses the field and not the property, which would make a new controller just to destroy
        // it. The controller must be told, because it is subscribed to the manager, which outlives
        // this view's use of it.
        _controller?.OnViewDestroy();
        _controller = null;
    }

    /// <summary>
    /// Destroys the whole game object, not just the component, and clears the caller's field
    /// through the ref, so later existence checks see nothing there. An empty field is fine.
    /// </summary>
    private static void Remove<T>(ref T? view) where T : Component
    {
        Destroy(view.OrNull()?.GameObject);
        view = null;
    }

    private void OnClickAnimal(bool forceClick) => Controller.OnClickAnimal(forceClick);

    private void SetDepth(float z) => Transform.LocalPosition = Transform.LocalPosition with { z = z };
}
