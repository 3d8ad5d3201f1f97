using System.Globalization;
using static LossAversionView;

/// <summary>Wins bring the relay more time; who gives a game up is told what that costs.</summary>
public partial class FriendChallengeGameScoreService
{
    public const string ANALYTIC_VALUE_VARCHAR2_GAME_END_WARNING_SHOW = "game_end_warning_show";
    public const string ANALYTIC_VALUE_VARCHAR2_GAME_END_WARNING_CONT = "game_end_warning_continue";
    public const string ANALYTIC_VALUE_VARCHAR2_GAME_END_WARNING_END = "game_end_warning_end";

    private IFriendChallengeStreakModel? Streak => currentChallenge.CurrentTask == null ? null : currentChallenge.GetCurrentStreak();

    public bool HasBonusTimeForWins() => Streak?.HasBonusTimeForWins() == true;

    public TimeSpan? BonusTimeForWins() =>
        Streak is { } streak && streak.HasBonusTimeForWins() ? TimeSpan.FromMinutes(config.NumberOfBonusMinutesPerWin(streak.GetStreakId())) : null;

    public TimeSpan? TotalBonusTime() => Streak?.PendingBonusTime();

    public bool ShouldShowGameEndMissOutOnBonusDialog() => HasBonusTimeForWins();

    public void ShowGameEndWarningMessage(Action<bool>? callback)
    {
        if (BonusTimeForWins() is not { } bonus)
        {
            callback?.Invoke(true);
            return;
        }
        Tell(ANALYTIC_VALUE_VARCHAR2_GAME_END_WARNING_SHOW);
        var minutes = bonus.TotalMinutes.ToString(CultureInfo.InvariantCulture);
        FriendChallengeLossAversionView.Load(new LossAversionCfg { desc = Text.Inst.TranslateIfContains("fcc_game_end_warning", [minutes]) }, playsOn =>
        {
            Tell(playsOn ? ANALYTIC_VALUE_VARCHAR2_GAME_END_WARNING_CONT : ANALYTIC_VALUE_VARCHAR2_GAME_END_WARNING_END);
            callback?.Invoke(playsOn);
        });
    }

    private void Tell(string what) => analytics.SendUIEvent("fc_challenges_client", what, currentChallenge.GetCurrentChallenge()?.GetChallengeId() ?? "",
        Streak?.GetStreakInstanceId() ?? "", currentChallenge.CurrentTask?.GetTaskInstanceId() ?? "");
}
