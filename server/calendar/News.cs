namespace Server;

/// <summary>Tells players once that something has begun which lies outside the event hub, and leads there.</summary>
/// <param name="Title">Its name, a text's key like <paramref name="Words"/>.</param>
/// <param name="Picture">As in templates.</param>
/// <param name="Way">What the button runs.</param>
/// <param name="Condition">What must hold besides the level.</param>
internal sealed record News(string Title, string Words, string Picture, int FromLevel, string Way, string Condition = "")
{
    /// <summary>Before it, no messages open by themselves.</summary>
    public const int FirstLevel = 38;

    /// <summary>To the level that an event multiplies.</summary>
    public const string ToNextLevel = "MultiplierEventAnnouncementCardButtonController.GoToNextMultiplierEventLevel()";

    /// <summary>For what only members can take part in.</summary>
    public const string InClub = "ClubsCachedDataCenter.Inst.MyClubId != null";

    /// <summary>Whoever returns after days hears of one event a day, those that end first before the others.</summary>
    private const string Group = "news";

    private const int BeforeOffers = 30, AfterOffers = 60;

    /// <summary>Who looks in once a day would see only offers until it is over.</summary>
    private static readonly TimeSpan LastDays = TimeSpan.FromDays(2);

    /// <summary>Runs something that the game registers as a service.</summary>
    public static string Service(string name) => $"ServiceLocator.Locator.Inst.GetRequiredService<{name}>()";

    public void Tell(Occasion occasion, Sheet sheet)
    {
        var (id, late) = ($"{Group}-{occasion.Id}", occasion.End - LastDays);
        if (occasion.Start < late) Tell(occasion, sheet, id, AfterOffers + (occasion.End - occasion.Start).Days, occasion.StartText, Week.Text(late), Condition);
        var isNew = $"DIPSCampaignPlayerData.Inst.GetByCampaignId(\"{id}\") == null";
        Tell(occasion, sheet, id + "-late", BeforeOffers, Week.Text(occasion.Start < late ? late : occasion.Start), occasion.EndText,
            Condition == "" ? isNew : $"{Condition} && {isNew}");
    }

    private void Tell(Occasion occasion, Sheet sheet, string id, int priority, string from, string to, string condition)
    {
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, campaignGroup = Group, goal = Group, triggers = new[] { "ISLAND_MAP_LOAD", "END_OF_WORLD_MAP_LOAD" }, maxNumActivations = 1,
            priority, validFrom = from, validTo = to, levelTriggerConditions = new[] { new { minLevel = FromLevel } }, customEligibilityCodeCheck = condition,
            popupType = "ANNOUNCEMENT", popupId = id,
        });
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id, templateId = "EVENT_BEGINS", title = Title, content = Words, bgImgUrl = $"content:{Picture}", callForActionText = "news_way", btnCommand = Way,
            timerEndDate = occasion.EndText, isShowTitle = true, isShowContent = true, isShowButton = true, isShowTimer = true,
        });
    }
}
