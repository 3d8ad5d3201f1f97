using System.Globalization;
using ExCardType = CardGlobals.ExCardType;

public interface ICardBackSelectorCardView : INonGoalCardView
{
    void SetTextOnButton(int buttonIndex, string text);

    void SetButtonEnabledState(int buttonIndex, bool isInteractable);

    void SetButtonHighlight(int buttonIndex, bool isHighlighted);

    void SetCardBack(int buttonIndex, ExCardType type);

    event Action<int>? SelectButtonClicked;
}

/// <summary>Three card backs to choose from. Their lists stand in the order of the buttons.</summary>
public class CardBackSelectorCardView : NonGoalCardView, ICardBackSelectorCardView
{
    public Label[] ButtonTexts = [];
    public BetterButton[] Buttons = [];
    public GameObject[] ButtonHighlights = [];
    public Image[] CardBacks = [];

    public event Action<int>? SelectButtonClicked;

    /// <summary>Wired to the buttons, with 0, 1 or 2.</summary>
    public void CardBackSelectionClicked(int buttonIndex) => SelectButtonClicked?.Invoke(buttonIndex);

    public void SetTextOnButton(int buttonIndex, string text) => ButtonTexts.ElementAtOrDefault(buttonIndex)?.Text = text;

    public void SetButtonEnabledState(int buttonIndex, bool isInteractable) => Buttons.ElementAtOrDefault(buttonIndex)?.Interactable = isInteractable;

    public void SetButtonHighlight(int buttonIndex, bool isHighlighted) => ButtonHighlights.ElementAtOrDefault(buttonIndex)?.SetActive(isHighlighted);

    /// <summary>The card backs are the picture.</summary>
    public override void UpdateProgressImage(string imageUrl)
    {
    }

    public void SetCardBack(int buttonIndex, ExCardType type) =>
        CardBacks.ElementAtOrDefault(buttonIndex)?.Sprite = LorvaneGlobals.Inst?.cardGlobals?.GetCardTypeData(type).backMaterial?.Picture;
}

public sealed class CardBackSelectorCardController(IAnnouncementCfgCollection announcementCollection, IEventHubMessenger eventHubMessenger,
    IEventHubFeatureConfig hubFeatureConfig, IDIPSCfg dipsCfg, IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics,
    IGameStateMachine gameStateMachine, ITextWrapper allText, ITimerTextUtils timerTextUtils, ILorvaneApp lorvaneApp,
    CardBackSelectorCardButtonController buttonController)
    : NonGoalEventCardController<ICardBackSelectorCardView>(announcementCollection, eventHubMessenger, hubFeatureConfig, dipsCfg, ticker, timeUtils, analytics,
        gameStateMachine, allText, timerTextUtils, lorvaneApp, buttonController)
{
    public override string AnalyticId => "card_back_selector";

    protected override void SetEndDate() => endDate = hubFeatureConfig.GetCardBackSelectorConfig()?.GetEndDate(timeUtils);

    protected override string GetCardImageUrl() => hubFeatureConfig.GetCardBackSelectorConfig()?.ImageUrl ?? "";
}

public sealed class CardBackSelectorCardButtonController(ILorvaneApp lorvaneApp, IGameStateMachine gameStateMachine,
    IEventHubProgressController progressScreen, IEventHubAnalytics eventHubAnalytics, IEventHubMessenger hubMessenger, IProgressionRide progressionRide,
    IEventHubFeatureConfig eventHubFeatureConfig, IEventHubMainController mainScreen, IZuvsTreasure zuvsTreasure, ICardBackManager cardBackManager,
    ITextWrapper text, ICosmeticsSyncNamespace cosmetics, ITimeUtils timeUtils, IEndOfWorldManager endOfWorldManager)
    : NonGoalEventCardButtonController<ICardBackSelectorCardView>(lorvaneApp, gameStateMachine, progressScreen, eventHubAnalytics, hubMessenger, progressionRide,
        eventHubFeatureConfig, mainScreen, zuvsTreasure, endOfWorldManager)
{
    private const string SELECTED_TEXT_KEY = "card_backs_selected";
    private const string SELECT_TEXT_KEY = "card_backs_select";

    private ExCardType[] Options => eventHubFeatureConfig.GetCardBackSelectorConfig() is { } selector
        ? [selector.OptionOneType, selector.OptionTwoType, selector.OptionThreeType]
        : [];

    public override void Update()
    {
        // An event that has ended says so before its card is ready.
        if (!inited)
            return;
        base.Update();
        var (current, options) = (cardBackManager.GetCurrentCardBackTextureType(), Options);
        for (var i = 0; i < options.Length; i++)
        {
            var isChosen = options[i] == current;
            view.SetCardBack(i, options[i]);
            view.SetTextOnButton(i, text.GetText(isChosen ? SELECTED_TEXT_KEY : SELECT_TEXT_KEY));
            view.SetButtonEnabledState(i, !isChosen);
            view.SetButtonHighlight(i, isChosen);
        }
    }

    protected override void OnInit() => view.SelectButtonClicked += Select;

    protected override void OnViewDestroyed() => view.SelectButtonClicked -= Select;

    protected override bool ShouldShowGoButton() => false;

    protected override void OnGoButtonClicked()
    {
    }

    protected override void OnCollectClicked()
    {
    }

    private void Select(int buttonIndex)
    {
        if (eventHubFeatureConfig.GetCardBackSelectorConfig() is not { } selector)
            return;
        cosmetics.TempSelectedCardBackType = Options[buttonIndex];
        cosmetics.TempSelectedCardBackExpirationAsString = selector.GetEndDate(timeUtils).ToString("G", CultureInfo.InvariantCulture);
        cosmetics.FlushData();
        eventHubAnalytics.SendUiCardBackSelected(gameStateMachine.GetState(), Options[buttonIndex], buttonIndex, selector.Id);
        Update();
    }
}
