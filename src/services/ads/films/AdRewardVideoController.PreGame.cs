using Place = AdVideo.GamePlacement;

/// <summary>What the screen before a level offers for a film.</summary>
public sealed partial class AdRewardVideoController
{
    /// <summary>A film for club points was seen, and the points are still to come.</summary>
    public bool awardPending { get; set; }

    public bool CanClubPointsRewardVideoBeAwarded() => awardPending |= AdVideo.Inst.GetAwardCount(Place.CLUBPOINTS) < AdVideo.Inst.GetWatchCount(Place.CLUBPOINTS);

    public void DetermineRandomPregameRewardVideoOffer()
    {
        var isEligible = AdsEligibility.EligibleForClubPoints().IsEligible;
        if (CanClubPointsRewardVideoBeAwarded())
        {
            if (isEligible)
                TellClubPoints();
            return;
        }
        var choice = isEligible ? SelectRandomPreGameVideoPlacement() : Place.FREEPLAY;
        if (choice == Place.GLOBAL || !LorvanePreGame.Inst.Exists() || !CanShowAdCTAFor(choice, true))
            return;
        LorvanePreGame.Inst!.ShowAdsPreGameRewardVideoOffer(AdVideo.NameOf(choice));
    }

    /// <summary>By their weights; none if they have none.</summary>
    public Place SelectRandomPreGameVideoPlacement()
    {
        var config = Config?.pregameRVConfig ?? new();
        var sum = config.placementFreePlayWeight + config.placementClubPointsWeight;
        return sum <= 0 ? Place.GLOBAL : Chance.Range(0, sum) < config.placementFreePlayWeight ? Place.FREEPLAY : Place.CLUBPOINTS;
    }
}
