namespace Server;

/// <summary>Each weekend one shelf of the beach shop gives half as much again for the same price.</summary>
public sealed class ShopSale : Happening
{
    /// <summary>What each item of a shelf gives in a sale.</summary>
    private static readonly Dictionary<char, Shelf> Shelves = new()
    {
        ['A'] = new("wild", "wild_sale_today", ("wilds_1", "wild_2"), ("wilds_2", "wild_5"), ("wilds_3", "wild_14"), ("wilds_4", "wild_30")),
        ['B'] = new("coins", "coin_sale_today", ("coins_1", "coins_6000"), ("coins_2", "coins_13500"), ("coins_3", "coins_37500"), ("coins_4", "coins_82500"),
            ("coins_5", "coins_180000")),
        ['C'] = new("volcano", "volcano_sale", ("volcanos_1", "volcano_2"), ("volcanos_2", "volcano_3"), ("volcanos_3", "volcano_9"), ("volcanos_4", "volcano_20")),
        ['D'] = new("none", "special", ("bundle_starter", "bundle_starter_sale"), ("bundle_explorer", "bundle_explorer_sale"),
            ("bundle_helper", "bundle_helper_sale"), ("bundle_captain", "bundle_captain_sale"), ("bundle_volcano", "bundle_volcano_sale")),
    };

    public override string Kind => "sale";
    public override TimeSpan Stays => TimeSpan.Zero;

    public override IEnumerable<Occasion> In(Week week) => [Days(week, DayOfWeek.Friday, DayOfWeek.Sunday)];

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var shelf = Shelves[Week.Of(occasion.Start).Letter];
        foreach (var store in new[] { "beach", "beach_advanced" })
            sheet.SetDuring(occasion, $"""shopV3ConfigDB.GetMainStoreForId("{store}")""", new
            {
                isSaleActive = true, saleType = shelf.Type, saleIcon = shelf.Icon, saleStartDate = occasion.StartText, saleEndDate = occasion.EndText,
            });
        foreach (var (item, reward) in shelf.Items)
            sheet.SetDuring(occasion, $"""shopV3ConfigDB.GetShopProductForId("{item}", null)""", new { sale_reward_id = reward, showSaleVisuals = true });
    }

    private sealed record Shelf(string Type, string Icon, params (string Item, string Reward)[] Items);
}
