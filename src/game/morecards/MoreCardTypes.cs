/// <summary>How one card of a purchase is dealt.</summary>
public enum MoreCardTypes
{
    Regular = 0,
    ForcedSplitCard = 1,
    ForcedMokuRed = 2,
    ForcedMokuBlack = 3,
    ForcedPlus3 = 4,
    ForcedWild = 5,
}
