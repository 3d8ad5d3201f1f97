/// <summary>
/// Allows red stars in game play only where level nodes show them and the feature itself is
/// available too.
/// </summary>
public sealed class RedStarAvailability(ILeaderboardV2Manager leaderboardV2Manager, ISolitaireFeatureAvailability featureAvailability) : IRedStarAvailability
{
    public bool AvailableOnLevelNodes() => leaderboardV2Manager.ShouldShowRedStarBlock();

    public bool AvailableForGamePlay() => AvailableOnLevelNodes() && featureAvailability.AreRedStarsAvailable();
}
