using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>What a player has for animals, as the backend keeps it. All times are in UTC.</summary>
internal sealed class Refuge
{
    public string Id { get; set; } = "";
    public Dictionary<string, int> Items { get; set; } = [];

    /// <summary>How many animals were found in all.</summary>
    public int Rescues { get; set; }
    public bool HasGift { get; set; }
    public Mission? Search { get; set; }
    public Dictionary<string, Home> Homes { get; set; } = [];

    /// <summary>Prices in paws that were paid, for which nothing was taken yet.</summary>
    public List<int> Payments { get; set; } = [];

    /// <summary>Purchases at the store for which something was taken.</summary>
    public HashSet<string> Purchases { get; set; } = [];

    public static Refuge? Load(Store store, string owner) =>
        store.One<string>($"select state from sanctuary where owner = {owner}") is { } text ? JsonSerializer.Deserialize<Refuge>(text) : null;

    public void Save(Store store, string owner) =>
        store.Run($"insert or replace into sanctuary values ({owner}, {JsonSerializer.Serialize(this)})");

    /// <summary>
    /// Nobody is full, and no search lasts, longer than the rules say. What a clock that ran ahead has noted began now. Answers whether there was any.
    /// </summary>
    public bool Correct(DateTime now, SanctuaryRules rules)
    {
        var hungryAtLatest = now.AddMinutes(rules.Ages.Max(static age => age.HungryAfterMinutes));
        var foundAtLatest = now.AddMinutes(At(rules.RescueMinutes, Rescues));
        var wrong = Homes.Values.SelectMany(static home => home.Animals).Where(animal => animal.HungryAt > hungryAtLatest || animal.MoodSince > now).ToArray();
        foreach (var animal in wrong) (animal.HungryAt, animal.MoodSince) = (hungryAtLatest, now);
        if (Search is not { } search || search.Done <= foundAtLatest) return wrong.Length > 0;
        search.Done = foundAtLatest;
        return true;
    }

    public Home HomeOf(string type) => Homes.TryGetValue(type, out var home) ? home : Homes[type] = new Home();

    public int CratesFor(SanctuaryRules rules) => At(rules.Crates, Rescues);

    public bool HasRare(SanctuaryRules rules) => Homes.Values.Any(home => home.HadRare || home.Animals.Exists(animal => animal.Rarity == rules.Rarities[^1].Name));

    /// <summary>Locked ones are no room.</summary>
    public bool IsOpen(string type, SanctuaryRules rules) => rules.Habitats[type] is { ComingSoon: false } habitat
        && (habitat.After == null || rules.LevelAt(HomeOf(habitat.After).Xp) >= habitat.AfterLevel);

    public int RoomIn(string type, SanctuaryRules rules) => IsOpen(type, rules) ? rules.Rooms[rules.LevelAt(HomeOf(type).Xp) - 1] : 0;

    /// <summary>Somebody for a habitat that has room; null when all are full. The first is of the first kind.</summary>
    public Animal? Find(SanctuaryRules rules)
    {
        var kinds = rules.Habitats.Keys.Where(type => HomeOf(type).Animals.Count < RoomIn(type, rules)).ToArray();
        if (kinds.Length == 0) return null;
        var mustBeRare = Rescues + 1 >= rules.RareAtLatest && !HasRare(rules);
        return new Animal
        {
            Id = Guid.NewGuid().ToString(),
            Kind = kinds[Rescues == 0 ? 0 : Draw("kind", kinds.Length)],
            IsFemale = Draw("sex", 2) == 0,
            Rarity = mustBeRare ? rules.Rarities[^1].Name : rules.Rarities[Weigh([.. rules.Rarities.Select(static rarity => rarity.Weight)])].Name,
        };
    }

    public static int At(int[] row, int index) => row[Math.Min(index, row.Length - 1)];

    /// <summary>Chance that stays the same when the request comes again.</summary>
    private int Draw(string what, int among) =>
        (int)(BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes($"{Id}{what}{Rescues}"))) % among);

    private int Weigh(int[] weights)
    {
        var drawn = Draw("rarity", weights.Sum());
        return Array.FindIndex(weights, weight => (drawn -= weight) < 0);
    }

    internal sealed class Mission
    {
        public string Id { get; set; } = "";
        public DateTime Done { get; set; }
        public bool IsSeen { get; set; }
        public Animal Animal { get; set; } = new();
    }

    internal sealed class Home
    {
        public int Xp { get; set; }
        public int Released { get; set; }
        public bool HadRare { get; set; }

        /// <summary>The rarity of whoever left last.</summary>
        public string? LastReleased { get; set; }
        public List<Animal> Animals { get; set; } = [];

        /// <summary>When each decoration came, by place and name.</summary>
        public Dictionary<string, DateTime> Decorations { get; set; } = [];
        public Dictionary<string, string> Selected { get; set; } = [];

        /// <summary>The last level is full once, and stays so.</summary>
        public void Gain(int xp, SanctuaryRules rules) => Xp = Math.Min(Xp + xp, rules.LevelUpXp[^1]);
    }
}
