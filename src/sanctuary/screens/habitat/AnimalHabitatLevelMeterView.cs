/*
 * Shows one habitat's name, level and progress, and opens an info popup when tapped. The view
 * holds the widgets and leaves decisions to its AnimalHabitatLevelMeterController, which receives
 * the view itself and works it through IAnimalHabitatLevelMeterView. Init passes on the map and
 * the habitat type; enabling, disabling and clicks are handed straight to the controller. Most
 * widget references are optional, and the setters skip a widget that is missing.
 */
using System.Globalization;

public interface IAnimalHabitatLevelMeterView
{
    void SetHabitatLevel(int level);

    void SetHabitatName(string nameText);

    void SetLevelProgress(float progress);

    /// <summary>Fills before the player's eyes.</summary>
    void SetLevelProgressWithAnim(float progressBefore, float progressAfter, int levelBefore, int levelAfter, Action? done);

    void ToggleButtonInteractable(bool isInteractable);

    void ToggleLevelMeterGlowVisibility(bool isVisible);

    void SetLevelMeterValue(float value);

    void PlayLevelMeterGlowAnimation(string anim);

    void PlayLevelMeterSfx();

    void CreateAndShowHabitatInfoPopup();
}

/// <summary>A habitat's name and level, and how far it is to the next. A tap tells more.</summary>
public class AnimalHabitatLevelMeterView : Component, IAnimalHabitatLevelMeterView
{
    [OptionalReference]
    public BetterButton? button;

    [OptionalReference]
    public AnimalHabitatPopupView? habitatPopupTemplate;

    [OptionalReference]
    public Slider? levelMeter;

    [OptionalReference]
    public Label? habitatName;

    [OptionalReference]
    public Label? habitatLevel;

    [OptionalReference]
    public Animator? levelMeterGlow;

    /// <summary>What celebrations send flying arrives here.</summary>
    [OptionalReference]
    public Transform? particleslevelUpLocator;

    [OptionalReference]
    public AnimalHabitatClubPointBonusView? bonusMeter;

    /// <summary>
    /// Null until Init. It serves as the source of the parent under which the info popup is
    /// created.
    /// </summary>
    private IAnimalHabitatView? _habitatView;

    public Transform? ParticleslevelUpLocator => particleslevelUpLocator;

    /// <summary>
    /// Made on first use and then kept, so it exists whichever comes first: Init, a click or
    /// OnEnabled.
    /// </summary>
    private AnimalHabitatLevelMeterController Controller => field ??= Services.Make<AnimalHabitatLevelMeterController>(this);

    public void Init(string habitatType, IAnimalHabitatMapView? mapView, IAnimalHabitatView? habitatView)
    {
        _habitatView = habitatView;
        bonusMeter.OrNull()?.Init(habitatType);
        Controller.Init(mapView, habitatType);
    }

    /// <summary>Wired to its button.</summary>
    public void OnClickLevelMeter() => Controller.OnClicked();

    public void SetHabitatLevel(int level) => habitatLevel.OrNull()?.Text = level.ToString(CultureInfo.InvariantCulture);

    public void SetHabitatName(string nameText) => habitatName.OrNull()?.Text = nameText;

    /// <summary>
    /// Jumps to the value at once. SetLevelProgressWithAnim is the way that goes through the
    /// controller and takes a callback.
    /// </summary>
    public void SetLevelProgress(float progress) => SetLevelMeterValue(progress);

    public void SetLevelProgressWithAnim(float progressBefore, float progressAfter, int levelBefore, int levelAfter, Action? done) =>
        Controller.SetLevelProgressWithAnim(progressBefore, progressAfter, levelBefore, levelAfter, done);

    public void ToggleButtonInteractable(bool isInteractable) => button.OrNull()?.Interactable = isInteractable;

    public void ToggleLevelMeterGlowVisibility(bool isVisible) => levelMeterGlow.OrNull()?.GameObject.SetActive(isVisible);

    /// <summary>
    /// The value goes to the slider as given, with no clamping here.
    /// </summary>
    public void SetLevelMeterValue(float value) => levelMeter.OrNull()?.Value = value;

    public void PlayLevelMeterGlowAnimation(string anim) => AnimatorHelper.PlayAnimation(levelMeterGlow, anim);

    /// <summary>
    /// Stays silent when there is no jukebox at the moment.
    /// </summary>
    public void PlayLevelMeterSfx() => Jukebox.InstNoCreate?.PlaySFX("sfx_tShrine_levelUp");

    public void CreateAndShowHabitatInfoPopup()
    {
        // Without a template the popup is null, and the controller is still told so through
        // InitPopupView.
        var popup = habitatPopupTemplate.Exists() ? Instantiate(habitatPopupTemplate, _habitatView?.PopupWindowRoot) : null;
        // Puts the popup at its parent's origin in full size, whatever offset or scale the
        // template was saved with.
        if (popup != null)
            (popup.Transform.LocalPosition, popup.Transform.LocalScale) = (Vector3.zero, Vector3.one);
        Controller.InitPopupView(popup);
    }

    protected override void OnEnabled() => Controller.OnViewEnable();

    protected override void OnDisabled() => Controller.OnViewDisable();
}
