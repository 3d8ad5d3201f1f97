using System.Collections;

/// <summary>Two lessons begin on this screen: what coins are for, and the tribute that a club's level holds.</summary>
public partial class LorvanePreGame
{
    private const float TributeLessonDelay = 0.5f;

    /// <summary>Makes room while a lesson needs him elsewhere.</summary>
    [OptionalReference]
    public GameObject? guide;

    [OptionalReference]
    public TipBubble? tip;

    private CoroutineHandle? coinLesson;

    public CoroutineHandle? ShowTutorialSequence3CoinIfNeeded()
    {
        if (LorvaneFtueSequenceController.Inst is not { preDeal: false } lessons || !lessons.Exists() || Lorvane.Inst is not { } game
            || !IsCoinLessonDue(lessons.tutorialState, game.GetCurrentTrackAndLevel(), game.GetCurrentLSD()))
            return null;
        SetPlayButtonInteractable(false);
        return coinLesson = new TutorialSequence3Coin(Services.Of<IUpdateMgrService>()).StartTutorialSequence();
    }

    /// <summary>On the beach only the very first game is free. What comes after it costs something, and if it is the same level again.</summary>
    private static bool IsCoinLessonDue(LorvaneFtueType lesson, TrackAndLevel next, LevelStatusData? status) => next.trackId switch
    {
        PlayfieldDataDB.MAIN_TRACK_ID => lesson == LorvaneFtueType.Tutorial5Coin && status is { completed: false }
            && next.level == UnlockFtueConfig.Inst?.startLevelToShowOldCoinTutorial,
        PlayfieldDataDB.ONBOARDING_TRACK_ID => !TutorialSequence3Coin.IsGivenOnBeach,
        _ => false,
    };

    public void ClubTributeFTUEClickHandler(LorvaneFtueCfgDB.LorvaneFtueCfg? cfg, object? extraData) => LorvaneFtueView.LoadAndCall(static view =>
    {
        view?.Hide();
        view?.FinishShow();
    }, false, true);

    private IEnumerator DoCheckForTutorials()
    {
        yield return TributeLessonDelay;
        if (!levelData.Exists() || didStartHiding || isDoingPlayButtonClick || !ClubPerkTributeManager.Inst.LevelContainTributes(levelData.TrackId, levelData.LevelNum)
            || !Services.Of<IClubFtueManager>().TryTriggerPregameTributeIntroFtue())
            yield break;
        guide?.SetActive(false);
        yield return TributeLessonDelay;
        yield return LorvaneFtueView.WaitUntilGone();
        guide?.SetActive(true);
    }
}
