namespace Server;

/// <summary>On the last weekend of the seasonal event its levels can be played for up to three entries, each of which brings its points.</summary>
public sealed class Stakes : Happening
{
    public override string Kind => "stakes";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'C' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var id = occasion.Id;
        sheet.Add("betUpEventDBV1", "events[id]",
            new { id, multiplierTierId = "stakes", dipsCampaignId = id, startDateTime = occasion.StartText, endDateTime = occasion.EndText });
        // No trigger: it shows when asked.
        sheet.Add("dipsCfg", "campaigns[campaignId]", new { campaignId = id, validFrom = occasion.StartText, validTo = occasion.EndText, popupType = "ANNOUNCEMENT", popupId = id });
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id, title = "betup_title", content = "betup_words", callForActionText = "tip_ok", btnCommand = "true", timerEndDate = occasion.EndText, isShowTitle = true, isShowContent = true, isShowTimer = true,
        });
    }
}
