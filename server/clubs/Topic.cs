namespace Server;

/// <summary>What a kind of deed is worth to those who hear of it.</summary>
/// <param name="Worth">How much they like to speak of it.</param>
/// <param name="Speakers">How many do.</param>
/// <param name="Mood">The reaction that suits what is said about it.</param>
/// <param name="Matter">Of such a matter only the latest is news.</param>
internal sealed record Topic(double Worth = 1, int Speakers = 1, string Mood = "Like", string? Matter = null)
{
    public const string Sad = "Sad";

    /// <summary>All reactions that there are.</summary>
    public static readonly IReadOnlyList<string> Moods = ["Like", "Love", "Celebrate", "Laugh", "Wow", Sad];

    private static readonly Topic Usual = new();

    private static readonly Dictionary<string, Topic> Known = new()
    {
        [Comings.Joined] = new(9, 3, "Love"),
        [Comings.Left] = new(6, 2, Sad),
        [Gifts.Gave] = new(9, 3, "Love"),
        [CoinHelp.Asked] = new(9),
        [CoinHelp.Helped] = new(9),
        [Perks.Won] = new(8, 1, "Celebrate"),
        [Perks.Filled] = new(6, 1, "Celebrate", "stones"),
        [Perks.Reached] = new(1.5, 1, "Wow"),
        [Perks.Lucky] = new(2, 1, "Wow"),
        [Perks.Unlucky] = new(3, 1, Sad),
        [Volcano.Erupted] = new(5, 1, "Like", "volcano"),
        [Volcano.Calmed] = new(3, 1, "Celebrate", "volcano"),
        [FreeGift.Opened] = new(2, 1, "Like", "gift"),
        [Digging.Dug] = new(3, 1, "Wow", "digging"),
        [Sailing.CastOff] = new(9, 2),
        [Sailing.Landed] = new(12, 2, "Celebrate"),
        [ClubLeague.Rose] = new(8, 2, "Celebrate"),
        [ClubLeague.Fell] = new(6, 1, Sad),
        [Quests.Done] = new(3, 1, "Like", "quest"),
        ["hello"] = new(5, 2, "Love"),
        ["thanks"] = new(1, 1, "Love"),
        ["teased"] = new(1, 1, "Laugh"),
        ["trouble"] = new(1, 1, Sad),
        ["grief"] = new(9, 3, Sad),
    };

    public static Topic Of(Deed deed) => Known.GetValueOrDefault(deed.Kind, Usual);
}
