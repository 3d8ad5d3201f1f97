using static LorvaneActiveGameInfo;

/// <inheritdoc/>
/// <remarks>No fault in here may reach the game that is being played.</remarks>
public sealed partial class FriendChallengeGameScoreService(IFriendChallengeCurrentChallenge currentChallenge, IFriendChallengeHUDScoreController hud,
    IFriendChallengeUIManager manager, IFriendCenterRelay_CfgDB_Wrapper config, ILorvaneAnalyticsV2Service analytics,
    IFriendChallengePendingProgressService pendingProgress) : IFriendChallengeGameScoreService
{
    private int gameScore;
    private int gameScoreAlreadySaved;
    private bool wonGame;
    private int startingScore;
    private bool countProgress;
    private int finalStreakBonus;
    private int finalCompletionBonus;
    private int finalSpeedBonus;

    private IFriendChallengeTaskModel Task => currentChallenge.CurrentTask!;

    private bool ActiveChallenge => Inst?.ActiveGameType == LorvaneGameType.FriendChallenge && currentChallenge.CurrentTask != null;

    public void ShowInGameHUD() => Guard.Run(nameof(ShowInGameHUD), HOKU.Topic.FRIEND_CHALLENGE, () =>
    {
        countProgress = ActiveChallenge;
        if (!countProgress)
            return;
        (gameScore, gameScoreAlreadySaved, wonGame) = (0, 0, false);
        (finalStreakBonus, finalCompletionBonus, finalSpeedBonus) = (0, 0, 0);
        startingScore = Task.GetProgress();
        hud.Show(Task.GetTitleText(), startingScore, Task.GetGoal());
    });

    public void InGameCardProgress(IInGameCard card) => Count(nameof(InGameCardProgress), () =>
    {
        if (Task.GetTaskType() == Task_Type.CLEAR_CARDS && Counts(card))
            Add(1);
    });

    public void InGameCoinProgress_StreakBonus(long coins) => CountCoins(Task_Sub_Type.STREAK, coins);

    public void InGameCoinProgress_CompletionBonus(long coins) => CountCoins(Task_Sub_Type.COMPLETION, coins);

    public void EndGameProgress(bool won, bool streakStar, bool speedStar) => Count(nameof(EndGameProgress), () =>
    {
        wonGame = won;
        if (Task.GetTaskType() == Task_Type.PLAY_GAMES || Task.GetTaskType() == Task_Type.WIN_GAMES && won)
            Add(1);
    });

    public void EndGameCoinProgress_CompletionBonus(long coins) => SettleCoins(Task_Sub_Type.COMPLETION, coins, ref finalCompletionBonus);

    public void EndGameCoinProgress_StreakBonus(long coins) => SettleCoins(Task_Sub_Type.STREAK, coins, ref finalStreakBonus);

    /// <summary>Speed counts only where all coins do.</summary>
    public void EndGameCoinProgress_SpeedBonus(long coins) => SettleCoins(null, coins, ref finalSpeedBonus);

    public void NoteProgress(bool won, long completionCoins, long streakCoins, long speedCoins) => Count(nameof(NoteProgress), () =>
    {
        var brought = Task.GetTaskType() switch
        {
            Task_Type.PLAY_GAMES => 1,
            Task_Type.WIN_GAMES => won ? 1 : 0,
            Task_Type.COLLECT_COINS => Task.GetTaskSubtype() switch
            {
                Task_Sub_Type.COMPLETION => completionCoins,
                Task_Sub_Type.STREAK => streakCoins,
                Task_Sub_Type.ANY => completionCoins + streakCoins + speedCoins,
                _ => 0,
            },
            _ => gameScore,
        };
        if (brought >= 1)
            pendingProgress.Save(Task.GetParentChallenge()?.GetChallengeId() ?? "", Task.GetTaskInstanceId(),
                (int)Math.Min(Task.GetProgress() + brought, Task.GetGoal()), Task.GetWins() + (won ? 1 : 0));
    });

    public void SaveProgress()
    {
        if (!countProgress)
            return;
        var delta = gameScore - gameScoreAlreadySaved;
        if (delta >= 1)
        {
            manager.AddProgressAndSendToServer(Task, delta, wonGame, null);
            gameScoreAlreadySaved = gameScore;
        }
        else if (pendingProgress.PendingProgressExistsForTask(Task.GetTaskInstanceId()))
            manager.SyncChallengesFromServer(null);
    }

    public void SaveProgressBeforeStars()
    {
        if (countProgress && Task.GetTaskType() != Task_Type.COLLECT_COINS)
            SaveProgress();
    }

    private bool Counts(IInGameCard card) => Task.GetTaskSubtype() switch
    {
        Task_Sub_Type.ANY => true,
        Task_Sub_Type.HEARTS => card.Suit == Card.Suit.Heart,
        Task_Sub_Type.DIAMONDS => card.Suit == Card.Suit.Diamond,
        Task_Sub_Type.CLUBS => card.Suit == Card.Suit.Club,
        Task_Sub_Type.SPADES => card.Suit == Card.Suit.Spade,
        Task_Sub_Type.FACE_CARDS => card.FaceValue is Card.FaceValue.Jack or Card.FaceValue.Queen or Card.FaceValue.King,
        _ => false,
    };

    private void CountCoins(Task_Sub_Type kind, long coins) => Count(kind.ToString(), () =>
    {
        if (CollectsCoins(kind) || CollectsCoins(Task_Sub_Type.ANY))
            Add((int)coins);
    });

    /// <summary>The final amount replaces what was counted during the game.</summary>
    private void SettleCoins(Task_Sub_Type? kind, long coins, ref int final)
    {
        if (!countProgress)
            return;
        final = (int)coins;
        if (kind != null && CollectsCoins(kind.Value))
            gameScore = (int)coins;
        else if (CollectsCoins(Task_Sub_Type.ANY))
            gameScore = finalStreakBonus + finalCompletionBonus + finalSpeedBonus;
        else
            return;
        hud.UpdateScoreTo(startingScore + gameScore);
    }

    private bool CollectsCoins(Task_Sub_Type kind) => Task.GetTaskType() == Task_Type.COLLECT_COINS && Task.GetTaskSubtype() == kind;

    private void Add(int progress)
    {
        gameScore += progress;
        hud.UpdateScoreTo(startingScore + gameScore);
    }

    private void Count(string what, Action count)
    {
        if (countProgress)
            Guard.Run(what, HOKU.Topic.FRIEND_CHALLENGE, count);
    }
}
