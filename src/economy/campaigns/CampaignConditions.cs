using System.Globalization;
using System.Text.RegularExpressions;

/// <summary>
/// The conditions that campaigns use most, without the script evaluator: terms joined by "and" and "or". What holds a term that is not known
/// here is left to the evaluator.
/// </summary>
internal static partial class CampaignConditions
{
    private const string ShopSale = "ServiceLocator.Locator.Inst.GetRequiredService<IAbandonedShopManager>().IS_DIPS_ELIGIBLE_TO_SHOW()";

    private static readonly Dictionary<string, Func<long>> Numbers = new()
    {
        ["dips_max_cents"] = static () => DIPSCampaign.dips_max_cents,
        ["StoreInventory.Inst.wildCount.Data"] = static () => StoreInventory.Inst.wildCount.Data,
        ["StoreInventory.Inst.volcanoCount.Data"] = static () => StoreInventory.Inst.volcanoCount.Data,
        ["StoreInventory.Inst.entryTicketCount.Data"] = static () => StoreInventory.Inst.entryTicketCount.Data,
        ["CurrentTime.Now().ToLocalTime().Hour"] = static () => CurrentTime.Now().ToLocalTime().Hour,
        ["Lorvane.Inst.GetUnlockedLevel(0)"] = static () => Lorvane.Inst.OrNull()?.GetUnlockedLevel(0) ?? 0,
    };

    private static readonly Dictionary<string, Func<bool>> Facts = new()
    {
        ["FlagInventory.Inst.VolcanoCardTutorialSeen"] = static () => FlagInventory.Inst.VolcanoCardTutorialSeen,
        ["CurrentTime.Now().ToLocalTime().DayOfWeek == DayOfWeek.Sunday"] = static () => CurrentTime.Now().ToLocalTime().DayOfWeek == DayOfWeek.Sunday,
        ["ClubsCachedDataCenter.Inst.MyClubId != null"] = static () => ClubsCachedDataCenter.Inst.MyClubId != null,
        ["ClubsCachedDataCenter.Inst.MyClubId == null"] = static () => ClubsCachedDataCenter.Inst.MyClubId == null,
        ["EmptyPurse.IsEmpty"] = static () => EmptyPurse.IsEmpty,
        [ShopSale] = static () => Locator.Inst.GetRequiredService<IAbandonedShopManager>().IS_DIPS_ELIGIBLE_TO_SHOW(),
    };

    /// <summary>Null where the evaluator is needed.</summary>
    public static Func<bool>? Compile(string code)
    {
        var choices = code.Trim().TrimEnd(';').Split("||").Select(static choice => choice.Split("&&").Select(static term => Read(term.Trim())).ToArray()).ToArray();
        return choices.Any(static terms => terms.Contains(null)) ? null : () => choices.Any(static terms => terms.All(static term => term!()));
    }

    private static Func<bool>? Read(string term)
    {
        if (Facts.TryGetValue(term, out var fact))
            return fact;
        var parts = Comparison().Match(term);
        if (!parts.Success || NumberOf(parts.Groups["left"].Value) is not { } left || NumberOf(parts.Groups["right"].Value) is not { } right)
            return null;
        return parts.Groups["sign"].Value switch
        {
            ">=" => () => left() >= right(),
            ">" => () => left() > right(),
            _ => () => left() < right(),
        };
    }

    private static Func<long>? NumberOf(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? () => number : Numbers.GetValueOrDefault(text);

    [GeneratedRegex(@"^(?<left>[\w.()]+) ?(?<sign>>=|>|<) ?(?<right>[\w.()]+)$")]
    private static partial Regex Comparison();
}
