namespace Server;

/// <summary>One offer at a time. Each has a campaign and an announcement under the id of its days, so that it begins anew when it comes back.</summary>
public abstract class TimedOffer : Happening
{
    private const int LowestLevel = 38;

    /// <summary>The two days of an offer. The game ends it with them, whenever it was seen.</summary>
    private protected const int WholeDays = 2 * 24 * 3600;

    public override TimeSpan Stays => TimeSpan.FromDays(7);

    protected virtual int FromLevel => LowestLevel;

    protected virtual string Template => "OFFER_REWARD_UPDATE";

    /// <summary>Up to three, each with something to sell or to give.</summary>
    protected abstract string[] Buttons { get; }

    /// <summary>What turns, if the offer is a wheel.</summary>
    protected virtual string Wheel => "";

    /// <summary>So many times more comes on top.</summary>
    protected virtual float More => 0;

    /// <summary>Signs on its steps, in every language the same.</summary>
    protected virtual string[] Badges => [];

    /// <summary>Where it opens by itself; nowhere if it has a button of its own.</summary>
    protected virtual string[] Triggers => ["ISLAND_MAP_LOAD", "END_OF_WORLD_MAP_LOAD"];

    /// <summary>Whose shelves it stands on; empty for the beach shop.</summary>
    protected virtual string Store => "";

    /// <summary>So many seconds it stands after the player has seen it, unless it ends with its days.</summary>
    protected virtual int Duration => 0;

    /// <summary>What must hold besides, as a script.</summary>
    protected virtual string Condition(Occasion occasion) =>
        $"ServiceLocator.Locator.Inst.GetRequiredService<IDipsCampaignDataService>().HasPurchasedOffer(\"{occasion.Id}\") == false";

    public override void Tell(Occasion occasion, Sheet sheet) => Tell(occasion, sheet, occasion.Id, "offers", Buttons, More);

    private protected void Tell(Occasion occasion, Sheet sheet, string id, string group, string[] buttons, float more)
    {
        sheet.Add("announcementCfgCollection", "announcements[id]", new
        {
            id, title = $"offer_title_{Kind}", content = $"offer_{Kind}", timerEndDate = occasion.EndText,
            isShowTitle = true, isShowContent = true, isShowTimer = true, isShowButton = true, templateId = Template, storeType = Store, wheelConfigId = Wheel, rewardMultiplier = more,
            button_one_id = buttons[0], button_two_id = buttons.ElementAtOrDefault(1) ?? "", button_three_id = buttons.ElementAtOrDefault(2) ?? "",
            waterfallBadgeCfgs = Badges.Select(static text => new { text }),
        });
        // What gives more ends by itself with its days.
        AddCampaign(sheet, occasion, id, Triggers, more > 0 ? 0 : Duration, "ANNOUNCEMENT", id, group);
    }

    private protected void AddCampaign(Sheet sheet, Occasion occasion, string id, string[] triggers, int duration, string popupType, string popupId,
        string group = "offers", string? from = null, string? condition = null)
    {
        sheet.Add("dipsCfg", "campaigns[campaignId]", new
        {
            campaignId = id, campaignGroup = group, goal = "offer", triggers, duration, priority = 40, dailyActivationCap = 1,
            validFrom = from ?? occasion.StartText, validTo = occasion.EndText, levelTriggerConditions = new[] { new { minLevel = FromLevel } },
            customEligibilityCodeCheck = condition ?? Condition(occasion), ignoreGroupCooldown = true, popupType, popupId,
        });
        sheet.Add("dipsCfg", "activeCampaignIds[]", id);
    }
}

public sealed class LadderOffer : TimedOffer
{
    public override string Kind => "ladder";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'A' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override string Template => "WATERFALL_OFFER";

    protected override string[] Buttons => ["buy_ladder_1", "buy_ladder_2", "ladder_free"];

    /// <summary>The first step brings half as many coins again as the shop sells for its price.</summary>
    protected override string[] Badges => ["+50%"];

    /// <summary>Until the last step is taken.</summary>
    protected override string Condition(Occasion occasion) =>
        $"ServiceLocator.Locator.Inst.GetRequiredService<IDipsCampaignDataService>().Liveops_CanShowWaterfallOffer(\"{occasion.Id}\")";
}

public sealed class TrioOffer : TimedOffer
{
    public override string Kind => "trio";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override string[] Buttons => ["buy_trio_1", "buy_trio_2", "buy_trio_3"];

    protected override int Duration => WholeDays;

    protected override string Condition(Occasion occasion) => $"{base.Condition(occasion)} && {SpinOffer.IsForPlayer} == false";

    /// <summary>
    /// On the last day, after a level, bundles of coins lie side by side, also where a wheel has taken the trio's place. A script opens them, because
    /// they are a campaign of their own.
    /// </summary>
    public override void Tell(Occasion occasion, Sheet sheet)
    {
        base.Tell(occasion, sheet);
        var (bundles, lastDay) = ($"{occasion.Id}-bundles", Week.Text(occasion.End.AddDays(-1)));
        AddCampaign(sheet, occasion, bundles, [], Duration, "THREE_OFFERS", "bundles", from: lastDay, condition: base.Condition(occasion));
        AddCampaign(sheet, occasion, $"{occasion.Id}-last", ["AFTER_LEVEL", "END_OF_WORLD_AFTER_LEVEL"], 0, "CUSTOM_CODE",
            $"ThreeOffersPopupUIController.ShowCampaign(\"{bundles}\")", from: lastDay, condition: base.Condition(occasion));
    }
}

/// <summary>Takes the place of the trio where wheels may be sold.</summary>
public sealed class SpinOffer : TimedOffer
{
    internal const string IsForPlayer = "ServiceLocator.Locator.Inst.GetRequiredService<ISpinTheWheelFeatureConfig>().IsEnabled()";

    public override string Kind => "spin";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override string Template => "OFFER_SPIN_THE_WHEEL";

    protected override string Wheel => "harbour";

    protected override string[] Buttons => [""];

    protected override int Duration => WholeDays;

    protected override string Condition(Occasion occasion) => $"{base.Condition(occasion)} && {IsForPlayer}";
}

/// <summary>Parcels, free and paid in turn, of which every fifth is golden; the second time in four weeks nobody knows which.</summary>
public sealed class EndlessOffer : TimedOffer
{
    /// <summary>What each is sold as, and what it brings, also when it is golden.</summary>
    private static readonly (string Group, string Reward, string Golden)[] Parcels =
    [
        (Free, "coins_300", "coins_600"), ("offer_endless_1", "offer_endless_1", "offer_endless_1_golden"),
        (Free, "undo_1", "undo_2"), ("offer_endless_2", "offer_endless_2", "offer_endless_2_golden"),
        (Free, "SunShine", "wild_1"), ("offer_endless_1", "offer_endless_1", "offer_endless_1_golden"),
    ];

    private const string Free = "special-offer-free";

    public override string Kind => "endless";

    /// <summary>As long as the game knows of it, no other can begin.</summary>
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => week.Letter is 'A' or 'C' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    protected override string Template => "ENDLESS_OFFER";

    protected override string[] Buttons => [""];

    protected override string Condition(Occasion occasion) => "";

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        base.Tell(occasion, sheet);
        sheet.Add("endlessOffersCfg", "endlessOfferMainConfigs[id]", new
        {
            id = occasion.Id, goldenNodesConfigId = Week.Of(occasion.Start).Letter == 'A' ? "every_fifth" : "surprising", nodeThemeId = "shore", characterThemeId = "crab",
        });
        foreach (var ((group, reward, golden), index) in Parcels.Select(static (parcel, index) => (parcel, index)))
            sheet.Add("endlessOffersCfg", "endlessOfferNodeConfigs[id]", new
            {
                id = $"{occasion.Id}-{index}", parentId = occasion.Id, rewardId = reward, goldenRewardId = golden, specialOfferGroupId = group,
            });
    }
}

/// <summary>Paid once, and a prize comes on each of five days.</summary>
public sealed class DripOffer : TimedOffer
{
    private const int DaysOff = 2;

    private static readonly string[] Prizes = ["coins_8000", "wild_2", "offer_drip_3", "ticket_3", "GoldBox"];

    public override string Kind => "drip";

    /// <summary>Until whoever buys on the last day has had everything.</summary>
    public override TimeSpan Stays => TimeSpan.FromDays(Prizes.Length + DaysOff);

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'B' ? [Days(week, DayOfWeek.Monday, DayOfWeek.Tuesday)] : [];

    protected override string Template => "DRIP_OFFER";

    protected override string[] Buttons => [""];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        base.Tell(occasion, sheet);
        sheet.Add("dripOffersCfg", "dripOfferConfigs[id]", new
        {
            id = occasion.Id, cooldownInHours = 24, maxMissedDaysCount = DaysOff, prePurchaseHeader = "offer_drip", specialOfferGroupId = "offer_drip",
        });
        foreach (var (prize, index) in Prizes.Select(static (prize, index) => (prize, index)))
            sheet.Add("dripOffersCfg", "dripOfferMilestoneConfigs[id]", new { id = $"{occasion.Id}-{index}", parentId = occasion.Id, rewardId = prize });
    }
}

/// <summary>A chest that hops on the home screen until it is bought or its days are over.</summary>
public sealed class BouncyChest : TimedOffer
{
    /// <summary>By this word the game knows it.</summary>
    public override string Kind => "bouncy_chest";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'C' ? [Days(week, DayOfWeek.Wednesday, DayOfWeek.Thursday)] : [];

    protected override string[] Buttons => ["buy_bouncy"];

    protected override string[] Triggers => [];
}

/// <summary>Everything twice, or at once twice as much: the backend finds out which way players like.</summary>
public sealed class DoubleOffer : TimedOffer
{
    public override string Kind => "double";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'D' ? [Days(week, DayOfWeek.Saturday, DayOfWeek.Sunday)] : [];

    protected override string[] Buttons => ["buy_double"];

    protected override int Duration => WholeDays;

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        Tell(occasion, sheet, occasion.Id + "-a", $"{Bandits.Group}{Kind}", Buttons, 1);
        Tell(occasion, sheet, occasion.Id + "-b", $"{Bandits.Group}{Kind}", ["buy_double_whole"], 0);
    }
}

/// <summary>For two days of the club's dig its own shop has something on offer. It is shown where people dig.</summary>
public sealed class DigOffer : TimedOffer
{
    public override string Kind => "dig";

    public override IEnumerable<Occasion> In(Week week) => week.Letter == 'A' ? [Days(week, DayOfWeek.Monday, DayOfWeek.Tuesday)] : [];

    protected override int FromLevel => 80;

    protected override string Store => "CLUB_SEASONAL_EVENT";

    protected override string[] Buttons => ["buy_dig"];

    protected override string[] Triggers => ["CLUB_SEASONAL_EVENT_OPEN"];

    protected override int Duration => WholeDays;
}
