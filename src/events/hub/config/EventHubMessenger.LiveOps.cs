/// <summary>What the buttons of announcements call by name.</summary>
public sealed partial class EventHubMessenger
{
    private static bool IsHubShown =>
        Locator.Inst.GetRequiredService<IGameStateMachine>().GetState() is GameStateMachine.State.EventHubMain or GameStateMachine.State.EventHubProgressScreen;

    private static IEventHubMessenger Messenger => Locator.Inst.GetRequiredService<IEventHubMessenger>();

    private static IEventHubFeatureConfig Config => Locator.Inst.GetRequiredService<IEventHubFeatureConfig>();

    public static void TriggerDozodUVezEventFromLiveOps(string eventId)
    {
        if (!IsHubShown)
            OpenHub();
        else
            foreach (var config in Config.GetDozodUVezEventOptInConfigs().Where(one => one.Id == eventId))
                Messenger.SendActivateNewDozodUVezEventMessage(config);
    }

    public static void TriggerPowerStreakEventFromLiveOps(string eventId)
    {
        if (!IsHubShown)
            OpenHub();
        else
            foreach (var config in Config.GetPowerStreakEventOptInConfigs(EventConfigFilter.OnlyNonIntroEvents).Where(one => one.Id == eventId))
                Messenger.SendActivateNewPowerStreakEventMessage(config);
    }

    public static void TriggerBingoEventFromLiveOps(string eventId) => TriggerSpecialChainedEventFromLiveOps();

    public static void TriggerSpecialChainedEventFromLiveOps()
    {
        if (!IsHubShown)
            OpenHub();
    }

    /// <summary>Opens the hub with this event in the middle.</summary>
    public static void ShowEventFromLiveOps(string eventId)
    {
        Locator.Inst.GetRequiredService<IEventHubMainController>().BeginWith(eventId);
        OpenHub();
    }

    /// <summary>Joins the event of a quest.</summary>
    public static void TriggerEventHubQuestFromLiveops(string questId)
    {
        var single = Config.GetEventQuestConfigs(EventConfigFilter.AllEvents).Find(one => one.QuestId == questId)
            ?? Config.GetRankedEventQuestConfigs().Find(one => one.QuestId == questId);
        var found = single != null ? [single] : Config.GetSequentialEventQuestConfigs(EventConfigFilter.AllEvents).FindAll(one => one.QuestId == questId);
        foreach (var config in found)
            Messenger.SendActivateNewEventQuestMessage(new ActivateNewEventQuestEventData { Config = config });
    }

    /// <summary>Asked by the campaigns that invite: an event's quests begin with its id.</summary>
    public static bool HasNotJoined(string eventId) =>
        GoalDataDB.Inst?.specialEventGoals.Any(goal => goal.id.StartsWith(eventId, StringComparison.Ordinal) && GoalSyncNamespace.Inst.GetGoalForId(goal.id) != null) != true;

    private static void OpenHub()
    {
        if (InboxUIController.Inst is { } inbox && inbox.Exists() && inbox.IsShowing())
            inbox.Hide();
        EventHubHudButtonView.LoadAndShowHubFromLiveOps();
    }
}
