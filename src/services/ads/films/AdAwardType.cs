namespace Ads;

/// <summary>What a film pays. Notes about unpaid films keep the numbers.</summary>
public enum AdAwardType
{
    Coins = 0,
    FreePlay = 1,
    Wild = 2,
}
