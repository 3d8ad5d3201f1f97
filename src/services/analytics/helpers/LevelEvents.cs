// The events of a level, one class for each.
using LevelEvents = LorvaneEvents.EventDefinitions.LevelEventSet;

namespace LorvaneGame.Analytics.Params;

/// <summary>
/// The caller's text becomes the action itself, and the newer event gets the same text as its one
/// argument.
/// </summary>
public sealed class BoosterActivationLevelEventParams(string action) : SimpleLevelEventParams(action)
{
    /// <summary>
    /// In a method body, action means the inherited field and not the constructor parameter,
    /// because members win over primary constructor parameters there. No second copy is kept, so a
    /// later write to the field shows in the newer event too.
    /// </summary>
    protected override void SendNewer(LevelEvents to) => to.BoosterActivationLevelEvent.Send(action);
}

public sealed class ConsumableUseLevelEventParams(string consumable) : SimpleLevelEventParams(consumable)
{
    protected override void SendNewer(LevelEvents to) => to.ConsumableUseLevelEvent.Send(action);
}

public sealed class PowerUpIsPurchasedLevelEventParams(string powerup) : SimpleLevelEventParams(powerup)
{
    protected override void SendNewer(LevelEvents to) => to.PowerUpIsPurchasedLevelEvent.Send(action);
}

public sealed class GenericLevelEventParams(string action) : LevelEventParams(action, 0)
{
    protected override void SendNewer(LevelEvents to) => to.GenericLevelEvent.Send(action);
}

/// <summary>
/// The newer event says everything by its type, so Send takes nothing, while the older form is told
/// apart by the action text. The same holds for the five events that follow.
/// </summary>
public sealed class WasteSwapLevelEventParams() : SimpleLevelEventParams("waste_swap")
{
    protected override void SendNewer(LevelEvents to) => to.WasteSwapLevelEvent.Send();
}

public sealed class HoldCardLevelEventParams() : SimpleLevelEventParams("hold_card")
{
    protected override void SendNewer(LevelEvents to) => to.HoldCardLevelEvent.Send();
}

public sealed class UndoLevelEventParams() : SimpleLevelEventParams("undo")
{
    protected override void SendNewer(LevelEvents to) => to.UndoLevelEvent.Send();
}

public sealed class KangarooActiveLevelEventParams() : SimpleLevelEventParams("kangaroo")
{
    protected override void SendNewer(LevelEvents to) => to.KangarooActiveLevelEvent.Send();
}

public sealed class BoomerangActiveLevelEventParams() : SimpleLevelEventParams("boomerang")
{
    protected override void SendNewer(LevelEvents to) => to.BoomerangActiveLevelEvent.Send();
}

public sealed class DynamiteExplodedLevelEventParams() : SimpleLevelEventParams("dynamite_exploded")
{
    protected override void SendNewer(LevelEvents to) => to.DynamiteExplodedLevelEvent.Send();
}

/// <summary>
/// The value reaches the base as levelData for the older form, and the newer form reads it from the
/// readonly field of ResultsStarLevelEventParams.
/// </summary>
public sealed class CompletionStarLevelEventParams(int redStarBooster) : ResultsStarLevelEventParams("completion_star", redStarBooster)
{
    protected override void SendNewer(LevelEvents to) => to.ResultStars.CompletionStarLevelEvent.Send(redStarBooster);
}

public sealed class StreakStarLevelEventParams(int redStarBooster) : ResultsStarLevelEventParams("streak_star", redStarBooster)
{
    protected override void SendNewer(LevelEvents to) => to.ResultStars.StreakStarLevelEvent.Send(redStarBooster);
}

public sealed class SpeedStarLevelEventParams(int redStarBooster) : ResultsStarLevelEventParams("speed_star", redStarBooster)
{
    protected override void SendNewer(LevelEvents to) => to.ResultStars.SpeedStarLevelEvent.Send(redStarBooster);
}

public sealed class HelperCardDealtLevelEventParams(int position, int totalMoreCardsUseCount, string cardType)
    : HelperCardLevelEventParams("dealt", position, totalMoreCardsUseCount, cardType)
{
    /// <summary>
    /// The constructor fills value_int2 with totalMoreCardsUseCount, so the fallback to 0 counts
    /// only if null is written to that public field afterwards. The flipped and used events below
    /// read their fields in the same way.
    /// </summary>
    protected override void SendNewer(LevelEvents to) => to.HelperCard.HelperCardDealtLevelEvent.Send(value_int, value_int2 ?? 0, value_varchar2);
}

public sealed class HelperCardFlippedEventParams(int position, int totalMoreCardsUseCount, string cardType)
    : HelperCardLevelEventParams("flipped", position, totalMoreCardsUseCount, cardType)
{
    protected override void SendNewer(LevelEvents to) => to.HelperCard.HelperCardFlippedLevelEvent.Send(value_int, value_int2 ?? 0, value_varchar2);
}

public sealed class HelperCardUsedEventParams(int position, int totalMoreCardsUseCount, string cardType)
    : HelperCardLevelEventParams("used", position, totalMoreCardsUseCount, cardType)
{
    protected override void SendNewer(LevelEvents to) => to.HelperCard.HelperCardUsedLevelEvent.Send(value_int, value_int2 ?? 0, value_varchar2);
}

public sealed class LostGameResultLevelEventParams(int gameDuration, Dictionary<string, int>? clearedCards, bool didUseAnyItems,
    bool didUseAnyUsefulItems) : GameResultLevelEventParams("lost", gameDuration, clearedCards, didUseAnyItems, didUseAnyUsefulItems)
{
    /// <summary>
    /// A card name missing from clearedCards is sent as null and not as zero, so an unknown count
    /// stays distinct from none. The two flags go as the text True or False.
    /// </summary>
    protected override void SendNewer(LevelEvents to) => to.Results.LostGameLevelEvent.Send(gameDuration, $"{didUseAnyItems}",
        $"{didUseAnyUsefulItems}", SpadeCount, ClubCount, DiamondCount, HeartCount, KingCount, JackCount);
}

/// <summary>
/// Null is passed for the cleared cards, so the keys attr36 to attr41 are not written, and the
/// newer event takes no counts.
/// </summary>
public sealed class QuitGameResultLevelEventParams(int gameDuration, bool didUseAnyItems, bool didUseAnyUsefulItems)
    : GameResultLevelEventParams("quit", gameDuration, null, didUseAnyItems, didUseAnyUsefulItems)
{
    protected override void SendNewer(LevelEvents to) => to.Results.QuitGameLevelEvent.Send(gameDuration, $"{didUseAnyItems}", $"{didUseAnyUsefulItems}");
}

public sealed class WonGameResultLevelEventParams : GameResultLevelEventParams
{
    public readonly bool didWinFinalUnlockedLevel;

    public WonGameResultLevelEventParams(int gameDuration, Dictionary<string, int>? clearedCards, bool didWinFinalUnlockedLevel,
        bool didUseAnyItems, bool didUseAnyUsefulItems) : base("won", gameDuration, clearedCards, didUseAnyItems, didUseAnyUsefulItems)
    {
        this.didWinFinalUnlockedLevel = didWinFinalUnlockedLevel;
        // The base constructors have already run and filled their own keys, and this one is still
        // free. The value is kept as a bool, unlike the two item flags, which are stored as text.
        AddExtraDataForV2Event("value_varchar2", didWinFinalUnlockedLevel);
    }

    protected override void SendNewer(LevelEvents to) => to.Results.WonGameLevelEvent.Send(gameDuration, $"{didUseAnyItems}",
        $"{didUseAnyUsefulItems}", SpadeCount, ClubCount, DiamondCount, HeartCount, KingCount, JackCount, didWinFinalUnlockedLevel);
}

public sealed class BetupPointWonLevelEventParams : LevelEventExtendedDataParams
{
    private readonly string? betupMultiplier;
    private readonly int pointsWon;
    private readonly int totalPointsEarned;
    private readonly string? currentEventId;

    public BetupPointWonLevelEventParams(string? betupMultiplier, int pointsWon, int totalPointsEarned, string? currentEventId) : base("sparks")
    {
        (this.betupMultiplier, this.pointsWon) = (betupMultiplier, pointsWon);
        (this.totalPointsEarned, this.currentEventId) = (totalPointsEarned, currentEventId);
        // The field gets a string even for a null multiplier, while the private field keeps the
        // null for the newer event.
        value_varchar4 = betupMultiplier ?? "";
        AddExtraDataForV2Event("attr42", pointsWon);
        AddExtraDataForV2Event("attr43", totalPointsEarned);
        // The key is written even when currentEventId is null.
        AddExtraDataForV2Event("attr44", currentEventId);
    }

    protected override void SendNewer(LevelEvents to) =>
        to.BetupPointsWonLevelEvent.Send(betupMultiplier, pointsWon, totalPointsEarned, currentEventId);
}

/// <summary>The start of one of the special games, which have a game mode of their own.</summary>
public abstract class GameStartSpecialLevelEventParams : LevelEventParams
{
    protected GameStartSpecialLevelEventParams(string action, string mode) : base(action, 0)
    {
        // The mode is written only to the extra data. The newer events tell the special games
        // apart by their type and take no argument.
        AddExtraDataForV2Event("attr40", mode);
        AddExtraDataForV2Event("attr36", "");
        AddExtraDataForV2Event("attr37", "");
    }
}

public sealed class GameStartDadideZevuzLevelEventParams() : GameStartSpecialLevelEventParams("game_start_dadidezevuz", "streak_mania")
{
    protected override void SendNewer(LevelEvents to) => to.GameStartDadideZevuzLevelEvent.Send();
}

public sealed class GameStartMokuBarLevelEventParams() : GameStartSpecialLevelEventParams("game_start_mokubar", "moku_bar")
{
    protected override void SendNewer(LevelEvents to) => to.GameStartMokuBarLevelEvent.Send();
}

public sealed class MoreCardsLevelEventParams : LevelEventExtendedDataParams
{
    /// <summary>
    /// The count is kept only in value_int, which SendNewer reads back, so a write to that field
    /// before sending changes the newer event.
    /// </summary>
    public MoreCardsLevelEventParams(int totalMoreCardsUseCount) : base("more_cards") => value_int = totalMoreCardsUseCount;

    protected override void SendNewer(LevelEvents to) => to.MoreCardsLevelEvent.Send(value_int);
}

public sealed class LevelTuningEventParams : LevelEventExtendedDataParams
{
    public LevelTuningEventParams(int layoutVersion, string tuningSet, string numStockCards, string cardBonusMod, int trackId, int levelId)
        : base("level_tuning")
    {
        // Replaces CURRENT, so the event names the level it was given, whichever one is being
        // played.
        levelTrack = trackId;
        levelNumber = levelId;
        value_int = layoutVersion;
        value_varchar2 = tuningSet;
        value_varchar3 = numStockCards;
        value_varchar4 = cardBonusMod;
    }

    /// <summary>
    /// The level number goes before the track, the reverse of trackId and levelId in the
    /// constructor. Both are ints, so a swap would compile and pass unnoticed.
    /// </summary>
    protected override void SendNewer(LevelEvents to) =>
        to.LevelTuningEvent.Send(value_int, value_varchar2, value_varchar3, value_varchar4, levelNumber, levelTrack);
}

public sealed class LevelUnlockedEventParams : LevelEventParams
{
    public LevelUnlockedEventParams(int levelTrack, int levelIdJustUnlocked) : base("unlocked", 0)
    {
        // The parameter hides the field of the same name, so without "this" the assignment would
        // only write the parameter to itself and the track would stay at CURRENT.
        this.levelTrack = levelTrack;
        levelNumber = levelIdJustUnlocked;
    }

    /// <summary>
    /// For track 2 and level 41, Send gets 41 first and then 2.
    /// </summary>
    protected override void SendNewer(LevelEvents to) => to.LevelUnlockedEvent.Send(levelNumber, levelTrack);
}

public sealed class SeasonalEventPointsEarnedLevelEventParams : LevelEventParams
{
    public const string MINI_MOKU_ACTION = "mini-moku";

    private readonly int totalPoints;
    private readonly int pointsThisSession;
    private readonly string? betup;
    private readonly string? eventId;

    /// <summary>
    /// Only the action goes to the base, so levelData stays null here, unlike the events that pass
    /// 0.
    /// </summary>
    public SeasonalEventPointsEarnedLevelEventParams(int totalPoints, int pointsThisSession, string? betup, string? eventId)
        : base(MINI_MOKU_ACTION)
    {
        (this.totalPoints, this.pointsThisSession, this.betup, this.eventId) = (totalPoints, pointsThisSession, betup, eventId);
        AddExtraDataForV2Event("attr42", totalPoints);
        AddExtraDataForV2Event("attr43", pointsThisSession);
        AddExtraDataForV2Event("attr44", eventId);
        // This class has no value_varchar4 field, so the text goes through the extra data under
        // that name. A null betup stays null, where BetupPointWonLevelEventParams would replace
        // it.
        AddExtraDataForV2Event("value_varchar4", betup);
    }

    /// <summary>
    /// eventId goes before betup, the reverse of the constructor. Both are nullable strings, so the
    /// compiler would not catch a swap.
    /// </summary>
    protected override void SendNewer(LevelEvents to) =>
        to.SeasonalEventPointsEarnedLevelEvent.Send(totalPoints, pointsThisSession, eventId, betup);
}

public sealed class LevelStartEventParams : LevelEventParams
{
    /// <summary>What was known when the event was made; the caller may go on filling its own record.</summary>
    public readonly DeferredGameStartAnalyticData deferredData;

    private readonly string? source;
    private readonly string? benefitGuid;

    /// <summary>
    /// The deferred data must not be null, as it is cloned at once, but the source and the benefit
    /// guid may be.
    /// </summary>
    public LevelStartEventParams(string? source, string? benefitGuid, DeferredGameStartAnalyticData deferredData) : base("game_start", 0)
    {
        (this.source, this.benefitGuid) = (source, benefitGuid);
        // Both forms read this clone, the extra data now and the newer event when it is sent. If
        // SendNewer read the caller's record instead, the two could differ once that record is
        // filled further.
        this.deferredData = deferredData.Clone();
        // A point without a value leaves no key, so the extra data holds only what was known. Each
        // LegacyEventField written here has to be distinct and must not be attr36 or attr37, which
        // are added below; otherwise Add throws and the event is not made.
        foreach (var point in this.deferredData.IterAllDataPoints().Where(static point => point.HasValue))
            AddExtraDataForV2Event(point.LegacyEventField, point.Value);
        // Written even when null, unlike the deferred points above.
        AddExtraDataForV2Event("attr36", source);
        AddExtraDataForV2Event("attr37", benefitGuid);
    }

    protected override void SendNewer(LevelEvents to)
    {
        var known = deferredData;
        // Points go out by position, with a null Value passed on as it is, except for
        // BetupV2GamesLeftAnalytics. There a null is replaced by EndOfWorldLevelIndex, looked up
        // at the moment of sending and only when needed; a 0 is sent as 0, since ?? replaces null
        // alone.
        to.LevelStartLevelEvent.Send(source, benefitGuid, known.RsbActive.Value, known.BetupMultiplierAnalytics.Value,
            known.BetupV2GamesLeftAnalytics.Value ?? Services.Of<LorvaneEvents.ILevelEventDataProvider>().EndOfWorldLevelIndex,
            known.GoldStars.Value, known.RedStars.Value, known.GameMode.Value, known.TributeState.Value, known.EventState.Value,
            known.ChallengeId.Value, known.StreakInstanceId.Value, known.TaskInstanceId.Value);
    }
}
