public enum UserSegmentStatus
{
    PASSED_ALL_FILTERS = 0,
    FAILED_LEVEL_COMPLETION_FILTER = 1,
    FAILED_IS_PAYER_FILTER = 2,
    FAILED_MIN_PAYMENT_SIZE_FILTER = 3,
    FAILED_MAX_PAYMENT_SIZE_FILTER = 4,
    FAILED_MIN_TOTAL_LIFE_SPEND_FILTER = 5,
    FAILED_MAX_TOTAL_LIFE_SPEND_FILTER = 6,
    FAILED_MIN_LAST_PAYMENT_SIZE_FILTER = 7,
    FAILED_MAX_LAST_PAYMENT_SIZE_FILTER = 8,
    FAILED_FAVORITE_PAYMENT_FILTER = 9,
    FAILED_MIN_DAYS_SINCE_LAST_PAYMENT_FILTER = 10,
}

public partial class UserSegmentFilterData
{
    public string id = "";
    public LevelCompletionData[] levelCompletionData = [];
    public bool isPayer;
    public int minPaymentSize;
    public int maxPaymentSize;
    public int minTotalLifetimeSpend;
    public int maxTotalLifetimeSpend;
    public int minLastPaymentSize;
    public int maxLastPaymentSize;
    public int favoritePaymentSize;
    public int minDaysLastPayment;
}

public partial class LevelCompletionData
{
    public int trackId;
    public int levelId;
}

[NotBuilt]
public partial class UserSegmentService
{
    public UserSegmentStatus DEBUG_DoesPassAllCriteria(UserSegmentFilterData filterData) => default;
}
