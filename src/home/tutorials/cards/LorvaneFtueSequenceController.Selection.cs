using System.Collections;
using static LorvaneFtueType;

/// <summary>Which lesson belongs to a level, and which layout.</summary>
public partial class LorvaneFtueSequenceController
{
    private const float WinCheck = 0.1f;

    /// <summary>Starts the lesson of the level, if there is one. The table ends what is returned together with the game; the others run on.</summary>
    public CoroutineHandle? LoadTutorialSequence(PlayfieldData currentLevelPFData)
    {
        var newIslands = Locator.Inst.GetRequiredService<NewIslandsFtueSequenceController>();
        var lesson = currentLevelPFData.playfieldTutorialState;
        if (!Locator.Inst.GetRequiredService<ILorvaneApp>().IsTutorialLevels() && !newIslands.IsValidNewOnboardngIslandTrack()
            && !IsNonSequenstialTutorial(lesson))
            return null;
        switch (lesson)
        {
            case Tutorial1Basic:
                return (IsNewSequenceOn && CheckIfNewOnboardingPlayfieldIsLoaded() ? GetTutorialSequence1aBasic() : GetTutorialSequence1Basic())
                    .StartTutorialSequence();
            case Tutorial2Streak:
                return ChooseStreakLesson().StartTutorialSequence();
            case Island0aLevel1Intro:
                return GetTutorialSequenceIsland0aLv1Basic().StartTutorialSequence();
            case Island0aLevel2StockPile:
                return GetTutorialSequenceIsland0aLv2Stock().StartTutorialSequence();
            case Island0aLevel3:
                return GetTutorialSequenceIsland0aLv3().StartTutorialSequence();
            case OnboardingMainTrackLevel1:
                return AdvanceAfterWin(OnboardingMainTrackLevel2);
            case OnboardingMainTrackLevel2:
                return AdvanceAfterWin(OnboardingMainTrackLevel3);
            case OnboardingMainTrackLevel3:
                return AdvanceAfterWin(OnboardingMainTrackLevel17);
            case OnboardingMainTrackLevel17:
                return AdvanceAfterWin(NoTutorial);
            case Island0bLevel1CompletionStar:
                newIslands.CheckAndTriggerIsland0bLevel1Ftue();
                GetTutorialSequenceIsland0bLv1CompletionStar().StartTutorialSequence();
                break;
            case Island0bLevel3TimeStar:
                newIslands.CheckAndTriggerIsland0bLevel3Ftue();
                GetTutorialSequenceIsland0bLv3TimeStar().StartTutorialSequence();
                break;
            case Island0bLevel5StreakStar:
                newIslands.CheckAndTriggerIsland0bLevel5Ftue();
                GetTutorialSequenceIsland0bLv5StreakStar().StartTutorialSequence();
                break;
            case Island0bLevel7Wild:
                GetTutorialSequenceIsland0bLv7Wild().StartTutorialSequence();
                break;
            default:
                if (IntroducedFeature(lesson) is { } feature)
                    GetTutorialSequenceThreePanelFtue(feature).StartTutorialSequence();
                break;
        }
        return null;
    }

    /// <summary>The tutorials that belong to one level and don't follow each other.</summary>
    public static bool IsNonSequenstialTutorial(LorvaneFtueType state) => IntroducedFeature(state) != null;

    /// <summary>The layout that a lesson wants on its level: what the backend names, else what the configuration does, else the level's own.</summary>
    public PlayfieldData? GetTutorialPlayfieldData(int levelId)
    {
        var (served, own) = (LorvaneOnboardingNetConfig.Inst, LorvaneOnboardingConfig.Inst);
        var found = served?.GetTutorialLevelConfigByLevelId(levelId) is { } servedLevel ? Named(served.tutorialPlayfields, servedLevel)
            : own?.GetTutorialLevelConfigByLevelId(levelId) is { } ownLevel ? Named(own.tutorialPlayfields, ownLevel)
            : null;
        if (found != null)
            return found;
        HOKU.Warn($"Couldn't locate the Tutorial PlayfieldData with the levelId: {levelId}, falling back to normal GetCurrentPlayfieldData(). "
            + $"LorvaneGlobals.Inst: {LorvaneGlobals.Inst}", HOKU.Topic.FTUE);
        return Lorvane.Inst.OrNull()?.GetCurrentPlayfieldData();

        static PlayfieldData? Named(PlayfieldData[] layouts, LorvaneFtueLevelConfig level) =>
            Array.Find(layouts, layout => layout.Exists() && layout.Name == level.tutorialPlayfieldDataName);
    }

    public ITutorialSequence GetTutorialSequence1aBasic() =>
        new TutorialSequence1aBasic(Get<IUpdateMgrService>(), Get<IGameStateMachine>(), Get<ICardHighlighter>(), Get<IPlayerAssist>());

    public ITutorialSequence GetTutorialSequence1Basic() =>
        new TutorialSequence1Basic(Get<IUpdateMgrService>(), Get<IGameStateMachine>(), Get<ICardHighlighter>(), Get<IPlayerAssist>());

    public ITutorialSequence GetTutorialSequence2aGoldStarHUD() => new TutorialSequence2aGoldStarHUD(Get<IUpdateMgrService>(), Get<ILorvaneApp>());

    public ITutorialSequence GetTutorialSequence2bStreak() =>
        new TutorialSequence2bStreak(Get<IUpdateMgrService>(), Get<ICardHighlighter>(), Get<IPlayerAssist>());

    public ITutorialSequence GetTutorialSequence2Streak() =>
        new TutorialSequence2Streak(Get<IUpdateMgrService>(), Get<ICardHighlighter>(), Get<IPlayerAssist>());

    public ITutorialSequence GetTutorialSequenceIsland0aLv1Basic() => new TutorialSequenceIsland0aLv1Basic(Get<IUpdateMgrService>(),
        Get<IGameStateMachine>(), Get<ICardHighlighter>(), Get<IPlayerAssist>(), Get<GoldStarHUDController>());

    public ITutorialSequence GetTutorialSequenceIsland0aLv2Stock() =>
        new TutorialSequenceIsland0aLv2Stock(Get<IUpdateMgrService>(), Get<ICardHighlighter>(), Get<IPlayerAssist>());

    public ITutorialSequence GetTutorialSequenceIsland0aLv3() => new TutorialSequenceIsland0aLv3(Get<IUpdateMgrService>());

    public ITutorialSequence GetTutorialSequenceIsland0bLv1CompletionStar() => new TutorialSequenceIsland0bLv1CompletionStar(Get<IUpdateMgrService>());

    public ITutorialSequence GetTutorialSequenceIsland0bLv3TimeStar() => new TutorialSequenceIsland0bLv3TimeStar(Get<IUpdateMgrService>());

    public ITutorialSequence GetTutorialSequenceIsland0bLv5StreakStar() => new TutorialSequenceIsland0bLv5StreakStar(Get<IUpdateMgrService>());

    public ITutorialSequence GetTutorialSequenceIsland0bLv7Wild() => new TutorialSequenceIsland0bLv7Wild(Get<IUpdateMgrService>());

    public ITutorialSequence GetTutorialSequenceThreePanelFtue(FtueType ftueType)
    {
        IsThreePanelFtueShowing = true;
        return new TutorialSequenceThreePanelFtue(Get<IUpdateMgrService>(), this, ftueType);
    }

    private static bool IsNewSequenceOn => LorvaneOnboardingNetConfig.Inst is { useNewOnboardingSequenceAndPf: true };

    private static T Get<T>() where T : class => Locator.Inst.GetRequiredService<T>();

    private static FtueType? IntroducedFeature(LorvaneFtueType lesson) => lesson switch
    {
        Island33Level91Boomerang => FtueType.FTUE_BOOMERANG,
        Island34Level181HazardDino => FtueType.FTUE_HAZARD_DINO,
        Island36Level361SplitCard => FtueType.FTUE_SPLIT_CARD,
        Island42Level1Kangaroo => FtueType.FTUE_KANGAROO,
        Island43Level91HazardFlyingCard => FtueType.FTUE_HAZARD_FLYING_CARD,
        _ => null,
    };

    private ITutorialSequence ChooseStreakLesson() =>
        LorvaneGlobals.Inst?.goldStarsHUDCfg is { useNewGoldStarHUDFTUE: true } ? GetTutorialSequence2aGoldStarHUD()
        : IsNewSequenceOn ? GetTutorialSequence2bStreak()
        : GetTutorialSequence2Streak();

    private bool CheckIfNewOnboardingPlayfieldIsLoaded()
    {
        var expected = LorvaneOnboardingNetConfig.Inst?.onboardingLevelOneTutorialPlayfieldName;
        if (GetTutorialPlayfieldData(1)?.Name == expected)
            return true;
        HOKU.Error($"Liveops didn't apply in time - Current Loaded Playfield: {Lorvane.Inst.OrNull()?.GetCurrentPlayfieldData()?.Name}, "
            + $"when it should be: {expected}", HOKU.Topic.FTUE);
        return false;
    }

    /// <summary>For levels that teach by dialogs of their own.</summary>
    private CoroutineHandle AdvanceAfterWin(LorvaneFtueType ftueTypeAfterWin)
    {
        var game = Lorvane.Inst!;
        return UpdateMgr.Inst.StartSequence(DoOnboardingMainTrackTutorialType());

        IEnumerator DoOnboardingMainTrackTutorialType()
        {
            // The table may end this before the next look.
            yield return new RunAfterCurrentCoroutine(reason =>
            {
                if (reason is not UpdateManagerShutdownException && game.Exists() && game.WonGame())
                    Advance();
            });
            while (!game.WonGame())
                yield return WinCheck;
            Advance();
            yield return null;
        }

        void Advance()
        {
            savedData.ftueState = ftueTypeAfterWin;
            savedData.Save();
        }
    }
}
