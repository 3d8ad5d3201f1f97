public enum FreeItemState
{
    NONE = 0,

    /// <summary>A tap begins a new gift.</summary>
    READY_TO_START = 1,
    READY_TO_UNLOCK = 2,

    /// <summary>The player has tapped; others have to.</summary>
    UNLOCK_CLICKED = 3,

    /// <summary>It is open, and waits in everybody's inbox.</summary>
    READY_TO_CLAIM = 4,
    FAILED_TO_UNLOCK = 5,
}

public interface IGiftShopManager
{
    FreeItemState CurrentState { get; }

    void CheckClubFreeGift(Action<ClubFreeGiftModel?, ClubsOperationError?> handler);

    FreeItemState CheckAndChangeState(ClubFreeGiftModel? gift);

    TimeSpan GetCountDownTimer();
}

/// <summary>How the club's free gift stands: it opens when enough members tap it in time, and after a pause comes the next one.</summary>
public sealed class GiftShopManager : IGiftShopManager
{
    /// <summary>By so much the game's clock may be behind the server's.</summary>
    private static readonly TimeSpan Lag = TimeSpan.FromMinutes(1);

    private static GiftShopManager? inst;

    private DateTime startDateTime = DateTime.MaxValue, endDateTime = DateTime.MaxValue, cooldownEndTime = DateTime.MaxValue;

    static GiftShopManager() => Locator.AddReset(static () => inst = null);

    public static GiftShopManager Inst => inst ??= new();

    public FreeItemState CurrentState { get; private set; }

    private static TimeSpan Duration => TimeSpan.FromHours(GiftShopDBCfg.Inst?.UnlockDuration ?? 0);

    private static TimeSpan CoolDown => TimeSpan.FromHours(GiftShopDBCfg.Inst?.UnlockCoolDown ?? 0);

    public static bool IsClicked(ClubFreeGiftModel gift) => gift.clickedUserIds.Contains(PlayerData.GetPlayerData().userId) == true;

    /// <summary>A gift that nobody has ever tapped is no error.</summary>
    public void CheckClubFreeGift(Action<ClubFreeGiftModel?, ClubsOperationError?> handler)
    {
        var clubs = ClubsOperationManager.Inst;
        clubs.GetClubByUserId(PlayerData.GetPlayerData().userId ?? "", (club, error) =>
        {
            if (club == null)
                handler(null, error);
            else
                clubs.CheckClubFreeGift(club.clubId, (gift, refusal) => handler(gift, refusal?.code == ZOZNetworkError.NOT_FOUND ? null : refusal), true);
        });
    }

    public FreeItemState CheckAndChangeState(ClubFreeGiftModel? gift) => CurrentState = string.IsNullOrEmpty(gift?.startDate) ? FreeItemState.READY_TO_START : StateOf(gift);

    /// <summary>For who knows better than the clock, which may lag a little behind the server's.</summary>
    public void ChangeStateTo(FreeItemState state) => CurrentState = state;

    public TimeSpan GetCountDownTimer()
    {
        switch (CurrentState)
        {
            case FreeItemState.READY_TO_CLAIM or FreeItemState.FAILED_TO_UNLOCK:
                return cooldownEndTime - CurrentTime.Now();
            case FreeItemState.READY_TO_UNLOCK or FreeItemState.UNLOCK_CLICKED:
                if (endDateTime == DateTime.MaxValue)
                    SetTimes(CurrentTime.Now(), CurrentTime.Now() + Duration);
                return endDateTime - CurrentTime.Now();
            default:
                return TimeSpan.Zero;
        }
    }

    private FreeItemState StateOf(ClubFreeGiftModel gift)
    {
        SetTimes(TimeUtils.GetDateTimeFromString(gift.startDate, TimeUtils.DefaultTimeZone.UTC), TimeUtils.GetDateTimeFromString(gift.endDate, TimeUtils.DefaultTimeZone.UTC));
        var now = CurrentTime.Now();
        if (now > cooldownEndTime)
            return FreeItemState.READY_TO_START;
        if (now < startDateTime - Lag || now == cooldownEndTime)
        {
            HOKU.Warn("GiftShop Free Item state should not be NONE", HOKU.Topic.NONE);
            return FreeItemState.NONE;
        }
        if (gift.clickedUserIds.Length == GiftShopDBCfg.Inst?.UnlockClickNeeded)
            return FreeItemState.READY_TO_CLAIM;
        return now > endDateTime ? FreeItemState.FAILED_TO_UNLOCK : IsClicked(gift) ? FreeItemState.UNLOCK_CLICKED : FreeItemState.READY_TO_UNLOCK;
    }

    private void SetTimes(DateTime start, DateTime end) => (startDateTime, endDateTime, cooldownEndTime) = (start, end, end + CoolDown);
}
