/*
 * Keeps the player's lasting flags, keyed values and day counters in fields of sync data, and
 * flushes them after changes. The named properties and SetTrackUnlocked go through TurnOn, which
 * writes a flag and flushes at once, while the keyed setters leave that choice to the caller.
 * FlagOfTrack leads from track numbers to the world flags, for reading and for unlocking alike.
 * Inst connects the handler that marks the first sync with the server as complete.
 */
using System.Globalization;

/// <summary>What the player has seen, reached and unlocked once for all, values that features keep under keys, and counters by day.</summary>
public sealed partial class FlagInventory : SyncDataPlayerNamespace, IFlagInventory
{
    private static FlagInventory? inst;

    public SyncBoolData world2Unlock = new();
    public SyncBoolData world3Unlock = new();
    public SyncBoolData world4Unlock = new();
    public SyncBoolData world5Unlock = new();
    public SyncBoolData world6Unlock = new();
    public SyncBoolData inboxTutorialDone = new();
    public SyncBoolData volcanoCardTutorialSeen = new();
    public SyncBoolData trapTorchMokuCardTutorialSeen = new();
    public SyncBoolData sharkHookMokuCardTutorialSeen = new();
    public SyncBoolData bombDefuserMokuCardTutorialSeen = new();
    public SyncBoolData waveBreakerMokuCardTutorialSeen = new();
    public SyncBoolData defrosterMokuCardTutorialSeen = new();
    public SyncBoolData everJoinedClub = new();
    public SyncBoolData clubRaceAttackGameFTUEShown = new();
    public SyncBoolData clubRaceShieldGameFTUEShown = new();
    public SyncBoolData clubRacerRepairdGameFTUEShown = new();
    /// <summary>
    /// Holds values by key and also one SyncDictData for each recorded day, under the text of
    /// GetDayStr. A feature must not use a key that looks like a day: SetInt with "3-7-2024" would
    /// replace that day's counters.
    /// </summary>
    public SyncDictData flags = new();
    /// <summary>
    /// For each event, the text of the day on which it was first counted. A text that can't be read
    /// as a day counts as missing, and RecordFirstDayValue writes it anew.
    /// </summary>
    public SyncDictData firstDay = new();
    /// <summary>
    /// Apart from the flags, so that a segment type may have the same name as a key there.
    /// </summary>
    public SyncDictData segmentValues = new();

    /// <summary>
    /// The handler is subscribed on the instance that Loaded passes in, so get the inventory here:
    /// one made with new alone lacks the subscription.
    /// </summary>
    public static FlagInventory Inst => Loaded(ref inst, static inventory =>
        inventory.onSyncServerDataComplete += inventory.HandleonSyncServerDataComplete);

    /// <summary>
    /// Starts as false. The handler below sets it, and nothing in this class takes it back.
    /// </summary>
    public bool FirstSyncComplete { get; set; }

    public bool World2Unlock { get => world2Unlock.Enabled; set => TurnOn(world2Unlock, value); }

    public bool World3Unlock { get => world3Unlock.Enabled; set => TurnOn(world3Unlock, value); }

    public bool World4Unlock { get => world4Unlock.Enabled; set => TurnOn(world4Unlock, value); }

    public bool World5Unlock { get => world5Unlock.Enabled; set => TurnOn(world5Unlock, value); }

    public bool World6Unlock { get => world6Unlock.Enabled; set => TurnOn(world6Unlock, value); }

    public bool InboxTutorialDone { get => inboxTutorialDone.Enabled; set => TurnOn(inboxTutorialDone, value); }

    public bool VolcanoCardTutorialSeen { get => volcanoCardTutorialSeen.Enabled; set => TurnOn(volcanoCardTutorialSeen, value); }

    public bool TrapTorchMokuCardTutorialSeen
    {
        get => trapTorchMokuCardTutorialSeen.Enabled;
        set => TurnOn(trapTorchMokuCardTutorialSeen, value);
    }

    public bool SharkHookMokuCardTutorialSeen
    {
        get => sharkHookMokuCardTutorialSeen.Enabled;
        set => TurnOn(sharkHookMokuCardTutorialSeen, value);
    }

    public bool BombDefuserMokuCardTutorialSeen
    {
        get => bombDefuserMokuCardTutorialSeen.Enabled;
        set => TurnOn(bombDefuserMokuCardTutorialSeen, value);
    }

    public bool WaveBreakerMokuCardTutorialSeen
    {
        get => waveBreakerMokuCardTutorialSeen.Enabled;
        set => TurnOn(waveBreakerMokuCardTutorialSeen, value);
    }

    public bool DefrosterMokuCardTutorialSeen
    {
        get => defrosterMokuCardTutorialSeen.Enabled;
        set => TurnOn(defrosterMokuCardTutorialSeen, value);
    }

    public bool EverJoinedClub { get => everJoinedClub.Enabled; set => TurnOn(everJoinedClub, value); }

    public bool ClubRaceAttackGameFTUEShown { get => clubRaceAttackGameFTUEShown.Enabled; set => TurnOn(clubRaceAttackGameFTUEShown, value); }

    public bool ClubRaceShieldGameFTUEShown { get => clubRaceShieldGameFTUEShown.Enabled; set => TurnOn(clubRaceShieldGameFTUEShown, value); }

    /// <summary>
    /// The field behind it is spelled with clubRacer, the property with ClubRace; a search for one
    /// misses the other.
    /// </summary>
    public bool ClubRaceRepairdGameFTUEShown
    {
        get => clubRacerRepairdGameFTUEShown.Enabled;
        set => TurnOn(clubRacerRepairdGameFTUEShown, value);
    }

    public void HandleonSyncServerDataComplete() => FirstSyncComplete = true;

    /// <summary>
    /// An unknown track is logged and reads as locked, so the result alone doesn't tell the two
    /// apart.
    /// </summary>
    public bool IsTrackUnlocked(int trackId)
    {
        if (FlagOfTrack(trackId) is { } flag)
            return flag.Enabled;
        HOKU.Error("FlagInventory IsTrackUnlocked does not support trackId = [info1]", HOKU.Topic.PLAYER_PROGRESSION, Text(trackId));
        return false;
    }

    /// <summary>
    /// For an unknown track nothing is changed or flushed, only logged.
    /// </summary>
    public void SetTrackUnlocked(int trackId)
    {
        if (FlagOfTrack(trackId) is { } flag)
            TurnOn(flag, true);
        else
            HOKU.Error("FlagInventory SetTrackUnlocked does not support trackId = [info1]", HOKU.Topic.PLAYER_PROGRESSION, Text(trackId));
    }

    /// <summary>
    /// Puts a new entry in place of the old one and, unlike the properties above, starts no flush.
    /// </summary>
    public void StoreSegmentValue(string segmentType, string segmentValue) => segmentValues[segmentType] = new SyncPrimitiveData<string>(segmentValue);

    /// <summary>
    /// Null if nothing is stored for the type, or something other than a text.
    /// </summary>
    public string? GetCachedSegmentValueByType(string segmentType) => (segmentValues[segmentType] as SyncPrimitiveData<string>)?.Data;

    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Track numbers aren't world numbers: 4, 5 and 6 are worlds 2, 3 and 4, while 8 and 9 are
    /// worlds 5 and 6. Any other number, 7 included, gives null, which both callers report as an
    /// error. A new world needs its line here as well as its field and property.
    /// </summary>
    private SyncBoolData? FlagOfTrack(int trackId) => trackId switch
    {
        4 => world2Unlock,
        5 => world3Unlock,
        6 => world4Unlock,
        8 => world5Unlock,
        9 => world6Unlock,
        _ => null,
    };

    /// <summary>
    /// Passes on false as well, so World2Unlock = false doesn't leave the flag alone. The old value
    /// isn't compared: setting the same value again costs another flush.
    /// </summary>
    private void TurnOn(SyncBoolData flag, bool value)
    {
        flag.Enabled = value;
        Flush(null);
    }
}
