/// <inheritdoc cref="IAnimalSanctuaryAnimalStatsView"/>
public class AnimalSanctuaryAnimalStatsView : Component, IAnimalSanctuaryAnimalStatsView
{
    /// <summary>So far beside the animal stands the panel.</summary>
    private const float SideStep = 0.5f;

    /// <summary>
    /// CreateReturnPopupView uses this without a null check, unlike the labels, sliders and buttons
    /// below, which are skipped when unassigned.
    /// </summary>
    public AnimalReturnPopupView? returnPopupTemplate;
    public InputField? animalNameText;
    public Label? animalRarityText;
    public Image? genderImage;
    public Sprite? maleIconSprite;
    public Sprite? femaleIconSprite;
    public Label? actualAnimalAgeText;
    public Label? nextAnimalAgeText;
    public Label? clubPointsText;
    public Image? clubPointsBg;
    public Slider? animalGrowthSlider;
    public GameObject? animalReadyToRelease;

    /// <summary>One for each mood, of which one shows.</summary>
    public GameObject[] happinesIconObjs = [];
    public Slider? happinessSlider;
    public BetterButton? returnToWildBtn;
    public BetterButton? feedBtn;
    public Label? feedBtnText;
    public Transform? rootPanel;
    public Animator? animator;
    public Color clubPointsDisabledColor;
    public Color clubPointsColor;
    public Color clubPointsTextDisabledColor;
    public Color clubPointsTextColor;
    public Transform? clubPointsLocator;
    public Transform? happinessMeterLocator;
    public Transform? readyToReleaseBtnLocator;
    public GameObject? infoBubble;
    public Label? infoTitle;
    public Label? infoDesc;

    [OptionalReference]
    public GameObject? infoBubbleClubIcon;
    public Sprite? activeSprite;
    public Sprite? inActiveSprite;
    public GameObject? clubInfoBubble;
    public Label? clubInfoDesc;

    /// <summary>
    /// Null until the Controller property is first read, and null again once the view is destroyed.
    /// </summary>
    private AnimalSanctuaryAnimalStatsController? _controller;

    public GameObject gameObject => GameObject;

    public Transform transform => Transform;

    /// <summary>
    /// Made on first use with this view as its argument, so whichever comes first, Init, an engine
    /// callback or a click, creates it and the rest share it.
    /// </summary>
    private AnimalSanctuaryAnimalStatsController Controller => _controller ??= Services.Make<AnimalSanctuaryAnimalStatsController>(this);

    /// <summary>
    /// The controller gets its data before the panel moves. Without a slot the panel stays where it
    /// is; with one whose view stands at x = 2, the panel goes to x = 2.5 at the same height.
    /// </summary>
    public void Init(IAnimalSanctuaryAnimalModel? model, IAnimalSlotController? slot, IAnimalHabitatMapView? mapView,
        IAnimalHabitatFeedingController? feedingController)
    {
        Controller.Init(model, slot, mapView, feedingController);
        if (rootPanel.Exists() && slot != null)
            rootPanel.Position = slot.View.transform.Position + new Vector3(SideStep, 0);
    }

    public void OnClickClose() => Controller.OnViewClose(false);

    public void OnClickReturnToWild() => Controller.OnReturnToWild();

    public void OnClickFeed() => Controller.OnClickFeed();

    public void OnClickHappiness() => Controller.OnClickHappiness();

    public void OnClickClubPoints() => Controller.OnClickClubPoints();

    public void SetName(string name) => animalNameText.OrNull()?.SetTextUnlessFocused(name);

    public void SetRarity(string text) => animalRarityText.OrNull()?.Text = text;

    public void SetCurrentAge(string text) => actualAnimalAgeText.OrNull()?.Text = text;

    public void SetNextAge(string text) => nextAnimalAgeText.OrNull()?.Text = text;

    public void SetGrowthProgress(float value) => animalGrowthSlider.OrNull()?.Value = value;

    public void SetClubPoints(string text) => clubPointsText.OrNull()?.Text = text;

    /// <summary>
    /// Changes colours only, of the background and the text together. The number itself comes from
    /// SetClubPoints, so the two can be called in either order.
    /// </summary>
    public void SetClubPointsAvailability(bool available)
    {
        clubPointsBg.OrNull()?.Color = available ? clubPointsColor : clubPointsDisabledColor;
        clubPointsText.OrNull()?.Color = available ? clubPointsTextColor : clubPointsTextDisabledColor;
    }

    public void FillHappinessMeter(int level)
    {
        // The level is an index into the icons. With three icons, level 1 shows the second and
        // hides the others, and a level outside the array, such as -1 or 3, hides all three.
        for (var i = 0; i < happinesIconObjs.Length; i++)
            happinesIconObjs[i].SetActive(i == level);
    }

    public void SetHappinessSlider(float value) => happinessSlider.OrNull()?.Value = value;

    /// <summary>
    /// The growth slider and the ready-to-release object take opposite states here, so switching
    /// one of them elsewhere could show both or neither.
    /// </summary>
    public void SetProgressBar(bool active)
    {
        animalGrowthSlider.OrNull()?.GameObject.SetActive(active);
        animalReadyToRelease.OrNull()?.SetActive(!active);
    }

    /// <summary>
    /// Swaps the sprite and leaves Interactable alone, so a click still reaches OnReturnToWild
    /// while the inactive sprite shows. The feed button differs: it is truly switched on and off.
    /// </summary>
    public void SetReturnToWild(bool active) => returnToWildBtn.OrNull()?.GetComponent<Image>()?.Sprite = active ? activeSprite : inActiveSprite;

    public void SetGenderIcon(bool male) => genderImage.OrNull()?.Sprite = male ? maleIconSprite : femaleIconSprite;

    /// <summary>
    /// The popup is put under this view's parent, as a sibling, so hiding or destroying this view
    /// does not by itself take the popup along.
    /// </summary>
    public AnimalReturnPopupView CreateReturnPopupView() => Instantiate(returnPopupTemplate!, Transform.Parent).Place();

    public void ShowHappinessInfoBubble(string title, string desc)
    {
        ShowInfo(happinessMeterLocator, title, desc);
        infoBubbleClubIcon.OrNull()?.SetActive(false);
    }

    public void ShowReadyToReleaseInfoBubble(string title, string desc) => ShowInfo(readyToReleaseBtnLocator, title, desc);

    /// <summary>
    /// Uses a bubble of its own with a description and no title, where happiness and release share
    /// infoBubble.
    /// </summary>
    public void ShowClubPointsInfoBubble(string desc)
    {
        clubInfoDesc.OrNull()?.Text = desc;
        ShowBubble(clubInfoBubble, clubPointsLocator);
    }

    public void SetFeedButtonText(string text) => feedBtnText.OrNull()?.Text = text;

    public void EnableFeedButton() => feedBtn.OrNull()?.Interactable = true;

    public void DisableFeedButton() => feedBtn.OrNull()?.Interactable = false;

    public void PlayAnimation(string state) => AnimatorHelper.PlayAnimation(animator, state);

    /// <summary>
    /// The blank test comes first, so null, empty and all-space names are refused before the bad
    /// word check, which therefore gets only real text.
    /// </summary>
    public bool ValidateName(string? name) => !string.IsNullOrWhiteSpace(name) && !BadWordManager.Contains(name);

    protected override void OnCreated()
    {
        // Without a name field there is nothing to rename, so no handlers are attached and the
        // rest of the view works as usual.
        if (!animalNameText.Exists())
            return;
        // Both handlers read the Controller property when the event fires, not now, so attaching
        // them does not create the controller.
        animalNameText.Focused += _ => Controller.OnSelectEditName();
        animalNameText.EditEnded += (name, _) => Controller.OnFinishEditName(name);
    }

    /// <summary>
    /// Creates the controller if nothing has done so yet, so OnViewEnabled can reach it before Init
    /// has handed over a model.
    /// </summary>
    protected override void OnEnabled() => Controller.OnViewEnabled();

    protected override void OnDisabled() => Controller.OnViewDisabled();

    protected override void OnDestroyed()
    {
        // Reads the field and not the property: a view whose controller was never made must not
        // create one just to leave it.
        _controller?.Leave();
        _controller = null;
    }

    /// <summary>
    /// Writes the texts while the shared bubble may still show an earlier message, then has
    /// ShowBubble move it to its new place.
    /// </summary>
    private void ShowInfo(Transform? place, string title, string desc)
    {
        infoTitle.OrNull()?.Text = title;
        infoDesc.OrNull()?.Text = desc;
        ShowBubble(infoBubble, place);
    }

    /// <summary>One at a time: their places are close together.</summary>
    private void ShowBubble(GameObject? bubble, Transform? place)
    {
        // Both are hidden first, including the one about to be shown, so the order of earlier
        // calls does not matter.
        infoBubble.OrNull()?.SetActive(false);
        clubInfoBubble.OrNull()?.SetActive(false);
        // With false the bubble keeps its local position, so it sits at the same offset from
        // whichever locator it is moved to.
        bubble.OrNull()?.Transform.SetParent(place, false);
        bubble.OrNull()?.SetActive(true);
    }
}
