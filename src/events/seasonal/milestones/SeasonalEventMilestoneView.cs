using static SeasonalEventMilestoneDifficulty;

public interface ISeasonalEventMilestoneView : IMonobehaviorView
{
    event Action<ISeasonalEventMilestoneConfig, int, int> ViewInited;

    event Action ViewClicked;

    void SetMilestoneNumberLabel(string text);

    void TurnOnCompletedIndicator();

    void TriggerChestInfoBubble(string giftBoxId);

    void TriggerInfoBubble(string text);

    void SetHelpObjectVisibility(bool isVisible);

    void SetButtonInteractable(bool isInteractable);

    void SetTeethAnimation(string stateName);

    void SetDifficulty(SeasonalEventMilestoneDifficulty difficulty, bool isLocked);

    void UpdateRewardSprite(string rewardId, RewardMaterialSetting materialSetting);
}

/// <summary>A milestone: who guards it, what it gives, and how hard it is.</summary>
public class SeasonalEventMilestoneView : MonobehaviorView, ISeasonalEventMilestoneView
{
    public static readonly Color LABEL_GREY = Color.FromHex("ABABAB");
    public static readonly Color LABEL_BLUE = Color.FromHex("28BAD1");
    public static readonly Color LABEL_GREEN = Color.FromHex("88D128");
    public static readonly Color LABEL_ORANGE = Color.FromHex("F1A555");
    public static readonly Color LABEL_RED = Color.FromHex("D93843");

    private static readonly Dictionary<SeasonalEventMilestoneDifficulty, (string Key, Color Color)> Difficulties = new()
    {
        [EASY] = ("seasonal_event_difficulty_easy", LABEL_BLUE),
        [NORMAL] = ("seasonal_event_difficulty_medium", LABEL_GREEN),
        [HARD] = ("seasonal_event_difficulty_hard", LABEL_ORANGE),
        [EXTREME] = ("seasonal_event_difficulty_extreme", LABEL_RED),
    };

    public Label? MilestoneIndexLabel;
    public GameObject? CompletedIndicator;
    public Label? DifficultyLabel;
    public GameObject? HelpIconObject;
    public Animator? TeethAnimator;

    private Color _difficultyColor;

    public event Action<ISeasonalEventMilestoneConfig, int, int> ViewInited = static (_, _, _) => { };

    public event Action ViewClicked = static () => { };

    public void Init(ISeasonalEventMilestoneConfig milestoneConfig, int milestoneIndex, int precedingFreeMilestoneCount)
    {
        RegisterControllerSafelyOnce();
        ViewInited(milestoneConfig, milestoneIndex, precedingFreeMilestoneCount);
    }

    public void SetMilestoneNumberLabel(string text) => MilestoneIndexLabel.OrNull()?.Text = text;

    public void TurnOnCompletedIndicator() => CompletedIndicator.OrNull()?.SetActive(true);

    public void TriggerChestInfoBubble(string giftBoxId) => GetComponent<InfoChestBubbleUICaller>()?.SetGiftBoxAndShowBubble(giftBoxId);

    public void TriggerInfoBubble(string text) => GetComponent<InfoBubbleUICaller>()?.ShowBubbleInfoWithText(text);

    public void SetHelpObjectVisibility(bool isVisible) => HelpIconObject.OrNull()?.SetActive(isVisible);

    public void SetButtonInteractable(bool isInteractable) => GameObject.GetComponentInParent<BetterButton>(true)?.Interactable = isInteractable;

    public void SetTeethAnimation(string stateName) => TeethAnimator.OrNull()?.Play(stateName);

    public void SetDifficulty(SeasonalEventMilestoneDifficulty difficulty, bool isLocked)
    {
        if (!DifficultyLabel.Exists())
            return;
        var isNamed = Difficulties.TryGetValue(difficulty, out var look);
        if (isNamed)
            _difficultyColor = look.Color;
        DifficultyLabel.Text = isNamed ? Text.Inst.TranslateIfContains(look.Key) : "";
        DifficultyLabel.Color = isLocked ? LABEL_GREY : _difficultyColor;
    }

    public void UpdateRewardSprite(string rewardId, RewardMaterialSetting materialSetting) =>
        GameObject.GetComponentInChildren<SingleRewardView>(true)?.UpdateSprite(rewardId, materialSetting);

    /// <summary>Wired to the milestone's button.</summary>
    public void OnClicked() => ViewClicked();

    /// <summary>Waits for its milestone.</summary>
    protected override void OnCreated()
    {
    }

    protected override void RegisterController() => Services.Of<IViewManager>().RegisterView(this);
}
