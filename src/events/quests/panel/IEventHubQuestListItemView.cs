/// <summary>One quest in the panel. What it shows, its controller decides.</summary>
public interface IEventHubQuestListItemView : IMonobehaviorView
{
    void SetupForCompetitionQuest(QuestDisplaySnapshot snapshot);

    void ActivateProgressCtrl(ProgressMeterController? meter, int target);

    void ActivateProgressCtrl(ProgressMeterController? meter, QuestDisplaySnapshot snapshot, bool offline);

    void Show();

    void ClaimThenShowAsNew(Action refresh);

    void DismissThenShowAsNew(Action refresh);

    void HideAndDestroy();

    void ChangeToState(EventHubQuestListItemState state, QuestDisplaySnapshot? snapshot);

    void SetQuestTitle(string title);

    void SetEventProgressText(string text);

    void SetQuestTypeText(string text);

    void SetTimer(TimeSpan remaining);

    void SetNoMoreQuestsResetTimer(TimeSpan remaining);

    void TurnOffTimer();

    void SetBgColor(Color color);

    void SetBackgroundAndTextForClubQTributes(ClubQuestType type);

    void SetClubIconActive(bool active);

    void SetBubbleButtonActive(bool active);

    void ShowContributingInAnotherClub();

    void HideContributingInAnotherClub();

    void SetClubMemberRequirementText(string text);

    void ShowNoMoreQuestsUI();

    void HideNoMoreQuestsUI();

    void ResetAll();

    void SetRewardImage(Sprite? sprite, Material? material);

    /// <summary>Instead of the reward's image.</summary>
    void SetPortrait(string imageId);

    void SetRewardMultiplier(string text);

    void ShowBoost(QuestDisplaySnapshot? snapshot);

    void CreateAndFlyRewardFx(IInventoryBagView bag, InventoryItemType item);

    void CreateAndFlyCoinFx(Transform? destination);

    void TriggerRewardRisingText(string text);

    event Action<string, IInventoryBagView?, IEventHubQuestPanelView>? OnViewInit;

    event Action? OnClickCTA;

    event Action? OnClickConfirm;

    void SetHighlighterActive(bool active);

    ProgressMeterController? ClubQuestProgressCtrl { get; }

    ProgressMeterController? QuestProgressCtrl { get; }

    EventHubQuestInfoBubbleView? EventHubQuestInfoBubbleView { get; }

    void HideQuestLoadingIndicator();

    void ShowQuestLoadingIndicator();
}
