/*
 * Runs a player's animal sanctuary, whose state is loaded, changed and saved as one Refuge. Answer
 * and AnswerInventory both go through Do, which checks the player, brings the refuge up to date,
 * recognises repeated requests, runs the action and saves if it succeeded. The actions change the
 * refuge only in memory and return whether they did their work. An animal goes from StartRescue to
 * Collect, is fed, and leaves through Release, which pays rewards. A decoration for paws takes two
 * requests: ChangeItems takes the paws and notes the payment, and Decorate uses that payment up.
 */
using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// The animal sanctuary. Every action answers with the whole as it is then, also one that is refused. A request that comes again is answered again,
/// but done only once.
/// </summary>
internal sealed class Sanctuary : Feature
{
    private const string Crates = "crates";
    private const string Paws = "paws";
    private const string Kibbles = "kibbles";
    private const string GiftSource = "ftue";
    private const string ShopSource = "kibble_shop";
    private const string DecorationSource = "purchase_deco_by_paws";
    private const string PurchaseRecords = "LorvaneIAPSyncNamespace";
    private const int LongestName = 20;
    /// <summary>
    /// Counted over the requests of all players together, as the rows share one numbering.
    /// </summary>
    private const int RequestsKept = 200;

    private static readonly string[] Items = [Crates, Paws, Kibbles];

    /// <summary>
    /// Set in Map, before a route can be called, and shared by the requests from then on.
    /// </summary>
    private SanctuaryRules rules = null!;
    private RewardRecords rewards = null!;

    /// <summary>What the shop sells, with what it costs.</summary>
    private Lazy<Dictionary<string, int>[]> offers = null!;

    /// <summary>
    /// The unique pair of owner and id lets a request have one recorded outcome. The number of a
    /// released animal gives the order in which ListReleased shows them.
    /// </summary>
    public override IReadOnlyList<string> Schema =>
    [
        """
        create table sanctuary (owner text primary key, state text not null) without rowid;
        create table sanctuary_request (number integer primary key, owner text not null, id text not null, success integer not null, unique (owner, id));
        create table sanctuary_released (number integer primary key, owner text not null, animal text not null, time integer not null);
        create index sanctuary_released_owner on sanctuary_released (owner, number);
        """,
    ];

    public override void Map(Routes routes, Backend backend)
    {
        const string root = "animal-sanctuary";
        rules = SanctuaryRules.Read(backend.Options.ConfigurationFolder);
        rewards = new RewardRecords(backend.Options.TablesFolder);
        // An offer is kept as the changes it makes, in the form in which the game sends them: 10
        // kibbles for 50 paws are paws -50 and kibbles 10. ChangeItems can then compare the two
        // directly. The table is read when the shop is first used.
        offers = new(() => [.. ConfigurationFiles.ReadTable(backend.Options.TablesFolder, "animalSanctuaryConfigDb")["animalShopItemConfigs"]!.AsArray()
            .Select(static offer => new Dictionary<string, int> { [Paws] = -(int)offer!["pawsToPurchase"]!, [(string)offer["inventoryType"]!] = (int)offer["amount"]! })]);
        // Reading is an action that succeeds without doing anything. Do therefore saves the
        // refuge, and a new player keeps the Id that was made for it here.
        routes.Get(root, call => Answer(call, static (_, _) => true));
        routes.Post($"{root}/start-rescue-mission", call => Answer(call, StartRescue));
        routes.Post($"{root}/purchase-animal", call => Answer(call, EndSearch));
        routes.Post($"{root}/set-seen-rescue-animal-popup", call => Answer(call, SeeAnimal));
        routes.Post($"{root}/collect-animal", call => Answer(call, Collect));
        routes.Post($"{root}/change-animal-name", call => Answer(call, Rename));
        routes.Post($"{root}/feed", call => Answer(call, Feed));
        routes.Post($"{root}/select-deco", call => Answer(call, Select));
        routes.Post($"{root}/purchase-deco", call => Answer(call, Decorate));
        routes.Post($"{root}/release-animal", call => Answer(call, Release));
        routes.Get($"{root}/released-animals", ListReleased);
        routes.Get($"{root}/inventory", call => AnswerInventory(call, static (_, _) => true));
        routes.Post($"{root}/inventory", call => AnswerInventory(call, ChangeItems));
    }

    /// <summary>
    /// The pattern matches only if Do returned a pair. Null means that the player wasn't accepted,
    /// and then no sanctuary is shown.
    /// </summary>
    private Reply Answer(Call call, Func<Call, Refuge, bool> act) => Do(call, act) is var (refuge, success)
        ? new JsonObject { ["sanctuary"] = new SanctuaryAnswer(refuge, rules, Now(call)).Write(), ["success"] = success }
        : new JsonObject { ["success"] = false };

    private Reply AnswerInventory(Call call, Func<Call, Refuge, bool> act) => Do(call, act) is var (refuge, success)
        ? new JsonObject { ["inventory"] = SanctuaryAnswer.Inventory(refuge), ["success"] = success, ["errorMessage"] = success ? "" : "refused" }
        : new JsonObject { ["success"] = false, ["errorMessage"] = "auth failure" };

    /// <summary>
    /// Returns null if the caller is not the player named in the request. An action must finish its
    /// checks before it spends or adds anything: after a refusal nothing is saved, but the answer
    /// is still written from this same refuge.
    /// </summary>
    private (Refuge Refuge, bool Success)? Do(Call call, Func<Call, Refuge, bool> act)
    {
        var owner = call.Caller;
        if (owner == "" || (call.Request.Method == "GET" ? call["userId"] : (string?)call.Body["userId"]) != owner) return null;
        var refuge = Refuge.Load(call.Store, owner) ?? new Refuge { Id = Guid.NewGuid().ToString(), Items = new(rules.StartItems) };
        // Saved at once, apart from the action, so that the correction stays even if the request
        // is refused or was answered before.
        if (refuge.Correct(Now(call), rules)) refuge.Save(call.Store, owner);
        var request = (string?)call.Body["requestId"] ?? "";
        var earlier = call.Store.All($"select success from sanctuary_request where owner = {owner} and id = {request}", static row => row.GetBoolean(0));
        // The recorded outcome is repeated, a refusal too: to try again after a refusal, the game
        // needs a new request id. The refuge beside it is the present one. An empty id is not
        // recorded, so such requests are carried out each time.
        if (earlier is [var done]) return (refuge, done);
        var success = act(call, refuge);
        if (success) refuge.Save(call.Store, owner);
        if (request != "")
        {
            call.Store.Run($"insert into sanctuary_request (owner, id, success) values ({owner}, {request}, {success})");
            // Removes only this owner's rows, but measures their age by the newest number of all:
            // if that is 1000, this owner's rows up to 800 go. A request that returns after that
            // counts as new.
            call.Store.Run($"delete from sanctuary_request where owner = {owner} and number <= (select max(number) from sanctuary_request) - {RequestsKept}");
        }
        return (refuge, success);
    }

    private bool StartRescue(Call call, Refuge refuge)
    {
        // One search at a time, enough crates, and an animal left to find. All three are settled
        // before the crates are taken.
        if (refuge.Search != null || refuge.Items.GetValueOrDefault(Crates) < refuge.CratesFor(rules) || refuge.Find(rules) is not { } animal) return false;
        refuge.Items[Crates] -= refuge.CratesFor(rules);
        // The animal is chosen now and stays with the mission, so the game can show it before it
        // is collected. The number of finished rescues selects how many minutes the search takes.
        refuge.Search = new Refuge.Mission
        {
            Id = Guid.NewGuid().ToString(), Animal = animal, Done = Now(call).AddMinutes(Refuge.At(rules.RescueMinutes, refuge.Rescues)),
        };
        return true;
    }

    /// <summary>The first search costs nothing to end.</summary>
    private bool EndSearch(Call call, Refuge refuge)
    {
        if (refuge.Search is not { } search || search.Animal.Id != Text(call, "animalId")) return false;
        // A search that has run out by itself succeeds before the purchase is looked at, so no
        // purchase is used up for it.
        if (search.Done <= Now(call)) return true;
        if (refuge.Rescues > 0 && !TakePurchase(call, refuge, rules.RescueProduct)) return false;
        // The mission stays in place with its end moved to now, which is what lets Collect accept
        // it.
        search.Done = Now(call);
        return true;
    }

    private static bool SeeAnimal(Call call, Refuge refuge)
    {
        // Matched by the mission's id, so a late message about an earlier search can't mark this
        // one. A missing flag counts as not seen.
        if (refuge.Search is not { } search || search.Id != Text(call, "missionId")) return false;
        search.IsSeen = (bool?)call.Body["seenRescuePopup"] == true;
        return true;
    }

    private bool Collect(Call call, Refuge refuge)
    {
        // The animal arrives hungry: HungryAt is now, and Feed refuses only those whose time is
        // still to come.
        if (refuge.Search is not { } search || search.Done > Now(call)) return false;
        (search.Animal.MoodSince, search.Animal.HungryAt) = (Now(call), Now(call));
        // The animal must be in its home before the search is cleared, because the search is the
        // only place that holds it. The higher count of rescues then ends the free first search
        // and selects the next waiting time.
        refuge.HomeOf(search.Animal.Kind).Animals.Add(search.Animal);
        (refuge.Search, refuge.Rescues) = (null, refuge.Rescues + 1);
        return true;
    }

    private static bool Rename(Call call, Refuge refuge)
    {
        // Trimmed before it is measured, so "  Bo  " has two characters and a name of spaces has
        // none and is refused.
        var name = Text(call, "animalName").Trim();
        if (name.Length is 0 or > LongestName || name.Any(static letter => char.IsControl(letter) || letter is '<' or '>')
            || Find(refuge, Text(call, "animalId")) is not { } animal) return false;
        animal.Name = name;
        return true;
    }

    /// <summary>All of them eat, or nobody does.</summary>
    private bool Feed(Call call, Refuge refuge)
    {
        var now = Now(call);
        // An animal named twice eats once and costs one kibble: three meals for two animals take
        // 2. Unknown ids become null here and make the whole request fail on the next line.
        var hungry = call.Body["feed"]?.AsArray().Select(meal => Find(refuge, (string?)meal?["animalId"] ?? "")).Distinct().ToArray() ?? [];
        if (hungry.Length == 0 || hungry.Length > refuge.Items.GetValueOrDefault(Kibbles) || Array.Exists(hungry, animal => animal == null || animal.HungryAt > now)) return false;
        refuge.Items[Kibbles] -= hungry.Length;
        foreach (var animal in hungry) animal!.Eat(now, rules);
        return true;
    }

    private bool Select(Call call, Refuge refuge)
    {
        var (habitat, place, name) = Decoration(call);
        if (!rules.IsDecoration(habitat, place, name)) return false;
        var home = refuge.HomeOf(habitat);
        // A choice that the rules know but have no DecorationOf entry for can be selected without
        // being owned. Others must have been added by Decorate, under the same key of place and
        // name.
        if (rules.DecorationOf(habitat, place, name) != null && !home.Decorations.ContainsKey($"{place}/{name}")) return false;
        home.Selected[place] = name;
        return true;
    }

    /// <summary>What is owned already stays so, and pays nothing again.</summary>
    private bool Decorate(Call call, Refuge refuge)
    {
        var (habitat, place, name) = Decoration(call);
        // One that was earned comes until it is taken, and there is none to take.
        if (rules.DecorationOf(habitat, place, name) is not { } rule) return true;
        var home = refuge.HomeOf(habitat);
        if (home.Decorations.ContainsKey($"{place}/{name}")) return true;
        if (rule.From > Now(call)) return false;
        // Without a price in paws, a paid purchase is needed. Otherwise one noted payment of
        // exactly this price is used up: for 300 paws there must be a payment of 300, and two of
        // 150 don't do. A decoration that can be won needs no payment, though a matching one is
        // still taken.
        if (rule.Paws == 0 ? !TakePurchase(call, refuge, rules.DecorationProduct) : !refuge.Payments.Remove(rule.Paws) && !rule.Won) return false;
        home.Decorations.Add($"{place}/{name}", Now(call));
        home.Gain(rule.Xp, rules);
        return true;
    }

    private bool Release(Call call, Refuge refuge)
    {
        if (Find(refuge, Text(call, "animalId")) is not { } animal || !animal.IsReady(rules)) return false;
        // The home and rarity are looked up first, as both are needed after the animal has left.
        // The last rarity in the rules is the one that sets HadRare.
        var (home, rarity) = (refuge.HomeOf(animal.Kind), rules.Rarities.First(rarity => rarity.Name == animal.Rarity));
        rewards.Pay(call, call.Caller, new JsonObject(rarity.Pays.Select(static reward => KeyValuePair.Create(reward, (JsonNode?)1))));
        home.Animals.Remove(animal);
        (home.Released, home.LastReleased, home.HadRare) = (home.Released + 1, rarity.Name, home.HadRare || rarity == rules.Rarities[^1]);
        home.Gain(rarity.Xp, rules);
        // Stored as finished text, so the list of released animals shows this one as it was on
        // leaving, whatever happens to the home later.
        var described = new SanctuaryAnswer(refuge, rules, Now(call)).Describe(animal, Now(call));
        call.Store.Run($"insert into sanctuary_released (owner, animal, time) values ({call.Caller}, {Reply.Write(described)}, {call.Now.ToUnixTimeSeconds()})");
        return true;
    }

    private static Reply ListReleased(Call call)
    {
        // This list doesn't go through Do, so it has to compare the player with the caller itself.
        if (call.Caller == "" || call["userId"] != call.Caller) return new JsonObject { ["success"] = false, ["errorMessage"] = "auth failure" };
        var animals = call.Store.All($"select animal from sanctuary_released where owner = {call.Caller} order by number desc", static row => JsonNode.Parse(row.GetString(0))!);
        return new JsonObject
        {
            ["releasedAnimals"] = new JsonArray([.. animals.Where(animal => (string?)animal["habitatId"] == call["habitatId"])]), ["success"] = true, ["errorMessage"] = "",
        };
    }

    /// <summary>
    /// What is bought changes as a whole or not at all, and nothing falls below nothing. What was earned is sent until it is taken, so nothing of that is
    /// refused: what nobody knows is settled without bringing anything.
    /// </summary>
    private bool ChangeItems(Call call, Refuge refuge)
    {
        var deltas = call.Body["deltas"]?.AsObject().ToDictionary(static delta => delta.Key, static delta => (int)delta.Value!) ?? [];
        var source = Text(call, "sourceId");
        // Gains from other sources are earned: items not in the list are dropped and the rest
        // counts, so kibbles 5 with an unknown item brings 5 kibbles. Shop, decoration and
        // anything with a negative amount must be known and covered in full.
        if (source is not (ShopSource or DecorationSource) && deltas.Values.All(static amount => amount >= 0))
            deltas = deltas.Where(static delta => Items.Contains(delta.Key)).ToDictionary();
        else if (deltas.Count == 0 || deltas.Any(delta => !Items.Contains(delta.Key) || refuge.Items.GetValueOrDefault(delta.Key) + delta.Value < 0)) return false;
        if (source == GiftSource)
        {
            // Given once, and only if the items and amounts are exactly those of the rules.
            if (refuge.HasGift || deltas.Count != rules.Gift.Count || deltas.Any(delta => rules.Gift.GetValueOrDefault(delta.Key) != delta.Value)) return false;
            refuge.HasGift = true;
        }
        else if (source == ShopSource)
        {
            // With equal counts and nothing left of the offer after Except, both sets of changes
            // are the same, price included.
            if (!offers.Value.Any(offer => offer.Count == deltas.Count && !offer.Except(deltas).Any())) return false;
        }
        else if (source == DecorationSource)
        {
            // Only paws, and only fewer of them. The amount is noted as a positive number, since
            // Decorate looks it up by the price in the rules.
            if (deltas.Count != 1 || deltas.GetValueOrDefault(Paws) >= 0) return false;
            refuge.Payments.Add(-deltas[Paws]);
        }
        // Added as long and cut at the largest int, so a full store stays full: 2147483640 and 100
        // give 2147483647 instead of a negative number.
        foreach (var (item, amount) in deltas) refuge.Items[item] = (int)Math.Min(int.MaxValue, (long)refuge.Items.GetValueOrDefault(item) + amount);
        return true;
    }

    /// <summary>A paid purchase serves once. The game has noted it in the player's documents before it asks.</summary>
    private static bool TakePurchase(Call call, Refuge refuge, string product)
    {
        var records = Documents.Load(call.Store, call.Caller, PurchaseRecords);
        // Add returns true only for a purchase not used before, and Any stops there, so one call
        // uses up one purchase. With A used and B new, B is taken, and the next call finds none.
        // It lasts only if the action succeeds and Do saves the refuge.
        return records != null && PurchaseRecord.Paid(records, product).Any(refuge.Purchases.Add);
    }

    private static (string Habitat, string Place, string Name) Decoration(Call call) => (Text(call, "habitatId"), Text(call, "slotId"), Text(call, "decoId"));

    private static Animal? Find(Refuge refuge, string id) => refuge.Homes.Values.SelectMany(static home => home.Animals).FirstOrDefault(animal => animal.Id == id);

    private static string Text(Call call, string name) => (string?)call.Body[name] ?? "";

    private static DateTime Now(Call call) => call.Now.UtcDateTime;
}
