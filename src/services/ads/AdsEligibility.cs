[NotBuilt]
public partial class AdsEligibility
{
    public bool IsEligible { get; protected set; }

    public string Reason { get; protected set; } = "";

    /// <summary>
    /// The defaults stay, so the answer is not eligible, with an empty Reason.
    /// </summary>
    public static AdsEligibility EligibleForClubPoints() => new();
}
