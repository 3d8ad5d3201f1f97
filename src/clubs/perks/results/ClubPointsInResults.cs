using System.Collections;
using EventData = ClubPerksEventsCfg.EventData;

/// <summary>What a game has brought to the player's club: points for the perk that he helps, and tributes for the volcano.</summary>
public class ClubPointsInResults : ResultsPart
{
    private const float SecondsToCount = 0.5f, SecondsBeforeTributes = 1, SecondsOfLava = 1;

    /// <summary>Seconds after which the results show what they know, whatever the server does.</summary>
    private const float Patience = 10;

    public GameObject? contributionBlockGO;
    public Label? contributionText;

    /// <summary>An event that multiplies club points drops the new number onto the old one.</summary>
    public ResultsMultiplierEventAnimator? multiplied;
    public Image? perkStoneIcon;
    public PerkMeterUIController? perkMeterUIController;
    public VolcanoUI? volcanoUI;
    public VolcanoMeterUIController? volcanoMeter;

    /// <summary>How many tributes the erupted volcano has had, of those that it wants.</summary>
    public Label? tributeTotalText;
    public GameObject? tributeCard;
    public Label? tributeCountText;
    public Animator? perkTributeAnim;

    private EventData? current;
    private ClubPerksModel? before;
    private CoroutineHandle? show;
    private long shownPoints;

    private static LorvaneResultsManager Perks => LorvaneResultsManager.Inst;

    private static IClubPointsCalcuator Calculator => Services.Of<IClubPointsCalcuator>();

    private static int TributesFound => Services.Of<IHiddenRewardManager>().GetRewardCount(HiddenRewardTypes.ClubTribute);

    public override void Open()
    {
        before = Perks.cachedPerk;
        current = before != null && Services.Of<ISolitaireFeatureAvailability>().AreClubPointsAvailable() ? ClubPerksCfgManager.Inst.CurrentEvent : null;
        contributionBlockGO!.SetActive(current != null);
        if (current == null || before == null)
            return;
        tributeCard!.SetActive(false);
        SetContributionText(0);
        ShowPerk(before, false);
        ShowVolcano(before);
    }

    public override void Count(long coins)
    {
        if (current != null)
            SetContributionText(PointsFor(coins, current));
    }

    /// <summary>Goes on by itself: nobody waits for it.</summary>
    public override IEnumerator? AfterStars()
    {
        if (current != null)
            show = UpdateMgr.Inst.StartSequence(GameObject, DoShow(current, TributesFound));
        return null;
    }

    public override void Reset()
    {
        show?.Stop();
        EndMultiplying();
        contributionBlockGO!.SetActive(false);
    }

    /// <summary>More points have come for the game, from a card or a film.</summary>
    public void Add(int points) => UpdateMgr.Inst.StartSequence(GameObject, DoAdd(points));

    protected override void OnCreated() => multiplied!.OnMultiplyResultTextFinishedAnimating += _ => contributionText!.GameObject.SetActive(false);

    private static int PointsFor(long coins, EventData perkEvent) => Calculator.GetPointsForCoinsWon((int)Math.Min(coins, int.MaxValue), perkEvent);

    private IEnumerator DoShow(EventData perkEvent, int tributes)
    {
        yield return DoShowPoints(perkEvent, tributes);
        if (tributes == 0)
            yield break;
        // The buttons may be waiting for what the guide has to say, whether or not the server has answered.
        while (LorvaneFtueView.IsShowing())
            yield return null;
        if (!Services.Of<IClubFtueManager>().TryTriggerTributeResultFtue() && Results.hackDelayShowResultsButtons)
            Results.ShowResultsButtons();
    }

    private IEnumerator DoShowPoints(EventData perkEvent, int tributes)
    {
        // A game that pays anything brings at least a few points.
        long points = Results.totalBonus < 1 ? 0 : Math.Max(ClubsCfg.Inst?.minClubPointsPerGame ?? 0, PointsFor(Results.totalBonus, perkEvent));
        SetContributionText(points);
        for (var waited = 0f; waited < Patience && (Perks.waitAfterPerk || Lorvane.Inst!.SyncingTributes); waited += Clock.RealDelta)
            yield return null;
        if (Perks.GetPerksModel is not { } after)
            yield break;
        ShowPerk(after, !Results.noAnim);
        tributeCard!.SetActive(tributes > 0);
        tributeCountText!.Text = $"x{tributes}";
        yield return SecondsBeforeTributes;
        if (tributes > 0)
            perkTributeAnim!.Play("sacrifice");
        Results.totalTributeContribution = Calculator.GetPointsForTributesFound(tributes, perkEvent, true);
        yield return CountUp(points, points + Results.totalTributeContribution + Results.clubSeasonalEventClubPoints + Results.animalSanctuaryClubPoints);
        yield return Multiply(perkEvent, tributes);
        yield return DoTributeVolcanoEruptionSequence(after, tributes, perkEvent);
    }

    private IEnumerator Multiply(EventData perkEvent, int tributes)
    {
        var coins = Lorvane.CoinsThatCount(perkEvent, Results.totalBonus);
        var more = Results.shouldShowMultiplierEventBonus
            ? Calculator.GetPointsFromMultiplierEvent(tributes, coins, perkEvent, Services.Of<IMultiplierEventConfig>()) : 0;
        if (more < 1)
            yield break;
        var total = shownPoints + more;
        multiplied!.Init();
        yield return null;
        multiplied.PlayMultiplyResultAnimation(total);
        yield return multiplied.MultiplyResultAnimationLength;
        SetContributionText(total);
        EndMultiplying();
    }

    private void EndMultiplying()
    {
        multiplied!.Disable();
        contributionText!.GameObject.SetActive(true);
    }

    /// <summary>The lava rises; or, once it has come out, tributes are counted until it sinks.</summary>
    private IEnumerator DoTributeVolcanoEruptionSequence(ClubPerksModel after, int tributes, EventData perkEvent)
    {
        var counter = new SolitaireResultsTributeCounter(before, after, tributes, perkEvent);
        var (start, end) = (counter.GetTributeCountStart(), counter.GetTributeCountEnd());
        var (from, to) = (before?.VolcanoProgressInPercentage ?? 0, after.VolcanoProgressInPercentage);
        if (counter.CountsTributes)
            yield return Glide(part => tributeTotalText!.Text = $"{(int)(start + (end - start) * part)}/{perkEvent.volcanoCoolDownMax}");
        if (!counter.IsVolcanoErupted)
            yield return Glide(part => volcanoMeter!.Setup((counter.WasVolcanoErupted ? 1 : from) * (1 - part) + to * part));
        if (Results.IsShowing())
            volcanoUI!.PlayTributeAnimation(after, tributes);
    }

    private static IEnumerator Glide(Action<float> draw)
    {
        for (var time = 0f; time < SecondsOfLava; time += Clock.Delta)
        {
            draw(time / SecondsOfLava);
            yield return null;
        }
        draw(1);
    }

    private IEnumerator CountUp(long from, long to)
    {
        for (var time = 0f; time < SecondsToCount && from != to; time += Clock.Delta)
        {
            SetContributionText(from + (long)((to - from) * time / SecondsToCount));
            yield return null;
        }
        SetContributionText(to);
    }

    private void SetContributionText(long value)
    {
        shownPoints = value;
        contributionText!.Text = $"+{value:n0}";
    }

    private IEnumerator DoAdd(int points)
    {
        yield return show;
        if (Perks.GetPerksModel is { } after)
            ShowPerk(after, true);
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_perkUpgrade", 1);
        yield return CountUp(shownPoints, shownPoints + points);
    }

    private void ShowPerk(ClubPerksModel perks, bool isFilling)
    {
        if (perks.GetPerkModelById(Perks.GetHelpingPerkId, true) is not { } helped)
            return;
        var isErupted = perks.IsVolcanoErupted();
        perkStoneIcon!.Sprite = PerkNumeralData.Inst?.FindSprite(perks, helped);
        perkMeterUIController!.Setup(helped.ProgressInPercentage, isErupted, helped.GetCfg(), isFilling && !isErupted);
    }

    private void ShowVolcano(ClubPerksModel perks)
    {
        var isErupted = perks.IsVolcanoErupted();
        volcanoUI!.SetState(perks, true);
        volcanoMeter!.Setup(isErupted ? 1 : perks.VolcanoProgressInPercentage);
        tributeTotalText!.Text = isErupted ? $"{perks.volcanoCoolDownCounter}/{perks.volcanoSetting.volcanoCoolDownMax}" : "";
    }
}
