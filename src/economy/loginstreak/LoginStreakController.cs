public interface ILoginStreakView
{
    void UpdateNextCollectTimer(LoginStreakModel model);

    bool IsShowing();

    void OnCollectButtonClick();

    void StartCollectButtonSequence();

    CoroutineHandle? WaitShow();
}

/// <summary>
/// What the player gets for coming back day after day. From the server's reply it tells what kind of day this is, and it has the server pay
/// the day's reward.
/// </summary>
public partial class LoginStreakController(IHardwareEventUtils _hardwareEventUtils, LoginStreakNetwork _loginStreakNetwork,
    IPredeterminedGameWinRateController _predetermineGameWinRateController)
{
    public const string BACK_BUTTON_CONTEXT = "loginStreak";

    /// <summary>Keys of the texts that explain rewards which run from now on.</summary>
    private static readonly Dictionary<RewardType, string> TimedRewards = new()
    {
        [RewardType.FREEPLAY_TIMER] = "timed_reward_desc_freeplay",
        [RewardType.HOLD_CARD_TIMER] = "timed_reward_desc_holdcard",
        [RewardType.GOLDEN_MOKU_TIMER] = "timed_reward_desc_goldenmoku",
        [RewardType.MORE_CARD_TIMER] = "timed_reward_desc_momocard",
        [RewardType.RSB_TIMER] = "timed_reward_desc_rsb",
    };

    private readonly BackButtonGuard backButton = new(_hardwareEventUtils, BACK_BUTTON_CONTEXT);
    private ILoginStreakView? _loginStreakView;

    public StreakType BonusDayType { get; private set; }

    public LoginStreakDay? CurrentBonusStreakDay { get; private set; }

    public LoginStreakModel? LoginStreakModel => _loginStreakNetwork.LoginStreakModel;

    /// <summary>Negative once the time has come, and −1 before the server has answered.</summary>
    public double GetTimeInSecondsLeftForNextCollect => LoginStreakModel is { } model
        ? (DateTimeOffset.FromUnixTimeSeconds(model.nextCollectTime).UtcDateTime - CurrentTime.Now()).TotalSeconds
        : -1;

    public DateTime Today => _loginStreakNetwork.Today;

    /// <summary>Whether the server has told what it gives today.</summary>
    public bool IsFromToday => _loginStreakNetwork.IsFromToday;

    /// <summary>True when the screen is to show.</summary>
    public bool CheckAndInitializeLoginStreak()
    {
        try
        {
            if (!LoginStreakCfgDB.Inst!.HasClearedMinLoginStreakLevel())
                return false;
            if (LoginStreakModel is not { } model)
            {
                Warn("LoginStreakModel is null ");
                return false;
            }
            if (model.bonusDays is not { Length: > 0 } days)
            {
                Warn("LoginStreakModel bonusDays is null/empty list ");
                return false;
            }
            if (days.Length == 1)
            {
                BonusDayType = StreakType.SAME_BONUS_DAY;
                Choose(days, days[0].day);
                if (IsTimeOwed)
                    CheckForTimedRewardsAndUpadteInbox();
                return false;
            }
            // The game was left open, and the answer for today is on its way.
            if (!IsFromToday)
                return false;
            BonusDayType = model.bonusDay > model.lastBonusDay ? StreakType.NEW_BONUS_DAY : StreakType.MISSED_BONUS_DAY;
            Choose(days, model.bonusDay);
            _predetermineGameWinRateController.InitializeWinRateForUserFirstUserSession();
            return true;
        }
        catch (Exception exception)
        {
            HOKU.Error(" Exception in LoginStreakController.CheckAndInitializeLoginStreak ", HOKU.Topic.LOGIN_STREAK, exception.ToString());
            return false;
        }
    }

    /// <param name="onAnswer">Comes also after a failure.</param>
    public void AskForToday(Action onAnswer) => _loginStreakNetwork.Get(_ => onAnswer());

    /// <summary>What comes serves the next visit to the map: nobody waits for it.</summary>
    public void SyncLoginStreakIfNotAlready()
    {
        if (LoginStreakModel == null || GetTimeInSecondsLeftForNextCollect < 0)
            _loginStreakNetwork.Get(null);
    }

    public void SendGetAndInitializeCurrentStreakDay(Action? handler) => _loginStreakNetwork.Get(result =>
    {
        if (result != LoginStreakNetwork.Result.SUCCESS)
            return;
        CheckAndInitializeLoginStreak();
        handler?.Invoke();
    });

    public RewardItem? GetRewardItemForRewardId(LoginStreakDay? day) =>
        string.IsNullOrEmpty(day?.rewardId) ? null : RewardCfgDB.Inst.GetRewards(day.rewardId, unwrapRandomItems: true).FirstOrDefault();

    public string? GetRewardTextForRewardId(LoginStreakDay? day) => GetRewardItemForRewardId(day)?.DisplayText(useIcon: false, useItemName: true);

    public bool IsTimedReward(RewardType rewardType) => TimedRewards.ContainsKey(rewardType);

    public bool IsTimedReward(IRewardItem? rewardItem) => rewardItem != null && IsTimedReward(rewardItem.GetRewardType());

    public string? GetTimedRewardDesc(IRewardItem? rewardItem) => rewardItem == null ? null : TimedRewards.GetValueOrDefault(rewardItem.GetRewardType());

    private static void Warn(string what) =>
        HOKU.Warn("LoginStreakController.CheckAndInitializeLoginStreak => " + what, HOKU.Topic.LOGIN_STREAK);

    private void Choose(LoginStreakDay[] days, int wanted) =>
        CurrentBonusStreakDay = Array.Find(days, day => day.day == wanted) ?? CurrentBonusStreakDay;
}

/// <summary>What kind of day it is for the streak.</summary>
public enum StreakType
{
    NONE = 0,
    NEW_BONUS_DAY = 1,
    MISSED_BONUS_DAY = 2,

    /// <summary>Collected already.</summary>
    SAME_BONUS_DAY = 3,
}
