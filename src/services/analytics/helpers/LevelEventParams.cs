/*
 * Holds the base classes of the level events, where one object carries two forms of the same
 * happening. Constructors fill the public fields and the extra data for the older form, while
 * SendV3AnalyticEvent hands the Level event set to SendNewer, which a concrete class overrides to
 * pick its own event. The classes in between gather what several events share, such as card
 * counts, game results or helper cards. The object is ready to send once its constructor has run.
 */
using LevelEvents = LorvaneEvents.EventDefinitions.LevelEventSet;

namespace LorvaneGame.Analytics.Params;

/// <summary>One event of a level: the values of its older form, and the newer event.</summary>
public abstract class LevelEventParams(string action, int? levelData = null)
{
    /// <summary>Stands for the track and the level being played.</summary>
    public const int CURRENT = -1;

    private readonly Dictionary<string, object?> extraData = [];

    public string action = action;
    public int? levelData = levelData;
    /// <summary>
    /// Stays at CURRENT unless a constructor names another level, as LevelTuningEventParams and
    /// LevelUnlockedEventParams do.
    /// </summary>
    public int levelTrack = CURRENT;
    public int levelNumber = CURRENT;

    public IReadOnlyDictionary<string, object?> ExtraData => extraData;

    /// <summary>
    /// Add throws ArgumentException on a key that is already there, so a subclass must not reuse
    /// one that a base constructor has filled, such as attr42 in GameResultLevelEventParams. A null
    /// value is kept under its key.
    /// </summary>
    public void AddExtraDataForV2Event(string key, object? value) => extraData.Add(key, value);

    public void SendV3AnalyticEvent() => SendNewer(Trials.Events.Level);

    protected abstract void SendNewer(LevelEvents to);
}

/// <summary>
/// Only the action goes to the base, so levelData stays null and the numbers travel in value_int
/// and value_int2.
/// </summary>
public abstract class LevelEventExtendedDataParams(string action) : LevelEventParams(action)
{
    public int value_int;
    public int? value_int2;
    public string value_varchar2 = "";
    public string value_varchar3 = "";
    public string value_varchar4 = "";
}

/// <summary>An event that tells how many cards of each suit, and how many kings and jacks, were cleared.</summary>
public abstract class LevelEventClearedCardsParams : LevelEventParams
{
    /// <summary>
    /// Pairs the names looked up in clearedCards with their extra data keys. The getters below
    /// repeat the names, so a renamed card has to change in both places.
    /// </summary>
    private static readonly (string Card, string Key)[] Counts =
        [("Spade", "attr36"), ("Club", "attr37"), ("Diamond", "attr38"), ("Heart", "attr39"), ("King", "attr40"), ("Jack", "attr41")];

    public readonly Dictionary<string, int>? clearedCards;

    protected LevelEventClearedCardsParams(string action, int levelData, Dictionary<string, int>? clearedCards) : base(action, levelData)
    {
        // The dictionary is kept by reference, so a later change by its owner shows in the getters
        // but not in the extra data copied here.
        this.clearedCards = clearedCards;
        // A missing name adds no key, while a count of zero does: with Spade 5 and King 0, attr36
        // is 5, attr40 is 0 and the other four keys are absent. A null dictionary adds none.
        foreach (var (card, key) in Counts)
            if (clearedCards is not null && clearedCards.TryGetValue(card, out var count))
                AddExtraDataForV2Event(key, count);
    }

    public string? SpadeCount => GetClearedCardCountOrNull("Spade");

    public string? ClubCount => GetClearedCardCountOrNull("Club");

    public string? DiamondCount => GetClearedCardCountOrNull("Diamond");

    public string? HeartCount => GetClearedCardCountOrNull("Heart");

    public string? KingCount => GetClearedCardCountOrNull("King");

    public string? JackCount => GetClearedCardCountOrNull("Jack");

    private string? GetClearedCardCountOrNull(string card) =>
        clearedCards is not null && clearedCards.TryGetValue(card, out var count) ? count.ToString() : null;
}

public abstract class GameResultLevelEventParams : LevelEventClearedCardsParams
{
    public readonly int gameDuration;
    public readonly bool didUseAnyItems;
    public readonly bool didUseAnyUsefulItems;

    protected GameResultLevelEventParams(string action, int gameDuration, Dictionary<string, int>? clearedCards, bool didUseAnyItems,
        bool didUseAnyUsefulItems) : base(action, gameDuration, clearedCards)
    {
        this.gameDuration = gameDuration;
        this.didUseAnyItems = didUseAnyItems;
        this.didUseAnyUsefulItems = didUseAnyUsefulItems;
        // Stored as the text True or False, the same text that the newer result events build by
        // interpolation.
        AddExtraDataForV2Event("attr42", didUseAnyItems.ToString());
        AddExtraDataForV2Event("attr43", didUseAnyUsefulItems.ToString());
    }
}

public abstract class SimpleLevelEventParams(string action) : LevelEventParams(action, 0);

public abstract class ResultsStarLevelEventParams(string action, int redStarBooster) : LevelEventParams(action, redStarBooster)
{
    public readonly int redStarBooster = redStarBooster;
}

public abstract class HelperCardLevelEventParams : LevelEventExtendedDataParams
{
    protected HelperCardLevelEventParams(string helperCardAction, int position, int totalMoreCardsUseCount, string cardType) : base("helper_card")
    {
        value_int = position;
        value_int2 = totalMoreCardsUseCount;
        value_varchar2 = cardType;
        // The newer form does not read this field, since each sealed subclass names its action by
        // the event it picks.
        value_varchar3 = helperCardAction;
    }
}
