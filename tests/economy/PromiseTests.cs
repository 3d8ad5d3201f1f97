/*
 * Compares what players read with what the tables hold: names and prices in the shop, and rewards
 * and numbers in the weekly event sheets. The event tests walk the calendar's JSON, either through
 * RewardsIn, which picks out reward ids, or through Note, which sorts values into known numbers
 * and texts that are shown. The number test then reads each English text and reports those with a
 * number its sheet does not bear out. The reward table is loaded once per test and shared with the
 * globals, so both sides look at the same instance.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Server;
using Tests.Framework;

namespace Tests.Rewards;

/// <summary>What the shop, offers and events say is what the tables give.</summary>
public sealed partial class PromiseTests : IDisposable
{
    /// <summary>How often one may stake stands in a table of its own.</summary>
    private const string ToldElsewhere = "betup_words";

    /// <summary>
    /// The place gives the value: Read adds two to the index, so the order must stay. The words
    /// must also match those in the pattern of Number.
    /// </summary>
    private static readonly string[] NumberWords = ["two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    private readonly GameHost host = new();
    private readonly RewardCfgDB rewards = Resources.Load<RewardCfgDB>("tables/rewardCfg");
    private readonly Dictionary<string, IAPProductDefinition> products =
        Resources.Load<IAPProductsDB>("tables/iapProductsDB").productDefinitions.ToDictionary(static product => product.productId);
    private readonly Dictionary<string, ReadableText> texts = TextFiles.Load().Dict;
    private readonly AnncButtonCfg[] buttons = Resources.Load<AnnouncementButtonsCfgCollection>("tables/anncButtonsCfg").anncButtonCfgs;

    public PromiseTests()
    {
        var owner = new GameObject();
        owner.SetActive(false);
        LorvaneGlobals.Inst = owner.AddComponent<LorvaneGlobals>();
        LorvaneGlobals.Inst.rewardCfg = rewards;
    }

    public void Dispose()
    {
        // The globals are static and would outlive this test, so they are let go before the host.
        LorvaneGlobals.Inst = null;
        host.Dispose();
    }

    /// <summary>In every language.</summary>
    [Fact]
    public void TheStoreCallsGoodsByTheirNumber()
    {
        var shop = Resources.Load<ShopV3ConfigDB>("tables/shopV3ConfigDB");
        Assert.All(shop.packages, item =>
        {
            var name = texts[products[item.product_id].titleFallback];
            // Adds up the amounts of the items in the package, whatever their kind.
            var amount = $"{rewards.GetRewards("rw_" + item.reward_id).Sum(static one => one.GetAmount())}";
            // Keeps the digits alone, so 6,000 and 6.000 both read as 6000 whatever separator a
            // language uses. A further digit anywhere in a name would make it fail.
            Assert.All([name.English, name.French, name.German, name.Italian, name.Spanish], text => Assert.Equal(amount, string.Concat(text!.Where(char.IsDigit))));
        });
    }

    /// <summary>Also before the store has named its price, and when a purchase arrives of which only the product is known.</summary>
    [Fact]
    public void AnOfferCostsAndGivesTheSameEverywhere() =>
        Assert.All(Resources.Load<SpecialOfferProductGroups>("tables/specialOfferProductGroups").productGroups, group =>
        {
            var cents = products[group.productId].priceInCents;
            // The cents are padded to two places: 1005 becomes $10.05, not $10.5.
            Assert.Equal($"${cents / 100}.{cents % 100:00}", group.defaultPriceText);
            // Makes one pair of coins and wilds for each button of the group. The recovery reward
            // must equal one whole pair; coins from one button and wilds from another do not do.
            // Groups without buttons, or whose buttons give neither, are passed over.
            var sold = buttons.Where(button => button.specialOfferGroupId == group.specialOfferGroupId)
                .Select(button => (Count(button, RewardType.COIN), Count(button, RewardType.WILD))).ToArray();
            // What is of use in one event alone comes as coins when that is over.
            if (sold.Any(static one => one != default))
                Assert.Contains((group.purchaseRecoveryCoinReward, group.purchaseRecoveryWildReward), sold);
        });

    /// <summary>What is drawn would be something else at each look, and a third thing when it is paid.</summary>
    [Fact]
    public void WhatEventsShowIsWhatTheyPay()
    {
        var sheets = Enumerable.Range(0, 4).SelectMany(static weeks => RewardsIn(EventCalendar.Sheets(new Week(new DateTime(2026, 12, 28)).After(weeks))));
        var firstSteps = Resources.Load<GoalDataDB>("tables/goalDb").specialEventGoals.Select(static goal => goal.rewardId);
        // Passing false leaves random rewards wrapped and marked. Unwrapped, they would look like
        // ordinary items and the check would find nothing. Ids that the reward table does not know
        // are left out.
        Assert.All(sheets.Concat(firstSteps).Distinct().Select(static id => "rw_" + id).Where(rewards.RewardIdExists),
            id => Assert.DoesNotContain(rewards.GetRewards(id, false), static item => item.isWrappedRandom));
    }

    /// <summary>Quests know fewer kinds of prizes than other events.</summary>
    [Fact]
    public void EveryQuestOfAnEventPays()
    {
        var table = Resources.Load<GoalDataDB>("tables/goalDb");
        // The brackets belong to the name of the column, they are no index. Rows without that
        // column, or with something other than an object in it, drop out at OfType.
        var quests = Enumerable.Range(0, 24).SelectMany(static weeks => EventCalendar.Sheets(new Week(new DateTime(2026, 12, 28)).After(weeks)))
            .SelectMany(static sheet => sheet.Value!.AsArray()).Select(static row => row!["data"]!["specialEventGoals[id]"]).OfType<JsonObject>();
        // Looks in the goal table's own rewards, so an id known to the general reward table alone
        // fails here.
        Assert.All(quests.Select(static quest => (string)quest["rewardId"]!).Distinct(), id => Assert.NotNull(table.GetGoalRewardById(id)));
    }

    /// <summary>A number in the words of an event or of an offer is a target, an amount, a count or a time in its rows.</summary>
    [Theory]
    [InlineData('A')]
    [InlineData('B')]
    [InlineData('C')]
    [InlineData('D')]
    public void NumbersInWordsAreThoseInTheRows(char letter)
    {
        var wrong = new List<string>();
        // A to D stand for zero to three weeks after the first, the same four weeks that the test
        // of shown rewards covers.
        var sheets = EventCalendar.Sheets(new Week(new DateTime(2026, 12, 28)).After(letter - 'A'));
        var changed = new HashSet<long>();
        // Numbers from the sheet of changes count as known for every sheet of the week; the texts
        // found on this pass are thrown away.
        Note(sheets[EventCalendar.Changes], changed, []);
        foreach (var (_, sheet) in sheets)
        {
            JsonObject[] rows = [.. sheet!.AsArray().Select(static row => row!["data"]!.AsObject())];
            // Each sheet starts from a copy of its own, so a number in one event cannot excuse a
            // wrong one in another.
            var (known, said) = (new HashSet<long>(changed), new HashSet<string>());
            foreach (var row in rows)
                Note(row, known, said);
            // Counts the rows that have the same column: three rows with a goal column make 3 a
            // known number, though no cell says so.
            known.UnionWith(rows.SelectMany(static row => row).GroupBy(static entry => entry.Key).Select(static entries => (long)entries.Count()));
            // Many strings gathered from the rows are ids and not texts, so those without an entry
            // among the texts are dropped. One unknown number is enough to report a text.
            wrong.AddRange(said.Where(key => key != ToldElsewhere && texts.ContainsKey(key)).Select(key => texts[key].EnglishDisplayString)
                .Where(text => Number().Matches(text).Any(number => !known.Contains(Read(number.Value)))));
        }
        Assert.Empty(wrong);
    }

    /// <summary>
    /// Passes over placeholders such as {0} and takes 1,500 as one number, without a comma that
    /// follows it. The word "one" is not looked for.
    /// </summary>
    [GeneratedRegex(@"(?<!\{)\b(\d[\d,]*|two|three|four|five|six|seven|eight|nine|ten)\b", RegexOptions.IgnoreCase)]
    private static partial Regex Number();

    /// <summary>
    /// Walks objects and arrays to any depth. A plain value under rewardId is taken as an id; other
    /// members are searched further, and nulls and lone values give nothing.
    /// </summary>
    private static IEnumerable<string> RewardsIn(JsonNode? value) => value switch
    {
        JsonObject members => members.SelectMany(static member => member is { Key: "rewardId", Value: JsonValue id } ? [(string)id!] : RewardsIn(member.Value)),
        JsonArray entries => entries.SelectMany(RewardsIn),
        _ => [],
    };

    /// <summary>
    /// "Four" has index 2 and gives 4; "1,500" is not among the words and is parsed as 1500. Lower
    /// case is needed because the pattern ignores case.
    /// </summary>
    private static long Read(string number) => Array.IndexOf(NumberWords, number.ToLowerInvariant()) is >= 0 and var place ? place + 2 : long.Parse(number.Replace(",", ""));

    /// <summary>
    /// Gives 0 when the button has nothing of that type, which is how the offer test recognises
    /// buttons with neither coins nor wilds.
    /// </summary>
    private int Count(AnncButtonCfg button, RewardType type) =>
        (int)rewards.GetRewards(button.rewardId).Where(one => one.GetRewardType() == type).Sum(static one => one.GetAmount());

    /// <summary>
    /// Adds to the two sets of the caller and returns nothing, so several rows can be gathered into
    /// the same sets. Nulls, true and false fit no case and leave no trace.
    /// </summary>
    private void Note(JsonNode? value, HashSet<long> known, HashSet<string> said)
    {
        switch (value)
        {
            case JsonObject members:
                foreach (var (_, member) in members)
                    Note(member, known, said);
                break;
            case JsonArray entries:
                // The length counts too, since a text may say how many entries there are.
                known.Add(entries.Count);
                foreach (var entry in entries)
                    Note(entry, known, said);
                break;
            case JsonValue number when number.TryGetValue<double>(out var amount):
                // Takes a number as itself, as seconds in whole hours and days, and as a factor in
                // percent gained. So 259200 also allows 72 and 3, and 1.2 allows 20; without
                // rounding, the floating-point remainder would make that 19.
                known.UnionWith([(long)amount, (long)amount / 3600, (long)amount / (24 * 3600), (long)Math.Round((amount - 1) * 100)]);
                break;
            case JsonValue word when word.TryGetValue<string>(out var text):
                said.Add(text);
                // A string may be the id of a button; the words on that button are then shown as
                // well and must be checked.
                said.UnionWith(buttons.Where(button => button.buttonId == text).Select(static button => button.btnActionText));
                break;
        }
    }
}
