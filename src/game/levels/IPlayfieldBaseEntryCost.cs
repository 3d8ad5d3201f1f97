/// <summary>The price of a level before benefits and multipliers.</summary>
[GameService]
public interface IPlayfieldBaseEntryCost
{
    long GetCost(IPlayfieldData playfield);
}
