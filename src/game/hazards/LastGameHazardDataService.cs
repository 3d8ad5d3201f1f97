/*
 * Collects, for one game, which boosters were offered, owned, activated and used and which hazards
 * turned up. Everything lives in a single LastGameHazardData, which Reset swaps for an empty one.
 * Writers go through Note, which drops duplicates, and most work runs inside Try, which logs an
 * exception and returns a fallback. Lookups by string turn the name into an enum value with Named
 * and then ask the typed overload.
 */
using static Card;
using static PowerUp;

/// <summary>
/// Plain storage without rules of its own. The service keeps duplicates out of the activated, used
/// and hazard lists, while the offered list may hold one type twice.
/// </summary>
public class LastGameHazardData
{
    /// <summary>The level's slots in their order.</summary>
    public List<PowerUpType> boostersOfferedAtPreGame = [];
    public List<PowerUpType> boostersActivated = [];

    /// <summary>Those that were spent on a hazard.</summary>
    public List<PowerUpType> boostersUsed = [];

    /// <summary>What the player owned before the game.</summary>
    public Dictionary<PowerUpType, int> boostersStartingInventory = [];

    /// <summary>The kinds of all cards that turned up, plain ones apart.</summary>
    public List<CardType> hazardsActivated = [];
    public bool dynamiteExploded;
}

/// <summary>
/// Notes what became of hazards and boosters, from one pre-game screen to the next. It is kept for others, so whatever fails here is logged
/// and stops no game.
/// </summary>
public class LastGameHazardDataService : ILastGameHazardDataService
{
    private const string Class = nameof(LastGameHazardDataService);
    private const string BadName = "returning false (possibly an incorrect string for enum)";

    private readonly IStoreInventory storeInventory;
    private LastGameHazardData lastGameHazardData = new();

    public LastGameHazardDataService(IStoreInventory storeInventory)
    {
        this.storeInventory = storeInventory;
        Reset();
    }

    /// <summary>
    /// Replaces the whole object, inventory counts and dynamite flag included. Lists handed out
    /// earlier keep the old game's entries. Returns itself so that calls can be chained.
    /// </summary>
    public ILastGameHazardDataService Reset()
    {
        lastGameHazardData = new LastGameHazardData();
        return this;
    }

    public void BoostersOfferedAtPreGame(PlayfieldData? levelPFData) => Try($"Exception in {Class}.BoostersOfferedAtPreGame", () =>
    {
        // Without this the new slots would be added behind those of the previous game.
        if (!IsCleanState())
        {
            HOKU.Error($"{Class}.BoostersOfferedAtPreGame called but state was not cleaned from prior game.  Cleaning", HOKU.Topic.NONE);
            Reset();
        }
        if (levelPFData != null)
            lastGameHazardData.boostersOfferedAtPreGame.AddRange([levelPFData.slot1PowerUp, levelPFData.slot2PowerUp, levelPFData.slot3PowerUp]);
    });

    /// <summary>
    /// The starting inventory is not looked at, so counts gathered beforehand do not make the state
    /// unclean.
    /// </summary>
    public bool IsCleanState() => Try($"Exception in {Class}.CleanState", true, () => lastGameHazardData is
        { boostersOfferedAtPreGame: [], boostersActivated: [], boostersUsed: [], hazardsActivated: [] });

    public void GatherInventory() => Try($"Exception in {Class}.GatherInventory", () =>
    {
        // The new dictionary is in place before it is filled, so counts from an earlier call are
        // gone even if a lookup fails.
        var owned = lastGameHazardData.boostersStartingInventory = [];
        // Each type has its own Try: one failing lookup is logged and leaves out only that type,
        // which later reads as zero.
        foreach (var type in Enum.GetValues<PowerUpType>())
            Try($"Exception in {Class}.GatherInventory getting inventory", () => owned[type] = storeInventory.GetBoosterCount(type.ToString()));
    });

    public void HazardActivated(CardType cardType) => Try($"Exception in {Class}.HazardActivated", () =>
    {
        // Three cards of the same kind leave one entry, since Note adds a type only once.
        if (CardCountsAsHazard(cardType))
            Note(lastGameHazardData.hazardsActivated, cardType);
    });

    public void BoosterActivated(PowerUpType type) =>
        Try($"Exception in {Class}.BoosterActivated", () => Note(lastGameHazardData.boostersActivated, type));

    public void BoosterUsed(PowerUpType type) => Try($"Exception in {Class}.BoosterUsed", () => Note(lastGameHazardData.boostersUsed, type));

    public void DynamiteJustExploded() => lastGameHazardData.dynamiteExploded = true;

    /// <summary>
    /// Hands out the live list behind a read-only type, so later entries show up in it until Reset
    /// replaces the data.
    /// </summary>
    public IReadOnlyList<PowerUpType> GetBoostersOfferedAtPreGame() => lastGameHazardData.boostersOfferedAtPreGame;

    public bool BoosterOfferedAtPreGame(PowerUpType type) => lastGameHazardData.boostersOfferedAtPreGame.Contains(type);

    /// <summary>
    /// False can mean that the booster was not offered or that the name is unknown; only the second
    /// is logged. A null name also ends in the fallback, because Enum.IsDefined throws on it.
    /// </summary>
    public bool BoosterOfferedAtPreGame(string type) => Try("Exception in BoosterOfferedAtPreGame(string booster) returning false", false,
        () => BoosterOfferedAtPreGame(Named<PowerUpType>(type)));

    public IReadOnlyList<PowerUpType> BoostersActivated() => lastGameHazardData.boostersActivated;

    public bool BoosterWasActivated(PowerUpType type) => lastGameHazardData.boostersActivated.Contains(type);

    public bool BoosterWasActivated(string type) => Try($"Exception in BoosterWasActivated(string booster) {BadName}", false,
        () => BoosterWasActivated(Named<PowerUpType>(type)));

    public IReadOnlyList<PowerUpType> BoostersUsed() => lastGameHazardData.boostersUsed;

    public bool BoosterWasUsed(PowerUpType type) => lastGameHazardData.boostersUsed.Contains(type);

    public bool BoosterWasUsed(string type) => Try($"Exception in BoosterWasUsed(string booster) {BadName}", false,
        () => BoosterWasUsed(Named<PowerUpType>(type)));

    public IReadOnlyList<CardType> HazardsActivated() => lastGameHazardData.hazardsActivated;

    public bool HazardWasActivated(CardType type) => lastGameHazardData.hazardsActivated.Contains(type);

    public bool HazardWasActivated(string type) => Try($"Exception in HazardWasActivated(string booster) {BadName}", false,
        () => HazardWasActivated(Named<CardType>(type)));

    /// <summary>
    /// Zero has several meanings: none owned, nothing gathered yet, a failed lookup for that type,
    /// or an unknown name. Only the failures are logged.
    /// </summary>
    public int BoosterStartingInventory(string type) => Try($"Exception in {Class}.BoosterStartingInventory, returning zero", 0,
        () => lastGameHazardData.boostersStartingInventory.GetValueOrDefault(Named<PowerUpType>(type)));

    public bool DynamiteExploded() => lastGameHazardData.dynamiteExploded;

    public bool CardCountsAsHazard(CardType cardType) => cardType != CardType.Normal;

    public void DebugLog(string text)
    {
    }

    /// <summary>Only a name as it is spelled counts, and no number.</summary>
    private static T Named<T>(string name) where T : struct, Enum =>
        Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : throw new ArgumentException($"{typeof(T).Name} has no '{name}'");

    /// <summary>
    /// Keeps the order in which the items first appeared.
    /// </summary>
    private static void Note<T>(List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    /// <summary>
    /// Lends actions the same handling as functions; the bool only fills the type parameter and is
    /// thrown away.
    /// </summary>
    private static void Try(string message, Action action) => Try(message, false, () =>
    {
        action();
        return true;
    });

    /// <summary>
    /// Catches every exception type, so a Try nested in another never passes its failure to the
    /// outer one.
    /// </summary>
    private static T Try<T>(string message, T onFailure, Func<T> function)
    {
        try
        {
            return function();
        }
        catch (Exception e)
        {
            HOKU.Error(message, HOKU.Topic.NONE, e);
            return onFailure;
        }
    }
}
