/// <summary>What the player has spent.</summary>
public interface IPlayerPurchaseInfo
{
    bool IsPayer(bool quiet = false);

    int TotalPurchasedCents();

    int TotalPurchasedCentsWithinPastNDays(int pastNDays);

    DateTime LastPurchaseDateTime();
}

/// <summary>Sums are kept until a purchase is added; those over some days for half an hour at most.</summary>
public class PlayerPurchaseInfo(ILorvaneIAPSync lorvaneIAPSync) : IPlayerPurchaseInfo
{
    private const int cacheDurationInSeconds = 1800;

    /// <summary>
    /// The record count is the key to the sum: −1 matches no real count, so the first call adds
    /// everything up.
    /// </summary>
    private (int Records, int Cents) total = (-1, -1);
    private (int Records, int Days, DateTime At, int Cents) recent = (-1, -1, DateTime.MinValue, -1);

    public static PlayerPurchaseInfo Inst => Locator.Inst.GetRequiredService<PlayerPurchaseInfo>();

    /// <summary>
    /// Null without transactions. The sort is stable, so of two purchases with the same time the
    /// one listed later wins.
    /// </summary>
    private IIAPTransactionSyncData? Latest => lorvaneIAPSync.GetAllTransactions().OrderBy(static one => one.GetPurchaseTime()).LastOrDefault();

    public bool IsPayer(bool quiet = false) => lorvaneIAPSync.GetTransactionCount() > 0;

    public int TotalPurchasedCents()
    {
        var records = lorvaneIAPSync.GetTransactionCount();
        if (total.Records != records)
            total = (records, lorvaneIAPSync.GetAllTransactions().Sum(static one => one.GetPaymentCents()));
        return total.Cents;
    }

    public float TotalPurchasedDollars() => TotalPurchasedCents() / 100f;

    public int TotalPurchasedCentsWithinPastNDays(int pastNDays)
    {
        var (records, now) = (lorvaneIAPSync.GetTransactionCount(), CurrentTime.Now());
        // Only one span is held, so asking for 7 days, then 30, then 7 again sums three times. The
        // age is taken without its sign, so a clock set back by half an hour or more ends the
        // cache too; at exactly 1800 seconds it is already stale.
        if (recent.Records != records || recent.Days != pastNDays || (now - recent.At).Duration().TotalSeconds >= cacheDurationInSeconds)
            recent = (records, pastNDays, now, lorvaneIAPSync.GetAllTransactions()
                .Where(one => one.HasValidPurchaseTime() && one.WithinPastNDays(pastNDays)).Sum(static one => one.GetPaymentCents()));
        return recent.Cents;
    }

    /// <summary>
    /// DateTime.MinValue means that there was no purchase, so check for it before counting the days
    /// since.
    /// </summary>
    public DateTime LastPurchaseDateTime() => Latest?.GetPurchaseTime() ?? DateTime.MinValue;

    /// <summary>−1 without any.</summary>
    public int LastPurchaseCents() => Latest?.GetPaymentCents() ?? -1;
}
