/// <summary>What this game adds to a challenge with a friend.</summary>
[GameService]
public interface IFriendChallengeGameScoreService
{
    void ShowInGameHUD();

    void InGameCoinProgress_StreakBonus(long tokensDelta);

    void InGameCoinProgress_CompletionBonus(long tokensDelta);

    void InGameCardProgress(IInGameCard card);
}
