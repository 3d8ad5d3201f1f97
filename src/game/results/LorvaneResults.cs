using System.Collections;
using static LorvaneActiveGameInfo;

/// <summary>The screen after a level. Here stands what its sides share.</summary>
[NotBuilt]
public partial class LorvaneResults : UIBaseController, ILorvaneResults
{
    public const string CLASS_NAME = "LorvaneResults";

    public static LorvaneResults? Inst { get; protected set; }

    /// <summary>Scores that are still flying to their place.</summary>
    public static List<AnimateToTarget> ActiveAnimateToTargets { get; } = [];

    [NotStored]
    public Action? OnResultsShown;

    [NotStored]
    public Action? OnResultsExited;

    public int lastLevelNum;
    public bool wonLastGame;
    public bool firstTimeWin;
    public bool wasStreakStarEarned;
    public bool wasSpeedStarEarned;
    public bool wasCompletionStarEarned;
    public bool shouldShowMultiplierEventBonus;
    public bool noAnim;
    public bool skipInterstitialThisTime;
    public bool hackDelayShowResultsButtons;
    public bool isMultiplierEventAnimationPlaying;
    public int numStreakSegmentsCompleted;
    public int showCount;
    public long totalBonus;
    public long completionVal;
    public long stockVal;
    public long streakVal;
    public long timeStarVal;
    public long perkCompletionVal;
    public long perkStreakVal;
    public long totalTributeContribution;
    public string cachedGameMode = "";
    public LorvaneGameType gameType;

    public long GetTotalGameBonus => totalBonus;

    public long GetTributeContribution => totalTributeContribution;

    public GameObject? GetResultsViewObj => GameObject;

    public static void LoadAndCall(Action<LorvaneResults?> action, bool callOnFailure, bool activityIndicator)
    {
        if (callOnFailure)
            action(null);
    }

    public void ShowResults(long completionBonus, long stockBonus, long streakBonus, long timeBonus, bool wasCompletionStarEarned,
        bool wasStreakStarEarned, bool wasSpeedStarEarned, long perkCompletionBonus, long perkStreakBonus, bool wonGame, bool firstTimeWin,
        LorvaneGameType gameType, bool shouldShowMultiplierEventBonus, bool noAnim, int tributeContributionFromBenefit,
        int numStreakSegmentsCompleted, int clubSeasonalEventClubPoints, int betupV2Points, int animalSanctuaryClubPoints)
    {
    }

    public int NumPendingNewStars(bool redStarBooster, int redStarMulti) => 0;

    public bool IsShowing() => false;

    public void ForceSkipInterstitialThisTime()
    {
    }

    public void ShowResultsButtons()
    {
    }

    public void OnNextButtonClick()
    {
    }

    public void OnRetryButtonClick()
    {
    }

    public void OnCloseButtonClick()
    {
    }

    public CoroutineHandle? ClickCloseButton() => null;

    public CoroutineHandle? OnFindTributeButtonClick() => null;

    public bool AreRedStarsActive() => false;

    public IEnumerator DoTributeVolcanoEruptionSequence(int tributesFound)
    {
        yield break;
    }
}
