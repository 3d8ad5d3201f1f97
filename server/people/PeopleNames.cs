namespace Server;

/// <summary>What people call themselves: plain letters, at most 16.</summary>
internal static class PeopleNames
{
    private static readonly string[] First =
    [
        "Ada", "Alba", "Alma", "Amelie", "Anna", "Anton", "Ben", "Bella", "Bruno", "Carla", "Carlos", "Chiara", "Chloe", "Clara", "Dario", "Diana", "Elena",
        "Ella", "Emil", "Emma", "Enzo", "Erik", "Eva", "Felix", "Finn", "Fiona", "Flora", "Frida", "Gina", "Greta", "Hanna", "Harry", "Heidi", "Hugo", "Ida",
        "Ines", "Iris", "Jack", "Jana", "Jonas", "Julia", "Karl", "Katie", "Lara", "Laura", "Leo", "Lina", "Lola", "Luca", "Lucia", "Luis", "Maja", "Marco",
        "Maria", "Marie", "Mateo", "Max", "Mia", "Milan", "Mila", "Nadia", "Nico", "Nina", "Noah", "Nora", "Olga", "Olivia", "Oscar", "Otto", "Pablo", "Paula",
        "Pia", "Rita", "Robin", "Romy", "Rosa", "Ruby", "Sam", "Sara", "Sofia", "Stella", "Susi", "Thea", "Theo", "Tilda", "Tom", "Uma", "Vera", "Viola", "Zoe",
    ];

    private static readonly string[] Last =
    [
        "Bay", "Beach", "Bird", "Bloom", "Breeze", "Cards", "Cat", "Cloud", "Coco", "Coral", "Dance", "Dawn", "Diver", "Dream", "Fern", "Flower", "Garden",
        "Heart", "Honey", "Island", "Joker", "Jump", "Kite", "Lagoon", "Leaf", "Lemon", "Lucky", "Mango", "Melon", "Moon", "Ocean", "Orchid", "Otter", "Palm",
        "Papaya", "Pearl", "Pepper", "Queen", "Rain", "River", "Sail", "Sand", "Shell", "Shore", "Sky", "Smile", "Star", "Storm", "Sugar", "Summer", "Sun",
        "Surf", "Tea", "Tide", "Tiger", "Tulip", "Turtle", "Wave", "Wind", "Winner",
    ];

    internal static readonly string[] Portraits =
    [
        "turtle", "otter", "toucan", "flamingo", "panda", "lion", "seal", "lemur", "tiger", "koala", "fox", "frog", "crab", "octopus", "dolphin", "owl",
        "sloth", "elephant", "giraffe", "cat", "pig", "rabbit", "penguin", "puffer",
    ];

    /// <summary>For who has won the island, in their order.</summary>
    internal static readonly string[] IslandPortraits =
    [
        "coconut-cove", "coral-lagoon", "turtle-beach", "bamboo-village", "pirate-bay", "flower-valley", "ember-peak", "crystal-caves", "moon-bay",
        "windmill-cape", "rainbow-falls", "moai-temple", "ice-cream-pier", "mango-market", "whale-watch", "sky-garden",
        "cloud-farm", "feather-lake", "comet-castle",
    ];

    /// <summary>For seasons, clubs and chests.</summary>
    internal static readonly string[] RarePortraits =
    [
        "butterfly", "raindrop", "melon", "diver", "leaf", "lantern", "scarf", "nightcap", "bearer", "bow", "key", "coin", "chest", "medal", "heart", "moneybag",
        "top-hat", "jewel",
    ];

    /// <summary>By which friends call them.</summary>
    public static string FirstOf(int number) => Dice.Pick(First, "first name", number);

    public static string Of(int number)
    {
        var (first, last) = (FirstOf(number), Dice.Pick(Last, "last name", number));
        return Dice.Roll("name", number) switch
        {
            < 0.25 => first,
            < 0.65 => $"{first} {last}",
            < 0.85 => last + first,
            _ => $"{first}{last}".ToLowerInvariant(),
        };
    }
}
