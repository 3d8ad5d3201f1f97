using static EventHubIconManager.IconType;

/// <summary>Finds the icon of an event: a picture of the game's own, or an address.</summary>
public interface IEventHubIconManager
{
    void GetEventIcon(ICardCreationEntry? entry, out Sprite? sprite, out string? url, out EventHubIconManager.IconType type);

    void GetEventIcon(IOptInConfig? config, out Sprite? sprite, out string? url, out EventHubIconManager.IconType type);

    void GetEventIcon(string? goalId, out Sprite? sprite, out string? url, out EventHubIconManager.IconType type);
}

public sealed class EventHubIconManager(IDIPSCfg dipsCfg, IEventHubFeatureConfig featureConfig, IGoalDataDB goalDataDB,
    IScavengerHuntV2ImageService scavengerHuntV2ImageService, IPregameEventIconCfgDb pregameEventIconCfgDb) : IEventHubIconManager
{
    public enum IconType
    {
        None = 0,
        BasicIcon = 1,
        ScavengerHuntIcon = 2,
    }

    public void GetEventIcon(ICardCreationEntry? entry, out Sprite? sprite, out string? url, out IconType type) =>
        (sprite, url, type) = ForEntry(entry);

    public void GetEventIcon(IOptInConfig? config, out Sprite? sprite, out string? url, out IconType type) =>
        (sprite, url, type) = ForOptIn(config);

    public void GetEventIcon(string? goalId, out Sprite? sprite, out string? url, out IconType type) => (sprite, url, type) = ForGoal(goalId);

    private Icon ForEntry(ICardCreationEntry? entry)
    {
        if (entry == null)
            return default;
        if (pregameEventIconCfgDb.GetSprite(entry.CardType) is { } own)
            return new Icon(own, null, BasicIcon);
        if (entry.HasOptInConfig())
            return ForOptIn(entry.OptInConfig);
        if (entry.UsesQuestSnapshot())
            return ForGoal(entry.GoalId);
        HOKU.Error("GetEventIcon does not support CardType", HOKU.Topic.EVENT_HUB, entry.CardType.ToString());
        return default;
    }

    private Icon ForOptIn(IOptInConfig? config) => config switch
    {
        null => default,
        ISequentialEventHubConfig steps => ByAddress(steps.IconImageUrl),
        IDozodUVezEventHubConfig streak => ByAddress(streak.IconImageUrl),
        IBaseBingoEventHubConfig bingo => ByAddress(bingo.IconImageUrl),
        IPowerStreakEventHubConfig streak => ByAddress(streak.IconImageUrl),
        IChainedEventV2Config chain => ByAddress(chain.BadgeIconImageUrl),
        _ => dipsCfg.GetCampaignByID(config.InvitationCampaignId) is { } campaign
            ? ForAnnouncement(AnnouncementCfgCollection.Inst?.GetAnnouncementCfgById(campaign.campaignId))
            : default,
    };

    /// <summary>Where several quests can be chosen, the icon that they have in common.</summary>
    private Icon ForAnnouncement(AnnouncementCfg? announcement)
    {
        if (announcement == null)
            return default;
        if (announcement.btnCommand != "")
            return ForGoal(AnnouncementCfg.GetGoalIdFromButtonCommand(announcement.btnCommand));
        Icon[] icons =
        [
            .. announcement.GetAnncButtonCfgs().Where(static button => button != null)
                .Select(button => ForGoal(AnnouncementCfg.GetGoalIdFromButtonCommand(button!.btnActionCommand))),
        ];
        return icons.Length > 0 && icons.All(icon => icon == icons[0]) ? icons[0] : default;
    }

    private Icon ForGoal(string? goalId)
    {
        if (string.IsNullOrEmpty(goalId))
            return default;
        var steps = featureConfig.GetSequentialEventOptInConfigs(EventConfigFilter.OnlyNonIntroEvents).Find(config => config.Id == goalId)
            ?? featureConfig.FindSequentialEventConfigContainingGoalId(goalId);
        if (steps != null)
            return ByAddress(steps.IconImageUrl);
        if (goalDataDB.TryGetSpecialEventGoal(goalId) is not { } goal)
            return default;
        if (pregameEventIconCfgDb.GetSprite(goal) is { } own)
            return new Icon(own, null, BasicIcon);
        if (pregameEventIconCfgDb.GetSprite(goal.GetProgressType()) is { } counted)
            return new Icon(counted, null, ScavengerHuntIcon);
        if (goal.HasScavengerHuntTarget())
            return new Icon(null, scavengerHuntV2ImageService.GetIconUrl(goal.GetScavengerHuntTarget()), ScavengerHuntIcon);
        HOKU.Error("Unable to find an iconSprite or iconUrl for specialEventData with questCategory = info1, progressType = info2", HOKU.Topic.EVENT_HUB,
            $"{((IGoalSpecialEventData)goal).QuestCategory}", $"{goal.GetProgressType()}");
        return default;
    }

    private static Icon ByAddress(string url) => new(null, url, BasicIcon);

    private readonly record struct Icon(Sprite? Sprite, string? Url, IconType Type);
}
