using static Card;
using static LorvaneGetAways;
using static Studio.Levels.Patterns;

namespace Studio.Levels;

/// <summary>What makes the levels of a boat's side track its own. In difficulty and price they are like those of the map on the way from where it lies.</summary>
/// <param name="Figures">No neighbours share one.</param>
/// <param name="FirstModel">The level of the map that its first one is like.</param>
/// <param name="FewestCards">Each level has up to so many more, in turns.</param>
internal sealed record Boat(int Track, Pattern[] Figures, int FirstModel, (int Least, int More) FewestCards)
{
    private const int OtherDeals = 20_000;

    /// <summary>Special cards of each level: so many of the list, in turns. Who comes here knows them.</summary>
    private CardType[] Kinds { get; init; } = [];
    private int KindsAtOnce { get; init; }
    private int Pairs { get; init; } = 1;

    private DecoId[] Sceneries { get; init; } = [];
    private TimeOfDay Light { get; init; }
    private string Music { get; init; } = "";

    /// <summary>Instead of what the number of cards would pay.</summary>
    private string? Payouts { get; init; }

    public static Boat[] All { get; } =
    [
        // A quiet hour on the water: few cards, nearly all open, and many with two values, so that runs are long.
        new(PlayfieldDataDB.MOKU_TRACK_ID, [Ripples, Canoes, Shoal, Paddles], 21, (13, 5))
        {
            Kinds = [CardType.SplitCard],
            KindsAtOnce = 1,
            Pairs = 3,
            Sceneries = [DecoId.loc_TidePool, DecoId.loc_island0a_01, DecoId.loc_TurtleBeach],
            Light = TimeOfDay.sunset,
            Music = "Music_sunrise",
            Payouts = "scoring/runs",
        },
        // The dog's finds: three kinds of special cards on each table.
        new(PlayfieldDataDB.ZUV_TRACK_ID, [Chest, Compass, Crate, Lei, Totems], 36, (22, 6))
        {
            Kinds =
            [
                CardType.MokuGolden, CardType.SplitCard, CardType.MokuBlossom, CardType.HazardTrap, CardType.MokuRed, CardType.NormalBonus, CardType.MokuBlack,
            ],
            KindsAtOnce = 3,
            Sceneries = [DecoId.loc_AlohaHarbor, DecoId.loc_MokuBeach, DecoId.loc_island13_01],
            Light = TimeOfDay.day,
            Music = "Music_hibiscusHarbor",
        },
    ];

    public PlayfieldData Make(int number)
    {
        var level = LevelMaker.Make(FirstModel + number - 1, OtherDeals, Figures, FewestCards.Least + number * 2 % FewestCards.More,
            level => Specials.Add(level, [.. Enumerable.Range(0, KindsAtOnce).Select(turn => Kinds[(number + 2 * turn) % Kinds.Length])], Pairs));
        (level.decoId, level.timeOfDay, level.musicNames) = (Sceneries[number % Sceneries.Length], Light, [Music]);
        if (Payouts != null)
            LevelTuner.Pay(level, Resources.Load<ScoringTable>(Payouts)!);
        return level;
    }
}
