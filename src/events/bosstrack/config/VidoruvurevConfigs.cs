/*
 * Describes the rows that make up a boss event: the event, its general rules, its levels, its
 * notes and its objects. The rows point to one another by id: an event names a general row, which
 * names a group of levels and a list of objects, and a level may name a note. Public fields hold
 * the raw values, and the properties of the interfaces turn them into what the game reads, adding
 * the prefix to reward ids and reading enums from text. Clone makes the copies that
 * VidoruvurevDbCache keeps.
 */
using GenericScrollableBackground;

public interface IVidoruvurevEventConfig : ITimedEventConfig
{
    string EventId { get; }

    string GeneralId { get; }

    string FinalRewardId { get; }

    int MinLevelReq { get; }

    bool MeetsLevelRequirement(ILorvaneApp app);

    IVidoruvurevEventConfig Clone();
}

/// <summary>When the track is open, and for whom.</summary>
[Serializable]
public class VidoruvurevEventConfig : TimedEventConfig, IVidoruvurevEventConfig
{
    /// <summary>
    /// EventId is looked up without regard to case, so ids that differ only in case are the same
    /// event.
    /// </summary>
    public string eventId = "";
    public string generalId = "";
    /// <summary>
    /// Written without the prefix that FinalRewardId adds.
    /// </summary>
    public string finalRewardId = "";
    public int minLevelReq;

    public string EventId => eventId;

    public string GeneralId => generalId;

    public string FinalRewardId => WithPrefix(finalRewardId);

    public int MinLevelReq => minLevelReq;

    /// <summary>
    /// The required level itself is enough: with a minimum of 20, a player whose unlocked level on
    /// the main track is 20 may take part.
    /// </summary>
    public bool MeetsLevelRequirement(ILorvaneApp app) => app.GetUnlockedLevel(PlayfieldDataDB.MAIN_TRACK_ID) >= minLevelReq;

    /// <summary>
    /// The fields declared here are strings and a number, so a shallow copy of them is enough.
    /// </summary>
    public IVidoruvurevEventConfig Clone() => (VidoruvurevEventConfig)MemberwiseClone();

    /// <summary>
    /// "crown" becomes "rw_crown". Empty stays empty, because a bare prefix would pass for an id in
    /// the validator's HasId. The text must not be null.
    /// </summary>
    internal static string WithPrefix(string rewardId) => rewardId.Length == 0 ? "" : "rw_" + rewardId;

    /// <summary>Text that names nothing is the first value.</summary>
    internal static T Read<T>(string text) where T : struct, Enum => Enum.TryParse<T>(text, out var value) && Enum.IsDefined(value) ? value : default;
}

public interface IVidoruvurevGeneralConfig
{
    string GeneralId { get; }

    int TotalLevels { get; }

    int EntryCostPerLevel { get; }

    int MaxLives { get; }

    int LivesRefillCost { get; }

    int LivesScaleIncreaseCost { get; }

    int LivesRefillTimer { get; }

    int SequencerSeed { get; }

    int MinObjectSeqRepeatGap { get; }

    string[] ObjectConfigIds { get; }

    string LevelGroupId { get; }

    VidoruvurevLivesRefillItem LivesRefillItem { get; }

    VidoruvurevHazardTheme HazardTheme { get; }

    VidoruvurevCharacter Boss { get; }

    VidoruvurevCharacter MiniBoss { get; }

    IVidoruvurevGeneralConfig Clone();
}

/// <summary>The rules of an event, and who stands in the way.</summary>
[Serializable]
public class VidoruvurevGeneralConfig : IVidoruvurevGeneralConfig
{
    public string generalId = "";
    public int totalLevels;
    public int entryCostPerLevel;
    public int maxLives;

    /// <summary>All hearts at once; each refill makes the next one dearer.</summary>
    public int livesRefillCost;
    public string livesRefillItem = "";
    public int livesScaleIncreaseCost;

    /// <summary>Minutes.</summary>
    public int livesRefillTimer;
    /// <summary>
    /// Has to be above 0, or the validator refuses the row.
    /// </summary>
    public int sequencerSeed;
    public int minObjectSeqRepeatGap;
    /// <summary>
    /// Matched with the LevelGroupId of the level rows to find the levels of this track.
    /// </summary>
    public string levelGroupId = "";
    public string hazardTheme = "";
    public string boss = "";
    public string miniBoss = "";
    /// <summary>
    /// The Id of each object row that belongs to the event; at least one is needed.
    /// </summary>
    public string[] objectConfigIds = [];

    public string GeneralId => generalId;

    public int TotalLevels => totalLevels;

    public int EntryCostPerLevel => entryCostPerLevel;

    public int MaxLives => maxLives;

    public int LivesRefillCost => livesRefillCost;

    public int LivesScaleIncreaseCost => livesScaleIncreaseCost;

    public int LivesRefillTimer => livesRefillTimer;

    public int SequencerSeed => sequencerSeed;

    public int MinObjectSeqRepeatGap => minObjectSeqRepeatGap;

    public string[] ObjectConfigIds => objectConfigIds;

    public string LevelGroupId => levelGroupId;

    /// <summary>
    /// The text is parsed on each read. Case counts, and a number in the text is taken only if the
    /// enum defines it. The validator refuses Unknown for this property and the three below.
    /// </summary>
    public VidoruvurevLivesRefillItem LivesRefillItem => VidoruvurevEventConfig.Read<VidoruvurevLivesRefillItem>(livesRefillItem);

    public VidoruvurevHazardTheme HazardTheme => VidoruvurevEventConfig.Read<VidoruvurevHazardTheme>(hazardTheme);

    public VidoruvurevCharacter Boss => VidoruvurevEventConfig.Read<VidoruvurevCharacter>(boss);

    public VidoruvurevCharacter MiniBoss => VidoruvurevEventConfig.Read<VidoruvurevCharacter>(miniBoss);

    public IVidoruvurevGeneralConfig Clone()
    {
        var copy = (VidoruvurevGeneralConfig)MemberwiseClone();
        // MemberwiseClone copies only the reference to the array, so without this line the copy
        // and the live row would share their ids. A null array becomes empty, which the validator
        // then refuses.
        copy.objectConfigIds = [.. objectConfigIds ?? []];
        return copy;
    }
}

public interface IVidoruvurevLevelConfig
{
    string LevelGroupId { get; }

    int LevelNumber { get; }

    string CuratedTrack { get; }

    int CuratedLevel { get; }

    VidoruvurevLevelType LevelType { get; }

    int LevelBossTimer { get; }

    string RewardId { get; }

    string NoteId { get; }

    bool HasRewardAfterLevelCompletion { get; }

    bool HasNoteAfterLevelCompletion { get; }

    IVidoruvurevLevelConfig Clone();
}

/// <summary>One level of the track, counted from 0, and what follows it.</summary>
[Serializable]
public class VidoruvurevLevelConfig : IVidoruvurevLevelConfig
{
    public string levelGroupId = "";
    /// <summary>
    /// The first level is 0 and the last is totalLevels - 1.
    /// </summary>
    public int levelNumber;
    /// <summary>
    /// Together with curatedLevel it names the level that is played. The validator refuses a group
    /// in which the same pair occurs twice.
    /// </summary>
    public string curatedTrack = "";
    public int curatedLevel;
    public string levelType = "";

    /// <summary>Seconds; 0 for as long as one likes.</summary>
    public int levelBossTimer;
    public string rewardId = "";
    public string noteId = "";

    public string LevelGroupId => levelGroupId;

    public int LevelNumber => levelNumber;

    public string CuratedTrack => curatedTrack;

    public int CuratedLevel => curatedLevel;

    /// <summary>
    /// The validator has no rule for it, so a text that names no member is read as the enum's
    /// default value and the level stays valid.
    /// </summary>
    public VidoruvurevLevelType LevelType => VidoruvurevEventConfig.Read<VidoruvurevLevelType>(levelType);

    public int LevelBossTimer => levelBossTimer;

    /// <summary>
    /// Stays empty for a level without a reward, which the validator accepts.
    /// </summary>
    public string RewardId => VidoruvurevEventConfig.WithPrefix(rewardId);

    public string NoteId => noteId;

    public bool HasRewardAfterLevelCompletion => !string.IsNullOrEmpty(rewardId);

    /// <summary>
    /// GetNotesConfigsByLevelConfigsByGroupId collects NoteId only from levels for which this is
    /// true.
    /// </summary>
    public bool HasNoteAfterLevelCompletion => !string.IsNullOrEmpty(noteId);

    /// <summary>
    /// Strings and numbers are all it holds, so a shallow copy shares nothing that can change.
    /// </summary>
    public IVidoruvurevLevelConfig Clone() => (VidoruvurevLevelConfig)MemberwiseClone();
}

public interface IVidoruvurevNotesConfig
{
    string NoteId { get; }

    VidoruvurevCharacter NoteSender { get; }

    string NoteOpeningId { get; }

    string NoteTextId { get; }

    string NoteClosingId { get; }

    string NoteClosingImageUrl { get; }

    IVidoruvurevNotesConfig Clone();
}

/// <summary>A letter of the story; its ids are keys of texts.</summary>
[Serializable]
public class VidoruvurevNotesConfig : IVidoruvurevNotesConfig
{
    public string noteId = "";
    /// <summary>
    /// Name of a VidoruvurevCharacter, in its exact case. One that reads as Unknown makes the note
    /// invalid.
    /// </summary>
    public string noteSender = "";
    public string noteOpeningId = "";
    public string noteTextId = "";
    /// <summary>
    /// May stay empty, as may the image; the opening and the text may not.
    /// </summary>
    public string noteClosingId = "";
    public string noteClosingImageUrl = "";

    public string NoteId => noteId;

    public VidoruvurevCharacter NoteSender => VidoruvurevEventConfig.Read<VidoruvurevCharacter>(noteSender);

    public string NoteOpeningId => noteOpeningId;

    public string NoteTextId => noteTextId;

    public string NoteClosingId => noteClosingId;

    public string NoteClosingImageUrl => noteClosingImageUrl;

    public IVidoruvurevNotesConfig Clone() => (VidoruvurevNotesConfig)MemberwiseClone();
}

public interface IVidoruvurevObjectConfig : IObjectConfig
{
    /// <summary>
    /// Returns the row under this interface, so that the cache can copy objects in the same way as
    /// the other tables.
    /// </summary>
    IVidoruvurevObjectConfig Clone();
}

[Serializable]
public class VidoruvurevObjectConfig : ObjectConfig, IVidoruvurevObjectConfig
{
    /// <summary>
    /// The copying is left to DeepCopy of the base class. It has to return a
    /// VidoruvurevObjectConfig, or the cast throws.
    /// </summary>
    public IVidoruvurevObjectConfig Clone() => (VidoruvurevObjectConfig)DeepCopy();
}
