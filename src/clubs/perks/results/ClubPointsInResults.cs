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
    public Image? perkStoneIcon;
    public PerkMeterUIController? perkMeterUIController;
    public VolcanoUI? volcanoUI;
    public VolcanoMeterUIController? volcanoMeter;

    /// <summary>How many tributes the erupted volcano has had, of those that it wants.</summary>
    public Label? tributeTotalText;
    public GameObject? tributeCard;
    public Label? tributeCountText;
    public Animator? perkTributeAnim;

    /// <summary>The number of before, struck out, and the sign of what has raised it.</summary>
    public Label? struckText;
    public Image? raisedBy;
    public Animator? clubPointBoosterStrikeOutAnim;
    public ParticleSystem? burst;

    /// <summary>An event that multiplies club points drops the new number onto the old one.</summary>
    public ResultsMultiplierEventAnimator? multiplied;

    /// <summary>Lessons for who sees this for the first time, in the order in which they come.</summary>
    private static readonly (string Category, Func<ClubPerksModel, bool> IsDue)[] Lessons =
    [
        ("RESULT_INTRO", static _ => LorvaneResults.Inst!.totalBonus > 0),
        ("VOLCANO_INTRO", static perks => perks.IsVolcanoIgnited),
        ("VOLCANO_ERUPTION", static perks => perks.IsVolcanoErupted()),
    ];

    /// <summary>Each begins when the one before it has ended.</summary>
    private readonly List<CoroutineHandle> shows = [];
    private EventData? current;
    private ClubPerksModel? before;
    private string? lesson;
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
        clubPointBoosterStrikeOutAnim!.Play("Wait", -1, 0);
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
            Next(DoShow(current, TributesFound));
        else
            ReportBreak("no_perk_manager");
        return null;
    }

    public override void Finish()
    {
        if (current != null && Results.shouldShowMultiplierEventBonus)
            Next(Multiply(TributesFound, current));
        // One lesson at a time: the one about tributes holds the buttons, so it comes first.
        if (current == null || before == null || LorvaneFtueView.IsShowing()
            || TributesFound > 0 && Services.Of<IClubFtueManager>().CanShowTributesResultFtue())
            return;
        var lessons = Services.Of<ILorvaneFtueController>();
        lesson = Lessons.FirstOrDefault(lesson => lesson.IsDue(before) && lessons.CheckShow(lesson.Category) != null).Category;
        if (lesson != null)
            LorvaneFtueView.ShowCategory(lesson, false, false, Results.ftue_analytics_location);
    }

    /// <summary>Who goes on has seen it, unless he was faster than the guide.</summary>
    public override void Hide()
    {
        if (lesson != null)
            LorvaneFtueView.HideCategory(lesson, LorvaneFtueView.Inst is { IsAlreadyIdle: true });
        lesson = null;
    }

    public override void Reset()
    {
        shows.ForEach(static show => show.StopIncludingAllWaitHandles());
        shows.Clear();
        EndMultiplying();
        contributionBlockGO!.SetActive(false);
    }

    /// <summary>The game has brought points on other ways, too: they are counted after those before them.</summary>
    public void Add(int points)
    {
        if (current != null)
            Next(CountOn(points));
    }

    /// <summary>A card or a film has raised what the game brought: the old number is struck out.</summary>
    public void Raise(int points, Sprite? by, int tributes = 0)
    {
        if (current != null)
            Next(DoRaise(points, by, tributes, current));
    }

    protected override void OnCreated() => multiplied!.OnMultiplyResultTextFinishedAnimating += _ => contributionText!.GameObject.SetActive(false);

    private static int PointsFor(long coins, EventData perkEvent) => Calculator.GetPointsForCoinsWon((int)Math.Min(coins, int.MaxValue), perkEvent);

    private static void ReportBreak(string reason) => TempAnalyticHelper.SendTempAnalytic("results_perk_break", reason);

    private void Next(IEnumerator step) => shows.Add(UpdateMgr.Inst.StartSequence(GameObject, After(shows.LastOrDefault(), step)));

    private static IEnumerator After(CoroutineHandle? earlier, IEnumerator step)
    {
        yield return earlier;
        yield return step;
    }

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
        {
            ReportBreak("after_perks_null");
            yield break;
        }
        ShowPerk(after, !Results.noAnim);
        tributeCard!.SetActive(tributes > 0);
        tributeCountText!.Text = $"x{tributes}";
        yield return SecondsBeforeTributes;
        if (tributes > 0)
            perkTributeAnim!.Play("sacrifice");
        Results.totalTributeContribution = Calculator.GetPointsForTributesFound(tributes, perkEvent, true);
        yield return CountOn(Results.totalTributeContribution);
        yield return DoTributeVolcanoEruptionSequence(after, tributes, perkEvent);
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
        before = after;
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

    private IEnumerator CountOn(long points)
    {
        var (from, to) = (shownPoints, shownPoints + points);
        for (var time = 0f; time < SecondsToCount && from != to; time += Clock.Delta)
        {
            SetContributionText(from + (long)((to - from) * time / SecondsToCount));
            yield return null;
        }
        SetContributionText(to);
    }

    private IEnumerator Multiply(int tributes, EventData perkEvent)
    {
        var more = Calculator.GetPointsFromMultiplierEvent(tributes, Lorvane.CoinsThatCount(perkEvent, Results.totalBonus), perkEvent, Services.Of<IMultiplierEventConfig>());
        if (more < 1)
            yield break;
        multiplied!.Init();
        yield return null;
        multiplied.PlayMultiplyResultAnimation(shownPoints + more);
        yield return multiplied.MultiplyResultAnimationLength;
        SetContributionText(shownPoints + more);
        EndMultiplying();
    }

    private void EndMultiplying()
    {
        multiplied!.Disable();
        contributionText!.GameObject.SetActive(true);
    }

    private void SetContributionText(long value)
    {
        shownPoints = value;
        contributionText!.Text = value > 0 ? $"+{value:n0}" : "";
    }

    private IEnumerator DoRaise(int points, Sprite? by, int tributes, EventData perkEvent)
    {
        if (tributes > 0)
        {
            tributeCountText!.Text = $"x{tributes}";
            tributeCard!.SetActive(true);
            perkTributeAnim!.Play("sacrifice", -1, 0);
        }
        struckText!.Text = contributionText!.Text;
        raisedBy!.Sprite = by;
        clubPointBoosterStrikeOutAnim!.Play("showUpgrade", -1, 0);
        burst!.Play();
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_perkUpgrade", 1);
        yield return CountOn(points);
        if (Perks.GetPerksModel is not { } after)
            yield break;
        if (tributes > 0)
            yield return DoTributeVolcanoEruptionSequence(after, tributes, perkEvent);
        ShowPerk(after, true);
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
