/*
 * Keeps two records on the device, one of the stars earned and one of what the player has seen of
 * the boats, each under its own preferences key and each for a single event. Callers go through
 * Read, which serves the copy in memory if its event id fits, and otherwise loads the stored text
 * or starts an empty record. The setters change that copy in place and then Write all of it, so
 * storing for a second event replaces what the first had under that key.
 */
using Halcyra.Utils.Json;

/// <summary>What this device remembers of a race: stars whose answer hasn't come yet, and how much of it the player has seen.</summary>
public interface IClubRaceDeviceStorageDataService
{
    ClubRaceBoatPosition LastSeenBoatPosition(string eventId, string clubId);

    void StoreLastSeenBoatPosition(string eventId, string clubId, ClubRaceBoatPosition currentPosition, int lastActivitySeen);

    int LastActivitySeen(string eventId, string clubId);

    /// <summary>
    /// Gives the service's own record and not a copy, so a change made to it shows in later
    /// answers. It is never null; a fresh one has 0 stars.
    /// </summary>
    ClubRaceStarsEarnedStorage GetStarsEarnedStorage(string? eventId);

    /// <summary>
    /// Replaces the stars of the earlier game instead of adding to them: 2 and then 3 leaves 3.
    /// </summary>
    void SetStarsEarnedInStorage(ClubRaceGameType gameType, string eventId, int starsEarned, string shieldId, bool encounterGame, float encounterBonus);

    void ClearAllStarsEarned();
}

/// <summary>What the last game has earned.</summary>
public class ClubRaceStarsEarnedStorage : ClubRaceStorage
{
    public ClubRaceGameType clubRaceGameType;
    public int starsEarned;
    public bool encounterGame;
    public float encounterBonus;
    public string shieldId = "";
}

/// <summary>By club.</summary>
public class ClubRacePlayBackEventStorage : ClubRaceStorage
{
    public Dictionary<string, float> boatLastSeenPositions = [];
    public Dictionary<string, int> boatLastSeenActivities = [];
}

public abstract class ClubRaceStorage
{
    /// <summary>
    /// Read compares this with the id asked for, and passes over the record if they differ.
    /// </summary>
    public string eventId = "";
}

public sealed class ClubRaceDeviceStorageDataService(IOwnPrefsService preferences) : IClubRaceDeviceStorageDataService
{
    private const string StarsKey = "club-race-stars-earned.data", PlaybackKey = "club-race-play-back-event.data", FailSafeEvent = "FAILSAFE";
    private const string Name = "ClubRaceDeviceStorageDataServicea";

    private ClubRaceStarsEarnedStorage? stars;
    private ClubRacePlayBackEventStorage? playback;

    public ClubRaceBoatPosition LastSeenBoatPosition(string eventId, string clubId) =>
        new() { distance = Playback(eventId).boatLastSeenPositions.GetValueOrDefault(clubId) };

    public void StoreLastSeenBoatPosition(string eventId, string clubId, ClubRaceBoatPosition currentPosition, int lastActivitySeen)
    {
        var seen = Playback(eventId);
        seen.boatLastSeenPositions[clubId] = currentPosition.distance;
        seen.boatLastSeenActivities[clubId] = lastActivitySeen;
        Write(PlaybackKey, seen, ".StorePlayBackEventInStorage");
    }

    public int LastActivitySeen(string eventId, string clubId) => Playback(eventId).boatLastSeenActivities.GetValueOrDefault(clubId);

    public ClubRaceStarsEarnedStorage GetStarsEarnedStorage(string? eventId) => stars = Read(stars, StarsKey, eventId,
        ".GetStarsEarnedStorage received a null or blank event id... will fail safe to a made up one", ".LoadStarsEarnedFromStorage.  Will fail safe to fail safe");

    public void SetStarsEarnedInStorage(ClubRaceGameType gameType, string eventId, int starsEarned, string shieldId, bool encounterGame, float encounterBonus)
    {
        var pending = GetStarsEarnedStorage(eventId);
        (pending.clubRaceGameType, pending.starsEarned, pending.shieldId) = (gameType, starsEarned, shieldId);
        (pending.encounterGame, pending.encounterBonus) = (encounterGame, encounterBonus);
        Write(StarsKey, pending, ".StoreStarsEarnedInStorage");
    }

    public void ClearAllStarsEarned()
    {
        // Memory and preferences must both be emptied: with only the key gone, Read would still
        // return the copy in memory, and with only the copy gone, it would load the stored text
        // again.
        stars = null;
        preferences.DeleteKey(StarsKey);
    }

    private ClubRacePlayBackEventStorage Playback(string? eventId) => playback = Read(playback, PlaybackKey, eventId,
        ".GetEventFromStorage received a null or blank event id... will fail safe to a made up one",
        ".LoadPlayBackEventFromStorage.  Will fail safe to fail safe event id");

    /// <summary>What belongs to another race doesn't count any more.</summary>
    private T Read<T>(T? known, string key, string? eventId, string noEvent, string unreadable) where T : ClubRaceStorage, new()
    {
        // A blank id is compared as FAILSAFE, so asking twice without an id logs the error once:
        // the second call finds the first one's record here.
        if (known?.eventId == (string.IsNullOrEmpty(eventId) ? FailSafeEvent : eventId))
            return known;
        if (string.IsNullOrEmpty(eventId))
        {
            HOKU.Error(Name + noEvent, HOKU.Topic.CLUB_RACE);
            eventId = FailSafeEvent;
        }
        T? stored = null;
        try
        {
            if (preferences.GetString(key) is { Length: > 0 } text)
                stored = JsonText.Read<T>(text);
        }
        catch (Exception error)
        {
            HOKU.Error(Name + unreadable, HOKU.Topic.CLUB_RACE, error);
        }
        // Nothing stored, unreadable text and another event's record all end in an empty record.
        // Asked for r2 while r1 is stored, this gives zeros for r2 and leaves r1's text in place
        // until the next Write.
        return stored?.eventId == eventId ? stored : new T { eventId = eventId };
    }

    private void Write(string key, ClubRaceStorage record, string operation)
    {
        // A failure is only logged, so the new values stay in memory but don't outlive the
        // service.
        try
        {
            preferences.SetString(key, JsonText.Write(record));
        }
        catch (Exception error)
        {
            HOKU.Error(Name + operation, HOKU.Topic.CLUB_RACE, error);
        }
    }
}
