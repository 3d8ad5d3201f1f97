using System.Globalization;
using static GameStateMachine;

/// <summary>What the boats of wins in a row have in common: when they end, and the way to the next level.</summary>
public abstract class StreakCardController<ViewType>(
    IAnnouncementCfgCollection announcements, IEventHubMessenger messenger, IEventHubFeatureConfig hubConfig, IStreakEventSyncService streak, IDIPSCfg dips,
    IEventHubTicker ticker, ITimeUtils timeUtils, IEventHubAnalytics analytics, IGameStateMachine gameStateMachine, ITextWrapper texts, ITimerTextUtils timerTexts,
    ILorvaneApp app, IZuvsTreasure zuvsTreasure, IEventHubMainController mainScreen, IEndOfWorldManager endOfWorldManager)
    : HubOptInCardController<ViewType>(announcements, messenger, hubConfig, dips, ticker, timeUtils, texts, timerTexts, app) where ViewType : class, IHubOptInCardView
{
    protected readonly IEventHubAnalytics hubAnalytics = analytics;
    protected readonly IEventHubMainController hubScreen = mainScreen;

    protected State GameState => gameStateMachine.GetState();

    /// <summary>For an invitation that is gone.</summary>
    protected abstract string NoInvitationError { get; }

    protected override void UpdateButtons()
    {
    }

    protected override string GetTimerText()
    {
        if (string.IsNullOrEmpty(streak.GetCurrentEventEndTime))
            return IsExpired ? EXPIRED_TEXT_KEY : "";
        return streak.GetDynamicExpirationDuration < 1
            ? timerTextUtils.GetTimerText(streak.GetCurrentEventEndTime, EXPIRED_TEXT_KEY)
            : timerTextUtils.GetTimerTextForTimeZone(streak.GetCurrentEventEndTime, TimeUtils.DefaultTimeZone.UTC);
    }

    protected void ReportShown()
    {
        if (inOptInAnnouncementMode)
            hubAnalytics.SendUiAnnouncementShowAnaltyic(GameState, campaignId);
        else
            hubAnalytics.SendUiCardShowAnalytic(GameState, streak.GetCurrentStreakEvent());
    }

    protected string GetEndTime(IOptInConfig config, int hours)
    {
        if (hours >= 1)
            return CurrentTime.Now().AddHours(hours).ToString(CultureInfo.InvariantCulture);
        if (announcementCollection.GetAnnouncementCfgById(config.InvitationCampaignId) is { } invitation)
            return invitation.timerEndDate;
        HOKU.Error(NoInvitationError, HOKU.Topic.EVENT_HUB, config.Id);
        return "";
    }

    protected virtual void NavigateToLatestUnlockedLevelOnPlay()
    {
        var next = lorvaneApp.GetFirstUnbeatenTrackAndLevel();
        if (endOfWorldManager.CanAccessEndOfWorld())
        {
            hubScreen.ExitScreen(HubExits.ToEndOfWorld);
            endOfWorldManager.ShowMainViewEnteringNextLevel(EndOfWorldShowViewSource.EventCenter);
        }
        else if (zuvsTreasure.IsZuvOnNode(next))
        {
            zuvsTreasure.NavigateToZuvTreasureIsland(false, true);
            hubScreen.ExitScreen("zuv");
        }
        else
        {
            lorvaneApp.SetLevelToBeLoaded(next.trackId, next.level, true, false, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
        }
        eventHubMessenger.SendAboutToChangeHubVisibilityMessage(false);
        hubAnalytics.SendUiCardGoButtonClickedAnalytic(GameState, streak.GetCurrentStreakEvent());
    }
}
