using Gender = AnimalSanctuaryAnimalModel.AnimalGender;

/// <summary>For players who can't think of a name. All of them pass the check of names.</summary>
internal static class AnimalNames
{
    private static readonly Dictionary<string, string> Girls = new()
    {
        ["panda"] =
            "Abby|Bao Bao|Miss Panda|Bibi|Blossom|Cha Cha|Clover|Coco|Daisy|Ding Ding|Dumpling|Fay|Ginger|Hana|Honey|Jade|Jia Jia|"
            + "Juniper|Kiki|Lan Lan|Lily|Lotus|Luna|Mei Mei|Mimi|Mochi|Momo|Olive|Pearl|Pepper|Plum|Poppy|Rosie|Sakura|Sesame|"
            + "Willow|Yuzu",
        ["lion"] =
            "Cleo|Ms Whiskers|Amber|Asha|Aurora|Bella|Bonnie|Cinnamon|Dahlia|Duchess|Ella|Flame|Goldie|Hazel|Honey|Indira|Ivy|Kaya|"
            + "Kira|Leona|Marigold|Maya|Noor|Nuru|Peaches|Penny|Queenie|Ruby|Sahara|Savanna|Sienna|Sunny|Tawny|Zuri",
        ["seal"] =
            "Pixie|Teacup|Anchovy|Aqua|Bubbles|Coral|Crystal|Dewdrop|Dorothy|Flipsy|Frosty|Icicle|Isla|Lagoon|Marina|Misty|Moon|"
            + "Nori|Oceana|Opal|Pearl|Pebbles|Ripple|Sandy|Selkie|Shelly|Skye|Snowdrop|Splash|Tiki|Wave",
    };

    private static readonly Dictionary<string, string> Boys = new()
    {
        ["panda"] =
            "Mr Panda|Oreo|Taotao|Bamboo|Bandit|Barley|Ben Ben|Biscuit|Bo Bo|Boomer|Button|Buddy|Chai|Chester|Chewy|Chip|Choco|"
            + "Cookie|Da Da|Dexter|Domino|Felix|Fu Fu|Fudge|George|Gizmo|Gus|Happy|Hugo|Jasper|Jojo|Kai|Kobe|Kung Pao|Lin Lin|Lucky|"
            + "Max|Milo|Moe|Monty|Ninja|Noodle|Oliver|Otis|Pancake|Patches|Peanut|Ping|Pippin|Pudding|Rocky|Rolo|Shadow|Tofu|"
            + "Waffles|Ziggy",
        ["lion"] =
            "Leo|Mr Whiskers|Apollo|Archie|Arlo|Atlas|Ash|Bravo|Bruno|Caesar|Captain|Copper|Dandy|Duke|Ember|Felix|Finn|Fuzzy|Goldy|"
            + "Hercules|Jabari|Jasper|King|Leonard|Major|Mango|Marmalade|Nacho|Nugget|Oscar|Prince|Rex|Roary|Rusty|Samson|Sandy|"
            + "Sunny|Tiger|Zeus",
        ["seal"] =
            "Nugget|Sherlock|Barnacle|Bobber|Bubba|Captain|Chip|Cosmo|Drake|Finn|Flip|Floyd|Frosty|Haddock|Kelp|Lumi|Moby|Neptune|"
            + "Otto|Pickles|Pepe|Rocco|Salty|Skipper|Wally",
    };

    /// <summary>Always the same for the same animal.</summary>
    public static string Of(IAnimalSanctuaryAnimalModel animal) =>
        For(animal.HabitatType, animal.Gender) is { Length: > 0 } names ? names[animal.AnimalId.Sum(static letter => letter) % names.Length] : "";

    public static string[] For(string habitatType, Gender gender) =>
        (gender == Gender.female ? Girls : Boys).GetValueOrDefault(habitatType)?.Split('|') ?? [];
}
