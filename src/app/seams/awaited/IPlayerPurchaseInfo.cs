/// <summary>What the player has bought so far.</summary>
[GameService]
public interface IPlayerPurchaseInfo
{
    bool IsPayer(bool quiet);
}
