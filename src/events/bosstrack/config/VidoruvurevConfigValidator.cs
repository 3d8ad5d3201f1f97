/// <summary>
/// Judges single rows and whole sets of levels, and logs the first rule that fails. Each IsValid
/// lists its rules as pairs of a condition and a complaint and hands them to Check, which remembers
/// the rows that pass. AreAllLevelConfigsByLevelGroupIdValid first puts each level through IsValid
/// and then compares the levels with one another. That second part is worked out anew on each call,
/// so callers keep its result themselves.
/// </summary>
public interface IVidoruvurevConfigValidator
{
    bool IsValid(IVidoruvurevEventConfig config);

    bool IsValid(IVidoruvurevGeneralConfig config);

    bool IsValid(IVidoruvurevLevelConfig config);

    bool IsValid(IVidoruvurevObjectConfig config);

    bool IsValid(IVidoruvurevNotesConfig config);

    /// <summary>Whether the levels of a track are complete.</summary>
    bool AreAllLevelConfigsByLevelGroupIdValid(IReadOnlyList<IVidoruvurevLevelConfig>? levelConfigs, int totalLevels);
}

/// <summary>Refuses rows that no event can be played with, and says in the log what is wrong. A row that passed is not looked at again.</summary>
public sealed class VidoruvurevConfigValidator(ICustomLogger logger, IRewardCfgDB rewardDb) : IVidoruvurevConfigValidator
{
    /// <summary>
    /// Compared by identity, not by content: a copy of a row is checked afresh, while a row changed
    /// after it passed still counts as valid.
    /// </summary>
    private readonly HashSet<object> validatedConfigs = new(ReferenceEqualityComparer.Instance);

    /// <summary>
    /// The set is asked first because the rules are all worked out, with their texts and the reward
    /// lookup, before Check starts. The start must lie before the end; equal times are refused.
    /// </summary>
    public bool IsValid(IVidoruvurevEventConfig config) => validatedConfigs.Contains(config) || Check(config,
        (HasId(config.EventId), "Missing event id for VidoruvurevEventConfig"),
        (config.StartTimeUTC < config.EndTimeUTC,
            $"VidoruvurevEventConfig {config.EventId} has start time after end time {config.StartTimeUTC:u} => {config.EndTimeUTC:u}"),
        (HasId(config.GeneralId), $"VidoruvurevEventConfig {config.EventId} has no general config id"),
        (HasId(config.FinalRewardId), $"VidoruvurevEventConfig {config.EventId} has no final reward id"),
        (IsReward(config.FinalRewardId), $"VidoruvurevEventConfig {config.EventId} has invalid final reward id {config.FinalRewardId}"),
        (config.MinLevelReq > 0, $"VidoruvurevEventConfig {config.EventId} has invalid min level {config.MinLevelReq}"));

    public bool IsValid(IVidoruvurevGeneralConfig config)
    {
        // Leaves before the many texts below are built.
        if (validatedConfigs.Contains(config))
            return true;
        // Begins the complaints, so that the log names the row.
        var row = $"VidoruvurevGeneralConfig {config.GeneralId}";
        // Numbers must be at least 1 here, so a cost of 0 is refused as well. Of several broken
        // rules only the first in this list is logged.
        return Check(config,
            (HasId(config.GeneralId), "Missing id for VidoruvurevGeneralConfig"),
            (config.TotalLevels > 0, $"{row} has invalid total levels {config.TotalLevels}"),
            (config.EntryCostPerLevel > 0, $"{row} has invalid entry cost per level {config.EntryCostPerLevel}"),
            (config.MaxLives > 0, $"{row} has invalid max lives {config.MaxLives}"),
            (config.LivesRefillCost > 0, $"{row} has invalid lives refill cost {config.LivesRefillCost}"),
            (config.LivesScaleIncreaseCost > 0, $"{row} has invalid lives scale increase cost {config.LivesScaleIncreaseCost}"),
            (config.LivesRefillTimer > 0, $"{row} has invalid lives refill timer {config.LivesRefillTimer}"),
            (config.SequencerSeed > 0, $"{row} has invalid sequencer seed {config.SequencerSeed}"),
            (config.MinObjectSeqRepeatGap > 0, $"{row} has invalid min object seq repeat gap {config.MinObjectSeqRepeatGap}"),
            (HasId(config.LevelGroupId), $"{row} has no level group id"),
            (config.ObjectConfigIds is { Length: > 0 }, $"{row} missing object ids"),
            (config.LivesRefillItem != VidoruvurevLivesRefillItem.Unknown, $"{row} has invalid lives refill item"),
            (config.HazardTheme != VidoruvurevHazardTheme.Unknown, $"{row} has invalid hazard theme"),
            (config.Boss != VidoruvurevCharacter.Unknown, $"{row} has invalid boss character"),
            (config.MiniBoss != VidoruvurevCharacter.Unknown, $"{row} has invalid mini boss character"));
    }

    /// <summary>
    /// Here 0 is allowed for LevelNumber, as levels count from 0, and for LevelBossTimer, where it
    /// means no limit. CuratedLevel starts at 1. A reward may be missing, but one that is named
    /// must exist: "gems" in the row is looked up as "rw_gems".
    /// </summary>
    public bool IsValid(IVidoruvurevLevelConfig config)
    {
        if (validatedConfigs.Contains(config))
            return true;
        var row = $"VidoruvurevLevelConfig {config.LevelGroupId}";
        return Check(config,
            (HasId(config.LevelGroupId), "Missing id for VidoruvurevLevelConfig"),
            (config.LevelNumber >= 0, $"{row} has invalid level number {config.LevelNumber}"),
            (HasId(config.CuratedTrack), $"{row} has invalid curated track {config.CuratedTrack}"),
            (config.CuratedLevel > 0, $"{row} has invalid curated level {config.CuratedLevel}"),
            (config.LevelBossTimer >= 0, $"{row} has invalid level boss timer {config.LevelBossTimer}"),
            (!HasId(config.RewardId) || IsReward(config.RewardId), $"{row} has invalid reward id {config.RewardId}"));
    }

    /// <summary>
    /// Depth may be 0, and the list of ObjectIds needs at least one entry, though the entries
    /// themselves aren't checked here.
    /// </summary>
    public bool IsValid(IVidoruvurevObjectConfig config) => validatedConfigs.Contains(config) || Check(config,
        (HasId(config.Id), "Missing id for VidoruvurevObjectConfig"),
        (config.Depth >= 0, $"VidoruvurevObjectConfig {config.Id} has invalid depth number {config.Depth}"),
        (config.ObjectIds is { Length: > 0 }, $"VidoruvurevObjectConfig {config.Id} missing object ids"));

    /// <summary>
    /// The closing text and image are not asked for, so a note may come without them.
    /// </summary>
    public bool IsValid(IVidoruvurevNotesConfig config) => validatedConfigs.Contains(config) || Check(config,
        (HasId(config.NoteId), "Missing id for VidoruvurevNotesConfig"),
        (config.NoteSender != VidoruvurevCharacter.Unknown, $"VidoruvurevNotesConfig {config.NoteId} has invalid note sender"),
        (HasId(config.NoteOpeningId), $"VidoruvurevNotesConfig {config.NoteId} missing note opening text id"),
        (HasId(config.NoteTextId), $"VidoruvurevNotesConfig {config.NoteId} missing note text id"));

    public bool AreAllLevelConfigsByLevelGroupIdValid(IReadOnlyList<IVidoruvurevLevelConfig>? levelConfigs, int totalLevels)
    {
        // Null and empty are refused first, since the checks below would find nothing wrong with
        // an empty list.
        if (levelConfigs is not { Count: > 0 })
            return Refuse("Level configs by level group id list is empty");
        // Stops at the first bad row, which IsValid has already logged.
        if (!levelConfigs.All(IsValid))
            return false;
        foreach (var group in levelConfigs.GroupBy(static level => level.LevelGroupId))
        {
            // Levels count from 0, so the last of 10 has number 9. With 8 rows numbered 0 to 7 and
            // a total of 10, neither the count nor the last number fits, and the group is refused.
            var last = group.Max(static level => level.LevelNumber);
            if (group.Count() != totalLevels && last != totalLevels - 1)
                return Refuse($"VidoruvurevLevelConfig {group.Key} max level number {last} is not the same as total levels {totalLevels}");
            // A curated level may occur once in a group. If two of 6 rows point to level 40 of the
            // same track, only 5 distinct pairs remain, and 5 < 6 refuses the group.
            if (group.DistinctBy(static level => (level.CuratedTrack, level.CuratedLevel)).Count() < group.Count())
                return Refuse($"VidoruvurevLevelConfig {group.Key} contains duplicate level numbers");
        }
        return true;
    }

    /// <summary>
    /// Null and empty count as missing; a text of blanks does not.
    /// </summary>
    private static bool HasId(string? id) => !string.IsNullOrEmpty(id);

    private bool IsReward(string rewardId) => rewardDb.GetSingleReward(rewardId) != null;

    /// <summary>
    /// Conditions and complaints arrive already computed, so a rule isn't shielded by those before
    /// it: each has to cope with values that an earlier one refuses.
    /// </summary>
    private bool Check(object config, params ReadOnlySpan<(bool Holds, string Complaint)> rules)
    {
        foreach (var (holds, complaint) in rules)
            if (!holds)
                return Refuse(complaint);
        // Reached only when all rules hold. A row that fails is not stored, so it is checked and
        // logged again each time it is asked for.
        validatedConfigs.Add(config);
        return true;
    }

    /// <summary>
    /// Returns false so that a caller can log and refuse in one statement.
    /// </summary>
    private bool Refuse(string complaint)
    {
        logger.ErrorLog(complaint);
        return false;
    }
}
