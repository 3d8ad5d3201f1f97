public interface IFriendChallenge
{
    string GetChallengeId();

    IFriendChallengeStreakModel? GetCurrentStreakModel();
}

public interface IFriendChallengeStreakModel
{
    string GetStreakInstanceId();
}

public interface IFriendChallengeTask
{
    IFriendChallenge? GetParentChallenge();

    string GetTaskInstanceId();
}

[GameService]
public interface IFriendChallengeCurrentChallenge
{
    IFriendChallengeTask? CurrentTask { get; }

    [WhenAbsent(1)]
    int GetModelVersion();
}

/// <summary>The score of a game for a challenge that two friends play.</summary>
[GameService]
public interface IFriendChallengeGameScoreService
{
    void ShowInGameHUD();

    void InGameCardProgress(IInGameCard card);

    void InGameCoinProgress_CompletionBonus(long coins);

    void InGameCoinProgress_StreakBonus(long coins);

    void EndGameProgress(bool won, bool streakStar, bool speedStar);

    void EndGameCoinProgress_CompletionBonus(long coins);

    void EndGameCoinProgress_StreakBonus(long coins);

    void EndGameCoinProgress_SpeedBonus(long coins);

    void SaveProgress();

    bool HasBonusTimeForWins();

    TimeSpan? BonusTimeForWins();

    TimeSpan? TotalBonusTime();

    bool ShouldShowGameEndMissOutOnBonusDialog();

    void ShowGameEndWarningMessage(Action<bool>? callback);
}

[GameService]
public interface IFriendChallengeHUDScoreController
{
    void Hide();
}

[GameService]
public interface IFriendChallengeLevelSelectorService
{
    void LevelWasPlayed();

    TrackAndLevel? GetRandomTrackAndLevel();
}

[GameService]
public interface IFriendChallengeUIManager
{
    bool ProgressBeingSaved();

    bool CanPlayNextLevel();
}

[GameService]
public interface IFriendCenterRelay_CfgDB_Wrapper
{
    bool IsFeatureEnabled();

    bool IsUIUpdateV1();
}

[NotBuilt]
public partial class CoOpChallenge_Challenge_View : Component
{
    public static void LoadAndCall(Action<CoOpChallenge_Challenge_View?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void InitFromCurrentChallenge()
    {
    }

    public void Show()
    {
    }
}

[NotBuilt]
public partial class CoOpChallenge_Challenge_View_V2 : Component
{
    public static void LoadAndCall(Action<CoOpChallenge_Challenge_View_V2?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void InitFromCurrentChallenge()
    {
    }

    public void Show()
    {
    }
}
