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

    /// <summary>Behind gifts. Who looks in once a day would see only offers until all is over.</summary>
    private const int BeforeOffers = 15;

    /// <summary>Runs something that the game registers as a service.</summary>
    public static string Service(string name) => $"ServiceLocator.Locator.Inst.GetRequiredService<{name}>()";

    public void Tell(Occasion occasion, Sheet sheet)
    {
        var id = $"{Group}-{occasion.Id}";
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, campaignGroup = Group, goal = Group, triggers = new[] { "ISLAND_MAP_LOAD", "END_OF_WORLD_MAP_LOAD" }, maxNumActivations = 1,
            priority = BeforeOffers + (occasion.End - occasion.Start).Days, validFrom = occasion.StartText, validTo = occasion.EndText,
            levelTriggerConditions = new[] { new { minLevel = FromLevel } }, customEligibilityCodeCheck = Condition, popupType = "ANNOUNCEMENT", popupId = id,
        });
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id, templateId = "EVENT_BEGINS", title = Title, content = Words, bgImgUrl = $"content:{Picture}", callForActionText = "news_way", btnCommand = Way,
            timerEndDate = occasion.EndText, isShowTitle = true, isShowContent = true, isShowButton = true, isShowTimer = true,
        });
    }
}
