/*
 * Builds the set of fields about the player that accompanies a support request. GetConfigMap wraps
 * Fields, which gathers account, app and purchase data and turns each into a typed text through
 * Field. Sums pass through Spending, which gives both a step number and a dollar amount, and
 * segments can lift a player to the top step. The map is built anew on each call, so it shows the
 * state at that moment.
 */
using System.Globalization;
using Halcyra.Helpshift;

public interface ILorvaneHelpshiftConversationConfigs
{
    Dictionary<string, object> GetConfigMap();
}

/// <summary>Describes the player to who answers him. Sums are told by their steps, which the analysts share.</summary>
public sealed class LorvaneHelpshiftConversationConfigs(ILorvaneApp lorvaneApp, IPlayerData playerData, IVexoAppInfo vexoAppInfo,
    IPlayerPurchaseInfo playerPurchaseInfo, ITimeUtils timeUtils, INetConfigMgr netConfigs) : ILorvaneHelpshiftConversationConfigs
{
    /// <summary>
    /// In whole dollars of lifetime spending; reaching it exactly is enough.
    /// </summary>
    private const int HOK_PREMIER_THRESHOLD = 2500;
    private const string HOK_PREMIER_SEGMENT = "hok-premier-total-spend";

    /// <summary>Who is in one of these segments stands on the highest step.</summary>
    private const string LifetimeSegment = "c";
    private const string MonthSegment = "v";

    /// <summary>In dollars; the first is reached by any purchase.</summary>
    private static readonly int[] LifetimeSteps = [1, 5, 50, 200, 500, 1000, 5000, 10000, 25000, 50000, 100000, 250000];
    private static readonly int[] MonthSteps = [1, 100, 200, 500, 700, 1000, 2000, 5000, 10000, 20000];

    /// <summary>
    /// Lower bounds in days for the install step; an age equal to a bound has reached it.
    /// </summary>
    private static readonly int[] InstallDays = [7, 14, 21, 30, 60, 90, 180, 270, 365, 730, 1095, 1460];
    /// <summary>
    /// Must run from the longest span to the shortest, since IsLoyal expects the sums to fall.
    /// </summary>
    private static readonly int[] LoyalDays = [28, 21, 14, 7];

    private readonly UserTargetSegments userTargetSegments = netConfigs.GetConfiguration<UserTargetSegments>();

    /// <summary>
    /// True if the player bought something in each of the last four weeks. Every shorter span must
    /// hold less than the longer one, and the last more than nothing: 4000, 3000, 2000 and 1000
    /// cents pass, while 3000, 3000, 2000 and 1000 fail because the oldest week added nothing.
    /// </summary>
    private bool IsLoyal
    {
        get
        {
            var previous = int.MaxValue;
            foreach (var days in LoyalDays)
            {
                var spent = playerPurchaseInfo.TotalPurchasedCentsWithinPastNDays(days);
                if (spent >= previous || spent <= 0)
                    return false;
                previous = spent;
            }
            return true;
        }
    }

    private int DaysSincePurchase
    {
        get
        {
            var last = TimeUtils.ConvertToUniversalTime(playerPurchaseInfo.LastPurchaseDateTime(), TimeUtils.DefaultTimeZone.UTC, TimeUtils.DefaultTime.Min);
            // Counts full days, so 47 hours give 1. A purchase time ahead of the clock gives 0
            // instead of a negative number.
            return Math.Max((timeUtils.NowUTC - last).Days, 0);
        }
    }

    public Dictionary<string, object> GetConfigMap() => new() { ["customIssueFields"] = Fields() };

    /// <summary>
    /// Steps must rise, as the count of steps reached also picks the amount. With LifetimeSteps,
    /// 6000 cents reach 1, 5 and 50 and give step 3 and 60 dollars.
    /// </summary>
    private static (int Step, int Dollars) Spending(int cents, int[] steps, bool isHighest)
    {
        // A purchase below the first step still counts as step 1: 40 cents give step 1 and 1
        // dollar. Nothing spent gives step 0, unless a segment sets the highest step.
        var step = isHighest ? steps.Length : cents <= 0 ? 0 : Math.Max(steps.Count(dollars => cents >= dollars * 100), 1);
        // Raises the amount to the floor of its step, so the two agree: a member of the lifetime
        // segment reports at least 250000 dollars, whatever was bought.
        return (step, Math.Max(cents / 100, step == 0 ? 0 : steps[step - 1]));
    }

    /// <summary>
    /// The invariant culture keeps numbers and dates the same whatever the device's language; null
    /// becomes an empty text.
    /// </summary>
    private static Dictionary<string, string> Field(string type, object? value) =>
        new() { ["type"] = type, ["value"] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "" };

    private Dictionary<string, Dictionary<string, string>> Fields()
    {
        var place = lorvaneApp.GetLatestAvailableTrackAndLevel();
        var (step, dollars) = Spending(playerPurchaseInfo.TotalPurchasedCents(), LifetimeSteps, userTargetSegments.IsInSegment(LifetimeSegment));
        var (monthStep, monthDollars) =
            Spending(playerPurchaseInfo.TotalPurchasedCentsWithinPastNDays(30), MonthSteps, userTargetSegments.IsInSegment(MonthSegment));
        // The cast drops the fraction, so only full days count. An age of 30 reaches four bounds
        // and gives t5 below; 0 gives t1 and 1460 or more gives t13.
        var age = (int)playerData.GetDaysSinceCreated();
        // The premier test comes first, so a segment member is premier even without purchases. As
        // Spending lifts the smallest purchase to 1 dollar, non_payer is left for those who bought
        // nothing.
        return new()
        {
            ["user_id"] = Field("singleline", playerData.userId),
            ["username"] = Field("singleline", playerData.playerName),
            ["app_version"] = Field("singleline", vexoAppInfo.AppVersion),
            ["account_created_date"] = Field("date", playerData.created),
            ["quib_player_level"] = Field("singleline", $"trackId: {place.trackId}, level: {place.level}"),
            ["loyal_payer"] = Field("checkbox", IsLoyal),
            ["days_since_last_purchase"] = Field("number", DaysSincePurchase),
            ["brontal_lifetime_spend"] = Field("number", dollars),
            ["brontal_spend_bucket"] = Field("dropdown", $"c{step}"),
            ["brontal_30_day_spend"] = Field("number", monthDollars),
            ["brontal_30_day_spend_bucket"] = Field("singleline", $"v{monthStep}"),
            ["brontal_days_since_install"] = Field("singleline", $"t{InstallDays.Count(days => age >= days) + 1}"),
            ["brontal_days_active_last_7days"] = Field("number", 7),
            ["days_since_last_activity"] = Field("number", 0),
            ["sdk_version"] = Field("singleline", HelpshiftService.HelpShiftVersion),
            ["device_id"] = Field("singleline", playerData.deviceId),
            ["hok_spend_bucket"] = Field("dropdown", dollars >= HOK_PREMIER_THRESHOLD || userTargetSegments.IsInSegment(HOK_PREMIER_SEGMENT) ? "premier"
                : dollars < 1 ? "non_payer" : "payer"),
        };
    }
}
