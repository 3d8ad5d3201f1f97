#if DEBUG
/// <summary>Plays the memory-match game by itself, to see how often it is won.</summary>
public sealed class MatchGameSimulator
{
    private const int LIVES_MAX = 3;

    private static MatchGameSimulator? inst;

    private readonly List<Card> cards = [];
    private int lives;

    public enum CardType
    {
        ACE,
        KING,
        QUEEN,
        JACK,
    }

    public static MatchGameSimulator Inst => inst ??= new MatchGameSimulator();

    public void RunSimulation(int timesToRun)
    {
        var byLives = new int[LIVES_MAX + 1];
        for (var game = 0; game < timesToRun; game++)
        {
            SimulateGame(false);
            byLives[lives]++;
        }
        Log.Info($"TOTAL GAMES: {timesToRun}");
        for (var left = 0; left <= LIVES_MAX; left++)
            Log.Info($"{left} lives: {byLives[left]} = {(float)byLives[left] / timesToRun * 100}%");
    }

    /// <summary>True if all pairs were found before the lives ran out.</summary>
    public bool SimulateGame(bool showInfo)
    {
        Deal();
        for (var turn = 0; lives > 0 && cards.Count > 0; turn++)
        {
            var first = PickCard(null);
            var second = PickSecondCard(first);
            var matches = first.CardType == second.CardType;
            if (matches)
                cards.RemoveAll(card => card == first || card == second);
            else
                lives--;
            if (!showInfo)
                continue;
            Log.Info($"t{turn}: Card1: {first.CardType}{first.Position}  Card2: {second.CardType}{second.Position}");
            Log.Info(matches ? "MATCH!" : $"LIVES: {lives}");
        }
        return lives > 0;
    }

    private void Deal()
    {
        lives = LIVES_MAX;
        cards.Clear();
        foreach (var type in Enum.GetValues<CardType>())
            cards.AddRange([new Card(type), new Card(type)]);
        MathUtil.Shuffle(cards);
        for (var position = 0; position < cards.Count; position++)
            cards[position].Position = position;
    }

    /// <summary>Turns a card that nobody has seen, or any other than the given one once all are known.</summary>
    private Card PickCard(Card? toExclude)
    {
        var unknown = cards.FindAll(static card => !card.Known);
        var choice = unknown.Count > 0 ? unknown : cards.FindAll(card => card != toExclude);
        var picked = choice[Chance.Range(0, choice.Count)];
        picked.Known = true;
        return picked;
    }

    private Card PickSecondCard(Card firstCard) =>
        cards.Find(card => card.Known && card != firstCard && card.CardType == firstCard.CardType) ?? PickCard(firstCard);

    private sealed class Card(CardType cardType)
    {
        public CardType CardType { get; } = cardType;

        public int Position { get; set; } = -1;

        public bool Known { get; set; }
    }
}
#endif
