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

    public CoroutineHandle? ShowTutorialSequence3CoinIfNeeded()
    {
        if (LorvaneFtueSequenceController.Inst is not { tutorialState: LorvaneFtueType.Tutorial5Coin, preDeal: false } lessons || !lessons.Exists()
            || Lorvane.trackId != PlayfieldDataDB.MAIN_TRACK_ID || Lorvane.Inst is not { } game
            || game.GetCurrentLevelId() != UnlockFtueConfig.Inst?.startLevelToShowOldCoinTutorial || game.GetCurrentLSD() is not { completed: false })
            return null;
        SetPlayButtonInteractable(false);
        return new TutorialSequence3Coin(Services.Of<IUpdateMgrService>()).StartTutorialSequence();
    }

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
