namespace Server;

/// <summary>What an event may ask for: one row for each thing that the game counts. All quests of the calendar take theirs from here.</summary>
/// <param name="Name">Names its picture in <c>hub/</c> and its texts.</param>
/// <param name="Category">By which the game finds the sign on the map and before a level.</param>
/// <param name="Progress">What the game counts.</param>
/// <param name="PerGame">How much of it a usual game brings.</param>
public sealed record Demand(string Name, string Category, string Progress, double PerGame)
{
    /// <summary>So many are drawn in a week at most, so that none comes twice.</summary>
    public const int PerWeek = 6;

    public static readonly Demand
        Wins = new("wins", "winnerWInner", "WIN_GAMES", 0.8), Cards = new("cards", "grabAndGo", "CLEAR_CARD", 25),
        Hearts = new("hearts", "hooray4Hearts", "COLLECT_HEARTS", 6), Spades = new("spades", "sweepingSpades", "COLLECT_SPADES", 6),
        Diamonds = new("diamonds", "diamondDash", "COLLECT_DIAMONDS", 6), Clubs = new("clubs", "clearinClubs", "COLLECT_CLUBS", 6),
        Aces = new("aces", "amazingAces", "CLEAR_ACE", 2), Kings = new("kings", "krazyKings", "CLEAR_KING", 2),
        Queens = new("queens", "catchingQueens", "CLEAR_QUEEN", 2), Jacks = new("jacks", "jumpingJacks", "CLEAR_JACK", 2),
        Coins = new("coins", "coinCraze", "COLLECT_COINS", 1000), Stock = new("stock", "surplusStock", "SURPLUS_STOCK_CARDS", 2),
        RedStars = new("redstars", "none", "COLLECT_RED_STAR", 1.5), Tributes = new("tributes", "tributes", "COLLECT_TRIBUTES", 0.5),
        Treasures = new("treasures", "zuvsPlayDay", "CATCH_ZUV", 0.2), Feathers = new("feathers", "none", "COLLECT_SCAVENGER", 2);

    /// <summary>What everybody can do on any level, in the order in which it is drawn. As six share no divisor with their number, each week differs.</summary>
    private static readonly Demand[] Plain = [Cards, Hearts, Aces, Spades, Coins, Kings, Stock, Diamonds, Queens, Clubs, Jacks];

    public string Picture => $"content:hub/{Name}";

    public string Title => $"event_task_{Name}";

    /// <summary>One of those whose turn it is.</summary>
    /// <param name="place">From 0 up to <see cref="PerWeek"/>, another one for each event.</param>
    public static Demand Drawn(Week week, int place) => Plain[((week.Count * PerWeek + place) % Plain.Length + Plain.Length) % Plain.Length];

    /// <summary>What a usual player reaches in so many games, as a number that one remembers.</summary>
    public int In(int games)
    {
        var amount = PerGame * games;
        var step = amount switch { < 20 => 1, < 100 => 5, < 1000 => 10, _ => 500 };
        return (int)Math.Round(amount / step) * step;
    }
}
