// The events of a level, one class for each.
namespace LorvaneGame.Analytics.Params;

/// <summary>
/// The caller's string goes to the base unchanged, so the caller picks the name; the classes from
/// WasteSwapLevelEventParams to DynamiteExplodedLevelEventParams fix it instead.
/// </summary>
public sealed class BoosterActivationLevelEventParams(string action) : SimpleLevelEventParams(action);

public sealed class ConsumableUseLevelEventParams(string consumable) : SimpleLevelEventParams(consumable);

public sealed class PowerUpIsPurchasedLevelEventParams(string powerup) : SimpleLevelEventParams(powerup);

public sealed class GenericLevelEventParams(string action) : LevelEventParams(action, 0);

public sealed class WasteSwapLevelEventParams() : SimpleLevelEventParams("waste_swap");

public sealed class HoldCardLevelEventParams() : SimpleLevelEventParams("hold_card");

public sealed class UndoLevelEventParams() : SimpleLevelEventParams("undo");

public sealed class KangarooActiveLevelEventParams() : SimpleLevelEventParams("kangaroo");

public sealed class BoomerangActiveLevelEventParams() : SimpleLevelEventParams("boomerang");

public sealed class DynamiteExplodedLevelEventParams() : SimpleLevelEventParams("dynamite_exploded");

/// <summary>
/// The three star events share one base and differ just in the name they give it; redStarBooster
/// passes through untouched.
/// </summary>
public sealed class CompletionStarLevelEventParams(int redStarBooster) : ResultsStarLevelEventParams("completion_star", redStarBooster);

public sealed class StreakStarLevelEventParams(int redStarBooster) : ResultsStarLevelEventParams("streak_star", redStarBooster);

public sealed class SpeedStarLevelEventParams(int redStarBooster) : ResultsStarLevelEventParams("speed_star", redStarBooster);

/// <summary>
/// The three helper card events carry the same data and differ in the stage word, here "dealt",
/// then "flipped" and "used", so a new field has to go through all of them.
/// </summary>
public sealed class HelperCardDealtLevelEventParams(int position, int totalMoreCardsUseCount, string cardType)
    : HelperCardLevelEventParams("dealt", position, totalMoreCardsUseCount, cardType);

public sealed class HelperCardFlippedEventParams(int position, int totalMoreCardsUseCount, string cardType)
    : HelperCardLevelEventParams("flipped", position, totalMoreCardsUseCount, cardType);

public sealed class HelperCardUsedEventParams(int position, int totalMoreCardsUseCount, string cardType)
    : HelperCardLevelEventParams("used", position, totalMoreCardsUseCount, cardType);

public sealed class LostGameResultLevelEventParams(int gameDuration, Dictionary<string, int>? clearedCards, bool didUseAnyItems,
    bool didUseAnyUsefulItems) : GameResultLevelEventParams("lost", gameDuration, clearedCards, didUseAnyItems, didUseAnyUsefulItems);

/// <summary>
/// Passes null for the cleared cards, so a quit game reports no counts, while the lost and won
/// results take them from the caller, who may also give null.
/// </summary>
public sealed class QuitGameResultLevelEventParams(int gameDuration, bool didUseAnyItems, bool didUseAnyUsefulItems)
    : GameResultLevelEventParams("quit", gameDuration, null, didUseAnyItems, didUseAnyUsefulItems);

public sealed class WonGameResultLevelEventParams : GameResultLevelEventParams
{
    /// <summary>
    /// Holds the same flag that the constructor adds to the event, so code that has the object can
    /// read it directly.
    /// </summary>
    public readonly bool didWinFinalUnlockedLevel;

    public WonGameResultLevelEventParams(int gameDuration, Dictionary<string, int>? clearedCards, bool didWinFinalUnlockedLevel,
        bool didUseAnyItems, bool didUseAnyUsefulItems) : base("won", gameDuration, clearedCards, didUseAnyItems, didUseAnyUsefulItems)
    {
        this.didWinFinalUnlockedLevel = didWinFinalUnlockedLevel;
        // Runs after the base constructor has set up the shared result data; the bool is handed
        // over as it is, under a key named for text.
        AddExtraDataForV2Event("value_varchar2", didWinFinalUnlockedLevel);
    }
}

public sealed class BetupPointWonLevelEventParams : LevelEventExtendedDataParams
{
    public BetupPointWonLevelEventParams(string? betupMultiplier, int pointsWon, int totalPointsEarned, string? currentEventId) : base("sparks")
    {
        // A null multiplier is replaced before it is stored, whereas a null event id is passed on
        // as null under attr44 below.
        value_varchar4 = betupMultiplier ?? "";
        AddExtraDataForV2Event("attr42", pointsWon);
        AddExtraDataForV2Event("attr43", totalPointsEarned);
        AddExtraDataForV2Event("attr44", currentEventId);
    }
}

/// <summary>The start of one of the special games, which have a game mode of their own.</summary>
public abstract class GameStartSpecialLevelEventParams : LevelEventParams
{
    /// <summary>
    /// The subclasses below give both the action and the mode, and the two strings need not match:
    /// "game_start_dadidezevuz" goes with "streak_mania".
    /// </summary>
    protected GameStartSpecialLevelEventParams(string action, string mode) : base(action, 0)
    {
        AddExtraDataForV2Event("attr40", mode);
        // LevelStartEventParams fills attr36 and attr37 with the source and the benefit guid; here
        // both get fixed values, because the constructor takes neither.
        AddExtraDataForV2Event("attr36", "");
        AddExtraDataForV2Event("attr37", "");
    }
}

public sealed class GameStartDadideZevuzLevelEventParams() : GameStartSpecialLevelEventParams("game_start_dadidezevuz", "streak_mania");

public sealed class GameStartMokuBarLevelEventParams() : GameStartSpecialLevelEventParams("game_start_mokubar", "moku_bar");

public sealed class MoreCardsLevelEventParams : LevelEventExtendedDataParams
{
    public MoreCardsLevelEventParams(int totalMoreCardsUseCount) : base("more_cards") => value_int = totalMoreCardsUseCount;
}

public sealed class LevelTuningEventParams : LevelEventExtendedDataParams
{
    /// <summary>
    /// The order of the arguments is not the order of the fields: the version comes first and the
    /// track and level last, and three neighbouring strings can be swapped without a compile error.
    /// </summary>
    public LevelTuningEventParams(int layoutVersion, string tuningSet, string numStockCards, string cardBonusMod, int trackId, int levelId)
        : base("level_tuning")
    {
        // Names the tuned level from the arguments, so the event does not depend on which level is
        // being played.
        levelTrack = trackId;
        levelNumber = levelId;
        value_int = layoutVersion;
        value_varchar2 = tuningSet;
        value_varchar3 = numStockCards;
        value_varchar4 = cardBonusMod;
    }
}

public sealed class LevelUnlockedEventParams : LevelEventParams
{
    public LevelUnlockedEventParams(int levelTrack, int levelIdJustUnlocked) : base("unlocked", 0)
    {
        // The parameter hides the inherited member, so without "this." the line would assign the
        // parameter to itself and the track would be lost.
        this.levelTrack = levelTrack;
        levelNumber = levelIdJustUnlocked;
    }
}

public sealed class SeasonalEventPointsEarnedLevelEventParams : LevelEventParams
{
    public const string MINI_MOKU_ACTION = "mini-moku";

    public SeasonalEventPointsEarnedLevelEventParams(int totalPoints, int pointsThisSession, string? betup, string? eventId)
        : base(MINI_MOKU_ACTION)
    {
        // Keys take their meaning from the event: here attr42 is the total and attr43 the
        // session's points, while in BetupPointWonLevelEventParams attr42 is the points just won
        // and attr43 the total.
        AddExtraDataForV2Event("attr42", totalPoints);
        AddExtraDataForV2Event("attr43", pointsThisSession);
        AddExtraDataForV2Event("attr44", eventId);
        AddExtraDataForV2Event("value_varchar4", betup);
    }
}

public sealed class LevelStartEventParams : LevelEventParams
{
    /// <summary>What was known when the event was made; the caller may go on filling its own record.</summary>
    public readonly DeferredGameStartAnalyticData deferredData;

    public LevelStartEventParams(string? source, string? benefitGuid, DeferredGameStartAnalyticData deferredData) : base("game_start", 0)
    {
        // The clone goes into the field and the loop below reads that field, not the parameter, so
        // the event's data and the exposed record come from the same copy.
        this.deferredData = deferredData.Clone();
        // Points without a value are skipped, so their keys are not added at all: of three points
        // with one unset, two are added.
        foreach (var point in this.deferredData.IterAllDataPoints().Where(static point => point.HasValue))
            AddExtraDataForV2Event(point.LegacyEventField, point.Value);
        // Source and guid are added after the data points and without a check, so a null in either
        // is still passed on.
        AddExtraDataForV2Event("attr36", source);
        AddExtraDataForV2Event("attr37", benefitGuid);
    }
}
