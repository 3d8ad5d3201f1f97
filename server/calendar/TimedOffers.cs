namespace Server;

/// <summary>One offer at a time. Each has a campaign and an announcement under the id of its days, so that it begins anew when it comes back.</summary>
public abstract class TimedOffer : Happening
{
    private const int FromLevel = 38;

    public override TimeSpan Stays => TimeSpan.FromDays(7);

    /// <summary>What the announcement sells, and in which template.</summary>
    protected abstract object Goods(string id);

    /// <summary>Also the key of its texts.</summary>
    protected abstract string Name { get; }

    /// <summary>What must hold besides, as a script.</summary>
    protected virtual string Condition(Occasion occasion) =>
        $"ServiceLocator.Locator.Inst.GetRequiredService<IDipsCampaignDataService>().HasPurchasedOffer(\"{occasion.Id}\") == false";

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id = occasion.Id, title = $"offer_title_{Name}", content = $"offer_{Name}", timerEndDate = occasion.EndText,
            isShowTitle = true, isShowContent = true, isShowTimer = true, isShowButton = true,
        });
        sheet.Add("announcementCfgCollection", "announcements[id]", Goods(occasion.Id));
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = occasion.Id, campaignGroup = "offers", goal = "offer", triggers = new[] { "ISLAND_MAP_LOAD" }, priority = 40, dailyActivationCap = 1,
            validFrom = occasion.StartText, validTo = occasion.EndText, levelTriggerConditions = new[] { new { minLevel = FromLevel } },
            customEligibilityCodeCheck = Condition(occasion), ignoreGroupCooldown = true, popupType = "ANNOUNCEMENT", popupId = occasion.Id,
        });
        sheet.Add("dipsCfg", "activeCampaignIds[]", occasion.Id);
    }
}

public sealed class LadderOffer : TimedOffer
{
    public override string Kind => "ladder";

    protected override string Name => "ladder";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'A' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override object Goods(string id) => new
    {
        id, templateId = "WATERFALL_OFFER", button_one_id = "buy_ladder_1", button_two_id = "buy_ladder_2", button_three_id = "ladder_free",
    };

    /// <summary>Until the last step is taken.</summary>
    protected override string Condition(Occasion occasion) =>
        $"ServiceLocator.Locator.Inst.GetRequiredService<IDipsCampaignDataService>().Liveops_CanShowWaterfallOffer(\"{occasion.Id}\")";
}

public sealed class TrioOffer : TimedOffer
{
    public override string Kind => "trio";

    protected override string Name => "trio";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override object Goods(string id) => new
    {
        id, templateId = "OFFER_REWARD_UPDATE", button_one_id = "buy_trio_1", button_two_id = "buy_trio_2", button_three_id = "buy_trio_3",
    };
}

public sealed class DoubleOffer : TimedOffer
{
    public override string Kind => "double";

    protected override string Name => "double";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    protected override object Goods(string id) => new { id, rewardMultiplier = 1, button_one_id = "buy_double" };
}
