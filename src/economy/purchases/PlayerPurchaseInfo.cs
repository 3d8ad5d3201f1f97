/// <summary>What the player has spent.</summary>
[GameService]
public interface IPlayerPurchaseInfo
{
    bool IsPayer(bool quiet = false);

    DateTime LastPurchaseDateTime();

    int TotalPurchasedCents();

    int TotalPurchasedCentsWithinPastNDays(int n);

    float TotalPurchasedDollars();
}

[NotBuilt]
public partial class PlayerPurchaseInfo : IPlayerPurchaseInfo
{
    public static PlayerPurchaseInfo Inst { get; } = new();

    public bool IsPayer(bool quiet = false) => false;

    public DateTime LastPurchaseDateTime() => DateTime.MinValue;

    public int TotalPurchasedCents() => 0;

    public int TotalPurchasedCentsWithinPastNDays(int n) => 0;

    public float TotalPurchasedDollars() => TotalPurchasedCents() / 100f;
}
