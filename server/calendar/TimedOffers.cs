namespace Server;

/// <summary>One offer at a time. Each has a campaign and an announcement under the id of its days, so that it begins anew when it comes back.</summary>
public abstract class TimedOffer : Happening
{
    private const int FromLevel = 38;

    public override TimeSpan Stays => TimeSpan.FromDays(7);

    protected virtual string Template => "OFFER_REWARD_UPDATE";

    /// <summary>Up to three, each with something to sell or to give.</summary>
    protected abstract string[] Buttons { get; }

    /// <summary>So many times more comes on top.</summary>
    protected virtual float More => 0;

    /// <summary>What must hold besides, as a script.</summary>
    protected virtual string Condition(Occasion occasion) =>
        $"ServiceLocator.Locator.Inst.GetRequiredService<IDipsCampaignDataService>().HasPurchasedOffer(\"{occasion.Id}\") == false";

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id = occasion.Id, title = $"offer_title_{Kind}", content = $"offer_{Kind}", timerEndDate = occasion.EndText,
            isShowTitle = true, isShowContent = true, isShowTimer = true, isShowButton = true, templateId = Template, rewardMultiplier = More,
            button_one_id = Buttons[0], button_two_id = Buttons.ElementAtOrDefault(1) ?? "", button_three_id = Buttons.ElementAtOrDefault(2) ?? "",
        });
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

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'A' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override string Template => "WATERFALL_OFFER";

    protected override string[] Buttons => ["buy_ladder_1", "buy_ladder_2", "ladder_free"];

    /// <summary>Until the last step is taken.</summary>
    protected override string Condition(Occasion occasion) =>
        $"ServiceLocator.Locator.Inst.GetRequiredService<IDipsCampaignDataService>().Liveops_CanShowWaterfallOffer(\"{occasion.Id}\")";
}

public sealed class TrioOffer : TimedOffer
{
    public override string Kind => "trio";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override string[] Buttons => ["buy_trio_1", "buy_trio_2", "buy_trio_3"];
}

public sealed class DoubleOffer : TimedOffer
{
    public override string Kind => "double";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    protected override string[] Buttons => ["buy_double"];

    protected override float More => 1;
}
