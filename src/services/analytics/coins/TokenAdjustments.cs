/*
 * Describes changes of the player's coins, one class for each kind of source, and sends each as
 * its own typed event. A caller builds an adjustment and calls SendV3AnalyticEvent, which drops a
 * zero change and otherwise hands the event set to the subclass's override, which picks the event
 * and its arguments. Values peculiar to a kind are stored in the Legacy properties or the base's
 * benefit fields and read back through properties with clearer names, so both views hold the same
 * value. Level adjustments also look up the current track and level when none is named.
 */
using CoinEvents = LorvaneEvents.EventDefinitions.TokenAdjustEventSet;

/// <summary>One change of the player's coins, with where it came from, as analytics tell it.</summary>
public abstract class AbstractTokenAdjustment(long delta, string source, string transactionId)
{
    /// <summary>
    /// The initializer reads the constructor parameter; elsewhere in the class the name means this
    /// field, which the subclasses send.
    /// </summary>
    public readonly long delta = delta;

    public long Delta => delta;

    public string Source { get; } = source;

    public string TransactionId { get; } = transactionId;

    /// <summary>
    /// The Legacy properties can be set just while the object is being built, and a subclass that
    /// leaves one alone keeps the default. Several subclasses use them as the store behind a named
    /// property, so assigning another value there changes that property too.
    /// </summary>
    public string LegacyVarChar2 { get; protected init; } = "";

    public string LegacyVarChar3 { get; protected init; } = "";

    public string LegacyAttr40 { get; protected init; } = "";

    /// <summary>
    /// Kinds without a level of their own keep 0; BaseLevelTokenAdjustment overrides both level
    /// properties.
    /// </summary>
    public virtual int LevelTrack => 0;

    public virtual int LevelNumber => 0;

    /// <summary>A change of nothing is not told.</summary>
    public void SendV3AnalyticEvent()
    {
        // Tests for zero, not for the sign: a change of -500 is sent like one of 500. The event
        // set is not read for a zero change.
        if (delta != 0)
            SendV3AnalyticEventInternal(Trials.Events.TokenAdjust);
    }

    /// <summary>
    /// Reached through SendV3AnalyticEvent, so an override can count on a change other than zero.
    /// Calling it directly from a subclass would go round that check.
    /// </summary>
    protected abstract void SendV3AnalyticEventInternal(CoinEvents eventSet);
}

/// <summary>
/// The optional arguments let a subclass pass just what its kind has; the rest stay at their
/// defaults and can still be read, even when the subclass's event does not carry them.
/// </summary>
public abstract class BaseStandardTokenAdjustment(long delta, string source, string transactionId = "", string benefitId = "",
    int benefitAmt = 0, float percent = 0, int priceCents = 0) : AbstractTokenAdjustment(delta, source, transactionId)
{
    public string BenefitId { get; } = benefitId;

    public int BenefitAmt { get; } = benefitAmt;

    public float Percent { get; } = percent;

    public int PriceCents { get; } = priceCents;

    public string LegacyCustomSessionId { get; protected init; } = "";

    public string LegacyVarChar4 { get; protected init; } = "";

    /// <summary>
    /// Asks the app at each read for the unlocked level of track 0, so the value can change during
    /// the object's life; without a registered app it is 0.
    /// </summary>
    public override int LevelNumber => Locator.Inst.GetService<ILorvaneApp>()?.GetUnlockedLevel(0) ?? 0;
}

/// <summary>A change that belongs to a level: the one named, or the one being played.</summary>
public abstract class BaseLevelTokenAdjustment : BaseStandardTokenAdjustment
{
    /// <summary>
    /// Stands for "the one being played" in both track and level, so -1 cannot be used as a real
    /// id.
    /// </summary>
    public const int CURRENT = -1;

    private readonly int levelTrack;
    private readonly int levelNumber;

    protected BaseLevelTokenAdjustment(long delta, string source, string transactionId, string benefitId, int benefitAmt, int levelTrack,
        int levelNumber) : base(delta, source, transactionId, benefitId, benefitAmt)
    {
        this.levelTrack = levelTrack;
        this.levelNumber = levelNumber;
        // Copied when the adjustment is made, so a level session that begins before the sending
        // does not alter it. A null id, when no session has begun, is replaced.
        LegacyCustomSessionId = LorvaneAnalyticsV2.levelSessionId ?? "";
    }

    /// <summary>
    /// A named track wins; otherwise the app is asked at the time of reading, and 0 is the answer
    /// when there is no app. The ?? belongs to the last branch alone, so a track named as 0 is
    /// returned as 0 without asking.
    /// </summary>
    public override int LevelTrack => levelTrack != CURRENT ? levelTrack : Game?.GetCurrentTrackAndLevel().trackId ?? 0;

    /// <summary>
    /// Decided apart from the track, so one can be named while the other follows the game.
    /// </summary>
    public override int LevelNumber => levelNumber != CURRENT ? levelNumber : Game?.GetCurrentLevelId() ?? 0;

    /// <summary>
    /// Looked up at each use and not kept, so null is possible at any read and the callers above
    /// allow for it.
    /// </summary>
    private static ILorvaneApp? Game => Locator.Inst.GetService<ILorvaneApp>();

    /// <summary>
    /// One named value is enough: with track 3 and level CURRENT this is true, LevelTrack gives 3
    /// and LevelNumber gives the level being played.
    /// </summary>
    public bool HasLevelParams() => levelTrack != CURRENT || levelNumber != CURRENT;
}

public sealed class LevelTokenAdjustment(long delta, string source, string transactionId, string benefitId, int benefitAmt,
    int levelTrack = BaseLevelTokenAdjustment.CURRENT, int levelNumber = BaseLevelTokenAdjustment.CURRENT)
    : BaseLevelTokenAdjustment(delta, source, transactionId, benefitId, benefitAmt, levelTrack, levelNumber)
{
    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet)
    {
        // With a track or level named, the event carries both, and the properties fill in the one
        // left at CURRENT. With neither named, another event is sent that takes no level
        // arguments.
        if (HasLevelParams())
            eventSet.Level.LevelTokenAdjustEvent.Send(delta, Source, TransactionId, BenefitId, BenefitAmt, LevelTrack, LevelNumber);
        else
            eventSet.Level.CurrentLevelTokenAdjustEvent.Send(delta, Source, TransactionId, BenefitId, BenefitAmt);
    }
}

public sealed class BetUpLevelTokenAdjustment : BaseLevelTokenAdjustment
{
    /// <summary>
    /// Passes CURRENT for both track and level, so HasLevelParams is false for this kind and its
    /// level properties follow the game.
    /// </summary>
    public BetUpLevelTokenAdjustment(long delta, string source, string benefitId, int benefitAmt, string betUpVersion, string betUpMultiplier)
        : base(delta, source, "", benefitId, benefitAmt, CURRENT, CURRENT)
    {
        // These assignments feed BetUpVersion and BetUpMultiplier, which the event reads, so
        // removing them as old columns would also take the values from the new event.
        LegacyVarChar2 = betUpVersion;
        LegacyVarChar4 = betUpMultiplier;
    }

    public string BetUpVersion => LegacyVarChar2;

    public string BetUpMultiplier => LegacyVarChar4;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.Level.BetUpLevelTokenAdjustEvent.Send(delta, Source, TransactionId, BenefitId, BenefitAmt, BetUpVersion, BetUpMultiplier);
}

public sealed class StandardTokenAdjustment(long delta, string source, string transactionId = "", string benefitId = "", int benefitAmt = 0,
    float percent = 0, int priceCents = 0)
    : BaseStandardTokenAdjustment(delta, source, transactionId, benefitId, benefitAmt, percent, priceCents)
{
    /// <summary>
    /// Sends the full set of standard values, including the percent and price that most other kinds
    /// leave out.
    /// </summary>
    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.StandardTokenAdjustEvent.Send(delta, Source, TransactionId, BenefitId, BenefitAmt, Percent, PriceCents);
}

public sealed class CampaignRewardTokenAdjustment : BaseStandardTokenAdjustment
{
    public CampaignRewardTokenAdjustment(long delta, string source, string transactionId, string sourceId, string campaignInstanceId)
        : base(delta, source, transactionId)
    {
        LegacyVarChar3 = sourceId;
        // The session property carries the campaign instance here, and CampaignId reads it back.
        LegacyCustomSessionId = campaignInstanceId;
    }

    public string SourceId => LegacyVarChar3;

    public string CampaignId => LegacyCustomSessionId;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.CampaignRewardTokenAdjustEvent.Send(delta, Source, TransactionId, SourceId, CampaignId);
}

public sealed class ClubCreateTokenAdjustment : BaseStandardTokenAdjustment
{
    public ClubCreateTokenAdjustment(long delta, string source, string clubId) : base(delta, source) => LegacyVarChar3 = clubId;

    public string ClubId => LegacyVarChar3;

    /// <summary>
    /// Leaves out the transaction id, which the constructor did not take and which therefore still
    /// has its default.
    /// </summary>
    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.ClubCreateTokenAdjustEvent.Send(delta, Source, ClubId);
}

public sealed class ClubRankRewardTokenAdjustment : BaseStandardTokenAdjustment
{
    public ClubRankRewardTokenAdjustment(long delta, string source, string eventId) : base(delta, source) => LegacyVarChar3 = eventId;

    public string EventId => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.ClubRankRewardTokenAdjustEvent.Send(delta, Source, EventId);
}

public sealed class CSMsgTokenAdjustment : BaseStandardTokenAdjustment
{
    public CSMsgTokenAdjustment(long delta, string source, string message) : base(delta, source) => LegacyVarChar3 = message;

    public string Message => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.CSMessageTokenAdjustEvent.Send(delta, Source, Message);
}

public sealed class DailyPerkRewardTokenAdjustment : BaseStandardTokenAdjustment
{
    /// <summary>
    /// Unlike the other kinds that store one id in LegacyVarChar3, this one also fills the benefit
    /// fields, and its event sends all three.
    /// </summary>
    public DailyPerkRewardTokenAdjustment(long delta, string source, string perkSource, string benefitId, int benefitAmt)
        : base(delta, source, "", benefitId, benefitAmt) => LegacyVarChar3 = perkSource;

    public string PerkSource => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.DailyPerkRewardTokenAdjustEvent.Send(delta, Source, TransactionId, BenefitId, BenefitAmt, PerkSource);
}

public sealed class GiftBoxRewardTokenAdjust : BaseStandardTokenAdjustment
{
    /// <summary>
    /// The gift box id comes before the transaction id here but after it in the event. Both are
    /// strings, so a swap in a call would compile unnoticed.
    /// </summary>
    public GiftBoxRewardTokenAdjust(long delta, string source, string giftBoxId, string transactionId) : base(delta, source, transactionId) =>
        LegacyVarChar3 = giftBoxId;

    public string GiftBoxId => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.GiftBoxRewardTokenAdjustEvent.Send(delta, Source, TransactionId, GiftBoxId);
}

public sealed class GoalRewardTokenAdjustment : BaseStandardTokenAdjustment
{
    public GoalRewardTokenAdjustment(long delta, string source, string goalId) : base(delta, source) => LegacyVarChar3 = goalId;

    public string GoalId => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.GoalRewardTokenAdjustEvent.Send(delta, Source, GoalId);
}

public sealed class InitialPlayerBalanceTokenAdjustment : BaseStandardTokenAdjustment
{
    /// <summary>
    /// A fixed marker in the legacy session property; the event below sends just the change and its
    /// source.
    /// </summary>
    public InitialPlayerBalanceTokenAdjustment(long delta, string source) : base(delta, source) =>
        LegacyCustomSessionId = "set_initial_player_balance";

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.InitialPlayerBalanceTokenAdjustEvent.Send(delta, Source);
}

public sealed class LeaderboardRankRewardTokenAdjustment : BaseStandardTokenAdjustment
{
    /// <summary>
    /// Reuses the base's benefit fields: rank "3", bucket "b7" and score 1200 become LegacyVarChar3
    /// "3", BenefitId "b7" and BenefitAmt 1200. Code that reads BenefitAmt of any adjustment must
    /// expect a score here, not an amount of a benefit.
    /// </summary>
    public LeaderboardRankRewardTokenAdjustment(long delta, string source, string rank, string bucketId, int score)
        : base(delta, source, "", bucketId, score) => LegacyVarChar3 = rank;

    public string Rank => LegacyVarChar3;

    public string BucketId => BenefitId;

    public int Score => BenefitAmt;

    /// <summary>
    /// The event takes bucket, score and rank, an order that differs from the constructor's.
    /// </summary>
    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.LeaderboardRankRewardTokenAdjustEvent.Send(delta, Source, BucketId, Score, Rank);
}

public sealed class LiveOpsCoinPurchaseTokenAdjustment : BaseStandardTokenAdjustment
{
    /// <summary>
    /// Kept in the legacy session property, not in LegacyVarChar3 as with most single-value kinds,
    /// so code that reads either column by kind must tell them apart.
    /// </summary>
    public LiveOpsCoinPurchaseTokenAdjustment(long delta, string source, string dipsToTriggerOnSuccess) : base(delta, source) =>
        LegacyCustomSessionId = dipsToTriggerOnSuccess;

    public string DipsToTriggerOnSuccess => LegacyCustomSessionId;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.LiveOpsCoinPurchaseTokenAdjustEvent.Send(delta, Source, DipsToTriggerOnSuccess);
}

public sealed class MedallionPurchaseTokenAdjustment : BaseStandardTokenAdjustment
{
    public MedallionPurchaseTokenAdjustment(long delta, string source, string medallionGuid) : base(delta, source) =>
        LegacyVarChar3 = medallionGuid;

    public string MedallionGuid => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.MedallionPurchaseTokenAdjustEvent.Send(delta, Source, MedallionGuid);
}

public sealed class PiggyBankTokenAdjustment : BaseStandardTokenAdjustment
{
    /// <summary>
    /// The price is passed by name to step over the benefit id, benefit amount and percent, which
    /// keep their defaults.
    /// </summary>
    public PiggyBankTokenAdjustment(long delta, string source, string piggyBankConfigId, string transactionId, int priceCents)
        : base(delta, source, transactionId, priceCents: priceCents) => LegacyVarChar3 = piggyBankConfigId;

    public string PiggyBankConfigId => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.PiggyBankTokenAdjustEvent.Send(delta, Source, TransactionId, PriceCents, PiggyBankConfigId);
}

public sealed class PlacementRewardTokenAdjustment : BaseStandardTokenAdjustment
{
    public PlacementRewardTokenAdjustment(long delta, string source, string placement) : base(delta, source) => LegacyVarChar3 = placement;

    public string Placement => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.AdPlacementRewardTokenAdjustEvent.Send(delta, Source, Placement);
}

public sealed class ZuvsTreasureTokenAdjust : BaseStandardTokenAdjustment
{
    public ZuvsTreasureTokenAdjust(long delta, string source, string zuvsTreasureSessionId) : base(delta, source) =>
        LegacyVarChar3 = zuvsTreasureSessionId;

    public string ZuvsTreasureSessionId => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.ZuvsTreasureTokenAdjustEvent.Send(delta, Source, ZuvsTreasureSessionId);
}

public sealed class RewardClaimTokenAdjustment : BaseStandardTokenAdjustment
{
    /// <summary>
    /// The source id comes before the transaction id, as the gift box id does in
    /// GiftBoxRewardTokenAdjust, while the event takes them the other way round.
    /// </summary>
    public RewardClaimTokenAdjustment(long delta, string source, string sourceId, string transactionId) : base(delta, source, transactionId) =>
        LegacyVarChar3 = sourceId;

    public string SourceId => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.RewardClaimTokenAdjustEvent.Send(delta, Source, TransactionId, SourceId);
}

public sealed class WinStreakEntryTokenAdjustment : BaseStandardTokenAdjustment
{
    public WinStreakEntryTokenAdjustment(long delta, string source, string guid) : base(delta, source) => LegacyVarChar3 = guid;

    /// <summary>
    /// Within this class the plain name Guid means this string property, so the system type needs
    /// its full name here.
    /// </summary>
    public string Guid => LegacyVarChar3;

    protected override void SendV3AnalyticEventInternal(CoinEvents eventSet) =>
        eventSet.WinStreakEntryTokenAdjustEvent.Send(delta, Source, Guid);
}
