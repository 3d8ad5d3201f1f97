using System.Collections;

/// <summary>The meter of a club's quest: first what the player gave, then what all gave together.</summary>
public class ClubQuestProgressMeterController : ProgressMeterController
{
    private const float PROGRESSBAR_YIELD_DURATION = 0.15f;
    private const float PROGRESSBAR_ANIMATION_MULTIPLIER = 3;
    private const float LastLook = 1.5f;
    private const string Reveal = "SFX_collectibleReveal";

    public Label? contribSourceText;
    public GameObject? cqProgressBarGo;
    public RectTransform? cqPlayerMarker;
    public RectTransform? cqClubMarker;
    public RectTransform? fullBarTran;
    public Animator? playerAnim;
    public Animator? clubAnim;
    public GameObject? ctaButton;
    public GameObject? userPortraitGO;

    private float maxPlayerThresholdVal;
    private float curPlayerThresholdVal;
    private int playerCurrVal;
    private bool shouldPlayAnim;
    private bool shouldShowCTAButton;
    private bool offline;

    public override void Activate(QuestDisplaySnapshot snapshot, bool shouldShowGoTo, bool isOffline)
    {
        Activate(snapshot.target, shouldShowGoTo);
        offline = isOffline;
        var given = CQV2Manager.Inst.GetPlayerContribution();
        maxPlayerThresholdVal = (float)snapshot.maxContribution / snapshot.target;
        playerCurrVal = Math.Min(given, snapshot.maxContribution);
        curPlayerThresholdVal = given < snapshot.current ? (float)(snapshot.current - given) / snapshot.target : 0;
        shouldPlayAnim = given >= snapshot.maxContribution;
        shouldShowCTAButton = !offline && shouldPlayAnim && !snapshot.isComplete;
        cqProgressBarGo.OrNull()?.SetActive(!offline);
        var player = PlayerData.GetPlayerData();
        userPortraitGO.OrNull()?.GetComponent<UserPortraitUIController>()?.SetSpriteById(player.picId, isRaycast: false, fbId: player.facebookId);
        if (!snapshot.isComplete && !snapshot.isExpired)
            return;
        // Nothing moves any more.
        var reached = Math.Min(snapshot.current, snapshot.target);
        base.SetProgress((float)reached / snapshot.target);
        SetText(reached, snapshot.target);
    }

    public override bool PlayerCompletedClubProgress() => shouldPlayAnim;

    public override void ResetMeter(int targetVal)
    {
        SetProgress(0);
        SetText(0, targetVal);
        ShowMarkers(false);
        playerAnim.OrNull()?.Play("idle");
        clubAnim.OrNull()?.Play("idle");
        contribSourceText.OrNull()?.GameObject.SetActive(false);
    }

    public override void SetProgress(float progress)
    {
        if (!cqProgressBarGo.Exists())
            return;
        if (progress > 0 && !offline)
            cqProgressBarGo.SetActive(true);
        Fill(cqProgressBarGo.RectTransform, progress);
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        cqProgressBarGo.OrNull()?.SetActive(false);
        ShowMarkers(false);
        contribSourceText.OrNull()?.Text = "";
    }

    protected override IEnumerator DoAnimateProgressBar(int toVal, int targetVal, int fromVal, bool playSFX, bool showText)
    {
        if (targetVal == 0)
            yield break;
        isAnimatingProgress = true;
        toVal = Math.Min(toVal, targetVal);
        var (player, club) = ((float)playerCurrVal / targetVal, (float)toVal / targetVal);
        PositionMarkers();
        if (shouldShowCTAButton)
            GoToButtonActive(false);
        EnableMeterFX(true);
        StartDrumRoll();
        SetProgress(0);
        cqPlayerMarker.OrNull()?.GameObject.SetActive(true);
        Say("cq_your_progress");
        playerAnim.OrNull()?.Play("scaleUp");
        yield return PROGRESSBAR_YIELD_DURATION;

        yield return Run(0, player, SetProgress, targetVal, showText);
        if (shouldPlayAnim)
        {
            playerAnim.OrNull()?.Play("show");
            Say("cq_max_progress");
            Jukebox.InstNoCreate?.PlaySFX(Reveal);
        }
        else
        {
            playerAnim.OrNull()?.Play("scaleDown");
        }
        yield return PROGRESSBAR_YIELD_DURATION;
        base.SetProgress(player);
        yield return PROGRESSBAR_YIELD_DURATION;

        var isApart = MathF.Abs(club - player) > (cqPlayerMarker.OrNull()?.Rect.width ?? 0) / (progressBarParentRectTran.OrNull()?.Rect.width ?? 1);
        cqClubMarker.OrNull()?.GameObject.SetActive(isApart);
        Say("cq_club_progress");
        clubAnim.OrNull()?.Play("scaleUp");
        yield return PROGRESSBAR_YIELD_DURATION;
        if (curPlayerThresholdVal > 0)
            yield return Run(player, club, base.SetProgress, targetVal, showText);
        base.SetProgress(club);
        if (showText)
            SetText(toVal, targetVal);
        contribSourceText.OrNull()?.Text = "";
        clubAnim.OrNull()?.Play(toVal == targetVal ? "show" : "scaleDown");
        if (toVal == targetVal)
            Jukebox.InstNoCreate?.PlaySFX(Reveal, 1.1f);
        yield return LastLook;
        EnableMeterFX(false);
        EndDrumRoll();
        if (shouldShowCTAButton)
        {
            ctaButton.OrNull()?.SetActive(true);
            GoToButtonActive(false);
        }
        isAnimatingProgress = false;
    }

    private IEnumerator Run(float from, float to, Action<float> set, int targetVal, bool showText)
    {
        for (var t = 0f; t < 1; t += PROGRESSBAR_ANIMATION_MULTIPLIER * Clock.Delta)
        {
            Show(from + t * (to - from));
            yield return null;
        }
        Show(to);
        yield return null;

        void Show(float share)
        {
            set(share);
            if (showText)
                SetText((int)MathF.Round(share * targetVal), targetVal);
        }
    }

    private void Say(string key)
    {
        if (!contribSourceText.Exists())
            return;
        contribSourceText.GameObject.SetActive(true);
        contribSourceText.Text = Text.Inst.TranslateIfContains(key);
    }

    private void ShowMarkers(bool show)
    {
        cqPlayerMarker.OrNull()?.GameObject.SetActive(show);
        cqClubMarker.OrNull()?.GameObject.SetActive(show);
    }

    /// <summary>The player's stands at the most that one member can give, the club's at the end.</summary>
    private void PositionMarkers()
    {
        if (!fullBarTran.Exists())
            return;
        Place(cqPlayerMarker, maxPlayerThresholdVal - 0.5f);
        Place(cqClubMarker, 0.5f);
        ShowMarkers(false);
    }

    private void Place(RectTransform? marker, float share)
    {
        if (marker.Exists())
            marker.Position = fullBarTran!.TransformPoint(new Vector3(fullBarTran.Rect.width * share, 0)) with { y = marker.Position.y };
    }
}
