namespace Server;

/// <summary>On the first day of each holiday everybody gets a gift, on the map, once.</summary>
public sealed class HolidayGift : Happening
{
    /// <summary>They begin on the days on which the islands dress up. Each has its picture on the hub's quay, and its texts.</summary>
    private static readonly (string Name, int Month, int Day, string Gift)[] Holidays =
    [
        ("valentine", 2, 12, "rw_wild_2"), ("patrick", 3, 14, "rw_coins_2000"), ("thanksgiving", 11, 20, "rw_ticket_2"), ("christmas", 12, 15, "rw_GoldBox"),
    ];

    public override string Kind => "holidaygift";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) =>
        from day in Enum.GetValues<DayOfWeek>()
        where Holidays.Any(one => IsOn(one, week.At(day)))
        select Days(week, day, day);

    /// <summary>Before all offers, and until it is taken.</summary>
    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var id = occasion.Id;
        var (name, _, _, gift) = Array.Find(Holidays, one => IsOn(one, occasion.Start));
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, goal = "gift", triggers = new[] { "ISLAND_MAP_LOAD", "END_OF_WORLD_MAP_LOAD" }, priority = 9, maxButtonClicks = 1,
            validFrom = occasion.StartText, validTo = occasion.EndText, levelTriggerConditions = new[] { new { minLevel = 14 } }, popupType = "ANNOUNCEMENT", popupId = id,
        });
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id, templateId = "EVENT_BEGINS", title = $"holiday_{name}_title", content = "holiday_gift", bgImgUrl = $"content:hub/quay-{name}",
            callForActionText = "collect", rewardId = gift, timerEndDate = occasion.EndText, isShowTitle = true, isShowContent = true, isShowButton = true,
            isHideExitButton = true,
        });
    }

    private static bool IsOn((string Name, int Month, int Day, string Gift) holiday, DateTimeOffset time) =>
        Week.ToPacific(time) is var day && (day.Month, day.Day) == (holiday.Month, holiday.Day);
}
