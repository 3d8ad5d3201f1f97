/// <summary>
/// Draws a reward tile and leaves the decisions to a controller that listens to its events.
/// SetReward and UpdateSprite first register the view with the IViewManager, once, and then raise
/// an event; a listener answers through the setters, which write to the picture, the labels and the
/// sanctuary parts. Registration has to come before the event, or the first reward would be
/// announced before the controller could listen. The setters skip a part that is missing, so a
/// screen can leave it out.
/// </summary>
public interface ISingleRewardView : IMonobehaviorView
{
    /// <summary>
    /// This request carries a reward id, where RewardSetForView carries the reward itself.
    /// </summary>
    event Action<string, RewardMaterialSetting>? SpriteNeedsUpdate;

    event Action<IRewardItem?, RewardMaterialSetting>? RewardSetForView;

    event Action<RewardMaterialSetting>? MaterialNeedsUpdate;

    event Action? OnSanctuaryDecoInitFinished;

    void SetReward(IRewardItem? rewardItem, RewardMaterialSetting materialSetting);

    void SetRewardImage(IRewardVisualCfgEntry visualCfg, RewardMaterialSetting setting);

    void SetRewardAmount(string value, RewardMaterialSetting setting);

    void SetRewardName(string name, RewardMaterialSetting setting);

    void DisableNormalRewardObjects();

    void EnablePrizeMatchObjects();

    void SetPrizeMatchMaxValue(string max);

    void UpdateMaterial(RewardMaterialSetting materialSetting);

    void UpdateParticles(bool isOn);

    void ToggleRewardedCheckmark(bool isVisible);

    bool ShouldUseXForNonCoins();

    /// <summary>
    /// Null when the tile has no picture, so callers must test it.
    /// </summary>
    Image? GetRewardImage();

    void SetSanctuaryDecoCellBackground(Sprite? sprite);

    void SetSanctuaryHabitatIcon(Sprite? sprite);

    void SetSanctuaryHabitatXpText(string text);

    /// <summary>
    /// An event can be raised by its own class alone, so outside code announces the end of the
    /// decoration's setup through this.
    /// </summary>
    void InvokeOnSanctuaryDecoInitFinished();

    void ToggleSanctuaryGameObjectsVisibility(bool isVisible);

    void ToggleRewardAmountVisibility(bool isVisible);

    void ToggleRewardImageVisibility(bool isVisible);

    bool ShouldUseCircleDecoCellBackground();
}

/// <summary>A tile with one reward: its picture, its number and its name. Screens leave out the parts that they don't want.</summary>
public class SingleRewardView : MonobehaviorView, ISingleRewardView
{
    /// <summary>A colour that nobody has set.</summary>
    private static readonly Color INVALID_COLOR = new(1, 0, 1, 0);

    [OptionalReference]
    public Image? RewardImage;

    [OptionalReference]
    public Label? RewardNameLabel;
    /// <summary>
    /// Left unset, this and the colours below keep the label's present colour. Set both of a pair
    /// or neither: with the dimmed one alone, a return to normal keeps the dimmed colour.
    /// </summary>
    public Color RewardNameColorNormal = INVALID_COLOR;
    public Color RewardNameColorDimmed = INVALID_COLOR;

    [OptionalReference]
    public Label? RewardValueLabel;
    public Color RewardValueColorNormal = INVALID_COLOR;
    public Color RewardValueColorDimmed = INVALID_COLOR;

    [OptionalReference]
    public Material? RewardValueColorMaterialForNormal;

    [OptionalReference]
    public Material? RewardValueColorMaterialForDimmed;

    [OptionalReference]
    public GameObject? PrizeMatchInfo;

    [OptionalReference]
    public Label? PrizeMatchMaxValue;
    public GameObject[] fx = [];

    [OptionalReference]
    public GameObject? checkmarkRewardedGO;
    /// <summary>
    /// Inverted by ShouldUseXForNonCoins: left at false, that method answers true.
    /// </summary>
    public bool DoNotUseXForNonCoins;
    public GameObject[] sanctuaryGameObjs = [];

    [OptionalReference]
    public Image? habitatIcon;

    [OptionalReference]
    public Label? habitatXpText;

    [OptionalReference]
    public Image? decoCellBackground;
    public bool useCircleDecoCellBackground;

    /// <summary>
    /// The label's gradient as first found. Dimming clears the one on the label, so it is put back
    /// from here.
    /// </summary>
    private CornerColors? gradient;
    private bool _inited;

    public event Action<string, RewardMaterialSetting>? SpriteNeedsUpdate;

    public event Action<IRewardItem?, RewardMaterialSetting>? RewardSetForView;

    public event Action<RewardMaterialSetting>? MaterialNeedsUpdate;

    public event Action? OnSanctuaryDecoInitFinished;

    public void SetReward(IRewardItem? rewardItem, RewardMaterialSetting materialSetting)
    {
        TakeController();
        RewardSetForView?.Invoke(rewardItem, materialSetting);
    }

    public void UpdateSprite(string rewardId, RewardMaterialSetting materialSetting)
    {
        TakeController();
        SpriteNeedsUpdate?.Invoke(rewardId, materialSetting);
    }

    /// <summary>
    /// Doesn't register the view, so before the first SetReward or UpdateSprite it can't reach a
    /// controller that the registration would bring.
    /// </summary>
    public void UpdateMaterial(RewardMaterialSetting materialSetting) => MaterialNeedsUpdate?.Invoke(materialSetting);

    public void SetRewardImage(IRewardVisualCfgEntry visualCfg, RewardMaterialSetting setting)
    {
        if (RewardImage.Exists())
            (RewardImage.Sprite, RewardImage.Material) = (visualCfg.Sprite, visualCfg.GetMaterial(setting));
    }

    public void SetRewardAmount(string value, RewardMaterialSetting setting)
    {
        // Text and colour are written whether or not there is a material for the setting.
        Write(RewardValueLabel, value, setting, RewardValueColorNormal, RewardValueColorDimmed);
        var (isDimmed, material) = (setting == RewardMaterialSetting.Dimmed,
            setting == RewardMaterialSetting.Dimmed ? RewardValueColorMaterialForDimmed : RewardValueColorMaterialForNormal);
        if (!RewardValueLabel.Exists() || !material.Exists())
            return;
        // Read before the line below can clear it. Normal, Dimmed, Normal stores it, sets null and
        // puts it back; starting with Dimmed works too, as the value is saved first.
        gradient ??= RewardValueLabel.Gradient;
        (RewardValueLabel.Material, RewardValueLabel.Gradient) = (material, isDimmed ? null : gradient);
        if (isDimmed && RewardValueLabel.GameObject.GetComponent<TextMaterialOverride>() is { } letters)
            letters.material = material;
    }

    public void SetRewardName(string name, RewardMaterialSetting setting) =>
        Write(RewardNameLabel, name, setting, RewardNameColorNormal, RewardNameColorDimmed);

    /// <summary>
    /// The picture and the number can be brought back by their toggles, the name by no method here.
    /// </summary>
    public void DisableNormalRewardObjects()
    {
        ToggleRewardImageVisibility(false);
        ToggleRewardAmountVisibility(false);
        RewardNameLabel.OrNull()?.GameObject.SetActive(false);
    }

    public void EnablePrizeMatchObjects() => PrizeMatchInfo.OrNull()?.SetActive(true);

    public void SetPrizeMatchMaxValue(string max) => PrizeMatchMaxValue.OrNull()?.Text = max;

    public void UpdateParticles(bool isOn) => SetActive(fx, isOn);

    public void ToggleRewardedCheckmark(bool isVisible) => checkmarkRewardedGO.OrNull()?.SetActive(isVisible);

    public bool ShouldUseXForNonCoins() => !DoNotUseXForNonCoins;

    public bool ShouldUseCircleDecoCellBackground() => useCircleDecoCellBackground;

    public Image? GetRewardImage() => RewardImage;

    public void SetSanctuaryDecoCellBackground(Sprite? sprite) => decoCellBackground.OrNull()?.Sprite = sprite;

    public void SetSanctuaryHabitatIcon(Sprite? sprite) => habitatIcon.OrNull()?.Sprite = sprite;

    public void SetSanctuaryHabitatXpText(string text) => habitatXpText.OrNull()?.Text = text;

    public void InvokeOnSanctuaryDecoInitFinished() => OnSanctuaryDecoInitFinished?.Invoke();

    public void ToggleSanctuaryGameObjectsVisibility(bool isVisible) => SetActive(sanctuaryGameObjs, isVisible);

    public void ToggleRewardAmountVisibility(bool isVisible) => RewardValueLabel.OrNull()?.GameObject.SetActive(isVisible);

    public void ToggleRewardImageVisibility(bool isVisible) => RewardImage.OrNull()?.GameObject.SetActive(isVisible);

    /// <summary>Waits for the first reward.</summary>
    protected override void RegisterController()
    {
    }

    /// <summary>
    /// Skips missing entries, but the array itself must not be null.
    /// </summary>
    private static void SetActive(GameObject[] objects, bool isOn)
    {
        foreach (var one in objects)
            one.OrNull()?.SetActive(isOn);
    }

    private static void Write(Label? label, string text, RewardMaterialSetting setting, Color normal, Color dimmed)
    {
        if (!label.Exists())
            return;
        label.Text = text;
        var color = setting == RewardMaterialSetting.Dimmed ? dimmed : normal;
        // INVALID_COLOR stands for unset, so a colour chosen as exactly (1, 0, 1, 0) is ignored
        // too.
        if (color != INVALID_COLOR)
            label.Color = color;
    }

    private void TakeController()
    {
        if (_inited)
            return;
        // Set before registering, so a call back into this view during the registration doesn't
        // register it twice.
        _inited = true;
        Locator.Inst.GetRequiredService<IViewManager>().RegisterView(this);
    }
}
