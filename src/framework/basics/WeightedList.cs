public interface IWeightedElement
{
    int Weight { get; }
}

/// <summary>Picks elements as often as their weights say. The total is taken once.</summary>
public sealed class WeightedList<T>(IReadOnlyList<T> elements) where T : IWeightedElement
{
    private readonly int totalWeight = elements.Sum(static element => element.Weight);

    public T GetRandomElement()
    {
        var drawn = Chance.Range(0, totalWeight);
        foreach (var element in elements)
        {
            if (drawn < element.Weight)
                return element;
            drawn -= element.Weight;
        }
        return elements[0];
    }
}
