public interface IEventHubQuestInfoBubbleView
{
    void GoToClubScreen();

    void HideBubble();

    void ShowBubble();

    void InitForStarBonus();

    void GoToPlayerProfilePage();

    /// <summary>From the club's home the way leads over the map.</summary>
    void LeaveClubHome(Action next);

    bool HasButtonOnBubbleBeenClicked();
}

/// <summary>A bubble beside a quest, with the button that leads to where it is done.</summary>
public class EventHubQuestInfoBubbleView : Component, IEventHubQuestInfoBubbleView
{
    public Animator? BubbleButtonAnimator;

    public EventHubQuestInfoBubbleController? Controller { get; private set; }

    public void Init(IQuestDisplaySnapshot? snapshot, IEventHubQuestListItemController? listItem)
    {
        Controller ??= new EventHubQuestInfoBubbleController(this, listItem, Services.Of<IZuvsTreasure>(), Services.Of<IEventHubMainController>(),
            Services.Of<IEventHubMessenger>(), Services.Of<ILorvaneApp>(), Services.Of<IEventHubAnalytics>(), Services.Of<IEndOfWorldManager>(),
            LorvaneOnboardingConfig.Inst, Services.Of<IGameStateMachine>(), new EventHubQuestCfgDbWrapper(), Services.Of<IClubPerksController>());
        Controller.QuestSnapshot = snapshot;
        Controller.ViewInited(Services.Of<IEventHubFeatureConfig>());
    }

    public void InitForStarBonus() => Init(null, null);

    public void ShowBubble() => BubbleButtonAnimator.OrNull()?.Play("Show");

    public void HideBubble() => BubbleButtonAnimator.OrNull()?.Play("Hide");

    public void QuestListItemClicked() => Controller?.QuestListItemClicked();

    public void PlayQuestClicked() => Controller?.OnPlayQuestClicked();

    public void GoToClubScreen() => ClubHudButtonController.Inst.OrNull()?.OnClicked();

    public void GoToPlayerProfilePage() => VexoHud.Inst.OrNull()?.OnClickVexoBtn();

    public void LeaveClubHome(Action next) => Services.Of<IClubMainScreenController>().OnQuestPlayClicked(next);

    public bool HasButtonOnBubbleBeenClicked() => TouchedButton.Find() is { } button && button.Transform.IsChildOf(Transform);

    protected override void OnStep() => Controller?.ViewUpdated(Input.AnyDown);
}
