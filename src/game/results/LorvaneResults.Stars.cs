using System.Collections;
using EventData = ClubPerksEventsCfg.EventData;

/// <summary>The stars land one after another, and each counts its coins into the total.</summary>
public partial class LorvaneResults
{
    private const int InFront = 20;

    private bool completionStarAnimCompletedFired;
    private bool streakStarAnimCompletedFired;
    private bool speedStarAnimCompletedFired;

    /// <summary>What all stars of one show share.</summary>
    private readonly record struct StarShow(
        float TimeToChange, bool RedStarBoosterActive, int RedStarBoosterMulti, LeaderboardEventPlayerData? EventPlayerData,
        EventData? CurEvent)
    {
        public int RedStarBoosterValue => RedStarBoosterActive && EventPlayerData != null ? RedStarBoosterMulti : 1;
    }

    /// <summary>What sets one star apart.</summary>
    private sealed record Star(
        string Name, Animator? Shape, Animator? Caption, Label? Total, GameObject? Slot, string Sound, float Height)
    {
        public required bool IsEarned { get; init; }

        public required long Amount { get; init; }

        public long Perk { get; init; }

        public Animator? PerkBadge { get; init; }

        /// <summary>How the log names its label; two letters tell where one was missed.</summary>
        public required (string Label, char During, char After) InLog { get; init; }

        public required Action Completed { get; init; }

        public required Func<int, LevelEventParams> Report { get; init; }

        public required Action<IFriendChallengeGameScoreService, long> TellFriend { get; init; }

        public required Func<IInGameSeasonalEventScoreController, int> SeasonalPoints { get; init; }
    }

    public void CompletionStarAnimCompleted() => CountLanding(ref completionStarAnimCompletedFired);

    public void StreakStarAnimCompleted() => CountLanding(ref streakStarAnimCompletedFired);

    public void SpeedStarAnimCompleted() => CountLanding(ref speedStarAnimCompletedFired);

    /// <summary>Coins ring while they are counted.</summary>
    public CoroutineHandle DingDingDingSFX(string sfxID, int timesToPlay, float pauseInBetween)
    {
        return UpdateMgr.Inst.StartSequence(GameObject, Ring(), SequenceType.RealTime);

        IEnumerator Ring()
        {
            for (var i = 0; i < timesToPlay; i++)
            {
                PlaySound(sfxID);
                yield return pauseInBetween;
            }
        }
    }

    private IEnumerator DoCompletionStar(StarShow show)
    {
        var star = new Star(nameof(DoCompletionStar), star1, cat1, completionTotalText, goldStarLeft, "SFX_star1", 0.4f)
        {
            IsEarned = true,
            Amount = completionVal + stockVal + perkCompletionVal,
            Perk = perkCompletionVal,
            PerkBadge = completionBonusAnim,
            InLog = ("completionTotalText", 'A', 'B'),
            Completed = CompletionStarAnimCompleted,
            Report = static booster => new CompletionStarLevelEventParams(booster),
            TellFriend = static (friend, coins) => friend.EndGameCoinProgress_CompletionBonus(coins),
            SeasonalPoints = static score => score.CompletionStarPointsValue(),
        };
        Land(star, show, redStar1, redStar1X2GO, nameof(redStar1X2GO), ref newRedStar1);
        var before = Add(star);
        ShowCoins(star, totalBonus);
        if (totalBonus > 0)
            Ding();
        yield return CountUp(star, show, before);
        SendEarned(star, show);
    }

    private IEnumerator DoStreakStarAndBonus(StarShow show)
    {
        var star = new Star(nameof(DoStreakStarAndBonus), star3, cat3, streakTotalText, goldStarRight,
            "SFX_star3", -0.4f)
        {
            IsEarned = wasStreakStarEarned,
            Amount = streakVal + perkStreakVal,
            Perk = perkStreakVal,
            PerkBadge = streakBonusAnim,
            InLog = ("streakTotalText", 'E', 'F'),
            Completed = StreakStarAnimCompleted,
            Report = static booster => new StreakStarLevelEventParams(booster),
            TellFriend = static (friend, coins) => friend.EndGameCoinProgress_StreakBonus(coins),
            SeasonalPoints = static score => score.StreakStarPointsValue(),
        };
        if (star.IsEarned)
        {
            Land(star, show, redStar3, redStar3X2GO, nameof(redStar3X2GO), ref newRedStar3);
            SendEarned(star, show);
        }
        var before = Add(star);
        timer = 0;
        if (star.IsEarned)
            ShowCoins(star, streakVal);
        if (before > 0)
            Ding();
        yield return CountUp(star, show, before);
    }

    private IEnumerator DoSpeedStarAndBonus(StarShow show)
    {
        var star = new Star(nameof(DoSpeedStarAndBonus), star2, cat2, speedTotalText, goldStarCenter, "SFX_star2", 0)
        {
            IsEarned = wasSpeedStarEarned,
            Amount = timeStarVal,
            InLog = ("speedTotalText", 'C', 'D'),
            Completed = SpeedStarAnimCompleted,
            Report = static booster => new SpeedStarLevelEventParams(booster),
            TellFriend = static (friend, coins) => friend.EndGameCoinProgress_SpeedBonus(coins),
            SeasonalPoints = static score => score.SpeedStarPointsValue(),
        };
        if (star.IsEarned)
        {
            Land(star, show, redStar2, redStar2X2GO, nameof(redStar2X2GO), ref newRedStar2);
            SendEarned(star, show);
        }
        var before = Add(star);
        if (totalBonus > 0)
        {
            ShowCoins(star, timeStarVal);
            timer = 0;
            Ding();
        }
        yield return CountUp(star, show, before);
    }

    private void Land(Star star, StarShow show, Animator? redStar, GameObject? doubler, string doublerName, ref bool isNewRedStar)
    {
        PlayAll("Play_won", star.Shape, star.Caption);
        if (isNewRedStar && Services.Of<ISolitaireFeatureAvailability>().AreRedStarsAvailable())
        {
            PlayAll("Play_won", redStar);
            if (doubler.Exists())
                doubler.SetActive(show.RedStarBoosterActive);
            else
                HOKU.Warn($"{doublerName} == null");
            isNewRedStar = false;
        }
        PlaySound(star.Sound);
    }

    private static void SendEarned(Star star, StarShow show) =>
        Services.Of<ILevelAnalyticHelper>().SendEventForParams(star.Report(show.RedStarBoosterValue));

    /// <summary>The total before the star.</summary>
    private long Add(Star star)
    {
        var before = totalBonus;
        totalBonus += star.Amount;
        return before;
    }

    private void Ding() => DingDingDingSFX("SFX_TokenIncrement", 5, 0.1f);

    /// <summary>Coins burst out beside the star, in front of the screen.</summary>
    private void ShowCoins(Star star, long value)
    {
        if (Camera.Main is not { } camera)
            return;
        var eye = camera.Transform;
        var effect = LorvaneGlobals.Inst.OrNull()?.tokenFXTable.OrNull()?.InstantiateParticleSystem(
            value, 0, eye.Position + 10 * eye.Forward + eye.Right + new Vector3(0, star.Height, 0), 0.625f);
        if (!effect.Exists())
            return;
        foreach (var renderer in effect.GetComponentsInChildren<Renderer>(true))
            renderer.SortingOrder += InFront;
        effect.GetComponent<CoinFlight>()?.order += InFront;
    }

    private IEnumerator CountUp(Star star, StarShow show, long before)
    {
        while (timer < show.TimeToChange && !isTappedAhead)
        {
            var part = timer / show.TimeToChange;
            Write(star, Math.Clamp(part, 0, 1), before, star.InLog.During);
            timer += RealTime.DeltaTime;
            yield return null;
        }
        Write(star, 1, before, star.InLog.After);
        if (star.Perk > 0)
        {
            PerkRisingTextFXController.LoadAndShow($"+ {star.Perk}", star.Total.OrNull()?.Transform, 2, 0, 40, 0);
            PlayAll("PerkBonus_show", star.PerkBadge);
        }
        if (star.IsEarned)
            SendScores(star);
        if (FriendChallengeMode)
            star.TellFriend(Services.Of<IFriendChallengeGameScoreService>(), star.Amount);
    }

    private void Write(Star star, float part, long before, char place)
    {
        if (star.Total.Exists())
            star.Total.Text = Part(star.Amount).Grouped();
        else
            HOKU.Warn($"{star.InLog.Label} == null {place}");
        var shown = before + Part(totalBonus - before);
        if (totalAmountText.Exists())
            totalAmountText.Text = shown.Grouped();
        else
            HOKU.Warn($"totalAmountText == null {place}");
        foreach (var one in parts)
            one.Count(shown);

        long Part(long amount) => part < 1 ? (long)(amount * part) : amount;
    }

    /// <summary>In some events a star sends scores to the event's counter.</summary>
    private void SendScores(Star star)
    {
        var expected = scoreObjAnimCallbacksToWaitOn;
        try
        {
            var (template, count) = HideNSeekMode
                ? (hideNSeekResultsUIPrefabGO, star.SeasonalPoints(Services.Of<IInGameSeasonalEventScoreController>()))
                : WasClubRaceLevel() && HudBottomController.Inst.OrNull()?.ClubRaceCounter != null
                    ? (clubRaceResultsUIPrefabGO, clubRaceScoreObjAmount)
                    : default;
            if (!template.Exists())
                return;
            scoreObjAnimCallbacksToWaitOn++;
            SpawnScoreObjects(count, star.Slot, template, spawnedScoreObjects, star.Completed);
        }
        catch (Exception exception)
        {
            scoreObjAnimCallbacksToWaitOn = expected;
            HOKU.Error($"Exception in {star.Name}", HOKU.Topic.RESULTS, exception);
        }
    }

    private void CountLanding(ref bool hasLanded)
    {
        if (hasLanded)
            return;
        hasLanded = true;
        scoreObjAnimCallbacksCompleted++;
    }
}
