using static LorvaneActiveGameInfo;

/// <summary>
/// Cards that double what the game has brought the club: all its points, or its tributes. A film that was seen before the game pays here by itself.
/// </summary>
public class ClubBoostersInResults : ResultsPart
{
    private const string ClubPointBooster = "ClubPointBooster";

    /// <summary>Seconds after which the way on is open again, whatever the server does.</summary>
    private const float Patience = 6;

    public ClubPointsInResults? clubPoints;
    public GameObject? clubPointsCard;
    public Label? clubPointsCardCount;
    public GameObject? tributesCard;
    public Label? tributesCardCount;
    public InfoBubbleUICaller? infoBubbleUiCaller;

    private ClubPointBoosterService service = null!;
    private bool areTributesDoubled;
    private bool isDisabled;
    private bool isBusy;

    private static StoreInventory Inventory => StoreInventory.Inst;

    private static bool IsClubPointsEvent => Services.Of<IMultiplierEventConfig>() is var multiplier && multiplier.IsEventActive() && multiplier.GetEventType() == MultiplierEventType.CLUB_POINTS;

    public override void Finish()
    {
        (areTributesDoubled, isBusy) = (false, false);
        if (!Services.Of<ISolitaireFeatureAvailability>().AreClubPointsAvailable() || ClubPerksCfgManager.Inst.CurrentEvent == null)
            return;
        service = Services.Make<ClubPointBoosterService>();
        // While lava runs, no perk wants points; but tributes help more than ever.
        var isAsleep = Services.Of<IClubsOperationManager>().GetCurrentPerkWithoutNetworkCall()?.IsVolcanoErupted() == false;
        isDisabled = IsClubPointsEvent || Results.gameType is LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary;
        Offer(clubPointsCard!, clubPointsCardCount!, isAsleep && Results.totalBonus > 0 ? Inventory.GetBoosterCardCount(ClubPointBooster) : 0);
        clubPointsCard!.GetComponent<CanvasGroup>()!.Alpha = isDisabled ? 0.6f : 1;
        var hasTributes = Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute) > 0;
        Offer(tributesCard!, tributesCardCount!, hasTributes && ClubsCfg.Inst?.CanInitializeTributeDoubler == true ? Inventory.GetTributeDoublerCount() : 0);
        if (!hasTributes && Results.totalBonus > 0
            && Results.gameType is not (LorvaneGameType.ClubCompetition or LorvaneGameType.FriendChallenge or LorvaneGameType.ClubRace))
            PayForFilm();
    }

    public override void Reset()
    {
        clubPointsCard!.SetActive(false);
        tributesCard!.SetActive(false);
    }

    /// <summary>Wired to the card.</summary>
    public void OnClubDoublerClicked()
    {
        if (isDisabled)
            infoBubbleUiCaller!.ShowBubbleInfoWithText("2x_club_event_no_booster");
        else
            Use(clubPointsCard!, done => service.GivePoints(areTributesDoubled, false, done),
                static () => Inventory.ApplyBoosterCardDelta(ClubPointBooster, -1, "Club Point Booster", true));
    }

    /// <summary>Wired to the card.</summary>
    public void OnTributeDoublerClicked() => Use(tributesCard!, service.GiveTributes, () =>
    {
        areTributesDoubled = true;
        Inventory.ApplyTributeDoublerDelta(-1, "Tribute Doubler", true);
    });

    private static void Offer(GameObject card, Label count, int cards)
    {
        card.SetActive(cards > 0);
        count.Text = $"{cards}";
    }

    /// <summary>A card is gone only if the club has got something for it.</summary>
    private void Use(GameObject card, Action<Action<int>> give, Action pay)
    {
        if (isBusy)
            return;
        SetBusy(true);
        UpdateMgr.Inst.DelayedCall(Patience, () => SetBusy(false));
        give(points =>
        {
            if (points > 0)
                pay();
            if (!this.Exists())
                return;
            SetBusy(false);
            if (points < 1)
                return;
            card.SetActive(false);
            clubPoints!.Add(points);
        });
    }

    private void SetBusy(bool isBusy)
    {
        this.isBusy = isBusy;
        foreach (var button in new[] { Results.nextBtn, Results.retryBtn, Results.exitBtn })
            button.OrNull()?.Interactable = !isBusy;
    }

    private void PayForFilm()
    {
        var films = AdRewardVideoController.Inst;
        if (!AdsEligibility.EligibleForClubPoints().IsEligible || !films.CanClubPointsRewardVideoBeAwarded())
            return;
        service.GivePoints(false, true, points =>
        {
            if (points < 1)
                return;
            films.RecordAdAwarded("clubpoints", true);
            films.awardPending = false;
            if (this.Exists())
                clubPoints!.Add(points);
        });
    }
}
