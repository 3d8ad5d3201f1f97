using static LorvaneActiveGameInfo;

/// <summary>The bar with two coins on its way and the streak star at its end.</summary>
public class StreakMeterHUDv1b : GoldStarViewBase, IStreakMeterHUD, ISpeedStarHUD
{
    public Animator? starAchievedAnim;
    public GenericProgressMeterUIController? MeterControl;
    public GameObject? StreakOneRoot;
    public GameObject? StreakTwoRoot;
    public GameObject? StreakStarRoot;
    public Animator? Streak_One;
    public Animator? Streak_Two;
    public GameObject? coinSocket1;
    public GameObject? coinSocket2;
    public GameObject? coinSocket1PFX;
    public GameObject? coinSocket2PFX;
    public GameObject? backgroundTierWood;

    [OptionalReference]
    public GameObject? backgroundTierWoodPattern;

    [OptionalReference]
    public GameObject? backgroundColorBlue;

    [OptionalReference]
    public GameObject? backgroundColorMagenta;

    [OptionalReference]
    public GameObject? backgroundVidoruvurevBoss;
    public Image? StreakStarSocketImage;

    [OptionalReference]
    public Animator? streakMeterAnimator;

    [OptionalReference]
    public ClubSeasonalEventStreakMeterView? ClubSeasonalEventStreakMeterView;

    public static StreakMeterHUDv1b? Inst { get; private set; }

    public virtual void Show() => Reset();

    public virtual void Hide() => Reset();

    public virtual void PlayStreakOneAnim() => Burst(Streak_One, coinSocket1PFX, 0);

    public virtual void PlayStreakTwoAnim() => Burst(Streak_Two, coinSocket2PFX, 1);

    public virtual void PlayStreakStarAnim()
    {
        if (!starAchievedAnim.Exists())
            return;
        StreakStarSocketImage.OrNull()?.Enabled = true;
        Play(starAchievedAnim, "goldstar_show");
        UpdateProgressCounterForStreakCompleted(2);
    }

    public virtual void SetProgress(float progress) => MeterControl.OrNull()?.SetProgressDirect(Math.Clamp(progress, 0, 1));

    public virtual void ClearStarAchieved() => Play(starAchievedAnim, "goldstar_hide");

    public virtual void PlayAnimationOnStreakMeter(string anim) => Play(streakMeterAnimator, anim);

    public virtual void PlayAnimationOnSocket(int socketIndex, string anim)
    {
        var animator = socketIndex switch { 0 => Streak_One, 1 => Streak_Two, 2 => starAchievedAnim, _ => null };
        if (animator.Exists())
            Play(animator, anim);
        else
            HOKU.Error($"No animator for streak socket with index {socketIndex}", HOKU.Topic.HUD);
    }

    public virtual Transform? StreakOneRoot_Transform() => StreakOneRoot.OrNull()?.Transform;

    public virtual Transform? StreakTwoRoot_Transform() => StreakTwoRoot.OrNull()?.Transform;

    public virtual Transform? StreakStarRoot_Transform() => StreakStarRoot.OrNull()?.Transform;

    public virtual void ShowBackgroundTierWood() => ShowOnly(backgroundTierWood, backgroundTierWoodPattern);

    public virtual void ShowBackgroundFriendChallenge() => ShowOnly(backgroundColorBlue);

    public virtual void ShowBackgroundColorClubCompetition() => ShowOnly(backgroundColorMagenta);

    public virtual void ShowBackgroundVidoruvurevBoss() => ShowOnly(backgroundVidoruvurevBoss);

    public virtual void UpdateTimer(string timeLeft)
    {
    }

    public virtual void PlayTimeWonAnim()
    {
    }

    /// <summary>The star's animation has left.</summary>
    public void Exit()
    {
        if (starAchievedAnim.Exists())
            GetComponent<BetterCanvasesController>()?.ResetCanvasStatus();
    }

    protected override void OnCreated()
    {
        if (!Inst.Exists())
            Inst = this;
        SetDefaultGoldStarSprites();
    }

    protected override void OnDestroyed()
    {
        if (Inst == this)
            Inst = null;
    }

    private void Reset()
    {
        Play(starAchievedAnim, "goldstar_hide");
        foreach (var (socket, effect) in ((GameObject?, GameObject?)[])[(coinSocket1, coinSocket1PFX), (coinSocket2, coinSocket2PFX)])
        {
            // Off and on again, so that its animation begins anew.
            socket.SetActiveIfThere(false);
            socket.SetActiveIfThere(true);
            effect.SetActiveIfThere(false);
        }
        MeterControl.OrNull()?.Reset();
    }

    private void Burst(Animator? coin, GameObject? effect, int segment)
    {
        if (!coin.Exists())
            return;
        Play(coin, "meterCoin_burst");
        effect.SetActiveIfThere(true);
        UpdateProgressCounterForStreakCompleted(segment);
    }

    private void ShowOnly(params GameObject?[] shown)
    {
        foreach (var one in (GameObject?[])[backgroundTierWood, backgroundTierWoodPattern, backgroundColorBlue, backgroundColorMagenta, backgroundVidoruvurevBoss])
            one.SetActiveIfThere(shown.Contains(one));
    }

    /// <summary>In the clubs' seasonal event each segment is worth points, which fly to the counter.</summary>
    private void UpdateProgressCounterForStreakCompleted(int streakIndex)
    {
        try
        {
            if (Lorvane.Inst is not { showResults: false, ActiveGameType: LorvaneGameType.ClubSeasonalEvent }
                || Services.Of<IClubSeasonalEventManager>().TryGetCurrentSeason() is not { } season
                || ClubSeasonalEventStreakMeterView.OrNull()?.GetStreakMeterObject(streakIndex) is not { } decoration)
                return;
            Services.Of<IInGameProgressCounterController>().StreakSegmentCompleted(decoration.GetComponent<AnimateToTarget>()!,
                decoration.GetComponentInChildren<ClubSeasonalEventTargetView>(true)!, season.PointsPerStreakSegment);
        }
        catch (Exception e)
        {
            HOKU.Error("UpdateProgressCounterForStreakCompleted exception", HOKU.Topic.HUD, e);
        }
    }
}
