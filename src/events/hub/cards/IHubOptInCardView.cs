/// <summary>The card of an event: first an invitation, then progress.</summary>
public interface IHubOptInCardView : IHubCardBaseView
{
    event Action<IEventQuestHubConfig, IEventHubBaseView>? EventInProgressInited;

    event Action<IOptInConfig, IEventHubBaseView>? OptInInited;

    event Action<IOptInConfig>? ChainedEventAutoOptinInited;

    event Action? InfoButtonClicked;

    event Action? GoButtonClicked;

    event Action? DismissButtonClicked;

    event Action? CollectButtonClicked;

    event Action? CardDismissed;

    /// <summary>Something is there to be collected, whether the card stands in the middle or not.</summary>
    bool HasPrize { get; }

    /// <summary>It shows what has become of it, and keeps the middle for that.</summary>
    bool IsCelebrating { get; }

    void SetEventInProgressImageObjectVisible(bool isVisible);

    /// <param name="isFromController">The card only changes its face.</param>
    void InitEventInProgress(IEventQuestHubConfig config, IEventHubBaseView eventHubBaseView, bool isFromController);

    void UpdateProgressImage(string imageUrl);

    void SetQuestChainBadgeVisibility(bool isVis);

    void UpdateQuestChain(string questChain, string imageUrl);

    bool IsInQuestChain(string questChain);

    void DestroyAnnouncement();

    void InitOptInForEvent(IOptInConfig config, IEventHubBaseView eventHubBaseView);

    void InitAutoOptInForChainedEvent(IOptInConfig config);

    void SetInfoButtonVisibility(bool isVisible);

    void SetGoButtonVisibility(bool isVisible);

    void SetDismissButtonVisibility(bool isVisible);

    void SetCollectButtonVisibility(bool isVisible);

    void SetContinueButtonVisibility(bool isVisible);

    void SetTimerText(string text);

    void PlayTransitionAnimation();

    /// <summary>The card goes for good.</summary>
    void Dismiss();

    void SetButtonGroupActive(bool isVisible);

    void TurnOnEventInProgressFx();

    void CenterOnCard();

    void ShowInfoBubble(string text);

    void ShowJoinClubUI();

    void ShowRefreshTributesDialog();

    void ShowChainedEventBadge(string imgUrl, (float X, float Y)? badgePositionTuple);

    IHubDipsAnnouncement? CreateAnnouncementObject();
}
