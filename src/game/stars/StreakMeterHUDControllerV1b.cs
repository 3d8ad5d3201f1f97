using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>Lets the bar follow the count of cleared cards, celebrates each segment and pays its bonus on the spot.</summary>
public class StreakMeterHUDControllerV1b : IStreakMeterHUDControllerV1
{
    private const float FollowAfter = 0.5f;
    private const float Follow = 0.9995f;
    private const float LeaveAfter = 0.6f;
    private const float BeforeStart = -0.1f;

    private static readonly Vector3 FirstBlob = new(0.009f, 0, -0.1f);
    private static readonly Vector3 LastBlob = new(0.084f, 0, -0.1f);

    private readonly IGoldStarHUDController goldStarHUDController;
    private readonly long?[] earned = new long?[StreakMeterScale.Segments];
    private readonly bool[] isShown = new bool[StreakMeterScale.Segments];
    private IStreakMeterHUD streakMeterHUDv1b = new StreakMeterHUDv1bNoop();
    private CoroutineHandle? streakMeterCoro;
    private CoroutineHandle? streakMeterInnerCoro;
    private float streakMeteTargetOffset;
    private bool streakMeterHUDv1bNoopInUse;

    public StreakMeterHUDControllerV1b(IGoldStarHUDController goldStarHUDController)
    {
        this.goldStarHUDController = goldStarHUDController;
        LoadStreakMeterHUD();
    }

    private static Lorvane? Game => Lorvane.Inst.OrNull();

    private static IEnumerable<int> ReachedSegments => Enumerable.Range(0, StreakMeterScale.SegmentsAt(GetCurrentStreakMeterOffset()));

    private static ScoringTable.Flower[] Milestones => Game?.GetScoringTable()?.flowers ?? [];

    /// <summary>Fewer milestones only move the bar.</summary>
    private static bool PaysBonuses => Milestones.Length >= StreakMeterScale.Segments;

    /// <summary>On the beach the coins come before the star that they are for.</summary>
    private static bool IsStarIntroduced => !LorvaneOnboardingConfig.IsActiveNewIntroIsland()
        || IslandController.Inst.OrNull()?.IslandInfo is not { CurrentLevelNum: < GoldStarShowCfgForNewIntroIslands.levelToShowStreakStar };

    public void UpdateTimer(string timeLeft)
    {
    }

    public void PlayTimeWonAnim()
    {
    }

    public void Start(LorvaneGameType gametype)
    {
        StopStreakCoros();
        Show();
        ShowBackground(gametype);
        UpdateMgr.Inst.StartSequence(ref streakMeterCoro, DoRunStreakMeter());
        if (gametype == LorvaneGameType.ClubCompetition)
            StreakMeterView().ChangeStarsToShovel();
        else
            StreakMeterView().EnsureGoldStarsAreStars();
    }

    /// <summary>Segments whose celebration was still to come show their coins now: the results count them in.</summary>
    public void Stop()
    {
        Hide();
        foreach (var segment in ReachedSegments)
            Pay(segment, SocketPosition(segment));
        UpdateMgr.Inst.DelayedCall(LeaveAfter, StopStreakCoros);
    }

    public long CalculateBonus()
    {
        if (!PaysBonuses || Game is not { } game)
            return 0;
        var milestones = Milestones;
        return ReachedSegments.Sum(segment => game.WinTokensLogicOnly(milestones[segment].bonusAmount));
    }

    /// <summary>The purse doesn't wait for the celebrations.</summary>
    public void PayBonuses()
    {
        foreach (var segment in ReachedSegments)
            Earn(segment);
    }

    public bool WasStreakStarAcheived() => GetCurrentStreakMeterOffset() >= 1;

    public void HideStreakStarAcheivedAsGameWasNotWon() => StreakMeterView().ClearStarAchieved();

    public int CardStreakCountAtPriorMilestone(int currentMeterCardStreak, ScoringTable? table) => (table?.flowers ?? [])
        .Select(static milestone => milestone.streakCount).Where(count => count <= currentMeterCardStreak).DefaultIfEmpty().Max();

    public int GetNumStreakSegmentsCompleted() => StreakMeterScale.SegmentsAt(GetCurrentStreakMeterOffset());

    public void LoadStreakMeterHUD()
    {
        streakMeterHUDv1bNoopInUse = !StreakMeterHUDv1b.Inst.Exists();
        streakMeterHUDv1b = streakMeterHUDv1bNoopInUse ? new StreakMeterHUDv1bNoop() : StreakMeterHUDv1b.Inst!;
    }

    public IStreakMeterHUD StreakMeterView()
    {
        if (streakMeterHUDv1bNoopInUse || !streakMeterHUDv1b.Exists())
            LoadStreakMeterHUD();
        return streakMeterHUDv1b;
    }

    public void Show() => StreakMeterView().Show();

    public void Hide() => StreakMeterView().Hide();

    public void StopStreakCoros()
    {
        streakMeterCoro?.StopIncludingAllWaitHandles();
        streakMeterInnerCoro?.Stop();
        streakMeterCoro = streakMeterInnerCoro = null;
    }

    public static float GetCurrentStreakMeterOffset() => StreakMeterScale.OffsetOf(Game?.meterCardStreak ?? 0, Milestones);

    public static Transform? LastCardClearedTransform() => Game?.lastCardCleared.OrNull()?.root;

    private void ShowBackground(LorvaneGameType gametype)
    {
        var view = StreakMeterView();
        switch (gametype)
        {
            case LorvaneGameType.ClubCompetition:
                goldStarHUDController.ShowBackgroundColorClubCompetition();
                view.ShowBackgroundColorClubCompetition();
                break;
            case LorvaneGameType.FriendChallenge:
                goldStarHUDController.ShowBackgroundColorFriendChallenge();
                view.ShowBackgroundFriendChallenge();
                break;
            case LorvaneGameType.Vidoruvurev when Services.Of<IVidoruvurevEventDataProvider>().GetCurrentLevelType() != VidoruvurevLevelType.Normal:
                goldStarHUDController.ShowBackgroundVidoruvurevBoss();
                view.ShowBackgroundVidoruvurevBoss();
                break;
            default:
                goldStarHUDController.SetTierWood();
                view.ShowBackgroundTierWood();
                break;
        }
    }

    /// <summary>The bar sets out half a second after the count, and at once if the count changes again meanwhile.</summary>
    private IEnumerator DoFollowCount()
    {
        streakMeteTargetOffset = GetCurrentStreakMeterOffset();
        while (true)
        {
            yield return null;
            var offset = GetCurrentStreakMeterOffset();
            if (offset == streakMeteTargetOffset)
                continue;
            for (var waited = 0f; waited < FollowAfter && offset == GetCurrentStreakMeterOffset(); waited += Clock.Delta)
                yield return null;
            streakMeteTargetOffset = offset;
        }
    }

    private IEnumerator DoRunStreakMeter()
    {
        UpdateMgr.Inst.StartSequence(ref streakMeterInnerCoro, DoFollowCount());
        var (amount, maxAmount) = (BeforeStart, BeforeStart);
        while (true)
        {
            var newAmount = Ease.Towards(amount, streakMeteTargetOffset, Follow);
            if (amount < StreakMeterScale.Goal(-1) && newAmount >= StreakMeterScale.Goal(-1))
            {
                yield return 11 / 15f;
                yield return 2 / 3f;
            }
            for (var segment = 0; segment < StreakMeterScale.Segments; segment++)
                if (!StreakMeterScale.IsReached(maxAmount, segment) && StreakMeterScale.IsReached(newAmount, segment))
                    yield return Celebrate(segment);
            const int star = StreakMeterScale.Segments - 1;
            if (StreakMeterScale.IsReached(maxAmount, star) && !StreakMeterScale.IsReached(newAmount, star))
            {
                maxAmount = newAmount;
                (earned[star], isShown[star]) = (null, false);
                StreakMeterView().ClearStarAchieved();
            }
            amount = newAmount;
            if (newAmount > 0)
                maxAmount = Math.Max(maxAmount, newAmount);
            StreakMeterView().SetProgress(Math.Max(0, newAmount));
            yield return null;
        }
    }

    private IEnumerator Celebrate(int segment)
    {
        var socket = Socket(segment);
        var position = SocketPosition(segment);
        BlueJuiceFXController.Inst.OrNull()?.TriggerBlueJuice(socket, LastCardClearedTransform() ?? socket, 0.75f, 1.25f, FirstBlob, LastBlob);
        yield return 1f;
        PlayReached(segment);
        yield return 4 / 15f;
        yield return 1 / 6f;
        Pay(segment, position);
        if (segment == StreakMeterScale.Segments - 1 && IsStarIntroduced)
            AnnounceStar();
        yield return 0.5f;
    }

    private void PlayReached(int segment)
    {
        var view = StreakMeterView();
        switch (segment)
        {
            case 0:
                view.PlayStreakOneAnim();
                PlaySounds(("SFX_streakMeter1", 1), ("SFX_perkUpStinger", 1));
                break;
            case 1:
                view.PlayStreakTwoAnim();
                PlaySounds(("SFX_streakMeter2", 1), ("SFX_perkUpStinger", 1));
                break;
            default:
                view.PlayStreakStarAnim();
                PlaySounds(("SFX_streakCongrats", 1), ("SFX_magicExplosion", 0.9f), ("magic_burst", 1));
                break;
        }
    }

    private void Pay(int segment, Vector3 position)
    {
        if (isShown[segment] || !PaysBonuses || Game is not { } game)
            return;
        isShown[segment] = true;
        var isStar = segment == StreakMeterScale.Segments - 1;
        var text = Text.Inst.TranslateIfContains(isStar && IsStarIntroduced ? "streak_star_bonus" : "streak_bonus") + (segment == 0 ? "\n[[tok]] {0:n0} !!" : "\n[[tok]]{0:n0} !!");
        game.ShowWin(Earn(segment), AtCards(position) + (LorvaneGlobals.Inst?.streakBonusOffset ?? Vector3.zero), text, 0);
        if (!isStar)
            PlaySounds(("SFX_stockBonus", 1), ("magic_burst", 1));
    }

    private long Earn(int segment) => earned[segment] ??= PaysBonuses && Game is { } game ? game.EarnTokens(Milestones[segment].bonusAmount) : 0;

    /// <summary>The HUD is close to the eye, where texts and coins would look huge.</summary>
    private static Vector3 AtCards(Vector3 position) =>
        Camera.Main is { } camera && Lorvane.Inst.OrNull()?.cardsRoot is { } cards && cards.Exists()
            ? camera.ViewportToWorld(camera.WorldToViewport(position) with { z = camera.DistanceTo(cards.Position) })
            : position;

    private static void AnnounceStar()
    {
        Services.Of<IHugeWinBannerUIService>().ConfigureBannerAndPlayShowAnim(Text.Inst.TranslateIfContains("streak_star_event"),
            PowerUp.PowerUpType.None, "SFX_perfectGame", false);
        if (Game is { } game && game.MyPFCardsCount() > 0)
            game.SupressZuvStreakBonusJumpAnimationAtEndOfGame();
    }

    private static void PlaySounds(params (string Cue, float Pitch)[] sounds)
    {
        foreach (var (cue, pitch) in sounds)
            Services.Of<IJukeboxWrapper>().PlaySFX(cue, pitch);
    }

    private Vector3 SocketPosition(int segment) => Socket(segment).OrNull()?.Position ?? Vector3.zero;

    private Transform? Socket(int segment) => segment switch
    {
        0 => StreakMeterView().StreakOneRoot_Transform(),
        1 => StreakMeterView().StreakTwoRoot_Transform(),
        _ => StreakMeterView().StreakStarRoot_Transform(),
    };
}
