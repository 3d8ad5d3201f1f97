using static Card;

namespace Simulation;

/// <summary>The ranks and suits as the rules for all cards ask for them.</summary>
public sealed partial class SimulatedCard
{
    public FaceValue[] FaceValues()
    {
        GetFaceValues(ref cachedFaceValuesArray);
        return cachedFaceValuesArray!;
    }

    public Suit[] Suits()
    {
        GetSuits(ref cachedSuitsArray);
        return cachedSuitsArray!;
    }

    public void GetFaceValues(ref FaceValue[]? values) => Fill(ref values, rank, altRank);

    public void GetSuits(ref Suit[]? values) => Fill(ref values, suit, altSuit);

    public bool FaceValuesMatch(FaceValue faceValue) => rank == faceValue || IsSplit && altRank == faceValue;

    public bool SuitsMatch(Suit suit) => this.suit == suit || IsSplit && altSuit == suit;

    public FaceValue GetMaxFaceValue() => FaceValues().Max();

    public int GetMaxColorOrderSuit() => Suits().Max(SwapToColorOrder);

    public int CompareTo(ICard? other) => this.CompareByRank(other);

    public bool IsUnassigned() =>
        rank == Undecided && altRank == Undecided && suit == Suit.None && altSuit == Suit.None && isNumberedCard;

    /// <summary>The ace follows the king.</summary>
    public bool IncreaseFaceValues() =>
        Step(ref rank, IncreaseFaceValue, "IncreaseRank") && (!IsSplit || Step(ref altRank, IncreaseFaceValue, "IncreaseAltRank"));

    public bool DecreaseFaceValues() =>
        Step(ref rank, DecreaseFaceValue, "DecreaseRank") && (!IsSplit || Step(ref altRank, DecreaseFaceValue, "DecreaseAltRank"));

    private static bool Step(ref FaceValue value, Func<FaceValue, FaceValue> step, string name)
    {
        if (value == Undecided)
        {
            HOKU.Error($"{name} does not support FaceValue == [info1]", HOKU.Topic.SOLITAIRE_GAME, value.ToString());
            return false;
        }
        value = step(value);
        return true;
    }

    private void Fill<T>(ref T[]? values, T first, T second)
    {
        var count = IsSplit ? 2 : 1;
        if (values?.Length != count)
            values = new T[count];
        values[0] = first;
        if (IsSplit)
            values[1] = second;
    }
}
