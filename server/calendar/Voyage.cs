namespace Server;

/// <summary>In every fourth week the quests of three events make up a voyage: each wears its compass, and who has done them all is given a chest.</summary>
public sealed class Voyage : Happening
{
    private const string KindName = "voyage";
    private const int Stops = 3;

    public override string Kind => KindName;

    /// <summary>The chain that an event's quests belong to; none in other weeks.</summary>
    internal static string Of(Occasion occasion) => EventCalendar.Running(KindName, occasion.Start)?.Id ?? "";

    /// <summary>The last quest can be done in the last minute, and the chest be taken on the days after it.</summary>
    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'B' ? [Days(week, DayOfWeek.Monday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        // By this word the game shows it to beginners, too.
        var (id, end) = ("gift-" + occasion.Id, Week.Text(occasion.End.AddDays(Stops)));
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, goal = "gift", triggers = new[] { "ISLAND_MAP_LOAD", "END_OF_WORLD_MAP_LOAD", "EVENT_CENTER_MAIN_UI_CLOSE" },
            priority = 10, maxButtonClicks = 1, validFrom = occasion.StartText, validTo = end,
            customEligibilityCodeCheck = $"QuestChainTracker.GetScoreForLiveops(\"{occasion.Id}\") >= {Stops}",
            popupType = "ANNOUNCEMENT", popupId = id,
        });
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id, templateId = "EVENT_BEGINS", title = "voyage_title", content = "voyage_done", bgImgUrl = "content:hub/voyage", callForActionText = "collect",
            rewardId = "rw_GoldBox", timerEndDate = end, isShowTitle = true, isShowContent = true, isShowButton = true, isHideExitButton = true,
        });
    }
}
