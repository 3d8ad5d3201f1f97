using System.Collections;
using System.Globalization;
using static LorvaneActiveGameInfo;

/// <summary>
/// Cards that double what the game has brought the club: all its points, or its tributes. A film that was seen before the game pays here by itself.
/// </summary>
public class ClubBoostersInResults : ResultsPart
{
    private const string ClubPointBooster = "ClubPointBooster";

    /// <summary>Seconds after which the way on is open again, whatever the server does.</summary>
    private const float Patience = 6;

    private const float FlightSpeed = 2.25f, FlightHeight = 0.75f, SecondsOfTributeBanner = 1.5f;

    public ClubPointsInResults? clubPoints;
    public GameObject? clubPointsCard;
    public Label? clubPointsCardCount;
    public GameObject? tributesCard;
    public Label? tributesCardCount;
    public InfoBubbleUICaller? infoBubbleUiCaller;

    /// <summary>What flies to the number, and stays beside it as the reason.</summary>
    public Image? clubPointBoosterIcon;
    public Image? tributeDoublerIcon;
    public Image? clubPointVideoAwardIcon;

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
        isDisabled = Results.shouldShowMultiplierEventBonus && IsClubPointsEvent || Results.gameType is LorvaneGameType.BetupV2 or LorvaneGameType.BetupV2_AnimalSanctuary;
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
                static () => Inventory.ApplyBoosterCardDelta(ClubPointBooster, -1, "Club Point Booster", true),
                points => DoRaisePoints(points, clubPointBoosterIcon!, Text.Inst.TranslateIfContains("club_point_booster_banner")));
    }

    /// <summary>Wired to the card.</summary>
    public void OnTributeDoublerClicked() => Use(tributesCard!, service.GiveTributes, () =>
    {
        areTributesDoubled = true;
        Inventory.ApplyTributeDoublerDelta(-1, "Tribute Doubler", true);
    }, DoRaiseTributes);

    private static void Offer(GameObject card, Label count, int cards)
    {
        card.SetActive(cards > 0);
        count.Text = $"{cards}";
    }

    /// <summary>A card is gone only if the club has got something for it.</summary>
    private void Use(GameObject card, Action<Action<int>> give, Action pay, Func<int, IEnumerator> show)
    {
        if (isBusy)
            return;
        SetBusy(true);
        UpdateMgr.Inst.DelayedCall(Patience, () => SetWayOn(true));
        give(points =>
        {
            if (points > 0)
                pay();
            if (!this.Exists() || !GameObject.ActiveInHierarchy)
                return;
            if (points > 0)
                UpdateMgr.Inst.StartSequence(GameObject, DoShow(card, show(points)));
            else
                SetBusy(false);
        });
    }

    private IEnumerator DoShow(GameObject card, IEnumerator show)
    {
        card.SetActive(false);
        yield return show;
        SetBusy(false);
    }

    private IEnumerator DoRaisePoints(int points, Image sign, string banner)
    {
        ShowBanner(banner);
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_powerUpGeneral", 1);
        yield return DoFly(sign, clubPoints!.contributionText!.Transform.Position);
        clubPoints.Raise(points, sign.Sprite);
    }

    private IEnumerator DoRaiseTributes(int points)
    {
        ShowBanner(Text.Inst.TranslateIfContains("tribute_double_banner"));
        yield return SecondsOfTributeBanner;
        clubPoints!.Raise(points, tributeDoublerIcon!.Sprite, Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute));
    }

    private static void ShowBanner(string text) =>
        HugeWinBannerController.Inst.OrNull()?.ConfigureBannerAndPlayShowAnim(text, PowerUp.PowerUpType.None, null, false);

    /// <summary>A copy flies in a bow, fast at first.</summary>
    private IEnumerator DoFly(Image sign, Vector3 end)
    {
        var copy = Instantiate(sign.GameObject, Transform, true);
        var start = copy.Transform.Position;
        copy.SetActive(true);
        for (var angle = 0f; angle < MathF.PI / 2; angle += Clock.Delta * FlightSpeed)
        {
            copy.Transform.Position = start + (end - start) * MathF.Sin(angle) + Vector3.up * (FlightHeight * MathF.Sin(2 * angle));
            yield return null;
        }
        Destroy(copy);
    }

    private void SetBusy(bool isBusy)
    {
        this.isBusy = isBusy;
        SetWayOn(!isBusy);
    }

    private void SetWayOn(bool isOpen)
    {
        foreach (var button in new[] { Results.nextBtn, Results.retryBtn, Results.exitBtn, Results.nextTributeButtonGO!.GetComponentInChildren<BetterButton>(true) })
            button.OrNull()?.Interactable = isOpen;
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
            if (!this.Exists())
                return;
            var banner = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("club_point_multiplier_banner"),
                LorvaneGlobals.Inst!.adsCfg!.pregameRVConfig.clubPointsMultiplier);
            UpdateMgr.Inst.StartSequence(GameObject, DoRaisePoints(points, clubPointVideoAwardIcon!, banner));
        });
    }
}
