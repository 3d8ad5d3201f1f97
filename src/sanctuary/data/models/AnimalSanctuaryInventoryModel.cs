public interface IAnimalSanctuaryInventoryModel
{
    /// <summary>An item that is missing counts as none.</summary>
    IReadOnlyDictionary<string, int> Items { get; }
}

/// <summary>The sanctuary's own purse.</summary>
public class AnimalSanctuaryInventoryModel : IAnimalSanctuaryInventoryModel
{
    public Dictionary<string, int>? items;

    private IReadOnlyDictionary<string, int>? _items;

    /// <summary>The names of the members are the ids of the items.</summary>
    public enum InventoryType
    {
        none = 0,
        crates = 1,
        paws = 2,
        kibbles = 3,
    }

    public IReadOnlyDictionary<string, int> Items => _items ??= AnimalSanctuaryViews.Map(items, static amount => amount);
}
