public interface IAnimalSanctuaryDecoModel
{
    string HabitatType { get; }

    string? HabitatId { get; }

    string DecoId { get; }

    string SlotId { get; }

    /// <summary>What stands in the slot until the player chooses.</summary>
    bool IsDefault { get; }

    bool IsOnSale { get; }

    bool IsEventReward { get; }

    bool Selected { get; }

    /// <summary>Empty unless the store sells it.</summary>
    string? ProductId { get; }

    int PawsToPurchase { get; }

    int DecoGainHabitatXp { get; }

    DateTime PurchaseDateUTC { get; }

    DateTime GrantedDateUTC { get; }

    AnimalSanctuaryDecoModel.Rarity DecoRarity { get; }

    AnimalSanctuaryDecoModel.DecoState State { get; }

    DateTime PreviewDate { get; }

    DateTime AvailableDate { get; }
}

/// <summary>A decoration for one place of a habitat. A date that was never reached is the first of all dates.</summary>
public class AnimalSanctuaryDecoModel : IAnimalSanctuaryDecoModel, ICloneable, IComparable<AnimalSanctuaryDecoModel>
{
    public string decoId = "";
    public string habitatType = "";
    public string? habitatId;
    public string slotId = "";
    public string? rarity;
    public string? productId;
    public int pawsToPurchase;
    public string? decoState;
    public DateTime purchaseDate;
    public DateTime grantedDate;
    public bool isDefault;
    public bool isOnSale;
    public bool isEventReward;
    public bool selected;
    public int decoGainHabitatXp;
    public DateTime previewDate;
    public DateTime availableDate;

    public enum Rarity
    {
        common = 0,
        uncommon = 1,
        rare = 2,
    }

    public enum DecoState
    {
        unavailable = 0,
        comingSoon = 1,
        preview = 2,
        available = 3,
        eventReward = 4,
    }

    public string HabitatType => habitatType;

    public string? HabitatId => habitatId;

    public string DecoId => decoId;

    public string SlotId => slotId;

    public bool IsDefault => isDefault;

    public bool IsOnSale => isOnSale;

    public bool IsEventReward => isEventReward;

    public bool Selected => selected;

    public string? ProductId => productId;

    public int PawsToPurchase => pawsToPurchase;

    public int DecoGainHabitatXp => decoGainHabitatXp;

    public DateTime PurchaseDateUTC => purchaseDate;

    public DateTime GrantedDateUTC => grantedDate;

    public Rarity DecoRarity => AnimalSanctuaryViews.Named(rarity, Rarity.common);

    public DecoState State => AnimalSanctuaryViews.Named(decoState, DecoState.unavailable);

    public DateTime PreviewDate => previewDate;

    public DateTime AvailableDate => availableDate;

    public object Clone() => MemberwiseClone();

    public int CompareTo(AnimalSanctuaryDecoModel? other) => DecoRarity.CompareTo(other?.DecoRarity ?? Rarity.common);

    public class DecoRarityComparer : IComparer<IAnimalSanctuaryDecoModel>
    {
        public int Compare(IAnimalSanctuaryDecoModel? x, IAnimalSanctuaryDecoModel? y) =>
            (x?.DecoRarity ?? Rarity.common).CompareTo(y?.DecoRarity ?? Rarity.common);
    }
}
